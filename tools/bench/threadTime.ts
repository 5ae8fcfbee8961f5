// A page has no CPU clock, but Chromium's trace gives the thread's CPU time at each time stamp. Unlike the wall
// clock, it leaves out the time that other processes had the core.
import { spawnSync } from 'node:child_process';
import type { Browser, Page } from 'playwright-core';

interface TraceEvent {
  name: string;
  /** Microseconds of the thread's CPU time. */
  tts: number;
  args: { data: { message: string } };
}

const END = 'end';

/** In the page: begins a stretch to be timed, and returns a function that ends it. */
function stamp(label: string): () => void {
  console.timeStamp(label);
  return () => console.timeStamp(END);
}

/** In the page: runs a frame, and times it if there is a label. Its asset loads finish in microtasks. */
export async function runFrame(frame: () => void, label?: string): Promise<void> {
  const end = label && stamp(label);
  frame();
  for (let turn = 0; turn < 4; turn++) await Promise.resolve();
  if (end) end();
}

/**
 * Keeps the page's thread on one core, if the system has `taskset`. Otherwise the kernel moves it now and then, and
 * the next frame runs with cold caches: the same work then takes up to three times as long.
 */
async function stayOnCore(browser: Browser): Promise<void> {
  const session = await browser.newBrowserCDPSession();
  const { processInfo } = await session.send('SystemInfo.getProcessInfo');
  const core = lastCore();
  for (const { type, id } of processInfo)
    if (core && type === 'renderer') spawnSync('taskset', ['--cpu-list', '--pid', core, String(id)]);
  await session.detach();
}

/** Returns the last core that this process may run on, which `taskset` may have chosen. */
function lastCore(): string | undefined {
  const { stdout } = spawnSync('taskset', ['--cpu-list', '--pid', String(process.pid)], { encoding: 'utf8' });
  return stdout?.match(/\d+$/m)?.[0];
}

/** Starts tracing. Returns a function that stops it and gives the stretches' milliseconds by label. */
export async function traceStamps(browser: Browser, page: Page) {
  await stayOnCore(browser);
  await browser.startTracing(page, { categories: ['devtools.timeline'] });
  return async (): Promise<Record<string, number[]>> => {
    const { traceEvents }: { traceEvents: TraceEvent[] } = JSON.parse(String(await browser.stopTracing()));
    const stamps = traceEvents.filter(({ name }) => name === 'TimeStamp').sort((a, b) => a.tts - b.tts);
    const times: Record<string, number[]> = {};
    for (const [i, { tts, args }] of stamps.entries()) {
      const label = args.data.message;
      if (label !== END) (times[label] ??= []).push((stamps[i + 1].tts - tts) / 1000);
    }
    return times;
  };
}
