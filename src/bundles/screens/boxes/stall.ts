/** Pieces of the side shops. */
import { looping } from '#bundles/battle/wall/motion';
import type { Art } from '#bundles/kit/art';
import type { Common, TextOptions } from '#bundles/kit/options';
import { HIDDEN, square } from '#bundles/kit/places';
import { oneLine } from '#bundles/kit/texts';
import type { Ui } from '#bundles/kit/Ui';
import { lightRays, twinkles } from '#bundles/screens/boxes/pieces';
import { STALL, type StallName } from '#bundles/screens/boxes/stallPictures';
import type { Component } from '#engine/Component';
import type { Piece } from '#engine/layout';

const EMBLEM_X = -270;
/** The middle of the space beside the emblem. */
export const SIGN_X = 150;

export const SOLD_OUT = { sizeMode: 'frame', scale: 0.95, angle: 8, ...HIDDEN } as const;

const bobbing = looping(2.4, { y: [0, 8, 12, 8, 0, -8, -12, -8, 0] });

/** A shop's front under an awning, with its emblem on the left. `sign` is placed around `SIGN_X`. */
export const stallFront = <C>(ui: Ui<C>, name: StallName, ...sign: Piece[]): Piece =>
  ui.sprite(
    `MorvBundle/Stalls/${name}`,
    STALL,
    lightRays(ui, 330, 22, { x: EMBLEM_X, y: -20, color: '#ffe27a' }),
    ui.node(
      { x: EMBLEM_X, y: -22 },
      ui.sprite(`MorvBundle/Stalls/${name}Emblem`, { ...square(230), with: [bobbing] }),
    ),
    twinkles(ui, { x: EMBLEM_X, y: -20 }),
    ...sign,
  );

/** How much of a currency the player has. */
export const purse = <C>(ui: Ui<C>, icon: Art, count: TextOptions<C>): Piece[] => [
  ui.sprite('kit/pill', { w: 300, h: 72 }),
  ui.sprite(icon, { ...square(84), x: -130 }),
  ui.text('', { ...oneLine(200, 40), x: 24, ...count }),
];

/** A tilted red tag. */
export const tag = <C>(ui: Ui<C>, place: Common<C, Component>, text: TextOptions<C>): Piece =>
  ui.node(
    { picture: 'kit/mark', w: 140, h: 60, angle: -10, ...place },
    ui.text('', { ...oneLine(124, 34), ...text }),
  );
