import { getTotalMergerGemstone } from '#game/equip/gems/older/mergePlan';
import { features } from '#main/core/features';
import { SPackShowItem } from '#main/player/items/SPackShowItem';
import { EWorkshopType } from '#main/player/older/records/SWorkshopData';
import { ExcelWorkshops } from '#main/tables/older/ExcelWorkshops';

// The older template's helpers. The current game doesn't fill the stores that they read.

const items = () => features.templateHub.items;
const hero = () => features.templateHub.hero;
const currentScheme = () => hero()?.getEquipmentSlotMap(hero()!.getGemstoneScheme());

export class HubForwards {
  // Nothing calls the members below

  readonly getTotalMergerGemstone = getTotalMergerGemstone;

  setGemstoneIsLock(uid: number, isLocked: boolean): void {
    items()?.setGemstoneIsLock(uid, isLocked);
  }

  getGemstoneIsLock(uid: number): boolean | undefined {
    return items()?.getGemstoneIsLock(uid);
  }

  getGemstoneIsUse(uid: number): boolean | undefined {
    return items()?.getGemstoneIsUse(uid);
  }

  updateItem(item: unknown): void {
    items()?.updateItem(item);
  }

  /** Returns the socket that holds the gem, or -1. */
  getGemstoneMosaicPos(slot: number, gemId: number): number {
    return currentScheme()?.get(slot)?.indexOf(gemId) ?? -1;
  }

  getCurSchemeAttrs(): number[] {
    return [...(currentScheme()?.values() ?? [])].flat().filter((gemId) => gemId > 0);
  }

  setEquipmentLevelChangeInfo(): void {
    hero()?.setEquipmentLevelChangeInfo();
  }

  updateEquipmentLevelChangeInfo(): void {
    hero()?.updateEquipmentLevelChangeInfo();
  }

  getEquipmentLevelChangeInfo(): unknown {
    return hero()?.getEquipmentLevelChangeInfo();
  }

  getEquipmentLevel(slot: number): number | undefined {
    return hero()?.getEquipmentLevel(slot);
  }

  getHeroMaxExp(_level: number): number {
    return 1;
  }

  /** Merges rewards of the same type and id, in the order of their first occurrence. */
  removeItemRepeat(rewards: readonly { type: number; id: number; num: number }[]): SPackShowItem[] {
    const merged = new Map<string, SPackShowItem>();
    for (const { type, id, num } of rewards) {
      const key = `${type}_${id}`;
      const item = merged.get(key) ?? new SPackShowItem().parsingData([type, id, 0, 0]);
      item.num += num;
      merged.set(key, item);
    }
    return [...merged.values()];
  }

  /** Returns the level at which a workshop stores this many products. */
  getWorkshopTips(count: number, type: EWorkshopType): number | undefined {
    const data = ExcelWorkshops.Inst.getWorkshopData();
    const levels = type === EWorkshopType.GOLD ? data?.goldData : data?.stoneData;
    return [...(levels?.values() ?? [])].find(({ saveCount }) => saveCount === count)?.level;
  }
}
