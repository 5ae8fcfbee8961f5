import { tween } from '#engine/motion/Tween';
import { Combat } from '#game/battle/Combat';
import type { CombatModel } from '#game/battle/CombatModel';
import { SkillListView } from '#game/battle/cards/list/SkillListView';
import { FloatingDigitalSystem } from '#game/battle/effects/FloatingDigitalSystem';
import { hasSpeedPrivilege } from '#game/battle/shopLink';
import type { CountdownView } from '#game/battle_ui/enemies/CountdownView';
import { openPauseScreen } from '#game/battle_ui/pause/CombatPauseView';
import { openRewardScreen } from '#game/battle_ui/pause/CombatRewardView';
import { SLIDE_SECONDS, TOP_WAY } from '#game/battle_ui/slide';
import { openStatistics, StatisticsType } from '#game/battle_ui/statistics/SkillDamageStatisticsView';
import type { CombatUITopView } from '#game/battle_ui/top/CombatUITopView';
import { nextSpeed, type SpeedRights, startingSpeed } from '#game/battle_ui/top/gameSpeeds';
import type { RewardListCtrl } from '#game/battle_ui/top/RewardListCtrl';
import { Core } from '#main/core/Core';
import { DebugSwitch } from '#main/core/config/DebugSwitch';
import type { Messages } from '#main/core/events/MessageManager';
import { features } from '#main/core/features';
import { GameSpeed } from '#main/core/time/GameSpeed';
import { StringUtil } from '#main/core/util/StringUtil';
import { SPlayer } from '#main/player/SPlayer';
import { skillUnlockConfig, systemConfigs } from '#main/tables/initConfig';
import { TipsMgr } from '#main/ui/notices/TipsMgr';
import { UIID } from '#main/ui/UIID';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';

type Progress = Messages['CPlayerLevelUp'][0];

/** The main task that a level-up advances, by the skill that the player's level unlocked. */
const TASK_OF_SKILL: Readonly<Record<string, string>> = { 121: '3', 127: '4', 133: '5', 115: '31' };

/** The top bar of the campaign and the abyss. It owns the game speed in every mode, even while hidden. */
export class CombatUITopCtrl {
  private _view: CombatUITopView;
  private _model: CombatModel;
  private _countdownView: CountdownView | undefined;
  private _rewardListCtrl: RewardListCtrl | undefined;
  /** The battle duration at the last timer refresh. */
  private _prevData = -1;
  private _level = 1;
  private isDestroyed = false;

  constructor() {
    this.subscribe('on');
  }

  get model(): CombatModel {
    return this._model;
  }

  setView(view: CombatUITopView): void {
    this._view = view;
  }

  setRewardListCtrl(ctrl: RewardListCtrl): void {
    this._rewardListCtrl = ctrl;
  }

  setCountdownView(view: CountdownView): void {
    this._countdownView = view;
  }

  initUIData(model: CombatModel): void {
    this._model = model;
    model.addBattleDurationListener(this.onBattleDurationChanged, this);
    this.setSpeed(startingSpeed(this.speedRights));
    this._rewardListCtrl?.initUIData(model);
  }

  viewOnStart(): void {
    this._view.setLevel(this._model.getCurrentLevelString());
  }

  showUIInBegin(): void {
    tween(this._view).to(SLIDE_SECONDS, { drop: TOP_WAY }).start();
  }

  hideUIInEnd(): void {
    GameSpeed.Inst.setTimeScale(1);
    tween(this._view)
      .to(SLIDE_SECONDS, { drop: 0 })
      .call(() => this.doDestroy())
      .start();
  }

  doDestroy(): void {
    if (this.isDestroyed) return;
    this.isDestroyed = true;
    this._countdownView?.doDestroy();
    this._countdownView = undefined;
    this._rewardListCtrl?.doDestroy();
    this._rewardListCtrl = undefined;
    this._view.doDestroy();
    this._model?.removeBattleDurationListener(this.onBattleDurationChanged, this);
    this.subscribe('off');
  }

  // Buttons

  btnGamePause(): void {
    if (isInGuide()) return;
    Core.message.dispatchEvent('GamePause');
    openPauseScreen(this._model);
  }

  btnRewardClick(): void {
    if (isInGuide()) return;
    Core.message.dispatchEvent('GamePause');
    openRewardScreen(this._model);
  }

  /** Returns false if the tap led to the month card offer, or was ignored. */
  combatSpeedChanged(): boolean {
    if (isInGuide()) return false;
    const speed = nextSpeed(GameSpeed.Inst.timeScale, this.speedRights);
    if (speed) {
      this.setSpeed(speed);
    } else if (features.shop && SPlayer.Inst.hGlobal.max_level >= systemConfigs.Privileges_Unlocking) {
      Core.message.dispatchEvent('GamePause');
      features.shop.showMonthcardSpecial();
      return false;
    } else {
      TipsMgr.show('tqkq');
    }
    return true;
  }

  /** Lists the skills and cards taken. The list resumes the battle when it closes. */
  showSecret(): void {
    if (isInGuide()) return;
    Combat.combatSystem.playPause();
    const skills = Combat.skillSystem.getAllUseSkillAndCard();
    Core.gui.open(UIID.SelectedSkillList, null, {
      onAdded: (node) => node.addComponent(SkillListView).setOptions({ skills }),
    });
  }

  showDamage(): void {
    if (!isInGuide()) openStatistics(StatisticsType.Live);
  }

  toggleFloatingText(): void {
    const numbers = FloatingDigitalSystem.Inst;
    TipsMgr.show(numbers.showWord ? 'closeTX' : 'openTX');
    numbers.showWord = !numbers.showWord;
    this._view.showFloatingText(numbers.showWord);
  }

  /** A developer's shortcut. */
  forceCardPick(): void {
    if (!DebugSwitch.isForceCardRefresh || isInGuide()) return;
    Combat.combatSystem.playPause();
    Combat.uiRootCtrl.showCardSelectUI();
  }

  // Events

  private subscribe(how: 'on' | 'off'): void {
    Core.message[how]('SendingTroopsCountdown', this.onSendingTroopsCountdown, this);
    Core.message[how]('CPlayerLevelUp', this.onCPlayerLevelUpEvent, this);
    Core.message[how]('CPlayerExpChanged', this.onCPlayerExpChangedEvent, this);
    Core.message[how]('LevelRewardChanged', this.onLevelRewardChangedEvent, this);
  }

  private onSendingTroopsCountdown(_event: string, [kind, seconds]: readonly [number, number]): void {
    this._countdownView?.showSendingTroopsCountdown(kind, seconds);
  }

  private onCPlayerLevelUpEvent(_event: string, { level, maxLevel, exp, totalExp }: Progress): void {
    const isNewLevel = level !== this._level;
    this._level = level;
    this._view.updateBattleLevel(level, maxLevel);
    this._view.updateBattleExp(exp, totalExp);
    this._view.setLevel(this._model.getCurrentLevelString());
    this._rewardListCtrl?.refreshRewardList(isNewLevel);
    advanceMainTask();
  }

  private onCPlayerExpChangedEvent(_event: string, { exp, totalExp }: Progress): void {
    this._view.updateBattleExp(exp, totalExp);
  }

  private onLevelRewardChangedEvent(_event: string, model: CombatModel): void {
    this._rewardListCtrl?.updateRewards(model);
  }

  private onBattleDurationChanged(_before: number, now: number): void {
    // Comparing whole seconds keeps the clock from drifting and skipping one.
    if (Math.floor(now) === Math.floor(this._prevData)) return;
    this._prevData = now;
    this._view.updateBattleDuration(StringUtil.convertTime2MS(now));
  }

  private get speedRights(): SpeedRights {
    const isReplay = SPlayer.Inst.hGlobal.max_level >= this._model.level;
    return { hasMonthCard: hasSpeedPrivilege(), isReplay };
  }

  private setSpeed(speed: number): void {
    GameSpeed.Inst.setTimeScale(speed);
    this._view.setGameSpeed(speed);
  }
}

function isInGuide(): boolean {
  return UIMgrCmpt.Instance.inWallGuide;
}

function advanceMainTask(): void {
  const unlock = skillUnlockConfig.GetUnlockLevelConfig(SPlayer.Inst.level.value);
  const type = TASK_OF_SKILL[String(unlock?.unlockSkills)];
  if (type) Core.message.dispatchEvent('OnTaskMgrSetMainTaskDate', { type, count: 1 });
}
