import { Combat } from '#game/battle/Combat';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import type { CDebuffCtrl } from '#game/rules/debuffs/CDebuffCtrl';
import { CDebuffFactory } from '#game/rules/debuffs/CDebuffFactory';
import type { CDebuffModel } from '#game/rules/debuffs/CDebuffModel';
import { Debuff, isAttack } from '#game/rules/debuffs/Debuff';
import { DebuffMarks } from '#game/rules/debuffs/DebuffMarks';
import { EmDebuffState } from '#game/rules/debuffs/EmDebuffState';
import { SteadyPulls } from '#game/rules/debuffs/SteadyPulls';

/** Owns and updates the live debuffs of one battle. */
export class DebuffSystem {
  readonly marks = new DebuffMarks();
  readonly pulls = new SteadyPulls();
  /** Seconds of all updates so far, without the running one. */
  time = 0;

  private readonly _debuffList: CDebuffCtrl[] = [];
  /** The fields among them, kept apart because every hit may ask for them. */
  private readonly fields: CDebuffCtrl[] = [];

  constructor() {
    Combat.debuffSystem = this;
  }

  /** A debuff that is added during the pass is updated in the same pass, and the released ones leave after it. */
  doUpdate(dt: number): void {
    const list = this._debuffList;
    for (let i = 0; i < list.length; i++) list[i].doUpdate(dt);
    dropReleased(list);
    dropReleased(this.fields);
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
    this._debuffList.push(debuff);
    if (type === Debuff.chargedGround || type === Debuff.singularity) this.fields.push(debuff);
  }

  removeAllDebuffs(): void {
    for (const debuff of this._debuffList) debuff.removeWithGameEnd();
    this._debuffList.length = 0;
    this.fields.length = 0;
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

function dropReleased(debuffs: CDebuffCtrl[]): void {
  let kept = 0;
  for (const debuff of debuffs) if (debuff.state !== EmDebuffState.Release) debuffs[kept++] = debuff;
  debuffs.length = kept;
}
