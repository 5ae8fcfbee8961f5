import { PALE, RISEN } from '#bundles/kit/colors';
import type { Common, LabelOptions, LayoutText, TextOptions } from '#bundles/kit/options';
import { WHOLE } from '#bundles/kit/places';
import { fitted } from '#bundles/kit/texts';
import type { Ui } from '#bundles/kit/Ui';
import type { Component } from '#engine/Component';
import type { Piece, Place } from '#engine/layout';

export interface ChangeRowOptions<C> extends Common<C, Component> {
  before: TextOptions<C>;
  after: TextOptions<C>;
  arrow: Common<C, Component>;
}

/** A named value before and after a step. */
export function changeRow<C>(ui: Ui<C>, caption: LayoutText, options: ChangeRowOptions<C>): Piece {
  const { before, after, arrow, ...rest } = options;
  return ui.node(
    { w: 840, h: 72, picture: 'MorvBundle/Equip/stripe', ...rest },
    ui.label(caption, { ...fitted(200, 60, 34), x: -300, align: 'left', color: PALE }),
    ui.text('', { ...fitted(240, 60, 42), x: -70, ...before }),
    nextArrow(ui, { x: 95, ...arrow }),
    ui.text('', { ...fitted(260, 60, 42), x: 270, color: RISEN, ...after }),
  );
}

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

/** Says that a tap beside the panel closes it, on a pill that hides the screen behind it. */
export const closeHint = <C>(ui: Ui<C>, place: Place): Piece =>
  ui.node(
    { picture: 'kit/pill', w: 620, h: 84, ...place },
    ui.label('点击空白处关闭弹窗', fitted(560, 60, 36)),
  );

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
