/*
 * Assembles the movable parts of the box screens from the pictures: sparkles, turning rays, the
 * wish bottle and the draw button. Most functions take the caller's `Ui`, so that the options they
 * pass through can be bound to that screen's own view. Defaults are spread before the caller's
 * options, which therefore win, except for the motion of the rays.
 */
import { looping } from '#bundles/battle/wall/motion';
import type { ButtonOptions, Common, SpriteOptions, TextOptions } from '#bundles/kit/options';
import { square } from '#bundles/kit/places';
import { oneLine } from '#bundles/kit/texts';
import { part, type Ui } from '#bundles/kit/Ui';
import { CHEST_FRAME } from '#bundles/screens/boxes/chests';
import { BOTTLE } from '#bundles/screens/boxes/pictures';
import type { Piece } from '#engine/layout';
import { type ParticleSpec, Particles } from '#engine/motion/Particles';
import { ProgressBar } from '#engine/widgets/ProgressBar';
import { Sprite } from '#engine/widgets/Sprite';
import type { WishGauge } from '#game/shop/boxes/boxViews';

/**
 * Keeps the proportions of the chest pictures: a scale of 0.5 gives 180 by 150.
 */
export const chestSize = (scale: number) => ({ w: CHEST_FRAME.width * scale, h: CHEST_FRAME.height * scale });

/** A chest that waits breathes, and now and then gives a little hop. */
export const restless = looping(3.2, {
  scaleX: [1, 1.01, 1.02, 1.01, 1, 1.01, 1.02, 1.01, 1, 1, 1, 1.06, 0.95, 1.04, 1, 1, 1],
  scaleY: [1, 0.99, 0.98, 0.99, 1, 0.99, 0.98, 0.99, 1, 1, 1, 0.93, 1.07, 0.97, 1, 1, 1],
  angle: [0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, -2, 3, -1.5, 0, 0, 0],
});

/**
 * Shared by everything that calls `twinkles`, so a change here also shows on the stall fronts.
 */
const motes: ParticleSpec = {
  rate: 5,
  life: [1, 1.8],
  speed: [20, 60],
  angle: [70, 110],
  spread: 170,
  size: [34, 6],
  colors: ['#ffffff', '#ffe27a'],
  shape: 'star',
  glow: true,
  follow: true,
};

export const twinkles = <C>(ui: Ui<C>, place: { x?: number; y?: number } = {}): Piece =>
  ui.node({ ...place, with: [part(Particles, { spec: motes })] });

/** White rays that turn once in `seconds`; give them a `color`. */
export const lightRays = <C>(
  ui: Ui<C>,
  size: number,
  seconds: number,
  options: SpriteOptions<C> = {},
): Piece =>
  ui.sprite('MorvBundle/Boxes/rays', {
    ...square(size),
    glow: true,
    ...options,
    with: [looping(Math.abs(seconds), { angle: [0, -360 * Math.sign(seconds)] })],
  });

/** A bottle whose liquid is a progress bar. `inside` is placed around the middle of the liquid. */
export function bottle<C>(ui: Ui<C>, bar: Common<C, ProgressBar>, ...inside: Piece[]): Piece {
  // The size and place of the liquid come from BOTTLE, which also sizes the drawn hollow.
  const { w, h, liquid } = BOTTLE;
  const fill = ui.sprite('MorvBundle/Boxes/liquid', {
    name: 'Bar',
    w: liquid.w,
    h: liquid.h,
    type: 'filled',
    fillType: 'vertical',
  });
  // The order is the stacking order: the bottle's body, the bar with whatever is inside, then the
  // glass highlights over both.
  return ui.node(
    { name: 'bottle', w, h, picture: 'MorvBundle/Boxes/bottle' },
    ui.widget(ProgressBar, { ...liquid, ...bar }, [fill, ...inside], [], (progress, node) => {
      // The bar finds its sprite by the name given to `fill` above. Renaming only one of them
      // makes the lookup return null, and the call on it throws.
      progress.bar = node.getChildByName('Bar')!.getComponent(Sprite);
    }),
    ui.sprite('MorvBundle/Boxes/bottleGlass', { w, h }),
  );
}

/** A box's wish bottle with its level and its title. */
export const wishGauge = (ui: Ui<WishGauge>): Piece[] => [
  bottle(
    ui,
    { as: 'progress' },
    ui.sprite('kit/shade', { node: 'wishM', w: 76, h: 4, color: '#ffd9fb' }),
    ui.text('', { as: 'wishNum', ...oneLine(86, 36) }),
  ),
  ui.sprite('', { as: 'wishTitle', sizeMode: 'frame', scale: 0.86, y: -104 }),
];

/** A tall button with a caption over a price. */
export function drawButton<C>(
  ui: Ui<C>,
  options: ButtonOptions<C>,
  caption: Piece,
  [icon, price]: [SpriteOptions<C>, TextOptions<C>],
  ...more: Piece[]
): Piece {
  // The caption sits above the middle and the price row below it. `more` comes last, so badges and
  // the like lie on top.
  return ui.button(
    '',
    { w: 300, h: 132, ...options },
    ui.node({ y: 35 }, caption),
    ui.row(
      { y: -18, h: 56, gapX: 6 },
      ui.sprite('', { ...square(56), ...icon }),
      ui.text('', { look: 'title', fontSize: 42, ...price }),
    ),
    ...more,
  );
}
