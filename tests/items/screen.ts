/*
 * Helpers for tests that open panels and layouts on the game's stage. Importing them also
 * registers a cleanup after each test, which clears three layers and the popup node that place
 * adds to. opened and closed play the game on until a node of that name is open or gone.
 */
import { afterEach } from 'vitest';
import { assets, Prefab } from '#engine/assets';
import type { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { ItemCmpt } from '#game/city/cells/ItemCmpt';
import { Core } from '#main/core/Core';
import { LayerType } from '#main/ui/layers/LayerType';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';
import { isOpen, run } from '#tests/engine/headless';
import { playUntil } from '#tests/launch/game';

afterEach(async () => {
  const { gui } = Core;
  for (const layer of [LayerType.System, LayerType.Dialog, LayerType.PopUp]) gui.clearByLayer(layer);
  gui.popup.destroyAllChildren();
  // Gives callbacks that are already queued a turn before the next test starts.
  await new Promise((resolve) => setTimeout(resolve));
});

/** Waits for a screen and for its entry animation. */
export async function opened(name: string): Promise<Node> {
  await playUntil(() => isOpen(name));
  run(0.3);
  return stage.root.find(name)!;
}

export const closed = (name: string) => playUntil(() => !stage.root.find(name));

/**
 * Without a name, the last part of the path is the node to wait for: 'a/b/Mail' waits for 'Mail'.
 */
export function openPanel(path: string, params: unknown, name = path.split('/').at(-1)!): Promise<Node> {
  UIMgrCmpt.Instance.OpenPrefabByType(path, params, LayerType.PopUp);
  return opened(name);
}

/** Builds a layout above the city, relative to the screen's centre. */
export function place(path: string, x = 0, y = 0): Node {
  const node = assets.take('MorvBundle', path, Prefab)!.create();
  node.setPosition(x, y);
  Core.gui.popup.active = true;
  Core.gui.popup.addChild(node);
  return node;
}

export const placeCell = (x = 0, y = 0) => place('Base/item', x, y).getComponent(ItemCmpt)!;
