import type { CombatModel } from '#game/battle/CombatModel';
import { openSkillList } from '#game/battle/cards/list/SkillListView';
import { openPauseScreen } from '#game/battle_ui/pause/CombatPauseView';
import { openRewardScreen } from '#game/battle_ui/pause/CombatRewardView';
import { WaveTopCtrl } from '#game/battle_ui/top/WaveTopCtrl';
import { TipsMgr } from '#main/ui/notices/TipsMgr';

/** Both players of a raid fight at this speed. */
export const RAID_SPEED = 1.5;

/** The top bar of a team raid. None of its buttons pauses the battle. */
export class TeamraidUITopCtrl extends WaveTopCtrl {
  constructor() {
    super('CPlayerLevelUpTeamraid');
  }

  /** Replaces the starting speed that the campaign's hidden bar has just set. */
  override initUIData(model: CombatModel): void {
    super.initUIData(model);
    if (model.isTeamraid) this.setSpeed(RAID_SPEED);
  }

  override btnGamePause(): void {
    openPauseScreen(this._model, true);
  }

  btnRewardClick(): void {
    openRewardScreen(this._model, true);
  }

  combatSpeedChanged(): void {
    this.setSpeed(RAID_SPEED);
    TipsMgr.show('raid_speed');
  }

  showSecret(): void {
    openSkillList();
  }

  showDamage(): void {
    openSkillList();
  }
}
