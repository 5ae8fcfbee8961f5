/*
 * Draws the Faire's cards, box progress, tasks, shop and gifts from the manager's record, and
 * turns taps into requests. show() fills everything, and replies then redraw the parts that they
 * affect. A prank goes from drawYrj through the inherited beginDraw to sendPranks, which turns the
 * cards and ends the draw, after a pause if the pool has started over. Cards and grand prizes are
 * matched to their config rows by position, so the order of `list` and `bigRewards` matters.
 */
import type { Prefab } from '#engine/assets';
import type { Node } from '#engine/Node';
import { screen } from '#engine/screen';
import type { Touch } from '#engine/Touch';
import type { Label } from '#engine/widgets/Label';
import type { ProgressBar } from '#engine/widgets/ProgressBar';
import type { Sprite } from '#engine/widgets/Sprite';
import { inClaimOrder } from '#game/activity/tasks/taskStates';
import type { ItemCmpt } from '#game/city/cells/ItemCmpt';
import { openItemInfo } from '#game/city/items/openItemInfo';
import { ShopYrjItemCmpt } from '#game/events/darkmoon/ShopYrjItemCmpt';
import { ShopYrjItemNewCmpt } from '#game/events/darkmoon/ShopYrjItemNewCmpt';
import { YrjActivityMgr } from '#game/events/darkmoon/YrjActivityMgr';
import type { CardRow, YrjRewardItemCmpt } from '#game/events/darkmoon/YrjRewardItemCmpt';
import { YrjTaskItemCmpt } from '#game/events/darkmoon/YrjTaskItemCmpt';
import { offersOfEdition } from '#game/events/shared/eventOffers';
import { FairScreen } from '#game/events/shared/FairScreen';
import { Badge } from '#game/redpoint/badges';
import { redPoint } from '#game/redpoint/RedPointMgr';
import { fillCells } from '#game/shop/RowCell';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { EventNames } from '#main/core/events/EventNames';
import { joinWords } from '#main/lang/joinWords';
import { lang } from '#main/lang/Language';
import {
  type DarkmoonRecord,
  DarkmoonShop,
  type DrawPrice,
  MANY_PRANKS,
  prankPrice,
} from '#main/net/contracts/darkmoon';
import { Item } from '#main/player/items/Item';
import {
  darkmoonRewardConfig,
  darkmoonTaskConfig,
  darkmoonTotalConfig,
  shopNewConfig,
  systemConfigs,
} from '#main/tables/initConfig';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';

/**
 * The grand prizes need consecutive ids from here on, in the order of `bigRewards`: 1003 belongs
 * to the cell at index 2.
 */
const FIRST_GRAND_PRIZE = 1001;
/** How long the last cards of a pool lie open. */
const RESHUFFLE_SECONDS = 1;

const manager = () => YrjActivityMgr.Instance;

const priceOf = (pranks: number): DrawPrice =>
  prankPrice(pranks, systemConfigs.DarkMoonCost, systemConfigs.DarkMoon_DrawCount);

/** The Darkmoon Faire: its table of cards, its tasks, its shop and its gifts. */
export class YrjMainCmpt extends FairScreen<DarkmoonRecord> {
  joker: Node;
  /** The cards, by place. */
  list: YrjRewardItemCmpt[] = [];
  bigRewards: ItemCmpt[] = [];
  costIcon: Sprite;
  costNum: Label;
  costIcon5: Sprite;
  costNum5: Label;
  /** The caption of the larger button. */
  zgyc5: Label;
  /** The way to the next box, and that box's reward. */
  progress: ProgressBar;
  progressLabel: Label;
  item1: ItemCmpt;
  /** Covers the reward while it can be claimed, so that a tap claims it. */
  klq: Node;

  panel2List: Node;
  panel2Item: Prefab;
  panel3List: Node;
  panel3Item: Prefab;
  panel4List: Node;
  panel4Item: Prefab;

  protected readonly keyItem = Item.masks;
  protected readonly currency = Item.wands;

  protected get filed(): DarkmoonRecord | undefined {
    return manager().getData();
  }

  /** The pranks of the larger button. */
  private get manyPranks(): number {
    // Weight 0 marks a turned card, so the larger button never asks for more than lie covered:
    // with 3 left it offers 3, unless MANY_PRANKS is smaller.
    const covered = Object.values(this.record.drawList).filter(({ weight }) => weight !== 0);
    return Math.min(MANY_PRANKS, covered.length);
  }

  show(): void {
    this.showProgress();
    this.showList();
    this.showBig();
    this.showPanel2();
    this.showPanel3();
    this.showPanel4();
    this.updateItems();
  }

  /**
   * Has to run after each draw, since the price and caption of the larger button depend on how
   * many cards are still covered.
   */
  updateItems(): void {
    const { manyPranks } = this;
    this.showHoldings();
    this.costNum.string = `×${this.showPayment(this.costIcon, priceOf(1))}`;
    this.costNum5.string = `×${this.showPayment(this.costIcon5, priceOf(manyPranks))}`;
    this.zgyc5.string = lang.format('zgyc5', { val: manyPranks });
    this.updateRed();
  }

  showProgress(): void {
    const box = manager().nextBox;
    // When the last box is claimed the bar and the reward disappear, and the return below leaves
    // their old contents untouched.
    this.progress.node.active = this.item1.node.active = !!box;
    this.klq.active = manager().extractNumRed();
    if (!box) return;
    const [reward] = box.rewards;
    // Capped at the goal, so 12 pranks towards a goal of 10 read 10/10 with a full bar, not an
    // overfull one.
    const done = Math.min(this.record.drawCount ?? 0, box.extractNum);
    this.progress.progress = done / box.extractNum;
    this.progressLabel.string = `${done}/${box.extractNum}`;
    if (reward?.id) this.item1.showReward(reward.id, reward.count);
  }

  showList(): void {
    this.forEachCard((card, row) => {
      card.data = row;
      card.show();
    });
  }

  /** Draws the grand prizes. With an id it only ticks that one. */
  showBig(id?: string): void {
    if (id !== undefined) {
      // Ids of ordinary cards fall outside the array and give undefined, so turnCards can pass
      // each id without sorting out the grand prizes first.
      const cell: ItemCmpt | undefined = this.bigRewards[Number(id) - FIRST_GRAND_PRIZE];
      if (cell) cell.select!.active = true;
      return;
    }
    for (const [i, cell] of this.bigRewards.entries()) {
      const { _id, reward, count } = darkmoonRewardConfig.GetConfig(FIRST_GRAND_PRIZE + i)!;
      cell.showReward(reward, count);
      cell.select!.active = manager().isTurned(_id);
    }
  }

  showPanel2(): void {
    const states = inClaimOrder(Object.values(this.record.taskList), (state) => state);
    // The empty list drops a task state whose id has no config row.
    const tasks = states.flatMap(({ id }) => darkmoonTaskConfig.GetConfig(id) ?? []);
    fillCells(this.panel2List, tasks, [this.panel2Item, YrjTaskItemCmpt]);
  }

  showPanel3(): void {
    fillCells(this.panel3List, offersOfEdition(DarkmoonShop.wands, this.record.activityId), [
      this.panel3Item,
      ShopYrjItemCmpt,
    ]);
  }

  showPanel4(): void {
    const gifts = shopNewConfig.GetTypeArrConfig(DarkmoonShop.gifts);
    // Each gift row is given updateRed, because taking the free gift changes the fourth badge.
    fillCells(this.panel4List, gifts, [this.panel4Item, ShopYrjItemNewCmpt], (row) =>
      row.init(this.updateRed, this),
    );
  }

  updateRed(): void {
    this.red1.active = false;
    this.red2.active = manager().taskRedYrj();
    this.red3.active = this.red5.active = manager().extractNumRed();
    this.red4.active = manager().giftRedYrj();
    redPoint.updateRed(Badge.Darkmoon);
  }

  drawYrj(_touch: Touch, data: string): void {
    // The larger button sends MANY_PRANKS even when fewer cards are covered. The real number is
    // settled once here, so the price and the request agree: with 3 cards left both use 3, if
    // MANY_PRANKS is larger.
    const pranks = Number(data) === MANY_PRANKS ? this.manyPranks : 1;
    this.beginDraw('task_drowDarkmoon', priceOf(pranks), () => this.sendPranks(pranks));
  }

  private sendPranks(pranks: number): void {
    manager().drawDark(this.record.typ, pranks, (_cards, ids, isRefreshed, announce) => {
      // The manager has patched the record before this runs, so a screen closed in the meantime
      // only skips the showing.
      if (!this.isValid) return;
      if (ids?.length) this.turnCards(ids, announce);
      // After a restart the draw stays open until coverAgain ends it, so the last cards can be
      // seen first. A failed prank brings no values, so it turns nothing and ends the draw at
      // once.
      if (isRefreshed) this.scheduleOnce(this.coverAgain, RESHUFFLE_SECONDS);
      else this.endDraw();
    });
  }

  onTapBox(): void {
    const box = manager().nextBox;
    if (!box || !manager().extractNumRed()) return;
    // By the time this calls back the box is entered as claimed, so the redraw already shows the
    // way to the following one.
    manager().sendGetDarkBox(this.record.typ, box._id, () => {
      if (!this.isValid) return;
      this.showProgress();
      this.updateItems();
    });
  }

  onTapBoxReward(): void {
    // Lists all boxes, claimed or not, each with its first reward only, so a box needs at least
    // one. The number of pranks it takes becomes the caption.
    const items = darkmoonTotalConfig.GetArrConfig().map(({ rewards: [{ id, count }], extractNum }) => ({
      id,
      count,
      yrj: joinWords(String(extractNum), lang.format('ci')),
      extractNum,
    }));
    const preview = {
      items,
      yrj: true,
      notic: lang.format('ddklq'),
      title: lang.format('jlyl'),
      btnHide: false,
    };
    openPanel(UIe.Prefab.rewardPopYrj, preview);
  }

  onTapHelp(): void {
    this.openRule('Darkmoon');
  }

  onTapHolding(_touch: Touch, itemId: string): void {
    this.onItemInfo(itemId);
  }

  /** Lets the jester describe an item. */
  onItemInfo(itemId: string): void {
    if (!itemId) return;
    const jokerY = this.joker.worldPosition.y - screen.height / 2;
    openItemInfo(this.joker, itemId, undefined, (height) => {
      // Adds `height` to the jester's offset from mid-screen, less 120, and falls back to 700
      // above 800: 300 + 500 - 120 stays 680, while 300 + 700 - 120 = 880 becomes 700.
      const y = jokerY + height - 120;
      return y > 800 ? 700 : y;
    });
  }

  protected refresh(): void {
    // During the manager's pause after a fetch the callback doesn't run, so nothing is followed up
    // or dispatched then.
    manager().getDarkInfo(this.record.typ, () => {
      this.follow();
      Dispatcher.dispatch(EventNames.YRJ_ACTIVITY);
    });
  }

  private turnCards(ids: readonly string[], announce?: () => void): void {
    for (const id of ids) {
      // Ticks by id instead of asking isTurned, because after a restart the record already has
      // these cards covered again.
      this.showBig(id);
      // The index of an id in drawRandomList is the card's place on the table. `announce` goes
      // with the last id, so the toasts wait for the end of the row.
      this.list[this.record.drawRandomList.indexOf(id)]?.doShow(id === ids.at(-1) ? announce : undefined);
    }
    this.showProgress();
    this.showPanel2();
    this.updateItems();
  }

  /**
   * Redraws the ticks from the record, where the restart has covered all cards, and only then ends
   * the draw.
   */
  private coverAgain(): void {
    this.forEachCard((card, row) => card.clear(row));
    this.showBig();
    this.endDraw();
  }

  private forEachCard(use: (card: YrjRewardItemCmpt, row: CardRow) => void): void {
    for (const [place, card] of this.list.entries()) {
      // A place without a config row is skipped, and its card stays as it was.
      const row = darkmoonRewardConfig.GetConfig(this.record.drawRandomList[place]);
      if (row) use(card, row);
    }
  }
}
