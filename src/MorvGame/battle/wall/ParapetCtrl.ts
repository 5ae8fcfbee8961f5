/*
 * Holds the battlefield's inner rectangle, all zeros until the view measures it on load, and
 * passes it to the battle model.
 */
import { Combat } from '#game/battle/Combat';
import type { ParapetView } from '#game/battle/wall/ParapetView';

export interface WallRect {
  left: number;
  right: number;
  top: number;
  bottom: number;
}

/** The battlefield's borders. */
export class ParapetCtrl {
  readonly wallRect: WallRect = { left: 0, right: 0, top: 0, bottom: 0 };

  constructor(private readonly view: ParapetView) {}

  setWallRect(rect: WallRect): void {
    // Copied into the same object, so references to `wallRect` stay current.
    Object.assign(this.wallRect, rect);
    Combat.model.setWallRect(rect);
  }

  doDestroy(): void {
    this.view.destroy();
  }
}
