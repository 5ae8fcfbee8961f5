import { skills } from '#bundles/excel/skills/index';
import { type ColumnsOf, table } from '#bundles/excel/table';

/** The upgrades that skills gain at higher levels. */
const skillUpgradeEffectTable = table(
  'SkillUpgradeEffect',
  skills.flatMap((skill) =>
    skill.upgrades.map(({ id, about, values, card, debuffs }) => ({
      _id: id,
      skillDescription: about,
      group: skill.id,
      parameter: values[0] ?? 0,
      parameter2: values[1] ?? 0,
      parameter3: values[2] ?? 0,
      skill: card ?? 0,
      additionalSkills: 0,
      debuff: debuffs,
    })),
  ),
);

export default skillUpgradeEffectTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    SkillUpgradeEffect: ColumnsOf<typeof skillUpgradeEffectTable> & { reading?: number; skill2?: number };
  }
}
