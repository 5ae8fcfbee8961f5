/** Joints from back to front, with their motions. A kind draws only the joints that it needs. */
import { type Body, breathe, headAt, pair, squash, twin, up, wave } from '#bundles/art/pen';
import {
  attackOf,
  butt,
  drift,
  fall,
  flap,
  scuttle,
  stand,
  stride,
  swing,
} from '#bundles/creature/anatomy/gaits';

/** The parts "burst" (the flash of a blow) and "roar" (a wide mouth) are hidden unless a pose shows them. */
const hidden = ['burst', 'roar'];

/** A big head on thin limbs. */
export const biped: Body = {
  hidden,
  joints: [
    ['tail', 'torso', 0, -8],
    ...twin('leg', 'root', 12, -24),
    ['torso', 'root', 0, -24],
    ...headAt('torso', 0, -34),
    ['burst', 'root', 0, 0],
    ['weapon', 'armL', -17, 21, -62],
    ['armL', 'torso', -21, -24, 22],
    ['armR', 'torso', 20, -24],
  ],
  motions: { idle: stand, run: stride(12, 5), attack: swing, dead: fall },
};

/** Broad shoulders and heavy arms. */
export const brute: Body = {
  hidden,
  joints: [
    ['cape', 'torso', 0, -60],
    ['tail', 'torso', 0, -8],
    ...twin('leg', 'root', 21, -34),
    ['torso', 'root', 0, -36],
    ...twin('arm', 'torso', 44, -58, -6),
    ...headAt('torso', 0, -48),
    ['burst', 'root', 0, 0],
    ['weapon', 'armL', -25, 60, -36],
    ['shield', 'armR', 12, 44, 10],
  ],
  motions: { idle: stand, run: stride(10, 3.5), attack: swing, dead: fall },
};

/** On four legs, seen head-on; it may have two more heads. */
export const beast: Body = {
  hidden,
  joints: [
    ['cape', 'torso', 0, -40],
    ['tail', 'torso', 0, -40],
    ...twin('hind', 'root', 40, -42),
    ...twin('neck', 'torso', 20, -40),
    ['sideEyesL', 'neckL', 0, 0],
    ['sideEyesR', 'neckR', 0, 0],
    ['sideCrossesL', 'neckL', 0, 0],
    ['sideCrossesR', 'neckR', 0, 0],
    ['torso', 'root', 0, -30],
    ...twin('leg', 'root', 23, -29),
    ['burst', 'root', 0, 0],
    ...headAt('torso', 0, 6),
  ],
  motions: { idle: stand, run: stride(11, 3), attack: butt, dead: fall },
};

/** Has no legs and hops. */
export const blob: Body = {
  hidden,
  joints: [
    ['burst', 'root', 0, 0],
    ['torso', 'root', 0, 0],
    ['tail', 'torso', 0, -36],
    ...headAt('torso', 0, -36),
  ],
  motions: {
    // The order of the entries matters: `root` and `tail` come after the spread, so each replaces
    // the whole entry that `breathe` may give for that joint instead of adding to it. Joints that
    // `breathe` moves and that aren't named here keep their motion. The tail's wave is shifted by
    // 0.2 of the phase against the body's, so the two don't swing as one stiff piece.
    idle: (phase) => ({
      ...breathe(phase),
      root: squash(0.04 * wave(phase)),
      tail: { angle: 3 * wave(phase, 0.2) },
    }),
    // With no legs to stride on, the whole body has to hop. Negative y is up, so the root is
    // lifted by 26 times `up(wave(phase))`. The squash shares the root's entry with y, because a
    // second `root` key would replace the first. Its factor has the opposite sign to the one in
    // `idle`, and its phase is shifted by -0.08, so shape and height don't peak together. Head and
    // tail have shifts of their own for the same loose look.
    run: (phase) => ({
      root: { y: -26 * up(wave(phase)), ...squash(-0.17 * wave(phase, -0.08)) },
      head: { y: 4 * wave(phase, 0.05), angle: 4 * wave(phase, 0.2) },
      tail: { angle: 5 * wave(phase, 0.25) },
    }),
    attack: attackOf((wind, blow) => ({
      root: { y: 16 * blow - 22 * wind, ...squash(0.3 * blow - 0.22 * wind) },
      head: { y: 8 * blow - 10 * wind, angle: -8 * wind },
    })),
    dead: fall,
  },
};

/** Hovers on two wings and strikes by diving. */
export const flier: Body = {
  hidden,
  joints: [
    ['tail', 'torso', 0, -6],
    ...twin('wing', 'torso', 22, -30),
    ...twin('leg', 'torso', 10, 0),
    ['torso', 'root', 0, -44],
    ...headAt('torso', 0, -22),
    ['weapon', 'armL', -15, 18, -62],
    ['armL', 'torso', -17, -14, 30],
    ['armR', 'torso', 15, -15],
    ['burst', 'root', 0, -20],
  ],
  motions: {
    idle: flap(2),
    run: flap(1),
    attack: attackOf((wind, blow) => ({
      root: { y: 34 * blow - 18 * wind, angle: 8 * wind - 6 * blow },
      head: { y: 6 * blow, sx: 1 + 0.14 * blow, sy: 1 + 0.14 * blow },
      weapon: { angle: 20 * wind - 130 * blow },
      ...pair('wing', { angle: 42 * blow - 28 * wind }),
      ...pair('leg', { angle: -30 * blow, sx: 1 + 0.3 * blow, sy: 1 + 0.3 * blow }),
    })),
    dead: fall,
  },
};

/** Low on six legs; it rears up and stabs with the first pair. */
export const crawler: Body = {
  hidden,
  joints: [
    ['tail', 'torso', 0, -30],
    ...twin('hind', 'root', 24, -52, -30),
    ['torso', 'root', 0, -44],
    ...twin('mid', 'root', 26, -40, -6),
    ['burst', 'root', 0, 0],
    ...twin('leg', 'root', 18, -30, 14),
    ...headAt('root', 0, -14),
    ['roar', 'head', 0, 0],
  ],
  motions: {
    idle: scuttle(3),
    run: scuttle(13),
    attack: attackOf((wind, blow) => ({
      root: { y: 26 * blow - 10 * wind, ...squash(0.08 * blow - 0.14 * wind) },
      torso: { y: 6 * wind - 12 * blow },
      roar: { alpha: Math.min(1, 4 * (wind + blow)) },
      head: { y: 10 * blow - 26 * wind, sx: 1 + 0.3 * blow, sy: 1 + 0.3 * blow },
      ...pair('leg', {
        angle: 34 * blow - 72 * wind,
        x: 34 * wind + 16 * blow,
        y: -30 * wind,
        sx: 1 + 0.35 * (wind + blow),
        sy: 1 + 0.35 * (wind + blow),
      }),
      ...pair('mid', { angle: 8 * wind - 14 * blow }),
      ...pair('hind', { angle: 30 * wind - 18 * blow }),
    })),
    dead: fall,
  },
};

/** Floats; it shrinks back, then looms up with a scream. */
export const spirit: Body = {
  hidden,
  joints: [
    ['tail', 'torso', 0, 0],
    ['torso', 'root', 0, -40],
    ...headAt('torso', 0, -28),
    ['roar', 'head', 0, 0],
    ['weapon', 'armL', -12, 21, -40],
    ...twin('arm', 'torso', 24, -20),
    ['burst', 'root', 0, 0],
  ],
  motions: {
    idle: drift(2),
    run: drift(6),
    attack: attackOf((wind, blow) => {
      // The size of the whole figure: 1 at rest, 0.8 at full wind-up with `wind` at 1 and `blow`
      // at 0, and 1.34 at full blow. It is used for both `sx` and `sy`, so the spirit shrinks and
      // grows without being distorted.
      const loom = 1 + 0.34 * blow - 0.2 * wind;
      // The other joints hang from the root, directly or through the torso, so they inherit
      // `loom`: arms stretched to 1.5 at full blow appear 1.5 * 1.34, about twice their size. The
      // root first rises by 26, then drops by 46 towards the viewer's lower edge. `roar` is hidden
      // by default and needs this alpha to be seen; it depends on `blow` alone, so the mouth stays
      // shut during the wind-up and is fully visible once `blow` reaches 0.25.
      return {
        root: { y: 46 * blow - 26 * wind, angle: -12 * wind, sx: loom, sy: loom },
        head: { y: 8 * wind - 6 * blow },
        roar: { alpha: Math.min(1, 4 * blow) },
        ...pair('arm', {
          angle: 60 * wind - 50 * blow,
          y: -8 * blow,
          sx: 1 + 0.5 * blow,
          sy: 1 + 0.5 * blow,
        }),
      };
    }),
    dead: fall,
  },
};
