import { Component } from '#engine/Component';
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import type { Touch } from '#engine/Touch';
import type { VirtualList } from '#engine/widgets/VirtualList';
import { boxesWait } from '#game/city/common/waitingRewards';
import { LevelListView } from '#game/city/levels/LevelListView';
import { LevelWidgetView } from '#game/city/levels/LevelWidgetView';
import { currentLevel, listedLevels } from '#game/city/levels/progress';
import { highestPassedLevel } from '#main/player/progress/highestPassedLevel';

const TURN_SECONDS = 0.5;

/** The paged list of campaign levels. Page 0 shows level 1. */
export class LevelListPage extends Component {
  list: VirtualList;
  /** Hidden while an arrow turns the page. */
  effects: Node[] = [];
  dataCount = 0;

  override onEnable(): void {
    this.listen(gameEvents, 'OnLevelListPageAdd', this.showNextFightView);
  }

  /** The list opens at the player's place instead of racing there through all the pages before it. */
  override start(): void {
    this.dataCount = this.list.count = this.getLevel();
    this.list.scrollToPage(nextStop() - 1, 0);
    this.onListPageChange(this.list.currentPage);
  }

  getLevel(): number {
    return listedLevels();
  }

  /** Also draws the visible pages again. */
  updateListItemCount(): void {
    this.dataCount = this.list.count = this.getLevel();
    this.onListPageChange(this.list.currentPage);
  }

  showNextFightView(): void {
    this.updateListItemCount();
    this.turnTo(nextStop());
  }

  turnTo(level: number): void {
    this.list.scrollToPage(level - 1, TURN_SECONDS);
  }

  onListRender(node: Node, index: number): void {
    const view = node.getComponent(LevelWidgetView)!;
    view.ctrl.setLevelId(index + 1);
    view.onInit();
    if (index === this.list.currentPage) this.onListPageChange(index);
  }

  /** A page that is still out of view has no widget yet; rendering it reports the change again. */
  onListPageChange(pageIndex: number): void {
    const widget = this.list.itemAt(pageIndex)?.getComponent(LevelWidgetView)?.ctrl;
    this.getComponent(LevelListView)!.onPageChange(pageIndex, this.dataCount, widget);
  }

  /** `step` is "-1" for the left arrow and "1" for the right one. */
  btnEvent(_touch: Touch, step: string): void {
    for (const effect of this.effects) effect.active = false;
    this.list.scrollToPage(this.list.currentPage + Number(step), TURN_SECONDS);
    this.unschedule(this.showEffects);
    this.scheduleOnce(this.showEffects, TURN_SECONDS);
  }

  private showEffects(): void {
    for (const effect of this.effects) effect.active = true;
  }
}

/** The last level won, as long as it has boxes to open. */
function nextStop(): number {
  const won = highestPassedLevel();
  return boxesWait(won) ? won : currentLevel();
}
