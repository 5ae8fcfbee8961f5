/*
 * Runs the bottom bar: it checks whether a tapped page may open, passes the tap to MainUICtrl, and
 * draws locks, checkmarks and badges on the tabs. onLoad fills the nodes map from the tabs table,
 * and nearly everything else looks tabs up there, so it has to run first. Badge states come in
 * from outside, for example from TabBadges, through the update methods, which all end in
 * showBadge. The bar hides itself on start and reappears through show.
 */
import { Component } from '#engine/Component';
import type { Node } from '#engine/Node';
import { Label } from '#engine/widgets/Label';
import { Sprite } from '#engine/widgets/Sprite';
import { TaskMgr } from '#game/activity/tasks/TaskMgr';
import { castleWaits } from '#game/city/common/castleBadges';
import { canGrowGear } from '#game/city/common/equipBadges';
import type { MainUICtrl } from '#game/city/MainUICtrl';
import { isPageOpen, passesPageGate } from '#game/city/pageGates';
import type { ShopSection } from '#game/city/shopSections';
import { challengeTabWaits, markChallengeSeen, markIfUnseen } from '#game/city/TabBadges';
import { jumpToTask } from '#game/city/taskJumps';
import { hasPhantomReward } from '#game/modes/phantom/phantomState';
import { beginPause, isPaused, openWaitingOffer } from '#game/recharge/quietOffers';
import { Badge } from '#game/redpoint/badges';
import { dressBadge } from '#game/redpoint/dressBadge';
import { RPChallengeRoot } from '#game/redpoint/nodeNames';
import { RedPointName } from '#game/redpoint/RedPointConst';
import { redPoint } from '#game/redpoint/RedPointMgr';
import { RedPointModuleMgr } from '#game/redpoint/RedPointModuleMgr';
import { CoinOfferKind } from '#game/shop/coinOffer';
import { ShopManager } from '#game/shop/ShopManager';
import { Core } from '#main/core/Core';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { UIe } from '#main/ui/RES';
import { EUIName } from '#main/ui/UIConst';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';

/** The tabs in display order, with their guide ids. */
const tabs = [
  { node: 'ToggleShop', page: EUIName.Shop, tap: 'onBtnShopClickHandle', guides: ['4002'] },
  { node: 'ToggleEquip', page: EUIName.Equip, tap: 'onBtnEquipClickHandle', guides: ['4003', '2005'] },
  { node: 'ToggleFight', page: EUIName.MainCity, tap: 'onBtnFightClickHandle', guides: [] },
  { node: 'ToggleCastle', page: EUIName.Castle, tap: 'onBtnCastleClickHandle', guides: ['2004', '4001'] },
  { node: 'ToggleChallenge', page: EUIName.Challenge, tap: 'onBtnChallengeClickHandle', guides: ['5003'] },
] as const;

const OPEN = '#ffffff';
const CLOSED = '#646464';

/** The city's bottom bar of five tabs. */
export class UIBottomView extends Component {
  private ctrl: MainUICtrl;
  /**
   * Filled in onLoad in display order. Lookups assert that the page is present, so a page without
   * an entry in tabs would fail there.
   */
  private readonly nodes = new Map<EUIName, Node>();

  /**
   * Needs the nodes map, so onLoad must have run before. A tab with two guide ids is registered
   * once under each.
   */
  setCtrl(ctrl: MainUICtrl): void {
    this.ctrl = ctrl;
    for (const { page, guides } of tabs) {
      for (const id of guides) ctrl.setGuideNode(this.nodes.get(page)!, id);
    }
  }

  override onLoad(): void {
    const group = this.node.getChildByName('ToggleGroup')!;
    for (const { node, page, tap } of tabs) {
      const tab = group.getChildByName(node)!;
      this.nodes.set(page, tab);
      // The handler is called without arguments, so a tap on the shop tab passes no section, while
      // other callers may name one.
      BtnUtil.btnTween(tab, () => this[tap](), undefined, undefined, false);
    }
    RedPointModuleMgr.Inst.addCastleBtn(this.nodes.get(EUIName.Castle)!);
    RedPointModuleMgr.Inst.addCommonBtn(this.nodes.get(EUIName.Challenge)!, RPChallengeRoot);
    this.setBtnShow();
  }

  override onEnable(): void {
    this.listen(Core.message, 'goToTaskMainCity', (_event, taskType) => jumpToTask(Number(taskType), this));
  }

  override start(): void {
    // Hides the bar before the controller is told, so that uiBottomOnStart can still show it.
    this.hide();
    this.ctrl.uiBottomOnStart();
  }

  // Taps

  onBtnShopClickHandle(section?: ShopSection): void {
    if (this.mayOpen(EUIName.Shop)) this.ctrl.onBtnShopClick(section);
  }

  onBtnEquipClickHandle(): void {
    if (!this.mayOpen(EUIName.Equip)) return;
    this.ctrl.onBtnEquipClick();
    // markIfUnseen returns true just when it clears an unseen flag, so later visits don't send
    // this event.
    if (markIfUnseen(RedPointName.Equipment)) Core.message.dispatchEvent('EquipRootBtn');
  }

  /**
   * The battle tab has no page gate. After opening the page, at most one branch of prompts is
   * taken: the shop's gift first, then the xrhl panel, then a waiting offer or the coin offer.
   */
  onBtnFightClickHandle(): void {
    const shop = ShopManager.Instance;
    const manager = UIMgrCmpt.Instance;
    TaskMgr.Instance.updateActivityRed();
    this.ctrl.onBtnFightClick();
    // guideFirst ignores the pause, while openGiftInShop waits for it to end. Returning here also
    // skips the newcomer badge update below.
    if (shop.guideFirst || (shop.openGiftInShop && !isPaused())) {
      shop.sendOpenGiftInShop();
      return;
    }
    // openWaitingOffer is called as part of the next condition. The coin offer is checked if that
    // returns false, and a pause begins if the coin offer is shown.
    if (manager.needTipXrhl) manager.openUnasked(UIe.Prefab.xrhl);
    else if (!isPaused() && !openWaitingOffer())
      shop.checkCoinAd(CoinOfferKind.LowBalance, (isShown) => isShown && beginPause());
    redPoint.updateRed(Badge.NewcomerGifts);
  }

  onBtnCastleClickHandle(): void {
    if (this.mayOpen(EUIName.Castle)) this.ctrl.onBtnCastleClick();
  }

  onBtnChallengeClickHandle(): void {
    if (!this.mayOpen(EUIName.Challenge)) return;
    this.ctrl.onBtnChallengeClick();
    markChallengeSeen();
    // Has to follow markChallengeSeen, since challengeTabWaits reads the flags it sets. After
    // that, a phantom reward is what can still keep the badge lit.
    this.updateChallengeBtnRedPoint(challengeTabWaits());
  }

  /** Tells the player why, if the page can't be opened. */
  private mayOpen(page: EUIName): boolean {
    if (passesPageGate(page)) return true;
    // The tap is refused, so the controller resets the UI and the caller leaves without opening
    // the page.
    this.ctrl.resetUI();
    return false;
  }

  // Looks

  /** Greys and padlocks the tabs that the player has yet to open. */
  setBtnShow(): void {
    for (const [page, tab] of this.nodes) {
      const isOpen = isPageOpen(page);
      const color = isOpen ? OPEN : CLOSED;
      tab.getChildByName('Lock')!.active = !isOpen;
      tab.getComponent(Sprite)!.color = color;
      tab.getChildByName('Label')!.getComponent(Label)!.color = color;
    }
  }

  changeToggleChecked(name: EUIName): void {
    // Compares every tab with the given page, so the previous checkmark is cleared in the same
    // pass.
    for (const [page, tab] of this.nodes) tab.getChildByName('Checkmark')!.active = page === name;
  }

  updateShopBtnRedPoint(): void {
    this.showBadge(EUIName.Shop, !!redPoint.check(Badge.Shop));
  }

  /** A page that is lit only because it was never opened is new. */
  updateEquipBtnRedPoint(shown: boolean): void {
    // For example, a lit tab with gear that can grow gets the plain badge; lit without such gear,
    // it counts as new.
    this.showBadge(EUIName.Equip, shown, shown && !canGrowGear());
  }
  updateCastleBtnRedPoint(shown: boolean): void {
    this.showBadge(EUIName.Castle, shown, shown && !castleWaits());
  }
  updateChallengeBtnRedPoint(shown: boolean): void {
    this.showBadge(EUIName.Challenge, shown, shown && !hasPhantomReward());
  }

  private showBadge(page: EUIName, shown: boolean, isNew = false): void {
    const badge = this.nodes.get(page)!.getChildByName('RedPoint')!;
    badge.active = shown;
    // The look is set even while the badge is hidden, so it doesn't keep an earlier "new" style.
    dressBadge(badge, isNew);
  }

  show(): void {
    this.node.active = true;
  }

  hide(): void {
    this.node.active = false;
  }
}
