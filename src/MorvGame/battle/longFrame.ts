/** Seconds of game time between two updates of the skills, or of the enemies, at 60 frames a second. */
export const TURN = 1 / 30;

/** Seconds of game time: more than a frame takes at 60 frames a second, and less than one at speed 1.5. */
const LONG_FRAME = 0.022;

/** Whether a frame must do the work of two, or slow phones and high speeds would slow the player's skills down. */
export function isLongFrame(dt: number): boolean {
  return dt > LONG_FRAME;
}
