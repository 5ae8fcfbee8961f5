import { skills } from '#bundles/excel/skills/index';
import { type ColumnsOf, table } from '#bundles/excel/table';

/** Player levels that unlock skills, in ascending order. */
const skillUnlockTable = table(
  'SkillUnlock',
  [...skills]
    .sort((a, b) => a.unlock - b.unlock)
    .map((skill, i) => ({ _id: i + 1, level: skill.unlock, unlockSkills: skill.id })),
);

export default skillUnlockTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    SkillUnlock: ColumnsOf<typeof skillUnlockTable> & { meterReading?: number };
  }
}
