import { WebSocket } from 'ws';
import { bundles, firstParts } from '#bundles/bundles';
import { clientConfig } from '#bundles/resources/clientConfig';
import resources from '#bundles/resources/developer';
import firstResources from '#bundles/resources/first';
import { assets, type BundleContent, Prefab } from '#engine/assets';
import { stage } from '#engine/Stage';
import { EditBox } from '#engine/widgets/EditBox';
import { Toggle } from '#engine/widgets/Toggle';
import { find, isShown, tap, textOf } from '#tests/engine/headless';

// Older Node versions have no built-in WebSocket.
globalThis.WebSocket ??= WebSocket as unknown as typeof globalThis.WebSocket;

/** Starts the whole client against a server, beginning with the launch scene. */
export async function launch(serverUrl: string): Promise<void> {
  const host = new URL(serverUrl).host;
  const config = { ...clientConfig, config: { ...clientConfig.config, httpServer01: host } };
  const withConfig = (content: BundleContent) => async () => ({
    default: { ...content, json: { ...content.json, config } },
  });
  assets.install({ ...bundles, resources: withConfig(resources) });
  assets.startWith({ ...firstParts, resources: withConfig(firstResources) });
  await new Promise<void>((resolve) => assets.loadBundle('BundleMain', () => resolve()));
  stage.root.addChild(assets.take('BundleMain', 'StartScene', Prefab)!.create());
}

/** Runs the game, with its requests and timers, until `done` is true. */
export async function playUntil(done: () => unknown, seconds = 10): Promise<void> {
  const end = Date.now() + seconds * 1000;
  while (!done()) {
    if (Date.now() > end) throw new Error(`Still not true after ${seconds} s: ${done}`);
    await new Promise((resolve) => setTimeout(resolve, 2));
    stage.step(1 / 60);
  }
}

/** The login screen is up and the server list has arrived. */
export const atLogin = () => isShown(stage.root.find('startGame')) && !!textOf('serverName');

export const atCity = () => isShown(stage.root.find('ToggleShop')) && !isShown(stage.root.find('Loading'));

/** Accepts the agreement and types an account. */
export function agree(account: string): void {
  find('ToggleXIeYi').getComponent(Toggle)!.isChecked = true;
  find('accountED').getComponent(EditBox)!.string = account;
}

/** A busy machine takes its time to load the modules. */
export const reachLogin = () => playUntil(atLogin, 60);

/** Goes from launch through the login screen to the city. */
export async function enterCity(account: string): Promise<void> {
  await reachLogin();
  agree(account);
  tap('startGame');
  await playUntil(atCity, 60);
}
