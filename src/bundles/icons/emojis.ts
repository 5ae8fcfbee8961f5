/** The chat's emojis: four heads that share one set of eyes, mouths and props. */
import {
  both,
  box,
  type Drawing,
  face,
  flat,
  form,
  gloss,
  type Look,
  line,
  mirrored,
  oval,
  puff,
  put,
  scatter,
  star,
  stroke,
  trim,
  whole,
  within,
} from '#bundles/art/pen';
import { sword } from '#bundles/icons/arms';
import { present } from '#bundles/icons/chests';
import { trophy } from '#bundles/icons/city';
import { flame } from '#bundles/icons/elements';
import { coin } from '#bundles/icons/money';
import { glint, heart, plumpStar } from '#bundles/icons/signs';

// Heads. Each draws its features on a face about 90 wide, centred on (0, 0).

const hat: Drawing = put(
  [-3, -31, -8],
  form('blue', 'M-33 -2 Q-24 -36 2 -44 Q24 -48 38 -30 Q26 -34 20 -28 Q28 -14 33 -2Z'),
  form('gold', oval(39, -27, 6)),
  form('blue', 'M-52 4 Q-44 -10 0 -11 Q44 -10 52 4 Q30 6 0 3 Q-30 6 -52 4Z'),
  trim('gold', star(-2, -23, 10)),
);

/**
 * Fixes a head's skin and dress once and returns a function that takes the features. `below` is
 * for parts whose roots the skin should hide, such as ears. `above` lies on the skin but under the
 * features, so a hat cannot cover the eyes.
 */
const headOf =
  (skin: string, below: Drawing, above: Drawing) =>
  (...features: Drawing[]): Drawing => [below, form(skin, oval(0, 4, 47, 42)), above, features];

/**
 * The three mages differ only in skin. Hands are drawn apart from the head, so an entry that adds
 * one has to repeat this colour.
 */
const mage = headOf('#ffd23f', [], hat);
const furiousMage = headOf('#ff6a4d', [], hat);
const frozenMage = headOf('#9fe4ff', [], hat);

/**
 * The ears start at x 36, inside the head's half width of 47, so the skin painted over them hides
 * the joint.
 */
const goblin = headOf(
  '#7ed04a',
  both(
    form('#7ed04a', 'M36 -10 Q52 -24 68 -24 Q64 8 40 18Z'),
    flat('pink', 'M46 -6 Q54 -14 61 -16 Q57 0 47 6Z'),
  ),
  [
    form('red', 'M26 -34 Q34 -56 50 -52 Q46 -38 34 -30Z'),
    form('red', 'M-43 -16 Q-32 -42 0 -42 Q32 -42 43 -16 Q0 -30 -43 -16Z'),
    scatter(
      [
        [-20, -30],
        [0, -33],
        [20, -30],
      ],
      flat('white', oval(0, 0, 2.6)),
    ),
  ],
);

/**
 * Built without `headOf`, because its outline is not the shared oval. It takes its features in the
 * same way, so the list of emojis can treat it like the other heads.
 */
const slime = (...features: Drawing[]): Drawing => [
  form(
    '#45bdf5',
    'M-54 40 Q-56 -22 -10 -38 Q0 -42 6 -56 Q18 -44 20 -34 Q56 -16 54 40 Q30 52 0 47 Q-30 52 -54 40Z',
  ),
  gloss('M-38 -8 Q-32 -22 -18 -28'),
  features,
];

/**
 * Only the right half is written out, from the crown down and back along the wavy hem to the
 * middle.
 */
const ghost = (...features: Drawing[]): Drawing => [
  form('#f1f3ff', whole('M0 -46 Q47 -46 47 6 L51 54 Q40 42 33 54 Q24 62 17 50 Q8 46 0 56')),
  features,
];

// Eyes

const EYE = { x: 19, y: -1 };

/**
 * `look` is spread after the defaults and so wins over them. `left` changes the left eye alone:
 * the puzzled mage passes r 13 and then r 10 to get eyes of unequal size.
 */
const looking = (look: Partial<Look> = {}, left: Partial<Look> = {}): Drawing =>
  face({ ...EYE, r: 11.5, lid: 2, slant: 0, iris: 'night', pupil: 0.7, brow: null, ...look }, left).eyes;
/**
 * Copies the same drawing to x -19 and x 19 without mirroring it. Eyes that have to face each
 * other go through `both` instead.
 */
const onEyes = (...eye: Drawing[]): Drawing => [-EYE.x, EYE.x].map((x) => put([x, EYE.y], eye));
const arc = line('M-10 4 Q0 -12 10 4', 4.6);
/**
 * Already placed at the right eye, so `both` can mirror it into a pair and `wink` can use it
 * alone.
 */
const squeezed = put([EYE.x, EYE.y], line('M9 -8 L-8 0 L9 7', 4.6));

/**
 * These are finished drawings in their places on the face, so an emoji just lists one. `satisfies`
 * checks the values but keeps the exact keys, so a misspelt name fails to compile.
 */
const eyes = {
  open: looking(),
  happy: onEyes(arc),
  shut: onEyes(line('M-10 -1 Q0 9 10 -1', 4.4)),
  squeezed: both(squeezed),
  wink: [put([-EYE.x, EYE.y], flat('ink', oval(0, 0, 6.5, 9)), flat('white', oval(-2, -3.5, 2.6))), squeezed],
  wide: looking({ r: 14, pupil: 0.32, gaze: [0, 0] }),
  angry: looking({ lid: 0.35, slant: 0.55, brow: 'ink' }),
  worried: looking({ r: 12.5, lid: 0.8, slant: -0.4, pupil: 0.85, brow: 'ink' }),
  sly: looking({ lid: 0.1, gaze: [0.36, 0.3], pupil: 0.55, brow: 'ink' }, { gaze: [-0.36, 0.3] }),
  upwards: looking({ gaze: [0.25, -0.4], pupil: 0.55 }, { gaze: [-0.25, -0.4] }),
  crossed: face({ ...EYE, r: 12 }).crosses,
  hearts: onEyes(put([0, 0, 0, 0.32], heart('red'))),
  stars: onEyes(trim('yellow', star(0, 0, 16))),
  coins: onEyes(put([0, 0, 0, 0.3], coin)),
  dizzy: onEyes(line('M0 0 Q5 -3 4 3 Q0 9 -6 3 Q-9 -6 0 -9 Q11 -10 11 2', 3.4)),
  shades: [
    both(trim('night', 'M3 -10 L42 -12 Q42 12 22 12 Q4 12 3 -10Z')),
    flat('ink', box(0, -8, 12, 5)),
    onEyes(gloss('M-4 4 L4 -6', 3.5)),
  ],
} satisfies Record<string, Drawing>;

// Mouths

const gaping = (outline: string, tongueY: number, teeth: Drawing = []): Drawing => [
  trim('maw', outline),
  flat('pink', within(oval(0, tongueY, 13, 9), outline)),
  teeth,
];
/**
 * The tongue for this mouth is centred at y 38, close to the lower lip at 39, so clipping leaves
 * just its upper part in view.
 */
const GRIN = 'M-21 16 Q0 20 21 16 Q19 39 0 39 Q-19 39 -21 16Z';

/**
 * Placed below the eyes, between about y 14 and 45. A new mouth should stay in that range to fit
 * all four heads.
 */
const mouths = {
  smile: line('M-15 20 Q0 34 15 20', 4.2),
  smirk: line('M-12 26 Q6 30 18 17', 4.2),
  flat: line('M-12 26 L12 25', 4.2),
  frown: line('M-13 31 Q0 18 13 31', 4.2),
  wavy: line('M-17 28 Q-11 20 -6 27 Q0 33 5 26 Q11 20 17 28', 3.6),
  cat: line('M-14 20 Q-7 30 0 21 Q7 30 14 20', 3.8),
  kiss: line('M-3 17 Q11 19 1 25 Q11 30 -3 33', 3.8),
  round: trim('maw', oval(0, 28, 8, 10)),
  grin: gaping(GRIN, 38, flat('white', 'M-18 18 Q0 22 18 18 L17 23 Q0 27 -17 23Z')),
  wail: gaping('M-18 38 Q-18 15 0 15 Q18 15 18 38 Q0 42 -18 38Z', 40),
  teeth: [trim('white', box(0, 27, 40, 16, 6)), [-9, 0, 9].map((x) => line(`M${x} 20 L${x} 34`, 2))],
  tongue: [trim('pink', 'M-4 24 L15 21 Q20 44 8 45 Q-3 45 -4 24Z'), line('M-17 19 Q0 31 19 18', 4.2)],
} satisfies Record<string, Drawing>;

// Props

const blush = both(flat('rose', oval(32, 16, 8, 5), 0.7));
/**
 * Centred on (0, 0) with its tip upwards, so that each use can turn and scale it.
 */
const drop: Drawing = [
  trim('sky', 'M0 -14 Q13 4 7 9 Q0 15 -7 9 Q-13 4 0 -14Z'),
  flat('white', oval(-3, 3, 2, 3)),
];
const sweat = put([42, -12, -12, 1.15], drop);
/**
 * Turned outwards on the right side first and then mirrored, so that both drops fly away from the
 * face.
 */
const laughTears = both(put([44, 14, -55, 1.15], drop));
/**
 * The crying mage lists these before the mouth, which therefore stays on top of them.
 */
const streams = both(trim('ice', stroke('M24 8 Q30 26 28 50', 9, 13)));
/**
 * One bent stroke in the lower right quarter, repeated at quarter turns, gives the four corners of
 * the mark.
 */
const vein = put(
  [-40, -46, 15, 1.2],
  [0, 90, 180, 270].map((turn) => put([0, 0, turn], trim('red', stroke('M4 -15 Q4 -4 15 -4', 5)))),
);
const zed = trim('white', stroke('M-8 -8 L8 -8 L-8 8 L8 8', 5));
/**
 * The second letter is higher and larger, 1.15 against 0.8, so the row seems to drift away from
 * the sleeper.
 */
const snores = scatter(
  [
    [40, -30, 10, 0.8],
    [56, -52, 10, 1.15],
  ],
  zed,
);
/**
 * The dot is a separate shape under the hook; both share the turn of 14 degrees, so they stay in
 * line.
 */
const question = put(
  [52, -34, 14],
  form('red', stroke('M-11 -12 Q-2 -28 10 -16 Q16 -6 0 2 L0 6', 9)),
  form('red', oval(0, 20, 5.5)),
);
const alarm = put([54, -32, 14], form('red', stroke('M0 -24 L0 4', 13, 8)), form('red', oval(0, 19, 5.5)));
const sparkles = [glint(-52, -26, 13, 'yellow'), glint(54, 30, 11, 'yellow')];
/**
 * Puts a thing at the lower right of the face. The default scale suits drawings about 100 high,
 * which come out at 52.
 */
const held = (thing: Drawing, scale = 0.52, angle = 12): Drawing => put([45, 32, angle, scale], thing);

/**
 * `skin` has to equal the colour of the head it goes with. The thumbs-down entry turns the hand by
 * 180 degrees and mirrors it as well: together these flip it top to bottom and keep the knuckle
 * lines on the same side.
 */
const thumb = (skin: string): Drawing => [
  form(skin, stroke('M-8 -4 Q-8 -16 -3 -27', 15, 13)),
  form(skin, box(2, 8, 34, 31, 11)),
  [2, 12].map((y) => line(`M5 ${y} L17 ${y}`, 2.4)),
];
/**
 * The fingers fan out around (0, 0) at uneven angles that leave room for the thumb. The palm is
 * painted last to cover their roots.
 */
const palm = (skin: string): Drawing => [
  [-32, -10, 12].map((turn) => put([0, 0, turn], form(skin, stroke('M0 0 L0 -26', 11)))),
  form(skin, stroke('M0 4 L19 -6', 11)),
  form(skin, oval(0, 2, 15)),
];
/**
 * The index picks the colour, both coordinates and the turn: index 2 is violet at (56, -46),
 * turned by 100 degrees. The three lists must have equal lengths, since a sixth colour would find
 * no position.
 */
const confetti = (['red', 'teal', 'violet', 'orange', 'rose'] as const).map((slot, i) =>
  put([[-56, -48, 56, 60, -58][i], [-14, -50, -46, -4, 34][i], i * 50], trim(slot, box(0, 0, 8, 14, 2))),
);

/** A tankard with a head of foam, about 100 units high. */
export const tankard: Drawing = [
  form('bronze', stroke('M24 -16 Q56 -18 54 6 Q52 28 24 26', 12)),
  form('wood', 'M-32 -30 L30 -30 L34 46 Q0 54 -36 46Z'),
  [-12, 10].map((x) => line(`M${x} -20 L${x} 46`, 2.2)),
  [-6, 32].map((y) => form('steel', box(-1, y, 72, 10, 3))),
  form('white', puff(-1, -34, 42, 20, 7, 0.24)),
];

/** In the order of the picker. A message names its emoji by position, from 1: only append. */
export const emojis: readonly Drawing[] = [
  mage(eyes.open, mouths.smile, blush),
  mage(eyes.happy, mouths.grin, blush),
  mage(eyes.squeezed, mouths.grin, laughTears),
  mage(eyes.wink, mouths.smile, put([48, 30, 0, 1.05], thumb('#ffd23f'))),
  mage(eyes.hearts, mouths.grin),
  mage(eyes.shades, mouths.smirk, sparkles),
  mage(looking({ r: 13 }, { r: 10, lid: 0.2, brow: 'ink' }), mouths.wavy, question),
  mage(eyes.wide, mouths.round, alarm),
  mage(eyes.squeezed, streams, mouths.wail),
  furiousMage(eyes.angry, mouths.teeth, held(flame, 0.5, 0)),
  mage(eyes.shut, mouths.round, snores),
  mage(eyes.happy, mouths.grin, held(tankard)),
  mage(eyes.stars, mouths.grin, held(trophy(), 0.56)),
  frozenMage(
    eyes.worried,
    mouths.teeth,
    scatter(
      [
        [-52, 26],
        [54, 18],
        [46, 46, 0, 0.7],
      ],
      trim('white', star(0, 0, 11, 6, 0.45)),
    ),
  ),
  mage(eyes.angry, mouths.grin, held(sword, 0.8, 18)),
  mage(eyes.happy, mouths.smile, blush, held(present('red'))),
  goblin(eyes.angry, mouths.grin),
  goblin(eyes.wink, mouths.tongue),
  goblin(eyes.coins, mouths.grin, sparkles),
  goblin(eyes.sly, mouths.smirk),
  goblin(eyes.angry, mouths.frown, vein),
  goblin(eyes.upwards, mouths.flat, put([46, 30, 180], mirrored(thumb('#7ed04a')))),
  slime(eyes.open, mouths.grin, put([54, 4, 20], palm('#45bdf5'))),
  slime(eyes.shut, mouths.kiss, blush, put([46, 10, 16, 0.36], heart('rose'))),
  slime(eyes.worried, mouths.frown, blush, put([30, 22, 0, 0.7], drop)),
  slime(eyes.squeezed, mouths.grin, confetti),
  slime(eyes.happy, mouths.cat, blush, sparkles),
  slime(
    eyes.dizzy,
    mouths.wavy,
    scatter(
      [
        [-38, -42, -15, 0.26],
        [42, -40, 20, 0.32],
      ],
      plumpStar(),
    ),
  ),
  ghost(eyes.wide, mouths.wail, both(put([44, 36, -20, 0.8], palm('#f1f3ff')))),
  ghost(eyes.crossed, mouths.tongue, trim('gold', stroke(oval(0, -56, 26, 6), 5))),
  ghost(eyes.happy, mouths.teeth, sweat),
  ghost(eyes.shut, mouths.smile, blush, put([0, 50, 0, 0.46], heart('red'))),
];
