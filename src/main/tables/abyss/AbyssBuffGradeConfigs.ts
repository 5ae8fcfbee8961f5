import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { ConfigsBase } from '#main/tables/store/ConfigsBase';

/** The affixes of the abyss by grade. */
export class AbyssBuffGradeConfigs extends ConfigsBase {
  /** Grades 1 to 3. */
  getBuffGrade(id: string | number, n: number): ConfigRow['buffGrade1'] {
    return [1, 2, 3].includes(n) ? this.map[id]?.[`buffGrade${n}`] : undefined;
  }
}
