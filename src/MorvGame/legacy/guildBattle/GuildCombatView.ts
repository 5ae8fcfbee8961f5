import { CombatView } from '#game/battle/CombatView';
import { GuildCombatCtrl } from '#game/legacy/guildBattle/GuildCombatCtrl';

export class GuildCombatView extends CombatView {
  protected getCtrl(): GuildCombatCtrl {
    return new GuildCombatCtrl();
  }
}
