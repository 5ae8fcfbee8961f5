import type { Browser, Page } from 'playwright-core';
import { afterAll, beforeAll, describe, expect, it } from 'vitest';
import { staticData } from '#bundles/excel/staticData';
import { startServer } from '#tests/server/play';
import { findBrowser, openBrowser } from '../../tools/browser';
import { BUILT, ensureBuilt } from '../../tools/ensureBuilt';

type Color = readonly [red: number, green: number, blue: number];

/** Places and colours by which a player tells the screens apart; places in the 1080 x 2160 points of the design. */
const signs = {
  retryNote: { x: 200, y: 940, color: [241, 222, 184] },
  login: { x: 310, y: 1752, color: [255, 185, 56] },
  city: { x: 60, y: 560, color: [147, 184, 255] },
} satisfies Record<string, { x: number; y: number; color: Color }>;

const buttons = { retry: [540, 1220], agree: [136, 1892], account: [540, 1482], start: [540, 1752] } as const;

/** Pixels of the window for one point of the design. */
const SCALE = 0.25;

/** What the canvas shows at a place; read in the frame that drew it. */
const readPixel = (x: number, y: number) => `new Promise((done) => requestAnimationFrame(() => {
  const game = document.querySelector('canvas');
  const copy = Object.assign(document.createElement('canvas'), { width: 1, height: 1 }).getContext('2d');
  if (game) copy.drawImage(game, ${-x * SCALE}, ${-y * SCALE});
  done([...copy.getImageData(0, 0, 1, 1).data]);
}))`;

async function see(page: Page, sign: keyof typeof signs): Promise<void> {
  const { x, y, color } = signs[sign];
  const shown = async () => {
    const pixel = (await page.evaluate(readPixel(x, y)).catch(() => [])) as number[];
    return Math.max(...color.map((part, i) => Math.abs(part - (pixel[i] ?? -255))));
  };
  await expect.poll(shown, { timeout: 60_000, interval: 200, message: sign }).toBeLessThan(30);
}

async function tap(page: Page, button: keyof typeof buttons): Promise<void> {
  const [x, y] = buttons[button];
  await page.mouse.click(x * SCALE, y * SCALE);
}

const isHere = !!findBrowser();
if (!isHere) console.info('Skipped the run in a browser: no Chromium on the PATH');

describe.skipIf(!isHere)('the built game in a browser', { timeout: 180_000 }, () => {
  let browser: Browser;

  beforeAll(async () => {
    ensureBuilt();
    browser = await openBrowser();
  }, 120_000);
  afterAll(() => browser?.close());

  it('leads from the empty page past a broken download to the city, and there again after a reload', async () => {
    const server = await startServer({ tables: staticData(), client: BUILT, developer: false });
    const page = await browser.newPage({ viewport: { width: 1080 * SCALE, height: 2160 * SCALE } });
    const faults: unknown[] = [];
    page.on('pageerror', (error) => faults.push(error));
    page.on('console', (line) => line.type() === 'error' && faults.push(line.text()));

    await page.route(/PropIcon/, (route) => route.abort(), { times: 1 });
    await page.goto(server.url);
    await see(page, 'retryNote');
    faults.length = 0;
    await tap(page, 'retry');

    await see(page, 'login');
    await tap(page, 'agree');
    await tap(page, 'account');
    await page.keyboard.type('ann');
    await tap(page, 'start');
    await see(page, 'city');

    await page.reload();
    await see(page, 'login');
    await tap(page, 'start');
    await see(page, 'city');
    expect(faults).toEqual([]);
    expect(server.realms.get(1)!.find('ann')?.character.name).toBeTruthy();
  });
});
