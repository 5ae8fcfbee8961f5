import { assets, Prefab } from '#engine/assets';
import { input } from '#engine/input';
import type { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { EditBox } from '#engine/widgets/EditBox';
import { Toggle } from '#engine/widgets/Toggle';
import { Core } from '#main/core/Core';
import { layouts } from '#tests/ui/checks/layouts';
import { isScreen, loadSamples, openSample, pathOf } from '#tests/ui/samples';
import { Tabs } from '#tests/ui/tabs';

/** The developer mode account that has everything unlocked. */
const ACCOUNT = 'advanced';

/** For each step on a busy machine. */
const PATIENCE_MS = 180_000;

/** Closes whatever the previous screenshot opened. */
let leave: (() => Promise<void>) | undefined;
let tabs: Tabs | undefined;

const pause = (seconds: number) => new Promise((resolve) => setTimeout(resolve, seconds * 1000));

/** Returns the first result of `find` that is truthy. */
export async function waitFor<T>(find: () => T, what = String(find)): Promise<NonNullable<T>> {
  for (const end = Date.now() + PATIENCE_MS; Date.now() < end; await pause(0.05)) {
    const found = find();
    if (found) return found;
  }
  throw new Error(`Timed out waiting for ${what}`);
}

const liveNode = (name: string): Node | undefined => {
  const node = stage.root.find(name);
  return node?.isLive ? node : undefined;
};

const shown = (name: string): Promise<Node> => waitFor(() => liveNode(name), name);

const gone = (name: string): Promise<unknown> => waitFor(() => !liveNode(name), `the end of ${name}`);

async function tap(name: string): Promise<void> {
  const { x, y } = (await shown(name)).worldPosition;
  input.touchStart(1, x, y);
  await pause(0.15);
  input.touchEnd(1, x, y);
}

async function atLogin(): Promise<void> {
  await shown('startGame');
  await gone('Loading');
}

export async function enterCity(account = ACCOUNT): Promise<void> {
  await atLogin();
  (await shown('accountED')).getComponent(EditBox)!.string = account;
  stage.root.find('ToggleXIeYi')!.getComponent(Toggle)!.isChecked = true;
  await pause(0.6);
  await tap('startGame');
  await shown('UIBottom');
  await gone('Loading');
  // The city shows a few frames before its state listens to requests.
  const ready = stage.frame + 5;
  await waitFor(() => stage.frame >= ready);
}

/**
 * Navigates to "login", "city", a screen's `UIID`, a panel's key, or any layout of "MorvBundle" by its path.
 */
export async function show(name: string): Promise<void> {
  if (name === 'login') return atLogin();
  if (!stage.root.find('ToggleShop')) await enterCity();
  await leave?.();
  leave = undefined;
  tabs = undefined;
  const { popup, dialog, system } = Core.gui;
  for (const layer of [popup, dialog, system]) layer.clear();
  popup.destroyAllChildren();
  if (name !== 'city') await open(name.replace(/^MorvBundle\//, ''));
}

/** Lists the screens that match a pattern such as "shop/*", with a name for each of their samples. */
export async function list(pattern: string): Promise<string[]> {
  await show('city');
  const samples = await loadSamples([...layouts.keys()]);
  const matcher = new RegExp(`^${pattern.replaceAll('*', '.*')}$`);
  return [...new Set([...samples.keys(), ...layouts.keys()])]
    .filter((path) => matcher.test(path))
    .filter((path) => samples.has(path) || isScreen(path, layouts.get(path)!))
    .flatMap((path) => (samples.get(path) ?? [{}]).map((_, i) => (i ? `${path}.${i + 1}` : path)));
}

/** Opens the next tab of the screen on top. Returns false if all were seen. */
export async function nextTab(): Promise<boolean> {
  return tabs?.next() ?? false;
}

/** "Tips4.2" is the second sample of "Tips4". */
async function open(request: string): Promise<void> {
  const [name, state = '1'] = request.split('.');
  const path = pathOf(name);
  const paths = assets.bundle('MorvBundle')!.list('', Prefab);
  const sample = (await loadSamples(paths)).get(path)?.[Number(state) - 1];
  const before = [...Core.gui.ui.children];
  await openSample(path, sample);
  await pause(0.5);
  const { ui, popup, dialog, system } = Core.gui;
  const top = [system, dialog, popup, ui].flatMap(({ children }) => [...children].reverse());
  const root = top.find((node) => node.isLive && !before.includes(node));
  tabs = root && new Tabs(root);
  leave = async () => {
    await sample?.close?.();
    for (const node of [...Core.gui.ui.children]) if (!before.includes(node)) node.destroy();
  };
}
