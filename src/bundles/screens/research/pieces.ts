import { type Art, frameAt } from '#bundles/kit/art';
import type { Common, LabelOptions, LayoutText } from '#bundles/kit/options';
import { HIDDEN, square } from '#bundles/kit/places';
import { fitted } from '#bundles/kit/texts';
import { Ui } from '#bundles/kit/Ui';
import type { Component } from '#engine/Component';
import type { Piece } from '#engine/layout';
import type { SkillDisplay } from '#game/events/research/SkillDisplay';

export const art = (name: string): Art => `MorvBundle/Research/${name}`;

/** A picture's three variants, by the skill's type in the lineup. */
export const byType = (name: 'frame' | 'card') => [1, 2, 3].map((type) => frameAt(art(name + type)));

/** The skill of a `SkillDisplay`, 160 wide. */
export function skillDisplay<C extends SkillDisplay>(
  own: Ui<C>,
  place: Common<SkillDisplay, Component>,
): Piece {
  const ui = Ui.sharing<SkillDisplay, C>(own);
  return ui.node(
    { node: 'skillNode', ...square(160), ...place },
    ui.sprite(art('frame1'), { as: 'skillBg', ...square(160) }),
    ui.sprite('', { as: 'icon', ...square(134) }),
    ui.sprite('', { as: 'typeIcon', x: -68, y: 68, ...square(56) }),
  );
}

/** The seal of a discount or a cashback, with its text. */
export const dealBadge = <C>(
  ui: Ui<C>,
  size: number,
  seal: Common<C, Component>,
  text: LabelOptions<C>,
): Piece =>
  ui.node(
    { picture: art('deal'), ...square(size), angle: 10, ...seal },
    ui.text('', { ...fitted(size * 0.8, size * 0.6, 28), lineHeight: 30, wrap: false, ...text }),
  );

/** Stands in place of a button that has been used. */
export const stamp = <C>(ui: Ui<C>, text: LayoutText, options: Common<C, Component>): Piece =>
  ui.node(
    { w: 190, h: 110, ...HIDDEN, ...options },
    ui.sprite('kit/stamp/done', { y: 20, ...square(70) }),
    ui.label(text, { y: -36, ...fitted(180, 44, 30), wrap: false }),
  );
