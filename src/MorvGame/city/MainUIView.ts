import { Component } from '#engine/Component';
import { MainUICtrl } from '#game/city/MainUICtrl';
import { UIBottomView } from '#game/city/UIBottomView';
import { UITopView } from '#game/city/UITopView';

/** The main hub screen, shown after login and between battles. */
export class MainUIView extends Component {
  private _ctrl: MainUICtrl | undefined;

  get ctrl(): MainUICtrl {
    this._ctrl ??= new MainUICtrl();
    return this._ctrl;
  }

  override onLoad(): void {
    const { ctrl, node } = this;
    ctrl.setView(this);
    ctrl.setCenterNode(node.getChildByName('UICenterNode')!);
    ctrl.setUITopView(node.getChildByName('UITop')!.addComponent(UITopView));
    ctrl.setUIBottomView(node.getChildByName('UIBottom')!.addComponent(UIBottomView));
  }
}
