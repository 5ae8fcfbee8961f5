/*
 * Plays from launch to the login screen against a server started for the test, then opens an
 * agreement and checks the address in its web view.
 */
import { expect, it, vi } from 'vitest';
import { staticData } from '#bundles/excel/staticData';
import { stage } from '#engine/Stage';
import { WebView } from '#engine/widgets/WebView';
import { Core } from '#main/core/Core';
import { tap } from '#tests/engine/headless';
import { launch, playUntil, reachLogin } from '#tests/launch/game';
import { startServer } from '#tests/server/play';

it('the login screen shows an agreement at its address, although the web view loads later', async () => {
  const server = await startServer({ tables: staticData(), developer: false });
  await launch(server.url);
  await reachLogin();
  const { game } = Core.config;
  const privacy = 'https://example.org/privacy';
  // Replaces one address and keeps the others.
  vi.spyOn(game, 'outsidePages', 'get').mockReturnValue({ ...game.outsidePages, privacy });
  // Stays undefined until the panel, its web view and an address exist, so playUntil can wait for
  // it.
  const shownPage = () => stage.root.find('CommonDescribe')?.getComponentInChildren(WebView)?.url;

  tap('LabelBtn2');
  await playUntil(shownPage, 60);
  expect(shownPage()).toBe(privacy);
}, 120_000);
