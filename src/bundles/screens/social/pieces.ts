import { PALE } from '#bundles/kit/colors';
import type { Common, LabelOptions, LayoutText } from '#bundles/kit/options';
import { HIDDEN, square } from '#bundles/kit/places';
import { fromLeft } from '#bundles/kit/texts';
import type { Ui } from '#bundles/kit/Ui';
import type { Component } from '#engine/Component';
import type { Piece } from '#engine/layout';

export const ON_BOARD = { color: PALE } as const;

/** What an empty list shows: an emoji over a note. It is hidden until code shows it. */
export function emptyNote<C>(
  ui: Ui<C>,
  emoji: number,
  text: LayoutText,
  options: Common<C, Component>,
  label: LabelOptions<C> = { look: 'faint' },
  ...more: Piece[]
): Piece {
  return ui.node(
    { name: 'empty', ...HIDDEN, ...options },
    ui.sprite(`PropIcon/bq/${emoji}`, { ...square(230), y: 110 }),
    ui.label(text, { name: 'Label', y: -90, w: 800, h: 130, fontSize: 38, overflow: 'shrink', ...label }),
    ...more,
  );
}

/** The head of a friends' pop-up: a picture, what the list holds, and a count. */
export function listIntro<C>(ui: Ui<C>, picture: Piece, text: LayoutText, count: LabelOptions<C>): Piece {
  return ui.node(
    { name: 'intro', picture: 'MorvBundle/chat/board', w: 880, h: 170 },
    ui.node({ x: -340 }, picture),
    ui.label(text, { ...fromLeft(-240, 650, 36), look: 'light', y: 30 }),
    ui.text('', { name: 'count', ...fromLeft(-240, 650, 34), look: 'gold', y: -30, ...count }),
  );
}
