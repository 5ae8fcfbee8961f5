import { seed } from '#engine/random';
import { stage } from '#engine/Stage';
import { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { FakeClock } from '../../battle/FakeClock';
import { STEP } from '../drawing/Field';
import { runFrame } from '../threadTime';
import { SIEGE_SPEED, UNTIMED_FRAMES } from './layASiege';
import type { Siege } from './Siege';

/** The siege takes another course after each, since the figures of a single one depend much on its luck. */
const SEEDS = [1, 2, 3];
const FRAMES_A_SEED = 800;
const LAST_FRAME = SEEDS.length * FRAMES_A_SEED;

/**
 * Plays a siege in the game's own loop, at the display's pace. Its frames are stamped "phone". What the game puts off
 * until a frame is drawn counts for the next one, which it holds up. The clock is fake, so that the same frames have
 * the same work each time. Returns the hits that enemies take in a frame, on average.
 */
export function playOnPhone(siege: Siege): Promise<number> {
  const step = stage.step.bind(stage);
  const clock = new FakeClock();
  const restoreClock = clock.install();
  const hits = countHits();
  seed(SEEDS[0]);
  let frame = -UNTIMED_FRAMES;
  return new Promise((done) => {
    stage.step = async () => {
      if (frame >= 0 && frame % FRAMES_A_SEED === 0) seed(SEEDS[frame / FRAMES_A_SEED]);
      if (frame === 0) hits.count = 0;
      const label = frame < 0 ? undefined : 'phone';
      await runFrame(() => {
        siege.step(STEP * SIEGE_SPEED);
        clock.advance(STEP);
        step(STEP);
      }, label);
      if (++frame !== LAST_FRAME) return;
      stage.step = step;
      stage.pause();
      restoreClock();
      done(hits.count / LAST_FRAME);
    };
    stage.resume();
  });
}

function countHits(): { count: number } {
  const hits = { count: 0 };
  const { beingHit } = CEnemyCtrl.prototype;
  CEnemyCtrl.prototype.beingHit = function (...hit) {
    hits.count++;
    beingHit.apply(this, hit);
  };
  return hits;
}
