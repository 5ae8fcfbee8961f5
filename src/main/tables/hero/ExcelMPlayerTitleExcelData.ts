import { CellReader } from '#main/tables/store/CellReader';
import type { TableRow } from '#main/tables/store/TableRow';

/** Privileges a title can grant. */
export enum TitlePrivilege {
  None,
  Cornucopia,
  GemSlot,
  OneKeyPatrol,
  PhantomChallenges,
}

interface Reward {
  id: string;
  count: number;
  rtype?: number;
}

/** A player title with its requirements and benefits. */
export class ExcelMPlayerTitleExcelData {
  /** The title's level. */
  _id: string;
  titleName: string;
  /** Player level. */
  levelCondition: number;
  /** Campaign level passed. */
  playerLevelCondition: number;
  powerCondition: number;
  /** Bonuses in percent. */
  studioBonus: number;
  patrolBonus: number;
  privilegeType: TitlePrivilege;
  /** An amount, or the index of whatever is unlocked. */
  privilegeValue: number;
  backgroundReward: readonly Reward[];
  /** Shown with the condition of the same name. */
  levelReward: readonly Reward[];
  playerLevelReward: readonly Reward[];
  powerReward: readonly Reward[];

  get id(): string {
    return this._id;
  }

  parsingData(row: TableRow): this {
    const cells = new CellReader('PlayerTitle', row);
    this._id = row._id;
    this.titleName = cells.translated('titleName');
    this.levelCondition = cells.int('levelCondition');
    this.playerLevelCondition = cells.int('playerLevelCondition');
    this.powerCondition = cells.int('powerCondition');
    this.studioBonus = cells.int('studioBonus');
    this.patrolBonus = cells.int('patrolBonus');
    this.privilegeType = cells.int('privilegeType');
    this.privilegeValue = cells.int('privilegeValue');
    this.backgroundReward = cells.list('backgroundReward');
    this.levelReward = cells.list('levelReward');
    this.playerLevelReward = cells.list('playerLevelReward');
    this.powerReward = cells.list('powerReward');
    return this;
  }
}
