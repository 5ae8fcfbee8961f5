/*
 * Shows the current main task with its progress and rewards. `show` derives everything from
 * `TaskMgr`, and the one button either claims the reward or starts the guide to the task and
 * closes the panel. After a claim the same panel goes on to the next task, until the chain is over
 * and `show` closes it with a tip.
 */
import type { Prefab } from '#engine/assets';
import type { Node } from '#engine/Node';
import { MainTaskWidget } from '#game/activity/tasks/MainTaskWidget';
import { TaskMgr } from '#game/activity/tasks/TaskMgr';
import { ItemCmpt } from '#game/city/cells/ItemCmpt';
import { DebugSwitch } from '#main/core/config/DebugSwitch';
import { lang } from '#main/lang/Language';
import { ready } from '#main/lang/TextKey';
import type { TranslateLabel } from '#main/lang/TranslateLabel';
import { MainTask, type MainTaskType, SKILL_OF_MAIN_TASK } from '#main/net/contracts/tasks';
import { SPlayer } from '#main/player/SPlayer';
import { skillUnlockConfig } from '#main/tables/initConfig';
import { TipsMgr } from '#main/ui/notices/TipsMgr';

/** The types that unlock something, and so have no count to show. */
const UNCOUNTED_TYPES: readonly MainTaskType[] = [
  MainTask.unlockRollingWood,
  MainTask.unlockPulsedLaser,
  MainTask.unlockFocusingLaser,
  MainTask.unlockLightningStroke,
  MainTask.openAlchemyLab,
  MainTask.openScriptorium,
  MainTask.openDraftingRoom,
  MainTask.openGemCutter,
];
const ID_OFFSET = 100;
export const MAIN_REWARD_WIDTH = 142.5;
const MOST_FITTED_CELLS = 3;

/** The panel of the current main task: it claims the reward, or leads to where the task is done. */
export class TaskMainInfoCmpt extends MainTaskWidget {
  list: Node;
  itemPrefab: Prefab;
  btnlabel: TranslateLabel;
  gmNode: Node;

  override start(): void {
    this.gmNode.active = DebugSwitch.isShowGM;
    // The reply comes later, so the panel first appears with the count that is held locally.
    TaskMgr.Instance.syncMainTask();
    this.show();
  }

  show(): void {
    // A late call must not draw on a closing panel, nor show the final tip and close it a second
    // time.
    if (this.isClosing) return;
    if (this.isChainOver) {
      TipsMgr.show('TaskFinish');
      this.doClose();
      return;
    }
    this.id = TaskMgr.Instance.getMainTaskId();
    // Set before the lines below, because the title takes its colour from `finish`.
    this.finish = TaskMgr.Instance.mainTaskIsFinish() || this.isSkillUnlocked();
    this.info.string = `<outline width=3 color=#000000>${this.title()}</outline>`;
    this.red.active = this.isClaimable;
    this.btnlabel.text = this.isClaimable ? 'draw' : 'goto';
    this.showRewards();
  }

  onTap(): void {
    if (this.isClaimable) {
      TaskMgr.Instance.task_pickMainTask(() => this.onClaimed());
      return;
    }
    TaskMgr.Instance.taskGoTo();
    this.doClose();
  }

  onTapGM(): void {
    TaskMgr.Instance.task_pickMainTask(() => this.onClaimed(), true);
  }

  private onClaimed(): void {
    // The opener is told even if the panel has been closed in the meantime; the strip on the city
    // page redraws itself this way.
    this.fun?.call(this.target);
    if (this.isValid) this.show();
  }

  /**
   * A task tied to a skill counts as done once the player's level reaches the skill's unlock
   * level, even if the record doesn't say so yet. A task without a skill, or a skill without an
   * unlock row, gives false.
   */
  private isSkillUnlocked(): boolean {
    const skillId = this.config && SKILL_OF_MAIN_TASK[this.config.tasktype];
    const unlock = skillId && skillUnlockConfig.getConfigBySkillId(skillId);
    return !!unlock && SPlayer.Inst.level.value >= unlock.level;
  }

  /**
   * Task 105 is shown as number 5. With 3 of 10 done, "(3/10)" follows the name, the 3 in red
   * until the task is finished and then in green. Types without a target number get the name
   * alone.
   */
  private title(): string {
    const { tasktype, number } = this.config ?? {};
    const name = `${Number(this.id) - ID_OFFSET}. ${lang.format(ready(this.configType?.taskname ?? ''), number)}`;
    if (!tasktype || !number || UNCOUNTED_TYPES.includes(tasktype)) return name;
    const color = this.finish ? '#00ff00' : '#E51212';
    return `${name} (<color=${color}>${TaskMgr.Instance.getFinishCount()}</color>/${number})`;
  }

  private showRewards(): void {
    const rewards = (this.configType?.Reward ?? []).filter(({ count }) => count > 0);
    this.list.destroyAllChildren();
    for (const { id, count } of rewards) {
      const cell = this.itemPrefab.create().getComponent(ItemCmpt)!;
      cell.getNum = count;
      cell.initParams(id);
      this.list.addChild(cell.node);
    }
    // Two rewards give a width of 142.5 * 2 = 285. With four or more the width is left as it is.
    if (rewards.length <= MOST_FITTED_CELLS) this.list.width = MAIN_REWARD_WIDTH * rewards.length;
  }
}
