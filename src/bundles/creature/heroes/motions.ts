/** The hero's motions as seen from behind, with the staff on the right of the screen. */
import {
  blink,
  breathe,
  eased,
  type Motion,
  type Pose,
  pair,
  squash,
  strike,
  up,
  wave,
} from '#bundles/art/pen';

/**
 * The second arguments of wave differ from part to part, so hat, mane, cape and staff drift out of
 * step instead of moving as one block. Keys written after the breathe spread replace any equal key
 * from it.
 */
const idle: Motion = (phase) => ({
  ...breathe(phase),
  eyes: blink(phase),
  hat: { angle: 1.5 * wave(phase, 0.4) },
  mane: { angle: 2 * wave(phase, 0.45) },
  cape: { angle: 2.5 * wave(phase, 0.3), sx: 1 + 0.03 * wave(phase, 0.1) },
  staff: { angle: -4 * wave(phase, 0.2) },
  ...pair('wing', { angle: 5 * wave(phase, 0.25) }),
});

/**
 * The body lifts by the absolute value of step, so it rises twice per stride: y is -8 at both step
 * 1 and step -1, and 0 in between. The arms swing in opposition around -4 degrees, giving 14 and
 * -22 when step is 1.
 */
const run: Motion = (phase) => {
  const step = wave(phase);
  // Runs at twice the rate of step, one bounce for each footfall.
  const bounce = wave(2 * phase, 0.25);
  // One formula serves both legs, because they receive step and -step and so stay half a stride
  // apart. The larger lift and the tilt depend on up(side), the small drop on up(-side).
  const leg = (side: number) => ({ y: 2 * up(-side) - 10 * up(side), angle: -12 * up(side) });
  return {
    root: { y: -8 * Math.abs(step), angle: -3.5 * step, ...squash(-0.04 * bounce) },
    head: { angle: 4 * wave(phase, 0.12), y: 2 * wave(2 * phase, 0.45) },
    hat: { angle: 3 * wave(phase, 0.25) },
    mane: { angle: 5 * wave(phase, 0.3) },
    cape: { angle: 8 * wave(phase, 0.2), sx: 1.08, sy: 0.94 + 0.05 * bounce },
    tail: { angle: 14 * wave(phase, 0.2) },
    staff: { angle: -14 * wave(phase, 0.05) + 6 },
    ...pair('leg', leg(step), leg(-step)),
    ...pair('arm', { angle: 18 * step - 4 }, { angle: -18 * step - 4 }),
    ...pair('wing', { angle: 14 * bounce }),
  };
};

/** The spell fires as the clip starts, so the wind-up is short. */
const CAST = 0.3;

/**
 * Each value is a weighted sum of the two amounts handed in by strike, mostly with opposite signs
 * so that a part draws back before it swings through. With wind 1 and blow 0 the right arm is at
 * 16 degrees; with wind 0 and blow 1 it is at -48, shifted by 12 and raised by 8.
 */
const attack = strike(
  (wind, blow) => ({
    root: { y: -8 * blow, ...squash(0.08 * wind - 0.06 * blow) },
    torso: { angle: 7 * wind - 3 * blow },
    hat: { angle: 5 * wind - 4 * blow, y: -4 * blow },
    mane: { sx: 1 + 0.1 * blow },
    cape: { angle: 10 * blow - 8 * wind, sx: 1 + 0.2 * blow },
    tail: { angle: 18 * blow - 10 * wind },
    gun: { y: 12 * blow - 4 * wind, ...squash(0.2 * blow - 0.12 * wind) },
    armR: { angle: 16 * wind - 48 * blow, x: 4 * wind + 12 * blow, y: -8 * blow },
    armL: { angle: 48 * blow - 14 * wind, x: -10 * blow },
    staff: { angle: -16 * wind + 22 * blow, y: -8 * blow },
    ...pair('wing', { angle: 14 * wind - 30 * blow }),
  }),
  CAST,
);

/** Knocked out: a hop with crossed eyes, then he sits slumped and the staff topples. He stays visible. */
const dead: Motion = (phase) => {
  // Pairs of phase and value: the hop peaks a quarter into the clip and is over at 0.55. At the
  // peak the root is 30 units up, less any slump.
  const hop = eased(phase, [0, 0], [0.25, 1], [0.55, 0]);
  // Begins at 0.3, before the hop has ended, so the fall blends into the landing. It overshoots to
  // 1.15 and settles at 1: the staff swings to about 55 degrees at phase 0.6 and comes to rest at
  // 48.
  const slump = eased(phase, [0.3, 0], [0.6, 1.15], [0.8, 1]);
  return {
    root: { y: 10 * slump - 30 * hop, angle: -8 * hop, ...squash(0.08 * slump - 0.1 * hop) },
    torso: { angle: -7 * slump },
    head: { angle: 8 * hop - 14 * slump, y: 6 * slump - 5 * hop },
    hat: { y: -18 * hop, angle: -7 * slump },
    eyes: { alpha: 0 },
    crosses: { alpha: 1 },
    tail: { angle: -25 * slump },
    staff: { angle: 50 * hop + 48 * slump },
    ...pair('arm', { angle: 22 * slump - 55 * hop }),
    ...pair('leg', { angle: -30 * hop - 65 * slump, x: 8 * slump, y: 4 * slump }),
    ...pair('wing', { angle: 30 * slump - 25 * hop }),
  };
};

/**
 * All four clips are required, so an outfit that changes a few of them spreads a complete set
 * first and overrides after it.
 */
export type HeroMotions = Readonly<Record<'idle' | 'run' | 'attack' | 'dead', Motion>>;

/**
 * The plain set, which also supplies attack and dead to the floating one.
 */
export const walking: HeroMotions = { idle, run, attack, dead };

/**
 * Replaces the root move as a whole instead of merging it. The bounce, lean and squash that run
 * gives the root are therefore gone, while limbs, cape and staff keep their moves. The sway is the
 * factor on the root's tilt.
 */
const hovering =
  (motion: Motion, sway: number): Motion =>
  (phase) => ({ ...motion(phase), root: { y: 4 * wave(phase, 0.1), angle: sway * wave(phase, 0.35) } });

/**
 * Standing sways by a factor of 1 and running by 5. Attack and dead keep their own root moves, so
 * the hop of the knock-out is still there.
 */
export const floating: HeroMotions = { ...walking, idle: hovering(idle, 1), run: hovering(run, 5) };

/** Returns the name of a joint's mirrored counterpart. */
export const opposite = (joint: string): string =>
  joint.replace(/[LR]$/, (side) => (side === 'L' ? 'R' : 'L'));

/** A motion as seen from the other side. */
export const turned =
  (motion: Motion): Motion =>
  (phase): Pose =>
    Object.fromEntries(
      Object.entries(motion(phase)).map(([joint, move]) => [
        opposite(joint),
        { ...move, x: -(move.x ?? 0), angle: -(move.angle ?? 0) },
      ]),
    );
