/*
 * Builds a boss from a `LimitRankingMonster` row. `initPhantomMonster` in the base class asks
 * `rowsOf` for look and attributes, and `setPhantomBuff` asks `affixesOf` for each buff.
 */
import type { MonsterStats } from '#game/battle/enemies/CEnemyModel';
import { BossEnemyModel } from '#game/modes/boss/BossEnemyModel';
import { limitRankBuffConfig } from '#main/tables/initConfig';
import { ExcelMMonster } from '#main/tables/monsters/ExcelMMonster';
import { ExcelMMonsterAttributes } from '#main/tables/monsters/ExcelMMonsterAttributes';
import { MMonsterDebuffExcelData } from '#main/tables/monsters/MMonsterDebuffExcelData';
import type { ConfigRow } from '#main/tables/store/ConfigRow';

type MorvMonster = ConfigRow<'LimitRankingMonster'>;

export class CMorvEnemyModel extends BossEnemyModel<MorvMonster> {
  getBuffById(id: string): ConfigRow<'LimitRankingBuff'> | undefined {
    return limitRankBuffConfig.GetConfig(id);
  }

  /** A boss that isn't a monster of the campaign carries its attributes itself, and borrows a monster's look. */
  protected rowsOf(record: MorvMonster) {
    // Look and attributes fall back separately, so a row may use a campaign monster's look with
    // its own numbers. Without any look, the boss isn't set up.
    const id = Number(record._id);
    const monsters = ExcelMMonster.Inst;
    return {
      monster: monsters.getDataByListIdAndMap(id, 1) ?? monsters.getDataByListIdAndMap(record.monsterid, 1),
      stats: ExcelMMonsterAttributes.Inst.getDataById(id) ?? ownStats(record),
    };
  }

  protected affixesOf(buffId: string) {
    const row = this.getBuffById(buffId);
    return row && MMonsterDebuffExcelData.parseList(row.buff);
  }
}

function ownStats(record: MorvMonster): MonsterStats {
  const debuffs = MMonsterDebuffExcelData.parseList(record.debuffs ?? []);
  // Later keys win: the parsed `debuffs` replace the row's raw list, and an `_id` of '12' gives
  // the number 12.
  return { ...record, id: Number(record._id), exp: 0, monstertype: 0, debuffs };
}
