import { CellReader } from '#main/tables/store/CellReader';
import type { TableRow } from '#main/tables/store/TableRow';

/** The icon shared by all gems of one quality. */
export class GemIconExcelData {
  /** The quality. */
  readonly id: number;
  readonly gemIcon: string;

  constructor(row: TableRow) {
    const cells = new CellReader('GemIcon', row);
    this.id = cells.int('_id');
    this.gemIcon = cells.text('gemIcon');
  }

  getIconSprite(): string {
    return `gem/${this.gemIcon}`;
  }
}
