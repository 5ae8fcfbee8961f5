import {
  RAID_CLOSED_SECONDS,
  type RaiderRecord,
  RaidNews,
  type RaidNotice,
  RaidRole,
  type RaidRoomRecord,
} from '#main/net/contracts/raid';
import { RequestNames } from '#main/net/RequestNames';
import { Item } from '#main/player/items/Item';
import type { Keyed } from '#main/player/records';
import type { Call, World } from '#server/Call';
import { countOf, recoverStamina } from '#server/player/items';
import type { PlayerState } from '#server/player/PlayerState';
import { powerOf } from '#server/player/power';
import { hasBlocked, personOf } from '#server/player/social';
import { demand, ReplyCode } from '#server/Refusal';
import type { Stack } from '#server/StaticTables';
import { collection } from '#server/store/collection';

export interface Room {
  uid: string;
  levelId: number;
  buffId: string;
  /** Three ids of the monster list each. */
  monsters: number[];
  bosses: number[];
  /** Accounts. The member is "" until somebody joins; after the start neither changes. */
  owner: string;
  member: string;
  /** When each invited account's invitation lapses. */
  invited: Keyed<number>;
  /** True once the owner has posted the room in the chat. Until then only an invitation lets a player in. */
  isPosted?: boolean;
  isStarted: boolean;
}

/** A room lasts as long as a player's `teamRaidUid` names it, so there is at most one for each player. */
export const rooms = collection<Room>('raidRooms');

export const roomIdOf = ({ character }: PlayerState): string => character.tasks.TeamRaid.teamRaidUid ?? '';

/** Returns the room of this id if the player is in it. */
export const ownRoom = (call: Call, uid: string): Room | undefined =>
  uid && roomIdOf(call.player) === uid ? call.shared(rooms).get(uid) : undefined;

/** Returns the caller's own room, or refuses unless it still has a seat to offer. */
export function roomWithSeat(call: Call, uid: string): Room {
  const room = ownRoom(call, uid);
  const hasSeat = room?.owner === call.player.account && !room.member && !room.isStarted;
  demand(hasSeat, ReplyCode.NotPossible, 'You have no seat to offer');
  return room;
}

/** Opens the caller's room to everybody, for a recruitment post, and returns its difficulty. */
export function postRoom(call: Call, uid: string): number {
  const room = roomWithSeat(call, uid);
  room.isPosted = true;
  return room.levelId;
}

export const partnerIn = ({ owner, member }: Room, account: string): string =>
  account === owner ? member : owner;

export const isClosed = ({ clock }: World): boolean => clock.now - clock.today <= RAID_CLOSED_SECONDS;

/** The campaign level that opens the raid. */
export const unlockLevel = ({ tables }: World): number => tables.setting('TeamRaid_unlock', 10);

/** The campaign level that opens a difficulty. */
export function levelFor(world: World, levelId: number): number {
  const row = world.tables.row('TeamRaidLevels', levelId);
  return row ? Math.max(row.unlock, unlockLevel(world)) : Number.POSITIVE_INFINITY;
}

export const isUnlocked = ({ character }: PlayerState, world: World, levelId: number): boolean =>
  character.global.max_level >= levelFor(world, levelId);

export const costsOf = ({ tables }: World, levelId: number, role: RaidRole): Stack[] =>
  tables.stacks(tables.row('TeamRaidLevels', levelId), `cost${role}`);

/** Returns the ids of the costs that the player can't pay. */
export function lacking(call: Call, levelId: number, role: RaidRole): string[] {
  recoverStamina(call);
  return costsOf(call, levelId, role).flatMap(({ id, count }) =>
    countOf(call.player, id) < count ? id : [],
  );
}

export function raiderOf(player: PlayerState, world: World): RaiderRecord {
  const worn = Object.values(player.character.skin.skinList).find(({ isUsed }) => isUsed);
  return {
    ...personOf(player, world),
    atk: powerOf(player, world.tables),
    skinId: String(worn?.skinId ?? ''),
  };
}

/** Whether the other player of a room is still in it. After the start, each leaves alone. */
export function hasPartner(call: Call, room: Room, account: string): boolean {
  const partner = call.look(partnerIn(room, account));
  return !!partner && roomIdOf(partner) === room.uid;
}

/** Tells another player what the caller did. */
export function notify(
  call: Call,
  to: string,
  status: RaidNews,
  room: Room,
  more?: Partial<RaidNotice>,
): void {
  const character = more?.character ?? raiderOf(call.player, call);
  const notice = { status, character, uid: room.uid, levelId: room.levelId, ...more };
  call.push(RequestNames.SYNC_TEAM_RAID_NOTICE, notice, to);
}

/** Takes a player out of their room. The last one removes it. */
export function release(call: Call, room: Room, account: string): void {
  const player = call.other(account);
  if (player) {
    player.character.tasks.TeamRaid.teamRaidUid = '';
    delete player.tickets?.raid;
  }
  if (!hasPartner(call, room, account)) call.shared(rooms).remove(room.uid);
}

/** Tells the partner, if there still is one, that the caller has left. */
export function notifyLeft(call: Call, room: Room): void {
  const { account } = call.player;
  if (hasPartner(call, room, account)) notify(call, partnerIn(room, account), RaidNews.Left, room);
}

/**
 * Takes the caller out of their room, if they are in one. An owner who leaves a waiting room disbands it; a raid
 * that has started is forfeited, and goes on for the partner.
 */
export function leave(call: Call): void {
  const { account } = call.player;
  const room = ownRoom(call, roomIdOf(call.player));
  if (!room) return;
  release(call, room, account);
  notifyLeft(call, room);
  if (room.isStarted || !room.member) return;
  if (account === room.owner) release(call, room, room.member);
  else room.member = '';
}

type SeatRefusals = Record<'gone' | 'full' | 'locked' | 'noStamina' | 'noTicket', number>;

/** Seats the caller as the room's member. Joining twice is harmless, since the first reply may have been lost. */
export function join(call: Call, room: Room, codes: SeatRefusals) {
  const { player } = call;
  if (ownRoom(call, room.uid)) {
    demand(room.member === player.account, codes.full, 'This is your own room');
    return seatIn(call, room);
  }
  demand(!room.isStarted, codes.gone, 'The raid has begun');
  demand(!room.member, codes.full, 'The room is full');
  demand(!hasBlocked(call, room.owner, player.account), codes.gone, 'There is no such room');
  demand(isUnlocked(player, call, room.levelId), codes.locked, 'This difficulty is not open');
  const [missing] = lacking(call, room.levelId, RaidRole.Member);
  demand(!missing, missing === Item.stamina ? codes.noStamina : codes.noTicket, `Not enough of ${missing}`);
  leave(call);
  room.member = player.account;
  delete room.invited[player.account];
  player.character.tasks.TeamRaid.teamRaidUid = room.uid;
  notify(call, room.owner, RaidNews.Joined, room);
  return seatIn(call, room);
}

/** Returns the room as the caller's client holds it. */
export function seatIn(call: Call, room: Room): { TeamRaidInfo: RaidRoomRecord; identity: RaidRole } {
  const [owner, member] = [room.owner, room.member].map((account) => {
    const player = call.look(account);
    return player && raiderOf(player, call);
  });
  const { uid, levelId, buffId, isStarted } = room;
  const [monster1Id, monster2Id, monster3Id] = room.monsters;
  const [boss1Id, boss2Id, boss3Id] = room.bosses;
  return {
    identity: call.player.account === room.owner ? RaidRole.Owner : RaidRole.Member,
    TeamRaidInfo: {
      ...{ uid, levelId, buffId, isStarted, monster1Id, monster2Id, monster3Id, boss1Id, boss2Id, boss3Id },
      inviteAccount: room.owner,
      inviteSid: call.server,
      inviteName: owner?.name ?? '',
      inviteAtk: owner?.atk ?? 0,
      inviteSkinId: owner?.skinId ?? '',
      inviteAvatar: owner?.avatar ?? '',
      inviteFrame: owner?.frame ?? '',
      beInviteAccount: room.member,
      beInviteSid: member?.sid ?? 0,
      beInviteName: member?.name ?? '',
      beInviteAtk: member?.atk ?? 0,
      beInviteSkinId: member?.skinId ?? '',
      beInviteAvatar: member?.avatar ?? '',
      beInviteFrame: member?.frame ?? '',
      beInviteFight: '',
      beInviteFinish: 0,
      beInviteIsOnline: Number(call.online.has(room.member)),
    },
  };
}
