import type { CombatAreaCtrl } from '#game/battle/area/CombatAreaCtrl';
import { Combat } from '#game/battle/Combat';
import type { CombatModel } from '#game/battle/CombatModel';
import type { CombatSystem } from '#game/battle/CombatSystem';
import type { CombatView } from '#game/battle/CombatView';
import { CardScreen } from '#game/battle/cards/CardScreen';
import type { CCardModel } from '#game/battle/cards/CCardModel';
import { FrameReport } from '#game/battle/FrameReport';
import type { CombatUICtrl } from '#game/battle_ui/CombatUICtrl';
import type { CombatMaskCtrl } from '#game/battle_ui/pause/CombatMaskCtrl';
import { Core } from '#main/core/Core';
import { EventMessage } from '#main/core/events/EventMessage';
import { isPanelOpen } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';
import { UIID } from '#main/ui/UIID';

/** The UI slides in on this frame of the battle. */
const REVEAL_FRAME = 3;

/** The player opens these over a running battle, and closing one resumes it. */
const PAUSE_SCREENS = [UIID.CombatPauseDialog, UIID.CombatRewardDialog];
const PAUSE_PANELS = [UIe.Prefab.monthCardPop, UIe.Prefab.monthCardPop1, UIe.Prefab.CombatSkillList];

/** Connects a battle's UI, battlefield and mask to its battle system. A mode supplies that system. */
export abstract class CombatCtrl<Model extends CombatModel = CombatModel> {
  uiCtrl: CombatUICtrl;
  areaCtrl: CombatAreaCtrl;
  private _view: CombatView | undefined;
  private _combatMaskCtrl: CombatMaskCtrl;
  private _combatSys: CombatSystem;
  private framesToReveal = 0;
  private readonly frameReport = new FrameReport();

  constructor() {
    Combat.combatCtrl = this;
    this.registerEvent();
  }

  protected abstract createSystem(): CombatSystem;

  registerEvent(): void {
    this.subscribe('on');
  }

  unregisterEvent(): void {
    this.subscribe('off');
  }

  init(): void {
    this._combatSys = this.createSystem();
  }

  /** Whether a screen is open whose closing resumes the battle. */
  get isHeld(): boolean {
    return PAUSE_SCREENS.some((id) => Core.gui.has(id)) || PAUSE_PANELS.some(isPanelOpen);
  }

  /** The mode's battle state has put its own model there. */
  get model(): Model {
    return Combat.model as Model;
  }

  setView(view: CombatView): void {
    this._view = view;
  }

  setCombatUICtrl(ctrl: CombatUICtrl): void {
    this.uiCtrl = ctrl;
    Combat.uiRootCtrl = ctrl;
  }

  setCombatAreaCtrl(ctrl: CombatAreaCtrl): void {
    this.areaCtrl = ctrl;
    Combat.areaCtrl = ctrl;
  }

  setCombatMaskCtrl(ctrl: CombatMaskCtrl): void {
    this._combatMaskCtrl = ctrl;
  }

  viewOnLoaded(): void {
    this.uiCtrl.initUIData(this.model);
    this.areaCtrl.initUIData(this.model);
  }

  viewOnStart(): void {
    this.framesToReveal = REVEAL_FRAME;
    this._combatSys.combatStart();
  }

  doUpdate(dt: number): void {
    if (--this.framesToReveal === 0) this.uiCtrl.showUI();
    this._combatSys.doUpdate(dt);
    this.frameReport.countFrame(dt);
  }

  prepareToLeaveTheBattleScene(): void {
    this.uiCtrl.hideUI();
    this._combatSys.gameEnd();
    this.areaCtrl.gameEnd();
    this._combatMaskCtrl.gameEnd();
    this.unregisterEvent();
  }

  removeFromParent(): void {
    this._view?.doDestroy();
    this._view = undefined;
    Combat.clearAll();
  }

  private subscribe(action: 'on' | 'off'): void {
    Core.message[action]('GameFailed', this.onGameFailed, this);
    Core.message[action]('GameSuccess', this.onGameSuccess, this);
    Core.message[action]('Retreat', this.onGameFailed, this);
    Core.message[action]('SelectOneCard', this.onSelectOneCard, this);
    Core.message[action]('GamePause', this.onGamePause, this);
    Core.message[action]('GameResume', this.onGameResume, this);
    Core.message[action]('Protocol_10022', this.onLevelUpPush, this);
    Core.message[action](EventMessage.GAME_EXIT, this.onHidden, this);
  }

  /** Only the first result of a battle counts. */
  private onGameFailed(event: 'GameFailed' | 'Retreat'): void {
    if (this._combatSys.isGameEnd()) return;
    this._combatMaskCtrl.show(true);
    this._combatSys.gameFailed(event === 'Retreat');
  }

  private onGameSuccess(): void {
    if (this._combatSys.isGameEnd()) return;
    this._combatMaskCtrl.show(true);
    this._combatSys.gameSuccess();
  }

  private onSelectOneCard(_event: string, card: CCardModel): void {
    if (!this._combatSys.isGameEnd()) this._combatSys.addOneSelectedCard(card);
  }

  private onGamePause(_event: string, withoutMask?: boolean): void {
    if (!this._combatSys.isUnderway) return;
    if (!withoutMask) this._combatMaskCtrl.show(true);
    this._combatSys.playPause();
  }

  private onGameResume(): void {
    // A second finger can open a skill's list on top of a pause screen.
    if (this._combatSys.isGameEnd() || this.isHeld) return;
    this._combatMaskCtrl.show(false);
    // A touch that began before a card screen opened can still end in a pause screen or a drag.
    if (CardScreen.isAnyWaiting) return;
    this._combatSys.playResume();
    this.uiCtrl.showCardSelectUI2();
  }

  private onLevelUpPush(): void {
    Core.message.dispatchEvent('LevelRewardChanged', this.model);
  }

  /** A hidden page may never come back, and the periodic records are up to 10 s old. */
  private onHidden(): void {
    const { isUnderway, enemySystem } = this._combatSys;
    if (isUnderway) enemySystem.recordEnemies();
  }
}
