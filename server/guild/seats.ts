/** Entering and leaving a guild, and the succession of its president. */
import { Authority, type GuildLogEntry, GuildNews } from '#main/net/contracts/guild';
import type { Call, RealmCall } from '#server/Call';
import { releaseName } from '#server/guild/charter';
import { announce, type Guild, guildSetting, guilds, presidentOf, type Seat } from '#server/guild/guilds';
import { awayFor } from '#server/guild/presence';
import { nameOf } from '#server/guild/views';
import type { PlayerState } from '#server/player/PlayerState';
import { unlessDamaged } from '#server/store/DamagedRecord';

/**
 * Builds a new list with the entry in front and cuts it, so the oldest news drops off. With a
 * limit of 3, adding d to [c, b, a] leaves [d, c, b].
 */
export function record(call: RealmCall, guild: Guild, entry: Omit<GuildLogEntry, 'time'>): void {
  const log = [{ ...entry, time: call.clock.now }, ...guild.log];
  guild.log = log.slice(0, guildSetting(call, 'Guild_News_Num'));
}

/** Seats a player, and withdraws their applications. */
export function admit(call: Call, guild: Guild, player: PlayerState, authority: Authority): void {
  const { account, guildLife } = player;
  for (const id of guildLife.applied) {
    // The list may name guilds that have refused the player, are gone or are damaged. These are
    // skipped, so that none of them can block the joining.
    const asked = unlessDamaged(() => call.shared(guilds).get(id));
    if (!asked?.requests.includes(account)) continue;
    asked.requests = asked.requests.filter((applicant) => applicant !== account);
    // The guild being joined is announced once, at the end, when its seats and requests are both
    // up to date.
    if (asked !== guild) announce(call, asked);
  }
  guildLife.applied = [];
  guildLife.guildId = String(guild.id);
  // Appending keeps the seats in the order of joining, on which `heirAmong` relies to break ties.
  guild.seats.push({
    account,
    authority,
    joinedAt: call.clock.now,
    contribute: guildLife.contribute,
    today: 0,
  });
  record(call, guild, { type: GuildNews.joined, opratorName: player.character.name });
  announce(call, guild);
}

/** Frees a seat. A president is succeeded, and a guild without members is dissolved. */
export function dismiss(call: Call, guild: Guild, seat: Seat): void {
  const life = call.other(seat.account)?.guildLife;
  // The contribution moves to the player's record, from which `admit` takes it: someone who leaves
  // with 120 starts with 120 in the next guild.
  if (life) Object.assign(life, { guildId: '', contribute: seat.contribute });
  // Compares objects, so `seat` must come from this guild's own list. A copy would remove nobody.
  guild.seats = guild.seats.filter((each) => each !== seat);
  // The leaver is no longer among the seats, so their account is passed separately.
  announce(call, guild, seat.account);
  if (guild.seats.length === 0) {
    call.shared(guilds).remove(String(guild.id));
    releaseName(call, guild.name);
  } else if (seat.authority === Authority.president) {
    // The leaver is already out of the list and can't inherit from themselves. If everybody left
    // is inactive, the choice falls on all of them, and there is at least one.
    handOver(call, guild, seat, heirAmong(activeSeats(call, guild)) ?? heirAmong(guild.seats)!);
  }
}

export function handOver(call: Call, guild: Guild, president: Seat, heir: Seat): void {
  // The old president steps down first, because a stored guild is sound only with exactly one.
  president.authority = Authority.member;
  appoint(call, guild, president, heir, Authority.president);
}

/**
 * Checks neither rights nor the number of presidents, which is up to the callers. `by` only
 * supplies a name for the log.
 */
export function appoint(call: Call, guild: Guild, by: Seat, seat: Seat, authority: Authority): void {
  seat.authority = authority;
  record(call, guild, {
    type: GuildNews.appointed,
    opratorName: nameOf(call, by.account),
    toName: nameOf(call, seat.account),
    authority,
  });
  announce(call, guild);
}

/** Without this, nobody could ever again change the settings of a guild whose president stopped playing. */
export function replaceAbsentPresident(call: Call, guild: Guild): void {
  const president = presidentOf(guild);
  const active = activeSeats(call, guild);
  const heir = heirAmong(active);
  // If nobody is active, there is no heir and the absent president stays.
  if (heir && !active.includes(president)) handOver(call, guild, president, heir);
}

function activeSeats(call: Call, guild: Guild): Seat[] {
  const longest = guildSetting(call, 'Guild_President1_Auto');
  // The caller is evidently playing, so they count as active whatever their recorded absence.
  return guild.seats.filter(
    ({ account }) => account === call.player.account || awayFor(call, account) <= longest,
  );
}

/** The highest office, then the greatest contribution, then the longest membership. */
const heirAmong = (seats: readonly Seat[]): Seat | undefined =>
  seats.toSorted((a, b) => a.authority - b.authority || b.contribute - a.contribute)[0];
