/*
 * Gathers functions from many feature modules on one shared object, so that a screen needs a
 * single import to reach them. Nearly all the members are fields that hold a function of another
 * module and are filled when the object is built, after the constructor of `HubForwards` has run.
 * The object adds one piece of state of its own, `isTapFenjie`, which the dismantling test reads.
 * Since that flag belongs to the instance, screens have to go through `getInstance()` to share it.
 */
import * as castle from '#game/city/common/castleBadges';
import * as equip from '#game/city/common/equipBadges';
import { HubForwards } from '#game/city/common/HubForwards';
import * as seen from '#game/city/common/seenFlags';
import * as waiting from '#game/city/common/waitingRewards';
import { showItemInfo } from '#game/city/items/openItemInfo';
import { showRewardBox } from '#game/city/rewards/AwardDialogUI';
import * as power from '#game/city/rewards/powerEffect';
import * as account from '#game/city/settings/account';
import * as attributes from '#game/city/tips/attributeTexts';
import { showCommonDescribe } from '#game/city/tips/CommonDescribeView';
import * as fashions from '#game/city/tips/fashionTexts';
import * as tips from '#game/city/tips/pressTips';
import * as inlay from '#game/equip/gems/inlayTests';
import * as agreements from '#game/states/agreements';

/** Facade for the operations that many screens share. Each is defined in the module of its subject. */
export class UIFunctionsEx extends HubForwards {
  private static instance: UIFunctionsEx | undefined;

  static getInstance(): UIFunctionsEx {
    // The object is built on the first call, not while the modules load. The field initialisers
    // read the imported modules, so by then these should have finished loading, even if some of
    // them import this one in a circle.
    UIFunctionsEx.instance ??= new UIFunctionsEx();
    return UIFunctionsEx.instance;
  }

  /** The dismantling panel has been opened in this session. */
  isTapFenjie = false;

  // What the player has seen

  readonly setLocalStorageRedData = seen.setLocalStorageRedData;
  readonly getLocalStorageRedData = seen.getLocalStorageRedData;

  // Badges of the equipment page

  readonly checkEquipmentUpgrade = equip.checkEquipmentUpgrade;
  readonly checkEquipmentShengpin = equip.checkEquipmentShengpin;
  readonly checkEquipmentClean = equip.checkEquipmentClean;
  /**
   * The flag is read on each call, so setting `isTapFenjie` to true makes the next check return
   * false without running the bag test. The arrow function keeps `this`, so a caller may pass it
   * on by itself and it still reads the flag of this instance.
   */
  readonly checkEquipmentFenjie = () => !this.isTapFenjie && equip.hasJunkEquipment();
  /** The button that upgrades all slots has no badge. */
  readonly checkEquipOneKeyUpgrade = () => false;
  readonly checkLineupShowRedPoint = equip.checkLineupShowRedPoint;

  // Inlaying gems

  readonly checkGemShowRedPoint = inlay.checkGemShowRedPoint;

  // Nothing calls the members below

  readonly checkRedIsOpen = seen.checkRedIsOpen;
  /**
   * The fields here keep the function found when the instance was built. A field with the same
   * name as a member of `HubForwards` would hide that member.
   */
  readonly setLocalStorageRedDataEvery = seen.setLocalStorageRedDataEvery;
  readonly getLocalStorageRedDataEvery = seen.getLocalStorageRedDataEvery;
  readonly checkRedDataEvery = seen.checkRedDataEvery;
  readonly checkEquipRootBtnRedPoint = equip.checkEquipRootBtnRedPoint;
  readonly checkShowEquipItemReplaceGreenArrow = equip.checkShowEquipItemReplaceGreenArrow;
  readonly isHaveReplaceEquip = equip.isHaveReplaceEquip;
  readonly equipCanWashing = equip.equipCanWashing;
  readonly getEquipIsMaxLevel = equip.getEquipIsMaxLevel;
  readonly checkTestMosaicCondition = inlay.checkTestMosaicCondition;
  readonly checkShowRedPointForGemItem = inlay.checkShowRedPointForGemItem;
  readonly checkShowTips = inlay.checkShowTips;
  readonly getGemFourthTips = inlay.getGemFourthTips;
  readonly checkUnlockGemSlot = inlay.checkUnlockGemSlot;
  /**
   * A call through the facade passes the facade as `this`, so a function listed here must not rely
   * on a `this` of its own.
   */
  readonly checkCastleRootBtnRedPoint = castle.checkCastleRootBtnRedPoint;
  readonly CalculateBookNodeRedPoint = castle.CalculateBookNodeRedPoint;
  readonly clickBookNode = castle.clickBookNode;
  readonly checkWallRedPoint = castle.checkWallRedPoint;
  readonly checkWallUpgrade = castle.checkWallUpgrade;
  readonly showItemInfo = showItemInfo;
  readonly showItemTips = tips.showItemTips;
  readonly showGemTips = tips.showGemTips;
  readonly showEquipTips = tips.showEquipTips;
  /**
   * The name on the right is the import, not this field, which would need `this.` in front.
   */
  readonly showRewardBox = showRewardBox;
  readonly showCommonDescribe = showCommonDescribe;
  readonly showAttackUpgradeEffect = power.showAttackUpgradeEffect;
  readonly showCEUpgradeEffect = power.showCEUpgradeEffect;
  readonly CalculateEquipTermDisplayProperties = attributes.CalculateEquipTermDisplayProperties;
  readonly CalculateGemTermDisplayProperties = attributes.CalculateGemTermDisplayProperties;
  readonly getUpgradeFashionData = fashions.getUpgradeFashionData;
  readonly makeFashionDesc = fashions.makeFashionDesc;
  readonly getFashionSingleAttribute = fashions.getFashionSingleAttribute;
  readonly getFashionSkillDescription = fashions.getFashionSkillDescription;
  readonly checkShowAttribute = fashions.checkShowAttribute;
  /**
   * As fields, these aren't on the prototype, so a subclass can replace them but can't reach them
   * through `super`.
   */
  readonly openXieYiDetail = agreements.openXieYiDetail;
  readonly openWebView = agreements.openWebView;
  readonly deleteAccount = account.deleteAccount;
  readonly sendKF = account.sendKF;
  readonly getLevelHaveRewards = waiting.getLevelHaveRewards;
  readonly getLevelHaveReward = waiting.getLevelHaveReward;
  readonly getLookADCount = waiting.getLookADCount;
  readonly updateLookADCount = waiting.updateLookADCount;
}
