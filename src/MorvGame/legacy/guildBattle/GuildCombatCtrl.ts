/*
 * Runs a battle with the guild's system in place of another mode's.
 */
import { CombatCtrl } from '#game/battle/CombatCtrl';
import { GuildCombatSystem } from '#game/legacy/guildBattle/GuildCombatSystem';

export class GuildCombatCtrl extends CombatCtrl {
  protected createSystem(): GuildCombatSystem {
    return new GuildCombatSystem(this, this.model);
  }
}
