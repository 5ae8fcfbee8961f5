/*
 * Finds the figure and mask nodes on start and passes a tap on its own node to the controller.
 * `setCtrl` has to come before `start`, or `viewOnStart` is skipped.
 */
import type { Node } from '#engine/Node';
import type { WallItemCtrl } from '#game/castle/wall/older/WallItemCtrl';
import { BaseView } from '#main/ui/BaseView';

export class WallItemView extends BaseView {
  figure: Node | null = null;
  mask: Node | null = null;
  private ctrl: WallItemCtrl | undefined;

  setCtrl(ctrl: WallItemCtrl): void {
    this.ctrl = ctrl;
  }

  override start(): void {
    this.figure = this.getNode('MonsterSD');
    this.mask = this.getNode('mask');
    this.listen(this.node, 'touch-end', () => this.ctrl?.showMonsterDetail());
    this.ctrl?.viewOnStart();
  }

  init(_data: unknown): void {}
}
