/*
 * Shows the open invitations from `PvpEliteMgr` as rows and lets the player switch the elite
 * reward type. The list is rebuilt from the store on each update event, so the panel keeps no copy
 * of its own. It closes when the player's room gains a partner.
 */
import type { Prefab } from '#engine/assets';
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import type { Toggle } from '#engine/widgets/Toggle';
import { owned } from '#game/city/items/purse';
import { addRow } from '#game/modes/raid/addRow';
import { PvpEliteItemCmpt, RowType } from '#game/modes/raid/invites/PvpEliteItemCmpt';
import { PvpEliteMgr } from '#game/modes/raid/PvpEliteMgr';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { EventNames } from '#main/core/events/EventNames';
import { Item } from '#main/player/items/Item';
import { TipsMgr } from '#main/ui/notices/TipsMgr';
import { UICmpt } from '#main/ui/UICmpt';

/** What helping on an elite stage without its reward needs. */
const ASSIST_STAMINA = 6;

/** The invitations that the player has received. */
export class PvpEliteApplyCmpt extends UICmpt {
  playerList: Node;
  playerItem: Prefab;
  emptyNode: Node;
  eliteToggle: Toggle;

  override start(): void {
    this.listen(Dispatcher, EventNames.PVPELITE_UPDATE, this.showList);
    this.listen(gameEvents, 'PVPELITE_CHANGELEVEL', this.onRoomFilled);
    this.eliteToggle.setSilently(PvpEliteMgr.Instance.eliteRewardType === 1);
    // Sent by the panel itself so that the first list is drawn by the same listener as later ones,
    // which is why the listener has to be registered before.
    Dispatcher.dispatch(EventNames.PVPELITE_UPDATE);
  }

  /** Rows close themselves. */
  override update(): void {
    this.emptyNode.active = this.playerList.children.length === 0;
  }

  showList(): void {
    this.playerList.destroyAllChildren();
    for (const invitation of PvpEliteMgr.Instance.openInvitations) {
      // The row reads `showType` in its `start`, so it has to be set as soon as the row is made.
      addRow(this.playerList, this.playerItem, PvpEliteItemCmpt, invitation).showType = RowType.Received;
    }
  }

  onTapToggle(): void {
    const store = PvpEliteMgr.Instance;
    // Leaving a non-zero reward type takes 6 stamina. With 5, the toggle is set back on without
    // raising its event, and nothing is sent.
    if (store.eliteRewardType !== 0 && owned(Item.stamina) < ASSIST_STAMINA) {
      this.eliteToggle.setSilently(true);
      TipsMgr.show('NoPower');
    } else store.sendChangeEliteRewardType(store.eliteRewardType === 0 ? 1 : 0);
  }

  private onRoomFilled(change: number): void {
    if (change === 1) this.doClose();
  }
}
