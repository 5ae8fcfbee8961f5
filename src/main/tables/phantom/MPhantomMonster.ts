import { CombatStats } from '#main/tables/monsters/CombatStats';
import { CellReader } from '#main/tables/store/CellReader';
import type { TableRow } from '#main/tables/store/TableRow';

/** A boss of the phantom mode. */
export class MPhantomMonster extends CombatStats {
  id: string;
  /** The monster that provides its appearance, speeds and buffs. */
  monsterId: string;
  name: string;
  /** Prefab name. */
  image: string;

  parsingData(row: TableRow): this {
    const cells = new CellReader('phatommonster', row);
    this.id = cells.text('_id');
    this.monsterId = cells.text('monsterid');
    this.name = cells.translated('name');
    this.image = cells.text('image');
    this.readStats(cells);
    return this;
  }
}
