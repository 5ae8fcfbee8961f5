// A page has no CPU clock, but Chromium's trace gives the thread's CPU time at each time stamp. Unlike the wall
// clock, it leaves out the time that other processes had the core.
import type { Browser, Page } from 'playwright-core';

interface TraceEvent {
  name: string;
  /** Microseconds of the thread's CPU time. */
  tts: number;
  args: { data: { message: string } };
}

const END = 'end';

/** In the page: begins a stretch to be timed, and returns a function that ends it. */
export function stamp(label: string): () => void {
  console.timeStamp(label);
  return () => console.timeStamp(END);
}

/** Starts tracing. Returns a function that stops it and gives the stretches' milliseconds by label. */
export async function traceStamps(browser: Browser, page: Page) {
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
