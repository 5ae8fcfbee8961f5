/*
 * Describes the kit's pictures as data: a size, optional slice borders that let a box stretch, and
 * layers of fills, paths or text. Helpers generate the families that differ only in colour, and
 * the table merges these with the single pictures under one set of names. The table is built once,
 * when the module loads, and is exported both as a lookup and as a type of its names. Shared tones
 * keep buttons, title plates and bars in matching colours.
 */
import { put } from '#bundles/art/shapes';
import { iconOf, withIcon } from '#bundles/icons/icon';
import { arrowUp, film, padlock, plumpStar, plus, puzzlePiece, saltire, tick } from '#bundles/icons/signs';
import { qualityColors, shade, type Tone, tones } from '#bundles/kit/colors';
import type { Colors, Layer, Picture } from '#engine/Picture';

/** A box that stretches to any size. */
export const plate = (corner: number, ...layers: Layer[]): Picture => ({
  width: 2 * corner + 24,
  height: 2 * corner + 24,
  bleed: 10,
  slice: [corner, corner, corner, corner],
  layers,
});

/** A raised box: dark line, light upper edge, dark lower edge, hard shadow. */
function raised(colors: Colors, height: number, radius: number, lip = 9): Picture {
  // The slice leaves a middle 16 wide (96 - 40 - 40) to stretch, and `height` must exceed 34 + 40
  // = 74 to leave one vertically. The lowest box here, at 100, leaves 26. A radius above 34 would
  // reach into the stretched part and distort the corners.
  return {
    width: 96,
    height,
    bleed: 12,
    slice: [40, 34, 40, 40],
    layers: [{ fill: colors, radius, outline: 5, shine: 0.55, lip, drop: 9 }],
  };
}

/**
 * A tone added to `tones` gets its button picture without a change here. The cast restores the
 * exact names, which `Object.fromEntries` widens to plain strings and which `KitPicture` needs.
 */
const buttons = Object.fromEntries(
  (Object.keys(tones) as Tone[]).map((tone) => [`button/${tone}`, raised(tones[tone], 120, 22)]),
) as Record<`button/${Tone}`, Picture>;

/** Middle to rim, by quality. Orange and gold darken towards red, since black turns them to mud. */
const warmFrames: Readonly<Record<number, Colors>> = {
  5: ['#ffab45', '#f57c20', '#c9481a'],
  7: ['#fff3b0', '#ffdd55', '#f0b824'],
};

/** The frame behind an icon, in the colour of its quality. */
const frames = Object.fromEntries(
  qualityColors.map((color, i) => [
    `frame/${i + 1}`,
    {
      width: 130,
      height: 130,
      bleed: 6,
      layers: [
        {
          fill: warmFrames[i + 1] ?? [shade(color, 0.06), shade(color, -0.12), shade(color, -0.34)],
          radial: true,
          radius: 20,
          outline: 5,
          shine: 0.45,
          lip: 5,
          drop: 4,
        },
      ],
    } satisfies Picture,
  ]),
);

/** The basic pictures used by every screen. */
const table = {
  ...buttons,
  ...frames,
  panel: raised(['#f8ebcf', '#f1deb8', '#e6cc9c'], 240, 26, 12),
  'panel/dark': raised(['#3b3459', '#2b2446', '#221b3a'], 160, 26),
  'panel/title': raised(tones.blue, 110, 20),
  'panel/title-red': raised(tones.red, 100, 20),
  'panel/title-gold': raised(tones.gold, 130, 24),
  /** A sunken part of a panel. */
  'panel/inset': {
    width: 96,
    height: 140,
    slice: [30, 30, 30, 30],
    layers: [{ fill: ['#dcc79c', '#e3cfa6'], radius: 18, outline: 4, outlineColor: '#b98f58' }],
  },
  /** A row of a list on a panel. */
  'panel/row': {
    width: 96,
    height: 140,
    bleed: 6,
    slice: [30, 30, 30, 30],
    layers: [
      { fill: ['#fff8e6', '#f3e2bd'], radius: 20, outline: 4, outlineColor: '#a97f4b', shine: 0.8, drop: 4 },
    ],
  },
  'panel/row-done': {
    width: 96,
    height: 140,
    bleed: 6,
    slice: [30, 30, 30, 30],
    layers: [{ fill: ['#e2dccd', '#cdc5b3'], radius: 20, outline: 4, outlineColor: '#9a8d76', drop: 4 }],
  },
  /** Dark glass behind numbers shown over a picture. */
  pill: {
    width: 96,
    height: 68,
    slice: [34, 30, 34, 30],
    layers: [{ fill: ['#2c2545e6', '#1b1730e6'], radius: 34, outline: 4 }],
  },
  'bar/track': {
    width: 64,
    height: 40,
    slice: [20, 16, 20, 16],
    layers: [{ fill: ['#2a1d38', '#412c50'], radius: 14, outline: 4 }],
  },
  ...bars(),
  /** Monster health bars. Plain boxes, since there may be hundreds. */
  'life/track': { width: 84, height: 14, layers: [{ fill: ['#1b1730'], radius: 7 }] },
  'life/red': { width: 78, height: 8, layers: [{ fill: ['#ff8d84', '#e8404f'], radius: 4 }] },
  'life/green': { width: 78, height: 8, layers: [{ fill: ['#a5ec85', '#3aa748'], radius: 4 }] },
  field: {
    width: 96,
    height: 72,
    slice: [26, 26, 26, 26],
    layers: [{ fill: ['#cdb588', '#dcc699'], radius: 16, outline: 4, outlineColor: '#8a6436' }],
  },
  check: {
    width: 64,
    height: 64,
    bleed: 8,
    layers: [{ fill: ['#fffaf0', '#eadfc6'], radius: 16, outline: 5, drop: 4 }],
  },
  'check/mark': iconOf(tick(), 52, 1.5),
  close: withIcon(
    {
      width: 92,
      height: 92,
      bleed: 10,
      layers: [{ fill: tones.red, radius: 46, outline: 5, shine: 0.5, lip: 7, drop: 7 }],
    },
    saltire,
    42,
    1.6,
  ),
  badge: {
    width: 40,
    height: 40,
    bleed: 4,
    layers: [
      { fill: ['#ffffff'], radius: 20 },
      { fill: ['#ff6a6a', '#f0324c'], radius: 16, inset: [4, 4, 4, 4] },
    ],
  },
  /** The glow behind the selected cell. */
  select: {
    width: 146,
    height: 146,
    bleed: 14,
    slice: [40, 40, 40, 40],
    layers: [{ fill: ['#fff1a0', '#ffc02e'], radius: 26, glow: '#ffd54a', glowSize: 10 }],
  },
  star: iconOf(plumpStar(), 48, 1.5),
  'star/empty': iconOf(plumpStar('#8f8068'), 48, 1.5),
  /** Dims everything behind a pop-up. */
  dim: { width: 8, height: 8, layers: [{ fill: ['#0d0820'], radius: 0, alpha: 0.72 }] },
  /** The backdrop for rewards. */
  band: {
    width: 32,
    height: 460,
    layers: [
      { fill: ['#3a2f6ae8', '#241c46f2'], radius: 0 },
      { fill: ['#ffcf3f'], radius: 0, inset: [0, 0, 0, 454] },
      { fill: ['#ffcf3f'], radius: 0, inset: [0, 454, 0, 0] },
    ],
  },
  rays: {
    width: 800,
    height: 800,
    layers: [
      { path: rays(16, 400), fill: ['#ffe9a0d0', '#ffc93c70', '#ffb93c00'], radial: true },
      { fill: ['#fff6c8b0', '#ffd76a38', '#ffd76a00'], radial: true, radius: 400 },
    ],
  },
  /** A ribbon in a corner, for discounts and the like. */
  mark: {
    width: 118,
    height: 52,
    bleed: 6,
    slice: [24, 20, 24, 24],
    layers: [{ fill: tones.red, radius: 14, outline: 4, shine: 0.5, drop: 4 }],
  },
  tag: {
    width: 88,
    height: 44,
    bleed: 6,
    slice: [20, 18, 20, 20],
    layers: [{ fill: tones.green, radius: 14, outline: 4, shine: 0.5, drop: 3 }],
  },
  shade: { width: 8, height: 8, layers: [{ fill: ['#ffffff'], radius: 0 }] },
  glow: {
    width: 256,
    height: 256,
    layers: [{ fill: ['#ffffff', '#ffffff70', '#ffffff00'], radial: true, radius: 128 }],
  },
  shadow: {
    width: 120,
    height: 36,
    layers: [{ path: 'M60 2A58 16 0 1 0 60.1 2Z', fill: ['#150d28'], alpha: 0.42 }],
  },
  'icon/plus': iconOf(plus(), 56, 2),
  'icon/lock': iconOf(padlock, 72, 1.3),
  'icon/help': {
    width: 60,
    height: 60,
    bleed: 8,
    layers: [
      { fill: tones.blue, radius: 30, outline: 4, shine: 0.5, drop: 4 },
      { text: '?', size: 40, y: 31, outline: 3 },
    ],
  },
  'icon/piece': iconOf(puzzlePiece, 48, 1.8),
  'icon/ad': iconOf(film, 56, 1.6),
  'icon/arrow': iconOf(put([0, 0, 180], arrowUp('white')), 56, 1.6),
  'stamp/done': iconOf(tick(), 150),
} satisfies Record<string, Picture>;

/**
 * Has to stay a function declaration, like `rays`: the table above calls both while the module
 * loads, and a `const` down here would not be initialized yet. A new colour must be added to the
 * return type as well as to the object.
 */
function bars(): Record<`bar/${'green' | 'red' | 'blue' | 'gold'}`, Picture> {
  // The borders leave a middle of 28 by 8 to stretch, and the radius of 10 stays within them. At
  // 32 high, a bar centred in the 40 high track leaves 4 above and below, the width of the track's
  // outline.
  const bar = (fill: Colors): Picture => ({
    width: 56,
    height: 32,
    slice: [14, 12, 14, 12],
    layers: [{ fill, radius: 10, shine: 0.5, lip: 5 }],
  });
  // The keys carry the `bar/` prefix because they are spread into the table as they are.
  return {
    'bar/green': bar(tones.green),
    'bar/red': bar(tones.red),
    'bar/blue': bar(tones.blue),
    'bar/gold': bar(tones.gold),
  };
}

/** Triangles radiating from the centre, separated by gaps of the same width. */
function rays(count: number, reach: number): string {
  // Returns a point on the circle as path coordinates. `turn` counts in steps from one ray to the
  // next, so `count` steps make a full circle and fractions are allowed.
  const point = (turn: number) => {
    // With 16 rays, a turn of 1 is 22.5 degrees and a turn of 0.5 is 11.25 degrees.
    const angle = (turn / count) * 2 * Math.PI;
    // The centre is at (reach, reach), so coordinates run from 0 to twice the reach. The picture
    // must therefore be that wide and high, as with 400 and 800. Rounding to one decimal keeps the
    // path short.
    return `${(reach + Math.cos(angle) * reach).toFixed(1)} ${(reach + Math.sin(angle) * reach).toFixed(1)}`;
  };
  // Each ray runs from the centre to turns i and i + 0.5, and the half step up to i + 1 stays
  // empty. For 16 rays of reach 400 the first is M400 400L800.0 400.0L792.3 478.0Z.
  return Array.from({ length: count }, (_, i) => `M${reach} ${reach}L${point(i)}L${point(i + 0.5)}Z`).join(
    '',
  );
}

/**
 * The frame names are listed by hand because `frames` has only plain string keys, which add no
 * names to the table's type. The list has to match `qualityColors`: a number without a colour
 * there would compile but have no picture.
 */
export type KitPicture = keyof typeof table | `frame/${1 | 2 | 3 | 4 | 5 | 6 | 7}`;

/**
 * Allows lookup by any string, so the compiler does not catch a wrong name here; `KitPicture` does
 * that.
 */
export const kitPictures: Readonly<Record<string, Picture>> = table;
