import { EventBus } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import type { TouchEvent } from '#engine/NodeEvents';
import { stage } from '#engine/Stage';
import { Touch } from '#engine/Touch';
import { HoleMask } from '#engine/widgets/HoleMask';
import { Mask } from '#engine/widgets/Mask';
import { TouchBlocker } from '#engine/widgets/TouchBlocker';

const touchEvents: readonly TouchEvent[] = ['touch-start', 'touch-move', 'touch-end', 'touch-cancel'];

/**
 * Brings fingers and keys to the nodes. A touch belongs to the topmost node under it that listens to touches
 * or blocks them, and stays with it until the finger goes. Each event first runs down from the root through
 * the capture listeners, then up again from the touched node.
 */
class Input {
  /** "key-down" and "key-up" with the numeric code of the key. */
  readonly keys = new EventBus<Record<'key-down' | 'key-up', [code: number]>>();
  private readonly touches = new Map<number, Touch>();

  /** The touches that are down now. */
  get current(): readonly Touch[] {
    return [...this.touches.values()];
  }

  /** Positions count in world points. Answers the touched node. */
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

  /** A finger that leaves the screen beside the touched node has changed its mind; a hidden node can't be meant. */
  touchEnd(id: number, x: number, y: number): void {
    const touch = this.touches.get(id);
    if (!touch) return;
    this.touches.delete(id);
    move(touch, x, y);
    const { target } = touch;
    dispatch(touch, target.isLive && target.contains(x, y) ? 'touch-end' : 'touch-cancel');
  }

  /** The system has taken the finger away, such as for a call. */
  touchCancel(id: number): void {
    const touch = this.touches.get(id);
    if (!touch) return;
    this.touches.delete(id);
    dispatch(touch, 'touch-cancel');
  }

  cancelAll(): void {
    for (const id of [...this.touches.keys()]) this.touchCancel(id);
  }

  /** A parent of the touched node takes the touch over: all below it hear that the touch is cancelled. */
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

/** The way stays the same until the finger goes, so a list follows it on when the row under it is replaced. */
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

/** What lies on top at this point: children before their parent, the last child first. */
export function nodeAt(node: Node, x: number, y: number): Node | null {
  if (!node.active || (node.getComponent(Mask)?.enabled && !node.contains(x, y))) return null;
  for (let i = node.children.length - 1; i >= 0; i--) {
    const found = nodeAt(node.children[i], x, y);
    if (found) return found;
  }
  return catches(node) && node.contains(x, y) && !HoleMask.opens(node, x, y) ? node : null;
}

function catches(node: Node): boolean {
  return blocks(node) || touchEvents.some((type) => node.hasListener(type));
}

function blocks(node: Node): boolean {
  return !!node.getComponent(TouchBlocker)?.enabled;
}

export const input = new Input();
