/** The terrace on which the hero stands in the profile's screens. */
import { box, type Drawing, flat, form, oval, star, stroke } from '#bundles/art/pen';
import type { Common } from '#bundles/kit/options';
import type { Ui } from '#bundles/kit/Ui';
import { backdrop, band, type Painting, ridge, stamps, times, WIDTH, wash } from '#bundles/scenes/backdrop';
import { cloud, flag } from '#bundles/scenes/props';
import { flipBook, shown } from '#bundles/scenes/staging';
import type { Component } from '#engine/Component';
import type { Piece } from '#engine/layout';

/** The height of the floor, in the painting's points. */
const FLOOR = 170;
/**
 * How far the border reaches beyond the view on each side. It is in the layout's units, since the
 * border lies outside the scaled node.
 */
const RIM = 9;

const palette = { stone: '#b9b2dc', cloud: '#ffffff', belly: '#d6e6ff', cloth: '#d8404f' };

/**
 * The origin is the middle of the wall's foot. The merlons reach down to y -68 and the wall up to
 * -82, so the wall must come after them to cover their ends. The 13 joints alternate between the
 * courses above and below the line at y -40, as in brickwork.
 */
const battlements: Drawing = [
  times(7, (i) => form('stone', box((i - 3) * 170, -104, 104, 72, 8))),
  form('stone', box(0, -40, 1120, 84)),
  times(13, (i) => flat('stone-', box((i - 6) * 85, i % 2 ? -20 : -60, 4, 38))),
  flat('stone-', box(0, -40, 1120, 4)),
];

function paint(height: number): Painting {
  // Measured up from the lower edge, so a taller view gains sky while the floor keeps its depth of
  // 170.
  const floor = height - FLOOR;
  // Lines that fan out towards the viewer. The middle one (i = 5) goes straight down at x 540,
  // while the first runs from -110 to -460 and the last from 1190 to 1540.
  const flagstones = times(11, (i) => stroke(`M${i * 130 - 110} ${floor} L${i * 200 - 460} ${height}`, 3, 6));
  return [
    wash(['#3f7ff5', '#8fd0ff', '#ffe9c0'], band(0, floor)),
    wash('#ffffff28', star(540, floor - 150, 720, 18, 0.3)),
    stamps(
      cloud,
      palette,
      [
        [250, floor - 300, 0.9],
        [850, floor - 380, -0.7],
      ],
      0.7,
    ),
    wash(
      '#7f9ce0',
      ridge((x) => floor - 190 + 46 * Math.sin(x / 95) + 20 * Math.sin(x / 37), floor),
    ),
    wash(
      '#5fa878',
      ridge((x) => floor - 130 + 22 * Math.sin(x / 130 + 2), floor),
    ),
    wash(['#7a70ac', '#9a92c8'], band(floor, height)),
    wash('#4c437e70', ...flagstones, box(540, floor + 56, 1100, 4), box(540, floor + 126, 1100, 5)),
    stamps(battlements, palette, [[540, floor]]),
    wash('#ffc83a', `M414 ${floor + 4} L666 ${floor + 4} L770 ${height} L310 ${height}Z`),
    wash(['#b8324a', '#e04858'], `M426 ${floor + 4} L654 ${floor + 4} L752 ${height} L328 ${height}Z`),
    wash('#150d2850', oval(540, floor + 96, 150, 26)),
  ];
}

/** A framed view of the wall's top. `footing` is where a figure stands in it. */
export function terrace<C>(
  ui: Ui<C>,
  options: Common<C, Component> & { w: number; h: number },
  ...onIt: Piece[]
): Piece {
  const { w, h } = options;
  const scale = w / WIDTH;
  // The view's height in the painting's points, so that the picture fills `h` again once the node
  // has scaled it. Rounding keeps it whole.
  const height = Math.round(h / scale);
  // The flags stand on the second and sixth merlons, whose middles are at -340 and 340, 2 points
  // below their tops. Their arguments come to about 0.62 and 1.38, so the two don't wave in step.
  const flags = flipBook(flag, 1.4, palette);
  // `onIt` stays outside the scaled node, so those pieces keep their own size and are placed from
  // the view's middle in layout units.
  return ui.node(
    options,
    ui.node({ picture: 'ui/Profile/border', w: w + 2 * RIM, h: h + 2 * RIM }),
    ui.node(
      { scale },
      shown(backdrop(0, height, () => paint(height))),
      ...[-340, 340].map((x) => ui.node({ x, y: FLOOR + 138 - height / 2 }, flags(x / 900 + 1))),
    ),
    ...onIt,
  );
}

/**
 * The y of the feet from the view's middle, 56 painting points above the lower edge and inside the
 * painted shadow. With `w` equal to `WIDTH` and `h` 800 it is 56 - 400 = -344.
 */
export const footing = ({ w, h }: { w: number; h: number }): number => (56 * w) / WIDTH - h / 2;
