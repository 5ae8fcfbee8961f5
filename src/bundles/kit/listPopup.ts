import type { FieldFor } from '#bundles/kit/options';
import { type PopupOptions, popup } from '#bundles/kit/popup';
import { piecesOf, type Slot } from '#bundles/kit/slots';
import type { Ui } from '#bundles/kit/Ui';
import type { Piece } from '#engine/layout';
import type { Node } from '#engine/Node';

export interface ListOptions<C> {
  /** The field that receives the row container. */
  list?: FieldFor<C, Node>;
  /** Cells side by side; three of `offerCell` fill a pop-up. */
  columns?: number;
  gap?: number;
  /** Rows that are always there. */
  rows?: Slot;
}

export interface ListPopupOptions<C> extends Omit<PopupOptions<C>, 'body'>, ListOptions<C> {
  /** Key of a note for an empty list; code switches it on. */
  empty?: string;
  emptyNode?: FieldFor<C, Node>;
}

/** A scrolled list named "ScrollView" that fills what its column leaves free. */
export function scrollList<C>(ui: Ui<C>, { list, columns, gap = 16, rows }: ListOptions<C>): Piece {
  const flow = { gapY: gap, paddingTop: 8, paddingBottom: 16 };
  return ui.scroll({ name: 'ScrollView', list, columns, flow }, ...piecesOf(rows));
}

/** A pop-up whose body is a scrolled list. */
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
