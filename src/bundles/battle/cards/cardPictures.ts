/*
 * Describes the pictures of the battle cards: upright and wide frames, school backgrounds,
 * banners, marks and a chest. Small builders turn a colour set or a size into a `Picture`, a list
 * of layers painted from back to front. `table` gathers them as functions under short names,
 * partly generated from `RIMS` and `SKIES`, and the exported `pictures` adds the path prefix. The
 * exported sizes are also used by the layouts, so a change here moves nodes there.
 */
import { both, box, type Drawing, flat, form, put, star } from '#bundles/art/pen';
import type { Pictures } from '#bundles/battle/index';
import { openChest } from '#bundles/icons/chests';
import { schools } from '#bundles/icons/elements';
import { iconOf, withIcon } from '#bundles/icons/icon';
import { glint } from '#bundles/icons/signs';
import { tones } from '#bundles/kit/colors';
import type { Colors, Layer, Picture } from '#engine/Picture';

/**
 * The frames' insets and the layouts' offsets are plain numbers tuned to these sizes and do not
 * follow when they change.
 */
export const CARD = { w: 328, h: 680 };
/** The abyss deals four cards at once, two to a row. */
export const WIDE_CARD = { w: 500, h: 326 };
/**
 * As wide as the frame's cream panel: 328 less 18 on either side.
 */
export const WINDOW = { w: 292, h: 262 };

/**
 * The keys become parts of picture names such as `frame_basic` and `wide_basic`, which the layouts
 * ask for as strings. `satisfies` checks the colours but keeps the keys known, so `RIMS.harmony`
 * is checked as well.
 */
const RIMS = {
  skill: ['#c8ff9c', '#58cc58', '#23924a'],
  basic: ['#eef3ff', '#a9b6dc', '#717cab'],
  promote: ['#e9c4ff', '#a75cf5', '#6d35cc'],
  harmony: ['#fff6b8', '#ffc53c', '#e8841e'],
  ultimate: ['#ffc890', '#ff5848', '#b81f44'],
} satisfies Record<string, Colors>;

/** By series, from the centre outwards. Series 0 is the wall's. */
const SKIES: readonly Colors[] = [
  ['#c4f59a', '#4cb058', '#1c5c44'],
  ['#f0c0ff', '#9350ea', '#41208c'],
  ['#ffe08a', '#f5622e', '#8e1a38'],
  ['#d8f8ff', '#3fa8f5', '#1c44a8'],
  ['#fff6a8', '#6f74f0', '#2a2884'],
  ['#d4ffe0', '#2cbc94', '#0e5a66'],
  ['#fff0b8', '#e09a40', '#82461f'],
];

/**
 * The insets run left, top, right, bottom. The cream panel thus spans 300 to 654 of the height,
 * and the area above it stays free for the school picture.
 */
function frame(rim: Colors): Picture {
  return {
    width: CARD.w,
    height: CARD.h,
    bleed: 20,
    layers: [
      { fill: rim, radius: 34, outline: 6, shine: 0.7, lip: 10, drop: 12 },
      { fill: ['#fffaea', '#fdf1d2', '#eed6a4'], radius: 20, inset: [18, 300, 18, 26], outline: 4 },
    ],
  };
}

/**
 * The dark band spans 16 to 142 from the top and the cream panel 152 to 302. Their middles lie 84
 * above and 64 below the card's centre, where `wideCard` places the picture and the description.
 */
function wideFrame(rim: Colors): Picture {
  return {
    width: WIDE_CARD.w,
    height: WIDE_CARD.h,
    bleed: 20,
    layers: [
      { fill: rim, radius: 34, outline: 6, shine: 0.7, lip: 10, drop: 12 },
      { fill: ['#554a88', '#2b2450'], radius: 20, inset: [60, 16, 16, 184], outline: 4 },
      { fill: ['#fffaea', '#fdf1d2', '#eed6a4'], radius: 20, inset: [16, 152, 16, 24], outline: 4 },
    ],
  };
}

/** A frame with pointed corners and flanks. */
function ornate(rim: Colors): Picture {
  const { w, h } = CARD;
  // Each path is written once for the left side and produced again with x mirrored: -4 becomes
  // 332. The two halves of the bottom tip meet at w / 2.
  const sides = [(x: number) => x, (x: number) => w - x];
  const points = sides.flatMap((x) => [
    `M${x(-4)} 84L${x(-12)} 20L${x(-12)} -34L${x(26)} -10L${x(40)} -30L${x(62)} -6L${x(110)} 4Z`,
    `M${x(-4)} ${h - 90}L${x(-11)} ${h + 20}L${x(96)} ${h + 2}Z`,
    `M${x(w / 2)} ${h + 40}L${x(w / 2 - 46)} ${h - 4}H${x(w / 2)}Z`,
  ]);
  const spikes: Layer = { path: points.join(''), fill: ['#fff6b8', '#ffc53c', '#f59a26'], outline: 5 };
  // The spikes come first so that the frame hides their inner ends. They reach 40 below the card,
  // more than the plain frame's bleed of 20 could hold.
  return { ...frame(rim), bleed: 50, layers: [spikes, ...frame(rim).layers] };
}

/** Rays from the centre, cut off just inside the window's corners. */
function windowRays(): string {
  const [cx, cy] = [WINDOW.w / 2, WINDOW.h / 2];
  const edge = (turn: number) => {
    const [dx, dy] = [Math.cos((turn * Math.PI) / 6), Math.sin((turn * Math.PI) / 6)];
    // The distance at which the ray comes within 3 of the nearer side. At turn 0.22, which is 6.6
    // degrees, it is about 144 and ends at x = 289 of 292.
    const reach = Math.min((cx - 3) / Math.abs(dx), (cy - 3) / Math.abs(dy), 180);
    return `${cx + dx * reach} ${cy + dy * reach}`;
  };
  // Twelve rays stand 30 degrees apart, each 0.44 of that wide, so the gaps are slightly wider
  // than the rays.
  return Array.from({ length: 12 }, (_, i) => `M${cx} ${cy}L${edge(i - 0.22)}L${edge(i + 0.22)}Z`).join('');
}

function school(sky: Colors): Picture {
  return {
    width: WINDOW.w,
    height: WINDOW.h,
    bleed: 6,
    layers: [
      { fill: sky, radial: true, radius: 20, outline: 4 },
      { path: windowRays(), fill: ['#ffffff'], alpha: 0.14 },
    ],
  };
}

/**
 * Overhangs a card of 328 by 4 on either side; the notched ends cut 12 inwards.
 */
const banner: Picture = {
  width: 336,
  height: 84,
  bleed: 10,
  layers: [
    { path: 'M0 0H336L324 42L336 84H0L12 42Z', fill: ['#554a88', '#2b2450'], outline: 5, drop: 5 },
    { path: 'M12 7H324V11H12Z', fill: ['#ffffff'], alpha: 0.22 },
  ],
};

/**
 * Two identical layers lie on top of each other to strengthen the glow, and the bleed gives it
 * room outside the card. `WIDE_CARD` has the same type as `CARD`, so one function serves both.
 */
const aura = ({ w, h }: typeof CARD): Picture => ({
  width: w,
  height: h,
  bleed: 70,
  layers: [1, 2].map(() => ({ fill: ['#ffffff'], radius: 34, glow: '#ffffff', glowSize: 34 })),
});

const socket: Picture = {
  width: 128,
  height: 128,
  bleed: 6,
  layers: [{ fill: ['#171230', '#2e2752'], radius: 26, outline: 4, outlineColor: '#5a4f8e' }],
};

/** A wide card's edge, open at the top for its tag. */
const EDGE = `M216 4H34Q4 4 4 34V${WIDE_CARD.h - 34}q0 30 30 30H${WIDE_CARD.w - 34}q30 0 30 -30V34q0 -30 -30 -30h-42`;

/**
 * The same edge is stroked three times, ever thinner, so each stroke leaves a border of the one
 * below: 2.5 of the default outline, then 4 of cyan around a white core of 3. The edge is open
 * from 216 to 424, centred 70 right of the middle, where `wideCard` puts its tag of 200.
 */
const selected: Picture = {
  width: WIDE_CARD.w,
  height: WIDE_CARD.h,
  bleed: 20,
  layers: [
    { fill: ['#4ce8ff00', '#4ce8ff00', '#4ce8ff28'], radius: 34 },
    { path: EDGE, outline: 16 },
    { path: EDGE, outline: 11, outlineColor: '#4ce8ff' },
    { path: EDGE, outline: 3, outlineColor: '#ffffff' },
  ],
};

/** A slab of the abyss's stone, for an affix. */
const tablet: Picture = {
  width: 900,
  height: 200,
  bleed: 20,
  layers: [
    { fill: ['#a8487c', '#5e2460'], radius: 30, outline: 6, shine: 0.5, lip: 9, drop: 10 },
    { fill: ['#3c1c4c', '#25163c'], radius: 20, inset: [12, 12, 12, 20], outline: 3 },
  ],
};

/** A torn red banner. */
const omen: Picture = {
  width: 980,
  height: 110,
  bleed: 14,
  layers: [
    {
      path: 'M0 4H980L946 34L972 56L940 76L966 106H14L40 76L8 56L34 34Z',
      fill: ['#f0566a', '#a81f4c'],
      outline: 6,
      drop: 6,
    },
    { path: 'M40 14H940V20H40Z', fill: ['#ffffff'], alpha: 0.25 },
  ],
};

const smallCard = (slot: string, sign: Drawing): Drawing => [
  form(slot, box(0, 0, 34, 48, 6)),
  put([0, -6, 0, 0.22], sign),
];

/**
 * Later drawings lie in front, so the upright violet card covers parts of the two tilted ones.
 */
const chestOfCards = openChest('wood', 'gold', [
  put([-26, -14, -20], smallCard('blue', schools[2])),
  put([26, -14, 20], smallCard('red', schools[1])),
  put([0, -22], smallCard('violet', flat('yellow', star(0, 0, 52)))),
  both(glint(52, -40, 8, 'yellow')),
]);

/**
 * Points down, as y grows downwards in drawings.
 */
const chevron: Drawing = form('white', 'M-46 -8 L-28 -26 L0 2 L28 -26 L46 -8 L0 38Z');

/**
 * Holds functions, so a picture is only built when its entry is called. The seven skies give
 * `school_0` to `school_6`; reordering them changes which school a name shows.
 */
const table: Pictures = {
  ...Object.fromEntries(Object.entries(RIMS).map(([worth, rim]) => [`frame_${worth}`, () => frame(rim)])),
  ...Object.fromEntries(Object.entries(RIMS).map(([worth, rim]) => [`wide_${worth}`, () => wideFrame(rim)])),
  ...Object.fromEntries(SKIES.map((sky, series) => [`school_${series}`, () => school(sky)])),
  // Only these two rims have an ornate version, in addition to their plain and wide frames.
  ornate_harmony: () => ornate(RIMS.harmony),
  ornate_ultimate: () => ornate(RIMS.ultimate),
  banner: () => banner,
  aura: () => aura(CARD),
  wideAura: () => aura(WIDE_CARD),
  veil: () => ({ width: CARD.w, height: CARD.h, layers: [{ fill: ['#140e2a'], radius: 34, alpha: 0.62 }] }),
  socket: () => socket,
  selected: () => selected,
  tablet: () => tablet,
  omen: () => omen,
  chest: () => iconOf(chestOfCards, 360, 0.8),
  expand: () => {
    const layers = [{ fill: tones.blue, radius: 24, outline: 5, shine: 0.5, lip: 7 }];
    return withIcon({ width: 96, height: 96, bleed: 8, layers }, chevron, 48, 1.6);
  },
};

/**
 * The keys must equal what `cardArt` builds after its bundle name, for example
 * `Battle/cards/wide_basic`.
 */
export const pictures: Pictures = Object.fromEntries(
  Object.entries(table).map(([name, draw]) => [`Battle/cards/${name}`, draw]),
);
