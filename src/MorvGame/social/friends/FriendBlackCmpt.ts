/*
 * Shows the blocked players and their number. Nothing is drawn on start itself: it requests the
 * list, and each FRIEND_UPDATE rebuilds all rows from the manager's blacklist.
 */
import type { Prefab } from '#engine/assets';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import { FriendRowType, fillFriendRows } from '#game/social/friends/FriendItemCmpt';
import { FriendMgr } from '#game/social/friends/FriendMgr';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { Caption } from '#main/lang/codeTexts/Caption';
import { textByIndex } from '#main/lang/textByKey';
import { BlackListAction } from '#main/net/contracts/chat';
import { UICmpt } from '#main/ui/UICmpt';

/** Lists the blocked players. */
export class FriendBlackCmpt extends UICmpt {
  palyerList: Node;
  playerItem: Prefab;
  decsLb: Label;
  notNode: Node;

  override start(): void {
    // Listening starts before the request, so that its answer cannot be missed.
    this.listen(Dispatcher, 'FRIEND_UPDATE', this.show);
    FriendMgr.Instance.sendBlackUser(BlackListAction.Fetch);
  }

  private show(): void {
    const { blacklist } = FriendMgr.Instance;
    // The Blocked type makes each row show its blacklist area, where a player can be unblocked.
    fillFriendRows(this.palyerList, this.playerItem, FriendRowType.Blocked, blacklist);
    this.decsLb.string = `${textByIndex(Caption.blockedPlayers)}${blacklist.length}`;
    this.notNode.active = !blacklist.length;
  }
}
