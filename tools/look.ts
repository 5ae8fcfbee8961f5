// Saves screenshots to "look": of a page in "look/pages", or of the real game's panels and screens, in
// Chinese or English.
import { existsSync, mkdirSync, mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { createServer } from 'vite';
import { staticData } from '#bundles/excel/staticData';
import { GameServer } from '#server/GameServer';
import { openBrowser } from './browser';

const isOfVite = (source: string | undefined) => source?.includes('/@vite/');

const names = process.argv.slice(2).filter((name) => name !== 'en');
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
const browser = await openBrowser();
try {
  const tab = await browser.newPage({ viewport: { width: 540, height: 1080 }, deviceScaleFactor: 1 });
  tab.on('console', (message) => {
    if (message.type() === 'error' && !isOfVite(message.location().url)) console.error(message.text());
  });
  tab.on('pageerror', (error) => !isOfVite(error.stack) && console.error(error));
  mkdirSync('look', { recursive: true });
  for (const name of names.length ? names : ['kit']) {
    if (existsSync(`tools/look/pages/${name}.ts`)) {
      await tab.goto('about:blank');
      await tab.goto(`${server.url}/tools/look/index.html${suffix && '?en'}#${name}`);
      await tab.waitForFunction('globalThis.ready');
    } else {
      const page = `${server.url}/${suffix && '?en'}`;
      if (tab.url() !== page || name === 'login') await tab.goto(page);
      await tab.evaluate(`import('/tools/look/game.ts').then(({ show }) => show(${JSON.stringify(name)}))`);
    }
    await tab.waitForTimeout(600);
    const file = `look/${name.replaceAll('/', '-')}${suffix}.png`;
    await tab.screenshot({ path: file });
    console.log(file);
  }
} finally {
  await browser.close();
  await server.close();
  await vite.close();
  rmSync(dataFolder, { recursive: true, force: true });
}
