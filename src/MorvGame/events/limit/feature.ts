/*
 * Connects the limited events to the rest of the game at import time: manager start, red point,
 * booking of paid packs and the entry button. The handlers are functions, so the manager and the
 * tables are touched only when one is called.
 */
import { AvyBtnConfigs } from '#game/activity/entries/AvyBtnConfigs';
import { AvyType } from '#game/activity/entries/AvyType';
import { LimitActivityMgr } from '#game/events/limit/LimitActivityMgr';
import { orderBookings } from '#game/recharge/orderBookings';
import { Badge } from '#game/redpoint/badges';
import { redPoint } from '#game/redpoint/RedPointMgr';
import { Caption, captionKey } from '#main/lang/codeTexts/Caption';
import { textByIndex } from '#main/lang/textByKey';
import { ProductType } from '#main/net/contracts/orders';
import { limitShopGiftConfig } from '#main/tables/initConfig';
import { LayerType } from '#main/ui/layers/LayerType';
import { managerStarts } from '#main/ui/managerStarts';
import { TipsMgr } from '#main/ui/notices/TipsMgr';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';

managerStarts['LimitActivityMgr.Init'] = () => LimitActivityMgr.Instance.Init();

redPoint.addRule(Badge.SkillContest, () => LimitActivityMgr.Instance.hasClaimableTask());

// The booking is given only the product id, so the activity key is read from its table row; the
// same id also serves as the pack id.
orderBookings[ProductType.LimitShopGift] = (id) =>
  LimitActivityMgr.Instance.countPurchase(limitShopGiftConfig.GetConfig(id)?.activityType ?? '', id);

AvyBtnConfigs[AvyType.Limit] = {
  button: { name: captionKey(Caption.championship), icon: 'limit', redId: Badge.SkillContest },
  // While it is hidden, the server runs it for developers only.
  isShown: () => false,
  onTap() {
    // Whether an event is open is checked at the tap, and a notice takes the place of the panel if
    // none is.
    if (!LimitActivityMgr.Instance.limitBtnShow()) TipsMgr.show(textByIndex(Caption.eventNotActive));
    else openPanel(UIe.Prefab.limitActivityUI, null, LayerType.UI);
  },
};
