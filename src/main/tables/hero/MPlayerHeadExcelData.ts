/*
 * Parses one row of the table that holds avatars and frames alike, and builds the path of its
 * picture. `parsingData` must run before `getIconSprite`, because the type selects the folder and
 * the icon is the name inside it.
 */
import { CellReader } from '#main/tables/store/CellReader';
import type { TableRow } from '#main/tables/store/TableRow';

export enum MPlayerHeadType {
  HeadIcon = 1,
  HeadFrame = 2,
}

/** A new player's default appearance. */
const DEFAULT_HEAD = '1000';

const ICON_FOLDERS: Readonly<Record<number, string>> = {
  [MPlayerHeadType.HeadIcon]: 'headIcon',
  [MPlayerHeadType.HeadFrame]: 'headBorder',
};

/** An avatar or the frame around one. */
export class MPlayerHeadExcelData {
  id: string;
  type: MPlayerHeadType;
  icon: string;
  image: string;
  name: string;
  desc: string;
  parameter: number;
  skillId: string;
  /** Days a granted frame lasts; 0 means permanent. */
  parameter1: number;
  quality: number;

  parsingData(row: TableRow): this {
    const cells = new CellReader('PlayerHead', row);
    this.id = cells.text('_id');
    this.type = cells.int('type');
    // Needs the `id` set above. The default head ignores its `icon` cell: id "1000" gives
    // `head_1000`, and with type 1 the path `headIcon/head_1000`.
    this.icon = this.id === DEFAULT_HEAD ? `head_${DEFAULT_HEAD}` : cells.text('icon');
    this.image = cells.text('image');
    this.name = cells.translated('name');
    this.desc = cells.translated('desc');
    this.parameter = cells.int('parameter');
    this.skillId = cells.text('skillId');
    this.parameter1 = cells.int('parameter1');
    this.quality = cells.int('quality');
    return this;
  }

  getIconSprite(): string {
    const folder = ICON_FOLDERS[this.type];
    // A type without a folder gives "", not undefined, so callers have to test for an empty
    // string.
    return folder ? `${folder}/${this.icon}` : '';
  }
}
