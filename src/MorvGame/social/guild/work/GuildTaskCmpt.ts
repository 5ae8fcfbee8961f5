/*
 * Shows a sorted task list and a row of reward boxes along an activity bar. On opening and on a
 * new day it first fetches the daily task data and then draws both halves. Item and guild events
 * refresh just the bar and the marks on the boxes, through the cells map that show() fills.
 * Claiming a task re-sorts the list, while claiming a box rebuilds the boxes.
 */
import type { Prefab } from '#engine/assets';
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { ProgressBar } from '#engine/widgets/ProgressBar';
import { TaskMgr } from '#game/activity/tasks/TaskMgr';
import { ItemCmpt } from '#game/city/cells/ItemCmpt';
import { GuildMgr } from '#game/social/guild/GuildMgr';
import { fillList } from '#game/social/guild/guildViews';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { guildActiveRewardsConfig, guildTaskConfig } from '#main/tables/initConfig';
import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';
import { UICmpt } from '#main/ui/UICmpt';

type Box = ConfigRow<'GuildActiveRewards'>;

const BOX_SCALE = 0.6;

/**
 * Without guild data the activity counts as 0, so the bar is empty.
 */
const activity = (): number => GuildMgr.Instance.guildData?.GActivity ?? 0;

/**
 * A box's _id is also the activity it needs: box 40 opens at 40 or more, as long as it hasn't been
 * picked.
 */
const isClaimable = ({ _id }: Box): boolean =>
  activity() >= Number(_id) && !GuildMgr.Instance.getBoxPicked(_id);

/** The task hall: the player's guild tasks, and the boxes that the whole guild's activity opens. */
export class GuildTaskCmpt extends UICmpt {
  list: Node;
  taskItemPrefab: Prefab;
  /** The boxes' container. It spans the bar, and each box stands over its threshold. */
  boxs: Node;
  boxLabels: Label[] = [];
  itemPrefab: Prefab;
  progress: ProgressBar;
  progressLabel: Label;

  /**
   * Lets updateProgress change the marks without building new cells. show() must clear it together
   * with the container, or it would hold destroyed cells.
   */
  private readonly cells = new Map<Box, ItemCmpt>();

  override start(): void {
    this.listen(Dispatcher, 'ITEM_MODIFIED', this.updateProgress);
    this.listen(Dispatcher, 'GUILD_ADD_NEW', this.updateProgress);
    this.listen(gameEvents, 'newDay', this.redraw);
    this.redraw();
  }

  /** Lists the tasks that are more than fulfilled, then the other open ones, then the claimed ones. */
  showList(): void {
    // This also runs as the task cells' callback after a reply, when the hall may already be
    // closed.
    if (!this.isValid) return;
    const guilds = GuildMgr.Instance;
    const done = guilds.getDailyCount();
    const group = ({ _id, taskValue }: ConfigRow<'GuildTask'>) =>
      guilds.getTaskPicked(_id) ? 2 : Number(taskValue >= done);
    // toSorted works on a copy, so the shared table keeps its order. The sort is stable, so tasks
    // of the same group stay in table order.
    const tasks = guildTaskConfig.GetArrConfig().toSorted((a, b) => group(a) - group(b));
    const params = tasks.map((task) => [task, this.showList, this]);
    fillList(this.list, this.taskItemPrefab, params);
  }

  show(): void {
    const boxes = guildActiveRewardsConfig.GetArrConfig();
    this.boxs.destroyAllChildren();
    this.cells.clear();
    for (const [i, box] of boxes.entries()) {
      const cell = this.createCell(box);
      // The last box's threshold sets the scale, with 0 at the bar's middle. If the last is 100,
      // box 25 lands at -0.25 of the width and box 100 at +0.5, the right end.
      cell.node.x = (Number(box._id) / Number(boxes.at(-1)!._id) - 0.5) * this.boxs.width;
      this.boxs.addChild(cell.node);
      this.cells.set(box, cell);
      const label = this.boxLabels[i];
      // The labels are a fixed set, so a box beyond their number still gets its cell but no
      // caption.
      if (!label) continue;
      label.string = String(box._id);
      label.node.x = cell.node.x;
    }
    this.updateProgress();
  }

  updateProgress(): void {
    const thresholds = [...this.cells.keys()].map(({ _id }) => Number(_id));
    // The 1 keeps the divisor above zero while no box has been built. With a top threshold of 100,
    // an activity of 50 gives 0.5.
    this.progress.progress = activity() / Math.max(1, ...thresholds);
    this.progressLabel.string = String(activity());
    for (const [box, cell] of this.cells) {
      cell.select!.active = GuildMgr.Instance.getBoxPicked(box._id);
      cell.effect2!.active = isClaimable(box);
    }
  }

  onTapBox(box: Box, cell: ItemCmpt): void {
    const { _id, rewards } = box;
    if (!isClaimable(box)) {
      // A box that can't be claimed yet, or was already picked, describes its content instead.
      cell.describe();
      return;
    }
    GuildMgr.Instance.sendGetTaskBox(_id, rewards[0].count, () => {
      openPanel(UIe.Prefab.rewardPopOld, { items: rewards });
      // The pop-up opens even if the hall was closed meanwhile; the redraw alone needs living
      // nodes.
      if (this.isValid) this.show();
    });
  }

  private redraw(): void {
    TaskMgr.Instance.getDailyTaskInfo2(() => {
      if (!this.isValid) return;
      this.show();
      this.showList();
    });
  }

  private createCell(box: Box): ItemCmpt {
    // The cell stands for the box's first reward, though the claim shows the full list. A box
    // therefore needs at least one reward.
    const [{ id, count }] = box.rewards;
    const cell = this.itemPrefab.create().getComponent(ItemCmpt)!;
    cell.getNum = count;
    cell.selectEvent = true;
    cell.initParams([id, () => this.onTapBox(box, cell), this]);
    cell.node.setScale(BOX_SCALE);
    return cell;
  }
}
