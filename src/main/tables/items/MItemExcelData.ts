/*
 * Holds one item row as typed fields and builds sprite paths from them. `parsingData01` has to run
 * first, because the constructor sets nothing and the path getters read the parsed fields.
 */
import { looseEquals } from '#main/core/util/looseEquals';
import { CellReader } from '#main/tables/store/CellReader';
import type { TableRow } from '#main/tables/store/TableRow';

export class MItemExcelData {
  id: string;
  name: string;
  desc: string;
  type: number;
  icon: string;
  position: number;
  /** 1 (white) to 7 (gold). */
  quality: number;
  /** Non-zero for a special hero, which has its own tag and animation. */
  heroSpecial: number;
  name1: string;
  /** 1 for a fragment. */
  isFragments: number;
  /** Glows in its cell. */
  rare: boolean;
  /** Where the item can be obtained. */
  source: string;

  /**
   * Fills this instance in place and returns it, so that `ExcelMItem.read` can create and parse a
   * record in one expression.
   */
  parsingData01(row: TableRow): this {
    const cells = new CellReader('Item', row);
    this.id = cells.text('_id');
    this.name = cells.translated('name');
    this.desc = cells.translated('desc');
    this.type = cells.int('type');
    this.icon = cells.text('icon');
    this.position = cells.int('position');
    this.quality = cells.int('quality');
    this.heroSpecial = cells.int('hero_special');
    this.name1 = cells.translated('name1');
    this.isFragments = cells.int('isFragments');
    this.rare = looseEquals(cells.raw('rare'), 1);
    this.source = cells.translated('source');
    return this;
  }

  getIconSprite(): string {
    return `item/${this.icon}`;
  }

  getKuangSprite(): string {
    // Quality 0 or a missing quality falls back to frame 1, so 0 gives `equipmentBg_1` and 5 gives
    // `equipmentBg_5`. There is no upper limit here.
    return `equipmentKuang/equipmentBg_${this.quality || 1}`;
  }

  toString(): string {
    return `{id:${this.id}, name:${this.name}, desc:${this.desc}, type:${this.type}, icon:${this.icon}, position:${this.position}, quality:${this.quality}, heroSpecial:${this.heroSpecial}, name1:${this.name1}}`;
  }
}
