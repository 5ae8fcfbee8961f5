/*
 * Draws the frames, stones, sockets and plates of the glyph screens and offers them by key. Each
 * entry is a function, so a picture is built only when its entry is called. Figures are lists of
 * shapes around the origin, with later shapes covering earlier ones, and become pictures through
 * iconOf or fittedPicture. Plain boxes are described directly as layers, by small helpers that
 * take the colours in which the variants differ.
 */
import {
  both,
  type Drawing,
  fittedPicture,
  flat,
  form,
  line,
  lit,
  oval,
  put,
  star,
  stroke,
  whole,
} from '#bundles/art/pen';
import { turns } from '#bundles/icons/elements';
import { iconOf } from '#bundles/icons/icon';
import { arrowUp } from '#bundles/icons/signs';
import { tones } from '#bundles/kit/colors';
import type { Pictures } from '#bundles/screens/index';
import type { Colors, Picture } from '#engine/Picture';

/** A carved frame around a glyph, with a stud on each side. */
const frame = (metal: string, stud: string): Drawing => [
  form(metal, whole('M0 -62 L40 -62 L62 -40 L62 40 L40 62 L0 62')),
  flat('ink', whole('M0 -50 L36 -50 L50 -36 L50 36 L36 50 L0 50')),
  turns(4, form(stud, 'M0 -71 L12 -59 L0 -49 L-12 -59Z')),
];

/**
 * The dark foot comes first so that the stone stands in front of it, and the cracks and moss
 * follow the face they lie on. Everything stays within 170 sideways and 244 up or down, which fits
 * the picture's 340 × 500.
 */
const monolith: Drawing = [
  form('stone-', whole('M0 176 L150 176 L166 232 L0 244')),
  form(
    'stone',
    'M-132 196 L-146 -40 L-124 -176 L-58 -236 L40 -242 L118 -190 L144 -60 L134 196 Q0 216 -132 196Z',
  ),
  flat('stone-', 'M-112 168 L-122 -40 L-104 -150 L104 -150 L120 -50 L112 168 Q0 184 -112 168Z'),
  line('M40 -241 L28 -218 L42 -202', 3.4),
  line('M-143 20 L-126 34 L-132 58', 3.4),
  line('M139 96 L122 108', 3.4),
  form(
    'moss',
    'M-128 -172 L-60 -241 L-8 -244 Q-8 -222 -30 -224 Q-40 -200 -62 -208 Q-72 -180 -96 -186 Q-108 -156 -128 -172Z',
  ),
  form('moss', 'M88 206 Q92 176 114 186 Q128 162 146 184 Q170 184 166 214 Q128 224 88 206Z'),
  both(lit('glow', star(96, -112, 11, 4, 0.36))),
];

/**
 * Both fittedPicture calls below pass this palette. The monolith uses all three names, the seal
 * only "stone".
 */
const stone = { stone: '#8f93c9', moss: '#5fc06a', glow: '#8ff0ff' };

/** Five points around the origin, clockwise from the top; y is downwards. */
export const pentagon = (radius: number) =>
  [0, 1, 2, 3, 4].map(
    (i) => [radius * Math.sin(i * 0.4 * Math.PI), -radius * Math.cos(i * 0.4 * Math.PI)] as const,
  );

const seal: Drawing = [
  form('stone', oval(0, 0, 236)),
  flat('#2b2458', oval(0, 0, 214)),
  flat('#3d3380', oval(0, 0, 168)),
  flat('#8fd8ff', oval(0, 0, 112)),
  flat('#2b2458', oval(0, 0, 104)),
  pentagon(200).map((corner) => lit('#8fd8ff', stroke(`M${corner.join(' ')} L0 0`, 12, 4))),
  turns(5, put([0, 0, 36], form('gold', star(0, -224, 20, 4, 0.5)))),
];

/**
 * The plus is written for a side of 126: it runs from 42 to 84, centred on 63, so a new size needs
 * a new path. The inset of 11 leaves that much of the rim visible.
 */
const socket = (rim: Colors): Picture => ({
  width: 126,
  height: 126,
  bleed: 8,
  layers: [
    { fill: rim, radius: 30, outline: 4, shine: 0.5, lip: 4 },
    { fill: ['#151029', '#2d2552'], radius: 22, inset: [11, 11, 11, 11], outline: 2 },
    { path: 'M57 42H69V57H84V69H69V84H57V69H42V57H57Z', fill: ['#5b5290'] },
  ],
});

/**
 * The slice marks borders that keep their shape when the picture is stretched, so one small plate
 * serves many sizes.
 */
const plate = (fill: Colors, height: number): Picture => ({
  width: 96,
  height,
  bleed: 10,
  slice: [30, 24, 30, 24],
  layers: [{ fill, radius: 20, outline: 4, shine: 0.35, lip: 6, drop: 5 }],
});

/**
 * The dark field is inset by 8, which leaves a coloured rim of that width, and its smaller radius
 * follows the outer corner.
 */
const heading = (rim: Colors): Picture => ({
  width: 96,
  height: 60,
  bleed: 10,
  slice: [30, 24, 30, 24],
  layers: [
    { fill: rim, radius: 20, outline: 4, drop: 5 },
    { fill: ['#2f2758', '#1b1730'], radius: 14, inset: [8, 8, 8, 8] },
  ],
});

/**
 * The monolith is made in the same 340 × 500 at which the glyph tab shows it, so a change of size
 * belongs in both places.
 */
export const pictures: Pictures = {
  'lineup/frame1': () => iconOf(frame('#6f9df5', 'ice'), 160, 0.9),
  'lineup/frame2': () => iconOf(frame('#f08a3c', 'yellow'), 160, 0.9),
  'lineup/frame3': () => iconOf(frame('#45c58f', 'white'), 160, 0.9),
  'lineup/monolith': () => fittedPicture(monolith, 340, 500, { palette: stone, weight: 1.3 }),
  'lineup/seal': () => fittedPicture(seal, 520, 520, { palette: stone, weight: 1.2 }),
  'lineup/socket': () => socket(['#b7bdf0', '#7579b8']),
  'lineup/socketFirst': () => socket(tones.gold),
  'lineup/aim': () => ({
    width: 146,
    height: 146,
    bleed: 40,
    layers: [{ fill: ['#d6ffb8', '#6be04e'], radius: 38, glow: '#8dff6a', glowSize: 24 }],
  }),
  'lineup/bar': () => plate(['#4c4388', '#372f68', '#2c2554'], 216),
  'lineup/nameplate': () => ({ width: 186, height: 40, layers: [{ fill: ['#1b1730'], radius: 12 }] }),
  'lineup/row': () => plate(['#6b8ff0', '#4559c4'], 138),
  'lineup/title1': () => heading(tones.gold),
  'lineup/title2': () => heading(tones.red),
  'lineup/tag': () => plate(tones.green, 52),
  'lineup/next': () => iconOf(put([0, 0, 90], arrowUp('green')), 64, 1.6),
};
