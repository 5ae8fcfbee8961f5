import type { Prefab } from '#engine/assets';
import { gameEvents } from '#engine/EventBus';
import { type Tween, tween } from '#engine/motion/Tween';
import type { Node } from '#engine/Node';
import type { ScrollView } from '#engine/widgets/ScrollView';
import { Toggle } from '#engine/widgets/Toggle';
import { ShopSection } from '#game/city/shopSections';
import { sectionWaits } from '#game/shop/badges';
import { ShopItem2BoxCmpt } from '#game/shop/boxes/ShopItem2BoxCmpt';
import { ShopListItemCmpt } from '#game/shop/page/ShopListItemCmpt';
import { eventsOnSale, openSections, Store } from '#game/shop/page/sections';
import { fillCells } from '#game/shop/RowCell';
import { ShopCtrl } from '#game/shop/ShopCtrl';
import { ShopManager } from '#game/shop/ShopManager';
import { ShopTitle } from '#game/shop/ShopTitle';
import { PoolSystem } from '#main/core/assets/PoolSystem';
import { Core } from '#main/core/Core';
import { isBoxId, isChest } from '#main/player/boxKinds';
import { hasPassed } from '#main/player/progress/highestPassedLevel';
import { boxPriceConfig, systemConfigs } from '#main/tables/initConfig';
import { UIe } from '#main/ui/RES';
import { UICell } from '#main/ui/UICell';
import { UICmpt } from '#main/ui/UICmpt';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';

const Tab = {
  None: -1,
  Boxes: 1,
  Resources: 3,
  Free: 4,
  Coins: 5,
  Diamonds: 6,
  RankBoosts: 7,
  Cards: 8,
} as const;
/** The tabs of the sections whose `ShopSection` isn't the tab's number. */
const tabOf: Readonly<Record<number, number>> = {
  [ShopSection.Free]: Tab.Free,
  [ShopSection.Coins]: Tab.Coins,
  [ShopSection.Diamonds]: Tab.Diamonds,
  [ShopSection.Boosts]: Tab.RankBoosts,
  [ShopSection.Cards]: Tab.Cards,
};

const DEFAULT_BOX_LEVEL = 10;
/** How far below the view's top edge a jump puts the title. */
const TITLE_MARGIN = 80;
/** Points per second. */
const JUMP_SPEED = 5000;
const SHORTEST_JUMP = 0.1;
const GLIDE_SECONDS = 0.5;
const ScrollEvent = { scrolling: 4, ended: 9 } as const;
const FOLLOW_EVERY = 10;
const MEASURE_EVERY = 100;

/** The shop page: one long list of sections, and a strip of tabs that jumps to them and follows the scroll. */
export class ShopUICmpt extends UICell {
  /** The column of sections. */
  list1: Node;
  boxlist: Node;
  Node1: Node;
  sorBox: ScrollView;
  /** The scrolled content. */
  allList: Node;
  baoxTitle: Node;
  cardArea: Node;
  shopCard1Parent: Node;
  shopCard2Parent: Node;
  /** The slot of the level gifts' panel, `itemPrefab`. */
  centent: Node;
  itemPrefab: Prefab;
  toggleGroupRoot: ScrollView;
  toggleList: Node;
  /** The tabs of the boxes, the cards and the rank boosts. */
  btn1: Node;
  btn8: Node;
  btn7: Node;

  /** Only the page of kind 1 has lists. */
  btnType = 1;
  /** The y of each visible title in `allList`, by section number. */
  readonly titleMap = new Map<number, number>();
  /** The tab to jump to once the lists are built. */
  lastD: number = Tab.None;
  /** Whether the sections and the boxes have been built. */
  res1 = false;
  res2 = false;
  /** Scroll events until the tab next follows, and until the titles are next measured. */
  private scrollCd = FOLLOW_EVERY;
  private scrollCd2 = 0;
  private jump: Tween<Node> | undefined;
  private wasEnabled = false;
  private hasCards = false;
  /** The races whose packs are listed. */
  private races = '';

  override onLoad(): void {
    ShopCtrl.Inst.setView(this);
  }

  override onEnable(): void {
    // A fresh record also follows a lost reply, and cards are sold here, so none of these moves the page.
    // The day's races are known only once the events are filed.
    for (const event of ['newDay', 'customActivitiesFiled', 'buyMetchard'] as const)
      this.listen(gameEvents, event, this.listArr1);
    this.listen(gameEvents, 'updateFight', this.show);
    this.listen(Core.message, 'shop_update_postion1', () => this.updatePostion(ShopSection.Diamonds));
    this.listen(Core.message, 'shop_update_postion2', () => this.updatePostion(ShopSection.Coins));
    this.listen(Core.message, 'shop_update_postion7', () => this.updatePostion(ShopSection.Cards));
    this.listen(Core.message, 'shop_update_postion', this.openSection);
    this.listen(Core.message, 'ShopBtn', this.showBadges);
    this.listen(gameEvents, 'ITEM_MODIFIED', this.showBadges);
    this.listen(this.sorBox.node, 'scroll-began', () => this.jump?.stop());
    const manager = UIMgrCmpt.Instance;
    if (manager.ShopInitLocal) ShopManager.Instance.goto = ShopSection.Boxes;
    manager.ShopInitLocal = false;
    if (this.wasEnabled) {
      this.listArr1();
      // The tabs are enabled after this page, and can't be selected before.
      this.scheduleOnce(this.openSection);
    }
    this.wasEnabled = true;
  }

  override start(): void {
    this.btnType = this._params || this.btnType;
    this.schedule(this.followRaces, 1);
    this.show();
  }

  override onDestroy(): void {
    ShopCtrl.Inst.viewOnDestroy();
  }

  show(): void {
    if (this.btnType === 1) {
      this.scheduleOnce(this.listArr1);
      this.Node1.active = true;
    }
    if (ShopManager.Instance.goto) this.openSection();
    else this.sorBox.scrollToTop();
    if (this.centent.children.length === 0) this.centent.addChild(this.itemPrefab.create());
  }

  /** Builds the lists, or redraws them. */
  listArr1(): void {
    const sections = openSections();
    this.races = eventsOnSale().join();
    const hasBoxes = hasPassed(systemConfigs.GemBox_Unlocking ?? DEFAULT_BOX_LEVEL);
    // Of the known boxes only the two chests are sold here.
    const boxes = boxPriceConfig
      .GetArrConfig()
      .filter(({ _id }) => (isChest(_id) ? hasBoxes : !isBoxId(_id)));
    this.btn1.active = this.baoxTitle.active = hasBoxes;
    this.btn7.active = sections.some(({ type }) => type === Store.RankBoosts);
    this.showCards();
    this.showBadges();
    this.withPrefab(UIe.Prefab.shopListItem, (prefab) => {
      fillCells(this.list1, sections, [prefab, ShopListItemCmpt]);
      this.res1 = true;
    });
    this.withPrefab(UIe.Prefab.shopItem2Box, (prefab) => {
      fillCells(this.boxlist, boxes, [prefab, ShopItem2BoxCmpt]);
      this.res2 = true;
    });
  }

  /** No event tells when a race ends. */
  private followRaces(): void {
    if (this.res1 && eventsOnSale().join() !== this.races) this.listArr1();
  }

  showBadges(): void {
    for (const [i, tab] of this.toggleList.children.entries())
      tab.getChildByName('RedPoint')!.active = sectionWaits(i + 1);
  }

  showCards(): void {
    const isOpen = hasPassed(systemConfigs.Privileges_Unlocking);
    this.cardArea.active = this.btn8.active = isOpen;
    if (!isOpen) return;
    const slots = [
      [this.shopCard1Parent, UIe.Prefab.shopCardItem1],
      [this.shopCard2Parent, UIe.Prefab.shopCardItem2],
    ] as const;
    for (const [slot, path] of slots) {
      if (this.hasCards) slot.children[0]?.getComponent(UICmpt)?.start?.();
      else this.withPrefab(path, (prefab) => slot.addChild(prefab.create()));
    }
    this.hasCards = true;
  }

  onTapToggle(_event: unknown, tab: string): void {
    this.jumpTo(Number(tab));
  }

  private openSection(): void {
    this.updatePostion(ShopManager.Instance.goto);
  }

  /** Jumps by a value of `ShopManager.goto`. 0 means that the jump has been made already. */
  updatePostion(code: number): void {
    ShopManager.Instance.goto = 0;
    if (code) this.jumpTo(tabOf[code] ?? code);
  }

  onScroll(_view: ScrollView, event: number): void {
    if (event === ScrollEvent.ended) this.scrollStop();
    if (event !== ScrollEvent.scrolling) return;
    if (this.scrollCd2-- <= 0) {
      this.scrollCd2 = MEASURE_EVERY;
      this.calculateTitle();
    }
    if (this.scrollCd-- <= 0) {
      this.scrollCd = FOLLOW_EVERY;
      this.followScroll();
    }
  }

  scrollStop(): void {
    this.calculateTitle();
    this.followScroll();
  }

  calculateTitle(): void {
    const { allList, titleMap } = this;
    allList.settle();
    titleMap.clear();
    for (const { node, type } of allList.getComponentsInChildren(ShopTitle)) {
      const { x, y } = node.worldPosition;
      if (node.isLive) titleMap.set(type, allList.toLocal(x, y).y);
    }
  }

  private jumpTo(tab: number): void {
    const { sorBox, allList } = this;
    this.calculateTitle();
    sorBox.stopScrolling();
    this.jump?.stop();
    if (!this.res1 || !this.res2) {
      this.lastD = tab;
      return;
    }
    const aim = -(this.titleMap.get(tab) ?? 0) - TITLE_MARGIN;
    const way = Math.max(0, Math.min(aim, sorBox.getMaxScrollOffset().y)) - sorBox.getScrollOffset().y;
    const atSpeed = Math.abs(way) / JUMP_SPEED;
    const seconds = atSpeed < SHORTEST_JUMP ? GLIDE_SECONDS : atSpeed;
    if (tab === Tab.Boxes) {
      sorBox.scrollToTop(seconds);
      return;
    }
    // Moved directly, so that the tabs don't follow through the sections on the way.
    this.jump = tween(allList).by(seconds, { y: way }, { easing: 'sineOut' }).start();
    this.selectTab(tab === Tab.RankBoosts ? Tab.Diamonds : tab);
  }

  /** Selects the last section whose title has reached the top. The list's end counts for its last section. */
  private followScroll(): void {
    const offset = this.sorBox.getScrollOffset().y;
    const isAtEnd = offset > 0 && offset >= this.sorBox.getMaxScrollOffset().y - 1;
    const titles = [...this.titleMap];
    const reached = titles.findLast(([, y]) => isAtEnd || -y <= offset + TITLE_MARGIN + 1) ?? titles[0];
    if (reached) this.selectTab(reached[0]);
  }

  /** The strip is a little wider than the screen, so it scrolls to the half with the tab. */
  private selectTab(tab: number): void {
    this.toggleList.children[tab - 1]?.getComponent(Toggle)?.setSilently(true);
    if (tab > Tab.Resources) this.toggleGroupRoot.scrollToRight(GLIDE_SECONDS);
    else this.toggleGroupRoot.scrollToLeft(GLIDE_SECONDS);
  }

  private withPrefab(path: string, build: (prefab: Prefab) => void): void {
    PoolSystem.Inst.getPrefab('MorvBundle', path, (error, prefab) => {
      if (!prefab) return console.error(error);
      if (!this.isValid) return;
      build(prefab);
      if (this.res1 && this.res2) this.scheduleOnce(this.onBuilt);
    });
  }

  private onBuilt(): void {
    const tab = this.lastD;
    this.lastD = Tab.None;
    if (tab !== Tab.None) this.jumpTo(tab);
    else if (!this.jump?.isRunning) this.scrollStop();
  }
}
