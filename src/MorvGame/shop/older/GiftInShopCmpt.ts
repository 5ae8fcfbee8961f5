/*
 * Sells a list of gifts through tabs that match the rows of `olderGifts` by index. `show` adds
 * missing tabs, starts deadlines, hides tabs that are unreached, bought or expired, and opens the
 * last one left, or closes the panel if there is none. `showTab` stores the selection in
 * `btnType`, and the `gift` getter reads it for the buying and choosing methods. A purchase runs
 * from `onbuy` through the order's callback to the claim, after which `onClaimed` calls `show`
 * again.
 */
import { cloneNode } from '#engine/cloneNode';
import type { Node } from '#engine/Node';
import type { Button } from '#engine/widgets/Button';
import { Label } from '#engine/widgets/Label';
import type { RichText } from '#engine/widgets/RichText';
import type { ScrollView } from '#engine/widgets/ScrollView';
import { type GiftEntry, idOf } from '#game/recharge/gifts/giftCells';
import { priceText } from '#game/recharge/prices';
import { recharge } from '#game/recharge/RechargeManager';
import { discountText } from '#game/shop/discountText';
import { holdButton } from '#game/shop/holdButton';
import {
  addEntryCell,
  describeChoice,
  isChoice,
  type OlderGift,
  olderGifts,
} from '#game/shop/older/olderGifts';
import { ShopManager } from '#game/shop/ShopManager';
import { Core } from '#main/core/Core';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { EventNames } from '#main/core/events/EventNames';
import { GameTime } from '#main/core/time/GameTime';
import { WEEK } from '#main/core/time/seconds';
import { Caption } from '#main/lang/codeTexts/Caption';
import { lang } from '#main/lang/Language';
import { textByIndex } from '#main/lang/textByKey';
import { ProductType } from '#main/net/contracts/orders';
import { hasPassed } from '#main/player/progress/highestPassedLevel';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';
import { UICmpt } from '#main/ui/UICmpt';

/**
 * Fills the tab's label when a gift has no `Condition` of its own.
 */
const DEFAULT_CONDITION = 15;
/** Once the gift this many places further is reached, a gift has a week left. */
const GIFTS_AHEAD = 3;
const Strip = { delay: 0.5, seconds: 0.3 };

const packOf = ({ _id }: OlderGift) => ShopManager.Instance.getGiftpack(_id);
/**
 * Either flag is enough here, while the red dot in `showRedDots` needs both.
 */
const isBought = (gift: OlderGift) => !!(packOf(gift)?.isBuy || packOf(gift)?.isNewBuy);
const isReached = ({ Condition }: OlderGift) => hasPassed(Condition);
const labelOf = (tab: Node, name: string) => tab.getChildByPath(`texts/${name}`)!.getComponent(Label)!;

/** The older panel of in-shop gifts, which sells them for money, with a tab for each. */
export class GiftInShopCmpt extends UICmpt {
  strip: ScrollView;
  tabList: Node;
  /** Has the children "Checkmark", "Label", "time" and "RedPoint". */
  tabTemplate: Node;
  title: Label;
  caption: Label;
  itemList: Node;
  /** Describe the chosen reward. */
  choiceTitle: Label;
  choiceText: RichText;
  buyPrice: Label;
  btn_Buy: Button;
  btn_lq: Button;
  btn_select: Node;
  /** The badges of discount and rebate hold these. */
  zkValue: Label;
  fbValue: Label;

  /** The index of the selected tab. */
  btnType = 0;
  selectedId = '';

  override start(): void {
    this.show();
    this.schedule(this.showTimes, 1);
    this.scheduleOnce(() => this.strip.scrollToRight(Strip.seconds), Strip.delay);
    // Set before the event goes out, so that a listener that reads the flag finds the panel
    // already visited.
    ShopManager.Instance.isClickGiftInShop = true;
    Dispatcher.dispatch(EventNames.TG_GIFT_MODIFIED);
  }

  show(): void {
    const gifts = olderGifts();
    // Tabs from an earlier call are reused, so a repeated `show` adds only what is missing.
    while (this.tabList.children.length < gifts.length) this.addTab();
    for (const [i, gift] of gifts.entries()) {
      const tab = this.tabList.children[i];
      // Reaching the gift at index 3 starts the last week of the one at index 0, index 4 that of
      // index 1, and so on. The bound on `i` keeps the index from going below 0.
      if (isReached(gift) && i >= GIFTS_AHEAD) startLastWeek(gifts[i - GIFTS_AHEAD]);
      labelOf(tab, 'Label').string = lang.format('ClearanceGift', {
        val: gift.Condition ?? DEFAULT_CONDITION,
      });
      tab.active = isReached(gift) && !isBought(gift);
    }
    this.showRedDots();
    // Has to follow the loop, which turns on tabs without looking at their deadline, and precede
    // the search below, which must not pick an expired tab.
    this.showTimes();
    const last = this.tabList.children.findLastIndex(({ active }) => active);
    if (last < 0) this.doClose();
    else this.showTab(last);
  }

  /** `data` counts from 1. */
  onTap(_event: unknown, data: string): void {
    this.showTab(Number(data) - 1);
  }

  onbuy(): void {
    // Kept in a constant because `this.gift` follows the selected tab, which may change before the
    // callbacks run. The claim has to name the gift that was paid for.
    const { gift } = this;
    if (isBought(gift)) return;
    const release = holdButton(this.btn_Buy);
    recharge.CreateOrder(gift._id, ProductType.GiftInShop, () => {
      Dispatcher.dispatch(EventNames.TG_GIFT_MODIFIED);
      Core.gui.toast(lang.format('gmcg'));
      this.fun?.call(this.target);
      release();
      if (this.isValid) {
        // Redraws whichever tab is selected now, which need not be the one bought. Between the
        // order and the claim, a bought gift shows `btn_lq` in place of the buy button.
        this.showTab(this.btnType);
        this.showRedDots();
      }
      ShopManager.Instance.global_pick_giftpack(gift._id, () => this.onClaimed());
    });
  }

  onSelect(): void {
    if (isReached(this.gift))
      openPanel(UIe.Prefab.giftInShopSelect, this.gift._id, { onDone: this.select, owner: this });
  }

  /** A purchase claims its pack itself, so this sends nothing. */
  onPick(): void {
    if (!isBought(this.gift) || packOf(this.gift)?.isPicked) return;
    if (this.selectedId) holdButton(this.btn_lq);
    else Core.gui.toast(lang.format('qxzygbs'));
  }

  private get gift(): OlderGift {
    return olderGifts()[this.btnType];
  }

  private addTab(): void {
    const tab = cloneNode(this.tabTemplate);
    // Counted before the tab is added, to suit `onTap`, which subtracts 1: with two tabs present
    // the new one gets "3" and opens index 2.
    const number = String(this.tabList.children.length + 1);
    tab.on('click', (button) => this.onTap(button, number));
    this.tabList.addChild(tab);
  }

  private showTab(index: number): void {
    this.btnType = index;
    const { gift } = this;
    for (const [i, tab] of this.tabList.children.entries())
      tab.getChildByName('Checkmark')!.active = i === index;
    this.title.string = gift.adtext;
    this.itemList.destroyAllChildren();
    for (const entry of gift.items) addEntryCell(this.itemList, entry, () => this.select(entry));
    // Clears the choice and its description, which belong to the tab shown before.
    this.selectedId = this.choiceTitle.string = this.choiceText.string = '';
    this.buyPrice.string = priceText(gift);
    this.btn_Buy.node.active = this.caption.node.active = !isBought(gift);
    this.btn_lq.node.active = isBought(gift) && !packOf(gift)?.isPicked;
    this.btn_select.active = gift.items.some(isChoice);
    this.caption.string = textByIndex(Caption.purchaseGives);
    // The parent node is the badge. It is hidden when the value is missing or 0, so the text set
    // after it is then not seen.
    this.zkValue.node.parent!.active = !!gift.discount;
    this.zkValue.string = discountText(gift.discount);
    this.fbValue.node.parent!.active = !!gift.RebateRate;
    this.fbValue.string = `+${gift.RebateRate}%`;
  }

  private select(entry: GiftEntry): void {
    const { title, text } = describeChoice(entry);
    this.selectedId = idOf(entry);
    this.choiceTitle.string = title;
    this.choiceText.string = text;
  }

  private showRedDots(): void {
    for (const [i, gift] of olderGifts().entries()) {
      const { isBuy, isNewBuy, isPicked } = packOf(gift) ?? {};
      // Marks a pack that carries both purchase flags but has not been picked yet. A gift without
      // a pack gets no dot.
      this.tabList.children[i].getChildByName('RedPoint')!.active = !!(isBuy && isNewBuy && !isPicked);
    }
  }

  private showTimes(): void {
    for (const [i, gift] of olderGifts().entries()) {
      const tab = this.tabList.children[i];
      const time = labelOf(tab, 'time');
      const endTime = packOf(gift)?.endTime;
      // A gift shows no time before its last week has started or once it is bought.
      time.node.active = !!endTime && !isBought(gift);
      if (!endTime || isBought(gift)) continue;
      const left = endTime - GameTime.Now;
      time.string = left > 0 ? GameTime.GetResidueTime1(left, true) : lang.format('Eventover');
      // Exactly 0 seconds left already counts as over. The tab is only hidden, as removing it
      // would shift the indexes that tie tabs to gifts.
      if (left <= 0) tab.active = false;
    }
  }

  private onClaimed(): void {
    Dispatcher.dispatch(EventNames.TG_GIFT_MODIFIED);
    Core.message.dispatchEvent('MainUILeftUpdateBtnShow');
    this.fun?.call(this.target);
    // The claimed gift's tab drops out in this redraw, so the panel moves to the last remaining
    // tab or closes. The notices above go out even when the panel is already gone.
    if (this.isValid) this.show();
  }
}

/**
 * Sets the deadline once: a pack that has an `endTime` keeps it, so calling this at every `show`
 * does not extend the week. The spread preserves the pack's other fields and also works when there
 * is no pack yet.
 */
function startLastWeek(gift: OlderGift): void {
  const pack = packOf(gift);
  if (!pack?.endTime)
    ShopManager.Instance.setGiftpack({ ...pack, id: String(gift._id), endTime: GameTime.Now + WEEK });
}
