/*
 * Lets players find, found, join and leave guilds. Searches read guilds from the shared store
 * through ranking boards, while founding and joining first check that the player is free, and end
 * in a seat or in an application. An application is written down twice, in the guild's requests
 * and in the player's own list, and it counts as open only while both agree. Leaving sets a
 * waiting time on the player, which the check for founding and joining reads later.
 */
import {
  Admission,
  Authority,
  FIRST_GUILD_ID,
  GuildNews,
  guildContracts,
  JoinRefusal,
} from '#main/net/contracts/guild';
import { Item } from '#main/player/items/Item';
import { type Call, implement } from '#server/commands/command';
import { family } from '#server/family';
import { checkCharter, claimName } from '#server/guild/charter';
import {
  announce,
  type Guild,
  guildOf,
  guildSetting,
  guilds,
  hasRoom,
  lookAtGuild,
  ownGuild,
  seatOf,
} from '#server/guild/guilds';
import { admit, dismiss, record, replaceAbsentPresident } from '#server/guild/seats';
import { ownRecord, recordOf, summaryOf } from '#server/guild/views';
import { capTime } from '#server/player/capTime';
import { demandLevel } from '#server/player/guards';
import { pay } from '#server/player/items';
import { demand, ReplyCode } from '#server/Refusal';

const RANKED_GUILDS = 100;

/**
 * The stored guild id alone doesn't block a player: the guild must exist and hold a seat for the
 * account. Someone whose id is out of date is therefore free to join.
 */
function demandFreeToJoin(call: Call): void {
  const { player, clock } = call;
  // A damaged guild throws here, so its members can't take a second seat before it is repaired.
  const named = player.guildLife.guildId && call.shared(guilds).look(player.guildLife.guildId);
  demand(!named || !seatOf(named, player.account), JoinRefusal.inGuild, 'You are in a guild');
  demandLevel(call, guildSetting(call, 'Guild_Open'));
  demand(clock.now >= player.guildLife.waitUntil, ReplyCode.TooSoon, 'You have just left a guild');
}

/** Returns the first guilds of a board that pass the test. */
function firstOf(
  call: Call,
  name: 'exp' | 'lively',
  count: number,
  passes: (guild: Readonly<Guild>) => boolean = () => true,
): Readonly<Guild>[] {
  const board = call.board(name, guilds);
  const found: Readonly<Guild>[] = [];
  // Walks the board from the top and stops once enough guilds are found, so a strict test may read
  // far down the board. Entries whose guild can't be found are skipped and don't count.
  for (const { member } of board.top(board.size)) {
    if (found.length >= count) break;
    const guild = lookAtGuild(call, member);
    if (guild && passes(guild)) found.push(guild);
  }
  return found;
}

/**
 * The player's list may still name guilds that have since refused them. Asking each guild's own
 * requests drops those ids without anyone having to tidy the player's record.
 */
function openApplications(call: Call): string[] {
  const { account, guildLife } = call.player;
  return guildLife.applied.filter((id) => lookAtGuild(call, id)?.requests.includes(account));
}

function apply(call: Call, guild: Guild): void {
  const { account, guildLife } = call.player;
  // Applying again to the same guild does nothing, so it neither adds a second entry nor runs into
  // the limits.
  if (guild.requests.includes(account)) return;
  const most = guildSetting(call, 'Guild_Application_Num');
  const applied = openApplications(call);
  // One setting limits both sides. If it were 20, the player could have 20 applications open and
  // the guild could hold 20 requests.
  const isPossible = guild.requests.length < most && applied.length < most;
  demand(isPossible, JoinRefusal.tooManyRequests, 'There are too many applications');
  guild.requests.push(account);
  // Writes back just the applications that are still open plus the new one, which also clears
  // stale ids out of the list.
  guildLife.applied = [...applied, String(guild.id)];
  announce(call, guild);
}

/** Finding, founding, joining and leaving a guild. */
const commands = implement(guildContracts, {
  guild_my_guild: (_, call) => {
    // Comes before the record is built, so that the reply already shows a new president if one has
    // taken over.
    if (guildOf(call, call.player)) replaceAbsentPresident(call, ownGuild(call).guild);
    return { guild: ownRecord(call), cd: call.player.guildLife.waitUntil };
  },

  guild_tip_list: (_, call) => {
    const count = guildSetting(call, 'Guild_Recommend_Num');
    const suggested = firstOf(call, 'lively', count, (guild) => hasRoom(call, guild));
    return { guilds: suggested.map((guild) => summaryOf(call, guild)) };
  },

  guild_my_request: (_, call) => ({ guilds: openApplications(call).map((id) => ({ id: Number(id) })) }),

  guild_find_id: ({ id }, call) => {
    const guild = lookAtGuild(call, id);
    return { guild: guild && summaryOf(call, guild) };
  },

  guild_random_suggest: (_, call) => {
    const count = guildSetting(call, 'Guild_Recommend_Num');
    // Full guilds and those that ask for applications are left out before the draw, so a guild it
    // suggests would have taken the player at once.
    const open = firstOf(
      call,
      'lively',
      count,
      (guild) => guild.publictype === Admission.open && hasRoom(call, guild),
    );
    demand(open.length > 0, ReplyCode.NotPossible, 'No guild is open to everybody');
    return { gid: open[call.chance(open.length)].id };
  },

  guild_rank: (_, call) => ({
    ranks: firstOf(call, 'exp', RANKED_GUILDS).map((guild) => summaryOf(call, guild)),
  }),

  guild_get_dynamic: (_, call) => ({ GuildDynamic: ownGuild(call).guild.log }),

  // The checks on the player, the name and the charter come before the payment, and the guild is
  // stored after it.
  guild_create_new_guild: ({ name: typed, ...charter }, call) => {
    demandFreeToJoin(call);
    const name = typed.trim();
    const id = FIRST_GUILD_ID + call.shared(guilds).nextId();
    claimName(call, name, id);
    checkCharter(call, charter);
    pay(call, [{ id: Item.diamonds, count: guildSetting(call, 'Guild_Establish') }]);
    const empty = { exp: 0, seats: [], requests: [], log: [], day: call.clock.today, activity: 0 };
    // The empty values are spread last, so nothing in the charter can set experience, seats or
    // requests. The guild is stored under its id as text, the form in which the other lookups here
    // ask for it.
    const guild = call.shared(guilds).put(String(id), { id, name, ...charter, ...empty });
    // A new guild has no seats at all until its founder is admitted as president.
    admit(call, guild, call.player, Authority.president);
    return { guild: recordOf(call, guild) };
  },

  guild_join: ({ id }, call) => {
    demandFreeToJoin(call);
    const guild = call.shared(guilds).get(String(id));
    demand(guild, JoinRefusal.closed, 'There is no such guild');
    demand(hasRoom(call, guild), JoinRefusal.full, 'The guild is full');
    // An open guild seats the player at once. With other settings this just files a request, and
    // an officer decides on it.
    if (guild.publictype === Admission.open) admit(call, guild, call.player, Authority.member);
    else apply(call, guild);
  },

  guild_leave: (_, call) => {
    const { guild, seat } = ownGuild(call);
    const { character, guildLife } = call.player;
    // Half of the contribution is lost and an odd number rounds down, so 7 becomes 3. This has to
    // happen before the seat is dismissed.
    seat.contribute = Math.floor(seat.contribute / 2);
    guildLife.waitUntil = call.clock.now + guildSetting(call, 'Guild_Quit_Join_Time');
    record(call, guild, { type: GuildNews.left, opratorName: character.name });
    dismiss(call, guild, seat);
  },
});

/**
 * A new player starts with a waiting time of 0, which lets them join at once, and with a bargain
 * time of 0, which matches no opening.
 */
export default family({
  commands,
  blank: {
    guildLife: {
      guildId: '',
      applied: [],
      waitUntil: 0,
      contribute: 0,
      dailyTasks: 0,
      tasks: {},
      boxes: {},
      bargain: 0,
    },
  },
  // The limit is the latest time that leaving a guild right now could set, so no wait should
  // exceed one full period.
  capTimes({ guildLife }, world) {
    capTime(guildLife, 'waitUntil', world.clock.now + guildSetting(world, 'Guild_Quit_Join_Time'));
  },
});
