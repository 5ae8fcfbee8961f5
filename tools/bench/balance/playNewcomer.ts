import { readFileSync } from 'node:fs';
import { Combat } from '#game/battle/Combat';
import { DAY } from '#main/core/time/seconds';
import { Item } from '#main/player/items/Item';
import { setCount } from '#server/player/items';
import type { PlayerState } from '#server/player/PlayerState';
import { startFight } from '#tests/battle/fight';
import type { AutoPlay } from '../../battle/AutoPlayer';
import { CardTimes } from '../../battle/CardTimes';
import { HeadlessGame } from '../../battle/HeadlessGame';
import { Life } from '../../life/Life';
import type { Battle } from './rhythm';

const hands = {
  /** Picks well, and uses the wall's skills. */
  careful: { cards: true, wallSkills: true },
  /** Takes the middle card each time, and uses nothing. */
  blind: { cards: true, blindly: true },
} satisfies Record<string, AutoPlay>;

export type Hand = keyof typeof hands;

export interface FirstBattle extends Battle {
  /** The wall's health at the end in percent, 0 for a defeat. */
  wall: number;
}

const GIVE_UP_AFTER = 900;

/** Lets a new player live up to a level. Returns the account as it stood at the start of each level, from 1 on. */
export async function liveTo(level: number, seed: number, spendsCards: boolean): Promise<PlayerState[]> {
  const life = await Life.begin({ seed, spendsCards });
  return life.playTo(level);
}

/** Fights each level with the accounts of `liveTo` in the file, once for each seed. Returns the battles by level. */
export async function measureNewcomer(file: string, hand: Hand, seeds: readonly number[]) {
  // The day on which the accounts were made.
  (await HeadlessGame.open()).world.clock.advance(DAY);
  const accounts: PlayerState[] = JSON.parse(readFileSync(file, 'utf8'));
  const battles: FirstBattle[][] = [];
  for (const [i, account] of accounts.entries()) {
    battles.push([]);
    for (const seed of seeds) battles[i].push(await fightLevel(i + 1, seed, hand, account));
  }
  return battles;
}

/** Fights a level with all that the account has. */
export async function fightLevel(
  level: number,
  seed: number,
  hand: Hand,
  account: PlayerState,
): Promise<FirstBattle> {
  const build = (player: PlayerState) => resume(player, account);
  const fight = await startFight({ level, seed, auto: hands[hand], build });
  const { model } = Combat;
  const cards = new CardTimes();
  while (!fight.isOver && model.battleDuration < GIVE_UP_AFTER) fight.run(1);
  cards.end();
  const wall = fight.isOver ? Math.ceil(model.getRemainHPercentage()) : 0;
  const { hands: times, lastWheel } = cards;
  return { won: wall > 0, wall, seconds: model.battleDuration, hands: times, lastWheel };
}

/** Gives a player all that the account has, as if its battle hadn't begun yet. */
function resume(player: PlayerState, saved: PlayerState): void {
  const { account, character } = player;
  Object.assign(player, saved, { account, tickets: {} });
  Object.assign(player.character, { id: character.id, account });
  player.character.global.fightLevel = 0;
  player.character.global.AdStageCoin.cdTime = Number.MAX_SAFE_INTEGER;
  setCount(player, Item.stamina, 60);
}
