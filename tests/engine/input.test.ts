/*
 * Checks which node a touch reaches, who hears of it and when a scroll view takes it over. The
 * tests build small trees with `add`, record events with `listen` and then send touches through
 * `input`, `tap` or `drag`. Gestures within a test build on each other, as the log, the scroll
 * offset and running motion carry over from one to the next. `clearStage` ends that after each
 * test.
 */
import { afterEach, expect, it } from 'vitest';
import { input, nodeAt } from '#engine/input';
import { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import type { Touch } from '#engine/Touch';
import { Button } from '#engine/widgets/Button';
import { HoleMask } from '#engine/widgets/HoleMask';
import { Mask } from '#engine/widgets/Mask';
import { ScrollView } from '#engine/widgets/ScrollView';
import { TouchBlocker } from '#engine/widgets/TouchBlocker';
import { passTouches } from '#main/ui/passTouches';
import { clearStage, drag, run, tap } from '#tests/engine/headless';

afterEach(clearStage);

/**
 * Positions are relative to the parent, and the node lies centred on its position. A child at 0, 0
 * therefore sits in the middle of its parent.
 */
function add(parent: Node, name: string, x = 0, y = 0, w = 100, h = 100): Node {
  const node = new Node(name);
  node.setPosition(x, y);
  node.setSize(w, h);
  parent.addChild(node);
  return node;
}

function listen(log: string[], ...nodes: Node[]): void {
  for (const node of nodes) {
    for (const type of ['start', 'end', 'cancel'] as const) {
      // Writes the listening node first and the touch's target last, so an event that has risen to
      // a parent can be told from one of its own.
      node.on(`touch-${type}`, (touch: Touch) => log.push(`${node.name} ${type} ${touch.target.name}`));
    }
  }
}

it('gives a touch to the topmost node, from the root down to it and up again', () => {
  const log: string[] = [];
  const canvas = add(stage.root, 'Canvas', 540, 1080, 1080, 2160);
  const [below, above] = [add(canvas, 'below'), add(canvas, 'above', 30)];
  canvas.on('touch-start', () => log.push('capture'), undefined, true);
  listen(log, canvas, below, above);
  // `below` spans x 490 to 590 and `above` 520 to 620, so the touch lies on both. The one added
  // later wins.
  input.touchStart(1, 550, 1080);
  input.touchEnd(1, 550, 1080);
  expect(log).toEqual([
    'capture',
    'above start above',
    'Canvas start above',
    'above end above',
    'Canvas end above',
  ]);
});

it('cancels a touch that ends beside its node, and one whose node is gone hurts nobody', () => {
  const log: string[] = [];
  const node = add(stage.root, 'node', 500, 500);
  listen(log, node);
  input.touchStart(1, 500, 500);
  // The node ends at x 550, so lifting the finger at 700 sends a cancel in place of an end.
  input.touchEnd(1, 700, 500);
  expect(log).toEqual(['node start node', 'node cancel node']);
  input.touchStart(1, 500, 500);
  node.destroy();
  input.touchEnd(1, 500, 500);
  // Two lines from before and one new start. The destroyed node hears neither end nor cancel.
  expect(log).toHaveLength(3);
});

it('takes no tap on what was hidden under the finger', () => {
  const popup = add(stage.root, 'popup', 500, 500);
  const log: string[] = [];
  listen(log, popup);
  input.touchStart(1, 500, 500);
  popup.active = false;
  input.touchEnd(1, 500, 500);
  expect(log).toEqual(['popup start popup', 'popup cancel popup']);
});

it('blocks what lies below a blocker, a hidden mask area and a flat node', () => {
  const button = add(stage.root, 'button', 500, 500);
  const log: string[] = [];
  listen(log, button);
  const cover = add(stage.root, 'cover', 500, 500);
  // The cover lies on top but has no listeners, so the tap goes through it. Adding the blocker is
  // what makes it stop touches, and switching that off opens it again.
  tap(button);
  const blocker = cover.addComponent(TouchBlocker);
  expect(() => tap(button)).toThrow('reaches "cover"');
  blocker.enabled = false;
  tap(button);
  expect(log.filter((line) => line.includes('end'))).toHaveLength(2);

  const window = add(stage.root, 'window', 500, 900);
  window.addComponent(Mask);
  listen(log, add(window, 'outside', 0, 200));
  // The child lies around y 1100 while the masked window ends at 950, so the touch falls on its
  // hidden part.
  expect(input.touchStart(1, 500, 1100)).toBeNull();
  listen(log, add(stage.root, 'flat', 0, 0, 1000, 1000));
  // Unscaled, this node would cover the point (100, 100). With a scale of 0 it has no area to hit.
  stage.root.getChildByName('flat')!.setScale(0);
  expect(input.touchStart(1, 100, 100)).toBeNull();
});

it('looks through screens for as long as they pass touches', () => {
  const [below, middle, above] = ['below', 'middle', 'above'].map((name) => add(stage.root, name, 500, 500));
  // The log is thrown away. The listeners are there because a node without any would be passed
  // over by the hit test.
  listen([], below, middle, above);
  passTouches(above, 0.4);
  passTouches(middle);
  expect(nodeAt(stage.root, 500, 500)).toBe(below);
  // The 0.4 seconds of `above` are over, so it catches touches again. `middle` was given no time.
  run(0.5);
  expect(nodeAt(stage.root, 500, 500)).toBe(above);
});

it('keeps touches within a blocker from the listeners of its parents', () => {
  const popup = add(stage.root, 'popup', 500, 500, 900, 900);
  const panel = add(popup, 'panel', 0, 0, 400, 400);
  const button = add(panel, 'button', 120);
  panel.addComponent(TouchBlocker);
  const log: string[] = [];
  listen(log, popup, button);
  tap(button);
  tap(panel);
  // The tap on the bare panel leaves no line: the blocker takes it, and `popup` hears of neither
  // tap.
  expect(log).toEqual(['button start button', 'button end button']);
});

it('lets touches through the hole of a mask and catches all others', () => {
  const button = add(stage.root, 'button', 500, 500);
  const guide = add(stage.root, 'guide', 540, 1080, 1080, 2160);
  // Works out to (500, 500) on the stage, right over the button. The next touch at 800 is outside
  // the hole and ends at the guide.
  const hole = add(guide, 'hole', -40, -580, 120, 120);
  hole.addComponent(HoleMask);
  const log: string[] = [];
  listen(log, button, guide);
  tap(button);
  input.touchStart(1, 800, 500);
  expect(log).toEqual(['button start button', 'button end button', 'guide start guide']);
});

// A button that can't be interacted with swallows the click, while one that is switched off or has
// no listener leaves it to the row.
it.each([
  ['has an action', {}, ['inner']],
  ['is not interactable', { interactable: false }, []],
  ['is switched off', { enabled: false }, ['row']],
  ['has no action', null, ['row']],
])('a tap on a button in a tappable row, if the button %s', (_, settings, clicked) => {
  const log: string[] = [];
  const row = add(stage.root, 'row', 500, 500, 400).addComponent(Button);
  const inner = Object.assign(add(row.node, 'inner', 100).addComponent(Button), settings);
  // Null settings mean that the inner button gets no click listener, and `Object.assign` ignores
  // the null.
  for (const { node } of settings ? [row, inner] : [row]) node.on('click', () => log.push(node.name));
  input.touchStart(1, 600, 500);
  input.touchEnd(1, 600, 500);
  expect(log).toEqual(clicked);
});

it('takes the touch from a button when its list is pulled, runs on and comes back to its end', () => {
  const list = add(stage.root, 'list', 540, 1000, 400, 400);
  const view = list.addComponent(ScrollView);
  const content = add(list, 'content', 0, 200, 400, 1000);
  // Hangs the content from its top edge, which lies at the top of the list. With 1000 units in a
  // window of 400 the offset can reach 600.
  content.setAnchor(0.5, 1);
  const button = add(content, 'button', 0, -150).addComponent(Button);
  let clicks = 0;
  button.node.on('click', () => clicks++);
  view.content = content;
  tap(button.node);
  drag(button.node, 0, 120);
  const pulled = view.getScrollOffset().y;
  // Still the one click from the tap. The drag began on the button too, but the list took that
  // touch and released the button.
  expect(clicks).toBe(1);
  expect(button.isPressed).toBe(false);
  expect(pulled).toBeGreaterThan(100);
  run(2);
  expect(view.getScrollOffset().y).toBeGreaterThan(pulled);
  view.scrollToBottom(0.5);
  run(0.6);
  expect(view.getScrollOffset().y).toBeCloseTo(600);
  // Pulls past the end. The offset must spring back to 600 and come to rest.
  drag(list, 0, 300);
  run(2);
  expect(view.getScrollOffset().y).toBeCloseTo(600);
  expect(view.isScrolling).toBe(false);
  // Leaves 500 - 400 = 100 units to scroll, so the old offset has to shrink without a touch.
  content.height = 500;
  run(0.1);
  expect(view.getScrollOffset().y).toBeCloseTo(100);
});

it('follows the finger on when the row under it is replaced, and answers the next one', () => {
  const list = add(stage.root, 'list', 540, 1000, 400, 400).addComponent(ScrollView);
  list.content = add(list.node, 'content', 0, 0, 400, 1000);
  list.scrollToTop();
  // Scrolled to the top, the content's centre lies 300 below the list's, so this row sits exactly
  // under the touch at (540, 1000).
  const row = add(list.content, 'row', 0, 300);
  row.addComponent(Button);
  expect(input.touchStart(1, 540, 1000)).toBe(row);
  row.destroy();
  input.touchMove(1, 540, 1050);
  expect(list.getScrollOffset().y).toBeGreaterThan(0);
  input.touchEnd(1, 540, 1050);
  list.scrollToTop();
  // A second gesture shows that the list did not stay bound to the touch whose row was destroyed.
  drag(list.node, 0, 100);
  expect(list.getScrollOffset().y).toBeGreaterThan(0);
});

it('leaves a pull across to the row inside a column', () => {
  const column = add(stage.root, 'column', 540, 1000, 400, 400).addComponent(ScrollView);
  column.content = add(column.node, 'content', 0, 0, 400, 900);
  const row = add(column.content, 'row', 0, 200, 400, 100).addComponent(ScrollView);
  row.horizontal = true;
  row.vertical = false;
  row.content = add(row.node, 'cells', 0, 0, 900, 100);
  row.scrollToLeft();
  column.scrollToTop();
  row.node.setPosition(0, 300);
  // Mostly sideways, so the row scrolls and the column must not move, although 5 units point its
  // way. The second drag turns this round.
  drag(row.node, -150, 5);
  expect(row.getScrollOffset().x).toBeGreaterThan(100);
  expect(column.getScrollOffset().y).toBe(0);
  run(1);
  drag(row.node, 5, 150);
  expect(column.getScrollOffset().y).toBeGreaterThan(100);
});
