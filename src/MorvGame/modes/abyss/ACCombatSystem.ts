/*
 * Leads a layer through its opening as a chain of states: affixes, monster list, affix cards,
 * skill list, card picks and then the fight. A step that waits for a screen rests in `Normal`
 * until the screen's event or call moves the chain on. Stored flags let a resumed run skip what is
 * done. A beaten layer comes back through `abyssChallengeGotoNextLayer`, which prepares the next
 * one and enters the chain at the monster list, while a failed run is settled.
 */
import { Combat } from '#game/battle/Combat';
import { CombatState } from '#game/battle/CombatConst';
import type { CombatCtrl } from '#game/battle/CombatCtrl';
import { CombatSystem } from '#game/battle/CombatSystem';
import { FloatingDigitalSystem } from '#game/battle/effects/FloatingDigitalSystem';
import type { ACCombatModel } from '#game/modes/abyss/ACCombatModel';
import { ACEnemySystem } from '#game/modes/abyss/ACEnemySystem';
import { isRunDecided, settleRun } from '#game/modes/abyss/settleRun';
import { Core } from '#main/core/Core';
import { ExcelMAbyssLevels } from '#main/tables/abyss/ExcelMAbyssLevels';
import { systemConfigs } from '#main/tables/initConfig';

const DEFAULT_LAYERS_WITH_PICKS = 4;
const DEFAULT_FIRST_PICKS = 5;
const DEFAULT_LATER_PICKS = 2;

/**
 * Runs the abyss. Each layer opens with its monsters, its affixes and, early in the run, card picks. Where the
 * opening stands is kept in storage alone, so a resumed run reads what a continued one does.
 */
export class ACCombatSystem extends CombatSystem<ACCombatModel> {
  /** The battle was paused for a new layer. */
  private _inPaused = false;
  /** The current layer is being fought. */
  private _inBattle = false;

  constructor(ctrl: CombatCtrl, model: ACCombatModel) {
    super(ctrl, model);
    if (!model.reopen) {
      // Counts the openings that still offer picks. With 4, the first four layers have them and
      // the fifth goes straight to the fight. A reopened battle keeps its stored count.
      Core.storage.set('CombatCSTC', systemConfigs.Abyss_Skill_Select_Add || DEFAULT_LAYERS_WITH_PICKS);
      storePicks(systemConfigs.Abyss_Skill_Select_Start || DEFAULT_FIRST_PICKS);
    }
    Core.message.on('AffixCardShowViewClosed', this.onAffixCardShowViewClosed, this);
  }

  /** A pause screen that opens as a layer ends must neither interrupt the next one's opening nor skip it. */
  override playPause(): void {
    if (this._inBattle) super.playPause();
  }

  override playResume(): void {
    if (this._inBattle) super.playResume();
  }

  override abyssChallengeCardSelectCompleted(): void {
    // A screen that closes after the end of the game must not start another fight.
    if (this.isGameEnd()) return;
    const { storage } = Core;
    storage.set('CombatCSTC', Math.max(0, storage.getNumber('CombatCSTC') - 1));
    storage.set('CombatACLayer', this._model.currLayer);
    // From here a resume skips the opening. The affix flag goes back to 0 so that the next layer
    // shows its cards again.
    storage.set('CombatInBattle', 1);
    storage.set('CombatAffixShow', 0);
    this.hideOpening();
    // Only a layer entered through `abyssChallengeGotoNextLayer` starts its troops here.
    if (this._inPaused) this.enemySystem.startSendingTroops();
    this._inPaused = false;
    this.beginFight();
  }

  override abyssChallengeGotoNextLayer(): void {
    if (this.isGameEnd()) return;
    const model = this._model;
    // Has to come before `_inBattle` is cleared, since `playPause` does nothing outside a fight.
    this.playPause();
    FloatingDigitalSystem.Inst.clear();
    this._inPaused = true;
    this._inBattle = false;
    Core.storage.set('CombatInBattle', 0);
    model.currLayerIncrease();
    const enemies = ExcelMAbyssLevels.Inst.getThreeEnemies();
    model.setEnemies(enemies);
    Core.storage.set('CombatACEnemies', enemies.join(','));
    // Reads the grades by completed layers, so the count has to be raised first.
    model.updateBuffs();
    storePicks(systemConfigs.Abyss_Skill_Select_Every_New || DEFAULT_LATER_PICKS);
    Core.storage.set('CombatSNL', true);
    // The affixes last for the whole run, so a later layer skips their selection.
    this._state = CombatState.AbyssChallengeEnemyShow;
  }

  override gameFailed(isRetreat = false): void {
    super.gameFailed(isRetreat);
    Combat.affixCardShowCtrl.hideUI();
    this.hideOpening();
    settleRun(this._model);
  }

  override gameSuccess(): void {
    super.gameSuccess();
    this.clearStorage();
  }

  override gameEnd(): void {
    super.gameEnd();
    // Matches the constructor's `on`, so that a finished battle no longer reacts to the cards.
    Core.message.off('AffixCardShowViewClosed', this.onAffixCardShowViewClosed, this);
  }

  protected override doPrepareBattleScenes(): void {
    this.enemySystem = new ACEnemySystem(this._model);
    super.doPrepareBattleScenes();
  }

  protected doOtherThings(): void {
    this._state = CombatState.AbyssChallengeAffixSelect;
    // Asks the enemy system for the layer's size, so `doPrepareBattleScenes` has to have created
    // it.
    this._model.initAfterSystemRun();
    Core.storage.remove('CombatStarting');
    if (isRunDecided(this._model)) Core.message.dispatchEvent('GameFailed');
  }

  protected override doAbyssChallengeAffixSelect(): void {
    this._state = CombatState.AbyssChallengeEnemyShow;
    Combat.enemyAffixCtrl.setBuffs(this._model.buffs);
  }

  protected override doAbyssChallengeEnemyShow(): void {
    // A resume in the middle of a fight shows no opening.
    if (Core.storage.getNumber('CombatInBattle') === 1) {
      this.beginFight();
      return;
    }
    this._state = CombatState.AbyssChallengeAffixShow;
    Combat.enemyListCtrl.setEnemies(this._model.enemies);
  }

  protected override doAbyssChallengeAffixShow(): void {
    const isSeen = Core.storage.getNumber('CombatAffixShow') === 1;
    // Unseen cards leave the state at `Normal`, and `onAffixCardShowViewClosed` goes on from
    // there.
    this._state = isSeen ? CombatState.AbyssChallengeSkillShow : CombatState.Normal;
    if (!isSeen) Combat.affixCardShowCtrl.setBuffs(this._model.buffs);
  }

  protected override doAbyssChallengeSkillShow(): void {
    // With no openings left that offer picks, the layer begins at once.
    if (Core.storage.getNumber('CombatCSTC') <= 0) {
      this.abyssChallengeCardSelectCompleted();
      return;
    }
    this._state = CombatState.AbyssChallengeCardSelect;
    Combat.bgMask.active = true;
    Combat.skillListCtrl.showUI();
  }

  protected override doAbyssChallengeCardSelect(): void {
    const { storage } = Core;
    const pick = Combat.abyssCardSelectCtrl;
    this._state = CombatState.Normal;
    // The total and the turns left are stored apart, so a resumed pick can continue with, say, 2
    // of 5.
    pick.setTotalCardSelectCount(storage.getNumber('CombatTCSC'), storage.getNumber('CombatCTCSC'));
    pick.showUI();
  }

  private onAffixCardShowViewClosed(): void {
    Core.storage.set('CombatAffixShow', 1);
    this._state = CombatState.AbyssChallengeSkillShow;
  }

  private beginFight(): void {
    // Set first, because `playResume` does nothing while this is false.
    this._inBattle = true;
    this.playResume();
  }

  private hideOpening(): void {
    Combat.abyssCardSelectCtrl.hideUI(false);
    Combat.skillListCtrl.hideUI(false);
    Combat.enemyListCtrl.hideUI(false);
  }
}

/** Stores the turns of the coming pick, all of them left. */
function storePicks(turns: number): void {
  Core.storage.set('CombatTCSC', turns);
  Core.storage.set('CombatCTCSC', turns);
}
