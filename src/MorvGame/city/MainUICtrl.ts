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

/** Distance the bars slide off screen before a battle. */
const BAR_WAY = 256;

/** Controls the main screen: the top and bottom bars and the page between them. */
export class MainUICtrl {
  private view: MainUIView;
  private top: UITopView;
  private bottom: UIBottomView;
  private centre: Node;
  private currentName = EUIName.MainCity;
  /** True while the current page is visible or loading; false during a battle. */
  private isShown = false;
  private readonly pages = new Map<EUIName, Node>();
  /** Tutorial target nodes, by guide id. */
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

  /** Called when the bottom bar has started, which is when the city becomes visible. */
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

  /** Reselects the current page's tab after a tap that didn't switch pages. */
  resetUI(): void {
    this.bottom.changeToggleChecked(this.currentName);
  }

  // Guide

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

  // Entering and leaving battle

  /** Slides the bars off screen, then signals that the battle can start. */
  doReadyToBattle(): void {
    this.hidePage();
    for (const { node } of this.bars) node.getComponent(Edges)!.enabled = false;
    this.slideBars(BAR_WAY, () => Core.message.dispatchEvent('MainUIHasBeenHidden'));
  }

  /** Restores the current page's music after a battle that didn't start. */
  playPageMusic(): void {
    const page = cityPages[this.currentName];
    if (page) playBGM(page.music);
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
      // The window may have been resized during the battle, so realign the bars.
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
