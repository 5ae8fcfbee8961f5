/** The runes of the circle. */
import {
  both,
  box,
  type Drawing,
  flat,
  form,
  gloss,
  line,
  oval,
  put,
  star,
  stroke,
  trim,
  whole,
} from '#bundles/art/pen';
import { hornedSkull, shield, sword, target, tower } from '#bundles/icons/arms';
import { burst, turns } from '#bundles/icons/elements';
import { swirl } from '#bundles/icons/goods';
import { glint } from '#bundles/icons/signs';
import type { Spell } from '#bundles/icons/spells';

/**
 * The clapper spans y 25 to 47 and is drawn before the bell, whose rim at y = 32 hides its upper
 * part. The sound waves are written for the right side and mirrored.
 */
const bell: Drawing = [
  both(form('ice', stroke('M42 -30 Q56 -8 48 14', 6, 9, 6))),
  form('bronze', oval(0, 36, 11)),
  form('gold', oval(0, -42, 9)),
  form('gold', whole('M0 -40 C30 -40 24 4 38 22 Q42 32 32 32 L0 32')),
  line('M-29 17 Q0 23 29 17', 2.6),
  gloss('M-17 0 Q-17 -24 -7 -29'),
];

/**
 * The torn edges of the two halves run parallel, about 20 apart, so changing a point on one needs
 * the same change on the other. The burst is laid over that gap and the sword goes on top.
 */
const piercedPlate: Drawing = [
  form('iron', 'M-6 -38 L-44 -30 Q-48 22 -10 48 L-16 20 L-4 4 L-16 -14Z'),
  form('iron', 'M12 -38 L48 -28 Q50 24 10 50 L4 22 L16 4 L4 -14Z'),
  put([0, 2, 0, 0.7], burst('orange', 46)),
  put([0, -2, 215, 0.98], sword),
];

/**
 * The two open links are half-turn images of each other: the end at (-16, -19) matches the one at
 * (16, 19). This leaves a gap of 42 in the upper and the lower arm, around the star in the middle.
 * The chain is drawn level and tilted as a whole.
 */
const brokenChain: Drawing = put(
  [0, 0, -38],
  [
    form('steel', stroke('M-16 -19 L-36 -19 C-64 -19 -64 19 -36 19 L-26 19', 15)),
    form('steel', stroke('M26 -19 L36 -19 C64 -19 64 19 36 19 L16 19', 15)),
    form('gold', star(0, 0, 24, 4, 0.4)),
  ],
);

/**
 * The green field is 11 smaller than the stone in both radii, 33 against 44 and 41 against 52,
 * which leaves an even stone rim. The jewel is written once, at the top of that rim, and repeated
 * by turns.
 */
const portal: Drawing = [
  form('stone', oval(0, 0, 44, 52)),
  trim('#146b3c', oval(0, 0, 33, 41)),
  put([-2, 0, 0, 1.2], swirl('#b6ff8a', 9)),
  turns(4, form('green', 'M0 -58 L9 -47 L0 -38 L-9 -47Z')),
];

/**
 * The rays fan out in steps of 26 about (0, 14), and their feet are 36 from that point. The middle
 * ray therefore starts at y = -22, just clear of the upper lid, whose highest point is -18.
 */
const eye: Drawing = [
  [-52, -26, 0, 26, 52].map((angle) => put([0, 14, angle], form('gold', 'M-8 -36 L0 -66 L8 -36Z'))),
  form('white', 'M-54 12 Q0 -48 54 12 Q0 64 -54 12Z'),
  trim('violet', oval(0, 10, 23)),
  flat('ink', oval(0, 10, 11)),
  glint(-9, 1, 10),
];

/**
 * One arrow, a tapering stroke with a head over its end, is drawn twice by turns to make the
 * circle. The card comes last and has its own tilt of 12.
 */
const wheel: Drawing = [
  turns(
    2,
    form('gold', stroke('M-38 -10 C-30 -46 14 -50 28 -28', 10, 17)),
    form('gold', 'M10 -16 L46 -44 L50 -2Z'),
  ),
  put([0, 0, 12], form('paper', box(0, 0, 30, 40, 5)), flat('red', star(0, 0, 11))),
];

/**
 * The eye is written for the right side and mirrored. The pale oval is partly transparent, so the
 * body's colour shows through it, and it has to come before the eyes and the mouth.
 */
const soul: Drawing = [
  form(
    '#8ff7dc',
    'M4 -56 C10 -34 40 -26 40 10 C40 58 -40 58 -40 10 Q-40 -10 -28 -26 Q-24 -14 -16 -14 Q-18 -42 4 -56Z',
  ),
  flat('white', oval(0, 16, 27, 24), 0.7),
  both(flat('ink', 'M6 12 L25 2 Q27 22 13 21Z')),
  flat('ink', oval(0, 32, 5, 6)),
  line('M4 -54 L-2 -30 L8 -20 L0 -2', 3.2),
];

/** By rune id, in the colours of each rune's circle. */
export const runes: Readonly<Record<string, Spell>> = {
  FW1001: { sky: ['#a868f2', '#4a1f9a'], drawing: bell },
  FW1002: { sky: ['#8d9bc4', '#39415e'], drawing: shield('blue', put([0, 0, 0, 1.1], tower), 'steel') },
  FW1003: { sky: ['#f2707a', '#7a1428'], drawing: target('red') },
  FW1004: { sky: ['#e8873a', '#6e2a10'], drawing: piercedPlate },
  FW1005: { sky: ['#4fc8e8', '#0f5a78'], drawing: brokenChain },
  FW1006: { sky: ['#b02c48', '#2a1230'], drawing: hornedSkull },
  FW1007: { sky: ['#5cc456', '#14562e'], drawing: portal },
  FW1008: { sky: ['#7a5ae0', '#2c1a66'], drawing: eye },
  FW1009: { sky: ['#d8902a', '#6a3c0c'], drawing: wheel },
  FW1010: { sky: ['#22a596', '#0c4448'], drawing: soul },
};

/** A rune's item: its emblem on a medallion. */
export const runeMedallion = ({ sky, drawing }: Spell): Drawing => [
  form('gold', star(0, 0, 62, 8, 0.82)),
  trim(sky[1], oval(0, 0, 46)),
  flat(sky[0], oval(0, 0, 34), 0.7),
  put([0, 0, 0, 0.72], drawing),
];
