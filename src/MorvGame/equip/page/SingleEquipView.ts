/*
 * Draws one equipment slot and forwards messages and taps to its controller, which decides what to
 * show. The controller is joined in the constructor, so a slot can be given its type and piece
 * before the node starts. `start` then attaches the tap and draws everything for the first time,
 * and later updates come through the messages.
 */
import { Sprite } from '#engine/widgets/Sprite';
import { pulse } from '#game/equip/page/pulse';
import { SingleEquipCtrl } from '#game/equip/page/SingleEquipCtrl';
import { SocketRow } from '#game/equip/page/SocketRow';
import { Core } from '#main/core/Core';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { textByKey } from '#main/lang/textByKey';
import { BaseView } from '#main/ui/BaseView';
import { RES } from '#main/ui/RES';

/** One worn slot: frame, icon, level, grade, gems and badge. */
export class SingleEquipView extends BaseView {
  readonly ctrl = new SingleEquipCtrl();

  constructor() {
    super();
    this.ctrl.setView(this);
  }

  /**
   * `SocketRow` keeps nothing but the node, so making one for each use loses no state.
   */
  get sockets(): SocketRow {
    return new SocketRow(this.getNode('Gemstone')!);
  }

  override onEnable(): void {
    const { ctrl } = this;
    // The two gem messages are not filtered by slot, so each listening view redraws its gems. The
    // messages below carry uids, a slot or a gem id, and the controller ignores those that don't
    // concern it.
    this.listen(Core.message, 'MosaicGemstoneChanged', () => ctrl.updateQualityAndGemstones());
    this.listen(Core.message, 'gem_list', () => ctrl.updateQualityAndGemstones());
    this.listen(Core.message, 'UpdateEquip', (_event, uids) => ctrl.onPiecesChanged(uids));
    this.listen(Core.message, 'QualityChanged', (_event, { equipType }) => ctrl.onQualityChanged(equipType));
    this.listen(Core.message, 'Protocol_10161', (_event, { gemstoneId }) => ctrl.onLegacyInlay(gemstoneId));
    this.listen(Core.message, 'Protocol_10176', (_event, { gemstoneId }) => ctrl.onLegacyRemoval(gemstoneId));
    // Badge conditions can change while the slot is hidden, so they are checked again at each
    // enable.
    ctrl.updateRedPoint();
  }

  override start(): void {
    // The view type is read once here. Call `setViewType` before the node starts, because a later
    // switch to a type with gems adds no tap handler.
    if (this.ctrl.opensPopup) BtnUtil.btnClick(this.node, () => this.ctrl.beingClicked());
    this.ctrl.viewStart();
  }

  /**
   * Releases the piece, which would otherwise keep its listeners and call a destroyed view.
   */
  override onDestroy(): void {
    this.ctrl.viewOnDestroy();
  }

  /** Pictures are paths in "PropIcon". */
  updateEquipQuality(path: string): void {
    RES.loadImgAsyncIcon(path, this.getNode('Item/quality')!.getComponent(Sprite));
  }

  /**
   * The two kinds of picture need different scales to fit the same frame.
   */
  updateEquipIcon(path: string, isSkillIcon: boolean): void {
    const icon = this.getNode('Item/Frame')!;
    icon.setScale(isSkillIcon ? 0.72 : 0.65);
    RES.loadImgAsyncIcon(path, icon.getComponent(Sprite));
  }

  updateEquipLevel(level: number): void {
    this.setLabelStr(this.getNode('Item/Level'), textByKey('castle_book_tips_20', level));
  }

  updateEquipGrade(grade: number): void {
    this.setLabelStr(this.getNode('Item/grade'), textByKey('label_grade', grade));
  }

  updateLockBtnActive(visible: boolean): void {
    this.setNodeActive(this.getNode('BtnLock'), visible);
  }

  /**
   * Locked and unlocked are two separate nodes, so both are set to keep exactly one active.
   */
  updateLock(locked: boolean): void {
    this.setNodeActive(this.getNode('BtnLock/lockSp'), locked);
    this.setNodeActive(this.getNode('BtnLock/unLockSp'), !locked);
  }

  hideGemstones(): void {
    this.setNodeActive(this.getNode('Gemstone'), false);
  }

  inlaySuccess(): void {
    pulse(this.node);
  }

  updateRedPoint(visible: boolean): void {
    this.setNodeActive(this.getNode('RedPoint'), visible);
  }

  doDestroy(): void {
    this.destroy();
  }

  // Nothing calls the members below

  updateArrow(visible: boolean): void {
    this.setNodeActive(this.getNode('arrow'), visible);
  }
}
