/*
 * Binds the nodes of the gem popup to its controller. Touches go from the buttons to the
 * controller, which writes names, pictures and button states back through the setters. onLoad
 * connects the two, and start draws, so the gem has to be handed over before start.
 */
import { showPicture } from '#game/city/cells/cellParts';
import { GemstoneRemoveCtrl } from '#game/equip/gems/GemstoneRemoveCtrl';
import { writeInQuality } from '#game/equip/gems/gemLooks';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { BaseView } from '#main/ui/BaseView';

export class GemstoneRemoveView extends BaseView {
  readonly ctrl = new GemstoneRemoveCtrl();

  override onLoad(): void {
    const { ctrl } = this;
    ctrl.setView(this);
    // The `!` marks nodes that the prefab must contain; the setters below look theirs up anew on
    // each call.
    BtnUtil.btnClick(this.getNode('SpriteSplash')!, () => ctrl.closeSelf());
    BtnUtil.btnTween(this.getNode('bg/BtnLock')!, () => ctrl.btnLockClick());
    BtnUtil.btnTween(this.getNode('bg/unUseBtn')!, () => ctrl.btnRemoveClick());
    BtnUtil.btnTween(this.getNode('bg/sureBtn')!, () => ctrl.btnSureClick());
  }

  override start(): void {
    this.ctrl.viewOnStart();
  }

  override onDestroy(): void {
    this.ctrl.doDestroy();
  }

  /**
   * A quality without an entry in the colour tables leaves the label's own colours.
   */
  setGemstoneName(name: string, quality: number): void {
    writeInQuality(this.getNode('bg/name'), name, quality);
  }

  setGemstoneDesc(text: string, quality: number): void {
    writeInQuality(this.getNode('bg/des'), text, quality);
  }

  setGemstoneIcon(path: string): void {
    showPicture(this.node, 'bg/stone', path);
  }

  /**
   * Exactly one of the two pictures shows, and both sit inside the button, so hiding the button
   * hides them as well.
   */
  setGemstoneLock(locked: boolean): void {
    this.setNodeActive(this.getNode('bg/BtnLock/lockSp'), locked);
    this.setNodeActive(this.getNode('bg/BtnLock/unLockSp'), !locked);
  }

  updateSureBtnActive(on: boolean): void {
    this.setNodeActive(this.getNode('bg/sureBtn'), on);
  }

  updateLockBtnActive(on: boolean): void {
    this.setNodeActive(this.getNode('bg/BtnLock'), on);
  }

  updateRemoveBtnActive(on: boolean): void {
    this.setNodeActive(this.getNode('bg/unUseBtn'), on);
  }
}
