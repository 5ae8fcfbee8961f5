/*
 * Checks what the engine draws, plays and accepts as input in a real browser. One page is served
 * and opened for the whole suite, and its global checks object does the work inside the browser;
 * each test calls one of its methods there and compares the plain data that comes back. Tests that
 * need real input drive the mouse and keyboard from outside. They all share that page, so whatever
 * one test leaves behind is there for the next.
 */
import type { Page } from 'playwright-core';
import { afterAll, beforeAll, describe, expect, it } from 'vitest';
import { findBrowser, openBrowser } from '#tools/browser';
import { servePage } from '#tools/servePage';
import type { Checks } from './page';

/**
 * The value exists only in the browser; here the declaration gives types to the callbacks that
 * page.evaluate sends there.
 */
declare const checks: Checks;

/**
 * The colour expected where nothing is drawn, already rounded to steps of 51.
 */
const none = '51 0 51';
const [red, green, blue, black] = ['255 0 0', '0 255 0', '0 0 255', '0 0 0'];

// Without a browser on the machine the suite is skipped, not failed.
describe.skipIf(!findBrowser())('in the browser', { timeout: 60_000 }, () => {
  let page: Page;
  let close: () => Promise<void>;

  beforeAll(async () => {
    const served = await servePage('tests/render/page.html');
    const chromium = await openBrowser();
    // Assigned before the page is loaded, so a failure in newPage or goto still leaves afterAll
    // something to close.
    close = async () => {
      await chromium.close();
      await served.close();
    };
    page = await chromium.newPage({ viewport: { width: 270, height: 540 } });
    await page.goto(served.address);
    // Loading the page isn't enough: the tests may start only once its script has set the global.
    await page.waitForFunction('globalThis.checks');
  });

  // If setup failed before close was assigned, there is nothing to call.
  afterAll(() => close?.());

  it('the picture follows the tree of nodes', async () => {
    const seen = await page.evaluate(() => checks.followsTheTree());
    expect(seen).toEqual([red, blue, red, blue, red, none, green, blue, green, blue, none]);
  });

  it('tint, mask and fill keep to their own', async () => {
    const white = '255 255 255';
    const seen = await page.evaluate(() => checks.paintsSprites());
    expect(seen).toEqual([red, white, white, white, none, red, none, red, none, none]);
  });

  it('an enlarged picture covers its node up to the edges', async () => {
    const seen = await page.evaluate(() => checks.fillsNodes());
    // Five cases, each a pair of samples; a gap at a sampled edge would show another colour than
    // red.
    expect(seen).toEqual(Array(5).fill([red, red]));
  });

  it('masks nest, and a hole leaves its node undarkened', async () => {
    const seen = await page.evaluate(() => checks.nestsMasks());
    expect(seen).toEqual({ masked: [blue, red, none, green], hole: [green, black, black] });
  });

  it('a frame is drawn only when something visible changed', async () => {
    expect(await page.evaluate(() => checks.skipsStillFrames())).toEqual({
      still: false,
      movedEmptyNode: false,
      movedHiddenNode: false,
      moved: true,
      burstInFlight: true,
      burstOver: false,
    });
  });

  it('glow adds light within the same draw call', async () => {
    const seen = await page.evaluate(() => checks.glows());
    expect(seen).toEqual({ sprite: '255 255 0', particle: '255 0 255', covered: green, draws: 1 });
  });

  it('copies of a collage move by themselves, from when each was shown until their clips end', async () => {
    expect(await page.evaluate(() => checks.drawsCollages())).toEqual({
      halfway: [red, red],
      oneEnded: [red, red],
      isDrawn: [true, false],
    });
  });

  it('more textures and quads than one draw call or the first buffer holds are all drawn', async () => {
    expect(await page.evaluate(() => checks.outgrowsTheBatch())).toEqual([red, green, blue]);
  });

  it.each([
    ['particles', { way: [red, red], reused: [none, none] }],
    ['following particles', { way: [none, none], reused: [none, none] }],
    ['trail', { way: [red, red], reused: [none, none] }],
  ] as const)('%s on the way of a fast node, and after its reuse', async (effect, expected) => {
    // The effect's name goes as an argument because a function sent to the browser can't reach
    // variables of this scope.
    expect(await page.evaluate((name) => checks.leavesTrails(name), effect)).toEqual(expected);
  });

  it('a figure follows its clip, and a flash or a dye spares its dark line', async () => {
    const ink = '51 0 51';
    expect(await page.evaluate(() => checks.showsFigures())).toEqual({
      start: { body: red, line: ink, rim: green },
      halfway: [blue, red],
      flashing: { body: '255 255 255', line: ink, rim: green },
      dyed: { body: '0 255 255', line: ink, rim: green },
      partsAskedAgain: 0,
    });
  });

  it('what was warmed needs no new texture and one draw call, and is still shown after its release', async () => {
    const { warm, released, progress } = await page.evaluate(() => checks.warms());
    expect(warm).toEqual({ uploads: 0, draws: 1, color: green });
    expect(released.color).toBe(green);
    expect(released.uploads).toBeGreaterThan(0);
    // Progress may repeat a value but must not fall, and it runs from exactly 0 to exactly 1.
    expect(progress).toEqual(progress.toSorted((a, b) => a - b));
    expect([progress[0], progress.at(-1)]).toEqual([0, 1]);
  });

  it('a text of any length is shown to its end', async () => {
    const seen = await page.evaluate(() => checks.showsLongTexts());
    expect(seen).toEqual(['255 255 255', none, '255 255 255', none]);
  });

  it('the pixels of old texts are freed at once, and the latest are kept', async () => {
    expect(await page.evaluate(() => checks.forgetsTexts())).toEqual([0, 64]);
  });

  it('everything is drawn again after the graphics were lost', async () => {
    expect(await page.evaluate(() => checks.outlivesLostGraphics())).toEqual(['255 0 0', '255 0 0']);
  });

  it('the game is silent while nobody sees it', async () => {
    // Browsers keep audio suspended until the user has acted on the page, so a click comes first.
    await page.mouse.click(1, 1);
    expect(await page.evaluate(() => checks.fallsSilentUnseen())).toEqual(['suspended', 'running']);
  });

  it('effects and music are synthesised in their length', async () => {
    const sounds = await page.evaluate(() => checks.playsSounds());
    expect(sounds.map(({ isHeard }) => isHeard)).toEqual([true, true]);
    expect(sounds[0].seconds).toBeCloseTo(0.31, 2);
    expect(sounds[1].seconds).toBeCloseTo(1, 2);
  });

  it('a page of the web lies on its node while that is seen', async () => {
    const pages = await page.evaluate(() => checks.laysPagesOver());
    // A box of 100 by 200 in the middle of the 270 by 540 viewport starts at (270 - 100) / 2 = 85
    // and (540 - 200) / 2 = 170.
    expect(pages).toEqual({ place: [85, 170, 100, 200], left: 0 });
  });

  it('a mouse gets the hand over a button for as long as that can be tapped', async () => {
    const button = await page.evaluateHandle(() => checks.showButton());
    const cursor = () => page.evaluate(() => getComputedStyle(document.querySelector('canvas')!).cursor);
    await page.mouse.move(20, 20);
    expect(await cursor()).toBe('auto');
    await page.mouse.move(135, 100);
    expect(await cursor()).toBe('pointer');
    await button.evaluate((node) => node.destroy());
    // The cursor may change a little after the node is gone, so this polls instead of reading
    // once.
    await expect.poll(cursor, { timeout: 10_000 }).toBe('auto');
  });

  it('a finger taps a button, and a keyboard types into a field', async () => {
    const controls = await page.evaluateHandle(() => checks.showControls());
    await page.mouse.click(135, 270);
    await page.mouse.click(135, 440);
    // The IME composition for a Chinese word is longer than the field's limit.
    const keyboard = await page.context().newCDPSession(page);
    for (const text of ['shou', 'shou cheng']) {
      await keyboard.send('Input.imeSetComposition', { text, selectionStart: 0, selectionEnd: text.length });
      // Waiting for a frame lets the page handle this composition step before the next one.
      await page.evaluate(() => new Promise(requestAnimationFrame));
    }
    await keyboard.send('Input.insertText', { text: '守城' });
    // Safari reports the Enter that ended a composition after it.
    await page.evaluate(() =>
      document.activeElement!.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter', keyCode: 229 })),
    );
    // The field must still have the focus after that Enter. It holds four characters: two Chinese
    // ones, the space and the 7 fill it, and the 8 is dropped.
    await page.keyboard.type(' 78');
    const result = await controls.evaluate(({ taps, text }) => ({ taps: taps(), text: text() }));
    expect(result).toEqual({ taps: 1, text: '守城 7' });
  });
});
