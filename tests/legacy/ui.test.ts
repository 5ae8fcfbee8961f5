/*
 * Checks the older UI helpers on a headless engine: prompt, spinner, long touch, notices and node
 * pool. A test puts nodes on the shared stage, feeds in touches and time by hand, then reads back
 * texts, visibility or recorded callbacks. Nothing moves on its own, so expectations between two
 * runs describe one exact moment. The stage outlives a test and is therefore cleared after each
 * one.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { bundles } from '#bundles/bundles';
import { assets } from '#engine/assets';
import { input } from '#engine/input';
import { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { Button } from '#engine/widgets/Button';
import { Handler } from '#engine/widgets/Handler';
import { GamePoolManager } from '#game/legacy/copies/GamePoolManager';
import { NotifyMgr } from '#game/legacy/copies/NotifyMgr';
import { Core } from '#main/core/Core';
import type { PromptConfig } from '#main/legacy/template/ui/CommonPrompt';
import { LoadingIndicator } from '#main/legacy/template/ui/LoadingIndicator';
import { LongTouchUtil } from '#main/legacy/template/ui/LongTouchUtil';
import { LayerManager } from '#main/ui/layers/LayerManager';
import { LayerType } from '#main/ui/layers/LayerType';
import { clearStage, isOpen, run, shows, tap, textOf } from '#tests/engine/headless';

afterEach(clearStage);

it.each([
  ['btn_ok', 'okFunc'],
  ['btn_cancel', 'cancelFunc'],
] as const)('a prompt closes with %s', async (button, called) => {
  assets.install(bundles);
  const root = new Node('gui');
  stage.root.addChild(root);
  Core.gui = new LayerManager(root);
  const answers = { okFunc: vi.fn(), cancelFunc: vi.fn() };
  const layout = { layer: LayerType.Dialog, prefab: 'Template/CommonPrompt', bundle: 'legacy' };
  const open = async (config?: PromptConfig) => {
    // Resolves when the layer manager reports the prompt as added, so the check below cannot run
    // too early.
    await new Promise((onAdded) => Core.gui.dialog.add(layout, config, { onAdded }));
    expect(isOpen('CommonPrompt')).toBe(true);
  };
  await open({ title: 'Leave?', okWord: 'Yes', needCancel: true, ...answers });
  expect([textOf('title'), textOf('btn_ok')]).toEqual(['Leave?', 'Yes']);
  tap(button);
  expect(isOpen('CommonPrompt')).toBe(false);
  // The comparison turns into 1 for the tapped button's callback and 0 for the other one.
  for (const [name, answer] of Object.entries(answers))
    expect(answer).toHaveBeenCalledTimes(Number(name === called));

  // The same layout opens again without a config: the earlier cancel button must not carry over.
  await open();
  expect([shows('btn_ok'), shows('btn_cancel')]).toEqual([true, false]);
  tap('btn_ok');
  expect(isOpen('CommonPrompt')).toBe(false);
});

it('a spinner turns clockwise', () => {
  const node = new Node();
  stage.root.addChild(node);
  const spinner = Object.assign(node.addComponent(LoadingIndicator), {
    loading: new Node(),
    loading_rotate: 300,
  });
  // The counter goes from 300 to 50, which fits a growth of 110 wrapped at 360, and the node's
  // angle is its negative.
  stage.step(0.5);
  expect([spinner.loading.angle, spinner.loading_rotate]).toEqual([-50, 50]);
});

interface Finger {
  press(seconds: number): void;
  leave(): void;
  /** The node is hidden for a while under the finger. */
  hide(): void;
}

// The second column is the threshold in milliseconds: with 500, a press of 0.6 s is long and one
// of 0.1 s is a tap. Undefined selects a default between 1.9 s and 5 s, while 0 counts as a real
// value.
it.each<[string, number | undefined, (finger: Finger) => void, string[]]>([
  ['a tap', undefined, ({ press }) => press(1.9), ['start', 'tap']],
  ['a long press', undefined, ({ press }) => press(5), ['start', 'long']],
  [
    'a tap after a long press',
    500,
    ({ press }) => [0.6, 0.1].forEach(press),
    ['start', 'long', 'start', 'tap'],
  ],
  ['at once', 0, ({ press }) => press(0.02), ['start', 'long']],
  ['a finger that leaves', undefined, ({ leave }) => leave(), ['start', 'cancel']],
  ['a node that is hidden', 500, ({ hide }) => hide(), ['start']],
])('tells touches apart: %s', (_case, time, touch, expected) => {
  const node = new Node();
  node.setSize(100, 100);
  node.setPosition(500, 500);
  const button = node.addComponent(Button);
  const heard: string[] = [];
  const on = (name: string) => () => void heard.push(name);
  node.addComponent(LongTouchUtil).registerCallBack(on('start'), on('tap'), on('long'), on('cancel'), time);
  // A click would destroy the button, so its validity at the end shows that no touch reached the
  // normal click.
  button.clicks = [Handler.of(button, 'destroy')];
  stage.root.addChild(node);
  run(0.1);
  touch({
    press(seconds) {
      input.touchStart(1, 500, 500);
      run(seconds);
      input.touchEnd(1, 500, 500);
    },
    leave() {
      input.touchStart(1, 500, 500);
      input.touchMove(1, 900, 900);
      input.touchEnd(1, 900, 900);
    },
    // After the node returns, time runs for 1 s, past the threshold of 500 ms. A countdown that
    // survived the hiding would report a long press here.
    hide() {
      input.touchStart(1, 500, 500);
      node.active = false;
      run(0.1);
      node.active = true;
      run(1);
      input.touchEnd(1, 500, 500);
    },
  });
  expect(heard).toEqual(expected);
  expect(button.isValid).toBe(true);
});

it('shows eleven notices, keeps twenty-two and drops the oldest of those', () => {
  // Eleven are shown and 22 wait, which makes 33. The 34th pushes out the oldest waiting one, at
  // index 11.
  const notices = Array.from({ length: 34 }, () => {
    const node = new Node();
    node.active = false;
    stage.root.addChild(node);
    NotifyMgr.addTipsNode(node);
    return node;
  });
  const alive = () => notices.flatMap((node, i) => (node.isValid ? [i] : []));
  expect(alive()).not.toContain(11);
  expect(alive()).toHaveLength(33);
  expect(notices.filter((node) => node.active)).toHaveLength(11);
  run(0.2);
  expect(notices[0].y - notices[1].y).toBeCloseTo(81);
  // Now 2.05 s have passed. The first notice is gone and index 12 has moved up, because 11 was
  // dropped.
  run(1.85);
  expect(notices[0].isValid).toBe(false);
  expect(notices[12].active).toBe(true);
  run(10);
  expect(alive()).toEqual([]);
});

it('pools idle nodes by key', () => {
  const pool = GamePoolManager.Instance;
  const node = new Node();
  stage.root.addChild(node);
  pool.putNode('arrow', node);
  // The entries are evaluated from left to right: the first request for the key empties its pool,
  // so the second finds nothing.
  expect([node.parent, pool.getNode('bolt'), pool.getNode('arrow'), pool.getNode('arrow')]).toEqual([
    null,
    null,
    node,
    null,
  ]);
});
