import { skillIds } from '#main/player/skills/skillIds';

/** The item that upgrades a skill's permanent level. */
export const scrollOf = (skill: number): string => String(90001 + skillIds.indexOf(skill));
