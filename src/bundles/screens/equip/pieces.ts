/*
 * Builds the layout pieces that several equipment screens have in common: a row comparing two
 * values, an arrow, a dimmed background, a title banner and a dialog frame. The functions take the
 * screen's `Ui` and return a `Piece`, keeping nothing between calls. `changeRow` places its arrow
 * through `nextArrow`, and `cardDialog` lays `dimmed` twice, once to take taps and once more,
 * fainter, inside it.
 */
import { PALE, RISEN } from '#bundles/kit/colors';
import type { Common, FieldFor, LabelOptions, LayoutText, ListFor } from '#bundles/kit/options';
import { WHOLE } from '#bundles/kit/places';
import { fitted } from '#bundles/kit/texts';
import type { Ui } from '#bundles/kit/Ui';
import type { Component } from '#engine/Component';
import type { Piece } from '#engine/layout';
import type { Node } from '#engine/Node';
import type { TranslateLabel } from '#main/lang/TranslateLabel';

/**
 * `before` and `after` name the fields of C that receive the two labels, whose texts start empty.
 */
interface ChangeRowOptions<C> {
  y: number;
  before: FieldFor<C, TranslateLabel>;
  after: FieldFor<C, TranslateLabel>;
  /** The list of what hides once there is no further step. */
  nodeIn: ListFor<C, Node>;
}

/** A named value before and after a step. */
export function changeRow<C>(ui: Ui<C>, caption: LayoutText, options: ChangeRowOptions<C>): Piece {
  // `nodeIn` goes to the arrow and the later value, not to the caption or the earlier value, which
  // therefore stay when the list is hidden.
  const { y, before, after, nodeIn } = options;
  // Places count from the row's middle, so the 840 span -420 to 420. The caption takes -400 to
  // -200, the earlier value -190 to 50, the arrow 71 to 119 and the later value 140 to 400;
  // widening one part means moving its neighbours.
  return ui.node(
    { y, w: 840, h: 72, picture: 'MorvBundle/Equip/stripe' },
    ui.label(caption, { ...fitted(200, 60, 34), x: -300, align: 'left', color: PALE }),
    ui.text('', { as: before, ...fitted(240, 60, 42), x: -70 }),
    nextArrow(ui, { nodeIn, x: 95 }),
    ui.text('', { as: after, nodeIn, ...fitted(260, 60, 42), x: 270, color: RISEN }),
  );
}

/**
 * `options` is spread last, so a caller can replace the name, picture or size as well as add a
 * place.
 */
export function nextArrow<C>(ui: Ui<C>, options: Common<C, Component> = {}): Piece {
  return ui.node({ name: 'arrow', picture: 'MorvBundle/Equip/next', w: 48, h: 48, ...options });
}

/** A full-screen dimmed background that takes taps. */
export const dimmed = { picture: 'kit/dim', ...WHOLE } as const;

/** The banner over a success. */
export function goldTitle<C>(ui: Ui<C>, title: LayoutText, y: number, label: LabelOptions<C> = {}): Piece {
  return ui.node(
    { name: 'title', picture: 'kit/panel/title-gold', y, w: 640, h: 130 },
    ui.label(title, { ...fitted(580, 110, 66), look: 'title', y: 5, ...label }),
  );
}

/** The frame of a `ReplaceEquipView`: "content" takes two cards, "content2" a tip. */
export const cardDialog = <C>(ui: Ui<C>): Piece =>
  ui.node(
    WHOLE,
    ui.tappable({ name: 'MaskBg', ...dimmed }, ui.node({ ...dimmed, opacity: 150 })),
    ui.column(
      { name: 'content', w: 960, gapY: 20 },
      ui.row(
        { name: 'close', gapX: 20 },
        ui.tappable({ name: 'close_btn', picture: 'kit/close', w: 80, h: 80 }),
        ui.label('点击空白处关闭弹窗', { look: 'light', fontSize: 32 }),
      ),
    ),
    ui.column({ name: 'content2', w: 960, anchor: [0.5, 0] }),
  );
