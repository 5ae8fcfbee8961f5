import { EnemyPulls } from '#game/battle/enemies/EnemyPulls';
import { EmStateType as State } from '#game/rules/debuffs/EmStateType';
import type { StateCondition } from '#game/rules/debuffs/StateCondition';
import { StateStruct } from '#game/rules/debuffs/StateStruct';

/** The enemy that carries the states. */
export interface StateBearer {
  onStatesChanged(): void;
  onStateEnded(state: StateStruct): void;
  /** A regeneration is due. */
  onRecoveryTick(share: number): void;
  isDead(): boolean;
}

export const PREVENT_ATTACK = [
  State.Vertigo,
  State.Frozen,
  State.Paralysis,
  State.Stillness,
  State.DeepFreeze,
];
const PREVENT_WALK = [...PREVENT_ATTACK, State.beingFrozen];

/** All kinds of state lie between this one and 31 above it, so a number has a bit for each. */
const FIRST_KIND = State.Burning;
const bitOf = (type: State) => 1 << (type - FIRST_KIND);

/** The timed states of one enemy, in the order they were added. */
export class EnemyStates {
  readonly pulls = new EnemyPulls();
  private readonly states: StateStruct[] = [];
  /** The kinds among them. Each hit asks for a dozen kinds, most of which an enemy hasn't got. */
  private kinds = 0;

  constructor(private readonly bearer: StateBearer) {}

  /** All but the pulls. */
  get all(): readonly StateStruct[] {
    return this.states;
  }

  first(type: State): StateStruct | undefined {
    if (type === State.beingPulled) return this.pulls.first;
    if (!this.has(type)) return undefined;
    for (const state of this.states) if (state.type === type) return state;
    return undefined;
  }

  /** Doesn't know of pulls. */
  has(type: State): boolean {
    return (this.kinds & bitOf(type)) !== 0;
  }

  hasAny(types: readonly State[]): boolean {
    if (this.kinds) for (const type of types) if (this.has(type)) return true;
    return false;
  }

  sum(type: State): number {
    let sum = 0;
    if (!this.has(type)) return sum;
    for (const state of this.states) if (state.type === type) sum += state.value;
    return sum;
  }

  add(state: StateStruct): StateStruct {
    this.states.push(state);
    this.kinds |= bitOf(state.type);
    this.bearer.onStatesChanged();
    return state;
  }

  remove(state: StateStruct): void {
    this.states.splice(this.states.indexOf(state), 1);
    if (!this.states.some(({ type }) => type === state.type)) this.kinds &= ~bitOf(state.type);
    this.bearer.onStatesChanged();
  }

  clear(): void {
    this.states.length = 0;
    this.kinds = 0;
    this.pulls.clear();
    this.bearer.onStatesChanged();
  }

  /** Restarts the state of this type, which keeps its value, or adds one. */
  renew(type: State, duration: number, value: number): StateStruct {
    const state = this.first(type) ?? this.add(new StateStruct(type, duration, value));
    state.duration = duration;
    return state;
  }

  /** Like `renew`, but the new value replaces the old one. */
  replace(type: State, duration: number, value: number): void {
    this.renew(type, duration, value).value = value;
  }

  /** Restarts the states of this type, value and condition. Returns whether there were any. */
  renewEqual(type: State, duration: number, value: number, condition?: StateCondition): boolean {
    let found = false;
    for (const state of this.states) {
      if (state.type !== type || state.value !== value) continue;
      if (state.condition?.type !== condition?.type || state.condition?.skillId !== condition?.skillId)
        continue;
      state.duration = duration;
      found = true;
    }
    return found;
  }

  /** The factor on the walking speed. */
  get speedFactor(): number {
    let factor = 1;
    for (const { type, value } of this.states) {
      if (type === State.ReduceSpeed) factor -= value;
      else if (type === State.SpeedUp) factor += value;
      else if (PREVENT_WALK.includes(type)) return 0;
    }
    return Math.max(0, factor);
  }

  /** Ages the states, ticks the regenerations and removes what has run out. */
  doUpdate(dt: number): void {
    const { states, bearer } = this;
    for (let i = states.length - 1; i >= 0; i--) {
      const state = states[i];
      state.doUpdate(dt);
      if (state.type === State.ContinuousRecovery01 || state.type === State.ContinuousRecovery02) {
        if (bearer.isDead()) continue;
        if (state.interval <= 0) {
          bearer.onRecoveryTick(state.value);
          state.resetInterval();
        }
      }
      if (state.duration > 0 || outlastsItsDuration(state)) continue;
      this.remove(state);
      bearer.onStateEnded(state);
    }
  }
}

function outlastsItsDuration({ type, value }: StateStruct): boolean {
  return type === State.Shield ? value > 0 : type === State.ContinuousRecovery02;
}
