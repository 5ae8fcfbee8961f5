/*
 * Handles taps on the top bar's buttons, picks the game speed and moves the main task on at a
 * level-up. Each tap handler here does nothing while the wall guide runs. Speeds come from
 * `startingSpeed` and `nextSpeed`, both fed with `speedRights`, and go through the inherited
 * `setSpeed`, which changes the game and the button's label together. A level-up first updates the
 * bar through the parent class, then checks the task.
 */
import { Combat } from '#game/battle/Combat';
import type { CombatModel } from '#game/battle/CombatModel';
import { openSkillList } from '#game/battle/cards/list/SkillListView';
import type { BattleProgress } from '#game/battle/events';
import { openRewardScreen } from '#game/battle_ui/pause/CombatRewardView';
import { openStatistics, StatisticsType } from '#game/battle_ui/statistics/SkillDamageStatisticsView';
import { nextSpeed, type SpeedRights, startingSpeed } from '#game/battle_ui/top/gameSpeeds';
import { WaveTopCtrl } from '#game/battle_ui/top/WaveTopCtrl';
import { hasSpeedPrivilege } from '#game/shop/monthCards';
import { Core } from '#main/core/Core';
import { DebugSwitch } from '#main/core/config/DebugSwitch';
import { features } from '#main/core/features';
import { GameSpeed } from '#main/core/time/GameSpeed';
import { MainTask, SKILL_OF_MAIN_TASK } from '#main/net/contracts/tasks';
import { hasPassed } from '#main/player/progress/highestPassedLevel';
import { SPlayer } from '#main/player/SPlayer';
import { skillUnlockConfig } from '#main/tables/initConfig';
import { TipsMgr } from '#main/ui/notices/TipsMgr';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';

/** The top bar of the campaign and the abyss. It sets the starting speed in every mode, even while hidden. */
export class CombatUITopCtrl extends WaveTopCtrl {
  constructor() {
    super('CPlayerLevelUp');
  }

  override initUIData(model: CombatModel): void {
    // Must run first: it stores the model, whose level `speedRights` reads.
    super.initUIData(model);
    this.setSpeed(startingSpeed(this.speedRights));
  }

  override btnGamePause(): void {
    if (!isInGuide()) super.btnGamePause();
  }

  btnRewardClick(): void {
    if (isInGuide()) return;
    // The battle is paused before the reward screen opens over it.
    Core.message.dispatchEvent('GamePause');
    openRewardScreen(this._model);
  }

  /** Returns false if the tap led to the month card offer, or was ignored. */
  combatSpeedChanged(): boolean {
    if (isInGuide()) return false;
    const speed = nextSpeed(GameSpeed.Inst.timeScale, this.speedRights);
    // Without a next speed the month card is offered. If that offer isn't open to the player yet,
    // a tip appears instead and the result is true, as after a change of speed.
    if (speed) this.setSpeed(speed);
    else if (this.offerCardForSpeed()) return false;
    else TipsMgr.show('tqkq');
    return true;
  }

  showSecret(): void {
    if (isInGuide()) return;
    Combat.combatSystem.playPause();
    openSkillList();
  }

  /**
   * Unlike the rewards and the skill list, this doesn't pause the battle, as the live table
   * follows it.
   */
  showDamage(): void {
    if (!isInGuide()) openStatistics(StatisticsType.Live);
  }

  /** A developer's shortcut. */
  forceCardPick(): void {
    if (!DebugSwitch.isForceCardRefresh || isInGuide()) return;
    Combat.combatSystem.playPause();
    Combat.uiRootCtrl.showCardSelectUI();
  }

  protected override onCPlayerLevelUpEvent(event: string, progress: BattleProgress): void {
    super.onCPlayerLevelUpEvent(event, progress);
    advanceMainTask();
  }

  /**
   * Worked out anew at each read, not stored, so every tap on the speed button asks for the rights
   * again.
   */
  private get speedRights(): SpeedRights {
    const isReplay = hasPassed(this._model.level);
    return { hasMonthCard: hasSpeedPrivilege(), isReplay };
  }
}

function isInGuide(): boolean {
  return UIMgrCmpt.Instance.inWallGuide;
}

/** The player's new level may have unlocked the skill that the main task waits for. */
function advanceMainTask(): void {
  const unlock = skillUnlockConfig.GetUnlockLevelConfig(SPlayer.Inst.level.value);
  // Without a config for this level the text is "undefined", which doesn't equal a missing map
  // entry, so no task is found.
  const skill = String(unlock?.unlockSkills);
  const task = Object.values(MainTask).find((type) => SKILL_OF_MAIN_TASK[type] === skill);
  if (task) features.mainTasks.setMainTaskDate(task, 1);
}
