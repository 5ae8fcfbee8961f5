import { gameEvents } from '#engine/EventBus';
import { TaskMgr } from '#game/activity/tasks/TaskMgr';
import { showGains, takeGains } from '#game/city/rewards/showGains';
import { announceCard } from '#game/recharge/cards/bookCard';
import type { Order } from '#game/recharge/Order';
import { orderBookings } from '#game/recharge/orderBookings';
import { ShopManager } from '#game/shop/ShopManager';
import { GameMgr } from '#game/social/GameMgr';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { EventNames } from '#main/core/events/EventNames';
import type { ReplyOf } from '#main/net/contract';
import { ProductType, voucherPrice } from '#main/net/contracts/orders';
import { trackSoldAs } from '#main/player/progress/battlePass';
import { SPlayer } from '#main/player/SPlayer';
import { TipsMgr } from '#main/ui/notices/TipsMgr';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';

type Confirmation = ReplyOf<'global_check_order'>;

/** These purchases unlock rewards that are claimed on their own screens. */
const UNLOCKS: readonly number[] = [
  ProductType.FirstGift,
  ProductType.GiftInShop,
  ProductType.Fund,
  ProductType.WeaponGift,
];
/** These unlock a track, and may grant its past days at once. */
const SIGN_INS: readonly number[] = [
  ProductType.LuckyTreasureSign,
  ProductType.CarnivalSign,
  ProductType.SevenDaysSign,
];

/** Books a confirmed order on the client, shows what it gave, and calls the buyer back. */
export function fulfilOrder(order: Order, reply: Confirmation): void {
  if (reply.isRepeat) {
    fulfilFromRecord(order);
    return;
  }
  addToTotals(order);
  gameEvents.emit('rechargeSuccess');
  if (!reply.isLate) orderBookings[order.type]?.(order.config._id);
  refreshRechargeGifts();
  showRewards(order.type, reply);
  finish(order, reply.items);
}

/**
 * The reply that delivered the order never arrived. The player's record may or may not have been fetched
 * since, so booking could count the purchase twice: a fresh record replaces the booking.
 */
function fulfilFromRecord(order: Order): void {
  gameEvents.once('newDay', () => {
    gameEvents.emit('rechargeSuccess');
    if (order.type === ProductType.Card) announceCard(order.config._id);
    refreshRechargeGifts();
    TipsMgr.show('gmcg');
    finish(order);
  });
  UIMgrCmpt.Instance.followNews();
}

function addToTotals({ config }: Order): void {
  const amount = voucherPrice(config) || 1;
  const { playerInfo } = SPlayer.Inst;
  ShopManager.Instance.recharge_gift_total += amount;
  ShopManager.Instance.recharge_gift_total2 += amount;
  if (playerInfo) playerInfo.recharge += amount;
}

function refreshRechargeGifts(): void {
  TaskMgr.Instance.getRechargeGiftInfo(() => gameEvents.emit('updateRed'));
}

function showRewards(type: number, reply: Confirmation): void {
  const items = takeGains(reply).filter(({ count }) => count > 0);
  if (UNLOCKS.includes(type) || SIGN_INS.includes(type)) TipsMgr.show('gmcg');
  if (UNLOCKS.includes(type) || type === ProductType.BattlePass) return;
  const found = [items, reply.gemList, reply.equipmentList];
  if (found.some((list) => Object.keys(list ?? {}).length > 0)) showGains(reply, items);
}

function finish({ type, config, succss }: Order, items?: Confirmation['items']): void {
  if (type !== ProductType.BattlePass) {
    Dispatcher.dispatch(EventNames.SHOP_MODIFIED);
    succss?.(items);
    return;
  }
  const { battlePass } = GameMgr.Instance;
  const track = trackSoldAs(config._id);
  if (battlePass && track) battlePass[track.owned] = true;
  GameMgr.Instance.sendGetPassData(() => succss?.());
}
