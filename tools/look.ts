import { mkdirSync } from 'node:fs';
import { createServer } from 'vite';
import { openBrowser } from './browser.ts';

const [page = 'kit'] = process.argv.slice(2);
const server = await createServer({ server: { port: 0, host: '127.0.0.1' }, logLevel: 'warn' });
await server.listen();
const browser = await openBrowser();
try {
  const tab = await browser.newPage({ viewport: { width: 540, height: 1080 }, deviceScaleFactor: 1 });
  tab.on('console', (message) => message.type() !== 'debug' && console.log(message.text()));
  tab.on('pageerror', (error) => console.error(error));
  await tab.goto(`${server.resolvedUrls!.local[0]}tools/look/index.html?${page}`);
  await tab.waitForFunction('globalThis.ready');
  await tab.waitForTimeout(300);
  mkdirSync('look', { recursive: true });
  await tab.screenshot({ path: `look/${page.replaceAll('/', '-')}.png` });
  console.log(`look/${page.replaceAll('/', '-')}.png`);
} finally {
  await browser.close();
  await server.close();
}
