/*
 * Runs the magic book's page: the research button with its lock and badge, and the opening of a
 * skill's details. It holds no reference to the books, and reaches them by sending events on
 * `gameEvents`, to which the shelf and the books listen. Redraw requests come from the controller,
 * both on enable and after a level-up.
 */
import { gameEvents } from '#engine/EventBus';
import { UPGRADE_GUIDE } from '#game/castle/book/BookNode';
import type { CastleMagicCtrl } from '#game/castle/book/CastleMagicCtrl';
import { CastleSkillDetailsView } from '#game/castle/book/details/CastleSkillDetailsView';
import { MiYanLayer } from '#game/castle/book/research/MiYanLayer';
import { markSeen } from '#game/city/common/seenFlags';
import { researchVideosLeft } from '#game/city/common/waitingRewards';
import { isFeatureOpen } from '#game/city/gates/isFeatureOpen';
import { RedPointEventName, RedPointName } from '#game/redpoint/RedPointConst';
import { Core } from '#main/core/Core';
import { textByKey } from '#main/lang/textByKey';
import { Morv } from '#main/player/Morv';
import { MBaseView } from '#main/ui/MBaseView';
import { openPopup } from '#main/ui/openPopup';
import { UIID } from '#main/ui/UIID';

/** The page around the shelf. The shelf itself is the layout's `BookList`, which fills itself. */
export class CastleMagicView extends MBaseView {
  private ctrl: CastleMagicCtrl | undefined;

  setCtrl(ctrl: CastleMagicCtrl): void {
    this.ctrl = ctrl;
  }

  override onLoad(): void {
    Morv.mainUICtrl.setGuideNode(this.getNode('bottomBg/bookScroll/view')!, UPGRADE_GUIDE);
    Morv.mainUICtrl.openGuideNode(UPGRADE_GUIDE, true);
  }

  /**
   * The redraw goes through the controller and comes back to `updateListView` here. If no
   * controller is set yet, it is skipped.
   */
  override onEnable(): void {
    this.setLabelStr(this.getNode('topBg/titleBtn/Label'), textByKey('castle_book_tips_1'));
    this.updateMiYanRedPoint();
    this.ctrl?.updateListView();
    this.listen(Core.message, RedPointEventName.EquipCastleBtn, this.updateMiYanRedPoint);
    // The second argument is the pair sent by the shelf. Its unlock flag is ignored, so locked
    // books open their details too.
    this.listen(Core.message, 'OnTapMagicBook', (_event, [info]) => CastleSkillDetailsView.open(info));
  }

  override start(): void {
    this.setBtnCallBack(this, this.getNode('topBg/titleBtn')!, () => this.openResearch());
  }

  updateListView(): void {
    gameEvents.emit('UpdateBookList');
  }

  updateSingleSkill(skillId: number): void {
    gameEvents.emit('UpdateSingleSkill', skillId);
  }

  /**
   * Lock and badge never show together: a closed gate hides the badge even if videos are left.
   */
  updateMiYanRedPoint(): void {
    const isOpen = isFeatureOpen(RedPointName.MiYan);
    this.setNodeActive(this.getNode('topBg/titleBtn/lock'), !isOpen);
    this.setNodeActive(this.getNode('topBg/titleBtn/RedPoint'), isOpen && researchVideosLeft() > 0);
  }

  private openResearch(): void {
    if (!isFeatureOpen(RedPointName.MiYan)) {
      // No level opens this gate, so the toast names none.
      Core.gui.toast(textByKey('morv_common_tips_9'));
      return;
    }
    openPopup(UIID.MiYanLayer, MiYanLayer);
    // Marked only after the gate has let the player through, so a tap on the locked button doesn't
    // count as seen.
    markSeen(RedPointName.MiYan);
    this.updateMiYanRedPoint();
  }
}
