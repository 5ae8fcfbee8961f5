import { RaidNews, RaidRefusal, RaidRole, raidRoomContracts } from '#main/net/contracts/raid';
import { type Call, implement } from '#server/commands/command';
import { family } from '#server/family';
import { demand, ReplyCode } from '#server/Refusal';
import { dailyBuff } from '#server/raid/dailyBuff';
import {
  isUnlocked,
  join,
  lacking,
  leave,
  notify,
  ownRoom,
  release,
  roomIdOf,
  rooms,
  seatIn,
} from '#server/raid/rooms';

const NO_ROOM = 'You are not in this room';

/** Draws one id from each pool, and none twice while a pool has another. */
function drawFrom({ chance }: Call, pools: readonly (readonly number[])[]): number[] {
  const drawn: number[] = [];
  for (const pool of pools) {
    const fresh = pool.filter((id) => !drawn.includes(id));
    drawn.push(fresh.length ? fresh[chance(fresh.length)] : pool[0]);
  }
  return drawn;
}

export const raidRoomCommands = implement(raidRoomContracts, {
  /** Asking twice returns the same room, since the first reply may have been lost. */
  pvp_teamRaidCreateRoom: ({ levelId }, call) => {
    const { player } = call;
    const { noSuchRaid, locked, noItems } = RaidRefusal.create;
    const row = call.tables.row('TeamRaidLevels', levelId);
    demand(row, noSuchRaid, `There is no difficulty ${levelId}`);
    demand(isUnlocked(player, call, levelId), locked, 'This difficulty is not open');
    demand(lacking(call, levelId, RaidRole.Owner).length === 0, noItems, 'You can not pay for this raid');
    const held = ownRoom(call, roomIdOf(player));
    if (held?.owner === player.account && held.levelId === levelId && !held.isStarted)
      return seatIn(call, held);
    leave(call);
    const room = call.shared(rooms).add((uid) => ({
      uid,
      levelId,
      buffId: dailyBuff(call, levelId),
      monsters: drawFrom(call, [row.weakMonsters, row.mediumMonsters, row.toughMonsters]),
      bosses: drawFrom(call, [row.bosses, row.bosses, row.bosses]),
      owner: player.account,
      member: '',
      invited: {},
      isStarted: false,
    }));
    player.character.tasks.TeamRaid.teamRaidUid = room.uid;
    return seatIn(call, room);
  },

  pvp_teamRaidRoomInfo: ({ uid }, call) => {
    const room = ownRoom(call, uid);
    demand(room, ReplyCode.NotPossible, NO_ROOM);
    return seatIn(call, room);
  },

  /** Room ids are easy to guess, so only a room that was posted in the chat can be joined. */
  pvp_teamRaidJoinRoom: ({ uid }, call) => {
    const codes = RaidRefusal.join;
    const room = call.shared(rooms).get(uid);
    demand(room?.isPosted, codes.gone, 'There is no such room');
    demand(call.online.has(room.owner), codes.offline, 'The owner is offline');
    return join(call, room, codes);
  },

  /** A request that crosses the start is refused: the player has paid, and their client enters the battle. */
  pvp_teamRaidLeave: ({ uid }, call) => {
    demand(
      ownRoom(call, uid)?.isStarted === false,
      ReplyCode.NotPossible,
      'You are not waiting in this room',
    );
    leave(call);
  },

  pvp_teamRaidKick: ({ uid }, call) => {
    const room = ownRoom(call, uid);
    demand(room?.owner === call.player.account && !room.isStarted, ReplyCode.NotPossible, NO_ROOM);
    demand(room.member, RaidRefusal.kick.nobody, 'The room has no member');
    notify(call, room.member, RaidNews.Removed, room);
    release(call, room, room.member);
    room.member = '';
  },
});

export default family({ commands: raidRoomCommands });
