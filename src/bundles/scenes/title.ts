/** How the game's name moves over the night watch. */
import { eased, squash, wave } from '#bundles/art/pen';
import type { Act } from '#bundles/scenes/Life';

/** Where it stands, from the middle of the screen. */
export const TITLE_Y = 640;

const floating = (time: number) => 7 * wave(time / 3.6);

/** At the launch it falls in from above and lands with a bounce. */
export const dropsIn: Act = (time, age) => ({
  y: floating(time) + eased(age, [0, -760], [0.4, 24], [0.58, -34], [0.76, 0]),
  ...squash(eased(age, [0.25, -0.12], [0.42, 0.16], [0.58, -0.05], [0.8, 0])),
});

/** At the login it is there already, so it crouches and leaps. */
export const leaps: Act = (time, age) => ({
  y: floating(time) + eased(age, [0.1, 0], [0.3, 18], [0.55, -80], [0.8, 12], [0.95, 0]),
  ...squash(eased(age, [0.1, 0], [0.3, 0.12], [0.5, -0.1], [0.82, 0.12], [1.05, 0])),
});
