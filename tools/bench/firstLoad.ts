/*
 * Starts a game server on a temporary data folder, opens its built client in a new page and adds
 * up what the page downloads until `startGame` is reached. The server, the page and the folder
 * serve a single call, and the `finally` block removes them in the reverse order of their
 * creation.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Browser, Request } from 'playwright-core';
import { staticData } from '#bundles/excel/staticData';
import { GameServer } from '#server/GameServer';
import { version } from '../../package.json';
import { BUILT, ensureBuilt } from '../ensureBuilt';
import { GamePage } from '../GamePage';

/**
 * Returns the bytes on the wire, headers included, of every request made until the Start button is tappable.
 */
export async function benchFirstLoad(browser: Browser): Promise<number> {
  ensureBuilt();
  const dataFolder = mkdtempSync(join(tmpdir(), 'first-load-'));
  const server = await GameServer.start({
    port: 0,
    dataFolder,
    tables: staticData(),
    client: BUILT,
    version,
  });
  const game = await GamePage.open(browser, 180);
  try {
    const requests: Request[] = [];
    // The listener must be in place before `goto`, or the first requests would be missing from the
    // sum.
    game.page.on('request', (request) => requests.push(request));
    await game.page.goto(server.url);
    await game.reach('startGame');
    const sizes = await Promise.all(requests.map((request) => request.sizes()));
    return sizes.reduce((sum, size) => sum + size.responseHeadersSize + size.responseBodySize, 0);
  } finally {
    await game.page.close();
    await server.close();
    rmSync(dataFolder, { recursive: true });
  }
}
