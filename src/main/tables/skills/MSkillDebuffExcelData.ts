import { CellReader } from '#main/tables/store/CellReader';
import type { TableRow } from '#main/tables/store/TableRow';

/** A kind of debuff that skills apply. */
export class MSkillDebuffExcelData {
  id: number;
  /** For designers, not translated. */
  name: string;
  effect: number;
  series: number;
  baseDamage: number;
  /** Damage coefficient; 0 counts as 1. */
  damageCalculation: number;
  /** Seconds between damage ticks. */
  injuryFrequency: number;
  specialEffects: string;
  /** Maximum stacks on one enemy. */
  repeatedApplication: number;

  parsingData01(row: TableRow): this {
    const cells = new CellReader('SkillDebuff', row);
    this.id = cells.int('_id');
    this.name = cells.text('name');
    this.effect = cells.int('effect');
    this.series = cells.int('series');
    this.baseDamage = cells.float('baseDamage');
    this.damageCalculation = cells.float('damageCalculation');
    this.injuryFrequency = cells.float('injuryFrequency');
    this.specialEffects = cells.text('specialEffects');
    this.repeatedApplication = cells.int('repeatedApplication');
    return this;
  }
}
