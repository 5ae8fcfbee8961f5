/*
 * Builds a boss whose look and attributes are both found by its row's `monsterId`. Neither has a
 * fallback, so if one is missing, `initPhantomMonster` returns false.
 */
import { BossEnemyModel } from '#game/modes/boss/BossEnemyModel';
import { ExcelMMonster } from '#main/tables/monsters/ExcelMMonster';
import { ExcelMMonsterAttributes } from '#main/tables/monsters/ExcelMMonsterAttributes';
import type { MPhantomMonster } from '#main/tables/phantom/MPhantomMonster';
import { phantomBuffById } from '#main/tables/phantom/phantomBuffById';

export class CPhantomEnemyModel extends BossEnemyModel<MPhantomMonster> {
  readonly getBuffById = phantomBuffById;

  protected rowsOf({ monsterId }: MPhantomMonster) {
    const id = Number(monsterId);
    return {
      monster: ExcelMMonster.Inst.getDataByListIdAndMap(id, 1),
      stats: ExcelMMonsterAttributes.Inst.getDataById(id),
    };
  }

  /**
   * An unknown id gives undefined, which `setPhantomBuff` logs and skips.
   */
  protected affixesOf(buffId: string) {
    return this.getBuffById(buffId)?.buffGrade1;
  }
}
