/*
 * Runs the lucky treasure's screen on the record that the manager holds. The full show() fills the
 * board, the sign-in days and the gifts once, then leaves to showDraws whatever a draw can change.
 * A draw passes from drawLabourDay through beginDraw to sendDraws, whose answer sends the light
 * round the board before the new figures and rewards appear. Rows get updateRed or onTaskClaimed
 * as their callback, so a claim inside a row refreshes the badges here.
 */
import type { Prefab } from '#engine/assets';
import { gameEvents } from '#engine/EventBus';
import { tween } from '#engine/motion/Tween';
import type { Node } from '#engine/Node';
import type { Touch } from '#engine/Touch';
import type { Label } from '#engine/widgets/Label';
import type { ProgressBar } from '#engine/widgets/ProgressBar';
import type { ScrollView } from '#engine/widgets/ScrollView';
import type { Sprite } from '#engine/widgets/Sprite';
import type { Toggle } from '#engine/widgets/Toggle';
import { toastIfSaleIsOver } from '#game/activity/replies';
import { inClaimOrder } from '#game/activity/tasks/taskStates';
import { owned } from '#game/city/items/purse';
import { FairScreen } from '#game/events/shared/FairScreen';
import { LabourDayActivityItemCmpt } from '#game/events/treasure/LabourDayActivityItemCmpt';
import { LabourDayActivityMgr } from '#game/events/treasure/LabourDayActivityMgr';
import { LabourDayGuaranteedRewardItem } from '#game/events/treasure/LabourDayGuaranteedRewardItem';
import { LabourDayItemCmpt } from '#game/events/treasure/LabourDayItemCmpt';
import { FADE_SECONDS, type LabourDayRewardItemCmpt } from '#game/events/treasure/LabourDayRewardItemCmpt';
import { ShopLabourDayItemNewCmpt } from '#game/events/treasure/ShopLabourDayItemNewCmpt';
import { priceText } from '#game/recharge/prices';
import { recharge } from '#game/recharge/RechargeManager';
import { Badge } from '#game/redpoint/badges';
import { redPoint } from '#game/redpoint/RedPointMgr';
import { fillCells } from '#game/shop/RowCell';
import { lang } from '#main/lang/Language';
import type { DrawPrice } from '#main/net/contracts/darkmoon';
import { ProductType } from '#main/net/contracts/orders';
import { MANY_DRAWS, type TreasureRecord, TreasureShop } from '#main/net/contracts/treasure';
import { Item } from '#main/player/items/Item';
import {
  luckyTreasureLotteryConfig,
  luckyTreasureSignAdvancedConfig,
  luckyTreasureSignConfig,
  luckyTreasureTaskConfig,
  luckyTreasureTotalConfig,
  shopNewConfig,
  systemConfigs,
} from '#main/tables/initConfig';
import { openPanel } from '#main/ui/openPanel';
import { RES, UIe } from '#main/ui/RES';

/**
 * Horizontal distance from one box to the next, by which showActiveReward turns a number of boxes
 * into a scroll offset.
 */
export const BOX_SPACING = 152;

/** The boxes that stay in view before the last one reached. */
const BOXES_BEFORE = 3;
/** The box at which the bar of draws is full. */
const BAR_BOX = 5;
/**
 * The luckyNum at which the meter is full: 50 fills a quarter of it.
 */
const FULL_LUCK = 200;
/**
 * A prize id modulo this number is its place on the board, counted from 1.
 */
const CELLS_PER_EDITION = 1000;
/**
 * The price on the button comes from this row, while onSiginBuy orders the table's first row, so
 * both must be the same offer.
 */
const ADVANCED_SIGN_IN = 'LT1001';

/**
 * One key pays for one draw. The diamonds come from the first entry of the config, and a count
 * other than MANY_DRAWS gets the single draw's entry.
 */
function priceOf(draws: number): DrawPrice {
  const [{ count }] = draws === MANY_DRAWS ? systemConfigs.xingyun_price_5 : systemConfigs.xingyun_price_1;
  return { keys: draws, diamonds: count };
}

/** Returns how far the bar of draws runs ahead of its true share. */
function headStart(draws: number): number {
  // Up to 24 draws add nothing, 25 to 40 add 0.1, 41 to 70 add 0.15, and from 71 on the share is
  // true again.
  if (draws <= 24 || draws > 70) return 0;
  return draws <= 40 ? 0.1 : 0.15;
}

const manager = () => LabourDayActivityMgr.Instance;

/** The lucky treasure: its board of prizes, its sign-in, its gifts and its tasks. */
export class LabourDayMainCmpt extends FairScreen<TreasureRecord> {
  /** The prizes, in the order in which the light passes them. */
  list: LabourDayRewardItemCmpt[] = [];
  titleLabel: Label;
  buyPrice1: Label;
  buyPrice5: Label;
  icon1: Sprite;
  icon5: Sprite;
  skipBtn: Toggle;
  /** The luck meter, its number and its promise. */
  ProgressBar: ProgressBar;
  progressLabel: Label;
  bdLabel: Label;
  /** The bar of draws, and the boxes that they open. */
  progress: ProgressBar;
  boxListScrollView: ScrollView;
  arList: Node;
  guaranteedRewardItem: Prefab;

  panel2List: Node;
  panel2Item: Prefab;
  /** The offer of the advanced sign-in. */
  btnBuy: Node;
  siginPrice: Label;
  siginLock: Node;
  unlock_txt: Label;
  unlock_title: Sprite;
  panel3List: Node;
  panel3Item: Prefab;
  panel4List: Node;
  panel4Item: Prefab;

  /**
   * Read when a run of the light begins, so a change during a run counts from the next draw.
   */
  is_skip = false;

  protected readonly keyItem = Item.treasureKeys;
  protected readonly currency = Item.crystals;

  protected get filed(): TreasureRecord | undefined {
    return manager().getData();
  }

  show(): void {
    this.showList();
    this.showPanel2();
    this.showPanel3();
    this.showDraws();
  }

  /**
   * The showPayment call gets the icon and returns the figure for the caption, so each button's
   * icon and text follow from the same price.
   */
  updateItems(): void {
    this.showHoldings();
    this.titleLabel.string = lang.format('wyhdtitle', { val: this.record.drawNum });
    this.buyPrice1.string = lang.format('wyhd1s', { val: this.showPayment(this.icon1, priceOf(1)) });
    this.buyPrice5.string = lang.format('wyhd5s', { val: this.showPayment(this.icon5, priceOf(MANY_DRAWS)) });
    this.updateRed();
  }

  showList(): void {
    const prizes = luckyTreasureLotteryConfig.GetArrConfig();
    // Cells and prizes are paired by index. A cell beyond the last prize gets undefined and shows
    // no reward. The call to start also puts the cell's light out.
    for (const [i, cell] of this.list.entries()) {
      cell.data = prizes[i];
      cell.start();
    }
    this.bdLabel.string = lang.format('m200bzdj', { val: systemConfigs.xingyun_guaranteed });
  }

  showProgress(): void {
    const { drawNum = 0 } = this.record;
    // If box 5 needed 100 draws, 30 draws would give 0.3 + 0.1 = 0.4. The table must have a row
    // for BAR_BOX.
    this.progress.progress =
      drawNum / luckyTreasureTotalConfig.GetConfig(BAR_BOX)!.extractNum + headStart(drawNum);
  }

  updateP(): void {
    this.showActiveReward();
    this.ProgressBar.progress = this.record.luckyNum / FULL_LUCK;
    this.progressLabel.string = String(this.record.luckyNum);
  }

  showActiveReward(): void {
    const boxes = luckyTreasureTotalConfig.GetArrConfig();
    const { typ, drawNum } = this.record;
    const params = boxes.map(({ _id }) => [_id, this.updateRed, this]);
    fillCells(this.arList, params, [this.guaranteedRewardItem, LabourDayGuaranteedRewardItem], (box, i) => {
      box.type = typ;
      // The draws that the following box needs, or 0 for the last box.
      box.NextNum = boxes[i + 1]?.extractNum ?? 0;
    });
    // With no box reached the index is -1, which gives -4 and no scrolling. With index 5 reached,
    // 5 - 3 = 2 and the offset is 152 * 2 - 50 = 254.
    const passed = boxes.findLastIndex(({ extractNum }) => extractNum <= drawNum) - BOXES_BEFORE;
    if (passed < 0) return;
    this.scheduleOnce(
      () => this.boxListScrollView.scrollToOffset({ x: BOX_SPACING * passed - 50 }, 0.1),
      0.1,
    );
  }

  showPanel2(): void {
    const params = luckyTreasureSignConfig.GetArrConfig().map((day) => [day, this.updateRed, this]);
    fillCells(this.panel2List, params, [this.panel2Item, LabourDayItemCmpt], (row) => {
      row.type = this.record.typ;
    });
    this.siginPrice.string = priceText(luckyTreasureSignAdvancedConfig.GetConfig(ADVANCED_SIGN_IN)!);
    this.updateZFlock();
  }

  updateZFlock(): void {
    // A record without a sign-in section counts as unpaid, which keeps the lock and the buy button
    // in view together.
    const isPaid = !!this.record.sign?.isPaid;
    RES.loadImgUiAsync(`Title/z_高级签到奖励_${lang.currentLanguage}`, this.unlock_title);
    this.unlock_txt.string = lang.format(isPaid ? 'unlock0' : 'unlock');
    this.siginLock.active = this.btnBuy.active = !isPaid;
  }

  showPanel3(): void {
    const gifts = shopNewConfig.GetTypeArrConfig(TreasureShop.gifts);
    fillCells(this.panel3List, gifts, [this.panel3Item, ShopLabourDayItemNewCmpt], (row) =>
      row.init(this.updateRed, this),
    );
  }

  /**
   * Rebuilds the whole list, because the order of the rows depends on the state of each task in
   * taskList.
   */
  showPanel4(): void {
    const { typ, activityId, taskList } = this.record;
    const tasks = inClaimOrder(
      luckyTreasureTaskConfig.GetDaysArrConfig(activityId),
      ({ _id }) => taskList[_id],
    );
    const params = tasks.map((task) => [task, this.onTaskClaimed, this]);
    fillCells(this.panel4List, params, [this.panel4Item, LabourDayActivityItemCmpt], (row) => {
      row.type = typ;
    });
  }

  /**
   * Serves as the callback of boxes, days and gifts, which is why they get the screen along with
   * it. The last call refreshes the badge outside this screen by the rule set in feature.ts.
   */
  updateRed(): void {
    this.red1.active = manager().pickRed();
    this.red2.active = manager().signRed();
    this.red3.active = manager().giftRed();
    this.red4.active = manager().taskRed();
    this.red5.active = owned(Item.crystals) >= 1;
    redPoint.updateRed(Badge.Treasure);
  }

  drawLabourDay(_touch: Touch, count: string): void {
    // The count arrives from the button as text.
    const draws = Number(count);
    this.beginDraw('task_drawLabourDay', priceOf(draws), () => this.sendDraws(draws));
  }

  private sendDraws(draws: number): void {
    manager().drawLabourDay(this.record.typ, draws, false, (ids, showRewards) => {
      // The screen may have been closed while the request ran. Then its nodes must not be touched,
      // and the callback ends here.
      if (!this.isValid) return;
      // No prize means no run of the light, but the draw begun in drawLabourDay still has to be
      // ended.
      if (!ids?.length) {
        this.endDraw();
        return;
      }
      // Only the first prize of a batch steers the light. Id 1007 gives 1007 % 1000 - 1 = 6, the
      // seventh cell.
      this.runLight((Number(ids[0]) % CELLS_PER_EDITION) - 1, () => {
        this.showDraws();
        showRewards?.();
        this.endDraw();
      });
    });
  }

  onTapSkipBtnShow(): void {
    this.is_skip = !this.is_skip;
    this.skipBtn.setSilently(this.is_skip);
  }

  onTapHelp1(): void {
    // The rule text depends on the edition: index 2 opens xingyunLuckyTreasure2.
    this.openRule(`xingyunLuckyTreasure${manager().getTreasureIndex()}`);
  }

  onTapHelp2(): void {
    this.openRule('xingyunqiandao');
  }

  onTapBuy(): void {
    openPanel(UIe.Prefab.labourDayItembuy, this.record.activityId);
  }

  /** The order's booking marks the sign-in as paid. */
  onSiginBuy(): void {
    const [{ _id }] = luckyTreasureSignAdvancedConfig.GetArrConfig();
    // Sets no flag itself: isPaid is written by the booking in feature.ts, and updateZFlock reads
    // it from the record.
    const onPaid = () => {
      gameEvents.emit('updateGift');
      this.follow();
    };
    recharge.CreateOrder(_id, ProductType.LuckyTreasureSign, onPaid, toastIfSaleIsOver);
  }

  protected refresh(): void {
    manager().refresh(this.record.typ, () => this.follow());
  }

  /** Draws all that a draw changes. Diamonds spent on it count for a task. */
  private showDraws(): void {
    this.showProgress();
    this.updateP();
    this.showPanel4();
    this.updateItems();
  }

  /**
   * Badges alone would not do here, since a claimed task changes its place in the list.
   */
  private onTaskClaimed(): void {
    this.updateRed();
    this.showPanel4();
  }

  /** Runs the light once round the board and on to the target. Without such a cell it ends after two laps. */
  private runLight(target: number, done: () => void): void {
    const { list } = this;
    // Lights of an earlier run may still be fading.
    for (const cell of list) cell.hidefg();
    if (this.is_skip) {
      done();
      return;
    }
    // With 8 cells and target 2 the route has 8 + 3 = 11 steps, about 1.1 seconds. A target of -1
    // finds no cell either and falls back to the full lap.
    const lastLap = list[target] ? list.slice(0, target + 1) : list;
    const route = [...list, ...lastLap];
    const motion = tween(this.node);
    for (const [step, cell] of route.entries()) {
      // The wait equals the fade, so a cell reaches full light before it begins to go out and the
      // next one comes on.
      motion.call(() => cell.showfg()).delay(FADE_SECONDS);
      // Reports while the last cell is at full light, before it fades.
      if (step === route.length - 1) motion.call(done);
      motion.call(() => cell.hidefg());
    }
    motion.start();
  }
}
