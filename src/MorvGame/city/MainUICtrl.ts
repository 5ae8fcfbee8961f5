import { LoadingCtrl } from '#boot/LoadingCtrl';
import type { Node } from '#engine/Node';
import { tween } from '#engine/Tween';
import { type CityPage, cityPages } from '#game/city/cityPages';
import type { MainUIView } from '#game/city/MainUIView';
import type { UIBottomView } from '#game/city/UIBottomView';
import type { UITopView } from '#game/city/UITopView';
import { Core } from '#main/core/Core';
import { playBGM } from '#main/core/GlobalSoundCtrl';
import { PoolSystem } from '#main/core/PoolSystem';
import { Morv } from '#main/player/Morv';
import type { MainScreen } from '#main/player/mainScreens';
import { features } from '#main/ui/features';
import { EUIName } from '#main/ui/UIConst';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';

/** How far the bars slide off the screen before a battle. */
const BAR_WAY = 256;

/** The main screen: its bars, and the page between them. */
export class MainUICtrl implements MainScreen {
  private view: MainUIView;
  private top: UITopView;
  private bottom: UIBottomView;
  private centre: Node;
  private currentName = EUIName.MainCity;
  private readonly pages = new Map<EUIName, Node>();
  private restingBars: { node: Node; y: number }[] | undefined;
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
    const page = cityPages[name];
    const shown = this.pages.get(this.currentName);
    if (name !== this.currentName && shown) shown.active = false;
    this.currentName = name;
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
        return;
      }
      if (page.view) node.addComponent(page.view);
      this.pages.set(name, node);
      node.active = name === this.currentName;
      this.centre.addChild(node);
    });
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
    this.slideBars(BAR_WAY, () => Core.message.dispatchEvent('MainUIHasBeenHidden'));
    const page = this.pages.get(this.currentName);
    if (page) page.active = false;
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
    this.slideBars(0, () => this.bottom.setBtnShow());
  }

  private slideBars(way: number, then: () => void): void {
    const [top, bottom] = this.bars;
    tween(top.node)
      .to(1, { y: top.y + way })
      .start();
    tween(bottom.node)
      .to(1, { y: bottom.y - way })
      .call(then)
      .start();
  }

  /** The bars with their places of rest, taken when they are first moved. */
  private get bars(): { node: Node; y: number }[] {
    this.restingBars ??= [this.top.node, this.bottom.node].map((node) => ({ node, y: node.y }));
    return this.restingBars;
  }
}
