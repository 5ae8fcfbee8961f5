/*
 * Keeps the hero slots in step with the records in replies. The first record for a slot creates
 * its holder, and later ones write into that same holder, so references to its level and unlock
 * values stay valid. Slots that a reply omits stay as they are.
 */
import type { HeroRecord, HeroSlotRecord, Keyed } from '#main/player/records';
import { ValueEx } from '#main/player/ValueEx';

/** One hero slot. */
export class HHero {
  type: number;
  readonly level: ValueEx<number>;
  readonly unlock: ValueEx<boolean>;
  heroInfo: HeroSlotRecord['heroInfo'];

  constructor(record: HeroSlotRecord) {
    this.type = record.type;
    this.level = new ValueEx(record.level);
    this.unlock = new ValueEx(record.unlock);
    this.heroInfo = record.heroInfo;
  }

  updateData(record: HeroSlotRecord): void {
    this.type = record.type;
    this.level.setNewData(record.level);
    this.unlock.setNewData(record.unlock);
    this.heroInfo = record.heroInfo;
  }
}

/** The hero slots by their type. */
export class HHeroes {
  readonly heroes = new Map<number, HHero>();

  constructor(part?: { typeList?: Keyed<HeroSlotRecord> }) {
    this.updateData(part?.typeList);
  }

  /** Skips single heroes, which a reply lists under the same name and `HeroMgr` holds. */
  updateData(slots: Keyed<HeroSlotRecord | HeroRecord> = {}): void {
    for (const [key, record] of Object.entries(slots)) {
      // Only the presence of the key counts, so a slot whose `heroInfo` is null still passes.
      if (!('heroInfo' in record)) continue;
      const held = this.heroes.get(Number(key));
      if (held) held.updateData(record);
      else this.heroes.set(Number(key), new HHero(record));
    }
  }
}
