/*
 * Registers the entry buttons and badge rules of the small events, which happens as soon as this
 * module is loaded. The tables `AvyBtnConfigs` and `redPoint` keep functions, so each condition is
 * worked out anew from the current records whenever it is asked for.
 */
import { AvyBtnConfigs, popUp, screen } from '#game/activity/entries/AvyBtnConfigs';
import { AvyType } from '#game/activity/entries/AvyType';
import { SpecialActivityMgr } from '#game/activity/SpecialActivityMgr';
import { PreviewState, previewStateOf } from '#game/events/small/SysOpenItemCmpt';
import { isBoxWaiting, TicketGoods } from '#game/events/small/wishRules';
import { Badge } from '#game/redpoint/badges';
import { redPoint } from '#game/redpoint/RedPointMgr';
import { ShopManager } from '#game/shop/ShopManager';
import { DebugSwitch } from '#main/core/config/DebugSwitch';
import { GameTime } from '#main/core/time/GameTime';
import { Caption, captionKey } from '#main/lang/codeTexts/Caption';
import { hasPassed } from '#main/player/progress/highestPassedLevel';
import {
  functionConfigs,
  newPlayerDiscountsConfig,
  systemConfigs,
  worldTreeTotalConfig,
} from '#main/tables/initConfig';
import { UIe } from '#main/ui/RES';

/**
 * A function, so that the manager is looked up at each use and not while the module loads.
 */
const special = () => SpecialActivityMgr.Instance;

AvyBtnConfigs[AvyType.sysOpen] = { panel: popUp(UIe.Prefab.SysOpenUI), isShown: () => true };

AvyBtnConfigs[AvyType.Wishtree] = {
  button: { name: captionKey(Caption.wishingTree), icon: 'wish_tree', effect: true, sortIndex: 0 },
  panel: screen(UIe.Prefab.wishtree),
  isShown: () => DebugSwitch.isShowGM,
};

AvyBtnConfigs[AvyType.xsth] = {
  button: {
    name: captionKey(Caption.newPlayerSpecial),
    icon: 'xsth',
    redId: Badge.NewcomerOffers,
    sortIndex: 2,
  },
  panel: popUp(UIe.Prefab.xsth),
  // Starts the countdown once, when the player has passed the set level. An end time that exists
  // is left alone, so later calls don't prolong the offers.
  prepare() {
    const record = special().NewPlayerDiscounts;
    if (record?.endTime !== undefined || !hasPassed(systemConfigs.NewPlayerDiscounts_end)) return;
    special().NewPlayerDiscounts = {
      ...record,
      endTime: GameTime.Now + systemConfigs.NewPlayerDiscounts_Duration,
    };
  },
  // A player with a record skips the level check. With an end time of 1600 the button still shows
  // at 1600 and is gone at 1601; without one there is no limit. As the offers are taken in order,
  // a taken last offer means that the chain is finished.
  isShown() {
    const record = special().NewPlayerDiscounts;
    if (!record && !hasPassed(systemConfigs.NewPlayerDiscounts_open)) return false;
    if (record?.endTime !== undefined && record.endTime < GameTime.Now) return false;
    const last = newPlayerDiscountsConfig.GetArrConfig().at(-1);
    return !!last && !special().getXSTHPicked(last._id);
  },
};

redPoint.addRule(Badge.FeaturePreview, () =>
  functionConfigs.GetArrConfig().some((feature) => previewStateOf(feature) === PreviewState.reached),
);

// The missing sale entry of the free ticket is enough to light the badge, even without a tree.
// Otherwise a box has to wait.
redPoint.addRule(Badge.WishTree, () => {
  const tree = special().WorldTree;
  if (!ShopManager.Instance.GetItemsaleById(TicketGoods.free)) return true;
  return !!tree && worldTreeTotalConfig.GetArrConfig().some(({ _id }) => isBoxWaiting(tree, _id));
});

/**
 * Finds the same offer that the panel marks as open. A finished chain has none and gives false.
 */
function isNextOfferFree(): boolean {
  const next = newPlayerDiscountsConfig.GetArrConfig().find(({ _id }) => !special().getXSTHPicked(_id));
  return !!next && !next.amountInYuan;
}

redPoint.addRule(Badge.NewcomerOffers, isNextOfferFree);
redPoint.addRule(Badge.FreeNewcomerOffer, isNextOfferFree);
