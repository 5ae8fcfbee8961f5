import type { HeroRecord } from '#main/player/records';
import type { World } from '#server/Call';
import type { PlayerState } from '#server/player/PlayerState';

declare module '#server/player/PlayerState' {
  interface PlayerState {
    /** Numbers the uids of the player's heroes. */
    heroesGained: number;
  }
}

/** Adds a hero to the reserve, by default in the quality that its row gives it. */
export function gainHero(player: PlayerState, { tables }: World, id: string, quality?: string): HeroRecord {
  const row = tables.row('Hero', id);
  if (!row) throw new RangeError(`There is no hero ${id}`);
  const uid = `hero${++player.heroesGained}`;
  const hero = { uid, id, type: Number(row.type), quality: quality ?? String(row.quality) };
  player.character.hero.heroList[uid] = hero;
  return hero;
}
