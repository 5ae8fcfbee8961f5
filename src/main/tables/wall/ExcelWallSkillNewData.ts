import { CellReader } from '#main/tables/store/CellReader';
import type { TableRow } from '#main/tables/store/TableRow';

/** One value for each level, level 1 first. */
type ByLevel = readonly (number | undefined)[];

/** A wall skill's state during a battle. */
export interface WallSkillCombatData {
  skillId: string;
  /** Counts down to the next charge. */
  cd: number;
  cooldown: number;
  skilltype: number;
  releasevalue: number;
  stayquantity: number;
  initialquantity: number;
  maxquantity: number;
  cfg: ExcelWallSkillNewData;
  level: number;
}

const VALUES = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10] as const;
type ValueNumber = (typeof VALUES)[number];

/** One skill of the wall with its values by level. */
export class ExcelWallSkillNewData {
  id: string;
  skillname: string;
  skilldesc1: string;
  /** The description at each level. */
  skilldescs: string[];
  /** 1 and 2 have a button in battle, 3 has none. */
  skilltype: number;
  /** 3 to 6. */
  quality: number;
  skillitemid: string;
  pieceitemid: string;
  /** Attributes that owning the skill raises. */
  upgrade1: string;
  upgrade2: string;
  upgradevalue1: ByLevel;
  upgradevalue2: ByLevel;
  releasetype: unknown;
  releasevalue: ByLevel;
  cooldown: ByLevel;
  maxquantity: ByLevel;
  initialquantity: ByLevel;
  /** Effect parameters. The meaning of the ten values depends on the skill. */
  val1: ByLevel;
  val2: ByLevel;
  val3: ByLevel;
  val4: ByLevel;
  val5: ByLevel;
  val6: ByLevel;
  val7: ByLevel;
  val8: ByLevel;
  val9: ByLevel;
  val10: ByLevel;

  parsingData(row: TableRow): this {
    const cells = new CellReader('WallSkill', row);
    this.id = row._id;
    this.skillname = cells.translated('skillname');
    this.skilldesc1 = cells.translated('skilldesc1');
    this.skilldescs = VALUES.map((n) => cells.translated(`skilldesc${n}`));
    this.skilltype = cells.int('skilltype');
    this.quality = cells.int('quality');
    this.skillitemid = cells.text('skillitemid');
    this.pieceitemid = cells.text('pieceitemid');
    this.upgrade1 = cells.text('upgrade1');
    this.upgrade2 = cells.text('upgrade2');
    this.upgradevalue1 = cells.list('upgradevalue1');
    this.upgradevalue2 = cells.list('upgradevalue2');
    this.releasetype = cells.raw('releasetype');
    this.releasevalue = cells.list('releasevalue');
    this.cooldown = cells.list('cooldown');
    this.maxquantity = cells.list('maxquantity');
    this.initialquantity = cells.list('initialquantity');
    for (const n of VALUES) this[`val${n}`] = cells.list(`val${n}`);
    return this;
  }

  get icon(): string {
    return `item/item_${this.skillitemid}`;
  }

  /** Returns the values indexed by their number; index 0 is unused. */
  getValues(level: number): (number | undefined)[] {
    const values: (number | undefined)[] = [];
    for (const n of VALUES) values[n] = this[`val${n}`][level - 1];
    return values;
  }

  /** Returns the values for the description's placeholders. */
  getForamt(level: number): Record<string, number | undefined> {
    return {
      ...Object.fromEntries(VALUES.map((n) => [`val${n}`, this[`val${n}`][level - 1]])),
      cooldown: this.getCD(level),
      releasevalue: this.getReleasevalue(level),
    };
  }

  getAttr(n: 1 | 2, level: number): { id: string; value: number } {
    const [id, values] = n === 1 ? [this.upgrade1, this.upgradevalue1] : [this.upgrade2, this.upgradevalue2];
    return { id, value: values[level - 1] || 0 };
  }

  /** Seconds per charge. */
  getCD(level: number): number {
    return this.cooldown[level - 1] || 99;
  }

  /** Charges at the start of a battle. */
  getInitialquantity(level: number): number {
    return this.initialquantity[level - 1] || 1;
  }

  getMaxquantity(level: number): number {
    return this.maxquantity[level - 1] || 1;
  }

  /** How far up the field the skill can be dropped. */
  getReleasevalue(level: number): number {
    return this.releasevalue[level - 1] || 500;
  }

  getCombatData(level: number): WallSkillCombatData {
    return {
      skillId: this.id,
      cd: this.getCD(level),
      cooldown: this.getCD(level),
      skilltype: this.skilltype,
      releasevalue: this.getReleasevalue(level),
      stayquantity: 0,
      initialquantity: this.getInitialquantity(level),
      maxquantity: this.getMaxquantity(level),
      cfg: this,
      level,
    };
  }

  // Nothing calls the members below

  getValue(n: ValueNumber, level: number): number {
    return this[`val${n}`]?.[level - 1] || 0;
  }
}
