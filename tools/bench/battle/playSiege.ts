import type { WebGLRenderer } from 'pixi.js';
import { glyphOf } from '#engine/render/glyphs';
import { textures } from '#engine/render/Textures';
import { Combat } from '#game/battle/Combat';
import { FakeClock } from '../../battle/FakeClock';
import { STEP, stepStage } from '../drawing/Field';
import { countGlCalls } from '../drawing/glCalls';
import { plainHorde } from '../drawing/plainHorde';
import { median } from '../median';
import { runFrame } from '../threadTime';
import { layASiege, SIEGE_SPEED, TIMED_FRAMES, UNTIMED_FRAMES } from './layASiege';
import { loadouts } from './Siege';

export interface SiegeFigures {
  loadouts: number;
  skills: number[];
  cards: number;
  /** Medians of the timed frames. */
  monsters: number;
  projectiles: number;
  mostProjectiles: number;
  draws: number;
  /** All textures made, including those of new texts, which can't be warmed. */
  uploads: number;
  /** Pictures, figures and glyphs that were rasterised. */
  cold: number;
}

/**
 * Plays a siege: a frame of the game and a frame of the hand-written loop in turn, stamped "engine" and "plain". The
 * clock is fake, so no time budget of the game cuts a frame short.
 */
export async function playSiege(renderer: WebGLRenderer, loadout: number): Promise<SiegeFigures> {
  const siege = await layASiege(loadout);
  const plain = plainHorde(renderer);
  const clock = new FakeClock();
  const restoreClock = clock.install();

  const { gl } = renderer;
  const pixel = new Uint8Array(4);
  async function run(frame: () => void, label?: string): Promise<void> {
    await runFrame(frame, label);
    gl.readPixels(0, 0, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, pixel);
  }
  function gameFrame(): void {
    siege.step(STEP * SIEGE_SPEED);
    clock.advance(STEP);
    stepStage();
  }

  // The icons of the skills just taken appear, as they do behind a pick.
  for (let i = 0; i < 3; i++) await run(gameFrame);
  const calls = countGlCalls(gl);
  const cold = countRasterised();
  const counted = { draws: 0, uploads: 0 };
  const monsters: number[] = [];
  const projectiles: number[] = [];
  for (let i = -UNTIMED_FRAMES; i < TIMED_FRAMES; i++) {
    const isTimed = i >= 0;
    calls.draws = calls.uploads = 0;
    await run(gameFrame, isTimed ? 'engine' : undefined);
    counted.draws = Math.max(counted.draws, calls.draws);
    counted.uploads += calls.uploads;
    await run(plain.frame, isTimed ? 'plain' : undefined);
    if (isTimed) {
      monsters.push(Combat.enemySystem.enemies.length);
      projectiles.push(Combat.skillSystem.bullets.length);
    }
    if (i % 5 === 0) await new Promise(requestAnimationFrame);
  }
  restoreClock();

  return {
    loadouts: loadouts().length,
    skills: loadouts()[loadout],
    cards: Combat.cardSystem.getActivatedCards().length,
    monsters: median(monsters),
    projectiles: median(projectiles),
    mostProjectiles: Math.max(...projectiles),
    ...counted,
    cold: cold.count,
  };
}

function countRasterised(): { count: number } {
  const rasterised = { count: 0 };
  for (const method of ['drawPicture', 'drawFigure'] as const) {
    const draw = textures[method];
    textures[method] = (...args: unknown[]) => {
      rasterised.count++;
      return Reflect.apply(draw, textures, args);
    };
  }
  glyphOf('0').texture.source.on('update', () => rasterised.count++);
  return rasterised;
}
