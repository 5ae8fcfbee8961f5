import type { Cells } from '#main/tables/store/TableRow';

/** The objects of a place in a data file that holds a list of them, a single one or nothing. */
export function asList(cell: unknown): readonly Cells[] {
  if (Array.isArray(cell)) return cell;
  return cell ? [cell as Cells] : [];
}
