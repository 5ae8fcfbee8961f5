import { Combat } from '#game/battle/Combat';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import type { CDebuffCtrl } from '#game/rules/debuffs/CDebuffCtrl';
import { CDebuffFactory } from '#game/rules/debuffs/CDebuffFactory';
import type { CDebuffModel } from '#game/rules/debuffs/CDebuffModel';
import { Debuff, isAttack } from '#game/rules/debuffs/Debuff';
import { DebuffMarks } from '#game/rules/debuffs/DebuffMarks';
import { EmDebuffState } from '#game/rules/debuffs/EmDebuffState';
import { SteadyPulls } from '#game/rules/debuffs/SteadyPulls';

/** In place of the updates that a debuff rests. */
const RELEASED = -1;

/** Owns and updates the live debuffs of one battle. */
export class DebuffSystem {
  readonly marks = new DebuffMarks();
  readonly pulls = new SteadyPulls();
  /** Seconds of all updates so far, without the running one. */
  time = 0;

  private readonly _debuffList: CDebuffCtrl[] = [];
  /** How many updates each of them still rests. Thousands do, and to look at each would take longer than the rest. */
  private readonly rests: number[] = [];
  /** The fields among them, kept apart because every hit may ask for them. */
  private fields: CDebuffCtrl[] = [];

  constructor() {
    Combat.debuffSystem = this;
  }

  /** A debuff that is added during the pass is updated in the same pass, and the released ones leave after it. */
  doUpdate(dt: number): void {
    const { _debuffList: list, rests } = this;
    for (let i = 0; i < list.length; i++) {
      if (rests[i] > 0) {
        rests[i]--;
        continue;
      }
      const debuff = list[i];
      debuff.doUpdate(dt);
      rests[i] = isReleased(debuff) ? RELEASED : debuff.rest;
    }
    this.dropReleased();
    this.pulls.act(Combat.enemySystem.enemies, this.marks);
    this.marks.doUpdate(dt);
    this.time += dt;
  }

  /** Silently drops a debuff that its target refuses, or whose number has no behaviour. */
  addDebuff(type: Debuff, model: CDebuffModel): void {
    if (refuses(type, model)) return;
    const debuff = CDebuffFactory.createDebuff(type);
    if (!debuff) return;
    debuff.setModel(model);
    this.rests[this._debuffList.length] = 0;
    this._debuffList.push(debuff);
    if (type === Debuff.chargedGround || type === Debuff.singularity) this.fields.push(debuff);
  }

  /** Ends the rest of a debuff that something has happened to. */
  wake(debuff: CDebuffCtrl): void {
    const index = this._debuffList.indexOf(debuff);
    if (index >= 0) this.rests[index] = 0;
  }

  removeAllDebuffs(): void {
    for (const debuff of this._debuffList) debuff.removeWithGameEnd();
    this._debuffList.length = 0;
    this.fields = [];
    this.marks.clear();
  }

  /** Returns the enemy's debuffs of one kind, whatever their state. */
  getDebuffsByTarget(enemy: CEnemyCtrl, type: Debuff): CDebuffCtrl[] {
    return this._debuffList.filter(({ model }) => model.debuffType === type && model.target === enemy);
  }

  /** Returns the electromagnetic fields and singularities. */
  getDebuffField(): readonly CDebuffCtrl[] {
    return this.fields;
  }

  private dropReleased(): void {
    const { _debuffList: list, rests } = this;
    let kept = 0;
    for (let i = 0; i < list.length; i++) {
      if (rests[i] === RELEASED) continue;
      list[kept] = list[i];
      rests[kept++] = rests[i];
    }
    list.length = kept;
    this.fields = this.fields.filter((field) => !isReleased(field));
  }

  // Nothing calls the members below

  get debuffs(): readonly CDebuffCtrl[] {
    return this._debuffList;
  }
}

function refuses(type: Debuff, { target, ignore }: CDebuffModel): boolean {
  if (!target) return false;
  const { isGravestone, invincible } = target.model;
  if (isGravestone && isAttack(type)) return true;
  return invincible || (!ignore && target.immuneDebuff(type));
}

const isReleased = ({ state }: CDebuffCtrl) => state === EmDebuffState.Release;
