import type { CombatModel } from '#game/battle/CombatModel';
import { openPauseScreen } from '#game/battle_ui/pause/CombatPauseView';
import type { TopBarView } from '#game/battle_ui/top/TopBarView';
import { ShopManager } from '#game/shop/ShopManager';
import { Core } from '#main/core/Core';
import { GameSpeed } from '#main/core/time/GameSpeed';
import { StringUtil } from '#main/core/util/StringUtil';
import { hasPassed } from '#main/player/progress/highestPassedLevel';
import { systemConfigs } from '#main/tables/initConfig';

/** What the top bars of all modes share: the clock, the game speed and the pause. */
export abstract class TopBarCtrl<View extends TopBarView = TopBarView> {
  protected _view: View;
  protected _model: CombatModel;
  /** The battle duration at the last timer refresh. */
  private _prevData = -1;

  abstract combatSpeedChanged(): void;

  protected abstract subscribe(how: 'on' | 'off'): void;

  get model(): CombatModel {
    return this._model;
  }

  setView(view: View): void {
    this._view = view;
  }

  initUIData(model: CombatModel): void {
    this._model = model;
    model.addBattleDurationListener(this.onBattleDurationChanged, this);
  }

  registerEvent(): void {
    this.subscribe('on');
  }

  unregisterEvent(): void {
    this.subscribe('off');
  }

  showUIInBegin(): void {}

  doDestroy(): void {
    this._model?.removeBattleDurationListener(this.onBattleDurationChanged, this);
    this.unregisterEvent();
  }

  btnGamePause(): void {
    Core.message.dispatchEvent('GamePause');
    openPauseScreen(this._model);
  }

  onBattleDurationChanged(_before: number, now: number): void {
    // Comparing whole seconds keeps the clock from drifting and skipping one.
    if (Math.floor(now) === Math.floor(this._prevData)) return;
    this._prevData = now;
    this._view.updateBattleDuration(StringUtil.convertTime2MS(now));
  }

  protected setSpeed(speed: number): void {
    GameSpeed.Inst.setTimeScale(speed);
    this._view.setGameSpeed(speed);
  }

  /** Pauses the battle for the month card's offer. Returns false if the player isn't offered it yet. */
  protected offerCardForSpeed(): boolean {
    if (!hasPassed(systemConfigs.Privileges_Unlocking)) return false;
    Core.message.dispatchEvent('GamePause');
    ShopManager.Instance.showMonthcardSpecial();
    return true;
  }
}
