/*
 * Turns DOM events on the canvas and window into calls on `input`, with pointer positions
 * converted to world coordinates first. Key events are held back while an `EditBox` is being
 * edited.
 */
import { input } from '#engine/input';
import { screen } from '#engine/screen';
import { EditBox } from '#engine/widgets/EditBox';

/** Forwards the page's pointer and key events to the engine. */
export function listenToPage(canvas: HTMLCanvasElement): void {
  const at = (event: PointerEvent) => screen.toWorld(event.clientX, event.clientY);
  canvas.addEventListener('pointerdown', (event) => {
    // Editing ends before the engine sees the touch.
    EditBox.current?.blur();
    // Keep receiving moves when the pointer leaves the canvas.
    canvas.setPointerCapture(event.pointerId);
    const { x, y } = at(event);
    input.touchStart(event.pointerId, x, y);
  });
  canvas.addEventListener('pointermove', (event) => {
    const { x, y } = at(event);
    input.touchMove(event.pointerId, x, y);
  });
  canvas.addEventListener('pointerup', (event) => {
    const { x, y } = at(event);
    input.touchEnd(event.pointerId, x, y);
  });
  canvas.addEventListener('pointercancel', (event) => input.touchCancel(event.pointerId));
  canvas.addEventListener('contextmenu', (event) => event.preventDefault());
  // A hidden page may never get the matching `pointerup` or `keyup`.
  screen.events.on('hide', () => input.cancelAll());
  window.addEventListener('keydown', (event) => {
    // A held key repeats `keydown`, but the engine gets only the first.
    if (!event.repeat && !EditBox.current) input.keyDown(event.keyCode);
  });
  window.addEventListener('keyup', (event) => {
    if (!EditBox.current) input.keyUp(event.keyCode);
  });
}
