import { stage } from '#engine/Stage';
import { STEP } from '../drawing/Field';
import { MORE, runFrame } from '../threadTime';
import { SIEGE_SPEED, TIMED_FRAMES, UNTIMED_FRAMES } from './layASiege';
import type { Siege } from './Siege';

/**
 * Plays a siege as a player meets it: in the game's own loop, on the real clock. Its frames are stamped "phone". What
 * the game puts off until a frame is drawn counts for that frame, since it holds up the next one.
 */
export function playOnPhone(siege: Siege): Promise<void> {
  const step = stage.step.bind(stage);
  const { setTimeout } = globalThis;
  let frame = -UNTIMED_FRAMES;
  const putOff = (work: () => void, ms?: number) =>
    setTimeout(() => runFrame(work, frame > 0 ? MORE : undefined), ms);
  return new Promise((done) => {
    Object.assign(globalThis, { setTimeout: putOff });
    stage.step = async () => {
      const label = frame < 0 ? undefined : 'phone';
      await runFrame(() => {
        siege.step(STEP * SIEGE_SPEED);
        // A frame that other processes delay has no more to do than the rest.
        step(STEP);
      }, label);
      if (++frame < TIMED_FRAMES) return;
      stage.step = step;
      Object.assign(globalThis, { setTimeout });
      stage.pause();
      done();
    };
    stage.resume();
  });
}
