/*
 * Checks a proposed deck and returns the first fault it meets. The limits on the deck as a whole
 * come first; then each card is split into an id and a copy and held against what the player has
 * learnt and the SkillStrengthen table.
 */
import { cardOf, copyOf, holdsAll, idOf, isBaseCard, MOST_DECK_SKILLS } from '#main/player/skills/morvDeck';
import type { PlayerState } from '#server/player/PlayerState';
import { numberOf, type StaticTables } from '#server/StaticTables';

const idsIn = (cell: unknown): string[] => (Array.isArray(cell) ? cell.map(String) : []);

/** Returns why the player can't field this deck, or undefined if they can. */
export function deckFault(
  deck: readonly string[],
  size: number,
  player: PlayerState,
  tables: StaticTables,
): string | undefined {
  if (deck.length > size) return `A deck holds ${size} cards at most`;
  if (new Set(deck).size < deck.length) return 'A card is in the deck twice';
  if (deck.filter(isBaseCard).length > MOST_DECK_SKILLS) return 'The deck has too many skills';

  const ids = deck.map(idOf);
  const learnt = player.character.skills.list;
  const rivalsOf = (id: string) => idsIn(tables.row('SkillStrengthen', id)?.skillsMutuallyExclusive);
  for (const card of deck) {
    const [id, copy] = [idOf(card), copyOf(card)];
    // Splitting and rejoining must give back the same text, so one card spelt in two ways can't
    // slip past the duplicate check above.
    if (card !== cardOf(id, copy)) return `${card} is no card`;
    if (isBaseCard(card)) {
      if (!Object.hasOwn(learnt, id)) return `Skill ${id} is not unlocked`;
      continue;
    }
    const row = tables.row('SkillStrengthen', id);
    // Copies count from 1: with a skillOptionsCount of 3, copies 1 to 3 exist, while 0 and 4
    // don't.
    const isCopy = Number.isInteger(copy) && copy >= 1 && copy <= numberOf(row?.skillOptionsCount);
    if (!row || !isCopy) return `${card} is no card`;
    const skill = learnt[idsIn(row.primordialActiveSkill)[0]];
    if (!skill || skill.level < numberOf(row.unlock)) return `${card} is not unlocked`;
    // The ids cover the whole deck, so a required card may stand before or after this one.
    if (!holdsAll(ids, idsIn(row.preSkill))) return `${card} lacks a card that it depends on`;
    // A one-sided exclusion only dictates the order in which the two are taken.
    if (rivalsOf(id).some((rival) => ids.includes(rival) && rivalsOf(rival).includes(id)))
      return `${card} is excluded by another card`;
  }
  return undefined;
}
