/*
 * Tells the player's own messages from others' and joins the rooms that recruitment posts offer.
 * Quick join looks for a raid post that can still be used and takes the same path as a tap on it;
 * without one it leaves the search to PvpEliteMgr.
 */
import { PvpEliteMgr } from '#game/modes/raid/PvpEliteMgr';
import { openLobby, TeamRaidMgr } from '#game/modes/raid/TeamRaidMgr';
import { FriendMgr } from '#game/social/friends/FriendMgr';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { type ChatMessage, ChatTag, ChatType } from '#main/net/contracts/chat';
import { NetworkClient } from '#main/net/NetworkClient';
import { LayerType } from '#main/ui/layers/LayerType';
import { TipsMgr } from '#main/ui/notices/TipsMgr';

export function isOwnMessage({ chatCharacter: { account, sid } }: ChatMessage): boolean {
  const { open_id, serverId } = NetworkClient.Instance;
  // The same account on another server counts as someone else. The servers are compared as
  // numbers, so '7' equals 7.
  return account === open_id && Number(sid) === Number(serverId);
}

/** Joins the room of a recruitment post. */
export function acceptInvitation(message: ChatMessage): void {
  const { typ, uid, levelId, sendSid, chatCharacter } = message;
  // A tap on one's own post does nothing, not even a tip.
  if (isOwnMessage(message)) return;
  if (FriendMgr.Instance.checkExpire(message)) TipsMgr.show('zmsx');
  else if (typ !== ChatType.RaidRoom)
    PvpEliteMgr.Instance.sendJoinEliteRoom(sendSid, chatCharacter, levelId, message);
  else {
    TeamRaidMgr.Instance.sendJoin(uid, () => {
      openLobby(levelId, LayerType.UI);
      Dispatcher.dispatch('CHAT_CLOSE');
    });
  }
}

/** Joins the newest raid that is still recruiting. */
export function quickJoin(): void {
  const friends = FriendMgr.Instance;
  // Searches from the end, where the newest messages stand.
  const newest = friends.chatList.findLast(
    (message) =>
      message.tag === ChatTag.Invitation &&
      message.typ === ChatType.RaidRoom &&
      !isOwnMessage(message) &&
      !friends.checkExpire(message),
  );
  if (newest) acceptInvitation(newest);
  else PvpEliteMgr.Instance.sendJoinRoom();
}
