import type { Point } from '#engine/Matrix';
import { EnemyState } from '#game/battle/CombatConst';
import type { CEnemyBuff } from '#game/battle/enemies/CEnemyBuff';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { type CEnemyModel, Generation } from '#game/battle/enemies/CEnemyModel';
import type { EmStateType } from '#game/rules/debuffs/EmStateType';
import { StateStruct } from '#game/rules/debuffs/StateStruct';

/** An enemy as it is stored for resuming a battle. There may be hundreds, so what is usual is left out. */
export interface EnemyRecord {
  /** Monster list key. */
  i: string;
  /** Maximum HP, current HP and attack. */
  m: number;
  c: number;
  a: number;
  /** Missing if it hasn't been given a spawn point yet. */
  px?: number;
  py?: number;
  /** Wave and boss index. */
  w: number;
  bi: number;
  /** A gravestone. */
  mb: boolean;
  /** How it came to be, one of `Generation`. */
  g?: number;
  /** Its kill has been counted. */
  k?: true;
  /** Its death has been rewarded, and it is about to split. */
  r?: true;
  /** Its speed, once it is on the field. */
  v?: number;
  /** It is about to set off. */
  h?: true;
  /** What it has regenerated, as a share of its full health. */
  q?: number;
  /** What its affixes have done, in their order. */
  f?: AffixPast[];
}

/** An affix's `trigger`, `triggerOnce` and `count`, and the timed states that it made. */
interface AffixPast {
  t?: true;
  o?: true;
  n?: number;
  s?: StatePast[];
}

type StatePast = [type: EmStateType, duration: number, value: number, tick: number, stacks: number];

/** `enemy` is missing while it is on its way to the field. */
export function recordOf(
  model: CEnemyModel,
  wave: number,
  position: Readonly<Point> | undefined,
  enemy?: CEnemyCtrl,
): EnemyRecord {
  // One that is about to rise again is stored as risen.
  const isRising = enemy?.state === EnemyState.WaitingResurrection;
  return {
    i: model.idInLevel,
    m: model.maxHP,
    c: isRising ? enemy.healthAfterRising : model.currHP,
    a: model.attack,
    px: position && Math.round(position.x),
    py: position && Math.round(position.y),
    w: wave,
    bi: model.bossIndex,
    mb: model.isGravestone,
    g: model.enemyGenerationType || undefined,
    k: enemy?.isAddDead || undefined,
    r: enemy?.isRewarded || undefined,
    v: enemy && Math.round(model.ownSpeed),
    h: (enemy && !enemy.hasSetOff) || undefined,
    q: enemy?.regenerated || undefined,
    f: model.buffs.length
      ? model.buffs.map((affix) => pastOf(affix, isRising, enemy?.states.all))
      : undefined,
  };
}

function pastOf(
  { trigger, triggerOnce, count, idx }: CEnemyBuff,
  isRising: boolean,
  states: readonly StateStruct[] = [],
): AffixPast {
  const made = states.filter(({ buffIndex }) => buffIndex === idx);
  return {
    t: (trigger && !isRising) || undefined,
    o: triggerOnce || undefined,
    n: count || undefined,
    s: made.length
      ? made.map(({ type, duration, value, tickPeriod, numberOfStacks }) => [
          type,
          duration,
          value,
          tickPeriod,
          numberOfStacks,
        ])
      : undefined,
  };
}

/** Makes a restored enemy continue, so that it can't do again what it does only once. */
export function continuePast(enemy: CEnemyCtrl, record: EnemyRecord): void {
  const { g = Generation.Wave, k, r, v, h, q, f = [] } = record;
  const { model } = enemy;
  model.enemyGenerationType = g;
  enemy.isAddDead = !!k;
  enemy.isRewarded = !!r;
  if (v) enemy.continueWalk(v, !h);
  if (q) enemy.regenerated = q;
  for (const [index, { t, o, n = 0, s = [] }] of f.entries()) {
    const affix = model.buffs[index];
    if (!affix) return;
    affix.trigger = !!t;
    affix.triggerOnce = !!o;
    affix.count = n;
    for (const [type, duration, value, tick, stacks] of s) {
      const state = new StateStruct(type, duration, value, tick);
      enemy.states.add(Object.assign(state, { buffIndex: affix.idx, numberOfStacks: stacks }));
    }
  }
}
