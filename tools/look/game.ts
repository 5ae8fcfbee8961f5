import { input } from '#engine/input';
import type { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { EditBox } from '#engine/widgets/EditBox';
import { Toggle } from '#engine/widgets/Toggle';
import { Core } from '#main/core/Core';
import { LayerType } from '#main/ui/layers/LayerType';
import { panelPaths } from '#main/ui/panelPaths';
import { UIConfigData } from '#main/ui/UIConfigData';
import { UIID } from '#main/ui/UIID';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';
import { openers, parameters } from '#tests/ui/samples';

/** The developer mode's player who has everything open. */
const ACCOUNT = 'advanced';

const pause = (seconds: number) => new Promise((resolve) => setTimeout(resolve, seconds * 1000));

async function shown(name: string): Promise<Node> {
  for (;;) {
    const node = stage.root.find(name);
    if (node?.isLive) return node;
    await pause(0.05);
  }
}

async function gone(name: string): Promise<void> {
  while (stage.root.find(name)?.isLive) await pause(0.05);
}

async function tap(name: string): Promise<void> {
  const { x, y } = (await shown(name)).worldPosition;
  input.touchStart(1, x, y);
  await pause(0.15);
  input.touchEnd(1, x, y);
}

async function enterCity(): Promise<void> {
  (await shown('accountED')).getComponent(EditBox)!.string = ACCOUNT;
  stage.root.find('ToggleXIeYi')!.getComponent(Toggle)!.isChecked = true;
  await pause(0.6);
  await tap('startGame');
  await shown('UIBottom');
  await gone('Loading');
}

/** Brings the game to "login", "city", a screen's `UIID`, a panel's key, or any layout of "MorvBundle" by its path. */
export async function show(name: string): Promise<void> {
  if (!stage.root.find('UIBottom')) {
    await shown('startGame');
    await gone('Loading');
    if (name === 'login') return;
    await enterCity();
  }
  const { popup, dialog, system } = Core.gui;
  for (const layer of [popup, dialog, system]) layer.clear();
  popup.destroyAllChildren();
  if (name !== 'city') open(name.replace(/^MorvBundle\//, ''));
}

function open(name: string): void {
  const screen = Object.entries(UIConfigData).find(([id, row]) => UIID[+id] === name || row.prefab === name);
  if (screen) {
    const id = Number(screen[0]) as UIID;
    if (openers[id]) openers[id]();
    else Core.gui.open(id);
    return;
  }
  if (name === 'Loading2') {
    UIMgrCmpt.Instance.showLoading(2);
    return;
  }
  const panels = Object.entries(panelPaths) as [keyof typeof panelPaths, string][];
  const panel = panels.find(([key, path]) => key === name || path === name);
  UIMgrCmpt.Instance.OpenPrefabByType(panel?.[1] ?? name, panel && parameters[panel[0]], LayerType.PopUp);
}
