import { beforeAll, expect, it } from 'vitest';
import { assets } from '#engine/assets';
import type { Node } from '#engine/Node';
import { Label } from '#engine/widgets/Label';
import { Core } from '#main/core/Core';
import { LayerType } from '#main/ui/layers/LayerType';
import { panelPaths } from '#main/ui/panelPaths';
import { UICmpt } from '#main/ui/UICmpt';
import { UIConfigData } from '#main/ui/UIConfigData';
import { UIID } from '#main/ui/UIID';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';
import { isShown, run } from '#tests/engine/headless';
import { allTexts as lang } from '#tests/lang/allTexts';
import { playUntil } from '#tests/launch/game';
import { openCity } from '#tests/ui/city';
import { openers, parameters } from '#tests/ui/samples';

const layers = () => [Core.gui.ui, Core.gui.popup, Core.gui.dialog, Core.gui.system];
const has = (bundle: string, path: string) => assets.bundle(bundle)?.has(path) ?? false;
const panels = () =>
  Object.entries(panelPaths).filter(([, path]) => has('MorvBundle', path)) as [
    keyof typeof panelPaths,
    string,
  ][];
const screens = () =>
  Object.entries(UIConfigData)
    .filter(([, { bundle, prefab }]) => has(bundle, prefab))
    .map(([id]) => Number(id) as UIID)
    .filter((id) => !Core.gui.has(id));

/** Keys that a player reads in the place of their texts. */
const bareKeys = (node: Node): string[] =>
  node
    .getComponentsInChildren(Label)
    .map((label) => (isShown(label.node) ? String(label.string) : ''))
    .filter((text) => /[a-z]{2}/.test(text) && Object.hasOwn(lang, text) && lang[text].cn !== text);

beforeAll(async () => {
  await openCity();
}, 90_000);

it('every panel opens, works for a second and closes without a complaint', async () => {
  const { popup } = Core.gui;
  const faults: unknown[] = [];
  for (const [key, path] of panels()) {
    const before = [...popup.children];
    // The first key opens a dialog in its place.
    const name = key === 'rewardPop' ? panelPaths.rewardPopOld : path;
    UIMgrCmpt.Instance.OpenPrefabByType(name, parameters[key], LayerType.PopUp);
    const opened = () => popup.children.find((node) => !before.includes(node));
    await playUntil(opened);
    const node = opened()!;
    run(1);
    for (const text of bareKeys(node)) faults.push(`${key} shows the key "${text}"`);
    const panel = node.getComponent(UICmpt);
    if (panel) panel.doClose();
    else node.destroy();
    run(0.2);
    if (node.isValid) faults.push(`${key} stays open`);
  }
  expect(panels().length).toBeGreaterThan(4);
  expect(faults).toEqual([]);
}, 60_000);

it('every screen opens and closes without a complaint', async () => {
  const faults: unknown[] = [];
  for (const id of screens()) {
    const { prefab } = UIConfigData[id];
    if (openers[id]) openers[id]();
    else Core.gui.open(id);
    const opened = () => layers().flatMap((layer) => layer.get(prefab))[0];
    await playUntil(opened);
    const node = opened();
    run(0.5);
    for (const text of bareKeys(node)) faults.push(`${UIID[id]} shows the key "${text}"`);
    Core.gui.remove(id);
    await playUntil(() => !Core.gui.has(id));
    if (node.isValid) faults.push(`${UIID[id]} stays open`);
  }
  expect(faults).toEqual([]);
}, 60_000);
