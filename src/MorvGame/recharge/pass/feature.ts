import { FundMgr } from '#game/recharge/funds/FundMgr';
import { FUND_OF_PAGE, OfferPage } from '#game/recharge/pass/offerPages';
import { Badge } from '#game/redpoint/badges';
import { redPoint } from '#game/redpoint/RedPointMgr';
import { ShopManager } from '#game/shop/ShopManager';
import { GameMgr } from '#game/social/GameMgr';
import { GameTime } from '#main/core/time/GameTime';
import { monthCardFields } from '#main/player/progress/monthCards';

function hasCardReward(): boolean {
  const shop = ShopManager.Instance;
  const today = GameTime.TodayZeroSec;
  return Object.values(monthCardFields).some(
    ({ end, claimedOn }) => shop[end] > today && shop[claimedOn] < today,
  );
}

redPoint.addRule(Badge.SpecialOffers, hasCardReward, OfferPage.cards);
redPoint.addRule(Badge.SpecialOffers, () => GameMgr.Instance.getCanReceive(), OfferPage.pass);
for (const [page, typeId] of Object.entries(FUND_OF_PAGE)) {
  redPoint.addRule(Badge.SpecialOffers, () => FundMgr.Instance.hasCanReceiveType(typeId), Number(page));
}
