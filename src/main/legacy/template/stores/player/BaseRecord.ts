/*
 * Defines the data that BaseData stores for a player, with starting values, and the table that
 * says which accessor names belong to which field. The record has no logic of its own: the table
 * covers plain reading and writing, and BaseData adds methods where a value must be calculated,
 * converted or announced. Some fields have no accessor and are reached on the record itself. A key
 * in the table has to match a field name, so a rename must be made in both places.
 */
import type { Block } from '#main/legacy/template/stores/blocks';

/**
 * Undefined is allowed because addAvatarBorder leaves gaps in the border list.
 */
type Ids = (number | undefined)[];
/**
 * A missing id reads as undefined at run time even though the type promises a value, which is why
 * callers supply a fallback or check.
 */
type ById<T> = Record<number, T>;

/**
 * The two texts are compared bit by bit in BaseData to find completed goals whose reward isn't
 * taken.
 */
export interface Activity {
  m_iActiveID: number;
  /** Taken rewards, as a text of "0" and "1". Bit 0 is the last character. */
  m_strActiveBitmap: string;
  /** Completed goals, in the same form. */
  m_strCompleteBitmap: string;
}

/**
 * Serves both as the pattern that recordOf fills from a block and as the source of the
 * ActivityTask type, so a new field here changes both.
 */
export const ACTIVITY_TASK = {
  m_iActivityType: 0,
  m_iActivityID: 0,
  m_iTaskID: 0,
  m_iProgress: 0,
  m_iState: 0,
};
export type ActivityTask = typeof ACTIVITY_TASK;

/**
 * A slot reset by RefreshEggInfo has 0 in all three fields.
 */
interface GoldEgg {
  m_iType: number;
  m_iID: number;
  m_iNum: number;
}

/** A fight in the score levels, before it starts. */
export interface ScoreLevelEntry {
  index: number;
  count: number;
  ischallenge: boolean;
}

/**
 * The player's data in the older template. Times are in server seconds. Fields without a value don't exist
 * until they are first set.
 */
export class BaseRecord {
  /**
   * This time and the next one have no accessor in BASE_ACCESSORS.
   */
  m_iLastGetScoreRankBonusTime = 0;
  m_iLastGetCombatRankBonusTime = 0;
  m_iUnlimitLevelPlayTimes = 0;
  m_iUnlimitLevelLastPlayTime = 0;
  m_iUnlimitLevelMaxScore = 0;
  /**
   * The four chapter texts start as "0", not as an empty text, and none of them has an accessor. A
   * plain truth test on "0" passes in JavaScript, so it can't tell whether a bonus was taken.
   */
  m_strNormalChapterBonusBitmap = '0';
  m_strEliteChapterBonusBitmap = '0';
  m_strDevilChapterBonusBitmap = '0';
  m_strEventChapterBonusBitmap = '0';
  m_iHufuStoreLastRefreshTime = 0;
  m_iHufuStoreRefreshTimes = 0;
  /**
   * Counting starts at 1 here, unlike the counters that begin at 0.
   */
  m_iDailySignPos = 1;
  /**
   * A text, not a number. "-1" stands until an icon is set. The table lists just a getter, because
   * setAvatarIcon in BaseData also emits avata_changed.
   */
  m_iAvatarIconID = '-1';
  /**
   * Its setter is a plain entry in the table, whereas the icon's setter is written out to emit an
   * event.
   */
  m_iAvatarBorderID = '-1';
  m_iBlackMarketOpenTime = 0;
  m_iBlackMarketRefreshTimes = 0;
  /**
   * Extended by addMonthCardOpenTime. Upgrading to a silver card moves the value to
   * m_iSilverMonthCardOpenTime and puts 0 here.
   */
  m_iMonthCardOpenTime = 0;
  m_iWeekCardOpenTime = 0;
  m_iFirstDepositBonus = 0;
  m_iGroceryStoreRefreshTimestamp = 0;
  m_iGroceryStoreRefreshTimes = 0;
  m_iQuickPassFlag = 0;
  m_iPlayerLVAwardStep = 0;
  /**
   * syncAvatarInfo replaces this list and the border list together.
   */
  m_stAvatarIconIDList: Ids = [];
  /**
   * getAvatarBorderExist ignores position 0, so an id has to stand at position 1 or later to be
   * found.
   */
  m_stAvatarBorderIDList: Ids = [];
  /**
   * Keyed by activity id. findActivityInfo returns undefined for an id that isn't here.
   */
  m_vecActivityInfo: ById<Activity> = {};
  m_vecActivityIds: Record<string, readonly number[]> = {};
  m_iPassKillResetNum = 0;
  /**
   * The reset accessors and addPassKillResetNum work on this field, not on the one above, whose
   * name lacks the final s.
   */
  m_iPassKillResetNums = 0;
  m_iRedemptionRoad = 0;
  m_iCrossFightStoreLastRefreshTime = 0;
  m_iCrossFightStoreRefreshTimes = 0;
  /**
   * Written through setFightPowerRankStageBitmap, which converts numbers and texts alike with
   * fixStringToChar64.
   */
  m_strFightPowerRankStageBitmap = '';
  m_iCurTeamPower = 0;
  m_iDailyDeposit = 0;
  m_iDailyDepositBonus = 0;
  m_iOnlineBonusIndex = 0;
  /**
   * The value as it stood at login, not the current one. getOnlineBonusTime adds the seconds since
   * m_loginTime.
   */
  m_iOnlineBonusTime = 0;
  m_iAddUpLoginDay = 0;
  /**
   * Extended by three months of 30 days at a time.
   */
  m_iQuarterCardOpenTime = 0;
  /**
   * Bits for the score boxes, read one at a time through getTalentScoreBoxStatusByIndex.
   */
  m_sTalentScoreBoxReward = '0';
  /**
   * Empty until RefreshEggInfo makes ten slots. SetAEggInfo then replaces single slots by
   * position.
   */
  m_arrGoldEgg: GoldEgg[] = [];
  m_iGuildID = 0;
  /**
   * Starts as the text "0", which is not empty and counts as true in a plain test.
   */
  m_strGuildName = '0';
  m_iDonateCount = 0;
  m_iWishCount = 0;
  m_iGiftCount = 0;
  m_iPost = 0;
  m_iGuildLevel = 0;
  /**
   * Levels by guild skill id. A skill that was never set has no entry.
   */
  m_aiSkillLevel: ById<number> = {};
  /**
   * Holds a single id, although SetUseTactices receives a list.
   */
  m_iEableTactics = 0;
  /**
   * May be undefined, in which case GetTactics answers null and leaves the field alone.
   */
  m_dictTactics: ById<unknown> | undefined = {};
  /**
   * May be undefined as well, but GetTacticsAchieve then puts an empty table here.
   */
  m_dictTacticsAchieve: ById<unknown> | undefined = {};
  m_iTacticsAchieveCount = 0;
  /**
   * The table has just the setter, because the getter in BaseData adds the fallback to 0.
   */
  m_iActivityRevelryScore = 0;
  /**
   * One text of bits for each group. getActivityRevelryStatusByIndex picks the group first and the
   * bit second.
   */
  m_aActivityRevelryStatus: ById<string> = {};
  /**
   * Replaced as a whole by setActivityTasksData, or one task at a time by type and task id.
   */
  m_aActivityTasksData: ActivityTask[] = [];
  /**
   * Both methods that use the list create it when it is undefined, so clearing it that way is
   * allowed.
   */
  m_aSystemVisited: number[] | undefined = [];
  m_iTimeTreasureIndex = 0;
  /**
   * Stored as of login, like the online bonus time, so it should be read through
   * getTimeTreasureTimestamp.
   */
  m_iTimeTreasureTimestamp = 0;
  m_iTimeTreasureLeftDigCount = 0;
  m_aTimeTreasureDigStatus: ById<number> = {};
  m_iLeftTurnCardCount = 0;
  m_strTurnCardAwardBitmap = '';
  /**
   * The full count. Reading goes through getTurnCardCount, which can also return half of it.
   */
  m_iTurnCardCount = 0;
  /**
   * Each block starts with the fashion's id, which setFashionInfoSingle uses to find the entry to
   * replace.
   */
  m_aFashionInfo: Block[] = [];
  m_iMultiColorLanternVec: unknown = {};
  m_iLastOpenLaternVec: unknown = {};
  m_iLuckTurntableFreeCount = 0;
  m_strVipDailyAwardBitmap: unknown = {};
  m_strRecommendedLineupBitmap: unknown = {};
  /**
   * Receives the month card's time on an upgrade and passes it on when the card becomes gold.
   */
  m_iSilverMonthCardOpenTime = 0;
  /**
   * Receives the silver card's time on an upgrade, replacing what was here.
   */
  m_iGoldMonthCardOpenTime = 0;
  m_iLuckyCoinNumber = 0;
  m_silkbagInfo: unknown = {};
  m_iCountDownHero = 0;
  m_iAddIntimacy = 0;
  m_iIntimacy = 0;
  m_iCharm = 0;
  m_iSignCount = 0;
  m_i7DayIndex = 0;
  /**
   * Kept in the reverse of the order in which it was passed to its setter.
   */
  m_str7DayAwardBitmap = '';
  m_iRewardCurDayFirstBones = 0;
  /**
   * 0 means that no type is set. getPayType turns it into 1.
   */
  m_iPayType = 0;
  m_iGrowUpInsureBuyTime = 0;
  /**
   * The reference point for the online bonus and treasure times. Moving it 60 seconds later
   * without renewing those two values lowers both results by 60.
   */
  m_loginTime = 0;
  m_iCurPower = 0;
  m_iAttackPower = 0;
  m_iPassKillPower = 0;
  m_iLeadTeamPower = 0;
  m_iRechargeShowRatio = 0;
  m_bAutoDisassemble = false;
  m_stLevelDataVec: unknown[] = [];
  m_stSkillDataVec: ById<number> = {};
  m_iServiceqq?: number;
  m_iVipServiceqq?: number;
  m_iXunchongLevel?: number;
  m_iUnlimitLevelTotalScoreToday?: number;
  /**
   * Converted by fixStringToChar64 on writing, so BaseData has its own setter and the table lists
   * just the getter. The history text below works the same way.
   */
  m_strUnlimitLevelPhaseBonus?: string;
  m_strUnlimitLevelHistoryPhaseBonus?: string;
  m_iCrossFightRefreshResetTimesTimes?: number;
  m_iCrossFightLastRefreshResetTimesTime?: number;
  m_bHasActiveHongDian?: boolean;
  m_bNeedShowJiushi?: boolean;
  m_iCurDefendPower?: number;
  m_tPosterInfo?: unknown;
  m_iGuildJoinTime?: number;
  /**
   * Created by setSerialPayGetReward when the first reward is taken. It stores 2 for a taken one.
   */
  m_aSerialPayStatus?: ById<number>;
  m_iUnlimitLevelMaxArrived?: number;
  m_aBuyBackData?: unknown;
  m_iWorshipCount?: number;
  m_iBuyActionPointCount?: number;
  curUseQiPaoId?: number;
  m_sTalentFundNormalBitMap?: string;
  m_sTalentFundPayBitMap?: string;
  m_bH5Bussiness?: boolean;
  m_bH5BussinessAddress?: string;
  m_strCommentUrl?: string;
  m_strCommentLevel?: string;
  m_strCommentRatio?: string;
  m_bThirdBussiness?: boolean;
  m_bThirdBussinessAddress?: string;
  m_iMergeTime?: number;
  m_iMergeCount?: number;
  m_iMergeFightCount?: number;
  m_iLuckMagicPotLogCount?: number;
  m_WeeklyPreferentialGiftActID?: number;
  m_WeeklyPreferentialUserLevel?: number;
  m_MonthlyPreferentialGiftActID?: number;
  m_MonthlyPreferentialUserLevel?: number;
  m_aShopBuyCount?: unknown;
  m_reuseActivityID?: number;
  m_reuseActivityData?: unknown;
  /**
   * The table offers a setter for this field but no getter.
   */
  m_reuseSpecailID?: number;
  /**
   * Status by index. getRedBagStatus reads a missing entry as 0.
   */
  m_aRedBagList: ById<number> = {};
  m_aDailySinglePayInfo?: unknown;
  /**
   * The current activity for each type. clearCurrentActivity swaps in a new object and leaves the
   * old one untouched.
   */
  m_aCurrentActivities: ById<unknown> = {};
  /**
   * Undefined until setScoreLevelData stores a whole new entry, so its three values change
   * together.
   */
  scoreLevelData?: ScoreLevelEntry;
}

/**
 * Maps a field to the names of its plain accessors, separated by a space. An entry may have just
 * one name, usually because BaseData writes the other method out, as with getPayType and
 * setAvatarIcon. Accessor names need not resemble the field: m_iXunchongLevel is read with
 * getTrainLevel. The const assertion keeps the names as literal types instead of widening them to
 * string.
 */
export const BASE_ACCESSORS = {
  m_iUnlimitLevelPlayTimes: 'getUnlimitPlayTimes setUnlimitPlayTimes',
  m_iUnlimitLevelMaxScore: 'getUnlimitScore setUnlimitScore',
  m_iDailySignPos: 'getDailySignInPos setDailySignInPos',
  m_iAvatarIconID: 'getAvatarIcon',
  m_iAvatarBorderID: 'getAvatarBorder setAvatarBorder',
  m_iBlackMarketOpenTime: 'getBlackMarketOpenTime setBlackMarketOpenTime',
  m_iBlackMarketRefreshTimes: 'getBlackMarketRefreshTimes setBlackMarketRefreshTimes',
  m_iMonthCardOpenTime: 'getMonthCardOpenTime setMonthCardOpenTime',
  m_iFirstDepositBonus: 'getFirstDepositBonus setFirstDepositBonus',
  m_iGroceryStoreRefreshTimestamp: 'getGroceryStoreRefreshTimestamp setGroceryStoreRefreshTimestamp',
  m_iGroceryStoreRefreshTimes: 'getGroceryStoreRefreshTimes setGroceryStoreRefreshTimes',
  m_iQuickPassFlag: 'getQuickPassFlag',
  m_iPlayerLVAwardStep: 'getPlayerLVAwardStep setPlayerLVAwardStep',
  m_stAvatarIconIDList: 'getAvatarIconIDList',
  m_stAvatarBorderIDList: 'getAvatarBorderIDList',
  m_vecActivityIds: 'getVecActivityIds',
  m_iPassKillResetNums: 'getPassKillResetNum setPassKillResetNum',
  m_iRedemptionRoad: 'getRedemptionRoad setRedemptionRoad',
  m_iCrossFightStoreLastRefreshTime: 'getCrossFightStoreRefreshTimestamp setCrossFightStoreRefreshTimestamp',
  m_iCrossFightStoreRefreshTimes: 'getCrossFightStoreRefreshTimes setCrossFightStoreRefreshTimes',
  m_strFightPowerRankStageBitmap: 'getFightPowerRankStageBitmap',
  m_iCurTeamPower: 'getCurTeamPower setCurTeamPower',
  m_iDailyDeposit: 'getDailyDeposit setDailyDeposit',
  m_iDailyDepositBonus: 'getDailyDepositBonus setDailyDepositBonus',
  m_iOnlineBonusIndex: 'getOnlineBonusIndex setOnlineBonusIndex',
  m_iAddUpLoginDay: 'getAddUpLoginDay setAddUpLoginDay',
  m_iQuarterCardOpenTime: 'getQuarterCardOpenTime setQuarterCardOpenTime',
  m_sTalentScoreBoxReward: 'getTalentScoreBoxReward setTalentScoreBoxReward',
  m_arrGoldEgg: 'getEggInfo',
  m_iGuildID: 'getGuildID setGuildID',
  m_strGuildName: 'getGuildName setGuildName',
  m_iDonateCount: 'getGuildDonateCount setGuildDonateCount',
  m_iWishCount: 'getGuildWishCount setGuildWishCount',
  m_iGiftCount: 'getGuildGiftCount setGuildGiftCount',
  m_iPost: 'getGuildPost setGuildPost',
  m_iGuildLevel: 'getGuildLevel setGuildLevel',
  m_aiSkillLevel: 'getGuildSkills',
  m_iEableTactics: 'GetEnableTactics',
  m_dictTactics: 'GetTactices',
  m_dictTacticsAchieve: 'GetTacticsAchieveDict',
  m_iTacticsAchieveCount: 'GetTacticsAchieveCount',
  m_iActivityRevelryScore: 'setActivityRevelryScore',
  m_aActivityRevelryStatus: 'getActivityRevelryStatus setActivityRevelryStatus',
  m_iTimeTreasureIndex: 'getTimeTreasureIndex setTimeTreasureIndex',
  m_iTimeTreasureTimestamp: 'setTimeTreasureTimestamp',
  m_iTimeTreasureLeftDigCount: 'getTimeTreasureLeftDigCount setTimeTreasureLeftDigCount',
  m_aTimeTreasureDigStatus: 'getTimeTreasureDigStatus setTimeTreasureDigStatus',
  m_iLeftTurnCardCount: 'getLeftTurnCardCount setLeftTurnCardCount',
  m_strTurnCardAwardBitmap: 'getTurnCardAwardBitmap setTurnCardAwardBitmap',
  m_iTurnCardCount: 'setTurnCardCount',
  m_aFashionInfo: 'getFashionInfo setFashionInfo',
  m_iMultiColorLanternVec: 'getMultiColorLanternVec setMultiColorLanternVec',
  m_iLastOpenLaternVec: 'getLastOpenLaternVec setLastOpenLaternVec',
  m_iLuckTurntableFreeCount: 'getLuckTurntableFreeCount setLuckTurntableFreeCount',
  m_strVipDailyAwardBitmap: 'getVipDailyAward setVipDailyAward',
  m_strRecommendedLineupBitmap: 'getRecommendedLineupBitmap setRecommendedLineupBitmap',
  m_iSilverMonthCardOpenTime: 'getSilverMonthCardOpenTime setSilverMonthCardOpenTime',
  m_iGoldMonthCardOpenTime: 'getGoldMonthCardOpenTime setGoldMonthCardOpenTime',
  m_iLuckyCoinNumber: 'getLuckyCoinNumber setLuckyCoinNumber',
  m_silkbagInfo: 'getsilkbagInfo',
  m_iCountDownHero: 'getCountDownHero setCountDownHero',
  m_iAddIntimacy: 'getAddIntimacy setAddIntimacy',
  m_iIntimacy: 'getIntimacy setIntimacy',
  m_iCharm: 'getCharm setCharm',
  m_iSignCount: 'getSignCount setSignCount',
  m_i7DayIndex: 'getm_i7DayIndex setm_i7DayIndex',
  m_str7DayAwardBitmap: 'getm_str7DayAwardBitmap',
  m_iRewardCurDayFirstBones: 'getRewardCurFirstBonus setRewardCurFirstBonus',
  m_iPayType: 'setPayType',
  m_iCurPower: 'getCurPower setCurPower',
  m_iAttackPower: 'getAttackPower setAttackPower',
  m_iPassKillPower: 'getPassKillPower',
  m_iLeadTeamPower: 'getLeadTeamPower',
  m_iRechargeShowRatio: 'getRechargeShowRatio setRechargeShowRatio',
  m_stSkillDataVec: 'getSkillDataVec',
  m_iServiceqq: 'getServiceqq setServiceqq',
  m_iVipServiceqq: 'getVipServiceqq setVipServiceqq',
  m_iXunchongLevel: 'getTrainLevel setTrainLevel',
  m_iUnlimitLevelTotalScoreToday: 'getUnlimitLevelTotalScoreToday setUnlimitLevelTotalScoreToday',
  m_strUnlimitLevelPhaseBonus: 'getUnlimitLevelPhaseBonus',
  m_strUnlimitLevelHistoryPhaseBonus: 'getUnlimitLevelHistoryPhaseBonus',
  m_iCrossFightRefreshResetTimesTimes:
    'getCrossFightRefreshResetTimesTimes setCrossFightRefreshResetTimesTimes',
  m_iCrossFightLastRefreshResetTimesTime:
    'getCrossFightLastRefreshResetTimesTime setCrossFightLastRefreshResetTimesTime',
  m_bHasActiveHongDian: 'getActivityRed setActivityRed',
  m_bNeedShowJiushi: 'getNeedShowJiushi setNeedShowJiushi',
  m_iCurDefendPower: 'getCurDefendPower setCurDefendPower',
  m_tPosterInfo: 'getPosterInfo',
  m_iGuildJoinTime: 'getGuildJoinTime setGuildJoinTime',
  m_aSerialPayStatus: 'getSerialPayStatus setSerialPayStatus',
  m_iUnlimitLevelMaxArrived: 'getUnlimitLevelMaxArrived setUnlimitLevelMaxArrived',
  m_aBuyBackData: 'getBuyBackInfo',
  m_iWorshipCount: 'getWorshipCount setWorshipCount',
  m_iBuyActionPointCount: 'getBuyActionPointCount setBuyActionPointCount',
  curUseQiPaoId: 'getQiPaoId setQiPaoId',
  m_sTalentFundNormalBitMap: 'getTalentFundNormalBitMap',
  m_sTalentFundPayBitMap: 'getTalentFundPayBitMap',
  m_bH5Bussiness: 'getH5Bussiness setH5Bussiness',
  m_bH5BussinessAddress: 'getH5BussinessAddress setH5BussinessAddress',
  m_strCommentUrl: 'getCommentUrl setCommentUrl',
  m_strCommentLevel: 'getCommentLevel setCommentLevel',
  m_strCommentRatio: 'getCommentRatio setCommentRatio',
  m_bThirdBussiness: 'getThirdBussiness setThirdBussiness',
  m_bThirdBussinessAddress: 'getThirdBussinessAddress setThirdBussinessAddress',
  m_iMergeTime: 'getMergeTime setMergeTime',
  m_iMergeCount: 'getMergeCount setMergeCount',
  m_iMergeFightCount: 'getMergeFightCount setMergeFightCount',
  m_iLuckMagicPotLogCount: 'getLuckMagicPotLogCount setLuckMagicPotLogCount',
  m_WeeklyPreferentialGiftActID: 'getWeeklyPreferentialGiftActID setWeeklyPreferentialGiftActID',
  m_WeeklyPreferentialUserLevel: 'getWeeklyPreferentialUserLevel setWeeklyPreferentialUserLevel',
  m_MonthlyPreferentialGiftActID: 'getMonthlyPreferentialGiftActID setMonthlyPreferentialGiftActID',
  m_MonthlyPreferentialUserLevel: 'getMonthlyPreferentialUserLevel setMonthlyPreferentialUserLevel',
  m_aShopBuyCount: 'getShopBuyCount setShopBuyCount',
  m_reuseActivityID: 'getReuseActivityID setReuseActivityID',
  m_reuseActivityData: 'getReuseActivityData',
  m_reuseSpecailID: 'setSpecialId',
  m_aRedBagList: 'getRedBagList',
  m_aDailySinglePayInfo: 'getDailySinglePayInfo',
  scoreLevelData: 'getScoreLevelData',
} as const;
