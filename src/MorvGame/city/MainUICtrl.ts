import { LoadingCtrl } from '#boot/LoadingCtrl';
import { gameEvents } from '#engine/EventBus';
import { Tween, tween } from '#engine/motion/Tween';
import type { Node } from '#engine/Node';
import { Edges } from '#engine/widgets/Edges';
import { type CityPage, cityPages } from '#game/city/cityPages';
import { UnlockCheck } from '#game/city/gates/UnlockCheck';
import type { MainUIView } from '#game/city/MainUIView';
import { isNewcomer } from '#game/city/map/isNewcomer';
import type { MapCtrl } from '#game/city/map/MapCtrl';
import { openPlot } from '#game/city/map/PlotView';
import { ShopSection } from '#game/city/shopSections';
import { TabBadges } from '#game/city/TabBadges';
import type { UIBottomView } from '#game/city/UIBottomView';
import type { UITopView } from '#game/city/UITopView';
import { sectionWithGift } from '#game/shop/badges';
import { ShopManager } from '#game/shop/ShopManager';
import { PoolSystem } from '#main/core/assets/PoolSystem';
import { playBGM } from '#main/core/audio/GlobalSoundCtrl';
import { Core } from '#main/core/Core';
import { features } from '#main/core/features';
import { MainTask, type MainTaskType } from '#main/net/contracts/tasks';
import { Morv } from '#main/player/Morv';
import { SPlayer } from '#main/player/SPlayer';
import { UICmpt } from '#main/ui/UICmpt';
import { EUIName } from '#main/ui/UIConst';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';

/** Distance the bars slide off screen before a battle. */
const BAR_WAY = 256;
const SLIDE_SECONDS = 1;
const LEVEL_UP_DELAY = 1.5;
/** The guide whose texts go on with the story over the map. */
const MAP_STORY = '3001';

/** The section at which the shop opens, by the type of the main task. */
const SECTION_OF_TASK: Readonly<Partial<Record<MainTaskType, ShopSection>>> = {
  [MainTask.coinPurchases]: ShopSection.Coins,
  [MainTask.gearDraws]: ShopSection.Boxes,
  [MainTask.gemDraws]: ShopSection.Boxes,
};

/** Controls the main screen: the start of a session, the top and bottom bars and the page between them. */
export class MainUICtrl {
  private view: MainUIView;
  private top: UITopView;
  private bottom: UIBottomView;
  private badges: TabBadges;
  private map: MapCtrl;
  private centre: Node;
  private currentName = EUIName.MainCity;
  /** True while the current page is visible or loading; false during a battle. */
  private isShown = false;
  private readonly pages = new Map<EUIName, Node>();
  /** Tutorial target nodes, by guide id. */
  private readonly guideNodes = new Map<string, Node>();
  /** What is left of the start-up sequence. One step runs per frame. */
  private steps: (() => void)[] = [];

  setView(view: MainUIView): void {
    this.view = view;
  }

  setUITopView(top: UITopView): void {
    this.top = top;
  }

  setUIBottomView(bottom: UIBottomView): void {
    this.bottom = bottom;
    this.badges = new TabBadges(bottom);
    bottom.setCtrl(this);
  }

  setMapCtrl(map: MapCtrl): void {
    this.map = map;
  }

  setCenterNode(node: Node): void {
    this.centre = node;
  }

  /** The view gets no events during a battle; `doReadyToMain` checks all badges afterwards. */
  viewOnLoaded(): void {
    const { view, badges, bottom } = this;
    const checkCastle = () => badges.checkCastle();
    view.listen(Core.message, 'EquipRootBtn', () => badges.checkEquip());
    view.listen(Core.message, 'EquipCastleBtn', checkCastle);
    view.listen(Core.message, 'clickBookNode', checkCastle);
    view.listen(Core.message, 'updateWallBtnActive', checkCastle);
    view.listen(gameEvents, 'FACTORY_SHOW_RED', checkCastle);
    view.listen(Core.message, 'task_phatom_info', () => badges.checkChallenge());
    view.listen(Core.message, 'PhantomRewardsClaimed', () => badges.checkChallenge());
    view.listen(gameEvents, 'newDay', () => badges.onRecordRenewed());
    view.listen(Core.message, 'ShopBtn', () => bottom.updateShopBtnRedPoint());
    view.listen(Core.message, 'TeamRaidOpen', () => bottom.setBtnShow());
    view.listen(Core.message, 'PlotClosed', () => this.onPlotClosed());
    view.listen(Core.message, 'PerformingFinished', () => this.onPerformingFinished());
    // On a slow line a battle's experience arrives after the return.
    view.listen(SPlayer.Inst.level, 'change', () => this.viewOnEnable());
  }

  viewOnEnable(): void {
    this.view.scheduleOnce(UnlockCheck.checkLevelUp, LEVEL_UP_DELAY);
  }

  viewOnUpdate(): void {
    this.steps.shift()?.();
  }

  // Start-up

  uiBottomOnStart(): void {
    this.steps = isNewcomer()
      ? [() => this.showOpening(), openPlot]
      : [() => this.showCity(), rebuildFashions, ...this.badges.checks, hideLogin, resumeLesson];
  }

  private showCity(): void {
    hideLogin();
    this.showBars();
    this.showCenterNode(EUIName.MainCity);
  }

  private showOpening(): void {
    hideLogin();
    this.showWorldMap();
    this.top.hide();
    this.bottom.hide();
  }

  private onPlotClosed(): void {
    this.steps = [() => this.showWayToBattle(), rebuildFashions, () => this._checkModelOpen()];
  }

  private showWayToBattle(): void {
    this.map.startPerforming();
    this.openGuideNode(MAP_STORY);
  }

  private onPerformingFinished(): void {
    this.steps = [() => this.startFirstBattle()];
  }

  private startFirstBattle(): void {
    this.showBars();
    this.slideBars(BAR_WAY, 0);
    Core.message.dispatchEvent('PrepareToBattle', { level: 1 });
    this.map.hide();
  }

  _checkModelOpen(): void {
    for (const check of this.badges.checks) check();
  }

  // Pages

  showWorldMap(): void {
    this.map.show();
  }

  showCenterNode(name: EUIName): void {
    Core.message.dispatchEvent('update_attack_img', name);
    if (this.isShown && name === this.currentName) return;
    this.hidePage();
    this.map.hide();
    this.currentName = name;
    this.isShown = true;
    this.showPage(name, cityPages[name]);
    Morv.myself.centerNodeChange(name);
    this.bottom.changeToggleChecked(name);
  }

  private showPage(name: EUIName, page: CityPage): void {
    playBGM(page.music);
    const known = this.pages.get(name);
    if (known) {
      known.active = true;
      page.onShow?.();
      return;
    }
    PoolSystem.Inst.getNode('MorvBundle', page.prefab, (error, node) => {
      if (!node) {
        console.error(error);
        if (name === this.currentName) this.isShown = false;
        LoadingCtrl.Inst.hide();
        return;
      }
      // A page that was left and chosen again while it loaded arrives twice.
      if (this.pages.has(name)) {
        node.destroy();
        return;
      }
      if (page.view) node.addComponent(page.view);
      this.pages.set(name, node);
      node.active = this.isShown && name === this.currentName;
      this.addContent(node);
    });
  }

  addContent(node: Node): void {
    this.centre.addChild(node);
  }

  private hidePage(): void {
    const node = this.pages.get(this.currentName);
    if (node) node.active = false;
    this.isShown = false;
  }

  /** Opens the shop at a section, or else where the main task is done or something is free. */
  onBtnShopClick(section = SECTION_OF_TASK[features.mainTasks.getMainTaskType()]): void {
    const shop = ShopManager.Instance;
    shop.goto = section ?? (shop.goto || (sectionWithGift() ?? 0));
    this.showCenterNode(EUIName.Shop);
  }
  onBtnEquipClick(): void {
    this.showCenterNode(EUIName.Equip);
  }
  onBtnFightClick(): void {
    this.showCenterNode(EUIName.MainCity);
  }
  onBtnCastleClick(): void {
    this.showCenterNode(EUIName.Castle);
  }
  onBtnChallengeClick(): void {
    this.showCenterNode(EUIName.Challenge);
  }

  /** Reselects the current page's tab after a tap that didn't switch pages. */
  resetUI(): void {
    this.bottom.changeToggleChecked(this.currentName);
  }

  // Guide

  setGuideNode(node: Node, guideId: string): void {
    this.guideNodes.set(guideId, node);
  }

  openGuideNode(guideId: string, enable = false): boolean {
    const node = this.guideNodes.get(guideId);
    if (!node) return false;
    node.active = true;
    return enable && features.guide.restart(node, guideId);
  }

  // Entering and leaving battle

  /** Slides the bars off screen, then signals that the battle can start. */
  doReadyToBattle(): void {
    this.hidePage();
    this.slideBars(BAR_WAY, SLIDE_SECONDS, () => Core.message.dispatchEvent('MainUIHasBeenHidden'));
  }

  /** Restores the city after a battle that didn't start. A newcomer has neither a page nor bars by then. */
  stayInCity(): void {
    if (this.isShown) {
      playBGM(cityPages[this.currentName].music);
      return;
    }
    this.showCenterNode(this.currentName);
    this.doReadyToMain();
  }

  hideWithFight(): void {
    this.view.node.active = false;
  }

  showWithLeavingBattle(): void {
    const manager = UIMgrCmpt.Instance;
    this.view.node.active = true;
    this.showCenterNode(manager.LeaveBattlePanel ?? EUIName.MainCity);
    manager.LeaveBattlePanel = undefined;
  }

  doReadyToMain(): void {
    this.slideBars(0, SLIDE_SECONDS, () => {
      for (const bar of [this.top, this.bottom]) bar.getComponent(Edges)!.enabled = true;
      this._checkModelOpen();
      SPlayer.Inst.isShowMagicBookRed = true;
    });
  }

  private showBars(): void {
    this.top.show();
    this.bottom.show();
  }

  private slideBars(way: number, seconds: number, then?: () => void): void {
    slide(this.top.node, way, seconds);
    slide(this.bottom.node, -way, seconds, then);
  }

  // Nothing calls the members below

  /** Shows the shop page and draws it again. Does nothing before its first visit. */
  updateShop(): void {
    const page = this.pages.get(EUIName.Shop);
    if (!page) return;
    this.showCenterNode(EUIName.Shop);
    for (const panel of page.getComponents(UICmpt)) panel.start?.();
  }

  getGuideNode(guideId: string): Node | undefined {
    return this.guideNodes.get(guideId);
  }
}

/** Moves a bar to an offset from its place of rest, which depends on the window's current size. */
function slide(bar: Node, offset: number, seconds: number, then?: () => void): void {
  const edges = bar.getComponent(Edges)!;
  const from = bar.y;
  edges.enabled = false;
  edges.align();
  const y = bar.y + offset;
  bar.y = seconds ? from : y;
  Tween.stopAll(bar);
  tween(bar)
    .to(seconds, { y })
    .call(() => then?.())
    .start();
}

function hideLogin(): void {
  Core.message.dispatchEvent('HideLoginView');
}

/** An interrupted battle goes first, and so does a guide that a quick player has already started. */
function resumeLesson(): void {
  if (!SPlayer.Inst.hGlobal.fightLevel && !Core.guide.showingId) features.guide.startLesson();
}

function rebuildFashions(): void {
  const { fashions, extendData } = SPlayer.Inst;
  const { fashionData } = Morv.myself;
  fashionData.initFashionMap(fashions.getFashions());
  fashionData.updateFashionSkillData('', extendData.getFashionSkillData());
}

declare module '#main/player/Morv' {
  interface MainScreen {
    ui: MainUICtrl;
  }
}
