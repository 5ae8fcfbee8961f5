import { type PopupOptions, popup } from '#bundles/kit/popup';
import type { FieldFor, Ui } from '#bundles/kit/Ui';
import type { Piece } from '#engine/layout';
import type { Node } from '#engine/Node';

export interface ListPopupOptions<C> extends PopupOptions<C> {
  /** The field that takes the node into which code puts the rows. */
  list?: FieldFor<C, Node>;
  /** Shown while the list is empty; code switches it. */
  empty?: string;
  emptyNode?: FieldFor<C, Node>;
  /** Height that the list leaves free above and below. */
  above?: number;
  below?: number;
  gap?: number;
}

/** A pop-up with a scrolled column of rows. Further content stands beside the list. */
export function listPopup<C>(ui: Ui<C>, options: ListPopupOptions<C>, ...content: Piece[]): Piece {
  const { w = 960, h = 1400, above = 90, below = 50, gap = 16, empty, list } = options;
  const place = { name: 'ScrollView', w: w - 70, h: h - above - below, y: (below - above) / 2 };
  const note = ui.label(empty ?? '', {
    name: 'empty',
    node: options.emptyNode,
    look: 'faint',
    fontSize: 38,
    active: false,
  });
  return popup(
    ui,
    { ...options, w, h },
    ui.scroll({ ...place, list, flow: { gapY: gap, paddingTop: 8, paddingBottom: 16 } }),
    ...(empty ? [note] : []),
    ...content,
  );
}
