/*
 * Fills the task panel and the gift panel of a race's screen. showRace copies the race's record
 * into fields, and the panels draw from those fields, so it has to run before changePanel can show
 * anything useful. changePanel makes one of the two panels visible and draws that one alone. When
 * a claim in a task row opens another cycle, the row calls back into showCycle, which stores the
 * cycle and draws the task panel again.
 */
import type { Prefab } from '#engine/assets';
import type { Node } from '#engine/Node';
import { Label } from '#engine/widgets/Label';
import { Sprite } from '#engine/widgets/Sprite';
import { showStacks } from '#game/activity/tasks/showStacks';
import { limitActivityGiftItemCmpt } from '#game/events/races/limitActivityGiftItemCmpt';
import { limitActivityTaskItemCmpt } from '#game/events/races/limitActivityTaskItemCmpt';
import { TimeLimitActivityMgr } from '#game/events/races/TimeLimitActivityMgr';
import { fillCells } from '#game/shop/RowCell';
import type { RaceRecord } from '#main/net/contracts/calendar';
import { systemConfigs } from '#main/tables/initConfig';
import { openPanel } from '#main/ui/openPanel';
import { RES, UIe } from '#main/ui/RES';
import { UICell } from '#main/ui/UICell';

/**
 * The panel number that selects the tasks. Any other number selects the gifts.
 */
const TASKS = 3;

export function openExchangeShop(): void {
  openPanel(UIe.Prefab.exchangeShopUI);
}

/** The rush tasks and the rush gifts of a race's screen. */
export class activityRankOtherCmpt extends UICell {
  panel3: Node;
  panel4: Node;
  limitTaskList: Node;
  limitGiftList: Node;
  taskCycleRewardList: Node;
  taskCycleRewardShow: Node;
  CircleNum: Label;
  TaskDesc: Node;
  TimeLeft3: Label;
  TimeLeft4: Label;
  limitActivityTaskItemPrefab: Prefab;
  limitActivityGiftItemPrefab: Prefab;

  TaskScore = 0;
  TaskCycle = 1;
  TemplateId: string | number = '';
  ActivityType = 0;
  ServerType = 0;
  private rankKey = '';

  showRace(
    { rankKey, taskScore, taskCycle, activityId, activityType }: RaceRecord,
    scope: number,
    panel: number,
  ): void {
    this.rankKey = rankKey;
    this.TaskScore = taskScore;
    this.TaskCycle = taskCycle;
    this.TemplateId = activityId;
    this.ActivityType = activityType;
    this.ServerType = scope;
    this.changePanel(panel);
  }

  /**
   * Each switch fills the chosen panel anew from the current fields, so a hidden panel may be out
   * of date until it is chosen again.
   */
  changePanel(panel: number): void {
    this.panel3.active = panel === TASKS;
    this.panel4.active = panel !== TASKS;
    if (panel === TASKS) this.showPanel3();
    else this.showPanel4();
  }

  showPanel3(): void {
    const races = TimeLimitActivityMgr.Instance;
    const { TemplateId, TaskCycle, TaskScore, ServerType } = this;
    const { cycleData, taskArr } = races.getTimeLimitedTaskData(TemplateId, TaskCycle);
    this.showPanel3DescIcon();
    this.CircleNum.string = `${TaskCycle}/${races.getTimeLimitedTaskCycleMax(TemplateId)}`;
    showStacks(this.taskCycleRewardList, cycleData?.taskReward);
    // The order inside each tuple is the contract with limitActivityTaskItemCmpt, which takes its
    // parameters apart by position: task, score, scope, cycle.
    fillCells(
      this.limitTaskList,
      taskArr.map((task) => [task, TaskScore, ServerType, TaskCycle]),
      [this.limitActivityTaskItemPrefab, limitActivityTaskItemCmpt],
      (row) => {
        row.onCycleOpened = (cycle) => this.showCycle(cycle);
      },
    );
    const finished = races.getTimeLimitedTaskFinishCount(TemplateId, TaskCycle, TaskScore);
    this.taskCycleRewardShow
      .getChildByName('value')!
      .getComponent(Label)!.string = `${finished}/${taskArr.length}`;
  }

  /** The points that each kind of box earns. */
  showPanel3DescIcon(): void {
    // Nodes are numbered from 1 and entries from 0, so entry 0 fills icon1 and value1, and entry 1
    // fills icon2 and value2. Later entries of the table are left out.
    for (const [i, { id, point }] of systemConfigs.TimeLimitedRank_GemPoint.slice(0, 2).entries()) {
      RES.loadImgAsyncIcon(
        `item/item_${id}`,
        this.TaskDesc.getChildByName(`icon${i + 1}`)!.getComponent(Sprite),
      );
      this.TaskDesc.getChildByName(`value${i + 1}`)!.getComponent(Label)!.string = String(point);
    }
  }

  showPanel4(): void {
    const gifts = TimeLimitActivityMgr.Instance.getTimeLimitedRewardData(this.ActivityType, this.TemplateId);
    fillCells(this.limitGiftList, gifts, [this.limitActivityGiftItemPrefab, limitActivityGiftItemCmpt]);
  }

  showExchangeShop(): void {
    openExchangeShop();
  }

  /**
   * The manager's record gets the new cycle as well as this view, so that a later showRace with
   * that record doesn't fall back to the old cycle. The redraw waits for neither, but is skipped
   * once the view is no longer valid, because the call comes from a server reply.
   */
  private showCycle(cycle: number): void {
    const race = TimeLimitActivityMgr.Instance.raceOf(this.rankKey);
    if (race) race.taskCycle = cycle;
    this.TaskCycle = cycle;
    if (this.isValid) this.showPanel3();
  }
}
