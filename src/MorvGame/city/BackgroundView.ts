import type { SpriteFrame } from '#engine/assets';
import { Component } from '#engine/Component';
import { Sprite } from '#engine/widgets/Sprite';
import { BackgroundCtrl, CITY_SKY } from '#game/city/BackgroundCtrl';

/** One full-screen picture behind everything. */
export class BackgroundView extends Component {
  private _ctrl: BackgroundCtrl | undefined;

  /** Asked for before the view is on the screen. */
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
