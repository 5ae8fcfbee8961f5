import { EditBox } from '#engine/EditBox';
import { input } from '#engine/input';
import type { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { Toggle } from '#engine/Toggle';
import { Core } from '#main/core/Core';
import { LayerType } from '#main/ui/LayerType';
import { UIID } from '#main/ui/UIID';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';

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

/** Brings the game to a screen: "login", "city", the name of a `UIID`, or the path of a panel's layout. */
export async function show(name: string): Promise<void> {
  await shown('startGame');
  await gone('Loading');
  if (name === 'login') return;
  (await shown('ToggleXIeYi')).getComponent(Toggle)!.isChecked = true;
  (await shown('accountED')).getComponent(EditBox)!.string = ACCOUNT;
  await pause(0.6);
  await tap('startGame');
  await shown('UIBottom');
  await gone('Loading');
  if (name === 'city') return;
  if (name in UIID) Core.gui.open(UIID[name as keyof typeof UIID]);
  else UIMgrCmpt.Instance.OpenPrefabByType(name, null, LayerType.PopUp);
}
