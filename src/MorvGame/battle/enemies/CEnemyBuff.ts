import { UniqueIDGenerator } from '#main/core/util/UniqueIDGenerator';
import type { MMonsterDebuffExcelData } from '#main/tables/monsters/MMonsterDebuffExcelData';

/** One affix of one enemy, with the record of how often it has acted. */
export class CEnemyBuff {
  /** It has acted; cleared by a resurrection, and when a timed state that it made ends. */
  trigger = false;
  /** It has acted and never will again. */
  triggerOnce = false;
  /** Identifies the affix in the `buffIndex` of the timed states that it makes. */
  readonly idx = UniqueIDGenerator.uniqueId;
  count = 0;

  constructor(readonly data: MMonsterDebuffExcelData) {}
}
