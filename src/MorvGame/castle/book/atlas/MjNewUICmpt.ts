/*
 * Lists the atlas tasks of one tab at a time. Opening asks the server for the progress first, and
 * the list is filled when the reply comes. Each row gets `refresh` as its callback, so a claim
 * redraws the rows and tab badges and then informs the panel's opener.
 */
import type { Prefab } from '#engine/assets';
import type { Node } from '#engine/Node';
import type { VirtualList } from '#engine/widgets/VirtualList';
import { type AtlasTask, MjTaskItemCmpt } from '#game/castle/book/atlas/MjTaskItemCmpt';
import { SkillSelectMgr } from '#game/modes/morv/SkillSelectMgr';
import { skillSyntheticAtlasConfig } from '#main/tables/initConfig';
import { UICmpt } from '#main/ui/UICmpt';

/** The atlas tasks: harmony cards on the first tab, ultimate cards on the second. */
export class MjNewUICmpt extends UICmpt {
  list: VirtualList;
  itemPrefab: Prefab;
  reds: Node[];

  /**
   * The open tab, compared with each task's `type`.
   */
  btnType = 1;
  /** Ready tasks first. The order is kept while the panel is open, so that a claimed task doesn't jump away. */
  private tasks: AtlasTask[] = [];

  override start(): void {
    this.list.item = this.itemPrefab;
    const atlas = SkillSelectMgr.Instance;
    atlas.task_getSyntheticAtlas(() => {
      if (!this.isValid) return;
      // Turned into 1 or 0 for the sort: a ready `b` against an unready `a` gives 1, which puts
      // `b` first.
      const isReady = ({ _id, value }: AtlasTask) => Number(atlas.getSyntheticAtlasIsWc(_id, value));
      this.tasks = skillSyntheticAtlasConfig.GetArrConfig().sort((a, b) => isReady(b) - isReady(a));
      this.list.count = this.shownTasks.length;
      this.refresh();
    });
  }

  /**
   * The type arrives as a string, hence the conversion. Tapping the open tab again keeps the
   * scroll position.
   */
  onTap(_toggle: unknown, type: string): void {
    if (Number(type) === this.btnType) return;
    this.btnType = Number(type);
    this.list.count = this.shownTasks.length;
    this.list.scrollToItem(0);
  }

  onListRender(node: Node, index: number): void {
    const row = node.getComponent(MjTaskItemCmpt)!;
    row.initParams([this.shownTasks[index], this.refresh, this]);
    row.show();
  }

  private get shownTasks(): AtlasTask[] {
    return this.tasks.filter(({ type }) => type === this.btnType);
  }

  private refresh(): void {
    if (this.isValid) {
      // Tabs count from 0 here but task types from 1, so the first badge stands for type 1.
      for (const [i, red] of this.reds.entries())
        red.active = SkillSelectMgr.Instance.getSyntheticAtlasTypeRed(i + 1);
      this.list.refresh();
    }
    // Outside the check on purpose of order: a claim's reply may come after the panel has closed,
    // and the opener is still told.
    this.fun?.call(this.target);
  }
}
