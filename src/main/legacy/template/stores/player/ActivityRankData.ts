/*
 * Stores the ranking shown for an activity, the player's own rank and best rank, and two bitmaps
 * of claimed rank rewards. The ranking is replaced as a whole, whereas a bitmap is first loaded
 * from a block and then updated one bit at a time.
 */
import { setBitmapByIndex } from '#main/core/older/common/values';
import { type Block, recordOf } from '#main/legacy/template/stores/blocks';

const RANKED = {
  strNick: '',
  Level: 0,
  TotalCombat: 0,
  LeaderCardID: 0,
  AvatarIcon: 0,
  AvatarBorder: 0,
  CardInfoList: [] as unknown[],
  Uid: 0,
  GroupID: 0,
  GuildName: '',
  EquipHonorID: 0,
};

/** The older template's activity ranks, and their claimed rewards as binary numbers. */
export class ActivityRankData {
  showActivityRankData: (typeof RANKED)[] = [];
  selfRankNum = 0;
  selfHighestRank = 0;
  /**
   * Has no value until initActivityRankRewardData runs, so that must come before
   * setActivityRewardData.
   */
  handbookRankScoreBitmap: number | string;
  /**
   * Loaded from element 24 of the block, while the handbook bits come from element 33.
   */
  fightpowerRankScoreBitmap: number | string;

  setActivityRankData([entries, rank, highest]: readonly [readonly Block[], number, number]): void {
    this.showActivityRankData = entries.map((entry) => recordOf(RANKED, entry));
    this.selfRankNum = rank;
    this.selfHighestRank = highest;
  }

  initActivityRankRewardData(block: Block): void {
    this.handbookRankScoreBitmap = (block[33] as number) || 0;
  }

  initActivityRankFightRewardData(block: Block): void {
    this.fightpowerRankScoreBitmap = (block[24] as number) || 0;
  }

  setActivityRewardData(bit: number): void {
    // The result has to be assigned back, since the old bitmap may be a plain number.
    this.handbookRankScoreBitmap = setBitmapByIndex(this.handbookRankScoreBitmap, bit);
  }

  setActivityRewardFightData(bit: number): void {
    this.fightpowerRankScoreBitmap = setBitmapByIndex(this.fightpowerRankScoreBitmap, bit);
  }
}
