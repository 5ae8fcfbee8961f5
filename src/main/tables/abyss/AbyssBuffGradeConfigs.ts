import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { ConfigsBase } from '#main/tables/store/ConfigsBase';

/** The affixes of the abyss by grade. */
export class AbyssBuffGradeConfigs extends ConfigsBase<'AbyssBuffGrade'> {
  // Nothing calls the members below

  /** Grades 1 to 3. */
  getBuffGrade(id: string | number, n: number): ConfigRow<'AbyssBuffGrade'>['buffGrade1'] | undefined {
    return n === 1 || n === 2 || n === 3 ? this.map[id]?.[`buffGrade${n}`] : undefined;
  }
}
