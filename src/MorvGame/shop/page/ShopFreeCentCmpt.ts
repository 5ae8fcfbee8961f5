/*
 * Draws the weekly tally as a bar, with a reward box and a number at each milestone. `show` sets
 * the scale and rebuilds the boxes, and `updateProgress` then refreshes the bar and the marks in
 * place, as it also does whenever items change. A tap on a box goes to `claim`, which either
 * collects the reward and rebuilds or just describes the item. The countdown runs on its own timer
 * while the cell is enabled.
 */
import type { Prefab } from '#engine/assets';
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import { Edges } from '#engine/widgets/Edges';
import type { Label } from '#engine/widgets/Label';
import type { ProgressBar } from '#engine/widgets/ProgressBar';
import { ItemCmpt } from '#game/city/cells/ItemCmpt';
import { isClaimable } from '#game/shop/badges';
import { ShopManager } from '#game/shop/ShopManager';
import { EventNames } from '#main/core/events/EventNames';
import { GameTime } from '#main/core/time/GameTime';
import { adShopRewardsConfig } from '#main/tables/initConfig';
import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { UICell } from '#main/ui/UICell';

type Milestone = ConfigRow<'AdShopRewards'>;

/** The bar runs this many claims past the last milestone. */
const BAR_OVERHANG = 3;
const OWN_HEIGHT = 540;
const TOP_MARGIN = -10;
const CELL_SCALE = 0.8;
const MILESTONE_CELL = 5;

/** The week's tally of free items, on a bar with a reward at each milestone. */
export class ShopFreeCentCmpt extends UICell {
  bg: Node;
  boxs: Node;
  /** The tally that each milestone needs. */
  boxLabels: Label[] = [];
  progress: ProgressBar;
  progressLabel: Label;
  /** The countdown to the reset. */
  status: Label;
  itemPrefab: Prefab;

  progressMax = BAR_OVERHANG;

  override onEnable(): void {
    this.listen(gameEvents, EventNames.ITEM_MODIFIED, this.updateProgress);
    this.schedule(this.showCountdown, 1);
  }

  /**
   * Pairs with the timer started in `onEnable`, so no countdown runs while the cell is disabled.
   */
  override onDisable(): void {
    this.unschedule(this.showCountdown);
  }

  override start(): void {
    this.show();
    this.showCountdown();
  }

  show(): void {
    const rows = adShopRewardsConfig.GetArrConfig();
    // The leading 0 covers an empty table, where `Math.max` would otherwise give minus infinity.
    // With a highest milestone of 17 the scale ends at 20.
    this.progressMax = Math.max(0, ...rows.map(({ frequency }) => frequency)) + BAR_OVERHANG;
    this.boxs.destroyAllChildren();
    // Positions are measured from the middle of the bar. On a scale of 20 and a width of 400, a
    // milestone of 5 lies at (0.25 - 0.5) * 400 = -100.
    const placeOf = ({ frequency }: Milestone) => (frequency / this.progressMax - 0.5) * this.boxs.width;
    for (const row of rows) this.addBox(row, placeOf(row));
    for (const [i, label] of this.boxLabels.entries()) {
      const mark = label.node.parent!;
      // The labels are a fixed set, so those beyond the number of rows are hidden.
      mark.active = i < rows.length;
      if (!mark.active) continue;
      mark.x = placeOf(rows[i]);
      label.string = String(rows[i].frequency);
    }
    this.updateProgress();
  }

  updateProgress(): void {
    const shop = ShopManager.Instance;
    const rows = adShopRewardsConfig.GetArrConfig();
    // The bar stops at full, while the label goes on showing the real tally.
    this.progress.progress = Math.min(1, shop.shopNew202AmassNum / this.progressMax);
    this.progressLabel.string = String(shop.shopNew202AmassNum);
    // Boxes are matched to rows by index, so `show` must add them in table order and put nothing
    // else under `boxs`.
    for (const [i, box] of this.boxs.children.entries()) {
      const { select, effect2 } = box.getComponent(ItemCmpt)!;
      select!.active = !!shop.getShopNew202Amass(rows[i]._id);
      effect2!.active = isClaimable(rows[i]);
    }
  }

  /** Extends the background by the height of what lies below the panel. */
  setBgHeight(height: number): void {
    this.bg.height = OWN_HEIGHT + height;
    this.bg.getComponent(Edges)!.top = TOP_MARGIN;
  }

  private addBox(row: Milestone, x: number): void {
    const cell = this.itemPrefab.create().getComponent(ItemCmpt)!;
    // Only the first reward is shown, and a row needs at least one, or reading `id` fails.
    const [{ id, count }] = row.rewards;
    cell.getNum = count;
    cell.type = MILESTONE_CELL;
    cell.selectEvent = true;
    cell.initParams([id, () => this.claim(row, cell), this]);
    cell.node.setScale(CELL_SCALE);
    cell.node.setPosition(x, 0);
    this.boxs.addChild(cell.node);
  }

  private claim(row: Milestone, cell: ItemCmpt): void {
    // The whole panel is rebuilt after a claim, provided that it still exists when the answer
    // arrives.
    if (!isClaimable(row)) cell.describe();
    else ShopManager.Instance.global_pickShopNew202Amass(row._id, () => this.isValid && this.show());
  }

  private showCountdown(): void {
    const left = ShopManager.Instance.shopNew202AmassEndTime - GameTime.Now;
    // Once the end time has passed, the countdown stays at zero and does not go negative.
    this.status.string = GameTime.GetResidueTime4(Math.max(0, left));
  }
}
