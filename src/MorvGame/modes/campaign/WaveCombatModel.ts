/*
 * Turns kills into in-battle levels, and levels into card offers. Experience gathers until it
 * reaches the monster count of the wave that matches the level, then the level and `pipeCount`
 * rise together and the subclass offers a pick. Level and `pipeCount` are stored at each step for
 * a resume. `setReopen` has to come before `initAfterSystemRun`, which in turn needs an enemy
 * system that knows its number of waves.
 */
import { Combat } from '#game/battle/Combat';
import { CombatModel } from '#game/battle/CombatModel';
import { Core } from '#main/core/Core';
import { lang } from '#main/lang/Language';
import { textByKey } from '#main/lang/textByKey';
import type { ItemNumStruct } from '#main/tables/items/ItemNumStruct';

/** The progress of a battle in waves: each wave's worth of kills raises the in-battle level and earns a card. */
export abstract class WaveCombatModel extends CombatModel {
  protected abstract readonly levelUpEvent: 'CPlayerLevelUp' | 'CPlayerLevelUpTeamraid';

  constructor(
    private readonly _level: number,
    attack: number,
  ) {
    super(attack);
  }

  protected abstract offerPick(): void;

  override setReopen(reopen: boolean): void {
    super.setReopen(reopen);
    if (reopen) this._combatLevel = Core.storage.getNumber('CombatProgress', 1);
  }

  override initAfterSystemRun(): void {
    this._combatMaxLevel = Combat.enemySystem.totalWave;
    // Keeps a restored level within the waves: a stored 12 in a level of 10 waves becomes 10.
    this._combatLevel = Math.min(this._combatLevel, this._combatMaxLevel);
    this._combatMaxExp = Combat.enemySystem.getNumberOfMonstersCurrentWave(this._combatLevel);
    Core.message.dispatchEvent(this.levelUpEvent, this.progress);
  }

  override get level(): number {
    return this._level;
  }

  override get rewardsInNextLevel(): ItemNumStruct[] {
    return this.getAllReward();
  }

  override getCurrentLevelString(): string {
    return `${textByKey('level_number', this._level)}${lang.colon}`;
  }

  override addCombatExp(exp: number): void {
    // Kills after the end must not raise the level or offer another card.
    if (Combat.combatSystem.isGameEnd()) return;
    this._combatExp += exp;
    // At the highest level experience still grows, but earns no more cards.
    if (this._combatExp < this._combatMaxExp || this._combatLevel >= this._combatMaxLevel) {
      Core.message.dispatchEvent('CPlayerExpChanged', this.progress);
      return;
    }
    Core.storage.setSoon('CombatProgress', ++this._combatLevel);
    this.publishProgress();
    // The surplus counts towards the next level: with 10 needed, 9 + 3 leaves 2. One call raises
    // the level once at most.
    this._combatExp -= this._combatMaxExp;
    Combat.triggerSystem.oneWaveFinished();
    Core.storage.setSoon('CombatPipeCount', ++this.combatData.pipeCount);
    this.combatLevelUp();
    // Without it, those who have just died would come back and count towards the next level.
    Combat.enemySystem.recordEnemies();
  }

  override combatLevelUp(): void {
    // The level has already risen here, so this is the monster count of the next wave.
    this._combatMaxExp = Combat.enemySystem.getNumberOfMonstersCurrentWave(this._combatLevel);
    this.offerPick();
  }

  override onSelectOneCardEvent(): void {
    this.publishProgress();
  }

  private publishProgress(): void {
    Core.message.dispatchEvent(this.levelUpEvent, this.progress);
    Core.message.dispatchEvent('CPlayerExpChanged', this.progress);
  }
}
