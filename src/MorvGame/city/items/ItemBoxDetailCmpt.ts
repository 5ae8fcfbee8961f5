/*
 * Shows a box's description, icons and contents and, if `_params` allows it, sends the request
 * that opens it. `start` unpacks the row's rewards once and uses the entries for both the
 * description and the cells. Each added cell is recorded with its id, so when an event reports one
 * of them, `choose` can look up the id that `onTapUse` later sends as `customId`. The amount sent
 * is the panel's `chosenCount`.
 */
import { cloneNode } from '#engine/cloneNode';
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import { addCaption, showMiniIcons } from '#game/city/cells/cellParts';
import { ItemCmpt } from '#game/city/cells/ItemCmpt';
import { CountPanel } from '#game/city/dialogs/CountPanel';
import { type BoxEntry, isItem, rewardOf, unpack } from '#game/city/items/boxContents';
import { ItemSourceGotoBtn } from '#game/city/items/ItemSourceGotoBtn';
import { ItemSourceHelper } from '#game/city/items/ItemSourceHelper';
import { owned } from '#game/city/items/purse';
import { showGains } from '#game/city/rewards/showGains';
import { Core } from '#main/core/Core';
import { lang } from '#main/lang/Language';
import type { TextKey } from '#main/lang/TextKey';
import { MAX_BOXES_AT_ONCE } from '#main/net/contracts/global';
import { MsgNames } from '#main/net/MsgNames';
import { postOnce } from '#main/net/spendGuard';
import { BoxOpens } from '#main/player/items/BoxOpens';
import { ItemManager } from '#main/player/items/ItemManager';
import { itemConfigs } from '#main/tables/initConfig';
import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { TipsMgr } from '#main/ui/notices/TipsMgr';

/** By `itemType`. */
const USE_TEXTS: Readonly<Record<number, TextKey>> = {
  [BoxOpens.allAtOnce]: 'itemBoxUseDesc2',
  [BoxOpens.oneAtOnce]: 'itemBoxUseDesc3',
  [BoxOpens.all]: 'itemBoxUseDesc4',
  [BoxOpens.chosen]: 'itemBoxUseDesc5',
  [BoxOpens.random]: 'itemBoxUseDesc6',
};
const GROUP = { width: 886, short: 350, tall: 550, tallFrom: 4 };
const CELL_SCALE = 0.8;

/** Shows what a box holds. From the bag it also opens the box. */
export class ItemBoxDetailCmpt extends CountPanel {
  declare _params: [itemId: string, canUse: boolean];
  MiniIconsRoot: Node;
  itemGroupNode: Node;
  UseDesc: Label;
  ItemContent: Node;
  /** The template of an item's cell. */
  Item: Node;
  /** The template of a cell's name. */
  Caption: Node;
  Select: Node;
  BtnLabel: Label;
  useGroupNode: Node;

  /**
   * Also decides which cells can be chosen: the events are global, and a cell that isn't a key
   * here is ignored.
   */
  private readonly idsByCell = new Map<Node, string>();
  private chosenId: string | undefined;

  private get itemId(): string {
    return this._params[0];
  }

  /**
   * Needs both the right to use the box and the type that lets the player choose. In a mere
   * preview no cell gets marked and `chosenId` stays undefined.
   */
  private get isChoice(): boolean {
    return this._params[1] && ItemManager.Instance.GetItemItemType(this.itemId) === BoxOpens.chosen;
  }

  /**
   * The lower of the request limit and the stock, so it is 0 for a box the player doesn't own.
   */
  protected get maxCount(): number {
    return Math.min(MAX_BOXES_AT_ONCE, owned(this.itemId));
  }

  override onLoad(): void {
    super.onLoad();
    // The cells emit these events when their description opens, so one tap both describes a reward
    // and selects it. Equipment and items report through different events, hence the three
    // listeners with one handler.
    this.listen(gameEvents, 'onCommonEquipTipsShow', this.choose);
    this.listen(gameEvents, 'onCommonItemTipsShow', this.choose);
    this.listen(gameEvents, 'onCommonItemInfoShow', this.choose);
  }

  override start(): void {
    const [id, canUse] = this._params;
    const row = itemConfigs.GetConfig(id);
    if (!row) return;
    const entries = unpack(row.itemReward);
    this.showItem(row);
    showMiniIcons(this.MiniIconsRoot, row.iconAuxiliary);
    this.Count.string = lang.format('alreadyhad', { val: owned(id) });
    this.Desc.string = describe(row.desc ?? '', entries);
    this.showContents(row, entries);
    this.useGroupNode.active = canUse;
    this.BtnLabel.string = lang.format('itemBoxUse');
    this.setCount(1);
    if (ItemSourceHelper.hasSources(id)) {
      const button = ItemSourceGotoBtn.create('sourceBtn', () => this.onTapSource());
      ItemSourceGotoBtn.placeBottomRight(button, this.TopBg.node);
    }
  }

  onTapSource(): void {
    ItemSourceHelper.showSources(this.itemId);
  }

  onTapUse(): void {
    // A choice box without a choice stops here, before anything is sent. For other boxes
    // `customId` is simply undefined.
    if (this.isChoice && !this.chosenId) {
      TipsMgr.show('qxzygwp');
      return;
    }
    const request = { itemId: this.itemId, count: this.chosenCount, customId: this.chosenId };
    // The panel closes only in the reply's callback, after the gains are shown and the bag is told
    // to update.
    postOnce(MsgNames.global_useItem, request, (reply) => {
      showGains(reply);
      Core.message.dispatchEvent('UpdateItemsInBag');
      this.doClose();
    });
  }

  private showContents(row: ConfigRow<'Item'>, entries: readonly BoxEntry[]): void {
    // If the contents are hidden, no cells are made, so there is nothing to choose from either.
    this.itemGroupNode.active = row._id !== 'MoonCard_1' && row.itemInfo !== 1;
    if (!this.itemGroupNode.active) return;
    this.UseDesc.string = lang.format(USE_TEXTS[row.itemType] ?? '');
    // Three entries get the height 350, four or more get 550.
    this.itemGroupNode.setSize(GROUP.width, entries.length < GROUP.tallFrom ? GROUP.short : GROUP.tall);
    for (const entry of entries) {
      const reward = rewardOf(entry);
      const add = (cell: Node) => this.addCell(cell, entry.id, reward.name);
      // Item cells are cloned at once. Equipment and gems hand their cell to a callback, which may
      // run later, so both ways end in `addCell`.
      if (isItem(entry)) add(this.itemCell(entry));
      else reward.createCell(add);
    }
  }

  private itemCell({ id, count }: BoxEntry): Node {
    const cell = cloneNode(this.Item);
    cell.active = true;
    cell.getComponent(ItemCmpt)!.showReward(id, count);
    return cell;
  }

  private addCell(cell: Node, id: string, name: string): void {
    // The panel may have closed before the cell arrived. With no parent to take it over, the cell
    // has to be destroyed here.
    if (!this.isValid) {
      cell.destroy();
      return;
    }
    cell.setScale(CELL_SCALE);
    addCaption(cell, this.Caption, name);
    this.idsByCell.set(cell, id);
    this.ItemContent.addChild(cell);
  }

  /** The marker becomes the cell's child, so that it scrolls with it. */
  private choose(cell: Node): void {
    if (!this.isChoice || !this.idsByCell.has(cell)) return;
    this.chosenId = this.idsByCell.get(cell);
    cell.addChild(this.Select);
    this.Select.setPosition(0, 0);
    this.Select.active = true;
  }
}

/** Replaces "{val}" with the names and counts of the contents. */
function describe(text: string, entries: readonly BoxEntry[]): string {
  // A function is used because "$" in a replacement string has a special meaning, and a name could
  // contain it. Only the first "{val}" is replaced: A with 2 and B with 5 give "【A * 2】【B * 5】".
  return text.replace('{val}', () =>
    entries.map((entry) => `【${rewardOf(entry).name} * ${entry.count}】`).join(''),
  );
}
