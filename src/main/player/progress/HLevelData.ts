import { NumberUtil } from '#main/core/util/NumberUtil';
import type { LevelRecord } from '#main/player/records';
import { ExcelMLevelWave } from '#main/tables/campaign/ExcelMLevelWave';

/** Star thresholds by remaining wall health in percent. They apply once all waves are cleared. */
const STARS = [
  { hpRate: 100, stars: 3 },
  { hpRate: 50, stars: 2 },
  { hpRate: 1, stars: 1 },
];

/** The player's result in one campaign level. */
export class HLevelData {
  levelId = 0;
  /** Seconds the wall survived. */
  time = 0;
  /** Remaining wall health, in percent. */
  hpRate = 0;
  passCount = 0;
  /** Waves reached. */
  pipeCount = 0;
  /** Whether the box for one, two and three stars was collected. */
  pickReward1 = false;
  pickReward2 = false;
  pickReward3 = false;
  stars = 0;
  _maxPipeCount = 20;

  parsingData(record: LevelRecord): void {
    this.updateData(record);
  }

  updateData(record: LevelRecord): void {
    for (const name of ['levelId', 'time', 'hpRate', 'passCount', 'pipeCount'] as const) {
      this[name] = NumberUtil.stringToInt(record[name]);
    }
    this.pickReward1 = record.pickReward1;
    this.pickReward2 = record.pickReward2;
    this.pickReward3 = record.pickReward3;
    this._maxPipeCount = ExcelMLevelWave.Inst.getTotalWavesInLevel(this.levelId);
    const isWhole = this.pipeCount >= this._maxPipeCount;
    this.stars = (isWhole && STARS.find(({ hpRate }) => this.hpRate >= hpRate)?.stars) || 0;
  }

  hasPass(): boolean {
    return this.pipeCount >= this._maxPipeCount && this.hpRate > 0;
  }

  hasPickAwardAll(): boolean {
    return this.pickReward1 && this.pickReward2 && this.pickReward3;
  }

  /** True if all earned star chests have been collected. */
  get isCollected(): boolean {
    return [this.pickReward1, this.pickReward2, this.pickReward3].slice(0, this.stars).every(Boolean);
  }
}
