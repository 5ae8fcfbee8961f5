import { ECommonGameItem } from '#main/player/items/ECommonGameItem';
import { EGameItem } from '#main/player/items/EGameItem';

interface Interval {
  min: number;
  /** Exclusive upper bound. */
  max: number;
}

/** Id ranges of the legacy item kinds. Kinds added later fall within the gift package range. */
const INTERVALS: Readonly<Partial<Record<EGameItem, Interval>>> = {
  [EGameItem.ExpItem]: { min: 2000, max: 3000 },
  [EGameItem.AdvancedMaterial]: { min: 3000, max: 4000 },
  [EGameItem.StarMaterial]: { min: 4000, max: 5000 },
  [EGameItem.StepUpMaterial]: { min: 5000, max: 6000 },
  [EGameItem.StarSuiPian]: { min: 6000, max: 7000 },
  [EGameItem.MagicBox]: { min: 7000, max: 8000 },
  [EGameItem.VariousProps]: { min: 8000, max: 9000 },
  [EGameItem.GiftPackage]: { min: 10000, max: 20000 },
  [EGameItem.Furniture]: { min: 12000, max: 13000 },
  [EGameItem.Collection]: { min: 13000, max: 14000 },
  [EGameItem.PetProp]: { min: 14000, max: 15000 },
  [EGameItem.GemStoneItem]: { min: 50000, max: 60000 },
};

const CURRENCIES: readonly unknown[] = [
  ECommonGameItem.Diamond,
  ECommonGameItem.Gold,
  ECommonGameItem.Energy,
];

/** Classifies an item by its numeric id. String ids never match. */
export class ItemHelper2 {
  static itemTypeInterval(kind: EGameItem): Interval {
    return INTERVALS[kind] ?? { min: 0, max: 0 };
  }

  static isCurrency(id: unknown): boolean {
    return CURRENCIES.includes(id);
  }

  static isGemstone(id: number): boolean {
    return ItemHelper2.isOfKind(id, EGameItem.GemStoneItem);
  }

  /** Equipment has its own id space, separate from items. */
  static isEquipment(id: number): boolean {
    return ItemHelper2.isOfKind(id, EGameItem.EquipmentItem);
  }

  private static isOfKind(id: number, kind: EGameItem): boolean {
    const { min, max } = ItemHelper2.itemTypeInterval(kind);
    return id >= min && id < max;
  }
}
