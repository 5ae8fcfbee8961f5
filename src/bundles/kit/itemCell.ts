import type { Common, LayoutText, SpriteOptions, TappableOptions, TextOptions } from '#bundles/kit/options';
import { HIDDEN, square } from '#bundles/kit/places';
import type { Ui } from '#bundles/kit/Ui';
import type { Component } from '#engine/Component';
import type { Piece } from '#engine/layout';

/** The parts of a cell; each can be named and bound to a field. */
export interface ItemCellOptions<C> extends TappableOptions<C> {
  /** 1 to 7; omit it if code sets the frame. */
  quality?: 1 | 2 | 3 | 4 | 5 | 6 | 7;
  frame?: SpriteOptions<C>;
  icon?: SpriteOptions<C>;
  count?: TextOptions<C> & { text?: string };
  /** The selection highlight. */
  select?: SpriteOptions<C>;
  lock?: SpriteOptions<C>;
  badge?: SpriteOptions<C>;
}

/** An icon in the frame of its quality, with its count in the lower right corner. */
export function itemCell<C>(ui: Ui<C>, options: ItemCellOptions<C>, ...children: Piece[]): Piece {
  const { quality = 1, frame, icon, count, select, lock, badge, w = 130, h = w, ...rest } = options;
  const { text = '', ...countOptions } = count ?? {};
  return ui.tappable(
    { name: 'item', w, h, ...rest },
    ...(select
      ? [ui.sprite('kit/select', { name: 'select', w: w + 16, h: h + 16, ...HIDDEN, ...select })]
      : []),
    ui.sprite(`kit/frame/${quality}`, { name: 'frame', w, h, ...frame }),
    ui.sprite('', { name: 'icon', w: w * 0.78, h: h * 0.78, y: 3, ...icon }),
    ui.text(text, {
      name: 'count',
      look: 'light',
      fontSize: Math.max(30, Math.round(w * 0.24)),
      x: w / 2 - 6,
      y: -h / 2 + w * 0.16,
      anchor: [1, 0.5],
      ...countOptions,
    }),
    ...(lock
      ? [ui.sprite('kit/icon/lock', { name: 'lock', w: w * 0.5, h: h * 0.5, ...HIDDEN, ...lock })]
      : []),
    ...(badge ? [redPoint(ui, { x: w / 2 - 8, y: h / 2 - 8, ...badge })] : []),
    ...children,
  );
}

/** A red dot badge, with the number label that the badge tree writes to. */
export function redPoint<C>(ui: Ui<C>, options: SpriteOptions<C> = {}, ...marks: Piece[]): Piece {
  const number = ui.text('', { name: 'Number', look: 'light', fontSize: 28, active: false });
  return ui.sprite(
    'kit/badge',
    { name: 'RedPoint', w: 40, h: 40, active: false, ...options },
    number,
    ...marks,
  );
}

/** A green arrow on what can be raised or beats what is worn; hidden until code shows it. */
export function upArrow<C>(ui: Ui<C>, options: SpriteOptions<C> = {}): Piece {
  return ui.sprite('MorvBundle/Equip/up', { name: 'RedPoint', ...square(48), ...HIDDEN, ...options });
}

/** The badge of a way into a feature. `dressBadge` turns the dot into a tag while the feature is new. */
export function entryBadge<C>(ui: Ui<C>, options: SpriteOptions<C> = {}, tagX = 0): Piece {
  return redPoint(ui, options, newTag(ui, { name: 'New', x: tagX }));
}

/** A tag with a word, by default for what the player hasn't seen yet; hidden until code shows it. */
export function newTag<C>(ui: Ui<C>, options: Common<C, Component>, text: LayoutText = 'level_new'): Piece {
  const word = ui.label(text, { look: 'light', fontSize: 28, w: 80, h: 40, y: 2, wrap: false });
  return ui.node({ w: 88, h: 44, picture: 'kit/tag', active: false, ...options }, word);
}
