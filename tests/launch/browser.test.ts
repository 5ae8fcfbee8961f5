/*
 * Opens the built client in a real browser, served by a local game server, and checks what tests
 * without a screen can't: recovery from failed downloads, the characters in the first font cut,
 * and real text widths. The browser is shared, while each test opens its own server and page and
 * closes the page at its end. Without an installed browser the whole group is skipped.
 */
import type { Browser } from 'playwright-core';
import { afterAll, beforeAll, describe, expect, it } from 'vitest';
import { staticData } from '#bundles/excel/staticData';
import { textMetrics } from '#engine/widgets/textMetrics';
import { startServer } from '#tests/server/play';
import { findBrowser, openBrowser } from '#tools/browser';
import { BUILT, ensureBuilt } from '#tools/ensureBuilt';
import { charactersOfCuts } from '#tools/fontCuts';
import { GamePage } from '#tools/GamePage';

describe.skipIf(!findBrowser())('the built game in a browser', { timeout: 180_000 }, () => {
  let browser: Browser;

  beforeAll(async () => {
    ensureBuilt();
    browser = await openBrowser();
  }, 120_000);
  // The browser is undefined if the build or the start failed, and the clean-up must not hide that
  // first error.
  afterAll(() => browser?.close());

  async function open() {
    const server = await startServer({ tables: staticData(), client: BUILT, developer: false });
    return { server, game: await GamePage.open(browser) };
  }

  /** Blocks a download until the retry notice appears, then retries. */
  async function breakDownload(game: GamePage, file: RegExp, start: () => Promise<unknown>): Promise<void> {
    // The order matters: the block has to be set before the download starts, and lifted before the
    // tap on Retry, or the retry would fail as well. The faults are emptied in between because the
    // blocked download was expected to cause some.
    await game.page.route(file, (route) => route.abort());
    await start();
    await game.see('RetryNote');
    expect((await game.nodes()).filter(({ name }) => name === 'ProgressBar')).toEqual([]);
    await game.page.unroute(file);
    game.faults.length = 0;
    await game.tap('Retry');
  }

  it('leads past broken downloads, before and after the login, to the story', async () => {
    const { server, game } = await open();
    await breakDownload(game, /\/BundleLoading-/, () => game.page.goto(server.url));
    // This file is needed only after the login screen, so the page is reloaded and the login
    // repeated with the download blocked.
    await breakDownload(game, /\/PropIcon-/, async () => {
      await game.reach('startGame');
      await game.page.reload();
      await game.logIn('ann');
    });

    await game.tap('startGame');
    await game.see('BtnSkip');
    // Only faults since the last retry are left in this list, and there must be none.
    expect(game.faults).toEqual([]);
    expect(server.realms.get(1)!.find('ann')?.character.name).toBeTruthy();
    await game.page.close();
  });

  it('has every character of the login screen and its notice in the first cut of the font', async () => {
    const { server, game } = await open();
    // The notices arrive only after their screen has opened.
    await game.page.route(/get-notice/, (route) => game.see('empty').then(() => route.continue()));
    await game.page.goto(server.url);
    await game.tap('NoticeBtn');
    await game.see(/法师/);
    // Collects the non-ASCII characters of all texts on the screen, one by one. Each has to be in
    // the first cut, or it would lack its glyph until another cut arrives.
    const shown = (await game.nodes()).flatMap(({ text }) => text.match(/\P{ASCII}/gu) ?? []);
    const { first } = charactersOfCuts();
    expect(shown.filter((character) => !first.includes(character))).toEqual([]);
    await game.page.close();
  });

  it('speaks English with "en", in a font as wide as tests without a screen assume', async () => {
    const { server, game } = await open();
    await game.page.goto(`${server.url}?en`);
    await game.reach('startGame');
    expect(await game.page.evaluate('[document.title, document.documentElement.lang]')).toEqual([
      'Wall Guard',
      'en',
    ]);

    const text = 'Hold the Wall: 1,234 (56%) 守城';
    const width = await game.page.evaluate<number>(`(() => {
      const context = document.createElement('canvas').getContext('2d');
      context.font = '100px GameLatin, GameChinese';
      return context.measureText('${text}').width;
    })()`);
    // One decimal digit allows a ratio that differs from 1 by less than 0.05, so the estimate may
    // be about 5% off. Both widths are taken at size 100.
    expect(textMetrics.width(text, { fontSize: 100 }) / width).toBeCloseTo(1, 1);
    await game.page.close();
  });
});
