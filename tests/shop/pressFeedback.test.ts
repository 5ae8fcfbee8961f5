/*
 * Checks the growth and the sounds that installPressFeedback gives to buttons, on a headless
 * stage. addButton builds a node from the given widgets, press puts a finger down and leaves it
 * there, and tap is a whole touch. What was heard is read from the calls of the mocked playEffect,
 * so the calls are cleared after each test along with the stage.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { input } from '#engine/input';
import { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { Button } from '#engine/widgets/Button';
import { Flow } from '#engine/widgets/Flow';
import { Toggle } from '#engine/widgets/Toggle';
import { installPressFeedback } from '#game/shop/pressFeedback';
import { playEffect } from '#main/core/audio/GlobalSoundCtrl';
import { clearStage, run, tap } from '#tests/engine/headless';

vi.mock('#main/core/audio/GlobalSoundCtrl', () => ({ playEffect: vi.fn() }));

// Installed again before each test, so repeated installation must still give one sound per tap.
beforeEach(installPressFeedback);
afterEach(() => {
  clearStage();
  vi.clearAllMocks();
});

/**
 * All arguments of all calls in one list, so a second sound or an extra argument would fail a
 * comparison.
 */
const sounds = () => vi.mocked(playEffect).mock.calls.flat();

function addButton(parent: Node, ...types: (new () => Button)[]): Node {
  const node = new Node();
  node.setSize(200, 100);
  node.setPosition(500, 500);
  for (const type of types) node.addComponent(type);
  parent.addChild(node);
  return node;
}

/**
 * The finger, number 1, stays down, so a test that needs the touch to end must cancel it.
 */
function press(node: Node): void {
  stage.settle();
  input.touchStart(1, node.worldPosition.x, node.worldPosition.y);
  run(0.2);
}

it('a button grows from the scale of its first press, and returns to it silently if the touch is cancelled', () => {
  const node = addButton(stage.root, Button);
  // The first press keeps 0.8 as the base: 0.8 × 1.1 = 0.88. Setting the scale to 1 afterwards
  // changes nothing, and the second round ends at 0.8 too.
  for (const scale of [0.8, 1]) {
    node.setScale(scale);
    press(node);
    expect(node.scaleX).toBeCloseTo(0.88);
    input.touchCancel(1);
    run(0.2);
    expect([node.scaleY, sounds()]).toEqual([expect.closeTo(0.8), []]);
  }
});

it.each([true, false])(
  'a button hidden under the finger comes back at its size (interactable: %s)',
  (interactable) => {
    const node = addButton(stage.root, Button);
    node.getComponent(Button)!.interactable = interactable;
    press(node);
    node.active = false;
    run(0.2);
    node.active = true;
    expect([node.scaleX, sounds()]).toEqual([1, []]);
  },
);

it.each([
  ['a button', [Button], 'none', ['S18']],
  ['a toggle', [Toggle], 'none', ['S33']],
  ['a button with a toggle', [Button, Toggle], 'none', ['S33']],
  ['a tinted button', [Button], 'color', []],
] as const)('%s inside another button sounds once at most', (_, types, transition, heard) => {
  const node = addButton(addButton(stage.root, Button), ...types);
  node.setPosition(0, 0);
  // This finds a Toggle as well, which counts as a Button here.
  node.getComponent(Button)!.transition = transition;
  tap(node);
  expect(sounds()).toEqual(heard);
});

it('a button that closes its own screen still sounds', () => {
  const node = addButton(stage.root, Toggle);
  node.on('click', () => node.destroy());
  tap(node);
  expect(sounds()).toEqual(['S33']);
});

it('a pressed button leaves its neighbours where they are', () => {
  const row = addButton(stage.root);
  row.addComponent(Flow).direction = 'row';
  const [first, second] = [addButton(row, Button), addButton(row, Button)];
  // The row is laid out before x is read, or the comparison would start from an unplaced
  // neighbour.
  stage.settle();
  const { x } = second;
  press(first);
  expect([first.scaleX, second.x]).toEqual([expect.closeTo(1.1), x]);
  input.touchCancel(1);
});
