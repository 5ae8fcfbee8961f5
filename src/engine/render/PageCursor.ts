import { nodeAt } from '#engine/input';
import type { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { screen } from '#engine/screen';
import { Button } from '#engine/widgets/Button';
import { EditBox } from '#engine/widgets/EditBox';
import { TouchBlocker } from '#engine/widgets/TouchBlocker';

const THROTTLE_MS = 100;

/** Sets the mouse cursor: a hand over buttons, a caret over edit boxes. */
export class PageCursor {
  private mouse: PointerEvent | null = null;
  private isDue = false;

  constructor(private readonly canvas: HTMLCanvasElement) {
    canvas.addEventListener('pointermove', (event) => {
      this.mouse = event.pointerType === 'mouse' ? event : null;
      this.show();
    });
    canvas.addEventListener('pointerleave', () => (this.mouse = null));
  }

  /** Schedules another check, since the screen may change under a stationary mouse. */
  refresh(): void {
    if (!this.mouse || this.isDue) return;
    this.isDue = true;
    setTimeout(() => {
      this.isDue = false;
      this.show();
    }, THROTTLE_MS);
  }

  private show(): void {
    if (!this.mouse) return;
    const { x, y } = screen.toWorld(this.mouse.clientX, this.mouse.clientY);
    this.canvas.style.cursor = cursorOver(nodeAt(stage.root, x, y));
  }
}

/** Follows the same path as a touch would. */
function cursorOver(target: Node | null): string {
  for (let node = target; node; node = node.parent) {
    if (node.getComponent(EditBox)?.enabled) return 'text';
    const button = node.getComponent(Button);
    if (button?.enabled && button.interactable) return 'pointer';
    if (node.getComponent(TouchBlocker)?.enabled) break;
  }
  return '';
}
