import { NumberUtil } from '#main/core/util/NumberUtil';
import { CellReader } from '#main/tables/store/CellReader';
import type { TableRow } from '#main/tables/store/TableRow';

/** One card combination of a skill, recorded when its card is chosen in a battle. */
export class MSyntheticAtlasData {
  id: string;
  /** The skill that the combination belongs to. */
  initialSkills: number;
  /** The card that completes it. */
  skillID: number;
  preSkill: number[];
  /** Cards that exclude the combination's card. */
  skillsMutuallyExclusive: number[];
  reward: { id: string; count: number }[];
  hide: number;

  parsingData(row: TableRow): this {
    const cells = new CellReader('SyntheticAtlas', row);
    this.id = row._id;
    this.initialSkills = cells.int('initialSkills');
    this.skillID = cells.int('skillID');
    this.preSkill = cells.ids('preSkill');
    this.skillsMutuallyExclusive = cells.ids('skillsMutuallyExclusive');
    this.reward = cells
      .objects<{ id: string; count: unknown }>('reward')
      .map(({ id, count }) => ({ id, count: NumberUtil.stringToInt(count) }));
    this.hide = cells.int('hide');
    return this;
  }
}
