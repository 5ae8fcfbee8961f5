// Saves screenshots to "look": of a page in "look/pages", or of the real game's panels and screens, in
// Chinese or English. "fight" plays a real battle, with the settings of "look/fight.ts".
import { existsSync, mkdirSync, mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Page } from 'playwright-core';
import { createServer } from 'vite';
import { staticData } from '#bundles/excel/staticData';
import { GameServer } from '#server/GameServer';
import { registerEarlier } from '#tests/server/registerEarlier';
import { openBrowser } from './browser';
import type { FightSettings } from './look/fight';

const isOfVite = (source: string | undefined) => source?.includes('/@vite/');

const words = process.argv.slice(2).filter((word) => word !== 'en');
const names = words.filter((word) => !word.includes('='));
const settings: FightSettings = Object.fromEntries(
  words.filter((word) => word.includes('=')).map((word) => word.split('=')),
);
const suffix = process.argv.includes('en') ? '-en' : '';

const dataFolder = mkdtempSync(join(tmpdir(), 'look-'));
const vite = await createServer({
  appType: 'spa',
  logLevel: 'error',
  server: { middlewareMode: true, hmr: false, ws: false, watch: null },
});
const server = await GameServer.start({
  port: 0,
  dataFolder,
  tables: staticData(),
  version: '1.0.0',
  developer: true,
  client: (request, response) => vite.middlewares(request, response),
});
if (settings.player) registerEarlier(server, settings.player);
const browser = await openBrowser();
try {
  const tab = await browser.newPage({ viewport: { width: 540, height: 1080 }, deviceScaleFactor: 1 });
  tab.on('console', (message) => {
    if (message.type() === 'error' && !isOfVite(message.location().url)) console.error(message.text());
  });
  tab.on('pageerror', (error) => !isOfVite(error.stack) && console.error(error));
  mkdirSync('look', { recursive: true });
  for (const name of names.length ? names : ['kit']) {
    if (name === 'fight') {
      await lookAtFight(tab);
      continue;
    }
    if (existsSync(`tools/look/pages/${name}.ts`)) {
      await tab.goto('about:blank');
      await tab.goto(`${server.url}/tools/look/index.html${suffix && '?en'}#${name}`);
      await tab.waitForFunction('globalThis.ready');
    } else {
      const page = `${server.url}/${suffix && '?en'}`;
      if (tab.url() !== page || name === 'login') await tab.goto(page);
      await runUnseen(tab, 'game', `show(${JSON.stringify(name)})`);
    }
    await tab.waitForTimeout(600);
    await save(tab, name);
  }
} finally {
  await browser.close();
  await server.close();
  await vite.close();
  rmSync(dataFolder, { recursive: true, force: true });
}

/** Calls a function of a module in "look" inside the page. */
async function runUnseen(tab: Page, module: string, call: string): Promise<void> {
  const work = `() => import('/tools/look/${module}.ts').then((module) => module.${call})`;
  await tab.evaluate(`import('/tools/look/unseen.ts').then(({ unseen }) => unseen(${work}))`);
}

async function save(tab: Page, name: string): Promise<void> {
  const file = `look/${name.replaceAll('/', '-')}${suffix}.png`;
  await tab.screenshot({ path: file, timeout: 120_000 });
  console.log(file);
}

/** Saves one picture for each second in `at`. */
async function lookAtFight(tab: Page): Promise<void> {
  const call = (code: string) => runUnseen(tab, 'fight', code);
  await tab.goto(`${server.url}/${suffix && '?en'}`);
  await call(`begin(${JSON.stringify(settings)})`);
  for (const second of (settings.at ?? '20').split(',').map(Number)) {
    await call(`playTo(${second}, ${JSON.stringify(settings)})`);
    await save(tab, `${settings.name ?? 'fight'}-${second}`);
  }
}
