import type { SpriteFrame } from '#engine/assets';
import type { Handler } from '#engine/Handler';
import type { Node } from '#engine/Node';
import { setting } from '#engine/setting';
import { Widget } from '#engine/Widget';

/** What every button of the game does beside its own look when a finger comes and goes. */
export interface ButtonFeedback {
  pressed?(button: Button): void;
  released?(button: Button): void;
  cancelled?(button: Button): void;
}

/** Something to tap. */
export class Button extends Widget {
  /** Runs after the button's own work on every touch, for all buttons and toggles. */
  static feedback: ButtonFeedback | null = null;

  /** Called with (touch, text of the layout); read at every tap. */
  @setting clicks: Handler[] = [];
  /** How the button answers to a finger. */
  @setting transition: 'none' | 'scale' | 'color' | 'sprite' = 'scale';
  @setting pressedFrame: SpriteFrame | null = null;
  @setting disabledFrame: SpriteFrame | null = null;
  /** The node that changes its look; the button's own by default. */
  @setting target: Node | null = null;

  private _interactable = true;

  /** Off: grey and deaf. */
  @setting
  get interactable(): boolean {
    return this._interactable;
  }
  set interactable(value: boolean) {
    this._interactable = value;
  }
}
