/*
 * Filters the item table by id and name, and asks the server to grant the chosen item. The
 * filtered rows are the shared state: a filter change rebuilds them, their number goes to the
 * virtual list, and a cell finds its row by index. A tap on a cell comes back as the choice, which
 * the grant sends together with the count.
 */
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import type { EditBox } from '#engine/widgets/EditBox';
import type { Label } from '#engine/widgets/Label';
import type { Toggle } from '#engine/widgets/Toggle';
import type { VirtualList } from '#engine/widgets/VirtualList';
import { ItemCmpt } from '#game/city/cells/ItemCmpt';
import { report } from '#game/gm/report';
import { NetworkClient } from '#main/net/NetworkClient';
import { ItemManager } from '#main/player/items/ItemManager';
import { itemConfigs } from '#main/tables/initConfig';
import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { UICmpt } from '#main/ui/UICmpt';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';

const has = (text: string | undefined, part: string) => !!text?.toLowerCase().includes(part.toLowerCase());

/** The developers' bag: every item of the game, to grant any number of it. */
export class BaggmCmpt extends UICmpt {
  /** What the id filter starts with. */
  declare _params: string | null | undefined;
  list: VirtualList;
  itemId: Label;
  itemCount: EditBox;
  selectEdit: EditBox;
  selectNameEdit: EditBox;
  toggle: Toggle;
  private chosen = '';
  private items: ConfigRow<'Item'>[] = [];

  override start(): void {
    this.listen(gameEvents, 'ITEM_MODIFIED', this.updateItems);
    this.selectEdit.string = this._params ?? '';
    this.textChange();
  }

  textChange(): void {
    const [id, name] = [this.selectEdit.string, this.selectNameEdit.string];
    // `has` is false for a row without a name, even if the filter is empty, so an empty name
    // filter has to be skipped.
    this.items = itemConfigs
      .GetArrConfig()
      .filter((row) => has(row._id, id) && (!name || has(row.name, name)));
    this.updateItems();
  }

  /**
   * Also runs after a tap and when the player's items change, with the count as it was.
   */
  updateItems(): void {
    this.list.count = this.items.length;
  }

  onRender(node: Node, index: number): void {
    const id = this.items[index]._id;
    const cell = node.getComponent(ItemCmpt)!;
    cell.selectEvent = true;
    cell.initParams([id, () => this.choose(id), this]);
    cell.start();
    cell.cqselect!.active = id === this.chosen;
  }

  addItem(): void {
    if (!this.chosen) {
      this.doClose();
      return;
    }
    // An empty count becomes 1, in the box as well.
    this.itemCount.string ||= '1';
    const wanted = { itemId: this.chosen, count: this.itemCount.string };
    NetworkClient.DoGamePostAsync('global_add_items', wanted, (reply) => {
      report(reply);
      ItemManager.Instance.UpdateItems(reply.items);
      // The reply can arrive after the panel is closed. The items are updated even then, but the
      // toggle is read only while the panel exists.
      if (this.isValid && this.toggle.isChecked) UIMgrCmpt.Instance.showLevelBoxAward(reply);
    });
  }

  /** A second tap on an item drops the choice. */
  private choose(id: string): void {
    this.chosen = id === this.chosen ? '' : id;
    this.itemId.string = this.chosen && `${id} ${itemConfigs.GetConfig(id)?.name ?? ''}`;
    this.updateItems();
  }
}
