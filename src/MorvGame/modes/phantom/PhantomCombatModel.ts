/*
 * Holds the data of one phantom battle. The record for the server refers to the same `bossData`
 * object that the battle updates, so each sending has the current harm without any copying.
 */
import { BossCombatModel } from '#game/modes/boss/BossCombatModel';
import type { PhantomProgress } from '#main/net/requests/phantomRequests';
import { ExcelMPhantomMonster } from '#main/tables/phantom/ExcelMPhantomMonster';
import type { MPhantomMonster } from '#main/tables/phantom/MPhantomMonster';
import { MConfigKeys } from '#main/tables/settings/MConfigKeys';

export class PhantomCombatModel extends BossCombatModel {
  /** The record that is sent to the server. */
  readonly phantomCombatData: PhantomProgress = { monsterId: '', uid: '', phatomData: this.bossData };
  protected readonly durationSetting = MConfigKeys.Phatom_Last;

  constructor(attack: number) {
    super(attack);
    this.combatMode = 'phantom';
  }

  override getBoss(): MPhantomMonster | undefined {
    // Finds nothing until `StatePhantomBattle` has filled in the monster's id.
    return ExcelMPhantomMonster.Inst.getDataById(this.phantomCombatData.monsterId);
  }

  override addBossHarm(damage: number): void {
    // Rounds down hit by hit: two hits of 10.7 add 20, not 21.
    this.bossData.maxHarm += Math.floor(damage);
  }
}
