import { skillIds } from '#main/player/skills/skillIds';

/** The item that raises a skill's permanent level. */
export const scrollOf = (skill: number): string => String(90001 + skillIds.indexOf(skill));

/** The item that opens into a random skill's scroll. */
export const anyScroll = '90000';
