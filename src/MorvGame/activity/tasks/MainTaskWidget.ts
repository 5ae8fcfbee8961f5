/*
 * Gives the main task's widgets their shared lookups, conditions and events. `id` picks the rows
 * of both tables and `finish` feeds `isClaimable`; a subclass's `show` paints the result.
 */
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import type { RichText } from '#engine/widgets/RichText';
import { TaskMgr } from '#game/activity/tasks/TaskMgr';
import { FIRST_MAIN_TASK } from '#main/net/contracts/tasks';
import { mainTaskConfig, mainTaskTypeConfig } from '#main/tables/initConfig';
import { UICmpt } from '#main/ui/UICmpt';

/** Base of the strip and the panel that show the current main task. */
export abstract class MainTaskWidget extends UICmpt {
  info: RichText;
  red: Node;
  finish = false;
  id = FIRST_MAIN_TASK;

  get config() {
    return mainTaskConfig.GetConfig(this.id);
  }

  get configType() {
    return mainTaskTypeConfig.GetConfig(this.config?.tasktype ?? '');
  }

  /**
   * Both conditions are needed: at the end of the chain the last reward may still wait to be
   * claimed.
   */
  protected get isChainOver(): boolean {
    return TaskMgr.Instance.getMainIsEnd() && TaskMgr.Instance.mainTaskIsPicked();
  }

  /**
   * Turns false once the reward is picked, even while `finish` is still true.
   */
  protected get isClaimable(): boolean {
    return this.finish && !TaskMgr.Instance.mainTaskIsPicked();
  }

  /**
   * Repaints on later changes only. This method itself doesn't call `show`.
   */
  override onEnable(): void {
    this.listen(gameEvents, 'updateMainTask', this.show);
    this.listen(gameEvents, 'newDay', this.show);
  }

  abstract show(): void;
}
