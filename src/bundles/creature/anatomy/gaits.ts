/** Motions that several bodies share. A pose may name joints that a body lacks. */
import { breathe, eased, type Motion, type Pose, pair, squash, strike, up, wave } from '#bundles/art/pen';

/** The wall takes damage as "attack" starts, so the blow lands early in the clip. */
export const IMPACT = 0.4;

/** Builds an attack from a pose of wind-up and blow. The part "burst" appears on the blow. */
export const attackOf = (pose: (wind: number, blow: number) => Pose): Motion =>
  strike((wind, blow) => ({ burst: { alpha: up(2.5 * blow - 1.5) }, ...pose(wind, blow) }), IMPACT);

/**
 * The object from breathe is spread first, so a cape or neck pose in it would be replaced by the
 * ones here, not merged with them.
 */
export const stand: Motion = (phase) => ({
  ...breathe(phase),
  cape: { sx: 1 + 0.03 * wave(phase, 0.3) },
  ...pair('neck', { angle: 4 * wave(phase, 0.4) }),
});

/**
 * Makes a walk or run from two sizes: lift scales the raised leg and the hop of the root, sway the
 * roll of root, head and cape. Limbs, tail, weapon and shield swing by fixed amounts, so tuning
 * the two arguments leaves those alone.
 */
export const stride =
  (lift: number, sway: number): Motion =>
  (phase) => {
    // Legs, arms, shield and root share this one value, which keeps them in time with each other.
    const step = wave(phase);
    // Only y reads both up(side) and up(-side); turn and stretch read up(side) alone, so the two
    // halves of a step are shaped differently.
    const leg = (side: number) => ({
      y: 3 * up(-side) - lift * up(side),
      angle: -14 * up(side),
      sx: 1 + 0.15 * up(side),
    });
    // The absolute value gives the same hop for either foot: with lift 10, a step of 1 or -1 puts
    // the root at y -7. Hence squash and the head's bob run on 2 * phase. The hind pair takes the
    // leg poses in swapped order, so it works against the front pair.
    return {
      root: {
        y: -lift * 0.7 * Math.abs(step),
        angle: -sway * step,
        ...squash(0.05 * wave(2 * phase, -0.25)),
      },
      head: { angle: 1.4 * sway * wave(phase, 0.12), y: 2.5 * wave(2 * phase, -0.05) },
      tail: { angle: 16 * wave(phase, 0.2) },
      cape: { angle: sway * wave(phase, 0.2) },
      weapon: { angle: -20 * wave(phase, 0.05) - 6 },
      shield: { angle: 8 - 18 * step },
      ...pair('leg', leg(step), leg(-step)),
      ...pair('hind', leg(-step), leg(step)),
      ...pair('arm', { angle: 24 * step - 8 }, { angle: -24 * step - 8 }),
      ...pair('neck', { angle: 7 * wave(phase, 0.3) }, { angle: 7 * wave(phase, 0.6) }),
    };
  };

/**
 * Root, head, tail, wings and legs all read beat, so their lags are fractions of a wingbeat and
 * not of the clip.
 */
export const flap =
  (beats: number): Motion =>
  (phase) => {
    // With beats 2, phase 0.25 is already beat 0.5.
    const beat = beats * phase;
    return {
      root: { y: -7 * wave(beat, 0.15) },
      head: { y: 2 * wave(beat, 0.3) },
      tail: { angle: 14 * wave(beat, 0.3) },
      ...pair('wing', { angle: 26 * wave(beat) - 8, sx: 1 - 0.18 * up(wave(beat, 0.25)) }),
      ...pair('leg', { angle: 12 * wave(beat, 0.3) }),
    };
  };

/**
 * Sway scales only the turning of root, head and tail; the bob of 6 and the arm swing stay as they
 * are. The head turns against the root, and the tail gets twice the sway: drift(3) gives factors
 * of 3, -3 and 6.
 */
export const drift =
  (sway: number): Motion =>
  (phase) => ({
    root: { y: 6 * wave(phase), angle: sway * wave(phase, 0.25) },
    head: { angle: -sway * wave(phase, 0.35) },
    tail: { angle: 2 * sway * wave(phase, 0.4) },
    cape: { sx: 1 + 0.05 * wave(phase, 0.3) },
    weapon: { angle: 10 * wave(phase, 0.2) },
    ...pair('arm', { angle: 14 * wave(phase, 0.2) }),
  });

/**
 * Reach is the leg swing, and torso and tail scale with it: a reach of 20 gives them 5 and 14.
 */
export const scuttle =
  (reach: number): Motion =>
  (phase) => {
    // Gives the two sides opposite angles. Each call returns keys to spread, so the names must
    // differ or a later pair replaces an earlier one.
    const leg = (name: string, lag: number) =>
      pair(name, { angle: reach * wave(phase, lag) }, { angle: -reach * wave(phase, lag) });
    // The mid legs run half a cycle off the front ones and the hind legs only 0.1, so neighbouring
    // legs don't swing as one.
    return {
      torso: { y: 2 * wave(2 * phase), angle: (reach / 4) * wave(phase, 0.2) },
      head: { y: 2 * wave(2 * phase, 0.2) },
      tail: { angle: 0.7 * reach * wave(phase, 0.35) },
      ...leg('leg', 0),
      ...leg('mid', 0.5),
      ...leg('hind', 0.1),
    };
  };

/** A blow with the weapon. */
export const swing = attackOf((wind, blow) => ({
  torso: { angle: 10 * wind - 9 * blow },
  head: { y: 7 * blow - 2 * wind, angle: 5 * wind },
  armL: { angle: 85 * wind - 50 * blow, x: -12 * wind, y: -6 * wind },
  armR: { angle: -15 * wind - 45 * blow },
  weapon: { angle: -78 * wind - 85 * blow },
  shield: { angle: 15 * wind + 45 * blow },
}));

/** Both fists go up and come down together. */
export const smash = attackOf((wind, blow) => ({
  torso: { y: 8 * blow - 6 * wind },
  head: { y: 12 * blow - 3 * wind },
  ...pair('arm', { angle: 34 * blow - 125 * wind, x: 12 * wind, y: 14 * blow, sy: 1 + 0.2 * blow }),
}));

/** Rears up, then drives the head forwards. */
export const butt = attackOf((wind, blow) => ({
  head: { y: 14 * blow - 16 * wind, angle: 12 * wind - 10 * blow, sx: 1 + 0.16 * blow, sy: 1 + 0.24 * blow },
  torso: { y: -8 * wind },
  ...pair('leg', { y: -16 * wind, angle: -25 * wind }),
  ...pair('neck', { angle: 22 * blow - 8 * wind }),
}));

/** Knocked out: a hop with crossed eyes, limbs flung wide, then flat and gone. */
export const fall: Motion = (phase) => {
  // Reaches 1 at phase 0.25, the moment the root is at its highest, -30, and leans furthest, 16.
  const fling = eased(phase, [0, 0], [0.25, 1]);
  // The keys are timed to each other: the root lands at 0.55, is squashed by 0.62 and fades only
  // from 0.7. The weapon adds a term in phase, so it turns on after the fling: -92.5 at phase
  // 0.25, then 90 more per unit of phase. Eyes and crosses swap from the first frame.
  return {
    root: {
      y: eased(phase, [0, 0], [0.25, -30], [0.55, 0]),
      angle: eased(phase, [0, 0], [0.25, 16], [0.55, 5]),
      alpha: eased(phase, [0.7, 1], [1, 0]),
      ...squash(eased(phase, [0, 0.1], [0.2, -0.12], [0.45, 0], [0.62, 0.22], [1, 0.4])),
    },
    head: { angle: 14 * fling, y: -6 * fling },
    hat: { y: eased(phase, [0, 0], [0.35, -18], [0.65, 0]) },
    weapon: { angle: -70 * fling - 90 * phase },
    eyes: { alpha: 0 },
    crosses: { alpha: 1 },
    ...pair('sideEyes', { alpha: 0 }),
    ...pair('sideCrosses', { alpha: 1 }),
    ...pair('neck', { angle: 24 * fling }),
    ...pair('arm', { angle: -55 * fling }),
    ...pair('leg', { angle: -35 * fling }),
    ...pair('mid', { angle: -30 * fling }),
    ...pair('wing', { angle: 45 * fling }),
  };
};
