import { EmSkillCard } from '#game/skills/SkillConst';
import { lang } from '#main/lang/Language';
import type { MSkillStrengthenExcelData } from '#main/tables/skills/MSkillStrengthenExcelData';

/** Returns a card's description, followed by the drawback in its second parameter. */
export function withDrawback({ id, skillDescription, parameter2 }: MSkillStrengthenExcelData): string {
  const attribute = lang.format(id === EmSkillCard.Card269 ? 'Duration' : 'dmg0');
  const drawback = parameter2 ? `${lang.format(',')}${attribute}${parameter2 / 10}%` : '';
  return skillDescription + drawback + lang.format('。');
}
