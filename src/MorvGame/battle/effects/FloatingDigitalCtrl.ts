/*
 * Keeps one floating text's data from setData until the view loads, then passes it on and starts
 * the clip, whose end disposes of the view.
 */
import type { Color } from '#engine/color';
import type { Point } from '#engine/Matrix';
import { FloatColor } from '#game/battle/effects/FloatColor';
import type { FloatingDigitalView } from '#game/battle/effects/FloatingDigitalView';

/** One floating number or word. */
export class FloatingDigitalCtrl {
  private readonly _position: Point = { x: 0, y: 0 };
  private _value = '';
  private _crit = false;
  private _color: Color = FloatColor.white;
  private _isDigital = true;

  constructor(private readonly _view: FloatingDigitalView) {}

  /** The position is in world space. */
  setData(x: number, y: number, value: string, crit: boolean, color: Color, isDigital = true): void {
    this._position.x = x;
    this._position.y = y;
    this._value = value;
    this._crit = crit;
    this._color = color;
    this._isDigital = isDigital;
  }

  /**
   * Runs once, from the view's onLoad, so setData has to come before the node is activated.
   */
  viewOnLoaded(): void {
    this._view.setPosition(this._position);
    this._view.setData(this._value, this._color, this._isDigital);
    // A crit in another colour, such as the wall's default red, plays floatingDigitalCrit without
    // the word.
    this._view.play(this._crit, this._color === FloatColor.yellow);
  }

  animationFinished(): void {
    this._view.doDestroy();
  }
}
