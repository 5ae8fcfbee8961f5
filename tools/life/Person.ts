import { input } from '#engine/input';
import type { Point } from '#engine/Matrix';
import type { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { Label } from '#engine/widgets/Label';
import { RichText } from '#engine/widgets/RichText';
import { ScrollView } from '#engine/widgets/ScrollView';
import { Combat } from '#game/battle/Combat';
import { CombatState } from '#game/battle/CombatConst';
import { middleOf } from '#game/guide/overlay/reach';
import { Core } from '#main/core/Core';
import { reach, reachables, tapOn } from '../battle/fingers';
import { FRAME } from '../battle/HeadlessGame';
import { Session } from '../battle/Session';

/** The city's screen, on which everything begins. */
export const HUB = 'MainUI';

/** Longer than the guards against double taps, and than a request's round trip. */
const PAUSE = 0.6;
/** The longest frame that the game allows. */
const LONG_FRAME = 0.1;

/** Half the length of a swipe, as a share of the list. */
const SWIPE = 0.35;
const SWIPE_STEPS = 5;
const MOST_SWIPES = 12;
const REMEMBERED_TAPS = 12;

/** Someone who sees the screen and taps it. Knows nothing that isn't on it. */
export class Person extends Session {
  /** The last taps, for the message of an error. */
  readonly taps: string[] = [];
  onTap: (what: string) => void = () => {};
  private inReach: readonly Node[] = [];
  private lookedAt = -1;

  /** Taps the node and waits for what follows. Returns false if no finger can reach it. */
  async tap(node: Node, pause = PAUSE): Promise<boolean> {
    const name = describe(node);
    if (!tapOn(node)) return false;
    await this.afterTouch(name, pause);
    return true;
  }

  async tapAt({ x, y }: Point, pause = PAUSE): Promise<void> {
    stage.settle();
    const touched = input.touchStart(1, x, y);
    const name = touched ? describe(touched) : 'nothing';
    input.touchEnd(1, x, y);
    await this.afterTouch(name, pause);
  }

  /** Pulls a node to a point of the screen. */
  async drag(node: Node, to: Point): Promise<void> {
    const { x, y } = reach(node) ?? node.worldPosition;
    input.touchStart(1, x, y);
    for (const share of [0.2, 0.6, 1]) {
      await this.wait(0.1);
      input.touchMove(1, x + (to.x - x) * share, y + (to.y - y) * share);
    }
    await this.wait(0.3);
    input.touchEnd(1, to.x, to.y);
    await this.afterTouch(`${describe(node)} dragged`, PAUSE);
  }

  /** Scrolls the node's list until a finger can reach the node. */
  async bringIntoView(node: Node): Promise<boolean> {
    const list = listAround(node);
    for (let tries = 0; list && !reach(node) && tries < MOST_SWIPES; tries++) {
      const middle = middleOf(list);
      const goal = middleOf(node);
      const share = (way: number, length: number) => SWIPE * length * Math.max(-1, Math.min(1, way / length));
      await this.swipe(middle, share(middle.x - goal.x, list.width), share(middle.y - goal.y, list.height));
    }
    return !!reach(node);
  }

  /** Scrolls a list down by most of its height. */
  async scrollOn(list: Node): Promise<void> {
    await this.swipe(middleOf(list), 0, SWIPE * list.height);
  }

  /** Drags across a point, from one side of it to the other, and holds still at the end. */
  private async swipe({ x, y }: Point, dx: number, dy: number): Promise<void> {
    input.touchStart(1, x - dx, y - dy);
    for (let step = -SWIPE_STEPS; step <= SWIPE_STEPS; step++) {
      this.frames();
      input.touchMove(1, x + (dx * step) / SWIPE_STEPS, y + (dy * step) / SWIPE_STEPS);
    }
    await this.wait(PAUSE);
    input.touchEnd(1, x + dx, y + dy);
    await this.wait(PAUSE);
  }

  async wait(seconds: number): Promise<void> {
    const end = performance.now() + seconds * 1000 - 1;
    await this.eventually(() => performance.now() >= end, seconds + 1);
  }

  /** Nobody looks, so all but the fight itself runs as on the slowest phone. */
  override frames(count = 1): void {
    for (let i = 0; i < count; i++) {
      this.game.frame = isFighting() ? FRAME : LONG_FRAME;
      super.frames();
    }
  }

  override run(seconds: number): void {
    for (let left = seconds; left > 0; left -= this.game.frame) this.frames();
  }

  /** What a finger can reach now, from back to front. Nothing moves between two frames. */
  get reachable(): readonly Node[] {
    if (this.lookedAt !== stage.frame) {
      stage.settle();
      this.inReach = reachables();
      this.lookedAt = stage.frame;
    }
    return this.inReach;
  }

  private async afterTouch(name: string, pause: number): Promise<void> {
    this.taps.push(name);
    this.onTap(name);
    if (this.taps.length > REMEMBERED_TAPS) this.taps.shift();
    await this.wait(pause);
  }
}

const isFighting = (): boolean => !!Combat.model && Combat.combatSystem?.state === CombatState.InBattle;

/** Returns the screen that a node belongs to: a pop-up, the city or the battle. */
export function screenOf(node: Node): Node {
  let screen = node;
  while (screen.parent && screen.parent.parent !== Core.gui.root) screen = screen.parent;
  return screen;
}

/** Returns the first node of this name that isn't hidden. */
export function shown(name: string, from: Node = stage.root): Node | undefined {
  if (from === stage.root) return inSight().get(name);
  for (const child of from.children) {
    if (!child.active) continue;
    const found = child.name === name ? child : shown(name, child);
    if (found) return found;
  }
  return undefined;
}

/** The habits look for many names in the same frame. */
const sight = { frame: -1, nodes: new Map<string, Node>() };

function inSight(): ReadonlyMap<string, Node> {
  if (sight.frame !== stage.frame) {
    sight.frame = stage.frame;
    sight.nodes.clear();
    addShown(stage.root);
  }
  return sight.nodes;
}

function addShown(node: Node): void {
  for (const child of node.children) {
    if (!child.active) continue;
    if (!sight.nodes.has(child.name)) sight.nodes.set(child.name, child);
    addShown(child);
  }
}

/** Returns the scrolling list that a node is in. */
export function listAround(node: Node): Node | undefined {
  for (let at = node.parent; at; at = at.parent) if (at.getComponent(ScrollView)) return at;
  return undefined;
}

/** Returns the texts that the player reads on a node. */
export function labelsOn(node: Node, texts: string[] = []): string[] {
  if (!node.isLive) return texts;
  const text = node.getComponent(Label)?.string || node.getComponent(RichText)?.plainText;
  if (text) texts.push(text);
  for (const child of node.children) labelsOn(child, texts);
  return texts;
}

export const textsOn = (node: Node): string => labelsOn(node).join(' ');

/** Names a node by its screen, its path and its text. */
export function describe(node: Node): string {
  const names: string[] = [];
  for (let at: Node | null = node; at && !at.name.startsWith('Layer'); at = at.parent) names.unshift(at.name);
  const text = textsOn(node).slice(0, 60);
  return names.join('/') + (text && ` "${text}"`);
}
