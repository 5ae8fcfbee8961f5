import type { SpriteFrame } from '#engine/assets';
import type { Color } from '#engine/color';
import type { Node } from '#engine/Node';
import { setting } from '#engine/setting';
import type { Touch } from '#engine/Touch';
import { callAll, type Handler } from '#engine/widgets/Handler';
import { Sprite } from '#engine/widgets/Sprite';
import { Widget } from '#engine/widgets/Widget';

/** What every button of the game does beside its own work when a finger comes and goes. */
export interface ButtonFeedback {
  pressed?(button: Button, touch: Touch): void;
  released?(button: Button, touch: Touch): void;
  cancelled?(button: Button, touch: Touch): void;
}

const PRESSED_TINT = '#c8c8c8';
const DISABLED_TINT = '#7c7c7c';

/** Something to tap. Emits "click" on its node, with the button. */
export class Button extends Widget {
  /** Told after the button's own work on every touch, for all buttons and toggles, disabled ones too. */
  static feedback: ButtonFeedback | null = null;

  /** Called with (touch, text of the layout); read at every tap. */
  @setting clicks: Handler[] = [];
  /** How the button's picture answers to a finger, and shows that the button is switched off. */
  @setting transition: 'none' | 'color' | 'sprite' = 'none';
  @setting pressedFrame: SpriteFrame | null = null;
  @setting disabledFrame: SpriteFrame | null = null;
  /** The node whose picture changes; the button's own by default. */
  @setting target: Node | null = null;

  @setting private _interactable = true;
  private touchId: number | null = null;
  private usualFrame: SpriteFrame | null = null;
  private usualColor: Color = '#ffffff';
  private look: 'usual' | 'pressed' | 'disabled' = 'usual';

  /** Off: deaf, but still in the way of what lies below. */
  get interactable(): boolean {
    return this._interactable;
  }
  set interactable(value: boolean) {
    if (value === this._interactable) return;
    this._interactable = value;
    if (!value) this.touchId = null;
    this.showState();
  }

  get isPressed(): boolean {
    return this.touchId !== null;
  }

  override onEnable(): void {
    this.listen(this.node, 'touch-start', this.onTouchStart);
    this.listen(this.node, 'touch-end', this.onTouchEnd);
    this.listen(this.node, 'touch-cancel', this.onTouchCancel);
    this.showState();
  }

  override onDisable(): void {
    this.touchId = null;
    this.showState();
  }

  onTouchStart(touch: Touch): void {
    if (this._interactable && this.touchId === null) {
      this.touchId = touch.id;
      this.showState();
    }
    Button.feedback?.pressed?.(this, touch);
  }

  onTouchEnd(touch: Touch): void {
    if (touch.id === this.touchId) {
      this.touchId = null;
      this.showState();
      this.click(touch);
    }
    Button.feedback?.released?.(this, touch);
  }

  onTouchCancel(touch: Touch): void {
    if (touch.id === this.touchId) {
      this.touchId = null;
      this.showState();
    }
    Button.feedback?.cancelled?.(this, touch);
  }

  /** What a tap does. */
  click(touch?: Touch): void {
    callAll(this.clicks, touch);
    this.node?.emit('click', this);
  }

  private showState(): void {
    const look = this._interactable ? (this.isPressed ? 'pressed' : 'usual') : 'disabled';
    if (look === this.look) return;
    const sprite = (this.target ?? this.node)?.getComponent(Sprite);
    if (this.look === 'usual' && sprite) {
      this.usualFrame = sprite.frame;
      this.usualColor = sprite.color;
    }
    this.look = look;
    if (!sprite || this.transition === 'none') return;
    if (this.transition === 'color') {
      sprite.color = { usual: this.usualColor, pressed: PRESSED_TINT, disabled: DISABLED_TINT }[look];
    } else {
      const frames = { usual: null, pressed: this.pressedFrame, disabled: this.disabledFrame };
      sprite.frame = frames[look] ?? this.usualFrame;
    }
  }
}
