/*
 * Adapts the common battle flow to guild battles: its own enemy waves, card picks at the start,
 * and a direct exit after victory or defeat.
 */
import { CombatState } from '#game/battle/CombatConst';
import { CombatSystem } from '#game/battle/CombatSystem';
import { openCardSeries } from '#game/battle/cards/series/PhantomCardSelectView';
import { GuildEnemySystem } from '#game/legacy/guildBattle/GuildEnemySystem';
import { Core } from '#main/core/Core';

const OPENING_PICKS = 10;

/** Runs a guild battle, which begins with a series of card picks. */
export class GuildCombatSystem extends CombatSystem {
  override gameSuccess(): void {
    super.gameSuccess();
    this.leave();
  }

  override gameFailed(): void {
    super.gameFailed();
    this._model.combatData.hpRate = 0;
    this.leave();
  }

  protected override doPrepareBattleScenes(): void {
    // Set before the common preparation, so that this runs with the guild's waves in place.
    this.enemySystem = new GuildEnemySystem(this._model);
    super.doPrepareBattleScenes();
  }

  protected doOtherThings(): void {
    // Starting in this state is what leads to the card picks.
    this._state = CombatState.GuildTenCardSelect;
    this._model.initAfterSystemRun();
  }

  protected override doGuildTenCardSelect(): void {
    // The battle stands still during the picks; `selectComplete` sends the message that resumes
    // it.
    this.playPause();
    openCardSeries({
      maxSelectCount: OPENING_PICKS,
      selectComplete: () => Core.message.dispatchEvent('GameResume'),
    });
  }

  /** The result isn't reported and has no end screen. */
  private leave(): void {
    this.clearStorage();
    Core.message.dispatchEvent('LeavingTheBattle');
  }
}
