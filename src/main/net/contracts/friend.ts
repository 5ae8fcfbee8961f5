import { contract, overSocket, reply } from '#main/net/contract';
import type { RequestNames } from '#main/net/RequestNames';
import { accountId, id, listOf, record, whole } from '#main/net/shape';
import type { CharacterRecord, Flag, GlobalPart } from '#main/player/records';

/** The reply to a friend request that is already waiting. */
export const ALREADY_ASKED = 101;
/** The reply to an acceptance when either player has no room for another friend. */
export const FRIENDS_FULL = 2;

/** Beyond this many, a player's oldest requests are dropped, so that they fit one push with a full list of friends. */
export const KEPT_REQUESTS = 60;
/** Each makes the server change another player's record and write to them. The client asks one at a time. */
const ASKED_AT_ONCE = 5;

/** Why a gift can't be sent or collected. */
export enum GiftRefusal {
  Nothing = 1,
  DayIsFull = 2,
}

/** The status of a push about one friend. */
export enum FriendChange {
  Added = 1,
  Refresh = 2,
  Changed = 5,
}

/** How requests name a player. */
export interface PlayerAddress {
  sid: number;
  account: string;
}

/** A player as shown to others in lists. */
export interface PersonRecord extends PlayerAddress {
  id: number;
  name: string;
  level: number;
  avatar: string;
  frame: string;
  login: number;
}

/** Today's gift to the friend, and theirs, which waits until it is collected. */
export interface Friendship {
  isSend: Flag;
  isGet: Flag;
  isPick: Flag;
}

export interface FriendRecord extends PersonRecord, Friendship {}

type Gear = Pick<CharacterRecord, 'skin' | 'lineup' | 'circle' | 'equipment' | 'gem' | 'skills' | 'wall'>;

/** A player as shown in their panel, and as a raid needs its partner. A robot has no gear. */
export interface PortraitRecord extends PersonRecord, Partial<Gear> {
  isPlayer: boolean;
  /** Combat power. */
  totalAtk: number;
  guildInfo?: { id: number | string; name: string };
  global: Pick<GlobalPart, 'frame' | 'max_level' | 'TeamRaid'>;
  equipmentSelectPlan?: number;
}

const person = { sid: whole(), account: accountId };
const people = (most: number) => ({ sidAccount: listOf(record(person), most) });

const connected = overSocket({
  friend_refresh_all: contract({}),
  friend_recommendList: contract({}, reply<{ recommendList: PersonRecord[] }>()),
  friend_request_friend: contract(people(ASKED_AT_ONCE)),
  friend_permit_request: contract(people(KEPT_REQUESTS)),
  friend_deny_request: contract(people(KEPT_REQUESTS)),
  friend_remove_friend: contract(person),
  friend_sendPower: contract(person, reply<{ friendSendCount: number }>()),
  friend_sendQuickPower: contract({}, reply<{ friendSendCount: number }>()),
  friend_pickPower: contract(person, reply<{ friendPickCount: number }>()),
  friend_pickAllPower: contract({}, reply<{ friendPickCount: number }>()),
});

const posted = {
  global_rank_info: contract({ accountId, sid: whole() }, reply<{ userdata: PortraitRecord }>()),
  global_getInfoById: contract({ id }, reply<{ character: PersonRecord }>()),
};

export const friendContracts = { ...connected, ...posted };

declare module '#main/net/contract' {
  interface Commands extends Family<typeof posted> {}
  interface SocketCommands extends SocketFamily<typeof connected> {}
  interface Pushes {
    [RequestNames.SYNC_FRIEND_FULL]: { friends: FriendRecord[]; requests: PersonRecord[] };
    [RequestNames.SYNC_PERMIT_FRIEND]: { status: number; friend?: FriendRecord };
  }
}
