import type { Node } from '#engine/Node';
import { Sprite } from '#engine/widgets/Sprite';
import { MainTaskWidget } from '#game/activity/tasks/MainTaskWidget';
import { TaskMgr } from '#game/activity/tasks/TaskMgr';
import { lang } from '#main/lang/Language';
import { ready } from '#main/lang/TextKey';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';

export const CHINESE = { height: 72, textWidth: 310 };
const OTHER = { height: 100, textWidth: 280 };
export const LONGEST_ENGLISH = 23;
const DOTS = '...';

/** The strip on the city page that names the current main task. */
export class TaskInfoCmpt extends MainTaskWidget {
  bg: Node;

  /** Tasks are mostly done on other pages and in battles, while the strip hears nothing. */
  override onEnable(): void {
    super.onEnable();
    if (!this.isStarted) return;
    this.show();
    TaskMgr.Instance.syncMainTask();
  }

  override start(): void {
    const { height, textWidth } = ['cn', 'tw'].includes(lang.currentLanguage) ? CHINESE : OTHER;
    this.bg.height = height;
    this.info.maxWidth = textWidth;
    this.show();
  }

  show(): void {
    this.id = TaskMgr.Instance.getMainTaskId();
    if (this.isChainOver || !this.config) {
      this.node.active = false;
      return;
    }
    this.finish = TaskMgr.Instance.mainTaskIsFinish();
    const name = lang.format(ready(this.configType?.TaskShortName ?? ''), this.config.number);
    const text = lang.currentLanguage === 'en' ? this.truncateString(name, LONGEST_ENGLISH) : name;
    this.info.string = `<outline color=#000000 width=2>${text}</outline>`;
    this.red.active = this.isClaimable;
    this.bg.getComponent(Sprite)!.color = this.finish ? '#ffffff' : '#c8c8c8';
  }

  truncateString(text: string, limit: number): string {
    if (text.length <= limit) return text;
    return text.slice(0, limit > DOTS.length ? limit - DOTS.length : limit) + DOTS;
  }

  onTap(): void {
    openPanel(UIe.Prefab.taskMainInfo, null, { onDone: this.show, owner: this });
  }

  /** The strip's "Claim" button spares the way through the panel. */
  onClaim(): void {
    TaskMgr.Instance.task_pickMainTask(() => this.isValid && this.show());
  }

  /** The strip is part of the page, so it stays when all panels close. */
  override doClose(): void {}
}
