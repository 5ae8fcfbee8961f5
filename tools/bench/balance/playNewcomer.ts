import { readFileSync } from 'node:fs';
import { Combat } from '#game/battle/Combat';
import { DAY } from '#main/core/time/seconds';
import { Item } from '#main/player/items/Item';
import type { World } from '#server/Call';
import { countOf, setCount } from '#server/player/items';
import type { PlayerState } from '#server/player/PlayerState';
import { type FightOptions, startFight } from '#tests/battle/fight';
import type { AutoPlay } from '../../battle/AutoPlayer';
import { HeadlessGame } from '../../battle/HeadlessGame';
import { Life } from '../../life/Life';

const hands = {
  /** Picks well, and uses the wall's skills. */
  careful: { cards: true, wallSkills: true },
  /** Takes the middle card each time, and uses nothing. */
  blind: { cards: true, blindly: true },
} satisfies Record<string, AutoPlay>;

export type Hand = keyof typeof hands;

/** The first spell, and the dearest pack for it, which the welcome mail's gift cards pay for. */
const SPELL = '101';
const FIRST_OFFER = '2031013';

const GIVE_UP_AFTER = 900;

/** Lets a new player live up to a level. Returns the account as it stood at the start of each level, from 1 on. */
export async function liveTo(level: number, seed: number): Promise<PlayerState[]> {
  const life = await Life.begin(seed);
  return life.playTo(level);
}

/** Fights each level with the accounts of `liveTo` in the file. Returns what is left of its wall after each battle. */
export async function measureNewcomer(file: string, hand: Hand, hasOffer: boolean, seeds: readonly number[]) {
  // The day on which the accounts were made.
  (await HeadlessGame.open()).world.clock.advance(DAY);
  const accounts: PlayerState[] = JSON.parse(readFileSync(file, 'utf8'));
  const walls: number[][] = [];
  for (const [i, account] of accounts.entries()) {
    const prepare = (player: PlayerState, world: World) => {
      resume(player, account);
      if (hasOffer && i > 0) useOffer(player, world);
    };
    walls.push([]);
    for (const seed of seeds) walls[i].push(await fightLevel(i + 1, seed, hand, prepare));
  }
  return walls;
}

/** Returns the wall's health at the end in percent, 0 for a defeat. */
async function fightLevel(
  level: number,
  seed: number,
  hand: Hand,
  build: FightOptions['build'],
): Promise<number> {
  const fight = await startFight({ level, seed, auto: hands[hand], build });
  const { model } = Combat;
  while (!fight.isOver && model.battleDuration < GIVE_UP_AFTER) fight.run(1);
  return fight.isOver ? Math.ceil(model.getRemainHPercentage()) : 0;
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

/** Buys the offer, and raises its spell as far as that goes. */
function useOffer(player: PlayerState, { tables }: World): void {
  for (const { id, count } of tables.stacks(tables.row('ShopNew', FIRST_OFFER), 'payReward'))
    setCount(player, id, countOf(player, id) + count);
  const spell = player.character.skills.list[SPELL];
  for (;;) {
    const cost = tables.row('SkillUpgradeConsumption', `${SPELL}_${spell.level + 1}`)!;
    const coins = countOf(player, Item.coins) - Number(cost.consumptionCoins);
    const scrolls = countOf(player, String(cost.drawing)) - Number(cost.consumptionDrawings);
    if (coins < 0 || scrolls < 0) return;
    setCount(player, Item.coins, coins);
    setCount(player, String(cost.drawing), scrolls);
    spell.level++;
  }
}
