import { Combat } from '#game/battle/Combat';
import { CombatState } from '#game/battle/CombatConst';
import { CombatSystem } from '#game/battle/CombatSystem';
import { offerCardsUnpaused, openOwedPrize, takeOwedPicks } from '#game/battle/owedPicks';
import { CombatType } from '#game/battle/states/battleModes';
import { PartnerMirror } from '#game/modes/raid/battle/PartnerMirror';
import { type RaidResult, RaidSettlement } from '#game/modes/raid/battle/RaidSettlement';
import { TeamraidEnemySystem } from '#game/modes/raid/battle/TeamraidEnemySystem';
import { teamSkills } from '#game/modes/raid/battle/teamSkills';
import type { BuffValues } from '#game/modes/raid/enemyRules';
import { TeamRaidMgr } from '#game/modes/raid/TeamRaidMgr';
import { Core } from '#main/core/Core';

const EXTRA_PICKS = 1017;
const GM_RESULT: RaidResult = { pipeCount: 20, hpRate: 100, killNum: 200 };

/** Runs one player's side of a raid. It never waits for a pick, since the partner's side goes on. */
export class TeamraidCombatSystem extends CombatSystem {
  declare enemySystem: TeamraidEnemySystem;
  readonly partnerMirror = new PartnerMirror(this);

  /** Casts the buff's team skill and returns the seconds to the next, if the buff has one. */
  castTeamSkill(buffId: string, values: BuffValues): number | undefined {
    const skill = teamSkills[buffId];
    if (!skill || this.isGameEnd()) return undefined;
    skill.cast(values);
    return skill.interval(values);
  }

  /** Surviving every wave counts as that, even if kills that a resume forgot left the last level-up out. */
  override gameSuccess(): void {
    super.gameSuccess();
    const { combatData } = this._model;
    combatData.pipeCount = this.enemySystem.totalWave;
    this.settle(combatData);
  }

  override gameFailed(isRetreat = false): void {
    super.gameFailed(isRetreat);
    const { combatData } = this._model;
    combatData.hpRate = 0;
    // A boss reports its death only once its frozen body has fallen.
    for (const enemy of this.enemySystem.enemies)
      if (enemy.isDead()) TeamRaidMgr.Instance.killBoss(enemy.model.bossIndex);
    this.settle({ pipeCount: combatData.pipeCount - 1, hpRate: 0, killNum: combatData.killNum });
  }

  /** Developer tool: ends the raid as won. */
  passByGM(): void {
    super.gameSuccess();
    for (const boss of [1, 2, 3]) TeamRaidMgr.Instance.killBoss(boss);
    this.settle(GM_RESULT);
  }

  protected override doPrepareBattleScenes(): void {
    this.enemySystem = new TeamraidEnemySystem(this._model);
    super.doPrepareBattleScenes();
  }

  protected doOtherThings(): void {
    const model = this._model;
    const raid = TeamRaidMgr.Instance;
    model.initAfterSystemRun();
    this._state = CombatState.InBattle;
    Core.storage.set('CombatLevel', this.level);
    Core.storage.set('CombatType', CombatType.TeamRaid);
    if (model.reopen) this.resume();
    else
      offerCardsUnpaused(Combat.triggerSystem.cardSelectBeforeGameStarts() + raid.getBuffType(EXTRA_PICKS));
    Core.storage.remove('CombatStarting');
  }

  private resume(): void {
    TeamRaidMgr.Instance.restoreKills();
    if (this._model.defensiveWallRemainingHP <= 0) {
      Core.message.dispatchEvent('GameFailed');
      return;
    }
    offerCardsUnpaused(takeOwedPicks());
    openOwedPrize();
  }

  private settle({ pipeCount, hpRate, killNum }: RaidResult): void {
    new RaidSettlement(this._model, { pipeCount, hpRate, killNum }).send();
  }
}
