import { JsonConfigName } from '#main/tables/equipment/JsonConfigName';
import { CellReader } from '#main/tables/store/CellReader';
import type { TableRow } from '#main/tables/store/TableRow';
import type { TranslateExcelData } from '#main/tables/store/TranslateExcelData';
import { textEntry } from '#main/tables/store/textEntry';

export class EquipmentExcelData {
  readonly id: number;
  /** 1 (white) to 7 (gold). */
  readonly equipQuality: number;
  /** Together with the quality, selects the attribute table row that holds costs and base values. */
  readonly grade: number;
  /** Slot: 1 head, 2 body, 3 feet, 4 wand, 5 ring, 6 necklace. */
  readonly equipPos: number;
  /** If 0, the value is determined by grade and quality. */
  readonly basicAttack: number;
  readonly maxLevel: number;
  readonly attributeCount: number;
  /** Two pools of random attributes by id. */
  readonly attribute1: readonly string[];
  readonly attribute2: readonly string[];
  readonly baseName: string;
  /** The display name is `name1` followed by `name2`. */
  readonly name1?: TranslateExcelData;
  readonly name2?: TranslateExcelData;
  readonly icon: string;

  constructor(row: TableRow) {
    const cells = new CellReader(JsonConfigName.Equipment, row);
    this.id = cells.int('_id');
    this.equipQuality = cells.int('quality');
    this.grade = cells.int('grade');
    this.equipPos = cells.int('type');
    this.basicAttack = cells.float('basicAttack');
    this.maxLevel = cells.int('levelLimit');
    this.attributeCount = cells.int('attributeNum');
    this.attribute1 = cells.list('randomAttribute');
    this.attribute2 = cells.list('randomAttribute2');
    this.baseName = cells.text('Name1');
    this.name1 = textEntry(JsonConfigName.EquipmentName, 'name', cells.raw('name1'));
    this.name2 = textEntry(JsonConfigName.EquipmentName, 'name', cells.raw('name2'));
    this.icon = cells.text('icon');
  }

  getIconSprite(): string {
    return `equipment/${this.icon}`;
  }

  // Nothing calls the members below

  getQualityKuangSprite(): string {
    return `equipmentKuang/equipmentBg_${this.equipQuality}`;
  }
}
