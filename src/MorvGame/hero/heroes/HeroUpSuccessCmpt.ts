/*
 * Turns the hero notice into a level-up message by merging the slot's level into the hero and
 * replacing the description.
 */
import { HeroNoticeCmpt } from '#game/hero/heroes/HeroNoticeCmpt';
import type { HeroSlotRecord } from '#main/player/records';

/** Announces the new level of a hero's slot. */
export class HeroUpSuccessCmpt extends HeroNoticeCmpt {
  declare _params: { heroInfo: HeroSlotRecord; old_level: number };

  override start(): void {
    const { heroInfo: slot, old_level } = this._params;
    this.showHero({ ...slot.heroInfo, level: slot.level });
    // Has to follow showHero, which writes the hero's own description into the same label.
    this.desc.string = `Lv.${old_level} → Lv.${slot.level}`;
  }
}
