// The parts that the screens of the pass, the funds and the stamina share.

import type { Art } from '#bundles/kit/art';
import { panel } from '#bundles/kit/Layout';
import type { ButtonOptions, Common, FieldFor, LayoutText, TextOptions } from '#bundles/kit/options';
import { HIDDEN, square } from '#bundles/kit/places';
import { oneLine } from '#bundles/kit/texts';
import { turningRays } from '#bundles/kit/turningRays';
import type { Ui } from '#bundles/kit/Ui';
import { SHELF } from '#bundles/screens/pass/art';
import { artOf, floats } from '#bundles/screens/recharge/pieces';
import type { Component } from '#engine/Component';
import type { Piece } from '#engine/layout';
import type { Node } from '#engine/Node';
import { TwoFormButton } from '#game/recharge/TwoFormButton';
import { ready } from '#main/lang/TextKey';

export const passArt = (name: string): Art => `MorvBundle/Pass/${name}`;

/** Binds a `TwoFormButton`. `over` lies on both of its forms. */
export function twoForms<C>(
  ui: Ui<C>,
  options: Common<C, Component>,
  active: Piece,
  grey: Piece,
  ...over: Piece[]
): Piece {
  const { w, h } = active.place;
  const forms = panel(TwoFormButton, (own) =>
    own.node(
      { w, h },
      own.use(active, { node: 'activeForm' }),
      own.use(grey, { node: 'greyForm', ...HIDDEN }),
      ...over,
    ),
  );
  return ui.use(forms, options);
}

/** A button that turns grey. Its grey form takes taps only if `whenGrey` says so. */
export function greyableButton<C>(
  ui: Ui<C>,
  text: LayoutText,
  options: Common<C, Component>,
  button: ButtonOptions<C>,
  whenGrey: ButtonOptions<C> = {},
): Piece {
  const { w, h, size, tap } = button;
  return twoForms(
    ui,
    options,
    ui.button(text, { name: String(tap), ...button }),
    ui.button(text, {
      name: `${String(tap)}Grey`,
      w,
      h,
      size,
      tone: 'grey',
      interactable: !!whenGrey.tap,
      ...whenGrey,
    }),
  );
}

export const stepButton = <C>(
  ui: Ui<C>,
  sign: '-' | '+',
  options: Common<C, Component>,
  tap: ButtonOptions<C>['tap'],
): Piece => greyableButton(ui, ready(sign), options, { w: 116, h: 100, size: 60, tone: 'blue', tap });

export const countField = <C>(ui: Ui<C>, count: TextOptions<C>): Piece =>
  ui.node({ w: 220, h: 92, picture: 'kit/pill' }, ui.text('', { ...oneLine(190, 50), ...count }));

/** A large button with a price in diamonds. */
export const diamondPrice = <C>(
  ui: Ui<C>,
  { w = 420, ...button }: ButtonOptions<C>,
  price: TextOptions<C>,
): Piece =>
  ui.button(
    '',
    { w, h: 120, ...button },
    ui.row(
      { h: 100, y: 4, gapX: 10 },
      ui.sprite('PropIcon/item/item_10001', square(72)),
      ui.text('', { look: 'title', fontSize: 52, ...price }),
    ),
  );

/** The picture at the top of a pop-up, in turning rays. */
export const shelf = <C>(ui: Ui<C>, name: string, ...more: Piece[]): Piece =>
  ui.node(
    { name: 'shelf', ...SHELF },
    turningRays(ui, 520, { opacity: 170 }),
    ui.sprite(passArt(`show_${name}`), { ...SHELF, with: [floats()] }),
    ...more,
  );

/** A tray of reward cells under a caption. */
export const rewardTray = <C>(
  ui: Ui<C>,
  caption: LayoutText,
  list: FieldFor<C, Node>,
  scale: number,
): Piece =>
  ui.node(
    { w: 880, h: 100 + 170 * scale, picture: artOf('tray') },
    ui.label(caption, { ...oneLine(820, 38), look: 'gold', y: 12 + 85 * scale }),
    ui.row({ name: list, node: list, h: 160, y: -28, gapX: 12, scale }),
  );
