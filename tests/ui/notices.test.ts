/*
 * Plays notices through a fresh LayerManager and steps the stage by hand, so animation time passes
 * only in run and the direct stage.step calls, while settle lets loads and real timers finish. The
 * tests send a burst through gui and then read the nodes under gui.notify: their number, text,
 * position and active flag.
 */
import { beforeEach, expect, it } from 'vitest';
import { stage } from '#engine/Stage';
import { RichText } from '#engine/widgets/RichText';
import { ready } from '#main/lang/TextKey';
import type { LayerManager } from '#main/ui/layers/LayerManager';
import { openLayers, settle } from '#tests/ui/screens';

let gui: LayerManager;

/**
 * The 1e-9 absorbs the rounding error of the summed 0.05, so run(0.2) makes four steps and not a
 * fifth.
 */
const run = (seconds: number) => {
  for (let t = 0; t < seconds - 1e-9; t += 0.05) stage.step(0.05);
};
const textOf = (node: { getComponentInChildren: (type: typeof RichText) => RichText | null }) =>
  node.getComponentInChildren(RichText)?.string;

beforeEach(async () => {
  gui = openLayers();
  await settle();
});

it('notices rise, wait their turn beyond eleven and drop the oldest beyond twenty-two more', async () => {
  const notices = () => gui.notify.children.filter((node) => node.name === 'CommonTips');
  for (let i = 1; i <= 34; i++) gui.toast(ready(`n${i}`));
  await settle();
  run(0.2);
  // Of 34 notices, 11 are on show and 23 would wait; the limit of 22 drops the oldest waiting one,
  // n12, which leaves 33 nodes.
  expect(notices().length).toBe(33);
  expect(notices().map(textOf)).not.toContain('n12');
  expect(notices()[0].y).toBeCloseTo(11 * 81);
  expect(notices()[10].y).toBeCloseTo(81);
  run(2);
  // A height above 0 tells the notices on show from those still waiting.
  const shown = notices()
    .filter((node) => node.y > 0)
    .map(textOf);
  expect(shown).toEqual(['n13', 'n14', 'n15', 'n16', 'n17', 'n18', 'n19', 'n20', 'n21', 'n22', 'n23']);
  run(6);
  expect(notices()).toEqual([]);
});

it('of nine toasts at once the first makes room', () => {
  const container = gui.notify.getChildByName('ToastContainer')!;
  const flying = () => container.children.filter((node) => node.active).map(textOf);
  for (let i = 1; i <= 9; i++) gui.showToast(ready(`t${i}`));
  for (let i = 0; i < 12; i++) stage.step(0.01);
  // Sorted, because the order of the children need not be the order of sending.
  expect(flying().sort()).toEqual(['t2', 't3', 't4', 't5', 't6', 't7', 't8', 't9']);
  run(2.4);
  expect(flying()).toEqual([]);
});

it('rolling notices scroll one after another, the important first, each its full way', () => {
  const strip = gui.notify.getChildByName('RollingMsgContainer')!;
  const now = () => strip.children.find((node) => node.active);
  gui.rollingMsg({ msg: 'low', priority: 1, time: 10000, repeat: 2 });
  gui.rollingMsg({ msg: 'high', priority: 5, time: 1500, repeat: 0 });
  run(0.2);
  expect(textOf(now()!)).toBe('high');
  expect(now()!.x).toBeGreaterThan(350);
  // This makes 4.8 seconds in total, with high still on its way; at 5.4 seconds low has taken
  // over.
  run(4.6);
  expect(textOf(now()!)).toBe('high');
  run(0.6);
  expect(textOf(now()!)).toBe('low');
  run(19);
  expect(textOf(now()!)).toBe('low');
  run(1.5);
  expect(strip.active).toBe(false);
});
