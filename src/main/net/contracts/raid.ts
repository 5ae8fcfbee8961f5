import { contract, overSocket, reply } from '#main/net/contract';
import type { PersonRecord } from '#main/net/contracts/friend';
import type { RequestNames } from '#main/net/RequestNames';
import { accountId, id, listOf, record, text, whole } from '#main/net/shape';
import type { GlobalPart, Keyed, RaidTasksRecord } from '#main/player/records';

export enum RaidRole {
  Owner = 1,
  Member = 2,
}

/** The lobby's ad for a ticket. */
export const RAID_AD = '25';

/** A raid's room. The owner's fields begin with "invite", the member's with "beInvite". */
export interface RaidRoomRecord {
  uid: string;
  levelId: number;
  /** Fixed when the room opens, so that both players fight under the same one after midnight too. */
  buffId: string;
  /** True once both players have paid. The room then stays until each has reported a result. */
  isStarted: boolean;
  monster1Id: number;
  monster2Id: number;
  monster3Id: number;
  boss1Id: number;
  boss2Id: number;
  boss3Id: number;
  inviteAccount: string;
  inviteSid: number;
  inviteName: string;
  inviteAtk: number;
  inviteSkinId: string;
  inviteAvatar: string;
  inviteFrame: string;
  /** "" without a member. */
  beInviteAccount: string;
  beInviteSid: number;
  beInviteName: string;
  beInviteAtk: number;
  beInviteSkinId: string;
  beInviteAvatar: string;
  beInviteFrame: string;
  beInviteFight: string;
  beInviteFinish: number;
  beInviteIsOnline: number;
}

/** A player as the raid's lists and notices show them. An empty account stands for a robot. */
export interface RaiderRecord extends PersonRecord {
  /** Combat power. */
  atk?: number;
  skinId?: string;
  levelId?: number;
}

export enum RaidNews {
  Joined = 1,
  Left,
  Removed,
  Started,
  Sync,
  Invited,
  Declined,
}

export interface RaidNotice {
  status: RaidNews;
  /** The player who caused it. */
  character: RaiderRecord;
  uid: string;
  levelId: number;
  /** When an invitation lapses. */
  endTime?: number;
  /** The partner's sync record, as JSON. */
  fight?: string;
}

/** The refusals that the client tells apart, by request. */
export const RaidRefusal = {
  create: { noSuchRaid: 1, locked: 2, noItems: 3 },
  join: { gone: 1, offline: 2, noStamina: 3, locked: 4, full: 5, noTicket: 6 },
  permit: { gone: 1, expired: 2, noStamina: 3, locked: 4, full: 5, noTicket: 6 },
  start: { gone: 1, offline: 2, closed: 3, noItems: 4, partnerLacksItems: 5 },
  kick: { nobody: 2 },
  over: { settled: 2 },
} as const;

/** No raid begins in the first half hour of a day. */
export const RAID_CLOSED_SECONDS = 1800;
export const INVITATION_SECONDS = 60;
/** Well above the largest real record, and small enough for the push that relays it. */
export const MOST_SYNC_LETTERS = 16_000;

const inRoom = { uid: id };
const atLevel = { levelId: whole(1, 1000) };
const invitees = listOf(record({ sid: whole(), account: accountId }), 200);
const room = reply<{ TeamRaidInfo: RaidRoomRecord; identity: RaidRole }>();

export const raidRoomContracts = overSocket({
  pvp_teamRaidCreateRoom: contract(atLevel, room),
  pvp_teamRaidRoomInfo: contract(inRoom, room),
  pvp_teamRaidJoinRoom: contract(inRoom, room),
  pvp_teamRaidLeave: contract(inRoom),
  pvp_teamRaidKick: contract(inRoom),
});

export const raidInviteContracts = overSocket({
  pvp_teamRaidInviteList: contract(
    atLevel,
    reply<{ recommendList: RaiderRecord[]; friendList: RaiderRecord[]; guildList: RaiderRecord[] }>(),
  ),
  pvp_teamRaidSendInvite: contract({ ...inRoom, sidAccount: invitees }),
  pvp_teamRaidPermitInvite: contract(inRoom, room),
  pvp_teamRaidDenyInvite: contract(inRoom),
  pvp_elite_send_invite: contract({ ...atLevel, sidAccount: invitees }),
  pvp_create_elite_room: contract(atLevel),
});

export const raidBattleContracts = overSocket({
  pvp_teamRaidStart: contract(inRoom),
  pvp_teamRaidSyncData: contract({ ...inRoom, fight: text(MOST_SYNC_LETTERS) }),
  pvp_teamRaidOver: contract({ ...inRoom, fight: text(500) }),
});

const tasks = reply<{ TeamRaid: RaidTasksRecord }>();

export const raidTaskContracts = {
  /** Today's buff ids, keyed "level1", "level2" and so on. */
  task_getTeamRaidBuffList: contract({}, reply<{ TeamRaidBuff: Keyed<string> }>()),
  task_getTeamRaid: contract({}, tasks),
  task_pickTeamRaidTask: contract({ taskId: whole() }, tasks),
  task_pickTeamRaidAchievement: contract({ achievementId: whole() }, tasks),
  global_teamRaidSetPlan: contract(
    { type: whole(1, 3), planId: whole(1, 3) },
    reply<Pick<GlobalPart, 'TeamRaid'>>(),
  ),
};

declare module '#main/net/contract' {
  interface Commands extends Family<typeof raidTaskContracts> {}
  interface SocketCommands
    extends SocketFamily<typeof raidRoomContracts>,
      SocketFamily<typeof raidInviteContracts>,
      SocketFamily<typeof raidBattleContracts> {}
  interface Pushes {
    [RequestNames.SYNC_TEAM_RAID_NOTICE]: RaidNotice;
    [RequestNames.SYNC_ELITE_INVITE]: Pick<RaidNotice, 'character' | 'levelId' | 'endTime'>;
  }
}
