import { expect } from 'vitest';
import { input } from '#engine/input';
import { Tween } from '#engine/motion/Tween';
import type { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { EditBox } from '#engine/widgets/EditBox';
import { Label } from '#engine/widgets/Label';
import { RichText } from '#engine/widgets/RichText';
import { isShown } from '#tests/engine/isShown';

export { isShown };

const FRAME = 1 / 60;

/** Runs frames for `seconds` of game time. */
export function run(seconds: number, frame = FRAME): void {
  for (let left = seconds; left > 1e-9; left -= frame) stage.step(Math.min(frame, left));
}

export function frames(count = 1): void {
  for (let i = 0; i < count; i++) stage.step(FRAME);
}

/** Runs frames, letting pending loads and responses resolve in between, until `done` is true. */
export async function until(done: () => unknown, tries = 200): Promise<void> {
  for (let i = 0; i < tries; i++) {
    if (done()) return;
    for (let turn = 0; turn < 10; turn++) await Promise.resolve();
    stage.step(FRAME);
  }
  throw new Error(`Still not true after ${tries} frames: ${done}`);
}

/** Finds a node by path under the stage or another node. The first name may be at any depth. */
export function find(path: string, from: Node = stage.root): Node {
  const [first, ...rest] = path.split('/');
  const start = from.find(first);
  const node = start && rest.length ? (start.getChildByPath(rest.join('/')) ?? below(from, path)) : start;
  if (!node) throw new Error(`There is no "${path}" below "${from.name}"`);
  return node;
}

/** Returns the first node at this path below any node, since several may bear the path's first name. */
function below(from: Node, path: string): Node | null {
  return from.children.reduce((found, child) => found ?? below(child, path), from.getChildByPath(path));
}

/** Returns the visible node at a path, whose first name may be at any depth. */
export function shown(path: string, from: Node = stage.root): Node | undefined {
  const [first, ...rest] = path.split('/');
  if (!from.active) return undefined;
  const own = from.name === first && (rest.length ? from.getChildByPath(rest.join('/')) : from);
  if (own && isShown(own)) return own;
  for (const child of from.children) {
    const found = shown(path, child);
    if (found) return found;
  }
  return undefined;
}

/** Taps the centre of a node. The touch is hit-tested like a real one. */
export function tap(target: Node | string): void {
  const node = typeof target === 'string' ? (shown(target) ?? find(target)) : target;
  stage.settle();
  const { x, y } = middle(node);
  const touched = input.touchStart(1, x, y);
  const isAround = touched && touched !== stage.root && node.isChildOf(touched);
  const reached = touched === node || touched?.isChildOf(node) || isAround;
  if (!reached) {
    input.touchCancel(1);
    throw new Error(`A tap on "${node.name}" reaches ${touched ? `"${touched.name}"` : 'nothing'}`);
  }
  input.touchEnd(1, x, y);
}

/** Drags from the centre of a node, one step per frame. */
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

/** Returns the first text on a node or its descendants. */
export function textOf(target: Node | string): string {
  const node = typeof target === 'string' ? find(target) : target;
  const label = node.getComponentInChildren(Label);
  if (label) return label.string;
  return (
    node.getComponentInChildren(RichText)?.plainText ?? node.getComponentInChildren(EditBox)?.string ?? ''
  );
}

/** Whether the node at a path is visible. It must exist. */
export const shows = (path: string): boolean => isShown(find(path));

export const eachShows = (...paths: string[]): boolean[] => paths.map(shows);

/** Whether a screen of this name exists and is visible. */
export const isOpen = (name: string): boolean => isShown(stage.root.find(name));

/** Returns the texts of the active labels under a node. */
export function textsOn(node: Node): string[] {
  return node
    .getComponentsInChildren(Label)
    .flatMap((label) => (label.node.isLive && label.string ? label.string : []));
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
