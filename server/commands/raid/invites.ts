import {
  INVITATION_SECONDS,
  type RaiderRecord,
  RaidNews,
  RaidRefusal,
  raidInviteContracts,
} from '#main/net/contracts/raid';
import { RequestNames } from '#main/net/RequestNames';
import { type Call, implement } from '#server/commands/command';
import { family } from '#server/family';
import { guildMates } from '#server/guild/guilds';
import { demandLevel } from '#server/player/guards';
import { type Card, hasBlocked, passedBy } from '#server/player/social';
import { demand } from '#server/Refusal';
import { join, levelFor, notify, raiderOf, rooms, roomWithSeat } from '#server/raid/rooms';
import { shuffled } from '#server/shuffled';

const RECOMMENDED = 10;
/** Three lists of this length fit one reply. */
const MOST_LISTED = 50;

const isReachable = (call: Call, account: string): boolean =>
  account !== call.player.account &&
  call.online.has(account) &&
  !hasBlocked(call, account, call.player.account);

/** Whether an invitation would reach the player and they could accept it. */
const isInvitable = (call: Call, account: string, levelId: number): boolean =>
  isReachable(call, account) && passedBy(call, account) >= levelFor(call, levelId);

const accountsOf = (invitees: readonly { account: string }[]): string[] => [
  ...new Set(invitees.map(({ account }) => account)),
];

/** By card, which is a new one after each change of the player. Their power takes the whole record, and long. */
const raiders = new WeakMap<Readonly<Card>, RaiderRecord>();

function raiderAt(call: Call, account: string): RaiderRecord | undefined {
  const card = call.card(account);
  const known = card && raiders.get(card);
  if (known) return known;
  const player = call.look(account);
  const raider = player && raiderOf(player, call);
  if (card && raider) raiders.set(card, raider);
  return raider;
}

function listOf(call: Call, accounts: Iterable<string>, levelId: number, most = MOST_LISTED): RaiderRecord[] {
  const list: RaiderRecord[] = [];
  for (const account of accounts) {
    const raider = isInvitable(call, account, levelId) ? raiderAt(call, account) : undefined;
    if (raider && list.push(raider) === most) break;
  }
  return list;
}

export const raidInviteCommands = implement(raidInviteContracts, {
  pvp_teamRaidInviteList: ({ levelId }, call) => ({
    recommendList: listOf(call, shuffled([...call.online], call.chance), levelId, RECOMMENDED),
    friendList: listOf(call, Object.keys(call.player.social.friends), levelId),
    guildList: listOf(call, guildMates(call), levelId),
  }),

  pvp_teamRaidSendInvite: ({ uid, sidAccount }, call) => {
    const room = roomWithSeat(call, uid);
    const notice = { endTime: call.clock.now + INVITATION_SECONDS, character: raiderOf(call.player, call) };
    for (const account of accountsOf(sidAccount)) {
      if (!isInvitable(call, account, room.levelId)) continue;
      room.invited[account] = notice.endTime;
      notify(call, account, RaidNews.Invited, room, notice);
    }
  },

  pvp_teamRaidPermitInvite: ({ uid }, call) => {
    const codes = RaidRefusal.permit;
    const { account } = call.player;
    const room = call.shared(rooms).get(uid);
    demand(room && call.online.has(room.owner), codes.gone, 'There is no such room');
    const isInvited = room.member === account || room.invited[account] >= call.clock.now;
    demand(isInvited, codes.expired, 'The invitation has lapsed');
    return join(call, room, codes);
  },

  /** Succeeds for an invitation that is gone too, so that the client can drop it. */
  pvp_teamRaidDenyInvite: ({ uid }, call) => {
    const { account } = call.player;
    const room = call.shared(rooms).get(uid);
    if (!room?.invited[account]) return;
    delete room.invited[account];
    if (!room.isStarted) notify(call, room.owner, RaidNews.Declined, room);
  },

  pvp_elite_send_invite: ({ levelId, sidAccount }, call) => {
    demandLevel(call, levelId);
    const character = raiderOf(call.player, call);
    const invitation = { character, levelId, endTime: call.clock.now + INVITATION_SECONDS };
    const invitees = accountsOf(sidAccount).filter((account) => isReachable(call, account));
    call.push(RequestNames.SYNC_ELITE_INVITE, invitation, invitees);
  },

  /**
   * Grants the recruitment post for a stage that opens with the campaign level of its number. No request joins or
   * starts an elite room, so there is nothing to store.
   */
  pvp_create_elite_room: ({ levelId }, call) => demandLevel(call, levelId),
});

export default family({
  commands: raidInviteCommands,
  blank: { character: { global: { EliteAssistType: 0, EliteAssistTimes: 0 } } },
});
