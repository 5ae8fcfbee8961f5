/*
 * Turns chance into touches on the stage and describes each one in words for the monkey's story.
 * Most gestures ask `choose` for a target, which takes the first that `targets` yields and counts
 * its path, so that seldom touched paths come up sooner. With nothing in reach they fall back to
 * `tapAnywhere`. Chance comes from the generator that `Phone.open` seeds, so one more or one less
 * draw here changes all that a seed does afterwards.
 */
import { input, nodeAt } from '#engine/input';
import type { Point } from '#engine/Matrix';
import type { Node } from '#engine/Node';
import { random, randomInt } from '#engine/random';
import { stage } from '#engine/Stage';
import { EditBox } from '#engine/widgets/EditBox';
import { reach, touchables } from '../battle/fingers';
import type { Phone } from './Phone';
import { pathOf } from './screens';

/** What a player may type: nothing, too much, markup, symbols outside the basic plane. */
export const TYPED_TEXTS = [
  '',
  ' ',
  '7',
  '-1',
  '99999999999999999999',
  'Ann',
  '守城人',
  '🐒🏰👨‍👩‍👧',
  '<color=#ff0000>red</color><size=900>',
  '<b',
  "'; --",
  '{val}%d%s',
  'a'.repeat(3000),
];

export interface Target extends Point {
  node: Node;
  path: string;
}

/** Touches what a finger can reach, and prefers what was seldom touched. Each touch returns what it did. */
export class Hands {
  private readonly touched = new Map<string, number>();

  constructor(private readonly phone: Phone) {}

  async tap(): Promise<string> {
    const target = this.choose();
    return target ? this.tapOn(target) : this.tapAnywhere();
  }

  async tapOn({ x, y, path }: Target): Promise<string> {
    // Some taps are doubled by impatience.
    for (let taps = random() < 0.1 ? 3 : 1; taps > 0; taps--) {
      // The point isn't sought again between repeated taps. If the first one opens a screen, the
      // next ones hit whatever lies there now.
      input.touchStart(1, x, y);
      if (random() < 0.5) await this.phone.wait(1);
      input.touchEnd(1, x, y);
    }
    // Typing follows whenever an edit box is current after the taps, whichever node was touched.
    const box = EditBox.current;
    return box ? `${path}, typing ${await this.type(box)}` : path;
  }

  async tapAnywhere(): Promise<string> {
    const [x, y] = [randomInt(0, stage.root.width), randomInt(0, stage.root.height)];
    const node = nodeAt(stage.root, x, y);
    // Named before the touch, which may change what lies at this point.
    const place = `${x},${y} on ${node ? pathOf(node) : 'nothing'}`;
    input.touchStart(1, x, y);
    input.touchEnd(1, x, y);
    return place;
  }

  async hold(): Promise<string> {
    const target = this.choose();
    if (!target) return this.tapAnywhere();
    const { x, y, path } = target;
    input.touchStart(1, x, y);
    await this.phone.wait(randomInt(20, 90));
    input.touchEnd(1, x, y);
    return `${path} for long`;
  }

  /** Taps while another finger rests on something else. */
  async tapWithTwo(): Promise<string> {
    const rest = this.choose();
    if (!rest) return this.tapAnywhere();
    // Finger 2 rests because `tap` uses finger 1. The second choice may fall on the same target,
    // though its count has just gone up.
    input.touchStart(2, rest.x, rest.y);
    const tapped = await this.tap();
    input.touchEnd(2, rest.x, rest.y);
    return `${tapped} while holding ${rest.path}`;
  }

  async drag(): Promise<string> {
    const target = this.choose();
    if (!target) return this.tapAnywhere();
    const { x, y, path } = target;
    const { width, height } = stage.root;
    // Drags run along one axis, either up and down or sideways.
    const to = random() < 0.5 ? { x, y: randomInt(0, height) } : { x: randomInt(0, width), y };
    const steps = randomInt(1, 12);
    input.touchStart(1, x, y);
    for (let i = 1; i <= steps; i++) {
      // Moves in equal steps with a frame after each: from x 100 to 400 in 3 steps it passes 200
      // and 300 and ends on 400.
      input.touchMove(1, x + ((to.x - x) * i) / steps, y + ((to.y - y) * i) / steps);
      await this.phone.wait(1);
    }
    if (random() < 0.1) input.touchCancel(1);
    else input.touchEnd(1, to.x, to.y);
    return `${path} dragged to ${Math.round(to.x)},${Math.round(to.y)}`;
  }

  /** Yields one node of each path within reach, the seldom touched first. */
  *targets(): Generator<Target> {
    stage.settle();
    const nodes = new Map<string, Node[]>();
    // Nodes with the same path, such as the rows of a list, share one entry, so a long list gets
    // no more turns than a single button.
    for (const node of touchables()) {
      const path = pathOf(node);
      const equal = nodes.get(path);
      if (equal) equal.push(node);
      else nodes.set(path, [node]);
    }
    const wishes = [...nodes.keys()].map((path) => ({
      path,
      wish: random() / (1 + (this.touched.get(path) ?? 0)),
    }));
    for (const { path } of wishes.sort((a, b) => b.wish - a.wish)) {
      const equal = nodes.get(path)!;
      const node = equal[randomInt(0, equal.length)];
      // A path whose picked node has no reachable point is passed over this time and isn't counted
      // as touched.
      const point = reach(node);
      if (point) yield { ...point, node, path };
    }
  }

  private choose(): Target | undefined {
    for (const target of this.targets()) {
      this.touched.set(target.path, (this.touched.get(target.path) ?? 0) + 1);
      return target;
    }
    return undefined;
  }

  private async type(box: EditBox): Promise<string> {
    const text = TYPED_TEXTS[randomInt(0, TYPED_TEXTS.length)];
    box.type(text);
    await this.phone.wait(randomInt(0, 10));
    if (random() < 0.5) box.confirm();
    else box.blur();
    return JSON.stringify(text.slice(0, 20));
  }
}
