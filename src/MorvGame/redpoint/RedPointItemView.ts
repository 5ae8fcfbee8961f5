import { Component } from '#engine/Component';
import { Label } from '#engine/widgets/Label';
import { RedPointItemCtrl } from '#game/redpoint/RedPointItemCtrl';

/** A badge of the tree. It is added to a button's child "RedPoint". */
export class RedPointItemView extends Component {
  readonly ctrl = new RedPointItemCtrl(this);
  private _num: Label | null | undefined;

  override onLoad(): void {
    this._num = this.node.getChildByName('Number')?.getComponent(Label);
    this.showNumber(0);
    this.ctrl.viewOnLoad();
  }

  /** Unlike `onDestroy`, this also runs for a badge that was never shown and so never loaded. */
  override destroy(): void {
    if (!this.isValid) return;
    super.destroy();
    this.ctrl.doDestroy();
  }

  showNumber(count: number): void {
    if (!this._num) return;
    this._num.node.active = count > 0;
    this._num.string = count > 0 ? String(count) : '';
  }

  show(visible: boolean): void {
    this.node.active = visible;
  }

  doDestroy(): void {
    this.destroy();
  }
}
