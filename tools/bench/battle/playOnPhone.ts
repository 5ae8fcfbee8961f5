import { seed } from '#engine/random';
import { stage } from '#engine/Stage';
import { FakeClock } from '../../battle/FakeClock';
import { STEP } from '../drawing/Field';
import { runFrame } from '../threadTime';
import { SIEGE_SPEED, TIMED_FRAMES, UNTIMED_FRAMES } from './layASiege';
import type { Siege } from './Siege';

/**
 * Plays a siege in the game's own loop, at the display's pace. Its frames are stamped "phone". What the game puts off
 * until a frame is drawn counts for the next one, which it holds up. The clock is fake, so that the same frames have
 * the same work each time.
 */
export function playOnPhone(siege: Siege): Promise<void> {
  const step = stage.step.bind(stage);
  const clock = new FakeClock();
  const restoreClock = clock.install();
  seed(1);
  let frame = -UNTIMED_FRAMES;
  return new Promise((done) => {
    stage.step = async () => {
      const label = frame < 0 ? undefined : 'phone';
      await runFrame(() => {
        siege.step(STEP * SIEGE_SPEED);
        clock.advance(STEP);
        step(STEP);
      }, label);
      if (++frame !== TIMED_FRAMES) return;
      stage.step = step;
      stage.pause();
      restoreClock();
      done();
    };
    stage.resume();
  });
}
