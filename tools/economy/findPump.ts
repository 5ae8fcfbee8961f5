import type { Deal } from './DealBook';

type Trade = Pick<Deal, 'place' | 'costs' | 'gives'>;

/** Rounding errors stay far below this. */
const TOLERANCE = 1e-7;

/** Returns what one trade changes, as shares of its largest change. */
function changesOf({ costs, gives }: Trade, items: readonly string[]): number[] {
  const changes = items.map((item) => (gives[item] ?? 0) - (costs[item] ?? 0));
  const largest = Math.max(...changes.map(Math.abs)) || 1;
  return changes.map((change) => change / largest);
}

/** Solves a row for one column, and removes that column from all others. */
function pivot(rows: number[][], at: number, column: number): void {
  const factor = rows[at][column];
  const solved = rows[at].map((cell) => cell / factor);
  rows.forEach((row, i) => {
    const times = row[column];
    if (i !== at && times) for (let cell = 0; cell < row.length; cell++) row[cell] -= times * solved[cell];
  });
  rows[at] = solved;
}

/**
 * Maximises the last row by the simplex method. The last column holds the limits, and `basis` the column that each of
 * the other rows is solved for. Always taking the first column that helps prevents a circle.
 */
function maximise(rows: number[][], basis: number[]): void {
  for (;;) {
    const column = rows.at(-1)!.findIndex((cell, i) => cell < -TOLERANCE && i < rows[0].length - 1);
    if (column < 0) return;
    const bounds = basis.flatMap((solved, at) => {
      const cell = rows[at][column];
      return cell > TOLERANCE ? { at, solved, limit: rows[at].at(-1)! / cell } : [];
    });
    const [{ at }] = bounds.sort((a, b) => a.limit - b.limit || a.solved - b.solved);
    pivot(rows, at, column);
    basis[at] = column;
  }
}

/**
 * Looks for trades that together take nothing and give something. Returns them, or an empty list.
 *
 * This is a linear program: each trade gets a share, the shares add up to at most 1, no item may become fewer, and all
 * changes together shall be as large as possible. Without a pump, that is no change at all.
 */
export function findPump(trades: readonly Trade[]): Trade[] {
  const items = [...new Set(trades.flatMap(({ costs, gives }) => Object.keys({ ...costs, ...gives })))];
  const changes = trades.map((trade) => changesOf(trade, items));
  const basis = [...items, 'the sum of all shares'].map((_, i) => trades.length + i);
  const row = (cells: number[], slack: number, limit: number) => [
    ...cells,
    ...basis.map((column) => Number(column === slack)),
    limit,
  ];
  const rows = [
    ...items.map((_, i) =>
      row(
        changes.map((change) => -change[i]),
        basis[i],
        0,
      ),
    ),
    row(
      changes.map(() => 1),
      basis.at(-1)!,
      1,
    ),
    row(
      changes.map((change) => -change.reduce((sum, each) => sum + each, 0)),
      -1,
      0,
    ),
  ];
  maximise(rows, basis);
  return basis.flatMap((column, at) => (rows[at].at(-1)! > TOLERANCE && trades[column]) || []);
}
