import { looping } from '#bundles/battle/wall/motion';
import type { ButtonOptions, Common, LayoutText, SpriteOptions, TextOptions } from '#bundles/kit/options';
import { square } from '#bundles/kit/places';
import { type PopupOptions, popup } from '#bundles/kit/popup';
import { oneLine } from '#bundles/kit/texts';
import { turningRays } from '#bundles/kit/turningRays';
import type { Ui } from '#bundles/kit/Ui';
import { SHOWPIECE, type Showpiece, type Velvet } from '#bundles/screens/recharge/art';
import type { Component } from '#engine/Component';
import type { Piece } from '#engine/layout';

export const artOf = (name: Showpiece | Velvet | 'tray' | 'seal') => `MorvBundle/Recharge/${name}` as const;

/** A gentle float, for the prize of an offer. */
export const floats = () => looping(3.2, { scale: [1, 1.02, 1.035, 1.02, 1] });

/** A pop-up of velvet with a gold rim. Its pieces are placed by their own x and y. */
export function velvetPopup<C>(
  ui: Ui<C>,
  velvet: Velvet,
  options: PopupOptions<C>,
  ...placed: Piece[]
): Piece {
  return popup(ui, { picture: artOf(velvet), ...options }, ...placed);
}

export function showpiece<C>(ui: Ui<C>, name: Showpiece, options: SpriteOptions<C> = {}): Piece {
  return ui.sprite(artOf(name), { ...SHOWPIECE, with: [floats()], ...options });
}

/** Turning rays behind the given prizes. */
export function showcase<C>(ui: Ui<C>, y: number, ...prizes: Piece[]): Piece {
  return ui.node({ name: 'showcase', y, ...SHOWPIECE }, turningRays(ui, 820, { opacity: 190 }), ...prizes);
}

/** A dark tray for reward cells. */
export function tray<C>(ui: Ui<C>, options: Common<C, Component>, ...pieces: Piece[]): Piece {
  return ui.node({ name: 'tray', picture: artOf('tray'), ...options }, ...pieces);
}

/** A red seal for a discount, with an optional word under the figure. */
export function seal<C>(
  ui: Ui<C>,
  options: SpriteOptions<C>,
  figure: TextOptions<C>,
  word?: LayoutText,
): Piece {
  return ui.sprite(
    artOf('seal'),
    { ...square(190), angle: 12, ...options },
    ui.text('', { ...oneLine(136, 52), look: 'title', color: '#ffe65e', y: word ? 18 : 2, ...figure }),
    ...(word ? [ui.label(word, { ...oneLine(122, 44), y: -36 })] : []),
  );
}

/** A large button that shows a price in money. */
export function moneyButton<C>(
  ui: Ui<C>,
  options: ButtonOptions<C>,
  price: TextOptions<C>,
  ...marks: Piece[]
): Piece {
  return ui.button('', { w: 420, h: 128, size: 58, caption: price, ...options }, ...marks);
}
