/*
 * Derives the attack, upgrade cost and quality of one equipped part from its record and the legacy
 * tables. The table row for the part and level is cached; a listener on the level replaces it and
 * then updates the attack cell, so attack listeners follow level changes. Quality is not cached
 * but computed from the gems of the scheme asked for.
 */
import type { SEquipment } from '#main/player/older/records/SEquipment';
import { ValueEx, type ValueListener } from '#main/player/ValueEx';
import type { ItemNumStruct } from '#main/tables/items/ItemNumStruct';
import { ExcelEquipments, type OldEquipmentExcelData } from '#main/tables/older/ExcelEquipments';
import { ExcelGemstones } from '#main/tables/older/ExcelGemstones';
import { Constants } from '#main/tables/settings/Constants';

/** The equipment on one body part of a legacy hero. */
export class EquipModel {
  private row: OldEquipmentExcelData | undefined;
  private readonly attackCell: ValueEx<number>;

  constructor(private readonly data: SEquipment) {
    this.row = this.rowOf(data.level.value);
    // A level without a table row gives an attack of 0 and, in getUpgradeConsume, no costs.
    this.attackCell = new ValueEx(this.row?.attrValue ?? 0);
    data.level.addListener(this.onLevelChanged, this);
  }

  private onLevelChanged(_before: number, level: number): void {
    // The row has to be replaced first, because the new attack is read from it.
    this.row = this.rowOf(level);
    this.attackCell.setNewData(this.row?.attrValue ?? 0);
  }

  private rowOf(level: number): OldEquipmentExcelData | undefined {
    return ExcelEquipments.Inst.getEquipmentsByTagAndLevel(this.part, level);
  }

  get part(): number {
    return this.data.part;
  }

  get equipType(): number {
    return this.data.part;
  }

  get level(): number {
    return this.data.level.value;
  }

  get attack(): number {
    return this.attackCell.value;
  }

  getUpgradeConsume(): { item1?: ItemNumStruct; item2?: ItemNumStruct } {
    return { item1: this.row?.currency1, item2: this.row?.currency2 };
  }

  getInlayScheme(scheme: number): number[] | undefined {
    return this.data.inlaySchemes.get(scheme);
  }

  /** Returns the quality implied by a scheme's gem score, or 1 if the score is outside every range. */
  calculateEquipQuality(scheme: number): number {
    let sum = 0;
    for (const id of this.getInlayScheme(scheme) ?? []) {
      // Ids of 0 or below stand for empty slots and skip the lookup; a gem missing from the table
      // adds nothing.
      const gem = id > 0 ? ExcelGemstones.Inst.getGemstoneDataByID(id) : undefined;
      if (gem) sum += Constants.QualityMosaicValue[gem.quality] ?? 0;
    }
    // Outside every range findIndex gives -1, and -1 + 1 is 0, which falls back to 1. A score in
    // the third range has index 2 and so quality 3.
    return Constants.QualityIntervalValue.findIndex(({ min, max }) => sum >= min && sum < max) + 1 || 1;
  }

  addLevelListener(listener: ValueListener<number>, owner: unknown): void {
    this.data.level.addListener(listener, owner);
  }

  removeLevelListener(listener: ValueListener<number>, owner: unknown): void {
    this.data.level.removeListener(listener, owner);
  }

  addAttackListener(listener: ValueListener<number>, owner: unknown): void {
    this.attackCell.addListener(listener, owner);
  }

  removeAttackListener(listener: ValueListener<number>, owner: unknown): void {
    this.attackCell.removeListener(listener, owner);
  }
}
