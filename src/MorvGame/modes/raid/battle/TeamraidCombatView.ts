/*
 * Gives the shared battle view the controller that is made for raids.
 */
import { CombatView } from '#game/battle/CombatView';
import { TeamraidCombatCtrl } from '#game/modes/raid/battle/TeamraidCombatCtrl';

export class TeamraidCombatView extends CombatView {
  protected getCtrl(): TeamraidCombatCtrl {
    return new TeamraidCombatCtrl();
  }
}
