/** The strips at the top of the chat and the rank screen: a tavern, and a hall of fame. */
import { arch, box, type Drawing, flat, form, oval, put, star, stroke, trim } from '#bundles/art/pen';
import { outfits } from '#bundles/creature/heroes/outfits';
import { trophy } from '#bundles/icons/city';
import { tankard } from '#bundles/icons/emojis';
import { palette as iconColors } from '#bundles/icons/icon';
import type { Common } from '#bundles/kit/options';
import { turningRays } from '#bundles/kit/turningRays';
import { part, type Ui } from '#bundles/kit/Ui';
import { backdrop, band, type Painting, stamps, times, WIDTH, wash } from '#bundles/scenes/backdrop';
import { banner, flame } from '#bundles/scenes/props';
import { actor, flipBook, halo, placer, prop, shown } from '#bundles/scenes/staging';
import type { Component } from '#engine/Component';
import type { Piece } from '#engine/layout';
import { Mask } from '#engine/widgets/Mask';

/**
 * Scenes are drawn in a space of `WIDTH` by 300, with y counted downwards, and shrunk as a whole
 * at the end.
 */
const HEIGHT = 300;
const SCALE = 0.86;
const RIM = 9;
/**
 * The size on screen, 258 high. The frame and the mask use it, while the scene inside is scaled by
 * the same `SCALE`, so both must change together.
 */
export const STRIP = { w: WIDTH * SCALE, h: HEIGHT * SCALE };

const palette = { ...iconColors, cloth: '#d8404f', beam: '#6b3f30' };
const place = placer(HEIGHT);

/** The wardrobe's outfits stand in for other players. */
export const guest = (index: number, lead: number): Piece =>
  actor([...outfits.values()][index % outfits.size].front, { lead });

/**
 * The mask sits on the unscaled node, so it cuts the scene at the strip's edge, and the border
 * lies behind, showing 9 around it. A width or height in `options` changes just the outer node,
 * not the border or the mask.
 */
export function framedStrip<C>(ui: Ui<C>, options: Common<C, Component>, ...scene: Piece[]): Piece {
  return ui.node(
    { name: 'scene', ...STRIP, ...options },
    ui.node({ picture: 'ui/Profile/border', w: STRIP.w + 2 * RIM, h: STRIP.h + 2 * RIM }),
    ui.node({ ...STRIP, with: [part(Mask)] }, ui.node({ scale: SCALE }, ...scene)),
  );
}

/**
 * The moon is a yellow disc partly covered by one in the colour of the pane; the two blues must
 * stay equal, or the cover shows.
 */
const nightWindow: Drawing = [
  form('beam', arch(66, 150)),
  trim('#2c3a8c', arch(54, 138)),
  flat('yellow', oval(22, -98, 17)),
  flat('#2c3a8c', oval(30, -103, 14)),
  flat('white', star(-26, -92, 8, 4, 0.35)),
  flat('beam', box(0, -68, 7, 136)),
  flat('beam', box(0, -62, 108, 7)),
];

/**
 * The foot is at y 0, which is also the top of the shelf's board, so the bottles scaled to 0.8
 * still stand on it.
 */
const bottle = (slot: string): Drawing => [
  form(slot, 'M-6 -52 L6 -52 L6 -34 Q18 -28 18 -14 L18 0 L-18 0 L-18 -14 Q-18 -28 -6 -34Z'),
  trim('wood', box(0, -55, 14, 9, 2)),
];

const shelf: Drawing = [
  ['green', 'rose', 'sky', 'orange'].map((slot, i) =>
    put([i * 44 - 66, 0, 0, i % 2 ? 0.8 : 1], bottle(slot)),
  ),
  form('beam', box(0, 7, 200, 14, 3)),
];

/**
 * The opening is left dark because `tavern` lays the flames over it as separate moving pieces.
 */
const hearth: Drawing = [
  form('stone', box(0, -90, 250, 180, 6)),
  times(5, (i) => flat('stone-', box(i * 48 - 96, i % 2 ? -160 : -142, 30, 9, 4))),
  trim('#2a1626', arch(80, 128)),
  form('beam', box(0, -186, 280, 22, 5)),
];

const tavernRoom = (): Painting => [
  wash(['#7a4436', '#c4824e'], band(0, HEIGHT)),
  wash('#3a1e2838', ...times(13, (i) => box(i * 90, 150, 5, HEIGHT))),
  wash('#4d2c28', band(0, 26), box(14, 150, 34, HEIGHT), box(1066, 150, 34, HEIGHT)),
  stamps(nightWindow, palette, [[130, 190]], 0.8),
  stamps(shelf, palette, [[900, 104]], 0.8),
  stamps(hearth, palette, [[540, 270]], 0.8),
];

/**
 * The wood is 1140 wide, so it passes the strip's sides when centred and the mask trims it. The
 * tankards tilt by 4 to alternate sides.
 */
const counter: Drawing = [
  form('wood', box(0, 22, 1140, 48)),
  flat('wood-', stroke('M-560 26 L560 26', 3)),
  [-400, -170, 190, 420].map((x, i) => put([x, -22, 0, 0.52], put([0, 0, i % 2 ? 4 : -4], tankard))),
];

/**
 * Later pieces stand in front. The guests are placed at y 312 and 318, below the strip, and the
 * counter, whose top comes to y 262, goes last to cover their lower parts.
 */
export function tavern<C>(ui: Ui<C>, options: Common<C, Component> = {}): Piece {
  const fire = flipBook(flame, 0.9);
  return framedStrip(
    ui,
    options,
    shown(backdrop(0, HEIGHT, tavernRoom)),
    place([540, 220, 2.6], halo('#ffb347')),
    place([512, 264, 0.8], fire(0.4)),
    place([552, 266, 1.15], fire()),
    place([260, 312, 1.15], guest(2, 0)),
    place([810, 312, 1.15], guest(0, 0.7)),
    place([1000, 318, 1.05], guest(3, 1.3)),
    place([540, 264], prop(counter, palette)),
  );
}

/**
 * Drawn in the strip's own coordinates and stamped at y 0. The shaft runs from -10 to 310, so its
 * ends stay out of sight.
 */
const column: Drawing = [
  form('stone', box(0, 150, 62, 320)),
  [-14, 14].map((x) => flat('stone-', box(x, 150, 5, 260))),
  [12, 282].map((y) => form('gold', box(0, y, 84, 26, 5))),
];

/**
 * The origin is the middle of the base, so a taller step grows upwards. The star is limited to 15:
 * a step of 38 gets 12.92, one of 52 would get 17.68 and is held at 15.
 */
const step = (width: number, height: number, slot: string): Drawing => [
  form(slot, box(0, -height / 2, width, height, 6)),
  trim('white', star(0, -height / 2 + 2, Math.min(15, height * 0.34))),
];

const fameHall = (): Painting => [
  wash(['#2a2170', '#6a48c8', '#b678e0'], band(0, HEIGHT)),
  wash(['#4a3a8c', '#332c66'], band(262, HEIGHT)),
  stamps(
    column,
    palette,
    [
      [40, 0],
      [1040, 0],
    ],
    0.8,
  ),
];

export function hallOfFame<C>(ui: Ui<C>, options: Common<C, Component> = {}): Piece {
  const hanging = flipBook(banner, 3, palette);
  // The steps rest on y 296, and the trophy goes above by the step's height plus 46 times its own
  // scale, so that it moves up as it grows. For gold that is 296 - 76 - 71.3 = 148.7.
  const cup = (x: number, metal: string, height: number, scale: number): Piece[] => [
    place([x, 296], prop(step(190, height, metal), palette)),
    place([x, 296 - height - 46 * scale, scale], prop(trophy(metal), palette)),
  ];
  // The rays come right after the backdrop to turn behind everything else. The steps are 190 wide
  // and 190 apart, at 350, 540 and 730, so they meet edge to edge as one podium.
  return framedStrip(
    ui,
    options,
    shown(backdrop(0, HEIGHT, fameHall)),
    place([540, 160], turningRays(ui, 800, { speed: 6 })),
    place([170, 6, 0.86], hanging()),
    place([910, 6, 0.86], hanging(0.4)),
    ...cup(350, 'steel', 52, 1.15),
    ...cup(730, 'bronze', 38, 1.05),
    ...cup(540, 'gold', 76, 1.55),
  );
}
