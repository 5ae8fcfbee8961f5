import { CellReader } from '#main/tables/store/CellReader';
import type { TableRow } from '#main/tables/store/TableRow';

/** A monster's appearance on one map variant. */
export class MMonsterExcelData {
  /** List id and map variant: "201_1". */
  id: string;
  /** The id used in waves, levels and the attributes table. */
  listId: number;
  map: number;
  name: string;
  /** Prefab name. */
  image: string;
  /** Shown before the `desc2` of the attributes. */
  desc1: string;
  /** 1 for ordinary monsters. */
  type: number;
  /** Non-zero if listed in the monster guide. */
  show: number;
  deadAnim: number;
  fly: number;
  /** Scale on the battlefield. */
  size: number;
  image1: string;
  walk: number;
  hit: number;
  framerate: number;
  /** Scale on information screens. */
  showSize: number;

  parsingData01(row: TableRow): this {
    const cells = new CellReader('MonsterList', row);
    this.id = cells.text('_id');
    this.listId = cells.int('listID');
    this.map = cells.int('map');
    this.name = cells.translated('name');
    this.image = cells.text('image');
    this.desc1 = cells.translated('desc1');
    this.type = cells.int('type');
    this.show = cells.int('show');
    this.deadAnim = cells.int('dead_anim');
    this.fly = cells.int('fly');
    this.size = cells.float('size');
    this.image1 = cells.text('image1');
    this.walk = cells.int('walk');
    this.hit = cells.int('hit');
    this.framerate = cells.int('framerate');
    this.showSize = cells.int('show_size') || 1;
    return this;
  }
}
