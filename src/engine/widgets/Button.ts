import type { SpriteFrame } from '#engine/assets';
import type { Color } from '#engine/color';
import type { Node } from '#engine/Node';
import { setting } from '#engine/setting';
import type { Touch } from '#engine/Touch';
import { callAll, type Handler } from '#engine/widgets/Handler';
import { Sprite } from '#engine/widgets/Sprite';
import { Widget } from '#engine/widgets/Widget';

/** Global hooks for the press, release and cancel of any button. */
export interface ButtonFeedback {
  pressed?(button: Button, touch: Touch): void;
  released?(button: Button, touch: Touch): void;
  cancelled?(button: Button): void;
}

const PRESSED_TINT = '#c8c8c8';
const DISABLED_TINT = '#7c7c7c';

/**
 * A tappable node. Emits "click" on its node, with the button as argument. Of nested buttons, only the
 * innermost one that has an action takes the tap, even while it isn't interactable.
 */
export class Button extends Widget {
  /** Called after the button has handled a touch, for all buttons and toggles, including disabled ones. */
  static feedback: ButtonFeedback | null = null;

  /** Called with (touch, layout data). The list is read on every tap. */
  @setting clicks: Handler[] = [];
  /** How the button's sprite shows the pressed and disabled states. */
  @setting transition: 'none' | 'color' | 'sprite' = 'none';
  @setting pressedFrame: SpriteFrame | null = null;
  @setting disabledFrame: SpriteFrame | null = null;
  /** The node whose sprite changes; the button's own by default. */
  @setting target: Node | null = null;

  @setting private _interactable = true;
  private touchId: number | null = null;
  /** A finger lies on it, which the feedback shows even while it isn't interactable. */
  private isHeld = false;
  private usualFrame: SpriteFrame | null = null;
  private usualColor: Color = '#ffffff';
  private look: 'usual' | 'pressed' | 'disabled' = 'usual';

  /** If false, the button ignores taps but still blocks touches to the nodes behind it. */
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

  /** A finger on a button that disappears is never seen to lift. */
  override onDisable(): void {
    this.touchId = null;
    this.showState();
    if (this.isHeld) Button.feedback?.cancelled?.(this);
    this.isHeld = false;
  }

  onTouchStart(touch: Touch): void {
    if (this._interactable && this.touchId === null && !this.isTakenInside(touch)) {
      this.touchId = touch.id;
      this.showState();
    }
    this.isHeld = true;
    Button.feedback?.pressed?.(this, touch);
  }

  onTouchEnd(touch: Touch): void {
    this.isHeld = false;
    if (touch.id === this.touchId) {
      this.touchId = null;
      this.showState();
      this.click(touch);
    }
    Button.feedback?.released?.(this, touch);
  }

  onTouchCancel(touch: Touch): void {
    this.isHeld = false;
    if (touch.id === this.touchId) {
      this.touchId = null;
      this.showState();
    }
    Button.feedback?.cancelled?.(this);
  }

  /** Performs a click. */
  click(touch?: Touch): void {
    callAll(this.clicks, touch);
    this.node?.emit('click', this);
  }

  protected get hasAction(): boolean {
    return this.clicks.length > 0 || this.node.hasListener('click');
  }

  private isTakenInside({ path }: Touch): boolean {
    return path
      .slice(0, path.indexOf(this.node))
      .some((node) => node.getComponents(Button).some((inner) => inner.enabled && inner.hasAction));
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
