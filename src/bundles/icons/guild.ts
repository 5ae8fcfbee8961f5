/** The guilds' flags and the badges of their offices. */
import { both, box, type Drawing, flat, form, oval, put, star, stroke, trim, whole } from '#bundles/art/pen';
import { crossedSwords, hornedSkull, shield, tower } from '#bundles/icons/arms';
import { bolt, flame, leaf } from '#bundles/icons/elements';
import { plumpStar } from '#bundles/icons/signs';

/** The right half of a flag's hem, from its edge to the middle. */
const HEMS = {
  swallow: 'L38 62 L0 42',
  pointed: 'L38 38 L0 64',
  round: 'L38 30 Q38 62 0 62',
  toothed: 'L38 60 L19 46 L0 62',
};

/**
 * The hem continues a path that already runs from the middle to the right edge, so it must start
 * at x = 38 and end at x = 0 for whole to mirror it. The cloth is the gold shape at 0.86, moved up
 * by 3: a tip at y = 64 moves to 52.04, which leaves a gold border. The pole hides the gap along
 * the top. The shadow is 65 wide to stay within the cloth's 65.36.
 */
const flag = (cloth: string, hem: string, device: Drawing): Drawing => [
  form('wood', stroke('M-34 -46 L0 -64 L34 -46', 4)),
  form('gold', whole(`M0 -46 L38 -46 ${hem}`)),
  put([0, -3, 0, 0.86], form(cloth, whole(`M0 -46 L38 -46 ${hem}`))),
  flat('ink', box(0, -36, 65, 10), 0.25),
  put([0, 0, 0, 0.5], device),
  form('wood', box(0, -46, 96, 11, 5)),
  both(form('gold', oval(50, -46, 8))),
  form('gold', oval(0, -64, 6)),
];

/**
 * The flag halves its device, so the tower's 2.1 comes out at 1.05 of its own size.
 */
export const guildFlags: readonly Drawing[] = [
  flag('blue', HEMS.swallow, put([0, 0, 0, 2.1], tower)),
  flag('red', HEMS.pointed, crossedSwords),
  flag('#2f9a52', HEMS.round, put([0, 4], leaf)),
  flag('violet', HEMS.toothed, bolt()),
  flag('night', HEMS.swallow, flame),
  flag('#1fa8a0', HEMS.pointed, put([0, 8], hornedSkull)),
];

/**
 * The band covers the body's lower edge at y = 34. The side knobs are listed at both -47 and 47,
 * since they lie outside the mirrored path.
 */
const crown = (metal: string, jewel: string): Drawing => [
  form(metal, whole('M0 -38 L20 -4 L46 -26 L38 34 L0 34')),
  [oval(0, -40, 9), oval(-47, -28, 8), oval(47, -28, 8)].map((knob) => form(metal, knob)),
  form(metal, box(0, 32, 84, 16, 6)),
  trim(jewel, star(0, 8, 14, 4, 0.7)),
];

/** From the president down. */
export const officeBadges: readonly Drawing[] = [
  crown('gold', 'red'),
  crown('steel', 'blue'),
  shield('violet', put([0, 0, 0, 0.5], plumpStar())),
  shield('green', [], 'bronze'),
];
