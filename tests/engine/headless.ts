import { expect } from 'vitest';
import { input } from '#engine/input';
import { Tween } from '#engine/motion/Tween';
import type { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { EditBox } from '#engine/widgets/EditBox';
import { Label } from '#engine/widgets/Label';
import { RichText } from '#engine/widgets/RichText';

const FRAME = 1 / 60;

/** Runs frames for so many seconds of game time. */
export function run(seconds: number, frame = FRAME): void {
  for (let left = seconds; left > 1e-9; left -= frame) stage.step(Math.min(frame, left));
}

/** Runs a number of frames. */
export function frames(count = 1): void {
  for (let i = 0; i < count; i++) stage.step(FRAME);
}

/** Waits for loads and replies that are on their way, with a frame in between, until `done` holds. */
export async function until(done: () => unknown, tries = 200): Promise<void> {
  for (let i = 0; i < tries; i++) {
    if (done()) return;
    for (let turn = 0; turn < 10; turn++) await Promise.resolve();
    stage.step(FRAME);
  }
  throw new Error(`Still not true after ${tries} frames: ${done}`);
}

/** A node by its path below the stage or another node; the first name may stand anywhere. */
export function find(path: string, from: Node = stage.root): Node {
  const [first, ...rest] = path.split('/');
  const start = from.find(first);
  const node = start && rest.length ? start.getChildByPath(rest.join('/')) : start;
  if (!node) throw new Error(`There is no "${path}" below "${from.name}"`);
  return node;
}

/** Puts a finger on the middle of a node and takes it away. What lies on top gets the touch, as for players. */
export function tap(target: Node | string): void {
  const node = typeof target === 'string' ? find(target) : target;
  stage.settle();
  const { x, y } = middle(node);
  const touched = input.touchStart(1, x, y);
  const reached = touched && (touched === node || touched.isChildOf(node) || node.isChildOf(touched));
  if (!reached) {
    input.touchCancel(1);
    throw new Error(`A tap on "${node.name}" reaches ${touched ? `"${touched.name}"` : 'nothing'}`);
  }
  input.touchEnd(1, x, y);
}

/** Pulls a finger from the middle of a node, in steps of one frame. */
export function drag(target: Node | string, dx: number, dy: number, steps = 10): void {
  const node = typeof target === 'string' ? find(target) : target;
  const { x, y } = middle(node);
  input.touchStart(1, x, y);
  for (let i = 1; i <= steps; i++) {
    input.touchMove(1, x + (dx * i) / steps, y + (dy * i) / steps);
    frames();
  }
  input.touchEnd(1, x + dx, y + dy);
}

/** What a player reads on a node: the first text on it or below. */
export function textOf(target: Node | string): string {
  const node = typeof target === 'string' ? find(target) : target;
  const label = node.getComponentInChildren(Label);
  if (label) return label.string;
  return (
    node.getComponentInChildren(RichText)?.plainText ?? node.getComponentInChildren(EditBox)?.string ?? ''
  );
}

/** Whether a player sees the node. */
export function isShown(node: Node | null | undefined): boolean {
  for (let at: Node | null | undefined = node; at; at = at.parent)
    if (!at.active || at.opacity === 0) return false;
  return !!node?.isLive;
}

/** Empties the stage between tests. */
export function clearStage(): void {
  input.cancelAll();
  Tween.stopEverything();
  stage.root.destroyAllChildren();
  stage.timeScale = 1;
  stage.resume();
  expect(stage.root.children).toHaveLength(0);
}

function middle(node: Node): { x: number; y: number } {
  return node.toWorld((0.5 - node.anchorX) * node.width, (0.5 - node.anchorY) * node.height);
}
