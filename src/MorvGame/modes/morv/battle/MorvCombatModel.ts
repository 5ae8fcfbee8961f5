/*
 * Holds what a Morv battle needs to know about its season. Entering the season stores the boss,
 * the player's record and the buffs; getBoss and the reports to the server then read them from
 * here.
 */
import { BossCombatModel } from '#game/modes/boss/BossCombatModel';
import { limitRankingTypeConfig, limitRankMonsterConfig } from '#main/tables/initConfig';
import { MConfigKeys } from '#main/tables/settings/MConfigKeys';
import type { ConfigRow } from '#main/tables/store/ConfigRow';

export class MorvCombatModel extends BossCombatModel {
  readonly morvCombatData = { monsterId: '', uid: '', morvData: this.bossData };
  /** Ids of the boss's buffs. */
  bossBuffs: readonly string[] = [];
  protected readonly durationSetting = MConfigKeys.LimitRanking_End;

  constructor(attack: number) {
    super(attack);
    this.combatMode = 'morv';
  }

  /** The battle keeps this boss and this record, even if the season ends meanwhile. */
  enterSeason(type: number, uid: string): void {
    // A type without a row gives no buffs instead of throwing.
    const { monster = '', buff = [] } = limitRankingTypeConfig.GetConfig(type) ?? {};
    Object.assign(this.morvCombatData, { monsterId: monster, uid });
    this.bossBuffs = buff;
  }

  /**
   * Returns undefined if the table lacks the boss; MorvEnemySystem then dispatches GameFailed
   * instead of sending one.
   */
  override getBoss(): ConfigRow<'LimitRankingMonster'> | undefined {
    return limitRankMonsterConfig.GetConfig(this.morvCombatData.monsterId);
  }
}
