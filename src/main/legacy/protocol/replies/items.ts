/*
 * Applies item notifications to the player's counts, currencies and backpack, and keeps what
 * changed for later readers. The synchronisation handler clears its lists, applies the changes one
 * by one in the order sent, then passes on the apprentice data. Its lists are reused, so they
 * describe the latest response only.
 */
import { protocol_id } from '#main/legacy/protocol/protocol_id';
import { listAt } from '#main/legacy/protocol/replies/fields';
import { answers, reply } from '#main/legacy/protocol/replies/reply';
import { EGameItem } from '#main/player/items/EGameItem';
import { GameItem } from '#main/player/older/GameItem';
import type { BackpackArray, SBackpackData } from '#main/player/older/records/SBackpackData';
import { SPlayer } from '#main/player/SPlayer';

type ItemChange = readonly [kind: number, id: number, change: number];

/** The currency that a kind of item is counted in. */
const currencies: Readonly<Record<number, 'addGold' | 'addEnergy' | 'addYuanBao'>> = {
  [EGameItem.Coin]: 'addGold',
  [EGameItem.BodyPower]: 'addEnergy',
  [EGameItem.Diamond]: 'addYuanBao',
};
const inBackpack: readonly number[] = [EGameItem.VariousProps, EGameItem.GemStoneItem];

/** Changed counts of items and currencies. */
@answers(protocol_id.MSG_LOGIC_SYNC_ITEMS)
export class SCNotifySyncItems extends reply({}, { logsBody: true }) {
  itemUpdate = false;
  readonly items: [kind: number, id: number][] = [];
  /** The items that the backpack didn't hold before. */
  readonly newItems: SBackpackData[] = [];

  override store(body: readonly unknown[]): void {
    const changes = listAt(body, 0) as readonly ItemChange[];
    // True for any entry, even one whose amount is 0.
    this.itemUpdate = changes.length > 0;
    // Emptied in place before the loop, or the entries of the last response would be reported
    // again.
    this.items.length = 0;
    this.newItems.length = 0;
    for (const change of changes) this.apply(change);
    // Position 2 is independent of the changes: it is passed on, as an empty list if absent, even
    // when no item changed.
    SPlayer.Inst.apprentices.updateMultiApprenticeData(listAt(body, 2) as unknown[][]);
  }

  private apply(change: ItemChange): void {
    const [kind, id, amount] = change;
    GameItem.addPropNumber(kind, id, amount);
    // A currency is counted twice over, in two places: a Coin change of 50 goes to `addPropNumber`
    // and also to `addGold`. Kinds without an entry skip this.
    if (currencies[kind]) SPlayer.Inst.currency[currencies[kind]](amount);
    // Other kinds give false without touching the backpack, so they can't enter `newItems`.
    const added = inBackpack.includes(kind) && SPlayer.Inst.backpack.syncItemData(change);
    if (added) this.newItems.push(added);
    // One entry per change, so an item that occurs twice in a response is listed twice.
    this.items.push([kind, id]);
  }
}

@answers(protocol_id.MSG_LOGIC_NOTIFY_ITEM_DATA)
export class SCNotifyItemData extends reply({}, { logsEnd: true }) {
  item: SBackpackData | undefined;

  override store([item]: readonly BackpackArray[]): void {
    SPlayer.Inst.backpack.notifyItemData(item);
    // Looked up after the update, by the id in the record's first element, so that `item` is the
    // backpack's own entry.
    this.item = SPlayer.Inst.backpack.getItemById(item[0]);
  }
}

@answers(protocol_id.MSG_LOGIC_NOTIFY_MODIFY_ITEM_EXTERNAL)
export class SCNotifyModifyItem extends reply({}) {
  override store(body: readonly unknown[]): void {
    if (listAt(body, 0).length) console.log('外部修改道具同步 ===', body);
  }
}

/** An item is no longer marked as new. */
@answers(protocol_id.MSG_LOGIC_ITEM_NEW_SET)
export class SCItemCancelMark extends reply({ _itemID: 0 }) {
  get itemID(): unknown {
    return this._itemID;
  }
}

@answers(protocol_id.SEND_GAME_ITEM)
export class SCSendGameItem extends reply({}) {}
