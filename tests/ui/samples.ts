// Finds the features' samples and opens them, for tests and for `npm run look`.

import { Layout } from '#bundles/kit/Layout';
import { assets, Prefab } from '#engine/assets';
import { Core } from '#main/core/Core';
import { LayerType } from '#main/ui/layers/LayerType';
import { openPanel } from '#main/ui/openPanel';
import { type PanelKey, panelPaths } from '#main/ui/panelPaths';
import type { ScreenSample, ScreenSamples } from '#main/ui/ScreenSample';
import { UICmpt } from '#main/ui/UICmpt';
import { UIConfigData } from '#main/ui/UIConfigData';
import { UIID } from '#main/ui/UIID';

const files = import.meta.glob<ScreenSamples>('/src/**/samples.ts', { import: 'samples' });

/** Returns the path of the layout behind a panel's key or the name of a `UIID`; a path stays as it is. */
export function pathOf(name: string): string {
  return panelPaths[name as PanelKey] ?? UIConfigData[UIID[name as keyof typeof UIID]]?.prefab ?? name;
}

/** Returns the `UIID` of a layout, if it has one. */
export function idOf(path: string): UIID | undefined {
  const found = Object.entries(UIConfigData).find(([, { prefab }]) => prefab === path);
  return found && Number(found[0]);
}

const keyed = new Set<string>(Object.values(panelPaths));

/** Whether a layout opens by itself: by its `UIID`, or by a panel key if it covers the screen. */
export function isScreen(path: string, prefab: Prefab): boolean {
  return idOf(path) !== undefined || (keyed.has(path) && prefab instanceof Layout && prefab.place.h === 2160);
}

/** Returns all samples by the path of their layout. "folder/*" covers the given paths that have none of their own. */
export async function loadSamples(paths: readonly string[]): Promise<Map<string, ScreenSample[]>> {
  const found = new Map<string, ScreenSample[]>();
  const modules = await Promise.all(Object.values(files).map((load) => load()));
  const named = new Set(modules.flatMap(Object.keys).map(pathOf));
  for (const module of modules) {
    for (const [name, samples = []] of Object.entries(module)) {
      const folder = name.endsWith('/*') && name.slice(0, -1);
      const inFolder = folder ? paths.filter((each) => each.startsWith(folder) && !named.has(each)) : [];
      // A folder without layouts stays in the result, so the tests report it like any misspelt path.
      for (const path of inFolder.length ? inFolder : [pathOf(name)]) {
        found.set(path, [...(found.get(path) ?? []), samples].flat());
      }
    }
  }
  return found;
}

/** Opens a layout in the running game. */
export async function openSample(path: string, sample: ScreenSample = {}): Promise<void> {
  const params = await sample.params?.();
  const id = idOf(path);
  if (sample.open) await sample.open();
  else if (sample.alone) showAlone(path, params);
  else if (id !== undefined) Core.gui.open(id, params as object | undefined);
  else openPanel(path, params, sample.layer ?? LayerType.PopUp);
}

function showAlone(path: string, params: unknown): void {
  const node = assets.take('MorvBundle', path, Prefab)!.create();
  node.getComponent(UICmpt)?.initParams(params);
  Core.gui.ui.addChild(node);
}
