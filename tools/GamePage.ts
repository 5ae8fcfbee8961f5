import type { Browser, Page } from 'playwright-core';
import type { NodeInfo } from '#engine/inspect';

/** A node's name, the end of its path ("Login/startGame"), or a pattern for its text. */
export type Wanted = string | RegExp;

const PATIENCE = 60_000;

/**
 * Runs in the page before the game. It takes over the frame clock and defines `fastForward(seconds)`, which runs
 * that many seconds of frames at once and discards their draw calls.
 */
const FRAME_CLOCK = `{
  const request = requestAnimationFrame.bind(window);
  const waiting = [];
  let now = 0;
  let lead = 0;
  let isSkipping = false;
  const runFrame = () => waiting.splice(0).forEach((callback) => callback(now));
  window.requestAnimationFrame = (callback) => waiting.push(callback);
  request(function tick(time) {
    request(tick);
    now = time + lead;
    runFrame();
  });
  for (const { prototype } of [WebGLRenderingContext, WebGL2RenderingContext]) {
    for (const name of ['clear', 'drawArrays', 'drawElements', 'drawArraysInstanced', 'drawElementsInstanced']) {
      const draw = prototype[name];
      if (draw) prototype[name] = function (...args) { if (!isSkipping) draw.apply(this, args); };
    }
  }
  window.fastForward = (seconds) => {
    isSkipping = true;
    for (let frame = 0; frame < seconds * 30; frame++) {
      now += 1000 / 30;
      lead += 1000 / 30;
      runFrame();
    }
    isSkipping = false;
  };
}`;

const middleOf = ({ box }: NodeInfo) => ({ x: box.x + box.width / 2, y: box.y + box.height / 2 });

/** The built game in a browser tab. It finds nodes through `game.nodes()` and sends real touches. */
export class GamePage {
  /** Uncaught errors and `console.error` lines. */
  readonly faults: string[] = [];

  private constructor(readonly page: Page) {
    page.on('pageerror', (error) => this.faults.push(error.stack ?? error.message));
    page.on('console', (line) => line.type() === 'error' && this.faults.push(line.text()));
  }

  /** A small window keeps machines without a GPU fast. */
  static async open(browser: Browser, width = 270): Promise<GamePage> {
    return new GamePage(await browser.newPage({ viewport: { width, height: width * 2 }, hasTouch: true }));
  }

  /** Enables `fastForward` for the pages that are loaded from now on. */
  async controlFrames(): Promise<void> {
    await this.page.addInitScript(FRAME_CLOCK);
  }

  /** Plays some seconds without waiting for them, however slow the machine is. Real-time timers don't advance. */
  async fastForward(seconds: number): Promise<void> {
    await this.page.evaluate(`fastForward(${seconds})`);
  }

  /** The live nodes from back to front; none while the page loads. */
  nodes(): Promise<NodeInfo[]> {
    return this.page.evaluate<NodeInfo[]>('globalThis.game?.nodes() ?? []').catch(() => []);
  }

  /** Waits for a live node and returns the frontmost. */
  see(wanted: Wanted): Promise<NodeInfo> {
    return this.waitFor(wanted, () => true);
  }

  /** Waits until a touch would reach a node. */
  reach(wanted: Wanted): Promise<NodeInfo> {
    return this.waitFor(wanted, ({ reachable }) => reachable);
  }

  async tap(wanted: Wanted): Promise<void> {
    await this.tapOn(await this.reach(wanted));
  }

  /** Taps the middle of a node, whatever lies there. */
  async tapOn(node: NodeInfo): Promise<void> {
    const { x, y } = middleOf(node);
    await this.page.touchscreen.tap(x, y);
  }

  /** Drags a finger from the middle of one node to that of another. */
  async drag(from: NodeInfo, to: NodeInfo): Promise<void> {
    const session = await this.page.context().newCDPSession(this.page);
    await session.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [middleOf(from)] });
    await session.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: [middleOf(to)] });
    await session.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
    await session.detach();
  }

  /** Goes from the login screen into the game, on a fresh device. */
  async logIn(account: string): Promise<void> {
    await this.reach('startGame');
    if (!this.page.url().endsWith('?en')) await this.tap('ToggleXIeYi');
    await this.tap('accountED');
    await this.page.keyboard.type(account);
    await this.tap('startGame');
  }

  private async waitFor(wanted: Wanted, isReady: (node: NodeInfo) => boolean): Promise<NodeInfo> {
    const matches = ({ path, text }: NodeInfo) =>
      typeof wanted === 'string' ? `/${path}`.endsWith(`/${wanted}`) : wanted.test(text);
    for (const end = Date.now() + PATIENCE; Date.now() < end; await this.page.waitForTimeout(100)) {
      const found = (await this.nodes()).findLast((node) => matches(node) && isReady(node));
      if (found) return found;
    }
    throw new Error([`Timed out waiting for ${wanted}`, ...this.faults].join('\n'));
  }
}
