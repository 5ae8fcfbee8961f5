import { CellReader } from '#main/tables/store/CellReader';
import type { TableRow } from '#main/tables/store/TableRow';

/** A boss of the phantom mode. */
export class MPhantomMonster {
  id: string;
  /** The monster that provides its appearance, speeds and buffs. */
  monsterId: string;
  name: string;
  /** Prefab name. */
  image: string;
  hp: number;
  attack: number;
  attackSpeed: number;
  attackDistance: number;
  /** Speed towards the wall. */
  moveSpeedY: number;
  /** Lateral speed. */
  moveSpeedX: number;
  evasion: number;
  defense: number;

  parsingData(row: TableRow): this {
    const cells = new CellReader('phatommonster', row);
    this.id = cells.text('_id');
    this.monsterId = cells.text('monsterid');
    this.name = cells.translated('name');
    this.image = cells.text('image');
    this.hp = cells.int('hp');
    this.attack = cells.int('attack');
    this.attackSpeed = cells.int('attackSpeed');
    this.attackDistance = cells.int('attackDistance');
    this.moveSpeedY = cells.int('moveSpeedY');
    this.moveSpeedX = cells.int('moveSpeedx');
    this.evasion = cells.int('evasion');
    this.defense = cells.int('defense');
    return this;
  }
}
