/*
 * Draws an avatar cell on its node and owns the controller that decides what to draw: start passes
 * control to it, and it calls back the show methods here.
 */
import { showPicture } from '#game/city/cells/cellParts';
import { HeadIconCtrl } from '#game/city/cells/HeadIconCtrl';
import { BaseView } from '#main/ui/BaseView';

export class HeadIconView extends BaseView {
  readonly ctrl = new HeadIconCtrl(this);

  override start(): void {
    this.ctrl.viewOnStart();
  }

  showHeadIcon(path: string): void {
    showPicture(this.node, 'head_icon', path);
  }

  showHeadKuang(path: string): void {
    showPicture(this.node, 'headKuang', path);
  }

  showGouMask(show: boolean): void {
    this.setNodeActive(this.getNode('Mask'), show);
  }
}
