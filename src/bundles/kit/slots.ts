import { fillsHeight } from '#bundles/kit/sizing';
import type { Ui } from '#bundles/kit/Ui';
import type { Piece } from '#engine/layout';

export type Slot = Piece | readonly Piece[];

/** The parts of a panel from top to bottom. Nothing in them needs an x or a y. */
export interface Slots {
  /** Stacked at the top: tabs, a counter, table headers. */
  header?: Slot;
  /** Stacked vertically; a list without a height takes the remaining space. */
  body?: Slot;
  /** Side by side at the bottom, in a node named "footer": the buttons. */
  footer?: Slot;
}

export const piecesOf = (slot: Slot | undefined): Piece[] => [slot ?? []].flat();

/** Returns a copy of a piece with more children on top. In a list they stay outside the scrolling view. */
export const withChildren = (piece: Piece, ...more: Piece[]): Piece => ({
  ...piece,
  children: [...piece.children, ...more],
});

/** Returns the children of the panel's column. In a panel of fixed height a short body is centred. */
export function stack<C>(ui: Ui<C>, { header, body, footer }: Slots, hasHeight: boolean): Piece[] {
  const above = piecesOf(header);
  const middle = piecesOf(body);
  const buttons = piecesOf(footer);
  const space =
    hasHeight && ![...above, ...middle].some(fillsHeight) ? [ui.node({ name: 'space', grow: 1 })] : [];
  const below = buttons.length ? [ui.row({ name: 'footer', gapX: 40, paddingTop: 12 }, ...buttons)] : [];
  return [...above, ...space, ...middle, ...space, ...below];
}
