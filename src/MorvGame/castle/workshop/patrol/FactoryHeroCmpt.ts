import type { FrameAnimation } from '#engine/motion/FrameAnimation';
import { UICell } from '#main/ui/UICell';

/** A guard who marches on the patrol screen. */
export class FactoryHeroCmpt extends UICell {
  declare _params: string;
  heroAnimation: FrameAnimation;

  // Nothing calls the members below

  get heroId(): string {
    return this._params;
  }
}
