import { Combat } from '#game/battle/Combat';
import { isGuideBattle } from '#game/battle/cards/tutorial';
import {
  cardExtraCopyBy,
  EmSkillCard,
  EmSkillUpgradeEffect,
  OriginalSkillIds,
} from '#game/skills/SkillConst';
import { SPlayer } from '#main/player/SPlayer';
import type { MSkillStrengthenExcelData as CardRow } from '#main/tables/skills/MSkillStrengthenExcelData';

export const MEND_WALL = EmSkillCard.Card169;

/** Cards that are offered, once, only after an upgrade of their skill. */
const UNLOCKED_BY: ReadonlyMap<number, EmSkillUpgradeEffect> = new Map([
  [EmSkillCard.Card205, EmSkillUpgradeEffect.Effect10104],
  [EmSkillCard.Card225, EmSkillUpgradeEffect.Effect11004],
  [EmSkillCard.Card279, EmSkillUpgradeEffect.Effect15404],
]);

export function isSkillCard(id: number): boolean {
  return OriginalSkillIds.includes(id);
}

/** Returns the id that a strengthen card adds to the pool, or undefined if it can't be offered now. */
export function offerOf(card: CardRow, taken: readonly number[]): number | undefined {
  const isEligible =
    hasPicksLeft(card, taken) &&
    hasPrerequisites(card, taken) &&
    !isExcluded(card, taken) &&
    isUnlocked(card);
  if (!isEligible) return undefined;
  if (card.id !== EmSkillCard.Card273) return card.id;
  return hasUpgrade(card, EmSkillUpgradeEffect.Effect15206) ? EmSkillCard.Card274 : undefined;
}

/** Returns how many more copies of a card would do anything for the hero, wherever they come from. */
export function usefulCopies(card: CardRow, taken: readonly number[]): number {
  const { id } = card;
  if (isSkillCard(id)) return taken.includes(id) ? 0 : 1;
  if (id === MEND_WALL) return Number.POSITIVE_INFINITY;
  if (!hasPrerequisites(card, taken) || isExcluded(card, taken)) return 0;
  return Math.max(0, mostCopies(card) - copiesOf(id, taken));
}

/** Returns how many copies of a card a skill can hold. */
export function mostCopies({ id, skillOptionsCount }: CardRow, skills = Combat.skillSystem): number {
  if (skillOptionsCount < 0) return Number.POSITIVE_INFINITY;
  const extraBy = cardExtraCopyBy.get(id);
  return (skillOptionsCount || 1) + (extraBy && skills.isSkillUpgradeEffectUnlock(extraBy) ? 1 : 0);
}

function copiesOf(id: number, taken: readonly number[]): number {
  return taken.filter((each) => each === id).length;
}

function hasPicksLeft(card: CardRow, taken: readonly number[]): boolean {
  const unlockedBy = UNLOCKED_BY.get(card.id);
  const isOnOffer = card.skillOptionsCount !== 0 || (!!unlockedBy && hasUpgrade(card, unlockedBy));
  return isOnOffer && copiesOf(card.id, taken) < mostCopies(card);
}

function hasPrerequisites(card: CardRow, taken: readonly number[]): boolean {
  if (card.id === EmSkillCard.Card106) {
    if (!baseSkill(card)) return false;
    if (hasUpgrade(card, EmSkillUpgradeEffect.Effect10507)) return true;
  }
  return card.preSkill.length > 0 && card.preSkill.every((id) => taken.includes(id));
}

function isExcluded(card: CardRow, taken: readonly number[]): boolean {
  const rivals = card.skillsMutuallyExclusive;
  if (rivals.length === 0) return false;
  if (card.id === EmSkillCard.Card106 || card.id === EmSkillCard.Card218) {
    if (!baseSkill(card)) return true;
    if (hasUpgrade(card, EmSkillUpgradeEffect.Effect10507) || isGuideBattle()) return false;
  }
  return rivals.some((id) => taken.includes(id));
}

function isUnlocked(card: CardRow): boolean {
  if (card.unlock <= 0 || (card.id === EmSkillCard.Card106 && isGuideBattle())) return true;
  const level = baseSkill(card)?.level ?? 0;
  return (
    level >= card.unlock && SPlayer.Inst.hSkills.getAllUnlockedSkill().has(card.primordialActiveSkill[0])
  );
}

function hasUpgrade(card: CardRow, effect: EmSkillUpgradeEffect): boolean {
  return !!baseSkill(card)?.checkSkillUpgradeEffect(effect);
}

/** Returns the model of the card's skill, if that skill is in play. */
function baseSkill(card: CardRow) {
  return Combat.skillSystem.getSkillById(card.primordialActiveSkill[0])?.model;
}
