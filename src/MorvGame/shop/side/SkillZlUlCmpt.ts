import type { Prefab } from '#engine/assets';
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import { Flow } from '#engine/widgets/Flow';
import type { Label } from '#engine/widgets/Label';
import type { ScrollView } from '#engine/widgets/ScrollView';
import { SkillZlItemBtnCmpt } from '#game/shop/side/SkillZlItemBtnCmpt';
import { SkillZlItemCmpt } from '#game/shop/side/SkillZlItemCmpt';
import { hasFreePack, isSkillOpen, isSoldOut } from '#game/shop/side/skillPacks';
import { ShopType } from '#main/net/contracts/shop';
import { Item } from '#main/player/items/Item';
import { ItemManager } from '#main/player/items/ItemManager';
import { shopNewConfig } from '#main/tables/initConfig';
import { UICmpt } from '#main/ui/UICmpt';

/** Half a tab at the edge shows that the row scrolls. */
export const TAB_STEP = 160;
const SCROLL_SECONDS = 0.5;

/** The shop of skill packs, with a tab for each skill that still has one to sell. */
export class SkillZlUlCmpt extends UICmpt {
  /** The skill to show first. */
  declare _params: number | string | null | undefined;
  list: Node;
  btnList: Node;
  /** The player's diamonds. */
  itemValue: Label;
  giftCards: Label;
  toggleGroupRoot: ScrollView;
  itemPrefab: Prefab;
  itemBtnPrefab: Prefab;

  /** The index of the selected tab. */
  btnType = 0;
  /** The skills of the tabs. */
  arr: number[] = [];

  override start(): void {
    this.listen(gameEvents, 'newDay', this.refresh);
    this.show();
  }

  show(): void {
    const rows = shopNewConfig.GetTypeArrConfig(ShopType.SkillPacks);
    this.showPurse();
    this.arr = [
      ...new Set(rows.filter((row) => row.SPValue && !isSoldOut(row)).map((row) => Number(row.SPValue))),
    ];
    // Packs of a locked skill can't be bought yet.
    const wishes = [(skill: number) => skill === Number(this._params), hasFreePack, isSkillOpen];
    this.btnType = wishes.map((fits) => this.arr.findIndex(fits)).find((index) => index >= 0) ?? 0;
    this.addBtns();
    for (const row of rows) {
      const node = this.itemPrefab.create();
      const cell = node.getComponent(SkillZlItemCmpt)!;
      cell.SPValue = Number(row.SPValue);
      cell.initParams([row, this.updateRed, this]);
      node.active = cell.SPValue === this.arr[this.btnType];
      this.list.addChild(node);
    }
  }

  addBtns(): void {
    for (const [index, skill] of this.arr.entries()) {
      const node = this.itemBtnPrefab.create();
      node.getComponent(SkillZlItemBtnCmpt)!.initParams([skill, () => this.select(index), this]);
      this.btnList.addChild(node);
    }
    // The tabs are ready a moment later.
    this.scheduleOnce(() => {
      this.btnList.getComponent(Flow)!.updateLayout();
      this.updateBtnShow(this.arr[this.btnType], 0);
    });
  }

  showUpdate(): void {
    for (const node of this.list.children)
      node.active = node.getComponent(SkillZlItemCmpt)!.SPValue === this.arr[this.btnType];
  }

  updateBtnShow(skill: number, seconds = SCROLL_SECONDS): void {
    for (const tab of this.btnList.getComponentsInChildren(SkillZlItemBtnCmpt))
      tab.select.active = tab.Id === skill;
    this.scrollWZ(seconds);
  }

  /** The row stays where it is if the tab is in view. Otherwise half of the next one comes into view, too. */
  scrollWZ(seconds = SCROLL_SECONDS, tab = this.btnType): void {
    const row = this.toggleGroupRoot;
    const left = TAB_STEP * tab;
    const from = row.getScrollOffset().x;
    const to = from + row.view.width;
    if (left < from) row.scrollToOffset({ x: left - TAB_STEP / 2 }, seconds);
    else if (left + TAB_STEP > to) row.scrollToOffset({ x: left + 1.5 * TAB_STEP - row.view.width }, seconds);
  }

  /** A pack was bought. */
  updateRed(): void {
    if (this.isValid) {
      this.showPurse();
      for (const tab of this.btnList.getComponentsInChildren(SkillZlItemBtnCmpt)) tab.showBadge();
      const free = this.arr.findIndex(hasFreePack);
      if (free >= 0) this.scrollWZ(SCROLL_SECONDS, free);
    }
    this.fun?.call(this.target);
  }

  private refresh(): void {
    this.showPurse();
    for (const node of this.list.children) node.getComponent(SkillZlItemCmpt)!.show();
  }

  private select(index: number): void {
    this.btnType = index;
    this.showUpdate();
    this.updateBtnShow(this.arr[index]);
  }

  private showPurse(): void {
    this.itemValue.string = ItemManager.Instance.GetItemCountString(Item.diamonds);
    this.giftCards.string = ItemManager.Instance.GetItemCountString(Item.vouchers);
  }
}
