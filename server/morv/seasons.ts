// The calendar of the Morv challenge. A season is a week, and is known by the time at which that week starts.

import { WEEK } from '#main/core/time/seconds';
import type { MorvRecord, MorvSeason } from '#main/net/contracts/morv';
import { DEFAULT_DECK_SIZE } from '#main/player/skills/morvDeck';
import type { World } from '#server/Call';
import { sendMail } from '#server/player/mail';
import type { PlayerState } from '#server/player/PlayerState';
import { numberOf, type Stack, type StaticTables } from '#server/StaticTables';

export const TIERS = [1, 2, 3];
const MAIL_TYPE = 'LimitRankTypeMail';

function listSetting(tables: StaticTables, name: 'LimitRanking_levels' | 'LimitRanking_Select_Num') {
  const list = tables.settingValue(name);
  return Array.isArray(list) ? list.map(numberOf) : [];
}

export const deckSize = ({ tables }: World, tier: number): number =>
  listSetting(tables, 'LimitRanking_Select_Num')[tier] || DEFAULT_DECK_SIZE;

/** The bosses take turns, so every date has one. */
export function typeOf({ tables }: World, season: number): number {
  const types = tables.rows('LimitRankingType');
  return numberOf(types.at(Math.floor(season / WEEK) % types.length)?._id);
}

export const boardOf = (season: number, tier: number): string => `morv:${season}:${tier}`;

/** Clients ask for a board as "<type>-<tier>". Returns its name if that is this season's or the last one's. */
export function morvBoardNamed(world: World, name: string): string | undefined {
  for (const season of [world.clock.week, world.clock.week - WEEK]) {
    const tier = TIERS.find((each) => name === `${typeOf(world, season)}-${each}`);
    if (tier) return boardOf(season, tier);
  }
  return undefined;
}

/** Not a plain number, which would sort the keys: clients expect the newest season first. */
const keyOf = (season: number): string => `week${season}`;

export const recordIn = (player: PlayerState, season: number): MorvRecord | undefined =>
  player.character.tasks.LimitRankingType[keyOf(season)]?.activityRecord;

/** Marks every reward that has been reached as claimed, and returns those that weren't. */
export function takeDueRewards({ tables }: World, record: MorvRecord): Stack[] {
  const due = tables
    .rows('LimitRankingDamageReward')
    .filter(({ _id }) => numberOf(_id) <= record.maxLevel && !record.pickList[String(_id)]);
  for (const { _id } of due) record.pickList[String(_id)] = 1;
  return due.flatMap(({ rewards }) => tables.stacks({ list: [rewards] }, 'list'));
}

/** An ended season has no screen to claim from. */
export function mailDueRewards(player: PlayerState, world: World, record: MorvRecord): void {
  const items = takeDueRewards(world, record).map(({ id, count }) => ({ id, count }));
  if (items.length > 0) sendMail(player, world, MAIL_TYPE, { items });
}

/** Enters the player in this week's season, with their last deck and in the tier that they have reached. */
export function startSeason(player: PlayerState, world: World): void {
  const { tasks, global, id } = player.character;
  const { week } = world.clock;
  const held = tasks.LimitRankingType;
  const ended = Object.values(held).flatMap(({ activityRecord }) => activityRecord ?? []);
  for (const record of ended) mailDueRewards(player, world, record);

  const thresholds = listSetting(world.tables, 'LimitRanking_levels');
  const activityRecord: MorvRecord = {
    uid: `${id}-${week}`,
    cardList: [...(ended[0]?.cardList ?? [])],
    rankType: TIERS.findLast((tier) => global.max_level > thresholds[tier - 1]) ?? 1,
    maxLevel: 0,
    maxHp: 0,
    maxLevelRecord: 0,
    maxHpRecord: 0,
    pickList: {},
    stopTime: week + WEEK,
  };
  // A season starts a second early, so that the first second of the week has one too.
  const entry = (season: number): MorvSeason => ({
    typ: typeOf(world, season),
    start: season - 1,
    finish: season + WEEK,
  });
  const [current, last] = [keyOf(week), keyOf(week - WEEK)];
  tasks.LimitRankingType = {
    [current]: held[current] ?? { ...entry(week), activityRecord },
    [last]: held[last] ?? entry(week - WEEK),
  };
}
