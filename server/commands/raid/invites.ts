import {
  INVITATION_SECONDS,
  type RaiderRecord,
  RaidNews,
  RaidRefusal,
  raidInviteContracts,
} from '#main/net/contracts/raid';
import { type Call, implement } from '#server/commands/command';
import { family } from '#server/family';
import { guildMates } from '#server/guild/guilds';
import type { PlayerState } from '#server/player/PlayerState';
import { demand, Refusal, ReplyCode } from '#server/Refusal';
import { isUnlocked, join, notify, ownRoom, raiderOf, rooms } from '#server/raid/rooms';

const RECOMMENDED = 10;
/** Three lists of this length fit one reply. */
const MOST_LISTED = 50;

/** Returns the player if an invitation would reach them and they could accept it. */
function invitable(call: Call, account: string, levelId: number): PlayerState | undefined {
  const own = call.player.account;
  const other = account !== own && call.online.has(account) ? call.look(account) : undefined;
  return other && !other.blocked.includes(own) && isUnlocked(other, call, levelId) ? other : undefined;
}

function listOf(call: Call, accounts: Iterable<string>, levelId: number, most = MOST_LISTED): RaiderRecord[] {
  const list: RaiderRecord[] = [];
  for (const account of accounts) {
    const other = invitable(call, account, levelId);
    if (other && list.push(raiderOf(other, call)) === most) break;
  }
  return list;
}

function* shuffledOnline({ online, chance }: Call): Iterable<string> {
  const left = [...online];
  while (left.length) yield left.splice(chance(left.length), 1)[0];
}

function noEliteStages(): never {
  throw new Refusal(ReplyCode.NotPossible, 'This server has no elite stages');
}

export const raidInviteCommands = implement(raidInviteContracts, {
  pvp_teamRaidInviteList: ({ levelId }, call) => ({
    recommendList: listOf(call, shuffledOnline(call), levelId, RECOMMENDED),
    friendList: listOf(call, Object.keys(call.player.social.friends), levelId),
    guildList: listOf(call, guildMates(call), levelId),
  }),

  pvp_teamRaidSendInvite: ({ uid, sidAccount }, call) => {
    const room = ownRoom(call, uid);
    const hasSeat = room?.owner === call.player.account && !room.member && !room.isStarted;
    demand(hasSeat, ReplyCode.NotPossible, 'You have no seat to offer');
    const notice = { endTime: call.clock.now + INVITATION_SECONDS, character: raiderOf(call.player, call) };
    for (const account of new Set(sidAccount.map((invitee) => invitee.account))) {
      if (!invitable(call, account, room.levelId)) continue;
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

  pvp_elite_send_invite: noEliteStages,
  pvp_create_elite_room: noEliteStages,
});

export default family({
  commands: raidInviteCommands,
  blank: { character: { global: { EliteAssistType: 0, EliteAssistTimes: 0 } } },
});
