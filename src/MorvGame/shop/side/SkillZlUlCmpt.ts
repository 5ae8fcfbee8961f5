/*
 * Builds a tab for each skill that still has an unsold pack and a cell for each pack row, then
 * shows a tab's packs by switching cell nodes on and off. `btnType` is an index into `arr`, and
 * the skill found there decides which cells and which tab are marked, so both fields have to be
 * set before anything is shown or scrolled. A purchase or a new day updates labels in place and
 * leaves the tabs as they are.
 */
import type { Prefab } from '#engine/assets';
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { ScrollView } from '#engine/widgets/ScrollView';
import { SkillZlItemBtnCmpt } from '#game/shop/side/SkillZlItemBtnCmpt';
import { SkillZlItemCmpt } from '#game/shop/side/SkillZlItemCmpt';
import { isSkillOpen, isSoldOut } from '#game/shop/side/skillPacks';
import { ShopType } from '#main/net/contracts/shop';
import { Item } from '#main/player/items/Item';
import { ItemManager } from '#main/player/items/ItemManager';
import { shopNewConfig } from '#main/tables/initConfig';
import { UICmpt } from '#main/ui/UICmpt';

export const TAB_STEP = 180;
/** Tabs up to this index are in view without scrolling. */
const LAST_IN_VIEW = 4;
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

  /**
   * Adds to both lists without emptying them, so a second call would double the tabs and cells; a
   * new day goes through `refresh` instead.
   */
  show(): void {
    const rows = shopNewConfig.GetTypeArrConfig(ShopType.SkillPacks);
    this.showPurse();
    this.arr = [
      ...new Set(rows.filter((row) => row.SPValue && !isSoldOut(row)).map((row) => Number(row.SPValue))),
    ];
    // A requested skill wins even while locked, if it has a tab; otherwise the first open skill is
    // taken. With tabs for 3, 7 and 9 and only 9 open, 7 gives index 1 and 5 gives index 2. With
    // none open, the -1 becomes the first tab.
    const wanted = this.arr.indexOf(Number(this._params));
    // Packs of a locked skill can't be bought yet.
    this.btnType = Math.max(0, wanted < 0 ? this.arr.findIndex(isSkillOpen) : wanted);
    this.addBtns();
    // Sold-out packs get cells too, and show beside a pack of the same skill that is still on
    // sale.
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
    // Reads the selection when it runs, so a tab tapped during the wait stays selected.
    this.scheduleOnce(() => this.updateBtnShow(this.arr[this.btnType]), SCROLL_SECONDS);
  }

  showUpdate(): void {
    for (const node of this.list.children)
      node.active = node.getComponent(SkillZlItemCmpt)!.SPValue === this.arr[this.btnType];
  }

  updateBtnShow(skill: number): void {
    for (const tab of this.btnList.getComponentsInChildren(SkillZlItemBtnCmpt))
      tab.select.active = tab.Id === skill;
    this.scrollWZ();
  }

  scrollWZ(): void {
    // Index 5 scrolls to 900; index 4 or lower scrolls back to the start.
    const x = this.btnType > LAST_IN_VIEW ? TAB_STEP * this.btnType : 0;
    this.toggleGroupRoot.scrollToOffset({ x }, SCROLL_SECONDS);
  }

  /** A pack was bought. */
  updateRed(): void {
    // The labels are written only while this component is valid, but the callback runs either way.
    if (this.isValid) this.showPurse();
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
