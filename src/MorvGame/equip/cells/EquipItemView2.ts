import { BagCellView } from '#game/equip/cells/BagCellView';
import { EquipItemCtrl } from '#game/equip/cells/EquipItemCtrl';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { textByKey } from '#main/lang/textByKey';

/** The view of a piece, on "Common/EquipItem". Give its controller a mode and a model. */
export class EquipItemView2 extends BagCellView {
  ctrl = new EquipItemCtrl();

  override onLoad(): void {
    this.bindLock(BtnUtil.btnClick, () => this.ctrl.lockEquip());
    this.ctrl.setView(this);
    this.ctrl.viewOnLoaded();
  }

  override start(): void {
    this.ctrl.viewOnStart();
  }

  override onDestroy(): void {
    this.ctrl.viewOnDestroy();
  }

  setIcon(path: string): void {
    this.showPicture('Item/Frame', path);
  }

  setQuality(path: string): void {
    this.showPicture('Item/quality', path);
  }

  setPart(path: string): void {
    this.showPicture('Item/posBg/pos', path);
    this.show('Item/posBg', true);
  }

  setCount(count: number): void {
    this.showCount('Item/count', count);
  }

  updateEquipGrade(grade: number): void {
    this.setLabelStr(this.getNode('Item/grade'), textByKey('label_grade', grade));
  }

  /** Shows the lock only while the piece is locked. */
  setEquipLock(locked: boolean): void {
    this.showLockButton(locked, true);
  }

  /** Shows the lock, open or closed. */
  updateLock(locked: boolean): void {
    this.showLockButton(!this.ctrl.isShowNow, locked);
  }

  updateArrow(on: boolean): void {
    this.show('arrow', on);
  }

  // Nothing calls the members below

  setCtrl(ctrl: EquipItemCtrl): void {
    this.ctrl = ctrl;
  }

  updateRedPoint(on: boolean): void {
    this.show('RedPoint', on);
  }
}
