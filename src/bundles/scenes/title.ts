/** Animations of the game's logo over the night watch. */
import { eased, squash, wave } from '#bundles/art/pen';
import type { Act } from '#bundles/scenes/Life';

/** Offset from the centre of the screen. */
export const TITLE_Y = 640;

const floating = (time: number) => 7 * wave(time / 3.6);

/** At launch it drops in from above and lands with a bounce. */
export const dropsIn: Act = (time, age) => ({
  y: floating(time) + eased(age, [0, -760], [0.4, 24], [0.58, -34], [0.76, 0]),
  ...squash(eased(age, [0.25, -0.12], [0.42, 0.16], [0.58, -0.05], [0.8, 0])),
});

/** On the login screen it is already in place, so it crouches and leaps. */
export const leaps: Act = (time, age) => ({
  y: floating(time) + eased(age, [0.1, 0], [0.3, 18], [0.55, -80], [0.8, 12], [0.95, 0]),
  ...squash(eased(age, [0.1, 0], [0.3, 0.12], [0.5, -0.1], [0.82, 0.12], [1.05, 0])),
});
