import type { FieldFor, LayoutText } from '#bundles/kit/options';
import { type PopupOptions, popup } from '#bundles/kit/popup';
import { piecesOf, type Slot } from '#bundles/kit/slots';
import type { Ui } from '#bundles/kit/Ui';
import type { Piece } from '#engine/layout';
import type { Node } from '#engine/Node';

export interface ListOptions<C> {
  /** The field that receives the row container. */
  list?: FieldFor<C, Node>;
  /** Number of columns; three `offerCell`s fill a pop-up. */
  columns?: number;
  gap?: number;
  /** Static rows. */
  rows?: Slot;
}

export interface ListPopupOptions<C> extends Omit<PopupOptions<C>, 'body'>, ListOptions<C> {
  /** Key of the text for an empty list; activated by code. */
  empty?: LayoutText;
  emptyNode?: FieldFor<C, Node>;
}

/** A scrolling list named "ScrollView" that fills the free height of its column. */
export function scrollList<C>(ui: Ui<C>, { list, columns, gap = 16, rows }: ListOptions<C>): Piece {
  const flow = { gapY: gap, paddingTop: 8, paddingBottom: 16 };
  return ui.scroll({ name: 'ScrollView', list, columns, flow }, ...piecesOf(rows));
}

/** A pop-up whose body is a scrolling list. */
export function listPopup<C>(ui: Ui<C>, options: ListPopupOptions<C>, ...placed: Piece[]): Piece {
  const { empty, emptyNode } = options;
  const note = { name: 'empty', node: emptyNode, look: 'faint', fontSize: 38, active: false } as const;
  return popup(
    ui,
    { ...options, body: scrollList(ui, options) },
    ...(empty ? [ui.label(empty, note)] : []),
    ...placed,
  );
}
