/*
 * Turns an item's id into the places that yield it, tells which of them are locked and leads the
 * player there. `getSources` gets type names from `sourceTypesOf` and calls the static builder of
 * the same name, which pairs a translated name with a `go` action. `tryNavigate` puts the combat
 * and lock checks in front of `go`. Apart from `activityNotOpen`, which only shows a tip, the
 * actions clear pop-ups and panels through `closeAndRun` first. Locks sit in a separate table
 * under the same type names.
 */
import type { Node } from '#engine/Node';
import { isFeatureOpen } from '#game/city/gates/isFeatureOpen';
import { UnLockMgr } from '#game/city/gates/UnLockMgr';
import { type SourceType, sourceTypesOf } from '#game/city/items/sourceKinds';
import { type ShopEvent, ShopSection, scrollShopSoon } from '#game/city/shopSections';
import { RedPointName } from '#game/redpoint/RedPointConst';
import { ShopManager } from '#game/shop/ShopManager';
import { openGuild } from '#game/social/guild/openGuild';
import { Core } from '#main/core/Core';
import { features } from '#main/core/features';
import { Caption } from '#main/lang/codeTexts/Caption';
import { lang } from '#main/lang/Language';
import type { ReadyText } from '#main/lang/TextKey';
import { textByIndex, textByKey } from '#main/lang/textByKey';
import { Morv } from '#main/player/Morv';
import { hasPassed } from '#main/player/progress/highestPassedLevel';
import { systemConfigs } from '#main/tables/initConfig';
import { ExcelMConfig } from '#main/tables/settings/ExcelMConfig';
import { MConfigKeys } from '#main/tables/settings/MConfigKeys';
import { LayerType } from '#main/ui/layers/LayerType';
import { TipsMgr } from '#main/ui/notices/TipsMgr';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';
import { UICmpt } from '#main/ui/UICmpt';

/** A place that yields an item. */
export interface ItemSource {
  name: string;
  type: SourceType;
  /**
   * Navigates without any check, so callers should go through `tryNavigate`.
   */
  go(): void;
}

/**
 * The gift stays locked until this level itself is passed.
 */
const FIRST_GIFT_OPEN_LEVEL = 8;

/** Knows where an item can be obtained, and leads there. */
export class ItemSourceHelper {
  /**
   * The builders below must be named exactly like their `SourceType`, because `getSources` finds
   * them by that name.
   */
  static mainStage = () => behindPanels('mainStage', () => Morv.mainUICtrl.onBtnFightClick());
  static shopGold = () => inShop('shopGold', ShopSection.Coins, 'shop_update_postion2');
  static shopDiamond = () => inShop('shopDiamond', ShopSection.Diamonds, 'shop_update_postion1');
  static shopResource = () => inShop('shopResource', ShopSection.Resources, 'shop_update_postion');
  static highGemDraw = () => inShop('highGemDraw', ShopSection.Boxes, 'shop_update_postion');
  /**
   * `openTask` can be passed bare because it refers to the class by name and not through `this`.
   */
  static dailyTask = () => sourceOf('dailyTask', ItemSourceHelper.openTask);
  static weeklyTask = () => sourceOf('weeklyTask', ItemSourceHelper.openTask);
  static firstGift = () => behindPanels('firstGift', () => openPanel(UIe.Prefab.firstGift));
  static phantom = () => behindPanels('phantom', toChallenge);
  static abyss = () => behindPanels('abyss', toChallenge);
  static equipDisassemble = () => behindPanels('equipDisassemble', toDismantling);
  static guildShop = () => behindPanels('guildShop', toGuildShop);
  /**
   * It has no lock, so `tryNavigate` runs the caller's `first` and then shows the tip.
   */
  static activityNotOpen = () => sourceOf('activityNotOpen', () => TipsMgr.show('Eventover'));

  static getSources(itemId: string | number | null | undefined): ItemSource[] {
    // Keeps the order of the types: "shopGold" and "phantom" give the shop first, then the phantom
    // source.
    return sourceTypesOf(String(itemId ?? '')).map((type) => ItemSourceHelper[type]());
  }

  static hasSources(itemId: string | number | null | undefined): boolean {
    return ItemSourceHelper.getSources(itemId).length > 0;
  }

  static showSources(itemId: string | number): void {
    openPanel(UIe.Prefab.CommonItemFrom, String(itemId));
  }

  /** The answer to a cost that can't be paid. The callback runs only for an item without sources. */
  static showItemLack(itemId?: string | number | null, callback?: () => void, target?: unknown): void {
    // An id of 0 counts as missing too, since the test is for any falsy value.
    if (!itemId) TipsMgr.show('NoItem');
    else if (ItemSourceHelper.hasSources(itemId)) ItemSourceHelper.showSources(itemId);
    else TipsMgr.showNoItem(String(itemId), callback, target);
  }

  /** Runs `first` and goes to the source, or says why it can't. Returns whether it went. */
  static tryNavigate(source: ItemSource, first?: () => void): boolean {
    // Combat is checked first, so its message is the one shown even if the source is locked as
    // well.
    const refusal = ItemSourceHelper.isInCombat()
      ? textByKey('item_source_in_combat')
      : ItemSourceHelper.getUnlockTip(source.type);
    if (refusal) {
      Core.gui.toast(refusal);
      return false;
    }
    // Runs after the refusals, so a refused player keeps the current panel, and before `go`, so it
    // can't close what `go` opens.
    first?.();
    source.go();
    return true;
  }

  /** Returns what a locked source asks for, or `undefined` if it is open. */
  static getUnlockTip(type: SourceType): ReadyText | undefined {
    // A type without an entry in the table yields undefined and therefore counts as open.
    return locks[type]?.();
  }

  static getLevelUnlockTip(settingKey: string): ReadyText | undefined {
    return ItemSourceHelper.getLevelUnlockTipByLevel(ExcelMConfig.Inst.getInteger(settingKey));
  }

  static getLevelUnlockTipByLevel(level: number | undefined): ReadyText | undefined {
    // A level of 0 or undefined means no lock. With 12, the tip names stage 12 until that level is
    // passed, then the result is undefined.
    return level && !hasPassed(level) ? textByKey('morv_common_tips_33', level) : undefined;
  }

  static isInCombat(): boolean {
    return features.battle.isRunning();
  }

  /** Closes every pop-up and every panel, then runs the action. */
  static closeAndRun(action: () => void): void {
    // The action has to come last, or the clearing would take away the panel it has just opened.
    Core.gui.clearByLayer(LayerType.PopUp);
    Core.gui.popup.destroyAllChildren();
    ItemSourceHelper.closeLayerOverlays(Core.gui.ui);
    action();
  }

  static closeLayerOverlays(layer: Node): void {
    // Loops over a copy, because closing a panel can change the layer's list of children. Children
    // without a `UICmpt` stay.
    for (const child of [...layer.children]) child.getComponent(UICmpt)?.doClose();
  }

  static gotoShop(section: ShopSection, event: ShopEvent): void {
    ItemSourceHelper.closeAndRun(() => {
      // The shop opens before the scroll is requested, because the message moves a shop that is
      // already open.
      Morv.mainUICtrl.onBtnShopClick(section);
      scrollShopSoon(event);
    });
  }

  static openTask(): void {
    ItemSourceHelper.closeAndRun(() => openPanel(UIe.Prefab.activityTaskUI, null, LayerType.UI));
  }
}

function sourceOf(type: SourceType, go: () => void): ItemSource {
  return { type, name: lang.format(`source_${type}`), go };
}

/** A source that is reached once everything in front of the city is closed. */
function behindPanels(type: SourceType, go: () => void): ItemSource {
  return sourceOf(type, () => ItemSourceHelper.closeAndRun(go));
}

function inShop(type: SourceType, section: ShopSection, event: ShopEvent): ItemSource {
  return sourceOf(type, () => ItemSourceHelper.gotoShop(section, event));
}

function toChallenge(): void {
  Morv.mainUICtrl.onBtnChallengeClick();
}

function toDismantling(): void {
  Morv.mainUICtrl.onBtnEquipClick();
  openPanel(UIe.Prefab.EquipDisassemble);
}

function toGuildShop(): void {
  openGuild(LayerType.PopUp, UIe.Prefab.guildShop);
}

const shopLock = () => ItemSourceHelper.getLevelUnlockTip(MConfigKeys.Shop_Unlock);
/**
 * A setting that isn't a number becomes NaN, which is falsy and so means no lock.
 */
const taskLock = () => ItemSourceHelper.getLevelUnlockTipByLevel(Number(systemConfigs.Event_Unlocking));

/** A feature whose gate is open is reachable whatever its level setting says. */
function featureLock(feature: RedPointName, settingKey: string): ReadyText | undefined {
  // A tip therefore needs both a closed gate and a level that hasn't been passed.
  return isFeatureOpen(feature) ? undefined : ItemSourceHelper.getLevelUnlockTip(settingKey);
}

/** The gift's panel has nothing to show once every tier is claimed. */
function usedUpGift(): ReadyText | undefined {
  return ShopManager.Instance.getFirstGiftSalesIsWC() ? textByIndex(Caption.allRewardsClaimed) : undefined;
}

/**
 * The entries are functions, so progress is read each time a lock is asked for. `mainStage` and
 * `activityNotOpen` have no entry and are never locked.
 */
const locks: Partial<Record<SourceType, () => ReadyText | undefined>> = {
  shopGold: shopLock,
  shopDiamond: shopLock,
  shopResource: shopLock,
  highGemDraw: shopLock,
  dailyTask: taskLock,
  weeklyTask: taskLock,
  // The level comes first: the message about claimed rewards can appear only once level 8 is
  // passed.
  firstGift: () => ItemSourceHelper.getLevelUnlockTipByLevel(FIRST_GIFT_OPEN_LEVEL) ?? usedUpGift(),
  phantom: () => featureLock(RedPointName.Phantom, MConfigKeys.Phatom_Open),
  abyss: () => featureLock(RedPointName.Abyss, MConfigKeys.Abyss_Open_Levels),
  equipDisassemble: () => featureLock(RedPointName.Equipment, MConfigKeys.Equipment_Unlock),
  guildShop: () => ItemSourceHelper.getLevelUnlockTipByLevel(UnLockMgr.unlockLevel(RedPointName.Guild)),
};
