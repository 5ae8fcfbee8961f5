/*
 * Runs the wish tree's panel: a tap spends a wish, a highlight travels over the slots, and the
 * reward appears where it stops. What is drawn comes from the manager's record through `board`,
 * which is read afresh on every redraw. A draw's reply may already have changed that record, so
 * `isChou` holds back redraws and closing until the highlight has arrived, and `isReset` blocks
 * wishes while a finished stage is covered again. The order is reply, run, `complete`, `show`, and
 * after a finished stage `coverAgain`. The boxes along the bar are rewards for completed stages.
 */
import type { SpriteFrame } from '#engine/assets';
import { gameEvents } from '#engine/EventBus';
import { tween } from '#engine/motion/Tween';
import type { Node } from '#engine/Node';
import { random } from '#engine/random';
import type { Touch } from '#engine/Touch';
import type { Label } from '#engine/widgets/Label';
import type { ProgressBar } from '#engine/widgets/ProgressBar';
import { Sprite } from '#engine/widgets/Sprite';
import type { Toggle } from '#engine/widgets/Toggle';
import { SpecialActivityMgr } from '#game/activity/SpecialActivityMgr';
import { showStacks } from '#game/activity/tasks/showStacks';
import { ItemCmpt } from '#game/city/cells/ItemCmpt';
import { owned } from '#game/city/items/purse';
import { timeLeftText } from '#game/events/shared/timeLeftText';
import { completedStages, isBoxWaiting, type WishBoard } from '#game/events/small/wishRules';
import { Badge } from '#game/redpoint/badges';
import { DebugSwitch } from '#main/core/config/DebugSwitch';
import { GameTime } from '#main/core/time/GameTime';
import { FIRST_WISH_SLOT, type WishSlot } from '#main/net/contracts/smallEvents';
import { Item } from '#main/player/items/Item';
import { ItemManager } from '#main/player/items/ItemManager';
import { worldTreeTotalConfig } from '#main/tables/initConfig';
import { TipsMgr } from '#main/ui/notices/TipsMgr';
import { openPanel } from '#main/ui/openPanel';
import { RES, UIe } from '#main/ui/RES';
import type { FWKMsg } from '#main/ui/router/FWKMsg';
import { UICmpt } from '#main/ui/UICmpt';

/**
 * Merges into the router's own interface, so that `FWKMsg<'UpdateRedPoint'>` at the end of the
 * class has a type for its data.
 */
declare module '#main/ui/router/FWKMsg' {
  interface RouterMessages {
    /** The badge that changed. */
    UpdateRedPoint: Badge;
  }
}

type Reward = WishSlot['reward'];

/**
 * Stands in while there is no record. Its empty `taskList` leaves every slot covered. The object
 * is shared by all reads, so it must not be written to.
 */
const NO_BOARD: WishBoard = { drawNum: 0, finish: 0, pickList: {}, taskList: {} };
const TIERS = 5;
const LAP = 10;
/**
 * The bar is full at this box's threshold, so the other boxes are placed in proportion to it.
 */
const LAST_BOX = 4;
const STEP_SECONDS = 0.2;
const BUBBLE_RISE = 25;

/**
 * A missing row counts as 1, which keeps the divisions by this value from giving NaN.
 */
const stagesFor = (box: number): number => worldTreeTotalConfig.GetConfig(box)?.drawNum ?? 1;

/** Counts from 0. Tier t holds t + 1 slots. */
export const tierOf = (slot: number): number => Math.floor((Math.sqrt(8 * slot + 1) - 1) / 2);

/** The wish tree: each wish uncovers a slot, and the top one ends the stage. */
export class WishtreeCmpt extends UICmpt {
  itemCount: Label;
  /** The slots, from the top. */
  items: Node[] = [];
  /** The cover of each tier. */
  icons: SpriteFrame[];
  boxes: Node[] = [];
  thresholds: Label[] = [];
  progress: ProgressBar;
  drawTimes: Label;
  activityTime: Label;
  skipBtn: Toggle;
  /** The bubble of a box: its backdrop, its body, its count and its rewards. */
  qpNode: Node;
  qp: Node;
  qpLabel: Label;
  qpRewards: Node;

  /** The highlight is on its way. */
  isChou = false;
  /** The board is being covered again. */
  isReset = false;
  /**
   * Read once when a run begins, so a change during a run applies to the next wish.
   */
  is_skip = false;

  private get board(): WishBoard {
    return SpecialActivityMgr.Instance.WorldTree ?? NO_BOARD;
  }

  override start(): void {
    this.listen(gameEvents, 'ITEM_MODIFIED', this.showTickets);
    this.listen(gameEvents, 'newDay', this.onNewDay);
    this.schedule(this.onLimitTime, 1);
    this.onLimitTime();
    this.placeBoxes();
    this.show();
    if (DebugSwitch.isShowGM) this.addConsole();
  }

  /** @param stageReward what the top slot gave, if the last wish ended a stage */
  show(stageReward?: Reward): void {
    const { board } = this;
    this.updateItem();
    this.showBoxes();
    for (const i of this.items.keys()) {
      const slot: WishSlot | undefined = board.taskList[FIRST_WISH_SLOT + i];
      // A weight of 1 keeps a slot covered, and so does a slot that the record lacks.
      const won = slot && slot.weight !== 1 ? slot.reward : undefined;
      // The top slot shows the stage's reward whatever the record holds there. `coverAgain` takes
      // it away afterwards.
      this.showSlot(i, i === 0 && stageReward ? stageReward : won);
    }
  }

  /**
   * The bar shows completed stages against the last box: 5 stages with a last threshold of 20 fill
   * a quarter.
   */
  updateItem(): void {
    const stages = completedStages(this.board);
    this.showTickets();
    this.drawTimes.string = String(stages);
    this.progress.progress = stages / stagesFor(LAST_BOX);
  }

  onLimitTime(): void {
    const left = this.board.finish - GameTime.Now;
    this.activityTime.string = timeLeftText(left);
  }

  onTap(): void {
    if (this.isReset || this.isChou) return;
    if (!owned(Item.wishTickets)) {
      TipsMgr.show('NoItem');
      return;
    }
    // `before` holds the slots as they were before this wish. The run needs it, because the
    // current record may already count the new slot as won.
    SpecialActivityMgr.Instance.drawWishtree((reward, hasStageEnded, slotId, complete, before) => {
      if (!this.isValid) return;
      this.isChou = true;
      // Slot ids in the record start at `FIRST_WISH_SLOT`, while `items` counts from 0.
      this.run(Number(slotId) - FIRST_WISH_SLOT, before.taskList, () => {
        // `complete` comes before `show`, and the flag falls before it too, so the redraw shows
        // the settled state and the panel can be closed again.
        complete();
        this.isChou = false;
        this.show(hasStageEnded ? reward : undefined);
        if (hasStageEnded) this.coverAgain();
      });
    });
  }

  /**
   * `data` is the box's number, counted from 1. A box that waits is claimed; one that is claimed
   * already or not yet reached shows its bubble instead.
   */
  onTapBox(_touch: Touch, data: string): void {
    const box = Number(data);
    if (!isBoxWaiting(this.board, box)) this.showBubble(box);
    // During a run the record is ahead of the screen, and drawing it would give the result away.
    else if (!this.isChou) SpecialActivityMgr.Instance.pickWishtree(box, () => this.isValid && this.show());
  }

  hideQP(): void {
    this.qpNode.active = false;
  }

  onTapAdd(): void {
    openPanel(UIe.Prefab.wishitembuy);
  }

  onHelp(): void {
    openPanel(UIe.Prefab.rule, 'WishTree');
  }

  onTapSkipBtnShow(): void {
    this.is_skip = !this.is_skip;
    this.skipBtn.setSilently(this.is_skip);
  }

  override doClose(): void {
    // Closing is ignored during a run, because the end of the run is what calls `complete`.
    if (!this.isChou) super.doClose();
  }

  /** The developers' console. Ordinary builds don't have its layout. */
  private addConsole(): void {
    // The layout loads asynchronously, so the panel may be closed by the time it arrives.
    RES.getPrefabAsync('GM/console', (error, node) => {
      if (!node) console.error(error);
      else if (this.isValid) this.node.addChild(node);
    });
  }

  /** Each box stands where the bar reaches its threshold. */
  private placeBoxes(): void {
    const { x, width } = this.progress.node;
    for (const [i, box] of this.boxes.entries()) {
      // The -0.5 measures from the bar's middle. With a width of 400 and thresholds of 5 and 20,
      // the box stands at 400 * (0.25 - 0.5) = -100 from `x`, and the last box at +200.
      box.x = x + width * (stagesFor(i + 1) / stagesFor(LAST_BOX) - 0.5);
      this.thresholds[i].string = String(stagesFor(i + 1));
    }
  }

  private showBoxes(): void {
    const { board } = this;
    for (const [i, box] of this.boxes.entries()) {
      box.getChildByName('ylq')!.active = !!board.pickList[i + 1];
      box.getChildByName('klq')!.active = isBoxWaiting(board, i + 1);
    }
  }

  private showTickets(): void {
    this.itemCount.string = ItemManager.Instance.GetItemCountString(Item.wishTickets);
  }

  private onNewDay(): void {
    // A redraw during a run would show the result early, and one during the covering would cut its
    // steps short. Both sequences end with the slots drawn anyway.
    if (!this.isChou && !this.isReset) this.show();
  }

  /** Without a reward the slot is covered. */
  private showSlot(index: number, reward: Reward | undefined): void {
    const cell = this.items[index].getChildByName('item')!;
    const cover = this.items[index].getChildByPath('New Node/icon')!;
    // Must be read before `active` changes below. It limits the pop to a slot that goes from
    // covered to uncovered, so a plain redraw doesn't animate the old rewards again.
    const isUncovered = !!reward && !cell.active;
    cell.active = !!reward;
    cover.active = !reward;
    cover.getComponent(Sprite)!.frame = this.icons[tierOf(index)];
    if (reward) cell.getComponent(ItemCmpt)!.showReward(reward.id, reward.count);
    if (isUncovered)
      tween(cell).to(0.1, { scaleX: 1.25, scaleY: 1.25 }).to(0.2, { scaleX: 1, scaleY: 1 }).start();
  }

  private light(isLit: (index: number) => boolean): void {
    // Sets the mark on every slot, so lighting one also puts out the one before.
    for (const [i, slot] of this.items.entries()) slot.getChildByPath('New Node/picked')!.active = isLit(i);
  }

  /** Moves the highlight to the target over up to two extra laps, past the slots that were won before. */
  private run(target: number, before: WishBoard['taskList'], done: () => void): void {
    // The whole run is queued here in advance. Nothing moves until `start`, and `done` is the last
    // call in the queue.
    const motion = tween(this.node);
    if (this.is_skip) {
      this.light((i) => i === target);
      motion.delay(0.1).call(done).start();
      return;
    }
    motion.delay(STEP_SECONDS);
    // Adds 0, 10 or 20 steps to the target. With ten slots, target 3 and one extra lap, steps 0 to
    // 13 pass slots 0 to 9 and then 0 to 3. `LAP` has to be a multiple of `items.length` for the
    // last step to fall on the target.
    const last = LAP * Math.round(2 * random()) + target;
    for (let step = 0; step <= last; step++) {
      const slot = step % this.items.length;
      // A skipped slot adds no delay, so the run gets shorter as the board fills. The target is
      // exempt, or the highlight could not stop on it.
      if (slot !== target && before[FIRST_WISH_SLOT + slot]?.weight === 0) continue;
      motion.call(() => this.light((i) => i === slot)).delay(STEP_SECONDS);
    }
    motion.delay(0.5).call(done).start();
  }

  private coverAgain(): void {
    this.isReset = true;
    // The finished board stays for a second. Then a tier is covered every 0.2 seconds from the
    // top, the first after 1.2 seconds and the fifth after 2.
    const motion = tween(this.node).delay(1);
    for (let tier = 0; tier < TIERS; tier++) {
      motion.delay(STEP_SECONDS).call(() => {
        this.light((i) => tierOf(i) === tier);
        for (const i of this.items.keys()) if (tierOf(i) === tier) this.showSlot(i, undefined);
        // Tiers 0 to 3 leave the flag up, and tier 4 clears it, which lets the player wish again.
        this.isReset = tier < TIERS - 1;
      });
    }
    motion.start();
  }

  private showBubble(box: number): void {
    const row = worldTreeTotalConfig.GetConfig(box);
    if (!row) return;
    // Rows count from 1 and `boxes` from 0. World coordinates are used because the bubble need not
    // share a parent with the box.
    const { x, y } = this.boxes[box - 1].worldPosition;
    this.qpNode.active = true;
    // The count stops at the threshold: 7 completed stages for a box of 5 read "5/5".
    this.qpLabel.string = `${Math.min(completedStages(this.board), row.drawNum)}/${row.drawNum}`;
    showStacks(this.qpRewards, row.rewards);
    this.qp.setWorldPosition(x, y + BUBBLE_RISE);
  }

  // Nothing calls the members below

  onMsg_UpdateRedPoint({ data }: FWKMsg<'UpdateRedPoint'>): void {
    if (data === Badge.WishTree) this.showBoxes();
  }
}
