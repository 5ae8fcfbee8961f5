/** A stored guild in the client's formats. */
import type { GuildMember, GuildRecord, GuildSummary } from '#main/net/contracts/guild';
import { Item } from '#main/player/items/Item';
import type { Call, RealmCall } from '#server/Call';
import { capOf, type Guild, guildOf, levelOf, presidentOf, type Seat } from '#server/guild/guilds';
import { countOf } from '#server/player/items';

export const nameOf = (call: RealmCall, account: string): string => call.card(account)?.name ?? '';

/** A player with an open connection counts as just logged in. */
export const lastSeen = (call: RealmCall, account: string): number =>
  call.online.has(account) ? call.clock.now : (call.card(account)?.login ?? 0);

/**
 * Level and member limit are worked out from `exp` on each call, so they follow the level table
 * and are never stored with the guild.
 */
export function summaryOf(call: RealmCall, guild: Readonly<Guild>): GuildSummary {
  const { id, name, exp, publictype, declaration } = guild;
  return {
    id,
    name,
    exp,
    publictype,
    declaration,
    flag: String(guild.flag),
    level: levelOf(call, guild),
    memberNum: guild.seats.length,
    memberTotal: capOf(call, guild),
    guildLeader: nameOf(call, presidentOf(guild).account),
  };
}

export function recordOf(call: Call, guild: Readonly<Guild>): GuildRecord {
  // The counters are only reset when `ownGuild` first runs on a new day, so until then the stored
  // ones belong to an earlier day. If the guild has day 41 and activity 30, a reader on day 42
  // gets 0 for it and for each member's `today`. The seats are copied for this, since reading must
  // not change the guild.
  const isCurrent = guild.day === call.clock.today;
  return {
    ...summaryOf(call, guild),
    notice: guild.notice,
    GActivity: isCurrent ? guild.activity : 0,
    requestNum: guild.requests.length,
    members: guild.seats.map((seat) => memberOf(call, isCurrent ? seat : { ...seat, today: 0 })),
  };
}

/** Returns the caller's guild, if they have one. */
export function ownRecord(call: Call): GuildRecord | undefined {
  // Goes by the seat, so a player whose record still names a guild that dismissed them gets
  // undefined.
  const guild = guildOf(call, call.player);
  return guild && recordOf(call, guild);
}

function memberOf(call: Call, { account, authority, contribute, today }: Seat): GuildMember {
  const { player } = call;
  const card = call.card(account);
  const member: GuildMember = {
    id: account,
    role_id: card?.id ?? 0,
    name: card?.name ?? '',
    avatar: card?.avatar ?? '',
    authority,
    logintime: lastSeen(call, account),
    todayGCoin: today,
    contribute,
  };
  // Only the caller's own entry carries coins and claims. Its `GActivity` holds the claimed boxes,
  // unlike the field of that name in `recordOf`, which holds the guild's points.
  if (account !== player.account) return member;
  const { tasks, boxes } = player.guildLife;
  return {
    ...member,
    logintime: call.clock.now,
    GCoin: countOf(player, Item.guildCoins),
    task: tasks,
    GActivity: boxes,
  };
}
