import { CellReader } from '#main/tables/store/CellReader';
import type { TableRow } from '#main/tables/store/TableRow';

/** The skill of a wall skin at one star. */
export class ExcelWallSkinSkillData {
  /** Skin skill and star: "1001_3". */
  id: string;
  /** Names the skill's icon. */
  skillID: string;
  stars: number;
  desc: string;
  dmgType: number;
  dmgVal: number;
  specialEffects: string;
  /** Cooldown in seconds. */
  cd: number;
  val1: number;
  val2: number;
  val3: number;

  parsingData(row: TableRow): this {
    const cells = new CellReader('WallSkinSkill', row);
    this.id = row._id;
    this.skillID = cells.text('skillID');
    this.stars = cells.int('stars');
    this.desc = cells.translated('skillDesc');
    this.dmgType = cells.int('dmgType');
    this.dmgVal = cells.int('dmgVal');
    this.specialEffects = cells.text('specialEeffects');
    this.cd = cells.int('cd');
    this.val1 = cells.int('val1');
    this.val2 = cells.int('val2');
    this.val3 = cells.int('val3');
    return this;
  }
}
