/*
 * Small building blocks that the fashion tabs share: the hero's figure, a burst of stars, a badge,
 * a paging arrow and a ringed icon. Most take options that are spread after the defaults, so a
 * caller can replace any default but also drops what it overwrites.
 */
import { wave } from '#bundles/art/pen';
import { redPoint } from '#bundles/kit/itemCell';
import type { Common, SpriteOptions, TappableOptions } from '#bundles/kit/options';
import { Ui } from '#bundles/kit/Ui';
import { moving } from '#bundles/scenes/Life';
import type { Component } from '#engine/Component';
import type { Piece } from '#engine/layout';
import { type ParticleSpec, Particles } from '#engine/motion/Particles';

/**
 * Width and height move against each other: where `wave` gives 1, the figure is 1.012 wide and
 * 0.982 high, which reads as breathing and not as growing.
 */
const breathing = moving((time) => ({ sx: 1 + 0.012 * wave(time / 2.4), sy: 1 - 0.018 * wave(time / 2.4) }));

const confetti: ParticleSpec = {
  burst: 46,
  life: [0.6, 1.1],
  speed: [400, 1000],
  angle: [0, 360],
  drag: 3,
  gravity: 500,
  size: [44, 12],
  colors: ['#ffffff', '#ffd54a', '#ff6fa5'],
  shape: 'star',
};

/** The hero "Player", standing on the origin. */
export function standing<C>(ui: Ui<C>, size: number, options: SpriteOptions<C> = {}): Piece {
  // The anchor at the lower edge keeps the feet in place while `breathing` scales the figure. A
  // `with` in the options replaces the breathing and does not add to it.
  return ui.sprite('', { name: 'Player', w: size, h: size, anchor: [0.5, 0], with: [breathing], ...options });
}

/**
 * With `playOnEnable` off, showing the node sets off no burst; something has to start it.
 */
export const sparks = (y = 0): Piece =>
  new Ui<Component>().widget(Particles, { name: 'sparks', y, spec: confetti, playOnEnable: false });

/** A badge on the upper right corner of a button. */
export function cornerDot<C>(ui: Ui<C>, options: SpriteOptions<C> = {}): Piece {
  // The options come last, so a caller can pass `edges: undefined` to drop the corner placement
  // and use x and y instead, as the dots of the skill tab do.
  return redPoint(ui, { name: 'redPoint', edges: { right: -10, top: -12 }, ...options });
}

/** An arrow that pages left (-1) or right (1). */
export function pageArrow<C>(ui: Ui<C>, side: number, options: TappableOptions<C>): Piece {
  // The picture is mirrored by a negative x scale on the inner sprite, so the touch area keeps its
  // plain orientation.
  return ui.tappable(
    { w: 120, h: 140, ...options },
    ui.sprite('MorvBundle/Equip/next', { w: 96, h: 96, scale: [side, 1] }),
  );
}

/** A skill's icon in its gold ring. */
export function skillSocket<C>(
  ui: Ui<C>,
  size: number,
  options: Common<C, Component>,
  icon: SpriteOptions<C>,
): Piece {
  // The icon takes 0.7 of the ring: a socket of 140 holds an icon of 98.
  return ui.node(
    { picture: 'ui/Dress/socket', w: size, h: size, ...options },
    ui.sprite('', { w: size * 0.7, h: size * 0.7, ...icon }),
  );
}
