import type { FieldFor, LayoutText } from '#bundles/kit/options';
import { HIDDEN, square } from '#bundles/kit/places';
import type { Ui } from '#bundles/kit/Ui';
import { raidArt } from '#bundles/screens/raid/pictures';
import type { Color } from '#engine/color';
import type { Piece } from '#engine/layout';
import type { Node } from '#engine/Node';

const outfit = (name: string) => `PropIcon/skin/sk_${name}` as const;

/** The ghost of the partner who hasn't come yet. */
export const missingHero = <C>(
  ui: Ui<C>,
  size: number,
  look: { y?: number; color: Color; glow?: boolean; opacity: number },
): Piece => ui.sprite(outfit('default'), { ...square(size), grayscale: true, ...look });

/** Fills an empty list of players. */
export const nobodyHere = <C>(ui: Ui<C>, node: FieldFor<C, Node>, text: LayoutText): Piece =>
  ui.column(
    { node, w: 720, y: -120, gapY: 20, ...HIDDEN },
    missingHero(ui, 280, { color: '#ffe8c0', opacity: 130 }),
    ui.label(text, { look: 'faint', fontSize: 36 }),
  );

/** Two heroes at dusk beside a hint, for the top of a list of players. */
export const partnerBanner = <C>(ui: Ui<C>, hint: LayoutText): Piece =>
  ui.sprite(
    raidArt('duskCard'),
    { w: 880, h: 240 },
    ui.sprite(outfit('bingnv'), { ...square(210), x: -190, y: 4 }),
    ui.sprite(outfit('default'), { ...square(220), x: -324, y: 4 }),
    ui.label(hint, { look: 'light', fontSize: 34, w: 480, h: 200, x: 176, y: 4, wrap: true, align: 'left' }),
  );
