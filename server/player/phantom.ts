import { DAY } from '#main/core/time/seconds';
import type { PhantomBuff } from '#main/player/records';
import type { World } from '#server/commands/command';
import { sendMail } from '#server/player/mail';
import type { PlayerState } from '#server/player/PlayerState';
import type { TableRow } from '#server/StaticTables';

const MORE_ATTEMPTS = 4;

const buffTables = ['phatombuff', 'phatombuff2', 'phatomdebuff'] as const;

/** Attempts per day, including the title bonus. */
export function phantomAttempts({ tables }: World, { character }: PlayerState): number {
  const title = character.global.PlayerTitle || 1;
  const added = tables
    .rows('PlayerTitle')
    .filter((row) => Number(row.privilegeType) === MORE_ATTEMPTS && Number(row._id) <= title)
    .reduce((sum, row) => sum + Number(row.privilegeValue), 0);
  return tables.setting('phatom_time', 3) + added;
}

/** Returns the reward tiers that the player has reached against their current boss. */
export function reachedTiers({ character }: PlayerState, { tables }: World): TableRow<'phatomrewards'>[] {
  const { monsterList, monsterId } = character.tasks.phatom;
  const best = monsterList[monsterId]?.maxLevel ?? 0;
  return tables.rows('phatomrewards').filter((row) => Number(row.bosslevel) <= best);
}

export function unclaimedTiers(player: PlayerState, world: World): TableRow<'phatomrewards'>[] {
  return reachedTiers(player, world).filter(
    ({ _id }) => !player.character.tasks.phatom.pickList[String(_id)],
  );
}

/** Replaces an earlier day's boss with today's, which is the same for all players. Unclaimed rewards are mailed. */
export function refreshPhantom(player: PlayerState, world: World): void {
  const { tables, clock } = world;
  const { phatom } = player.character.tasks;
  if (phatom.monsterList[phatom.monsterId]?.time === clock.today) return;
  const bosses = tables.rows('phatommonster');
  if (bosses.length === 0) return;
  const items = unclaimedTiers(player, world).flatMap((row) => tables.stacks(row, 'reward'));
  if (items.length > 0) sendMail(player, world, 'PhantomRewardsMail', { items });

  const day = Math.round(clock.today / DAY);
  const id = String(bosses[day % bosses.length]._id);
  // The buffs shift with each round of the bosses, so that a boss doesn't always bring the same.
  const turn = day + Math.floor(day / bosses.length);
  const buffList: PhantomBuff[] = buffTables.flatMap((name) => {
    const rows = tables.rows(name);
    return rows.length > 0 ? [{ id: String(rows[turn % rows.length]._id), weight: 1 }] : [];
  });
  phatom.monsterId = id;
  phatom.uid = '';
  phatom.pickList = {};
  phatom.monsterList = {
    [id]: { id, maxHp: 0, maxHarm: 0, maxLevel: 0, refreshCount: 1, time: clock.today, buffList },
  };
}
