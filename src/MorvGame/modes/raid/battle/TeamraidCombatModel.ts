/*
 * Holds a raid's data on top of the shared wave model: the monster names are copied from the room
 * at construction, and rewards are looked up by level and `pipeCount`. Level-up picks are offered
 * one at a time without pausing the battle.
 */
import { Combat } from '#game/battle/Combat';
import { offerCardsUnpaused } from '#game/battle/owedPicks';
import { WaveCombatModel } from '#game/modes/campaign/WaveCombatModel';
import { TeamRaidMgr } from '#game/modes/raid/TeamRaidMgr';
import { teamRaidLevelsConfigs } from '#main/tables/initConfig';
import type { ItemNumStruct } from '#main/tables/items/ItemNumStruct';

/** A raid's progress. Its level is the difficulty. */
export class TeamraidCombatModel extends WaveCombatModel {
  protected readonly levelUpEvent = 'CPlayerLevelUpTeamraid';
  /** Kept here, because the room is cleared while the end screen is still up. */
  private readonly monsters: readonly string[];

  constructor(level: number, attack: number) {
    super(level, attack);
    this.combatMode = 'teamraid';
    const { monster1, monster2, monster3 } = TeamRaidMgr.Instance;
    // The names are the room's ids with a suffix, so 205 becomes "205_1".
    this.monsters = [monster1, monster2, monster3].map((id) => `${id}_1`);
  }

  override getAllReward(): ItemNumStruct[] {
    // Without an enemy system the count passed on is 0.
    return teamRaidLevelsConfigs.getAllReward(this.level, Combat.enemySystem ? this.combatData.pipeCount : 0);
  }

  override getMonsters(): readonly string[] {
    return this.monsters;
  }

  protected offerPick(): void {
    offerCardsUnpaused(1);
  }
}
