import { hoop } from '#bundles/art/bursts';
import {
  both,
  type Drawing,
  flat,
  form,
  gloss,
  line,
  oval,
  pictureOf,
  put,
  scatter,
  star,
  stroke,
  trim,
  whole,
} from '#bundles/art/pen';
import { faceted } from '#bundles/icons/gems';
import { iconOf } from '#bundles/icons/icon';
import { qualityColor, shade } from '#bundles/kit/colors';
import { plate } from '#bundles/kit/pictures';
import { square } from '#bundles/kit/places';
import { ringPath } from '#bundles/kit/ringPath';
import type { Pictures } from '#bundles/screens/index';
import type { Layer, Picture } from '#engine/Picture';

/** A plate with room for a deeper shadow. */
const stretchy = (corner: number, ...layers: Layer[]): Picture => ({
  ...plate(corner, ...layers),
  bleed: 12,
});

const inset = (by: number) => [by, by, by, by] as const;

/** A golden line along the edge of a box, with nothing inside. */
const rim = (box: { w: number; h: number }, width: number): Layer => ({
  path: ringPath(box, 0, width, 22, 22 - width),
  fill: ['#fff1a0', '#ffc02e'],
});

/** A brass fitting for the upper left corner of the casket. */
const fitting: Drawing = [
  form(
    'gold',
    'M-50 -30 Q-50 -50 -30 -50 L48 -50 Q50 -28 26 -26 Q4 -28 0 -8 L-8 0 Q-28 4 -26 26 Q-28 50 -50 48Z',
  ),
  trim('red', oval(-26, -26, 11)),
  flat('white', oval(-29, -30, 3.5)),
  trim('gold-', oval(26, -39, 4)),
  trim('gold-', oval(-39, 26, 4)),
];

/** Four claws around a hollow that takes a gem. */
const setting: Drawing = [
  form('gold', star(0, 0, 56, 4, 0.7)),
  form('gold', oval(0, 0, 43)),
  trim('#1f1638', oval(0, 0, 34)),
  flat('#3a2c5e', 'M-29 12 Q0 46 29 12 Q0 30 -29 12Z'),
];

const cushion: Drawing = [
  both(form('gold', stroke('M116 -4 Q132 10 128 34', 6, 18)), trim('gold+', oval(118, -4, 8))),
  form('#b52a4e', whole('M0 -4 L112 -8 Q106 26 84 36 Q40 50 0 50')),
  form('#e2455f', whole('M0 -30 Q50 -30 84 -38 Q96 -20 120 -6 Q70 22 0 22')),
  line('M-116 -2 Q-68 24 0 24 Q68 24 116 -2', 5, 'gold'),
  flat('#b52a4e', oval(0, -6, 64, 13), 0.7),
];

const cauldron: Drawing = [
  both(form('#3d4468', stroke('M62 66 Q82 86 88 108', 34, 20)), put([122, -4], form('gold', hoop(24, 10)))),
  form('#5d6692', whole('M0 -52 L98 -52 C150 20 96 96 0 96')),
  gloss('M-92 -8 Q-96 28 -70 54', 7),
  form('#8490bd', oval(0, -52, 118, 30)),
  trim('#b25fff', oval(0, -55, 97, 19)),
  flat('#ee9bff', oval(-6, -57, 64, 10)),
  scatter(
    [
      [-54, -66, 0, 1],
      [44, -72, 0, 1.3],
      [4, -62, 0, 0.7],
    ],
    trim('#ee9bff', oval(0, 0, 12)),
    flat('white', oval(-4, -4, 3.5)),
  ),
  form('gold', oval(0, 30, 32)),
  put(
    [0, 31],
    faceted('#55ccff', [
      [0, -22],
      [19, 0],
      [0, 22],
      [-19, 0],
    ]),
  ),
];

export const pictures: Pictures = {
  'Gems/tag': () => ({
    width: 132,
    height: 36,
    layers: [{ radius: 18, fill: ['#5b86f2e8', '#3a54b8e8'], outline: 3 }],
  }),
  'Gems/chosen': () => ({
    width: 154,
    height: 154,
    bleed: 6,
    layers: [{ radius: 22, fill: ['#1b173050'] }, rim(square(154), 9)],
  }),
  /** A wooden jewel case, lined with velvet. */
  'Gems/casket': () =>
    stretchy(
      52,
      { radius: 34, fill: ['#b5703c', '#6e3d30'], outline: 6, shine: 0.45, lip: 8, drop: 10 },
      { radius: 24, fill: ['#6b2350', '#3a1740'], outline: 4, inset: inset(16) },
    ),
  'Gems/fitting': () => iconOf(fitting, 112),
  'Gems/setting': () => iconOf(setting),
  'Gems/cushion': () => pictureOf(cushion),
  'Gems/cauldron': () => pictureOf(cauldron),
  /** As large as a socket of the inlay popup, since a stretched picture can't be hollow. */
  'Gems/rim': () => ({ width: 606, height: 108, layers: [rim({ w: 606, h: 108 }, 7)] }),
  'Gems/cover': () => stretchy(28, { radius: 20, fill: ['#17122ad8'] }),
  'Gems/drop': () => iconOf(form('gold', whole('M0 -24 L40 -24 L0 30')), 48, 2.2),
};

/** Dark enough for texts in a quality's own colour, with a rim in that colour. Quality 0 is an empty socket. */
function qualityPlate(quality: number, edge: number): Picture {
  if (!quality) return stretchy(30, { radius: 20, fill: ['#241332', '#341a44'], outline: 4 });
  const color = qualityColor(quality);
  return stretchy(
    30,
    { radius: 22, fill: [shade(color, 0.35), shade(color, -0.2)], outline: 4, drop: 5 },
    { radius: 22 - edge, fill: ['#3a2f66', '#241c42'], inset: inset(edge) },
    { radius: 22 - edge, fill: [`${color}30`, `${color}00`], inset: inset(edge) },
  );
}

/** The backgrounds of a gem's card (1), a piece (2) and a socket (3). */
export const uiPictures: Pictures = Object.fromEntries(
  Array.from({ length: 9 }, (_, quality) =>
    [9, 9, 8].map((edge, i) => [`Equip/GemstonrPopup${quality}${i + 1}`, () => qualityPlate(quality, edge)]),
  ).flat(),
);
