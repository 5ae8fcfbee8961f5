/*
 * Shows the friends whose gifts can still be collected, with the number of collections left. The
 * rows are drawn at the start and again on each "FRIEND_UPDATE". A tap therefore changes nothing
 * here: it sends the request, and the manager's event brings the new rows.
 */
import type { Prefab } from '#engine/assets';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import { showItemInfo } from '#game/city/items/openItemInfo';
import { FriendRowType, fillFriendRows } from '#game/social/friends/FriendItemCmpt';
import { FriendMgr } from '#game/social/friends/FriendMgr';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { lang } from '#main/lang/Language';
import { Item } from '#main/player/items/Item';
import { UICmpt } from '#main/ui/UICmpt';

/** Lists the friends whose stamina gifts wait to be collected. */
export class FriendReceiveCmpt extends UICmpt {
  palyerList: Node;
  playerItem: Prefab;
  decsLb: Label;
  notNode: Node;
  /** The gift's icon, which describes the item. */
  lwbtn: Node;

  override start(): void {
    this.listen(Dispatcher, 'FRIEND_UPDATE', this.show);
    showItemInfo(this.lwbtn, Item.stamina);
    this.show();
  }

  onTapYJLQ(): void {
    FriendMgr.Instance.sendPickAllPower();
  }

  private show(): void {
    const { givers, giftsLeftToCollect } = FriendMgr.Instance;
    fillFriendRows(this.palyerList, this.playerItem, FriendRowType.Gift, givers);
    this.decsLb.string = lang.format('jrsy', String(giftsLeftToCollect));
    // Uses the same list as the rows, so the empty notice shows exactly when there are none.
    this.notNode.active = !givers.length;
  }
}
