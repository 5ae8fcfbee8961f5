import { EventBus } from '#engine/EventBus';
import type { Point } from '#engine/Matrix';
import type { Node } from '#engine/Node';
import type { TouchEvent } from '#engine/NodeEvents';
import { stage } from '#engine/Stage';
import { Touch } from '#engine/Touch';
import { HoleMask } from '#engine/widgets/HoleMask';
import { Mask } from '#engine/widgets/Mask';
import { TouchBlocker } from '#engine/widgets/TouchBlocker';
import { TouchPasser } from '#engine/widgets/TouchPasser';

const touchEvents: readonly TouchEvent[] = ['touch-start', 'touch-move', 'touch-end', 'touch-cancel'];

/**
 * Dispatches touch and key input. A touch targets the topmost node under it that listens to or blocks
 * touches, and keeps that target until it ends. Each event is first captured from the root down, then bubbles
 * up from the target.
 */
class Input {
  /** Emits "key-down" and "key-up" with the numeric key code. */
  readonly keys = new EventBus<Record<'key-down' | 'key-up', [code: number]>>();
  /** Where the last finger lifted. */
  lastTap: Point = { x: 0, y: 0 };
  private readonly touches = new Map<number, Touch>();

  /** The active touches. */
  get current(): readonly Touch[] {
    return [...this.touches.values()];
  }

  /** Positions are in world points. Returns the touched node. */
  touchStart(id: number, x: number, y: number): Node | null {
    this.touchCancel(id);
    const target = nodeAt(stage.root, x, y);
    if (!target) return null;
    const touch = new Touch(id, x, y);
    touch.path = pathFrom(target);
    this.touches.set(id, touch);
    dispatch(touch, 'touch-start');
    return target;
  }

  touchMove(id: number, x: number, y: number): void {
    const touch = this.touches.get(id);
    if (!touch || (x === touch.x && y === touch.y)) return;
    move(touch, x, y);
    dispatch(touch, 'touch-move');
  }

  /** Emits "touch-cancel" instead if the finger lifts outside the target, or the target is no longer live. */
  touchEnd(id: number, x: number, y: number): void {
    const touch = this.touches.get(id);
    if (!touch) return;
    this.touches.delete(id);
    this.lastTap = { x, y };
    move(touch, x, y);
    const { target } = touch;
    dispatch(touch, target.isLive && target.contains(x, y) ? 'touch-end' : 'touch-cancel');
  }

  /** The system interrupted the touch, for example for a phone call. */
  touchCancel(id: number): void {
    const touch = this.touches.get(id);
    if (!touch) return;
    this.touches.delete(id);
    dispatch(touch, 'touch-cancel');
  }

  cancelAll(): void {
    for (const id of [...this.touches.keys()]) this.touchCancel(id);
  }

  /** An ancestor of the target takes over the touch; the nodes below it receive "touch-cancel". */
  take(touch: Touch, node: Node): void {
    const { path } = touch;
    const place = path.indexOf(node);
    if (place < 0) return;
    touch.path = path.slice(place);
    for (const at of path.slice(0, place)) {
      touch.currentTarget = at;
      at.emitCapture('touch-cancel', touch);
      at.emit('touch-cancel', touch);
    }
  }

  keyDown(code: number): void {
    this.keys.emit('key-down', code);
  }

  keyUp(code: number): void {
    this.keys.emit('key-up', code);
  }
}

function move(touch: Touch, x: number, y: number): void {
  touch.deltaX = x - touch.x;
  touch.deltaY = y - touch.y;
  touch.x = x;
  touch.y = y;
}

function pathFrom(target: Node): Node[] {
  const path: Node[] = [];
  for (let node: Node | null = target; node; node = node.parent) path.push(node);
  return path;
}

/** The path is fixed at touch start, so a list keeps scrolling when the row under the finger is recycled. */
function dispatch(touch: Touch, type: TouchEvent): void {
  const { path } = touch;
  touch.stopped = false;
  for (let i = path.length - 1; i >= 0 && !touch.stopped; i--) {
    touch.currentTarget = path[i];
    path[i].emitCapture(type, touch);
  }
  for (let i = 0; i < path.length && !touch.stopped; i++) {
    touch.currentTarget = path[i];
    path[i].emit(type, touch);
    if (blocks(path[i])) return;
  }
}

/** Hit test: children before their parent, the last child first. */
export function nodeAt(node: Node, x: number, y: number): Node | null {
  if (!node.active || node.getComponent(TouchPasser)?.isPassing) return null;
  if (node.getComponent(Mask)?.enabled && !node.contains(x, y)) return null;
  for (let i = node.children.length - 1; i >= 0; i--) {
    const found = nodeAt(node.children[i], x, y);
    if (found) return found;
  }
  return catches(node) && node.contains(x, y) && !HoleMask.opens(node, x, y) ? node : null;
}

/** Whether the node stops a touch, because it listens to touches or blocks them. */
export function catches(node: Node): boolean {
  return blocks(node) || touchEvents.some((type) => node.hasListener(type));
}

function blocks(node: Node): boolean {
  return !!node.getComponent(TouchBlocker)?.enabled;
}

export const input = new Input();
