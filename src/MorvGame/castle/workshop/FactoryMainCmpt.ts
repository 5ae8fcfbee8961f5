/*
 * Draws one cell per building from FactoryMgr's `studioTables`, in the manager's order, and
 * rebuilds the whole list whenever the workshop's state or the day changes. Cells are thrown away
 * on a redraw, so `shownLevels` carries what the player last saw from one redraw to the next and
 * decides which cell fades in or celebrates. The collect button asks the manager to empty the
 * stores and redraws once the answer is in.
 */
import type { Prefab } from '#engine/assets';
import { gameEvents } from '#engine/EventBus';
import type { FrameAnimation } from '#engine/motion/FrameAnimation';
import type { Node } from '#engine/Node';
import type { ScrollView } from '#engine/widgets/ScrollView';
import { FadeInTurn } from '#game/castle/FadeInTurn';
import { listenForHand } from '#game/castle/workshop/actions';
import { FactoryItemCmpt } from '#game/castle/workshop/FactoryItemCmpt';
import { FactoryMgr } from '#game/castle/workshop/FactoryMgr';
import { Core } from '#main/core/Core';
import { Utils } from '#main/core/util/Utils';
import { lang } from '#main/lang/Language';
import { SPlayer } from '#main/player/SPlayer';
import { ExcelMPlayerTitle } from '#main/tables/hero/ExcelMPlayerTitle';
import { TitlePrivilege } from '#main/tables/hero/ExcelMPlayerTitleExcelData';
import { UICell } from '#main/ui/UICell';

const ScrollEnd = { top: 1, bottom: 2 } as const;

/** The workshop tab of the castle page: one cell for each building that is unlocked or can be. */
export class FactoryMainCmpt extends UICell {
  sorBox: ScrollView;
  list: Node;
  FactoryItemPrefab: Prefab;
  onekeyBtn: Node;
  shoushi: FrameAnimation;

  /** The level at which each building was last drawn. */
  private readonly shownLevels = new Map<string, number>();

  override onEnable(): void {
    this.listen(gameEvents, 'FACTORY_SHOW', this.show);
    this.listen(gameEvents, 'FACTORY_SHOW_RED', this.showOneKey);
    this.listen(gameEvents, 'newDay', this.show);
    this.listen(gameEvents, 'MainTaskUpdatePostion', this.scrollTo);
    listenForHand(this, this.shoushi);
    this.show();
  }

  override start(): void {
    if (FactoryMgr.Instance.canUnlockPatrol()) FactoryMgr.Instance.unlockPatrol();
  }

  show(): void {
    this.showOneKey();
    this.list.destroyAllChildren();
    for (const table of FactoryMgr.Instance.studioTables) {
      if (!table.upId && !table.canUnlock()) continue;
      const cell = this.FactoryItemPrefab.create().getComponent(FactoryItemCmpt)!;
      cell.initParams(table);
      this.list.addChild(cell.node);
      const before = this.shownLevels.get(table.id);
      // A locked building counts as level 0, so unlocking it also celebrates: drawn at 0, then at
      // 1, and 1 > 0.
      const level = table.upId ? table.getLevel() : 0;
      // Only a building's first cell fades in; otherwise each refresh would replay the fade for
      // the whole list.
      if (before === undefined) cell.node.addComponent(FadeInTurn);
      else if (level > before) cell.house.celebrate();
      this.shownLevels.set(table.id, level);
    }
  }

  onOneKey(): void {
    FactoryMgr.Instance.pickAll((hasRewards) => {
      if (!hasRewards) Core.gui.toast(lang.format('myjl'));
      // The answer may come after the tab was destroyed; the event below still goes out, so other
      // listeners update.
      if (this.isValid) this.show();
      gameEvents.emit('FACTORY_SHOW_RED');
    });
  }

  private showOneKey(): void {
    this.onekeyBtn.active = hasOneKeyTitle();
    const hasRewards = FactoryMgr.Instance.studioTables.some((table) => table.canReward());
    Utils.setGray(this.onekeyBtn, !hasRewards);
  }

  private scrollTo(end: number): void {
    if (end === ScrollEnd.top) this.sorBox.scrollToTop(1);
    else if (end === ScrollEnd.bottom) this.sorBox.scrollToBottom(1);
  }
}

function hasOneKeyTitle(): boolean {
  // Titles compare by number, and both sides fall back to 1: with no such row and no title, 1 >= 1
  // shows the button.
  const needed = ExcelMPlayerTitle.Inst.getDataByPrivilege(TitlePrivilege.OneKeyPatrol, 1)?.id ?? 1;
  return (SPlayer.Inst.playerInfo.global.PlayerTitle ?? 1) >= Number(needed);
}
