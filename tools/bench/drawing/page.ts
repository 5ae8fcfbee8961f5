import { Display } from '#engine/render/Display';
import { textures } from '#engine/render/Textures';
import { stage } from '#engine/Stage';
import { median } from '../median';
import { engineHorde } from './engineHorde';
import type { Field } from './Field';
import { countGlCalls } from './glCalls';
import { engineMovers, plainMovers } from './movers';
import { plainHorde } from './plainHorde';

const display = new Display();
await display.open(document.body);
stage.pause();
// The window is small to spare a software GPU, but textures are as large as on a phone.
textures.changeDensity(1);

const { renderer } = display;
const calls = countGlCalls(renderer.gl);

/**
 * Measures CPU time per frame. The two sides are interleaved, so machine load affects both equally, and the
 * GPU finishes between turns. Only the second half of the frames is timed.
 */
async function compare(fields: Record<'engine' | 'plain', Field>, frames: number) {
  const times = { engine: [] as number[], plain: [] as number[] };
  const counted = { draws: 0, uploads: 0 };
  const { gl } = renderer;
  for (let i = 0; i < frames; i++) {
    for (const side of ['engine', 'plain'] as const) {
      calls.draws = calls.uploads = 0;
      const from = performance.now();
      fields[side].frame();
      if (i >= frames / 2) times[side].push(performance.now() - from);
      if (side === 'engine') {
        counted.draws = Math.max(counted.draws, calls.draws);
        counted.uploads += calls.uploads;
      }
      gl.readPixels(0, 0, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, new Uint8Array(4));
    }
    if (i % 5 === 0) await new Promise(requestAnimationFrame);
  }
  fields.engine.end();
  fields.plain.end();
  return { engineMs: median(times.engine), plainMs: median(times.plain), ...counted };
}

const benches = {
  async movers() {
    const [engine, plain] = [engineMovers(), plainMovers(renderer)];
    return { ...(await compare({ engine, plain }, 1000)), begins: [engine.begins(), plain.begins()] };
  },

  async horde() {
    const engine = await engineHorde();
    return { ...(await compare({ engine, plain: plainHorde(renderer) }, 500)), warmMs: engine.warmMs };
  },
};

export type Benches = typeof benches;

Object.assign(globalThis, { benches });
