import { stage } from '#engine/Stage';
import { STEP } from '../drawing/Field';
import { runFrame } from '../threadTime';
import { SIEGE_SPEED, TIMED_FRAMES, UNTIMED_FRAMES } from './layASiege';
import type { Siege } from './Siege';

/** Plays a siege as a player meets it: in the game's own loop, on the real clock. Its frames are stamped "phone". */
export function playOnPhone(siege: Siege): Promise<void> {
  const step = stage.step.bind(stage);
  let frame = -UNTIMED_FRAMES;
  return new Promise((done) => {
    stage.step = async () => {
      const label = frame < 0 ? undefined : 'phone';
      await runFrame(() => {
        siege.step(STEP * SIEGE_SPEED);
        // A frame that other processes delay has no more to do than the rest.
        step(STEP);
      }, label);
      if (++frame < TIMED_FRAMES) return;
      stage.step = step;
      stage.pause();
      done();
    };
    stage.resume();
  });
}
