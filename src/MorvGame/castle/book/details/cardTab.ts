import { cloneNode } from '#engine/cloneNode';
import type { Node } from '#engine/Node';
import { SkillCardView } from '#game/battle/cards/list/SkillCardView';
import { lang } from '#main/lang/Language';
import type { SkillModel } from '#main/player/skills/SkillModel';
import { ExcelMSkillStrengthen } from '#main/tables/skills/ExcelMSkillStrengthen';
import type { MSkillStrengthenExcelData } from '#main/tables/skills/MSkillStrengthenExcelData';

const BASIC_TIER = 1;

/**
 * Returns a skill's cards: the available ones by tier, then the locked ones by the level that they need. Battles
 * extend the table by a card that grants the skill itself, which isn't listed.
 */
export function cardsOf({ id, level }: Pick<SkillModel, 'id' | 'level'>): MSkillStrengthenExcelData[] {
  const wait = ({ unlock }: MSkillStrengthenExcelData) => Math.max(0, unlock - level);
  return ExcelMSkillStrengthen.Inst.getAllCards()
    .filter((card) => card.primordialActiveSkill[0] === id && card.id !== id)
    .sort((a, b) => wait(a) - wait(b) || a.skillType - b.skillType);
}

/** Fills a list with the faces of a skill's cards. */
export function showCards(list: Node, template: Node, skill: SkillModel): void {
  list.destroyAllChildren();
  for (const { id, skillType, unlock } of cardsOf(skill)) {
    const isLock = skill.level < unlock;
    const face = cloneNode(template);
    face.active = true;
    face.addComponent(SkillCardView).setOptions({
      cardId: id,
      activated: 1,
      canClick: skillType > BASIC_TIER && !isLock,
      isLock,
      lockText: `${skill.skillName}\n${lang.format('unlockat', { val: unlock })}`,
      isShowTag: true,
    });
    list.addChild(face);
  }
}
