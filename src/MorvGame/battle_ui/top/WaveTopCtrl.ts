/*
 * Feeds the top bar of a wave battle from battle events and slides it in and out. The constructor
 * subscribes at once, but the handlers use `_view` and `_model`, so both must be set before the
 * first event arrives. Level and countdown events meet in `showWave`, which works out the wave to
 * display from the state they leave behind. The reward list and the countdown are optional parts,
 * handed in by the view and released with it.
 */
import { tween } from '#engine/motion/Tween';
import { Combat } from '#game/battle/Combat';
import type { CombatModel } from '#game/battle/CombatModel';
import { FloatingDigitalSystem } from '#game/battle/effects/FloatingDigitalSystem';
import type { BattleProgress } from '#game/battle/events';
import type { CountdownView } from '#game/battle_ui/enemies/CountdownView';
import { SLIDE_SECONDS, TOP_WAY } from '#game/battle_ui/slide';
import type { RewardListCtrl } from '#game/battle_ui/top/RewardListCtrl';
import { TopBarCtrl } from '#game/battle_ui/top/TopBarCtrl';
import type { WaveTopView } from '#game/battle_ui/top/WaveTopView';
import { Core } from '#main/core/Core';
import { GameSpeed } from '#main/core/time/GameSpeed';
import { TipsMgr } from '#main/ui/notices/TipsMgr';

/** The top bar of a battle against waves: its level, experience, rewards and the time to the next wave. */
export abstract class WaveTopCtrl extends TopBarCtrl<WaveTopView> {
  private _countdownView: CountdownView | undefined;
  private _rewardListCtrl: RewardListCtrl | undefined;
  private _level = 1;
  private maxLevel = 0;
  private isCountingDown = false;
  private isDestroyed = false;

  constructor(private readonly levelUpEvent: 'CPlayerLevelUp' | 'CPlayerLevelUpTeamraid') {
    super();
    // Called here and not in the parent's constructor, because `subscribe` needs `levelUpEvent`,
    // which is assigned only after `super()` returns.
    this.registerEvent();
  }

  abstract btnRewardClick(): void;
  abstract showSecret(): void;
  abstract showDamage(): void;

  setRewardListCtrl(ctrl: RewardListCtrl): void {
    this._rewardListCtrl = ctrl;
  }

  setCountdownView(view: CountdownView): void {
    this._countdownView = view;
  }

  override initUIData(model: CombatModel): void {
    super.initUIData(model);
    // The list gets the model only if it is attached by now, so the view's `onLoad` has to come
    // first.
    this._rewardListCtrl?.initUIData(model);
  }

  viewOnStart(): void {
    this._view.setLevel(this._model.getCurrentLevelString());
  }

  override showUIInBegin(): void {
    tween(this._view).to(SLIDE_SECONDS, { drop: TOP_WAY }).start();
  }

  hideUIInEnd(): void {
    // Sets the speed directly, so the label on the speed button stays as it was.
    GameSpeed.Inst.setTimeScale(1);
    tween(this._view)
      .to(SLIDE_SECONDS, { drop: 0 })
      .call(() => this.doDestroy())
      .start();
  }

  override doDestroy(): void {
    if (this.isDestroyed) return;
    // Set before anything is destroyed: destroying the view triggers its `onDestroy`, which calls
    // this method again, and that inner call must return.
    this.isDestroyed = true;
    this._countdownView?.doDestroy();
    this._countdownView = undefined;
    this._rewardListCtrl?.doDestroy();
    this._rewardListCtrl = undefined;
    this._view.doDestroy();
    super.doDestroy();
  }

  toggleFloatingText(): void {
    const numbers = FloatingDigitalSystem.Inst;
    // The tip is chosen from the old state, so it has to be picked before the flag flips: numbers
    // that are shown give `closeTX`.
    TipsMgr.show(numbers.showWord ? 'closeTX' : 'openTX');
    numbers.showWord = !numbers.showWord;
    this._view.showFloatingText(numbers.showWord);
  }

  /**
   * `how` picks the method of `Core.message`, so one list serves both ways and each handler is
   * removed with the same arguments it was added with.
   */
  protected subscribe(how: 'on' | 'off'): void {
    Core.message[how]('SendingTroopsCountdown', this.onSendingTroopsCountdown, this);
    Core.message[how](this.levelUpEvent, this.onCPlayerLevelUpEvent, this);
    Core.message[how]('CPlayerExpChanged', this.onCPlayerExpChangedEvent, this);
    Core.message[how]('LevelRewardChanged', this.onLevelRewardChangedEvent, this);
  }

  protected onCPlayerLevelUpEvent(_event: string, { level, maxLevel, exp, totalExp }: BattleProgress): void {
    // Compared before `_level` is overwritten. As `_level` starts at 1, an event for level 1
    // refreshes the rewards without a flight.
    const isNewLevel = level !== this._level;
    this._level = level;
    this.maxLevel = maxLevel;
    this.showWave();
    this._view.updateBattleExp(exp, totalExp);
    this._view.setLevel(this._model.getCurrentLevelString());
    this._rewardListCtrl?.refreshRewardList(isNewLevel);
  }

  private onSendingTroopsCountdown(_event: string, [kind, seconds]: readonly [number, number]): void {
    this._countdownView?.showSendingTroopsCountdown(kind, seconds);
    // Later ticks of a running countdown change only the countdown view. A `kind` of 0 gets past
    // this line, ends the countdown and redraws the wave.
    if (kind && this.isCountingDown) return;
    this.isCountingDown = !!kind;
    this.showWave();
  }

  /**
   * Enemies that rise again count twice, so the level may be ahead of the waves. During a countdown the current wave is
   * the one that is yet to come.
   */
  private showWave(): void {
    // With level 6 and `currWave` 5, the bar shows min(6, 4) = 4 during a countdown and min(6, 5)
    // = 5 once it ends.
    const latestWave = Combat.enemySystem.currWave - Number(this.isCountingDown);
    this._view.updateBattleLevel(Math.min(this._level, latestWave), this.maxLevel);
  }

  private onCPlayerExpChangedEvent(_event: string, { exp, totalExp }: BattleProgress): void {
    this._view.updateBattleExp(exp, totalExp);
  }

  private onLevelRewardChangedEvent(_event: string, model: CombatModel): void {
    this._rewardListCtrl?.updateRewards(model);
  }
}
