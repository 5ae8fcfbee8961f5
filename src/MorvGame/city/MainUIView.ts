/*
 * Hands the hub screen's child nodes and views to a single MainUICtrl on load, then forwards each
 * enable and update to it. The children are found by name and asserted to exist.
 */
import { Component } from '#engine/Component';
import { MainUICtrl } from '#game/city/MainUICtrl';
import { MapView } from '#game/city/map/MapView';
import { UIBottomView } from '#game/city/UIBottomView';
import { UITopView } from '#game/city/UITopView';

const GUIDE_NODES = { Guide01: '3001', Guide02: '3002', Guide06: '40021' };

/** The main hub screen, shown after login and between battles. */
export class MainUIView extends Component {
  private _ctrl: MainUICtrl | undefined;

  /**
   * Creates the controller on first access and returns that same instance afterwards.
   */
  get ctrl(): MainUICtrl {
    this._ctrl ??= new MainUICtrl();
    return this._ctrl;
  }

  override onLoad(): void {
    const { ctrl } = this;
    const child = (name: string) => this.node.getChildByName(name)!;
    ctrl.setView(this);
    ctrl.setUITopView(child('UITop').addComponent(UITopView));
    ctrl.setUIBottomView(child('UIBottom').addComponent(UIBottomView));
    ctrl.setMapCtrl(child('Map').addComponent(MapView).ctrl);
    ctrl.setCenterNode(child('UICenterNode'));
    for (const [name, guideId] of Object.entries(GUIDE_NODES)) ctrl.setGuideNode(child(name), guideId);
    // Comes last, once the controller has been given its views, map controller, centre node and
    // guide nodes.
    ctrl.viewOnLoaded();
  }

  override onEnable(): void {
    this.ctrl.viewOnEnable();
  }

  override update(): void {
    this.ctrl.viewOnUpdate();
  }
}
