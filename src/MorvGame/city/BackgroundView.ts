import type { SpriteFrame } from '#engine/assets';
import { Component } from '#engine/Component';
import { Sprite } from '#engine/widgets/Sprite';
import { BackgroundCtrl, CITY_SKY } from '#game/city/BackgroundCtrl';

/** The full-screen background image. */
export class BackgroundView extends Component {
  private _ctrl: BackgroundCtrl | undefined;

  /** Created lazily, because it is accessed before the view is on screen. */
  get ctrl(): BackgroundCtrl {
    if (!this._ctrl) {
      this._ctrl = new BackgroundCtrl();
      this._ctrl.setView(this);
    }
    return this._ctrl;
  }

  setBackground(frame: SpriteFrame): void {
    this.getComponent(Sprite)!.frame = frame;
    this.node.getChildByName('City')!.active = frame.path === CITY_SKY;
  }
}
