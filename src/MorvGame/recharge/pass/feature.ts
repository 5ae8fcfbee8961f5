/*
 * Runs for its side effects on import: it registers the entry button of the special offers and the
 * rules behind its red points. Each rule is filed under a page number, the same sub id that the
 * offers screen uses for that tab's badge.
 */
import { AvyBtnConfigs, screen } from '#game/activity/entries/AvyBtnConfigs';
import { AvyType } from '#game/activity/entries/AvyType';
import { areSpecialOffersOpen } from '#game/city/gates/openEntries';
import { FundMgr } from '#game/recharge/funds/FundMgr';
import { FUND_OF_PAGE, isOfferPageOpen, OfferPage } from '#game/recharge/pass/offerPages';
import { Badge } from '#game/redpoint/badges';
import { redPoint } from '#game/redpoint/RedPointMgr';
import { hasCardReward } from '#game/shop/badges';
import { GameMgr } from '#game/social/GameMgr';
import { Caption, captionKey } from '#main/lang/codeTexts/Caption';
import { UIe } from '#main/ui/RES';

AvyBtnConfigs[AvyType.Mcard] = {
  button: {
    name: captionKey(Caption.specialOffer),
    icon: 'th_new',
    effect: true,
    redId: Badge.SpecialOffers,
    sortIndex: 6,
  },
  panel: screen(UIe.Prefab.monthCardPop),
  isShown: areSpecialOffersOpen,
};

redPoint.addRule(Badge.SpecialOffers, hasCardReward, OfferPage.cards);
redPoint.addRule(
  Badge.SpecialOffers,
  () => isOfferPageOpen(OfferPage.pass) && GameMgr.Instance.getCanReceive(),
  OfferPage.pass,
);
// `Object.entries` turns the page keys into strings, so "3" has to become 3 again to match the sub
// id.
for (const [page, typeId] of Object.entries(FUND_OF_PAGE)) {
  redPoint.addRule(Badge.SpecialOffers, () => FundMgr.Instance.hasCanReceiveType(typeId), Number(page));
}
