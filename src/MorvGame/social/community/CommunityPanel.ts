/*
 * Switches a pop-up between its tabs: a tap stores the tab's number, the subclass redraws through
 * refresh, and showTasks or showRows then fills the one list.
 */
import type { Prefab } from '#engine/assets';
import type { Node } from '#engine/Node';
import type { ScrollView } from '#engine/widgets/ScrollView';
import { fillList } from '#game/social/guild/guildViews';
import { UICmpt } from '#main/ui/UICmpt';

/** Base of the pop-ups with two tabs over one list. */
export abstract class CommunityPanel extends UICmpt {
  scrollview: ScrollView;
  none: Node;
  taskPrefab: Prefab;
  protected tab = 1;

  /** Redraws the selected tab. */
  abstract refresh(): void;

  onTapChange(_toggle: unknown, tab: string): void {
    // Text that is no number gives NaN, which like 0 falls back to tab 1.
    this.tab = Number(tab) || 1;
    this.refresh();
    this.scrollview.scrollToTop();
  }

  protected showTasks(tasks: readonly unknown[]): void {
    // Each row gets refresh with its receiver, so that it can have the whole tab redrawn.
    this.showRows(
      this.taskPrefab,
      tasks.map((task) => [task, this.refresh, this]),
    );
  }

  protected showRows(prefab: Prefab, rows: readonly unknown[]): void {
    fillList(this.scrollview.content!, prefab, rows);
  }
}
