import { SpecialActivityMgr } from '#game/activity/SpecialActivityMgr';
import { PreviewState, previewStateOf } from '#game/events/small/SysOpenItemCmpt';
import { isBoxWaiting, TicketGoods } from '#game/events/small/wishRules';
import { Badge } from '#game/redpoint/badges';
import { redPoint } from '#game/redpoint/RedPointMgr';
import { ShopManager } from '#game/shop/ShopManager';
import { functionConfigs, newPlayerDiscountsConfig, worldTreeTotalConfig } from '#main/tables/initConfig';

redPoint.addRule(Badge.FeaturePreview, () =>
  functionConfigs.GetArrConfig().some((feature) => previewStateOf(feature) === PreviewState.reached),
);

redPoint.addRule(Badge.WishTree, () => {
  const tree = SpecialActivityMgr.Instance.WorldTree;
  if (!ShopManager.Instance.GetItemsaleById(TicketGoods.free)) return true;
  return !!tree && worldTreeTotalConfig.GetArrConfig().some(({ _id }) => isBoxWaiting(tree, _id));
});

redPoint.addRule(Badge.FreeNewcomerOffer, () => {
  const next = newPlayerDiscountsConfig
    .GetArrConfig()
    .find(({ _id }) => !SpecialActivityMgr.Instance.getXSTHPicked(_id));
  return !!next && !next.amountInYuan;
});
