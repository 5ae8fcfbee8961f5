// The rules of a Morv challenge deck that client and server share. A card is "<id>_<copy>": copy 0 is a skill's
// base card, and copies from 1 are the picks of a strengthening card.

export const MOST_DECK_SKILLS = 5;
export const DEFAULT_DECK_SIZE = 20;

export const cardOf = (id: string | number, copy: number): string => `${id}_${copy}`;
export const idOf = (card: string): string => card.split('_')[0];
export const copyOf = (card: string): number => Number(card.split('_')[1]);
export const isBaseCard = (card: string): boolean => copyOf(card) === 0;

/** Whether `held` has each of the `needed` ids as often as that list names it. */
export function holdsAll(held: readonly string[], needed: readonly string[]): boolean {
  const count = (ids: readonly string[], id: string) => ids.filter((each) => each === id).length;
  return needed.every((id) => count(held, id) >= count(needed, id));
}
