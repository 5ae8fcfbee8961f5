/*
 * Shows one first-recharge tier at a time, with its tabs, buttons and three day cards.
 * `showUpdate` decides which tabs are visible, picks the tier to start on and draws it; after
 * that, `selected` drives everything through the `tier` getter. Whether a tier is bought and which
 * days are claimed comes from its sale record in `ShopManager`. Buying and claiming both end in
 * `refresh`, which redraws the same tier and the red dots without choosing another tab.
 */
import type { Prefab, SpriteFrame } from '#engine/assets';
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { Sprite } from '#engine/widgets/Sprite';
import type { Toggle } from '#engine/widgets/Toggle';
import { passesGate } from '#game/city/gates/passesGate';
import { FirstGiftItemCmpt } from '#game/recharge/gifts/FirstGiftItemCmpt';
import { priceText } from '#game/recharge/prices';
import { recharge } from '#game/recharge/RechargeManager';
import { ShopManager } from '#game/shop/ShopManager';
import { Core } from '#main/core/Core';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { EventNames } from '#main/core/events/EventNames';
import { GameTime } from '#main/core/time/GameTime';
import { Caption } from '#main/lang/codeTexts/Caption';
import { lang } from '#main/lang/Language';
import { textByIndex } from '#main/lang/textByKey';
import { ProductType } from '#main/net/contracts/orders';
import {
  claimableDay,
  FIRST_GIFT_DAYS,
  FIRST_GIFT_LEVEL,
  type FirstGiftDay,
  TIER_WITH_CHOICE,
  waitsForClaim,
} from '#main/player/progress/firstGifts';
import { hasPassed } from '#main/player/progress/highestPassedLevel';
import { firstGiftConfig } from '#main/tables/initConfig';
import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { UICmpt } from '#main/ui/UICmpt';

type Tier = ConfigRow<'FirstGift'>;

const WITH_WIDE_FIRST_DAY = ['1001', TIER_WITH_CHOICE];
const CARD_WIDTH = { plain: 300, wide: 410 };

const saleOf = ({ _id }: Tier) => ShopManager.Instance.getFirstGiftSales(_id);
/**
 * A tier without an `openLevel` can be bought from the general level on. Its tab is tested against
 * 0 instead, so it can be visible while the purchase is still locked.
 */
const unlockLevel = ({ openLevel }: Tier) => openLevel || FIRST_GIFT_LEVEL;

/** Sells the first-recharge tiers, and hands out their three days of rewards. */
export class FirstGiftNewCmpt extends UICmpt {
  heading: Label;
  /** A tab for each tier, with its label and its red dot. */
  btnList: Toggle[] = [];
  btnTextList: Label[] = [];
  redList: Node[] = [];
  /** The artwork of the first, the second and the third tier. */
  c_n_1: Node;
  c_n_2: Node;
  icon: Sprite;
  icon_arr: SpriteFrame[] = [];
  ad1: Label;
  ad2: Label;
  days: Node;
  dayPrefab: Prefab;
  btn_Buy: Node;
  buyPrice: Label;
  /** The buy button of a locked tier. */
  btn_Buy1: Node;
  buyPrice1: Label;
  btn_lq: Node;
  /** Shown once the day's reward is claimed. */
  btn_mrzl: Node;
  btn_mrzlLabel: Label;

  private selected = 0;
  /**
   * The item picked on the first day's card, or empty when none is.
   */
  private chosenId = '';

  override start(): void {
    // The day that can be claimed depends on today's midnight, so buttons and dots change with the
    // date.
    this.listen(gameEvents, 'newDay', this.refresh);
    this.showUpdate();
  }

  /**
   * The order matters: `startCheck` reads the visibility that `btnShow` sets, and
   * `checkNextUnlock` may then override its choice.
   */
  showUpdate(): void {
    this.btnShow();
    this.startCheck();
    this.checkNextUnlock();
    this.refresh();
  }

  btnShow(): void {
    for (const [i, tab] of this.btnList.entries()) {
      const tier = this.tiers[i];
      // An unbought tier has no `pickList`, so it is never done.
      const isDone = tier && FIRST_GIFT_DAYS.every((day) => saleOf(tier)?.pickList?.[day]);
      tab.node.active = !!tier && !isDone && hasPassed(tier.openLevel || 0);
      this.btnTextList[i].string = tier?.title ?? '';
    }
    // Once no tier is left to show, the screen closes itself.
    if (!this.btnList.some(({ node }) => node.active)) this.doClose();
  }

  startCheck(): void {
    const firstShown = this.btnList.findIndex(({ node }) => node.active);
    // With no visible tab the search gives -1, which becomes 0.
    this.selected = Math.max(0, firstShown);
  }

  checkNextUnlock(): void {
    // Prefers the first unbought tier whose own level is passed. If tier 0 is bought and tier 1
    // has just been unlocked, the screen starts on 1. Tiers without an `openLevel` are passed over
    // here.
    const next = this.tiers.findIndex((tier) => !saleOf(tier) && tier.openLevel && hasPassed(tier.openLevel));
    if (next >= 0) this.selected = next;
  }

  show(): void {
    const { selected, tier } = this;
    if (!tier) return;
    for (const [i, tab] of this.btnList.entries()) if (i === selected) tab.setSilently(true);
    for (const [i, art] of [this.c_n_1, this.c_n_2, this.icon.node].entries()) art.active = i === selected;
    this.icon.frame = this.icon_arr[selected];
    this.heading.string = tier.title;
    const text = tier.adtext ?? '';
    // Splits at the full-width comma if there is one, otherwise at the plain one. 'a,b' fills both
    // labels, and 'a' alone leaves the second empty.
    const [first, second = ''] = text.split(text.includes('，') ? '，' : ',');
    this.ad1.string = first;
    this.ad2.string = second;
    this.buyPrice.string = this.buyPrice1.string = priceText(tier);
    this.showButtons(tier);
    // The cards are rebuilt with nothing selected, so an earlier choice must not remain and be
    // claimed unseen.
    this.chosenId = '';
    this.days.destroyAllChildren();
    for (const day of FIRST_GIFT_DAYS) this.addDayCard(tier, day);
  }

  redShow(): void {
    for (const [i, tier] of this.tiers.entries())
      this.redList[i].active = waitsForClaim(saleOf(tier), GameTime.TodayZeroSec);
  }

  onBtnTap(_tab: unknown, data: string): void {
    // The tab's data counts from 1, so '2' selects index 1.
    const index = Number(data) - 1;
    // Drawing the same tier again would drop the item already chosen.
    if (index === this.selected) return;
    this.selected = index;
    this.show();
  }

  onTap(): void {
    const { tier } = this;
    if (!passesGate(unlockLevel(tier))) return;
    recharge.CreateOrder(tier._id, ProductType.FirstGift, () => {
      gameEvents.emit('updateGift');
      this.refresh();
    });
  }

  onPick(): void {
    const { tier, chosenId } = this;
    const day = openDay(tier);
    if (!day) return;
    // Only the first day of this tier needs a choice. In other cases `chosenId` is empty and is
    // sent that way.
    if (tier._id === TIER_WITH_CHOICE && day === 1 && !chosenId) {
      Core.gui.toast(textByIndex(Caption.chooseBeforeClaiming, lang.format('lineup')));
      return;
    }
    const onClaimed = () => {
      gameEvents.emit('updateGift');
      Dispatcher.dispatch(EventNames.F_GIFT_MODIFIED);
      this.refresh();
    };
    ShopManager.Instance.pick_first_recharge(tier._id, day, onClaimed, undefined, chosenId);
  }

  private get tiers(): Tier[] {
    // Cut to the number of tabs, since each tier needs a tab, a label and a red dot at its own
    // index.
    return firstGiftConfig.GetArrConfig().slice(0, this.btnList.length);
  }

  private get tier(): Tier {
    return this.tiers[this.selected];
  }

  private refresh(): void {
    // Order and claim callbacks may arrive after the screen is closed.
    if (!this.isValid) return;
    this.show();
    this.redShow();
  }

  private showButtons(tier: Tier): void {
    const sale = saleOf(tier);
    const isLocked = !hasPassed(unlockLevel(tier));
    // Before the purchase one of the two buy buttons shows, depending on the lock. After it both
    // are hidden, and either the claim button or `btn_mrzl` takes their place.
    this.btn_Buy.active = !sale && !isLocked;
    this.btn_Buy1.active = !sale && isLocked;
    this.btn_lq.active = waitsForClaim(sale, GameTime.TodayZeroSec);
    this.btn_mrzl.active = !!sale && !this.btn_lq.active;
    // Seen only when nothing waits to be claimed, so day 3 here means that the last reward has
    // been taken.
    this.btn_mrzlLabel.string = lang.format(openDay(tier) === 3 ? 'Claimed' : 'firstMRZL');
  }

  private addDayCard(tier: Tier, day: FirstGiftDay): void {
    const node = this.dayPrefab.create();
    const card = node.getComponent(FirstGiftItemCmpt)!;
    const isPick = !!saleOf(tier)?.pickList?.[day];
    const isChoice = day === 1 && tier._id === TIER_WITH_CHOICE;
    card.initParams({ title: lang.format(`days${day}`), items: tier[`items${day}`], isPick });
    card.xts.node.active = isChoice;
    // The card is a choice only on the day it can be claimed. Without `clickFunt` its cells are
    // plain.
    if (isChoice && openDay(tier) === 1 && !isPick) {
      card.clickFunt = (itemId) => {
        this.chosenId = itemId;
      };
    }
    const isWide = day === 1 && WITH_WIDE_FIRST_DAY.includes(tier._id);
    node.width = isWide ? CARD_WIDTH.wide : CARD_WIDTH.plain;
    // Both wide tiers get the 410 card, but only the one without a choice enlarges its first
    // reward.
    card.hasStar = isWide && !isChoice;
    // Added last, because the card reads its parameters, `hasStar` and `clickFunt` when it starts.
    this.days.addChild(node);
  }
}

/** An unbought tier has none. */
function openDay(tier: Tier): FirstGiftDay | undefined {
  const sale = saleOf(tier);
  return sale ? claimableDay(sale, GameTime.TodayZeroSec) : undefined;
}
