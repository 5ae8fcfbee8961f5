// Saves screenshots to "look": of a page in "look/pages", or of the real game's panels and screens, in
// Chinese or English. "fight" plays a real battle, with the settings of "look/fight.ts".
import { existsSync, mkdirSync, mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Browser, Page } from 'playwright-core';
import { createServer } from 'vite';
import { staticData } from '#bundles/excel/staticData';
import { GameServer } from '#server/GameServer';
import { registerEarlier } from '#tests/server/registerEarlier';
import { openBrowser } from './browser';
import type { FightSettings } from './look/fight';

/**
 * Recognises Vite's own client script by its URL or in a stack trace, so that its messages stay
 * out of the output. Without a source the result is falsy, and the message is printed.
 */
const isOfVite = (source: string | undefined) => source?.includes('/@vite/');

/** Windows other than the usual one, which has the design's shape. A phone also has smaller pixels. */
const windows = {
  tall: { viewport: { width: 486, height: 1080 } },
  wide: { viewport: { width: 1080, height: 810 } },
  phone: { viewport: { width: 390, height: 844 }, deviceScaleFactor: 3 },
};
const usualWindow = { viewport: { width: 540, height: 1080 } };

/** A busy machine needs long to load the game from its sources, or to draw it. */
const PATIENCE_MS = 180_000;

const flags = process.argv.slice(2).filter((word) => word === 'en' || word === 'sheet' || word in windows);
const words = process.argv.slice(2).filter((word) => !flags.includes(word));
const names = words.filter((word) => !word.includes('='));
/**
 * Values stay strings, so `at=10,20` becomes `{ at: '10,20' }`, and the code that uses a setting
 * has to parse it.
 */
const settings: FightSettings = Object.fromEntries(
  words.filter((word) => word.includes('=')).map((word) => word.split('=')),
);
const isEnglish = flags.includes('en');
/**
 * If several windows are named, the first one counts.
 */
const shape = flags.find((word): word is keyof typeof windows => word in windows);
const suffix = (shape ? `-${shape}` : '') + (isEnglish ? '-en' : '');
const query = isEnglish ? '?en' : '';
/**
 * Files of this run in the order they were taken; `save` adds to it, and the contact sheets are
 * made from it.
 */
const saved: string[] = [];

const dataFolder = mkdtempSync(join(tmpdir(), 'look-'));
const vite = await createServer({
  appType: 'spa',
  logLevel: 'error',
  server: { middlewareMode: true, hmr: false, ws: false, watch: null },
});
/**
 * Port 0 lets the system pick a free port, so addresses have to be built from `server.url`.
 */
const server = await GameServer.start({
  port: 0,
  dataFolder,
  tables: staticData(),
  version: '1.0.0',
  developer: true,
  // Hands requests to Vite, so the game and the pages in "tools/look" load from the same address
  // as the server.
  client: (request, response) => vite.middlewares(request, response),
});
if (settings.player) registerEarlier(server, settings.player);
const browser = await openBrowser();
try {
  const tab = await browser.newPage(shape ? windows[shape] : usualWindow);
  tab.setDefaultTimeout(PATIENCE_MS);
  tab.on('console', (message) => {
    if (message.type() === 'error' && !isOfVite(message.location().url)) console.error(message.text());
  });
  tab.on('pageerror', (error) => !isOfVite(error.stack) && console.error(error));
  mkdirSync('look', { recursive: true });
  // One tab serves all names, so the loaded game can be reused from one screen to the next. A name
  // that is neither "fight" nor a page is taken for a screen.
  for (const name of names.length ? names : ['kit']) {
    if (name === 'fight') await lookAtFight(tab);
    else if (existsSync(`tools/look/pages/${name}.ts`)) await lookAtPage(tab, name);
    else await lookAtScreens(tab, name);
  }
  if (flags.includes('sheet')) await saveSheets(browser);
} finally {
  // The browser goes first, so that no page still talks to the servers, and the folder last, once
  // the server that was given it has closed.
  await browser.close();
  await server.close();
  await vite.close();
  rmSync(dataFolder, { recursive: true, force: true });
}

async function lookAtPage(tab: Page, name: string): Promise<void> {
  // Two pages differ only in the part after "#", and going from one to the other would not reload.
  // The blank page in between forces a fresh load, so `ready` cannot be left over from the
  // previous page.
  await tab.goto('about:blank');
  await tab.goto(`${server.url}/tools/look/index.html${query}#${name}`);
  await tab.waitForFunction('globalThis.ready');
  await saveAtRest(tab, name);
}

/** Saves one screen, or with a pattern such as "shop/*" all that match, with their samples and tabs. */
async function lookAtScreens(tab: Page, name: string): Promise<void> {
  const page = `${server.url}/${query}`;
  // Staying on a loaded game saves the login. The login screen needs a reload, because `show`
  // merely waits for it and does not leave the city.
  if (tab.url() !== page || name === 'login') await tab.goto(page);
  // The browser keeps one instance of the module per address, so the tabs that `show` finds are
  // still there when `nextTab` is called.
  const ask = <T>(call: string) =>
    tab.evaluate<T>(`import('/tools/look/game.ts').then((module) => module.${call})`);
  const isPattern = name.includes('*');
  for (const screen of isPattern ? await ask<string[]>(`list(${JSON.stringify(name)})`) : [name]) {
    await runUnseen(tab, 'game', `show(${JSON.stringify(screen)})`);
    await saveAtRest(tab, screen);
    // The picture above already shows the first tab, so numbers start at 2. `nextTab` also
    // switches the tab, so it must run exactly once per picture, and for a single name it is not
    // called.
    for (let i = 2; isPattern && (await ask<boolean>('nextTab()')); i++)
      await saveAtRest(tab, `${screen}-tab${i}`);
  }
}

/** Saves contact sheets of all pictures of this run. */
async function saveSheets(browser: Browser): Promise<void> {
  const columns = shape === 'wide' ? 4 : 7;
  // That is 16 pictures in the wide window and 14 otherwise, so 30 tall ones fill sheets of 14, 14
  // and 2.
  const perSheet = columns * (shape === 'wide' ? 4 : 2);
  const sheet = await browser.newPage({ viewport: { width: 1960, height: 1100 } });
  sheet.setDefaultTimeout(PATIENCE_MS);
  for (let from = 0; from < saved.length; from += perSheet) {
    const cells = saved.slice(from, from + perSheet).map((file) => {
      // The picture is embedded, because a page made with `setContent` has no address from which
      // it could load local files.
      const picture = readFileSync(file).toString('base64');
      return `<figure><img src="data:image/png;base64,${picture}">${file.slice('look/'.length, -'.png'.length)}</figure>`;
    });
    await sheet.setContent(`<style>
      body { display: grid; grid-template-columns: repeat(${columns}, 1fr); gap: 8px; margin: 8px; font: 14px sans-serif }
      figure { margin: 0 } img { width: 100%; display: block }
    </style>${cells.join('')}`);
    const file = `look/sheet-${names[0].replace(/\W+/g, '-')}${from / perSheet + 1}${suffix}.png`;
    await sheet.screenshot({ path: file, fullPage: true });
    console.log(file);
  }
}

/** Calls a function of a module in "look" inside the page. */
async function runUnseen(tab: Page, module: string, call: string): Promise<void> {
  // This is source text that runs in the page, so callers must pass their arguments through
  // `JSON.stringify`.
  const work = `() => import('/tools/look/${module}.ts').then((module) => module.${call})`;
  await tab.evaluate(`import('/tools/look/unseen.ts').then(({ unseen }) => unseen(${work}))`);
}

/** Lets animations finish first. */
async function saveAtRest(tab: Page, name: string): Promise<void> {
  await tab.waitForTimeout(600);
  await save(tab, name);
}

async function save(tab: Page, name: string): Promise<void> {
  // A slash would point into a subfolder, so "shop/Main" is saved as "shop-Main".
  const file = `look/${name.replaceAll('/', '-')}${suffix}.png`;
  await tab.screenshot({ path: file });
  saved.push(file);
  console.log(file);
}

/** Saves one picture for each second in `at`. */
async function lookAtFight(tab: Page): Promise<void> {
  const call = (code: string) => runUnseen(tab, 'fight', code);
  await tab.goto(`${server.url}/${query}`);
  await call(`begin(${JSON.stringify(settings)})`);
  // The seconds must rise, since `playTo` continues the same battle and cannot go back. It leaves
  // the battle frozen, so `save` needs no pause first.
  for (const second of (settings.at ?? '20').split(',').map(Number)) {
    await call(`playTo(${second}, ${JSON.stringify(settings)})`);
    await save(tab, `${settings.name ?? 'fight'}-${second}`);
  }
}
