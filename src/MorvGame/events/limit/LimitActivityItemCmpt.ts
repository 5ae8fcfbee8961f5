/*
 * Draws one row that is either a challenge task or a shop pack, chosen by `type`, and handles its
 * button. The owning list hands in the record, its activity key and a callback through
 * `initParams`; `show` then fills the same widgets from the matching table. A tap claims or buys
 * through `LimitActivityMgr` or the recharge manager, and when that is done the row redraws itself
 * and tells its owner. The record comes straight from the manager's map, so a count raised there
 * shows up at the redraw.
 */
import type { Node } from '#engine/Node';
import type { Button } from '#engine/widgets/Button';
import type { Label } from '#engine/widgets/Label';
import type { RichText } from '#engine/widgets/RichText';
import type { Sprite } from '#engine/widgets/Sprite';
import { type RewardStack, showStacks } from '#game/activity/tasks/showStacks';
import { demandPayment, diamonds } from '#game/city/items/purse';
import { LimitActivityMgr } from '#game/events/limit/LimitActivityMgr';
import { priceText } from '#game/recharge/prices';
import { recharge } from '#game/recharge/RechargeManager';
import { askToBuy } from '#game/shop/payInstead';
import { ShopCell } from '#game/shop/ShopCell';
import { showClaimedStamp, showSoldOutStamp } from '#game/shop/wordArt';
import { Utils } from '#main/core/util/Utils';
import { joinWords } from '#main/lang/joinWords';
import { lang } from '#main/lang/Language';
import { stackText } from '#main/lang/stackText';
import { type LimitPack, type LimitTask, MONEY_PACK, Quota } from '#main/net/contracts/limitEvents';
import { ProductType } from '#main/net/contracts/orders';
import {
  itemConfigs,
  limitShopGiftConfig,
  limitTimeChallengeConfig,
  limitTimeShopConfig,
  skillConfig,
} from '#main/tables/initConfig';
import type { ConfigRow } from '#main/tables/store/ConfigRow';

/**
 * The numbers also pick the tab's toggle in `LimitActivityUICmpt` (tab minus 1), and `none` has to
 * stay 0 because the first open tab is chosen there with `||=`.
 */
export const LimitTab = { none: 0, challenge: 1, packs: 2, championship: 3 } as const;

export type LimitRowParams = [
  record: LimitTask | LimitPack,
  key: string,
  callback: (row: Node) => void,
  owner: unknown,
];

/** The `itemType` of a pack that is shown as one icon. */
const SINGLE_ICON = 1;
/** From the commonest entry to the rarest. A short list takes the last ones. */
const RATE_COLORS = ['#1a6020', '#1f4fae', '#7d1fb0'];

/**
 * `in` tests for the key, so an entry that has `att1` or `type` is left out whatever its value.
 */
const isItem = (reward: RewardStack) => !('att1' in reward || 'type' in reward);

/** A task of the limited challenge, or a pack of the limited shop. */
export class LimitActivityItemCmpt extends ShopCell {
  itemlist: Node;
  itemName: Label;
  limitNum: Label;
  btnLabel: Label;
  soldout: Sprite;
  btn: Button;
  /** The diamond beside a price. */
  itemIcon: Node;
  redIcon: Node;
  showText: RichText;

  type: number = LimitTab.challenge;
  data: LimitTask | LimitPack;
  limitId = '';

  override initParams(params: LimitRowParams): void {
    [this.data, this.limitId, this.fun, this.target] = params;
  }

  show(): void {
    if (this.type === LimitTab.challenge) this.showTask();
    else this.showPack();
  }

  onUseItem(): void {
    const limits = LimitActivityMgr.Instance;
    const { limitId } = this;
    const { id } = this.data;
    // The reply may come after the row is gone, hence the validity check. The redraw comes before
    // the owner's callback, which may move the node.
    const onDone = () => {
      if (!this.isValid) return;
      this.show();
      this.fun?.call(this.target, this.node);
    };
    if (this.type === LimitTab.challenge) {
      limits.pickLimitTask(limitId, id, onDone);
      return;
    }
    const { shopType, price, name } = limitTimeShopConfig.GetConfig(id)!;
    // Money packs go to the recharge manager and are counted through `orderBookings`. Diamond
    // packs must pass the payment check first, and the purchase is then handed to `askToBuy` as a
    // callback.
    if (shopType === MONEY_PACK) recharge.CreateOrder(id, ProductType.LimitShopGift, onDone);
    else if (demandPayment(diamonds(price))) {
      askToBuy(name, price, 'contestPacks', () => limits.buyLimitShopTask(limitId, id, onDone));
    }
  }

  private showTask(): void {
    const { id, count } = this.data;
    const { taskDesc, skillid, taskCondition, reward } = limitTimeChallengeConfig.GetConfig(id)!;
    const isClaimed = LimitActivityMgr.Instance.getlimitTimeChallengeIsLq(this.limitId, id);
    const isFinished = LimitActivityMgr.Instance.getlimitTimeChallengeIsWc(this.limitId, id);
    const skill = skillid ? skillConfig.GetConfig(skillid)?.skillName : undefined;
    this.itemName.string = joinWords(
      skill ? taskDesc.replace('{skill}', skill) : taskDesc,
      `(${count}/${taskCondition})`,
    );
    showStacks(this.itemlist, reward.filter(isItem));
    showClaimedStamp(this.soldout);
    this.showText.string = '';
    this.itemIcon.active = this.limitNum.node.active = false;
    this.redIcon.active = isFinished && !isClaimed;
    this.showButton(lang.format(isFinished ? 'Claim' : 'Unfinished'), isFinished, isClaimed);
  }

  private showPack(): void {
    const { id, count } = this.data;
    const pack = limitTimeShopConfig.GetConfig(id)!;
    const { itemType, icon = '', giftValue, shopTimes, quotaType } = pack;
    const isSoldOut = count >= shopTimes;
    const costsMoney = pack.shopType === MONEY_PACK;
    this.itemName.string = pack.name;
    showStacks(this.itemlist, itemType === SINGLE_ICON ? [{ id: icon, count: 1 }] : giftValue.filter(isItem));
    showSoldOutStamp(this.soldout);
    this.showText.string = ratesOf(pack);
    this.redIcon.active = false;
    this.itemIcon.active = !costsMoney && !isSoldOut;
    this.limitNum.node.active = !isSoldOut;
    // The rest of the quota: with `shopTimes` 5 and `count` 2 the text ends in 3. A sold-out pack
    // hides the label, so 0 or less isn't seen.
    this.limitNum.string = lang.format(quotaType === Quota.daily ? 'mrxg' : 'xgcs') + (shopTimes - count);
    const price = costsMoney ? priceText(limitShopGiftConfig.GetConfig(id)!) : String(pack.price);
    this.showButton(price, true, isSoldOut);
  }

  /**
   * Stamp and button exclude each other: when `isStamped` is true the button node is hidden, and
   * its caption and greyness don't matter.
   */
  private showButton(caption: string, isEnabled: boolean, isStamped: boolean): void {
    this.soldout.node.active = isStamped;
    this.btn.node.active = !isStamped;
    this.btn.interactable = isEnabled;
    Utils.setGray(this.btn, !isEnabled);
    this.btnLabel.string = caption;
  }
}

function ratesOf({ giftValue, debris }: ConfigRow<'LimitTimeShop'>): string {
  // One entry takes only the last colour, two take the last two. Entries beyond the third reuse
  // the last colour through `colors.at(-1)`. An empty list makes `slice(-0)` return all three, but
  // then no line is built.
  const colors = RATE_COLORS.slice(-giftValue.length);
  const saysShard = debris === 1 && lang.currentLanguage !== 'cn';
  const lines = giftValue.map(({ id, count, weight }, i) => {
    const name = saysShard ? lang.format('suipian') : (itemConfigs.GetConfig(id)?.name ?? '');
    // A weight of 30 adds `30%` and the chance label; a weight of 100 or more adds nothing.
    const chance = weight < 100 ? `   ${weight}%${lang.format('limit_jilv')}` : '';
    return `<color=${colors[i] ?? colors.at(-1)}>${stackText(name, count)}${chance}</c>`;
  });
  return lines.join('\n');
}
