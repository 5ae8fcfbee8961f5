import { beforeAll, expect, it, vi } from 'vitest';
import type { Node } from '#engine/Node';
import { Core } from '#main/core/Core';
import { features } from '#main/core/features';
import { PostQueue } from '#main/net/http/PostQueue';
import { spc } from '#main/net/sproto/spc';
import { DelegateComponent } from '#main/ui/layers/DelegateComponent';
import type { ScreenSample } from '#main/ui/ScreenSample';
import { UICmpt } from '#main/ui/UICmpt';
import { run } from '#tests/engine/headless';
import { playUntil } from '#tests/launch/game';
import { buttonFaults } from '#tests/ui/checks/buttonFaults';
import { edgeFaults } from '#tests/ui/checks/edgeFaults';
import { layouts, watchLayouts } from '#tests/ui/checks/layouts';
import { hiddenTextFaults, textFaults } from '#tests/ui/checks/textFaults';
import { typeFaults } from '#tests/ui/checks/typeFaults';
import { openCity } from '#tests/ui/city';
import { isScreen, loadSamples, openSample } from '#tests/ui/samples';
import { Tabs } from '#tests/ui/tabs';

const shown = watchLayouts();
const samples = await loadSamples([...layouts.keys()]);

/**
 * Defines a test for every screen in the language of the run. A screen is a layout with a sample or a `UIID`, or
 * one with a panel key that covers the screen. Any other layout has to show up inside one of them.
 */
export function tryEveryScreen(): void {
  let loginFaults: string[];
  let atStart: Set<string>;

  beforeAll(async () => {
    await openCity({
      atLogin: () => {
        loginFaults = [...textFaults(Core.gui.root), ...typeFaults(Core.gui.root)];
      },
    });
    // The power banner opens on a real-time delay, so one sample's banner would land among a later one's screens.
    vi.spyOn(features.powerEffect, 'show').mockImplementation(() => {});
    await rest();
    atStart = new Set(shown.keys());
  }, 90_000);

  it('the texts of the login screen and the city fit', () => {
    expect([...loginFaults, ...textFaults(Core.gui.root), ...typeFaults(Core.gui.root)]).toEqual([]);
  });

  for (const [path, states] of samples) {
    for (const [i, sample] of states.entries())
      it(i ? `${path} ${i + 1}` : path, () => tryScreen(path, sample));
  }

  for (const path of layouts.keys()) {
    if (samples.has(path) || !isScreen(path, layouts.get(path)!)) continue;
    it(path, async () => {
      if (!atStart.has(path)) await tryScreen(path, {});
    });
  }

  it('every layout was shown: by its key, by a sample, or inside another', () => {
    expect([...layouts.keys()].filter((path) => !shown.has(path))).toEqual([]);
  });
}

/**
 * Opens a screen, visits its tabs and closes it. Errors in its lifecycle hooks are logged, which fails the
 * test.
 */
async function tryScreen(path: string, sample: ScreenSample): Promise<void> {
  expect(layouts.has(path), `There is a sample, but no layout "${path}"`).toBe(true);
  const before = new Set(openNodes());
  const opened = () => openNodes().filter((node) => !before.has(node));
  const faults = new Set<string>();
  try {
    shown.delete(path);
    await openSample(path, sample);
    await playUntil(() => shown.has(path), 5);
    const root = shown.get(path)!;
    const check = async () => {
      await rest();
      // Rewards may still be dropping into place, larger and paler than they will be.
      if (typeFaults(root).length) run(1);
      const places = { checkPlaces: !sample.textMoves };
      for (const fault of [
        ...textFaults(root, places),
        ...typeFaults(root),
        ...buttonFaults(root),
        ...edgeFaults(root),
      ])
        faults.add(fault);
    };
    await check();
    for (const tabs = new Tabs(root); tabs.next(); ) await check();
    for (const fault of hiddenTextFaults(root)) faults.add(fault);
    await sample.close?.();
    for (const node of opened()) close(node);
    await rest();
    for (const node of opened()) faults.add(`${node.name} stays open`);
  } finally {
    for (const node of opened()) node.destroy();
  }
  expect([...faults]).toEqual([]);
}

/** Runs until the responses have arrived and the opening animation has finished. */
async function rest(): Promise<void> {
  for (let round = 0; round < 3; round++) {
    await new Promise((resolve) => setTimeout(resolve));
    run(0.2);
    await playUntil(() => !PostQueue.postQueue.length && !spc.callbacks.size);
  }
}

function openNodes(): Node[] {
  const { ui, popup, dialog, system } = Core.gui;
  return [ui, popup, dialog, system].flatMap((layer) => layer.children);
}

function close(node: Node): void {
  const panel = node.getComponent(UICmpt);
  if (node.getComponent(DelegateComponent)) Core.gui.removeByNode(node, true);
  else if (panel) panel.doClose();
  else node.destroy();
}
