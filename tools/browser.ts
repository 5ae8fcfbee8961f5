import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { type Browser, chromium } from 'playwright-core';

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'];

/** Finds this machine's Chromium by executable name. */
export function findBrowser(): string | undefined {
  const folders = (process.env.PATH ?? '').split(delimiter);
  const ending = process.platform === 'win32' ? '.exe' : '';
  return names
    .flatMap((name) => folders.map((folder) => join(folder, name + ending)))
    .find((path) => existsSync(path));
}

export async function openBrowser(): Promise<Browser> {
  const executablePath = findBrowser();
  if (!executablePath)
    throw new Error('No Chromium was found on the PATH. On Debian: apt-get install chromium');
  const browser = await chromium.launch({
    executablePath,
    args: [
      '--no-sandbox',
      '--use-angle=swiftshader',
      '--enable-unsafe-swiftshader',
      '--ignore-gpu-blocklist',
      // Only WebGL needs the emulated GPU. Painting and compositing are much faster without it.
      '--disable-accelerated-2d-canvas',
      '--disable-gpu-rasterization',
      '--disable-gpu-compositing',
    ],
  });
  const newPage = browser.newPage.bind(browser);
  browser.newPage = (options) => Promise.race([newPage(options), endOf(browser)]);
  return browser;
}

/** Fails when the browser ends. Playwright would wait for ever for a page that was opening then. */
function endOf(browser: Browser): Promise<never> {
  return new Promise((_, reject) => {
    browser.once('disconnected', () => reject(new Error('The browser ended before it opened a page')));
  });
}
