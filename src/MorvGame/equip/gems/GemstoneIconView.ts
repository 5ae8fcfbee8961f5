import { BagCellView } from '#game/equip/cells/BagCellView';
import { GemstoneIconCtrl } from '#game/equip/gems/GemstoneIconCtrl';
import { BtnUtil } from '#main/core/view/BtnUtil';

/** The view of a gem, on "Common/GemstoneItem". Give its controller a mode and a model. */
export class GemstoneIconView extends BagCellView {
  readonly ctrl = new GemstoneIconCtrl();

  override onLoad(): void {
    this.bindLock(BtnUtil.btnTween, () => this.ctrl.btnLockClick());
    this.ctrl.setView(this);
    this.ctrl.viewOnLoad();
  }

  override start(): void {
    this.ctrl.viewOnStart();
  }

  override onDestroy(): void {
    this.ctrl.viewOnDestroy();
  }

  setQuality(path: string): void {
    this.showPicture('', path);
  }

  setIcon(path: string): void {
    this.showPicture('icon', path);
  }

  setPart(path: string): void {
    this.showPicture('posBg/pos', path);
  }

  setFamily(path: string): void {
    this.showPicture('family', path);
  }

  setPosIcon(on: boolean): void {
    this.show('posBg', on);
  }

  setCount(count: number): void {
    this.showCount('count', count);
  }

  setIsLock(on: boolean): void {
    this.show('lock', on);
  }

  /** Shows the lock button in place of the lock mark; undefined hides it. */
  setGemstoneLock(locked: boolean | undefined): void {
    this.showLockButton(locked !== undefined, !!locked);
    if (locked !== undefined) this.setIsLock(false);
  }

  checkShowRedPoint(on: boolean): void {
    this.show('arrow', on);
  }

  // Nothing calls the members below

  /** Darkens the gem while it is not `available`. */
  updateMask(available: boolean): void {
    this.show('mask', !available);
  }
}
