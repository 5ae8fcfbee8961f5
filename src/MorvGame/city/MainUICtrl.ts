import { LoadingCtrl } from '#boot/LoadingCtrl';
import type { Component } from '#engine/Component';
import { tween } from '#engine/motion/Tween';
import type { Node } from '#engine/Node';
import { Edges } from '#engine/widgets/Edges';
import { type CityPage, cityPages } from '#game/city/cityPages';
import type { MainUIView } from '#game/city/MainUIView';
import type { UIBottomView } from '#game/city/UIBottomView';
import type { UITopView } from '#game/city/UITopView';
import { PoolSystem } from '#main/core/assets/PoolSystem';
import { playBGM } from '#main/core/audio/GlobalSoundCtrl';
import { Core } from '#main/core/Core';
import { features } from '#main/core/features';
import { Morv } from '#main/player/Morv';
import { EUIName } from '#main/ui/UIConst';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';

/** How far the bars slide off the screen before a battle. */
const BAR_WAY = 256;

/** The main screen: its bars, and the page between them. */
export class MainUICtrl {
  private view: MainUIView;
  private top: UITopView;
  private bottom: UIBottomView;
  private centre: Node;
  private currentName = EUIName.MainCity;
  /** Whether the current page is on the screen or on its way there; a battle takes it off. */
  private isShown = false;
  private readonly pages = new Map<EUIName, Node>();
  /** Nodes to which the guide may point, by its ids. */
  private readonly guideNodes = new Map<string, Node>();

  setView(view: MainUIView): void {
    this.view = view;
  }

  setUITopView(top: UITopView): void {
    this.top = top;
  }

  setUIBottomView(bottom: UIBottomView): void {
    this.bottom = bottom;
    bottom.setCtrl(this);
  }

  setCenterNode(node: Node): void {
    this.centre = node;
  }

  /** The bottom bar is ready: the player sees the city. */
  uiBottomOnStart(): void {
    Core.message.dispatchEvent('HideLoginView');
    this.top.show();
    this.bottom.show();
    this.showCenterNode(EUIName.MainCity);
    LoadingCtrl.Inst.hide();
  }

  showCenterNode(name: EUIName): void {
    Core.message.dispatchEvent('update_attack_img', name);
    if (this.isShown && name === this.currentName) return;
    this.hidePage();
    this.currentName = name;
    this.isShown = true;
    const page = cityPages[name];
    if (page) this.showPage(name, page);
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
        return;
      }
      if (page.view) node.addComponent(page.view);
      this.pages.set(name, node);
      node.active = this.isShown && name === this.currentName;
      this.centre.addChild(node);
    });
  }

  private hidePage(): void {
    const node = this.pages.get(this.currentName);
    if (node) node.active = false;
    this.isShown = false;
  }

  onBtnShopClick(): void {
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

  /** The bar shows the current page again after a tap that led nowhere. */
  resetUI(): void {
    this.bottom.changeToggleChecked(this.currentName);
  }

  // The guide

  setGuideNode(node: Node, guideId: string): void {
    this.guideNodes.set(guideId, node);
  }

  getGuideNode(guideId: string): Node | undefined {
    return this.guideNodes.get(guideId);
  }

  openGuideNode(guideId: string, enable = false): boolean {
    const node = this.guideNodes.get(guideId);
    if (!node) return false;
    node.active = true;
    return enable && !!features.guide?.restart(node, guideId);
  }

  // To battle and back

  /** The bars slide away; then the battle may come. */
  doReadyToBattle(): void {
    this.hidePage();
    for (const { node } of this.bars) node.getComponent(Edges)!.enabled = false;
    this.slideBars(BAR_WAY, () => Core.message.dispatchEvent('MainUIHasBeenHidden'));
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
    this.slideBars(-BAR_WAY, () => {
      // The window may have changed meanwhile, so the bars find their places anew.
      for (const { node } of this.bars) node.getComponent(Edges)!.enabled = true;
      this.bottom.setBtnShow();
    });
  }

  private slideBars(way: number, then: () => void): void {
    tween(this.top.node).by(1, { y: way }).start();
    tween(this.bottom.node).by(1, { y: -way }).call(then).start();
  }

  private get bars(): readonly Component[] {
    return [this.top, this.bottom];
  }
}
