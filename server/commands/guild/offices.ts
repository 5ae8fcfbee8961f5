/*
 * Holds the commands by which officers run a guild: editing its charter, deciding on applications,
 * and expelling, promoting or replacing members. Each command first fetches the caller's guild
 * with the office it requires, and those aimed at a member also check that the caller outranks
 * them. Decisions about admission and expulsion then reach the player by mail. Offices compare as
 * numbers, and a smaller number means a higher office.
 */
import {
  Authority,
  GuildNews,
  guildOfficeContracts,
  JoinRefusal,
  type JoinRequest,
} from '#main/net/contracts/guild';
import type { MailContent, MailRecord } from '#main/player/records';
import { type Call, implement } from '#server/commands/command';
import { family } from '#server/family';
import { checkCharter } from '#server/guild/charter';
import {
  announce,
  type Guild,
  guildSetting,
  hasRoom,
  ownGuild,
  type Seat,
  seatOf,
} from '#server/guild/guilds';
import { admit, appoint, dismiss, handOver, record } from '#server/guild/seats';
import { nameOf } from '#server/guild/views';
import { sendMail } from '#server/player/mail';
import { passedBy } from '#server/player/social';
import { demand, ReplyCode } from '#server/Refusal';

/** The settings that limit how many members hold an office. */
const OFFICE_CAPS: Partial<Record<Authority, `Guild_${string}`>> = {
  [Authority.vice]: 'Guild_VicePresident_Num',
  [Authority.elite]: 'Guild_Elite_Num',
};

/** Refuses unless the caller holds `office` or a higher one, and outranks this member of their guild. */
function commandOver(call: Call, account: string, office: Authority) {
  // Asking for the guild with an office refuses callers who rank too low before the member is even
  // looked up.
  const { guild, seat } = ownGuild(call, office);
  const member = seatOf(guild, account);
  demand(member, ReplyCode.NotPossible, 'There is no such member');
  // Equal rank isn't enough, so two vice presidents can't act on each other, and nobody can act on
  // themselves.
  demand(seat.authority < member.authority, ReplyCode.Locked, 'You do not outrank this member');
  return { guild, seat, member };
}

function demandContribution(call: Call, member: Seat, setting: `Guild_${string}`): void {
  const isEnough = member.contribute >= guildSetting(call, setting);
  demand(isEnough, ReplyCode.NotEnough, 'The member has contributed too little');
}

/**
 * Returns a list, so that the caller's flatMap simply leaves out an applicant whose card can't be
 * found.
 */
function requestOf(call: Call, account: string): JoinRequest[] {
  const card = call.card(account);
  if (!card) return [];
  const { id, name, avatar, level } = card;
  return [{ userdata: { account, id, name, avatar, level, max_level: passedBy(call, account) } }];
}

/**
 * Writes to the player whom an officer's decision concerns. They may be in a battle, or away. The same notice of the
 * same guild is replaced, or an officer could fill an applicant's mailbox.
 */
function notify(call: Call, { name }: Guild, account: string, type: `GUILD_${string}_MAIL`): void {
  const player = call.other(account);
  if (!player) return;
  // The type is compared first, so the content is parsed just for notices of the same kind, which
  // carry a guild name.
  const isSame = (mail: MailRecord) =>
    mail.type === type && (JSON.parse(mail.content) as MailContent).guild === name;
  // The old notice has to go before the new one is sent, or the filter would remove the new one as
  // well.
  player.mails = player.mails.filter((mail) => !isSame(mail));
  sendMail(player, call, type, { guild: name });
}

/** What a guild's officers may do. */
const commands = implement(guildOfficeContracts, {
  guild_modify_info: (charter, call) => {
    const { guild } = ownGuild(call, Authority.president);
    // Must pass before the charter is copied over the guild, since the next line overwrites the
    // stored fields directly.
    checkCharter(call, charter);
    Object.assign(guild, charter);
    announce(call, guild);
  },

  guild_requests: (_, call) => ({
    requests: ownGuild(call, Authority.vice).guild.requests.flatMap((account) => requestOf(call, account)),
  }),

  guild_permit_join: ({ id: account }, call) => {
    const { guild } = ownGuild(call, Authority.vice);
    // Joining any guild withdraws a player's applications.
    const applicant = guild.requests.includes(account) && call.other(account);
    // Refuses both an account that isn't among the requests and one whose player can't be found.
    demand(applicant, JoinRefusal.inGuild, 'There is no such application');
    // Room is checked now, because the guild may have filled up since the player applied.
    demand(hasRoom(call, guild), JoinRefusal.full, 'The guild is full');
    admit(call, guild, applicant, Authority.member);
    notify(call, guild, account, 'GUILD_ADMITTED_MAIL');
  },

  guild_deny_join: ({ ids }, call) => {
    const { guild } = ownGuild(call, Authority.vice);
    // Collected before the requests are filtered, as the names would be gone afterwards. Ids that
    // never applied drop out here, so strangers get no mail.
    const refused = guild.requests.filter((account) => ids.includes(account));
    guild.requests = guild.requests.filter((account) => !ids.includes(account));
    for (const account of refused) notify(call, guild, account, 'GUILD_DECLINED_MAIL');
    // The refused accounts are passed along because they hold no seat in this guild. If nobody was
    // refused, nothing has changed and nothing is announced.
    if (refused.length > 0) announce(call, guild, ...refused);
  },

  guild_kick: ({ id: account }, call) => {
    const { guild, member } = commandOver(call, account, Authority.vice);
    const opratorName = call.player.character.name;
    // The news entry is written while the member still has a seat, and the dismissal follows.
    record(call, guild, { type: GuildNews.kicked, opratorName, toName: nameOf(call, account) });
    dismiss(call, guild, member);
    notify(call, guild, account, 'GUILD_EXPELLED_MAIL');
  },

  guild_change_authority: ({ id: account, authority: wanted }, call) => {
    const authority = wanted as Authority;
    // Appointing a vice president takes the president. For other offices a vice president is
    // enough, provided that they outrank the member, so a vice president can't demote another one.
    const needed = authority === Authority.vice ? Authority.president : Authority.vice;
    const { guild, seat, member } = commandOver(call, account, needed);
    // Without this, a member who already holds a filled office would be refused as if they were
    // asking for a new place.
    if (member.authority === authority) return;
    if (authority === Authority.vice) demandContribution(call, member, 'Guild_President2_Transfer');
    const cap = OFFICE_CAPS[authority];
    const holders = guild.seats.filter((each) => each.authority === authority);
    // Offices without an entry in the caps have no limit. With a cap of 2, the second holder is
    // accepted and the third refused.
    demand(!cap || holders.length < guildSetting(call, cap), ReplyCode.UsedUp, 'The office is filled');
    appoint(call, guild, seat, member, authority);
  },

  guild_transfer_leader: ({ to }, call) => {
    // Demands the president, who can't name themselves, since the member has to rank below the
    // caller.
    const { guild, seat, member } = commandOver(call, to, Authority.president);
    demandContribution(call, member, 'Guild_President1_Transfer');
    handOver(call, guild, seat, member);
  },
});

export default family({ commands });
