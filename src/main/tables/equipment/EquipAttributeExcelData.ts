import { JsonConfigName } from '#main/tables/equipment/JsonConfigName';
import { CellReader } from '#main/tables/store/CellReader';
import type { TableRow } from '#main/tables/store/TableRow';

/**
 * Either the costs and base values of one grade and quality, with an id such as "3_5", or one random attribute at one
 * quality.
 */
export class EquipAttributeExcelData {
  readonly id: string;
  /** The attribute of an attribute row. */
  readonly attribute: number;
  readonly quality: number;
  /** Weight in random draws. */
  readonly weight: number;
  /** Range of the attribute's value. */
  readonly value1: number;
  readonly value2: number;
  readonly basicAttack: number;
  /** Number of random attributes. With 0, the piece can't be washed (rerolled). */
  readonly additionalAttributes: number;
  /** Shards gained by dismantling one piece. */
  readonly disassemble: number;
  /** Items for breaking through into this quality. */
  readonly breakCost: number;
  /** Cost of one wash, in the same items. */
  readonly randomCost: number;
  /** Chance of an additional special attribute, in percent. */
  readonly specialInterval: number;

  constructor(row: TableRow) {
    const cells = new CellReader(JsonConfigName.EquipAttribute, row);
    this.id = row._id;
    this.attribute = cells.int('attribute');
    this.quality = cells.int('quality') || 1;
    this.weight = cells.float('weight');
    this.value1 = cells.float('value');
    this.value2 = cells.float('value2');
    this.basicAttack = cells.float('basicAttack');
    this.additionalAttributes = cells.int('additionalAttributes');
    this.disassemble = cells.float('disassemble');
    this.breakCost = cells.float('breakCost');
    this.randomCost = cells.float('randomCost');
    this.specialInterval = cells.float('specialInterval');
  }
}
