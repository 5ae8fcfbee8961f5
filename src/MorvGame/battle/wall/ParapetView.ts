import { Component } from '#engine/Component';
import { ParapetCtrl } from '#game/battle/wall/ParapetCtrl';

/** From a border's centre line to its inner face. */
export const PARAPET_INSET = 32;

/** Measures the rectangle between the four borders. */
export class ParapetView extends Component {
  readonly ctrl = new ParapetCtrl(this);

  override onLoad(): void {
    const border = (name: string) => this.node.getChildByName(name)!;
    this.ctrl.setWallRect({
      left: border('WallLeft').x + PARAPET_INSET,
      right: border('WallRight').x - PARAPET_INSET,
      top: border('WallTop').y - PARAPET_INSET,
      bottom: border('WallBottom').y + PARAPET_INSET,
    });
  }
}
