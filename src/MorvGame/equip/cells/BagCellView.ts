import { Sprite } from '#engine/widgets/Sprite';
import { FIRST_FINE_QUALITY, showIcon } from '#game/city/cells/cellParts';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { BaseView } from '#main/ui/BaseView';

/** What the cells of pieces and gems have in common. Pictures are paths in "PropIcon". */
export abstract class BagCellView extends BaseView {
  private isHidden = false;
  private takesClicks = false;

  get isSelected(): boolean {
    return !!this.getNode('choose')?.active;
  }

  setSelected(on: boolean): void {
    this.show('choose', on);
  }

  setIsUse(on: boolean): void {
    this.show('use', on);
  }

  /** Shows the sparkles of a quality; there are none below quality 4. */
  setPtx(quality: number): void {
    const wanted = `tx_effect${quality - FIRST_FINE_QUALITY + 1}`;
    for (const child of this.node.children) {
      if (child.name.startsWith('tx_effect')) child.active = child.name === wanted;
    }
  }

  /** Shows the cell again only if it hid itself, so that its owner can keep it hidden. */
  hideByNoCount(hide: boolean): void {
    if (hide === this.isHidden) return;
    this.isHidden = hide;
    this.node.active = !hide;
  }

  /** Binds the click once, however often the cell is redrawn. A scaled cell has no press animation. */
  bindClick(onClick: () => void): void {
    if (this.takesClicks) return;
    this.unbindTouches();
    this.takesClicks = true;
    if (this.node.scaleX === 1) BtnUtil.btnTween(this.node, onClick);
    else BtnUtil.btnClick(this.node, onClick);
  }

  unbindTouches(): void {
    this.takesClicks = false;
    BtnUtil.clearEvent(this.node);
  }

  doDestroy(removeFromParent = true): void {
    if (!this.isValid) return;
    const { node } = this;
    this.unbindTouches();
    this.hideByNoCount(false);
    BtnUtil.clearEvent(this.getNode('BtnLock')!);
    this.destroy();
    if (removeFromParent) node.destroy();
  }

  /** A tap on the lock isn't a tap on the cell. */
  protected bindLock(bind: typeof BtnUtil.btnClick, onTap: () => void): void {
    const lock = this.getNode('BtnLock')!;
    bind(lock, onTap);
    for (const type of ['touch-start', 'touch-end', 'touch-cancel'] as const)
      lock.on(type, (touch) => touch.stop());
  }

  protected showLockButton(visible: boolean, locked: boolean): void {
    this.show('BtnLock', visible);
    this.show('BtnLock/lockSp', locked);
    this.show('BtnLock/unLockSp', !locked);
  }

  protected showCount(labelPath: string, count: number): void {
    this.setLabelStr(this.getNode(labelPath), count > 0 ? count : '');
    this.show(`${labelPath}Bg`, count > 0);
  }

  protected showPicture(path: string, picture: string): void {
    showIcon((path ? this.getNode(path) : this.node)?.getComponent(Sprite), picture);
  }

  protected show(path: string, on: boolean): void {
    this.setNodeActive(this.getNode(path), on);
  }
}
