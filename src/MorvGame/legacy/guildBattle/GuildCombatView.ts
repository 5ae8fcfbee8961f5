import { CombatView } from '#game/battle/CombatView';
import { GuildCombatCtrl } from '#game/legacy/guildBattle/GuildCombatCtrl';

export class GuildCombatView extends CombatView {
  /** The campaign's bar follows the waves. The mode's own waits for a boss, which never comes. */
  override onLoad(): void {
    super.onLoad();
    this.node.find('GuildUITop')!.active = false;
    this.node.find('CombatUITop')!.active = true;
  }

  protected getCtrl(): GuildCombatCtrl {
    return new GuildCombatCtrl();
  }
}
