import type { SkillDefinition } from '#game/skills/defineSkill';

const found = import.meta.glob<SkillDefinition>('./*/skill.ts', { eager: true, import: 'default' });

/** Every skill by its id: the `skill.ts` of each folder. */
export const allSkills: ReadonlyMap<number, SkillDefinition> = new Map(
  Object.values(found).map((skill) => [skill.id, skill]),
);
