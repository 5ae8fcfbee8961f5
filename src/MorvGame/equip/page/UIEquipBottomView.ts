/*
 * Connects the nodes of the page's lower half with UIEquipBottomCtrl. Taps and events go to the
 * controller, which settles the open tab and the filters, then calls back to mark buttons, build
 * contents and set badges. onLoad binds the buttons and builds both filter panels, which onDisable
 * needs in order to close them. onEnable subscribes, shows the unlocked tabs and lets the
 * controller open one. The gem, lineup and bag badges are worked out from here, the others by the
 * controller.
 */
import type { Component } from '#engine/Component';
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import { equipFamilySignPath, familySignPath } from '#game/equip/cells/signs';
import { EChooseCellType } from '#game/equip/EChooseCellType';
import { UIGemstoneView } from '#game/equip/gems/UIGemstoneView';
import { FilterPanel } from '#game/equip/page/FilterPanel';
import { gatedTabs, gemTabWaits, glyphTabWaits, isTabOpen, openGatedTab } from '#game/equip/page/gatedTabs';
import { UIBagView } from '#game/equip/page/UIBagView';
import { UIEquipBottomCtrl } from '#game/equip/page/UIEquipBottomCtrl';
import { UIEquipView } from '#game/equip/page/UIEquipView';
import { UILineupView } from '#game/hero/glyphs/UILineupView';
import { Core } from '#main/core/Core';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { EventNames } from '#main/core/events/EventNames';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { textByKey } from '#main/lang/textByKey';
import { EEquipAttrType, EGemAttrType } from '#main/player/equipment/EquipConst';
import { ItemManager } from '#main/player/items/ItemManager';
import { BaseView } from '#main/ui/BaseView';

const { Equip, Gemstone, Lineup, Bag } = EChooseCellType;

/** In the order of `EChooseCellType`. */
const TAB_BUTTONS = ['equipBtn', 'gemstoneBtn', 'lineupBtn', 'bagBtn'];

/** The tabs on which each action shows. */
const ACTIONS: Readonly<Record<string, readonly EChooseCellType[]>> = {
  BtnAll: [Equip, Gemstone],
  BtnLevelUp: [],
  BtnHeCheng: [Equip, Gemstone],
  BtnHeCheng2: [Lineup],
  BtnFenjie: [Equip],
};

const GEM_BADGE_DELAY = 0.06;

/**
 * A numeric enum also maps its numbers back to names at run time. For one with None = 0 and A = 1,
 * Object.values gives "None", "A", 0, 1, and the filter keeps 0 and 1.
 */
const numbersOf = (enumeration: object): number[] => Object.values(enumeration).filter(Number.isInteger);

/** The lower half of the equipment page: four tabs with their actions, filters and badges. */
export class UIEquipBottomView extends BaseView {
  readonly ctrl = new UIEquipBottomCtrl();
  private gemFilter: FilterPanel;
  private equipFilter: FilterPanel;

  override onLoad(): void {
    const { ctrl } = this;
    ctrl.setView(this);
    // The index doubles as the tab's number, so a new tab must take the same place in TAB_BUTTONS
    // as in the enum.
    for (const [tab, name] of TAB_BUTTONS.entries()) {
      BtnUtil.btnClick(this.getNode(`btnNode/${name}`)!, () => this.onTab(tab));
    }
    // The tab and the panel are looked up at the tap, which is why this can be bound before the
    // panels exist.
    this.bindAction('BtnAll', () =>
      (ctrl.chooseType === Gemstone ? this.gemFilter : this.equipFilter).toggle(),
    );
    this.bindAction('BtnLevelUp', () => ctrl.btnOneClickUpgradeClick());
    this.bindAction('BtnHeCheng', () => ctrl.btnOneClickConflateClick());
    this.bindAction('BtnHeCheng2', () => ctrl.btnLineupConflateClick());
    this.bindAction('BtnFenjie', () => ctrl.btnEquipFenjieClick());
    this.setLabelStr(this.getNode('BottomButtons/BtnLevelUp/Label'), textByKey('equip_tips_4'));
    this.setLabelStr(this.getNode('BottomButtons/BtnHeCheng/Label'), textByKey('equip_tips_5'));

    const template = this.getNode('btnCell')!;
    this.gemFilter = new FilterPanel(this.getNode('BtnLayout')!, template, {
      families: numbersOf(EGemAttrType),
      familyKey: 'gemstoneAttr_',
      familySign: familySignPath,
      onSlot: (slot) => ctrl.gemstoneFilter(slot),
      onFamily: (family) => ctrl.gemstoneFilter2(family),
    });
    this.equipFilter = new FilterPanel(this.getNode('equipBtnLayout')!, template, {
      families: numbersOf(EEquipAttrType),
      familyKey: 'equipAttr_',
      familySign: equipFamilySignPath,
      onSlot: (slot) => ctrl.equipFilter(slot),
      onFamily: (family) => ctrl.equipFilter2(family),
    });
  }

  override onEnable(): void {
    const { ctrl } = this;
    // Calls showTab because updateChooseType would return at once: the tab itself hasn't changed.
    this.listen(Core.message, 'updateBag', () => ctrl.showTab());
    this.listen(gameEvents, 'gearAsked', () => ctrl.updateChooseType(Equip));
    this.listen(Core.message, 'chagegeGemstone', () => ctrl.chagegeGemstone());
    // UIPlayerView.updateRed2 sends this, for instance after items change.
    this.listen(Core.message, 'EquipRootBtn', () => this.scheduleOnce(this.updateActionBadges));
    this.listen(Core.message, 'UpdateEquipUIAttack', () => ctrl.updateUpgradeRedPoint());
    this.listen(Core.message, 'Update_GemTable_Red', this.updateGemRed);
    this.listen(Core.message, 'Update_GemItem_RedPoint', this.updateGemRed);
    this.listen(Core.message, 'Update_Lineup_RedPoint', this.updateLineupRed);
    this.listen(Core.message, 'UpdateItemsInBag', this.updateBagRed);
    this.listen(Dispatcher, EventNames.ITEM_MODIFIED, this.updateBagRed);
    // Checked at every opening, so a tab unlocked since the last one gets its button now.
    for (const tab of [Gemstone, Lineup]) this.tabButton(tab).active = isTabOpen(gatedTabs[tab]!);
    ctrl.viewOnEnable();
    // Opening a tab sets the action badges and the equipment tab's badge; the other three tab
    // badges are asked for here.
    this.updateGemRed();
    this.updateLineupRed();
    this.updateBagRed();
  }

  override onDisable(): void {
    this.ctrl.viewOnDisable();
    // The panels are toggled by hand, so one left open would still be open at the next visit.
    this.gemFilter.close();
    this.equipFilter.close();
  }

  /**
   * Shows the actions that ACTIONS lists for the tab and hides the rest. On Gemstone, BtnAll and
   * BtnHeCheng show, while BtnHeCheng2 and BtnFenjie are hidden.
   */
  updateBtnState(chosen: EChooseCellType): void {
    for (const tab of TAB_BUTTONS.keys())
      this.tabButton(tab).getChildByName('choose')!.active = tab === chosen;
    for (const [name, tabs] of Object.entries(ACTIONS)) {
      this.setNodeActive(this.getNode(`BottomButtons/${name}`), tabs.includes(chosen));
    }
  }

  /**
   * The controller asks for this when it holds no content for the tab. Handing the new controller
   * over fills that entry, so the request isn't repeated and the node gets a single component. The
   * three methods below work the same way.
   */
  initEquipScroll(): void {
    this.ctrl.setEquipCtrl(this.addContent('equipScroll', UIEquipView).ctrl);
  }

  initGemstoneScroll(): void {
    this.ctrl.setGemstoneCtrl(this.addContent('gemstoneScroll', UIGemstoneView).ctrl);
  }

  initLineupScroll(): void {
    this.ctrl.setLineupCtrl(this.addContent('lineupScroll', UILineupView).ctrl);
  }

  initBagScroll(): void {
    this.ctrl.setBagCtrl(this.addContent('bagScroll', UIBagView).ctrl);
  }

  updateGemstoneTypeBtnState(slot: number, family: number): void {
    this.gemFilter.mark(slot, family);
  }

  updateEquipTypeBtnState(slot: number, family: number): void {
    this.equipFilter.mark(slot, family);
  }

  // Badges

  updateEquipRed(on: boolean): void {
    this.setBadge('btnNode/equipBtn', on);
  }

  /** The check walks every gem, so it runs after the busy frame that asks for it. */
  updateGemRed(): void {
    // Until showGemRed runs, the badge keeps its old state.
    this.scheduleOnce(this.showGemRed, GEM_BADGE_DELAY);
  }

  updateLineupRed(): void {
    this.setBadge('btnNode/lineupBtn', glyphTabWaits());
  }

  updateBagRed(): void {
    this.setBadge('btnNode/bagBtn', ItemManager.Instance.GetBagRedPoint());
  }

  updateUpgradeRedPoint(on: boolean): void {
    this.setBadge('BottomButtons/BtnLevelUp', on);
  }

  updateHeChengBtnRedPoint(on: boolean): void {
    this.setBadge('BottomButtons/BtnHeCheng', on);
  }

  updateFenjieRedPoint(on: boolean): void {
    this.setBadge('BottomButtons/BtnFenjie', on);
  }

  private showGemRed(): void {
    this.setBadge('btnNode/gemstoneBtn', gemTabWaits());
  }

  /** Scheduled rather than called: one reply can ask several times, and each check walks the whole bag. */
  private updateActionBadges(): void {
    this.ctrl.updateActionBadges();
    // This sets a delay of its own, so the gem check runs later than the rest of this method.
    this.updateGemRed();
    this.updateLineupRed();
  }

  /**
   * Equipment and bag have no gate and open directly. For the other two, openGatedTab either
   * refuses with a message or records the visit. That happens before the badge calls below, so the
   * badges are tested against the recorded visit.
   */
  private onTab(tab: EChooseCellType): void {
    const gate = gatedTabs[tab];
    if (gate && !openGatedTab(gate)) return;
    this.ctrl.updateChooseType(tab);
    // updateChooseType leaves this badge alone, and returns early if the tab is already open, so
    // the redraw is asked for here.
    if (tab === Gemstone) this.updateGemRed();
    if (tab === Lineup) this.updateLineupRed();
    if (tab === Bag) this.updateBagRed();
  }

  private tabButton(tab: EChooseCellType): Node {
    return this.getNode(`btnNode/${TAB_BUTTONS[tab]}`)!;
  }

  private bindAction(name: string, onTap: () => void): void {
    BtnUtil.btnTween(this.getNode(`BottomButtons/${name}`)!, onTap);
  }

  /**
   * Relies on a child named RedPoint: the path "btnNode/bagBtn" switches
   * "btnNode/bagBtn/RedPoint".
   */
  private setBadge(path: string, on: boolean): void {
    this.setNodeActive(this.getNode(`${path}/RedPoint`), on);
  }

  private addContent<View extends Component>(name: string, type: new () => View): View {
    const scroll = this.getNode(name)!;
    // showTab doesn't call updateScrollActive on a content it has just had built, so the node is
    // switched on here.
    scroll.active = true;
    return scroll.addComponent(type);
  }
}
