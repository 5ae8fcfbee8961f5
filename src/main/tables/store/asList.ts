import type { Cells } from '#main/tables/store/TableRow';

/** Normalises a data file value that may be a list, a single object or missing into a list. */
export function asList(cell: unknown): readonly Cells[] {
  if (Array.isArray(cell)) return cell;
  return cell ? [cell as Cells] : [];
}
