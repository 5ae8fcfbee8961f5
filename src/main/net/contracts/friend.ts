import { contract, overSocket, reply } from '#main/net/contract';
import type { RequestNames } from '#main/net/RequestNames';
import { accountId, id, listOf, record, whole } from '#main/net/shape';
import type { CharacterRecord, Flag, GlobalPart } from '#main/player/records';

/** A player as shown to others in lists. */
export interface PersonRecord {
  id: number;
  account: string;
  sid: number;
  name: string;
  level: number;
  avatar: string;
  frame: string;
  login: number;
}

/** A friend, including today's exchanged gifts. */
export interface FriendRecord extends PersonRecord {
  isSend: Flag;
  isGet: Flag;
  isPick: Flag;
}

/** A player as shown in the profile panel. */
export interface PortraitRecord
  extends PersonRecord,
    Pick<CharacterRecord, 'skin' | 'lineup' | 'circle' | 'equipment' | 'gem'> {
  global: Pick<GlobalPart, 'frame' | 'max_level'>;
  equipmentSelectPlan: number;
}

const person = { sid: whole(), account: accountId };
const people = { sidAccount: listOf(record(person), 200) };

const connected = overSocket({
  friend_refresh_all: contract({}),
  friend_recommendList: contract({}, reply<{ recommendList: PersonRecord[] }>()),
  friend_request_friend: contract(people),
  friend_permit_request: contract(people),
  friend_deny_request: contract(people),
  friend_remove_friend: contract(person),
  friend_sendPower: contract(person, reply<{ friendSendCount: number }>()),
  friend_sendQuickPower: contract({}, reply<{ friendSendCount: number }>()),
  friend_pickPower: contract(person),
  friend_pickAllPower: contract({}),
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
