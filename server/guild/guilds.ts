/** The stored guilds, and what other families may ask about them. */
import { type Admission, Authority, type BargainCut, type GuildLogEntry } from '#main/net/contracts/guild';
import { RequestNames } from '#main/net/RequestNames';
import type { Keyed } from '#main/player/records';
import type { Call, RealmCall, World } from '#server/Call';
import type { PlayerState } from '#server/player/PlayerState';
import { demand, ReplyCode } from '#server/Refusal';
import type { TableRow } from '#server/StaticTables';
import { collection } from '#server/store/collection';
import { unlessDamaged } from '#server/store/DamagedRecord';

export interface Seat {
  account: string;
  authority: Authority;
  joinedAt: number;
  contribute: number;
  /** Contribution on the guild's `day`. */
  today: number;
}

export interface Guild {
  id: number;
  name: string;
  flag: number;
  publictype: Admission;
  declaration: string;
  notice: string;
  exp: number;
  /** In the order of joining. */
  seats: Seat[];
  /** The applicants' accounts. */
  requests: string[];
  /** Newest first. */
  log: GuildLogEntry[];
  /** The last day on which a member changed anything, and that day's activity points. */
  day: number;
  activity: number;
  bargain?: { id: string; opensAt: number; cuts: BargainCut[] };
}

/** The player's side. Claims are kept here, so that changing guilds doesn't renew them. */
export interface GuildLife {
  /** "" for none. */
  guildId: string;
  /** The guilds applied to. One that has refused stays listed until the next application. */
  applied: string[];
  /** When the wait after leaving ends. */
  waitUntil: number;
  /** The contribution that the player brings to the next guild. */
  contribute: number;
  /** Today's claimed daily tasks, guild tasks and boxes. */
  dailyTasks: number;
  tasks: Keyed<boolean>;
  boxes: Keyed<boolean>;
  /** When the last offer opened that the player has bought. */
  bargain: number;
}

declare module '#server/player/PlayerState' {
  interface PlayerState {
    guildLife: GuildLife;
  }
}

export const guilds = collection<Guild>('guilds', {
  isSound: ({ seats, requests, log }) =>
    seats.filter(({ authority }) => authority === Authority.president).length === 1 &&
    [requests, log].every(Array.isArray),
  // A score of 0 would take a new guild off the board.
  scores: ({ exp, day }) => ({ exp: exp + 1, lively: day }),
});

/** Returns a guild read-only. A damaged one counts as missing. */
export const lookAtGuild = (call: RealmCall, id: string | number): Readonly<Guild> | undefined =>
  id ? unlessDamaged(() => call.shared(guilds).look(String(id))) : undefined;

/**
 * Returns the guild in which the player has a seat. Their record may still name one that dismissed them while the
 * record was damaged.
 */
export function guildOf(call: RealmCall, player: PlayerState): Readonly<Guild> | undefined {
  const guild = lookAtGuild(call, player.guildLife.guildId);
  return guild && seatOf(guild, player.account) && guild;
}

/** Returns the accounts of the caller's guild, the caller's included. */
export const guildMates = (call: Call): string[] =>
  guildOf(call, call.player)?.seats.map(({ account }) => account) ?? [];

/** Returns what a player's profile shows of their guild. */
export function guildInfoOf(call: RealmCall, player: PlayerState): { id: number; name: string } | undefined {
  const guild = guildOf(call, player);
  return guild && { id: guild.id, name: guild.name };
}

export const seatOf = (guild: Readonly<Guild>, account: string): Seat | undefined =>
  guild.seats.find((seat) => seat.account === account);

export const presidentOf = (guild: Readonly<Guild>): Seat =>
  guild.seats.find(({ authority }) => authority === Authority.president)!;

/** Returns drafts of the caller's guild and seat with today's counters. Refuses a caller below `office`. */
export function ownGuild(call: Call, office: Authority = Authority.member): { guild: Guild; seat: Seat } {
  const guild = call.shared(guilds).get(call.player.guildLife.guildId);
  const seat = guild && seatOf(guild, call.player.account);
  demand(guild && seat, ReplyCode.NotPossible, 'You are in no guild');
  demand(seat.authority <= office, ReplyCode.Locked, 'Your office does not allow this');
  if (guild.day !== call.clock.today) {
    guild.day = call.clock.today;
    guild.activity = 0;
    for (const each of guild.seats) each.today = 0;
  }
  return { guild, seat };
}

function levelRow({ tables }: World, guild: Readonly<Guild>): TableRow<'GuildLevel'> | undefined {
  return tables.rows('GuildLevel').findLast(({ exp }) => Number(exp) <= guild.exp);
}

export const levelOf = (world: World, guild: Readonly<Guild>): number =>
  Number(levelRow(world, guild)?._id ?? 1);

export const capOf = (world: World, guild: Readonly<Guild>): number =>
  Number(levelRow(world, guild)?.member ?? 1);

export const hasRoom = (world: World, guild: Readonly<Guild>): boolean =>
  guild.seats.length < capOf(world, guild);

export const guildSetting = ({ tables }: World, name: `Guild_${string}`): number =>
  tables.number('GuildConfig', name, 'integerValue');

/** Tells the members and `others` that the guild has changed. The caller learns it from the reply. */
export function announce(call: Call, guild: Readonly<Guild>, ...others: string[]): void {
  const accounts = [...guild.seats.map(({ account }) => account), ...others];
  const to = accounts.filter((account) => account !== call.player.account);
  call.push(RequestNames.SYNC_GUILD, { id: guild.id, requestNum: guild.requests.length }, to);
}
