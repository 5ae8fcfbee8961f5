import type { HEquipSystem } from '#main/player/equipment/HEquipSystem';
import type { GemSystem } from '#main/player/gems/GemSystem';
import type { ItemSystem } from '#main/player/items/ItemSystem';
import type { BackpackSystem } from '#main/player/older/BackpackSystem';
import type { CurrencyModel } from '#main/player/older/CurrencyModel';
import type { EquipSystem } from '#main/player/older/EquipSystem';
import type { HeroModel } from '#main/player/older/HeroModel';
import type { HeroSystem } from '#main/player/older/HeroSystem';
import type { PlayerCtrl } from '#main/player/PlayerCtrl';
import type { PlayerSystem } from '#main/player/PlayerSystem';
import type { SkillSystem } from '#main/player/skills/SkillSystem';

/** The main screen's controllers. The game declares them. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface MainScreen {}

/** Service locator for the player's systems and the main screen. Each one registers itself here. */
export class Morv {
  static playerSystem: PlayerSystem;
  static myself: PlayerCtrl;
  static heroSystem: HeroSystem;
  /** @deprecated Legacy and never populated. Use `hEquipSystem`. */
  static equipSystem: EquipSystem;
  static backpackSystem: BackpackSystem;
  static currency: CurrencyModel;
  static hEquipSystem: HEquipSystem;
  static gemSystem: GemSystem;
  static itemSystem: ItemSystem;
  static skillSystem: SkillSystem;
  /** Legacy hero; unset in the current game. */
  static hero: HeroModel | undefined;
  static bkgCtrl: MainScreen['background'];
  static mainUICtrl: MainScreen['ui'];
  /**
   * True once the player's level has been set this session. Battles then offer that level's new skills first.
   */
  static newLevel = false;

  // Nothing calls the members below

  static clearAll(): void {
    for (const name of Object.keys(Morv)) {
      if (name !== 'newLevel') Reflect.set(Morv, name, undefined);
    }
  }
}
