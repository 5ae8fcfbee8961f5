import { SpecialActivityMgr } from '#game/activity/SpecialActivityMgr';
import { PREVIEW_BADGE, PreviewState, previewStateOf } from '#game/events/small/SysOpenItemCmpt';
import { isBoxWaiting, TicketGoods } from '#game/events/small/wishRules';
import { redPoint } from '#game/redpoint/RedPointMgr';
import { ShopManager } from '#game/shop/ShopManager';
import { functionConfigs, newPlayerDiscountsConfig, worldTreeTotalConfig } from '#main/tables/initConfig';

const WISH_TREE_BADGE = 28;
const FREE_OFFER_BADGE = 47;

redPoint.addRule(PREVIEW_BADGE, () =>
  functionConfigs.GetArrConfig().some((feature) => previewStateOf(feature) === PreviewState.reached),
);

redPoint.addRule(WISH_TREE_BADGE, () => {
  const tree = SpecialActivityMgr.Instance.WorldTree;
  if (!ShopManager.Instance.GetItemsaleById(TicketGoods.free)) return true;
  return !!tree && worldTreeTotalConfig.GetArrConfig().some(({ _id }) => isBoxWaiting(tree, _id));
});

redPoint.addRule(FREE_OFFER_BADGE, () => {
  const next = newPlayerDiscountsConfig
    .GetArrConfig()
    .find(({ _id }) => !SpecialActivityMgr.Instance.getXSTHPicked(_id));
  return !!next && !next.amountInYuan;
});
