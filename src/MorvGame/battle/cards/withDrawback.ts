import { cardDrawbackCancelledBy, EmSkillCard } from '#game/skills/SkillConst';
import { lang } from '#main/lang/Language';
import { Morv } from '#main/player/Morv';
import { ExcelMSkillUpgrade } from '#main/tables/skills/ExcelMSkillUpgrade';
import type { MSkillStrengthenExcelData } from '#main/tables/skills/MSkillStrengthenExcelData';

/** Returns a card's description, followed by the drawback in its second parameter. */
export function withDrawback({ id, skillDescription, parameter2 }: MSkillStrengthenExcelData): string {
  const attribute = lang.format(id === EmSkillCard.Card269 ? 'Duration' : 'dmg0');
  const drawback = parameter2 ? `${lang.format(',')}${attribute}${parameter2 / 10}%` : '';
  return skillDescription + drawback + lang.format('。');
}

/** What a card would do in the player's next battle, for the screens that list cards. */
export function cardText(card: MSkillStrengthenExcelData): string {
  const remedy = cardDrawbackCancelledBy.get(card.id);
  return remedy && !card.effectiveSkills.some((skill) => upgradesOf(skill).includes(remedy))
    ? withDrawback(card)
    : card.skillDescription;
}

const upgradesOf = (skill: number): number[] =>
  ExcelMSkillUpgrade.Inst.getUpgradeEffectIds(skill, Morv.skillSystem.getSkillDataById(skill)?.level ?? 0);
