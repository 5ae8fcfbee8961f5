/*
 * Holds the state of one washing dialog: the thing being washed, the roll that waits, and the
 * price of another roll. The controller fills the temporary fields when a roll arrives and calls
 * dropRoll when it is kept or superseded. Whether something is pending is derived from those
 * fields, so no flag has to be kept in step with them.
 */
import { washCost } from '#game/equip/upgrade/costs';
import type { EquipBackpack } from '#main/player/equipment/EquipBackpack';
import type { NewGemstoneModel } from '#main/player/gems/NewGemstoneModel';
import { Item } from '#main/player/items/Item';
import type { EquipmentRecord, GemRecord } from '#main/player/records';
import { systemConfigs } from '#main/tables/initConfig';

export enum EWashingType {
  Equipment = 0,
  Gem = 1,
}

/** What the washing dialog works on, and the roll that waits to be kept. */
export class CommonWashingModel {
  /** The server's record of the rolled gem. */
  tmpNewData?: GemRecord;
  tmpGemModel?: NewGemstoneModel;
  tmpEquipModel?: EquipBackpack;

  constructor(
    readonly washingType: EWashingType,
    public equipModel?: EquipBackpack,
    public gemModel?: NewGemstoneModel,
  ) {}

  get isPending(): boolean {
    return !!(this.tmpGemModel ?? this.tmpEquipModel);
  }

  /** What one roll costs. */
  get cost(): { id: string; count: number } {
    if (!this.gemModel) return { id: Item.shards, count: washCost(this.equipModel!) };
    const prices = systemConfigs.Gem_WashAttribute_Cost ?? {};
    // The price table holds the item's id beside counts keyed by quality: with { id: 7, 3: 20 }, a
    // gem of quality 3 costs 20 of item 7. A quality without an entry costs 0.
    return { id: String(prices.id), count: Number(prices[this.gemModel.quality] ?? 0) };
  }

  /**
   * The three fields go together. A record left behind would be preferred to the server's answer
   * in keepGem.
   */
  dropRoll(): void {
    this.tmpNewData = undefined;
    this.tmpGemModel = undefined;
    this.tmpEquipModel = undefined;
  }

  // Nothing calls the members below

  private readonly _tempWashingEquipModel: EquipmentRecord[] = [];

  updateTmpWashingData(record: EquipmentRecord): void {
    this._tempWashingEquipModel.push(record);
  }

  popTmpWashingData(): EquipmentRecord | undefined {
    return this._tempWashingEquipModel.pop();
  }
}
