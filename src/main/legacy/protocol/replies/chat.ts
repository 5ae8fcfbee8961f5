/*
 * Gives the chat and broadcast pushes named fields; three talk pushes share one layout, and none
 * of the handlers changes player data itself.
 */
import { protocol_id } from '#main/legacy/protocol/protocol_id';
import { at, type Field, or, whole } from '#main/legacy/protocol/replies/fields';
import { answers, reply } from '#main/legacy/protocol/replies/reply';

/**
 * A falsy element takes the default, so a sent 0 can't be told from a missing one: 0 at position 5
 * reads as 1, and 0 at position 15 as 30001. Before the first push `_exParam` is undefined, not
 * [0].
 */
const message = {
  _groupID: or(0, 10),
  _uin: or(1, 0),
  _vip: or(2, 0),
  _leadID: or(3, 10),
  _roleName: or(4, ''),
  _teamLevel: or(5, 1),
  _sendTime: or(6, 0),
  _msgType: or(7, 0),
  _voiceTime: or(8, 0),
  _voiceFile: or(9, ''),
  _message: or(10, ''),
  _icon: or<number | string>(11, ''),
  _kuang: or<number | string>(12, ''),
  _chatChannel: or(13, 0),
  _boolLast: or(14, false),
  _qipaoId: or(15, 30001),
  _boolRead: or(16, false),
  _exParam: { ...at(17), read: (body) => body[17] || [0] } satisfies Field<unknown>,
  _equipHonorID: or(18, 0),
};

@answers(protocol_id.PUSH_WORLD_TALK)
export class SCPushWorldTalk extends reply(message) {}

@answers(protocol_id.PUSH_TEAM_TALK)
export class SCPushTeamTalk extends reply(message) {}

@answers(protocol_id.NOTIFY_PRIVATE_TALK)
export class SCNotifyPrivateTalk extends reply(message) {}

@answers(protocol_id.PUSH_PRIVATE_TALK)
export class SCPushPrivateTalk extends reply({ _privateMsg: whole }) {}

@answers(protocol_id.PUSH_BROAD_CAST)
export class SCPushBroadCast extends reply({ _systemMsg: 0 }) {}
