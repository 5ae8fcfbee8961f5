import type { Common, Fields, LayoutText } from '#bundles/kit/options';
import type { Ui } from '#bundles/kit/Ui';
import type { Piece } from '#engine/layout';
import type { Flow } from '#engine/widgets/Flow';

export type ListRowOptions<C> = Common<C, Flow> &
  Fields<Flow> & {
    /** Makes it a table row: one child per column, with widths in these proportions. */
    shares?: readonly number[];
  };

/** A row of a list with its children side by side. A `ui.column` of texts among them takes the free width. */
export function listRow<C>(ui: Ui<C>, options: ListRowOptions<C>, ...children: Piece[]): Piece {
  const { shares, ...rest } = options;
  const cell = (child: Piece, i: number) => ui.column({ name: `column${i + 1}`, grow: shares?.[i] }, child);
  const frame = { picture: 'kit/panel/row', w: 880, h: 150, grows: false } as const;
  return ui.row(
    { ...frame, paddingLeft: 24, paddingRight: 24, gapX: 20, ...rest },
    ...(shares ? children.map(cell) : children),
  );
}

/** A table's column headers, by text key. They line up with rows that have the same `shares`. */
export function listHead<C>(ui: Ui<C>, options: ListRowOptions<C>, ...keys: LayoutText[]): Piece {
  return listRow(
    ui,
    { name: 'heads', picture: 'kit/panel/inset', h: 68, ...options },
    ...keys.map((key) => ui.label(key, { name: 'Label', fontSize: 30 })),
  );
}
