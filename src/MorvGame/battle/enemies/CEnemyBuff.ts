import { UniqueIDGenerator } from '#main/core/util/UniqueIDGenerator';
import type { MMonsterDebuffExcelData } from '#main/tables/monsters/MMonsterDebuffExcelData';

/** How long and how far an enemy has walked. */
export interface Walked {
  readonly seconds: number;
  readonly points: number;
}

/** One affix of one enemy, with the record of how often it has acted. */
export class CEnemyBuff {
  /** It has acted; cleared by a resurrection, and when a timed state that it made ends. */
  trigger = false;
  /** It has acted and never will again. */
  triggerOnce = false;
  /** Identifies the affix in the `buffIndex` of the timed states that it makes. */
  readonly idx = UniqueIDGenerator.uniqueId;
  count = 0;
  /** The seconds and points that its enemy had walked when the affix last began to wait. */
  private waitsSince: Walked = { seconds: 0, points: 0 };

  constructor(readonly data: MMonsterDebuffExcelData) {}

  hasWaited(walk: Walked, amount: keyof Walked, least: number): boolean {
    return walk[amount] - this.waitsSince[amount] >= least;
  }

  waitAnew({ seconds, points }: Walked): void {
    this.waitsSince = { seconds, points };
  }
}
