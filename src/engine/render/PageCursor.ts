import { nodeAt } from '#engine/input';
import type { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { screen } from '#engine/screen';
import { Button } from '#engine/widgets/Button';
import { EditBox } from '#engine/widgets/EditBox';
import { TouchBlocker } from '#engine/widgets/TouchBlocker';

const THROTTLE_MS = 100;

/** Shows a mouse the hand over buttons and the caret over edit boxes. */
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

  /** Looks again soon, since the screen changed under a mouse that may rest. */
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

/** Follows the way that a touch would take. */
function cursorOver(target: Node | null): string {
  for (let node = target; node; node = node.parent) {
    if (node.getComponent(EditBox)?.enabled) return 'text';
    const button = node.getComponent(Button);
    if (button?.enabled && button.interactable) return 'pointer';
    if (node.getComponent(TouchBlocker)?.enabled) break;
  }
  return '';
}
