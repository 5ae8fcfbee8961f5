/*
 * Maps one set of names onto the functions of the feature modules, so that callers of either name
 * get the same result. Most members are plain references, set when the single instance is built.
 * State such as the seen flags and the dismantling flag stays in the modules, and the accessors
 * here read and write it there. A few small methods hold logic of their own, mostly lookups in the
 * tables and a gate by player level.
 */
import * as castle from '#game/city/common/castleBadges';
import * as equip from '#game/city/common/equipBadges';
import { HubForwards } from '#game/city/common/older/HubForwards';
import * as seen from '#game/city/common/seenFlags';
import * as waiting from '#game/city/common/waitingRewards';
import { isFeatureOpen } from '#game/city/gates/isFeatureOpen';
import { showItemInfo } from '#game/city/items/openItemInfo';
import { showRewardBox } from '#game/city/rewards/AwardDialogUI';
import * as power from '#game/city/rewards/powerEffect';
import * as account from '#game/city/settings/account';
import * as attributes from '#game/city/tips/attributeTexts';
import { showCommonDescribe } from '#game/city/tips/CommonDescribeView';
import * as fashions from '#game/city/tips/older/fashionTexts';
import * as tips from '#game/city/tips/pressTips';
import * as inlay from '#game/equip/gems/inlayTests';
import * as agreements from '#game/states/agreements';
import { SPlayer } from '#main/player/SPlayer';
import { ExcelEquipment } from '#main/tables/equipment/ExcelEquipment';
import { ExcelMConfig } from '#main/tables/settings/ExcelMConfig';
import { MConfigKeys } from '#main/tables/settings/MConfigKeys';

/**
 * Slot 1 has no entry, because `getGemFourthTips` falls back to the hat's setting for any slot
 * that isn't listed.
 */
const socketSettings: Readonly<Record<number, string>> = {
  2: MConfigKeys.clothSlot_Unlock,
  3: MConfigKeys.BootSlot_Unlock,
  4: MConfigKeys.StaffSlot_Unlock,
  5: MConfigKeys.NecklaceSlot_Unlock,
  6: MConfigKeys.RingSlot_Unlock,
};

/** Has the older names of what many screens share. The game calls the functions behind them. */
export class UIFunctionsEx extends HubForwards {
  private static instance: UIFunctionsEx | undefined;

  static getInstance(): UIFunctionsEx {
    UIFunctionsEx.instance ??= new UIFunctionsEx();
    return UIFunctionsEx.instance;
  }

  // What the player has seen

  readonly setLocalStorageRedData = seen.markSeen;
  /**
   * True means not seen yet: the stored number is 0 and the feature is open. A locked feature
   * gives false even if it was never seen.
   */
  readonly getLocalStorageRedData = seen.isUnseen;
  readonly checkRedIsOpen = isFeatureOpen;
  /**
   * An empty uid or one that is already stored is ignored, so the list holds no duplicates.
   */
  readonly setLocalStorageRedDataEvery = seen.markSeenInBag;
  readonly getLocalStorageRedDataEvery = seen.seenInBag;
  /**
   * Looks in a set cached for the current player, while `getLocalStorageRedDataEvery` reads the
   * storage again on each call.
   */
  readonly checkRedDataEvery = seen.isSeenInBag;

  /**
   * Each read builds a new array, so changing the result stores nothing. New entries go through
   * `setLocalStorageRedDataEvery`.
   */
  get redDataEvery(): string[] {
    return seen.seenInBag();
  }

  // Equipment

  readonly checkEquipRootBtnRedPoint = equip.equipTabWaits;
  readonly checkEquipmentUpgrade = equip.upgradeWaits;
  readonly checkEquipmentShengpin = equip.qualityUpWaits;
  readonly checkEquipmentClean = equip.washWaits;
  readonly checkEquipmentFenjie = equip.dismantlingWaits;
  /**
   * Compares quality first and `totalAttackCE` only on a tie. An empty slot counts as quality 0.
   */
  readonly checkShowEquipItemReplaceGreenArrow = equip.deservesArrow;
  readonly isHaveReplaceEquip = equip.hasBetterPiece;
  readonly equipCanWashing = equip.isWashable;
  readonly checkLineupShowRedPoint = equip.canRaiseGlyph;

  get isTapFenjie(): boolean {
    return equip.dismantling.wasOpened;
  }

  /**
   * Writes to the flag that `dismantlingWaits` reads. A field of this class would leave the badge
   * lit after the panel was opened.
   */
  set isTapFenjie(wasOpened: boolean) {
    equip.dismantling.wasOpened = wasOpened;
  }

  /** The button that upgrades all slots has no badge. */
  checkEquipOneKeyUpgrade(): boolean {
    return false;
  }

  getEquipIsMaxLevel(equipmentId: number, level: number): boolean {
    const row = ExcelEquipment.Inst.getEquipmentDataById(equipmentId);
    // An unknown id gives false. With a `maxLevel` of 30, level 29 gives false and level 30 gives
    // true.
    return !!row && level >= row.maxLevel;
  }

  // Gems

  readonly checkGemShowRedPoint = inlay.betterGemWaits;
  readonly checkTestMosaicCondition = inlay.judgeInlay;
  readonly checkShowRedPointForGemItem = inlay.gemWaits;
  readonly checkShowTips = inlay.isSlotFull;

  /** Returns the setting that holds the unlock level of a slot's extra socket. */
  getGemFourthTips(slot: number) {
    // Slot 3 reads `BootSlot_Unlock`, while slot 1 reads `HatSlot_Unlock`.
    return ExcelMConfig.Inst.getDataByKey(socketSettings[slot] ?? MConfigKeys.HatSlot_Unlock);
  }

  /** A gate by player level. The screens use `isSocketOpen`. */
  checkUnlockGemSlot(_slot: unknown, socket: number): boolean {
    // Only socket 4 depends on the level: it is closed at level 19 and open from 20. The other
    // sockets pass at any level, and the slot plays no part.
    return socket !== 4 || SPlayer.Inst.level.value >= 20;
  }

  // The castle

  readonly checkCastleRootBtnRedPoint = castle.castleTabWaits;
  readonly CalculateBookNodeRedPoint = castle.skillWaits;
  /**
   * Records the level as looked at before it sends "clickBookNode", so listeners that test the
   * badge again already find the new state.
   */
  readonly clickBookNode = castle.markBookOpened;
  readonly checkWallRedPoint = castle.wallWaits;
  /**
   * Doesn't test whether the wall feature is open. `checkWallRedPoint` does that first and also
   * counts skins.
   */
  readonly checkWallUpgrade = castle.wallUpgradeWaits;

  // Rewards and videos

  readonly getLevelHaveRewards = waiting.boxesWait;
  /**
   * The upper end is excluded: from 3 to 6 tests levels 3, 4 and 5. A level without a record
   * counts as having no box.
   */
  readonly getLevelHaveReward = waiting.boxesWaitBetween;
  readonly getLookADCount = waiting.researchVideosLeft;
  readonly showRewardBox = showRewardBox;

  updateLookADCount(adId: number): void {
    // Counts one more view for whichever video is given, whereas `getLookADCount` covers just the
    // one of the secret research.
    SPlayer.Inst.hGlobal.adList.updateADCount(adId, 1);
  }

  // Tips and texts

  readonly showItemInfo = showItemInfo;
  readonly showItemTips = tips.showItemTips;
  readonly showGemTips = tips.showGemTips;
  readonly showEquipTips = tips.showEquipTips;
  readonly showCommonDescribe = showCommonDescribe;
  readonly showAttackUpgradeEffect = power.showPowerBanner;
  readonly showCEUpgradeEffect = power.showPowerChange;
  readonly CalculateEquipTermDisplayProperties = attributes.attributeRanges;
  readonly CalculateGemTermDisplayProperties = attributes.gemsLike;
  readonly getUpgradeFashionData = fashions.getUpgradeFashionData;
  readonly makeFashionDesc = fashions.makeFashionDesc;
  readonly getFashionSingleAttribute = fashions.getFashionSingleAttribute;
  readonly getFashionSkillDescription = fashions.getFashionSkillDescription;
  readonly checkShowAttribute = fashions.checkShowAttribute;

  // Outside pages

  readonly openXieYiDetail = agreements.openLegalPage;
  readonly openWebView = agreements.openWebPage;
  readonly deleteAccount = account.deleteAccount;
  readonly sendKF = account.contactService;
}
