import { Combat } from '#game/battle/Combat';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import type { CDebuffCtrl } from '#game/rules/debuffs/CDebuffCtrl';
import { CDebuffFactory } from '#game/rules/debuffs/CDebuffFactory';
import type { CDebuffModel } from '#game/rules/debuffs/CDebuffModel';
import { DebuffMarks } from '#game/rules/debuffs/DebuffMarks';
import { EmDebuffType } from '#game/rules/debuffs/EmDebuffType';

/** Owns and updates the live debuffs of one battle. */
export class DebuffSystem {
  readonly marks = new DebuffMarks();

  private readonly _debuffList: CDebuffCtrl[] = [];
  /** The fields among them, kept apart because every hit may ask for them. */
  private readonly fields: CDebuffCtrl[] = [];
  /** The index of the debuff that is being updated. */
  private cursor = 0;

  constructor() {
    Combat.debuffSystem = this;
  }

  get debuffs(): readonly CDebuffCtrl[] {
    return this._debuffList;
  }

  /** A debuff that is added during the pass is updated in the same pass. */
  doUpdate(dt: number): void {
    const list = this._debuffList;
    for (this.cursor = 0; this.cursor < list.length; this.cursor++) list[this.cursor].doUpdate(dt);
    this.marks.doUpdate(dt);
  }

  /** Silently drops a debuff that its target refuses, or whose number has no behaviour. */
  addDebuff(type: EmDebuffType, model: CDebuffModel): void {
    if (refuses(type, model)) return;
    const debuff = CDebuffFactory.createDebuff(type);
    if (!debuff) return;
    debuff.setModel(model);
    this._debuffList.push(debuff);
    if (type === EmDebuffType.Debuff306 || type === EmDebuffType.Debuff422) this.fields.push(debuff);
  }

  remove(debuff: CDebuffCtrl): void {
    const list = this._debuffList;
    // Most end in their own update, and a crowd has hundreds.
    const index = list[this.cursor] === debuff ? this.cursor : list.indexOf(debuff);
    if (index < 0) return;
    list.splice(index, 1);
    if (index <= this.cursor) this.cursor--;
    const fieldIndex = this.fields.indexOf(debuff);
    if (fieldIndex >= 0) this.fields.splice(fieldIndex, 1);
  }

  removeAllDebuffs(): void {
    for (const debuff of this._debuffList) debuff.removeWithGameEnd();
    this._debuffList.length = 0;
    this.fields.length = 0;
    this.marks.clear();
  }

  /** Returns the enemy's debuffs of one kind, whatever their state. */
  getDebuffsByTarget(enemy: CEnemyCtrl, type: EmDebuffType): CDebuffCtrl[] {
    return this._debuffList.filter(({ model }) => model.debuffType === type && model.target === enemy);
  }

  /** Returns the electromagnetic fields and singularities. */
  getDebuffField(): readonly CDebuffCtrl[] {
    return this.fields;
  }
}

function refuses(type: EmDebuffType, { target, ignore }: CDebuffModel): boolean {
  if (!target) return false;
  const { isGravestone, invincible } = target.model;
  if (isGravestone && type >= EmDebuffType.Debuff301 && type < EmDebuffType.Debuff320) return true;
  return invincible || (!ignore && target.immuneDebuff(type));
}
