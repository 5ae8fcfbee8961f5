/*
 * Builds the castle's strip of tabs and fetches the content of a tab when it is first opened. A
 * tap runs through `choose` to `open`, which either shows the cached node or hands over to `load`,
 * whose callback stores the node that arrives. `openTab` ties these together: it names the chosen
 * tab even while its content is still on the way. Buttons are made once on load, while their
 * visibility and badges are read again from the tab rules on each enable and on events.
 */
import { cloneNode } from '#engine/cloneNode';
import { gameEvents } from '#engine/EventBus';
import { widgetOf } from '#engine/layout';
import type { Node } from '#engine/Node';
import { Edges } from '#engine/widgets/Edges';
import { CastleUICtrl } from '#game/castle/CastleUICtrl';
import { type BuiltContent, type CastleTabName, castleContents } from '#game/castle/castleContents';
import { castleTabs } from '#game/castle/castleTabs';
import { FactoryMgr } from '#game/castle/workshop/FactoryMgr';
import { markSeen } from '#game/city/common/seenFlags';
import { pointAt } from '#game/guide/anchors';
import { GuideId } from '#game/guide/GuideId';
import { GuideSwitch } from '#game/guide/GuideSwitch';
import { RedPointEventName, RedPointName } from '#game/redpoint/RedPointConst';
import { BundleID } from '#main/core/assets/BundleID';
import { PoolSystem } from '#main/core/assets/PoolSystem';
import { Core } from '#main/core/Core';
import { ViewUtil } from '#main/core/view/ViewUtil';
import { textByKey } from '#main/lang/textByKey';
import { SPlayer } from '#main/player/SPlayer';
import { MBaseView } from '#main/ui/MBaseView';

/**
 * The key order of `castleTabs` is the order in which the buttons are added to the strip.
 */
const TAB_NAMES = Object.keys(castleTabs) as CastleTabName[];
const WORKSHOP_ANCHOR_DELAY = 0.3;

/** The castle page: a strip of tabs, and the content of the open one. */
export class CastleUI extends MBaseView {
  ctrl: CastleUICtrl | undefined;
  private readonly buttons = new Map<CastleTabName, Node>();
  /**
   * Holds only content that has arrived. Content of tabs left earlier stays here with its node
   * inactive, until it is found stale.
   */
  private readonly contents = new Map<CastleTabName, BuiltContent & { node: Node }>();
  /**
   * Tabs whose node has been requested but hasn't arrived, so that a tab is not requested twice at
   * once.
   */
  private readonly loading = new Set<CastleTabName>();
  private openTab: CastleTabName | undefined;

  setCtrl(ctrl: CastleUICtrl): void {
    this.ctrl = ctrl;
  }

  override onLoad(): void {
    // `setView` calls back `setCtrl`, so `ctrl` is set from here on.
    CastleUICtrl.Inst.setView(this);
    for (const name of TAB_NAMES) this.buttons.set(name, this.createButton(name));
  }

  /**
   * The rules come before `fitStrip`, which reads the buttons' visibility. The magic tab goes
   * straight to `open`, because `choose` would do nothing if that tab were already open or its
   * button hidden.
   */
  override onEnable(): void {
    for (const name of TAB_NAMES) this.applyRule(name);
    this.open('btn_magic');
    if (FactoryMgr.Instance.checkUpdate()) FactoryMgr.Instance.sendGetStudio();
    this.fitStrip();
    SPlayer.Inst.isShowMagicBookRed = false;

    this.listen(gameEvents, 'FACTORY_SHOW_RED', this.showWorkshopBadge);
    this.listen(Core.message, 'event_skill_level_up', this.showMagicBadge);
    this.listen(Core.message, 'clickBookNode', this.showMagicBadge);
    this.listen(Core.message, RedPointEventName.EquipCastleBtn, this.showBadges);
    this.listen(Core.message, 'updateWallBtnActive', this.updateWallTab);
  }

  /**
   * `openTab` keeps its value here; the next enable moves it back to the magic tab.
   */
  override onDisable(): void {
    if (this.openTab) this.contents.get(this.openTab)?.leave?.();
  }

  /**
   * Goes through the whole map, because tabs visited earlier still hold content that is merely
   * hidden.
   */
  override onDestroy(): void {
    for (const content of this.contents.values()) content.discard?.();
  }

  /** Acts like a tap on the tab's button. A tab without a button can't be chosen. */
  choose(name: CastleTabName): void {
    if (name === this.openTab || !this.button(name).active) return;
    // `markSeen` has to come first, since both the event and `applyRule` ask the tab's badge rule
    // again.
    if (name === 'btn_monsterGuide') {
      markSeen(RedPointName.MonsterGuide);
      Core.message.dispatchEvent(RedPointEventName.EquipCastleBtn);
      this.applyRule(name);
    }
    // Switches the badge off without asking its rule. The next event that redraws badges decides
    // anew.
    if (name === 'btn_magic') this.badge(name).active = false;
    this.open(name);
  }

  /**
   * The tab's name serves as the node's name and as the last part of the icon's path, so a new tab
   * needs a picture of the same name.
   */
  private createButton(name: CastleTabName): Node {
    const button = cloneNode(this.getNode('BtnCell')!);
    button.name = name;
    this.setLabelStr(button.getChildByName('title'), textByKey(castleTabs[name].title));
    ViewUtil.setSprite(button.getChildByName('icon')!, BundleID.MorvBundle, `Castle/tab/${name}`);
    this.setBtnCallBack(this, button, () => this.choose(name));
    this.getScrollContent(this.getNode('btnScroll'))!.addChild(button);
    return button;
  }

  /**
   * Leaves the strip's size alone. Where a tab may have appeared or gone, `fitStrip` has to
   * follow.
   */
  private applyRule(name: CastleTabName): void {
    const button = this.button(name);
    button.active = castleTabs[name].isOpen();
    this.showBadge(name);
    if (name === 'btn_workshop' && button.active && GuideSwitch.workshopGuideEnabled)
      pointAt(button, GuideId.workshop, 2, WORKSHOP_ANCHOR_DELAY);
  }

  /** A lone tab needs no strip, and its content takes the room. */
  private fitStrip(): void {
    const strip = this.getNode('btnScroll')!;
    // The magic tab doesn't count here, and its own button then follows the strip. This overrules
    // what `applyRule` set for it.
    strip.active = TAB_NAMES.some((name) => name !== 'btn_magic' && this.button(name).active);
    this.button('btn_magic').active = strip.active;
    // With a strip 100 high whose bottom is 10, the content starts at 110; with the strip hidden
    // it starts at 10.
    const bottom = widgetOf(strip, Edges).bottom! + (strip.active ? strip.height : 0);
    widgetOf(this.getNode('content')!, Edges).bottom = bottom;
  }

  private showBadge(name: CastleTabName): void {
    this.badge(name).active = castleTabs[name].hasBadge();
  }

  private showBadges(): void {
    for (const name of TAB_NAMES) this.showBadge(name);
  }

  private showMagicBadge(): void {
    this.showBadge('btn_magic');
  }

  private showWorkshopBadge(): void {
    this.showBadge('btn_workshop');
  }

  /**
   * The wall tab can be the only one beside the magic tab, so the whole strip may come or go with
   * it.
   */
  private updateWallTab(): void {
    this.applyRule('btn_wallNew');
    this.fitStrip();
  }

  private open(name: CastleTabName): void {
    if (this.openTab && this.openTab !== name) this.contents.get(this.openTab)?.leave?.();
    // Must be set before `load`, whose callback compares it with the tab that arrived.
    this.openTab = name;
    for (const [each, button] of this.buttons) button.getChildByName('choose')!.active = each === name;
    for (const { node } of this.contents.values()) node.active = false;

    const content = this.contents.get(name);
    // Content without an `isStale` check never expires.
    if (content && !content.isStale?.()) {
      content.node.active = true;
      content.revisit?.();
      return;
    }
    // `discard` runs while the node still exists. Deleting the entry keeps `onDestroy` from
    // discarding the same content again.
    content?.discard?.();
    content?.node.destroy();
    this.contents.delete(name);
    this.load(name);
  }

  /** The player may have chosen another tab by the time the node arrives. */
  private load(name: CastleTabName): void {
    // Going from one tab to another and back during a load needs no second request: the first
    // one's callback looks at `openTab` only on arrival.
    if (this.loading.has(name)) return;
    this.loading.add(name);
    const source = castleContents[name];
    PoolSystem.Inst.getNode(BundleID.MorvBundle, source.path, (error, node) => {
      // Cleared on failure too, or the tab could never be requested again.
      this.loading.delete(name);
      if (!node) console.error(error);
      else if (!this.isValid) node.destroy();
      else {
        // `prepare` sees the node before it joins the page, `build` afterwards. A tab without
        // `build` is stored with its node alone, as spreading undefined adds nothing.
        source.prepare?.(node);
        this.getNode('content')!.addChild(node);
        this.contents.set(name, { ...source.build?.(node), node });
        // If the workshop is tapped and then the magic tab before the workshop's node arrives,
        // that node is cached but stays hidden.
        node.active = name === this.openTab;
      }
    });
  }

  private button(name: CastleTabName): Node {
    // The assertion holds once `onLoad` has made a button for each tab name.
    return this.buttons.get(name)!;
  }

  private badge(name: CastleTabName): Node {
    return this.button(name).getChildByName('RedPoint')!;
  }
}
