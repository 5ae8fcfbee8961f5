/*
 * Finds a skill's name by id, which must be one of `skills`.
 */
import { skills } from '#bundles/excel/skills/index';
import type { Text } from '#bundles/excel/table';

const names = new Map(skills.map(({ id, name }) => [id, name]));

export const skillName = (id: number): Text => names.get(id)!;
