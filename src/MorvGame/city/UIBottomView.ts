import { Component } from '#engine/Component';
import type { Node } from '#engine/Node';
import { Label } from '#engine/widgets/Label';
import { Sprite } from '#engine/widgets/Sprite';
import { cityPages } from '#game/city/cityPages';
import type { MainUICtrl } from '#game/city/MainUICtrl';
import { isPageOpen, unlockLevel } from '#game/city/pageGates';
import { Core } from '#main/core/Core';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { textByKey } from '#main/lang/textByKey';
import { EUIName } from '#main/ui/UIConst';

/** The tabs in display order, with their guide ids. */
const tabs: readonly { node: string; page: EUIName; guides: readonly string[] }[] = [
  { node: 'ToggleShop', page: EUIName.Shop, guides: ['4002'] },
  { node: 'ToggleEquip', page: EUIName.Equip, guides: ['4003', '2005'] },
  { node: 'ToggleFight', page: EUIName.MainCity, guides: [] },
  { node: 'ToggleCastle', page: EUIName.Castle, guides: ['2004', '4001'] },
  { node: 'ToggleChallenge', page: EUIName.Challenge, guides: ['5003'] },
];

const OPEN = '#ffffff';
const CLOSED = '#646464';

/** The city's bottom bar of five tabs. */
export class UIBottomView extends Component {
  private ctrl: MainUICtrl;
  private readonly nodes = new Map<EUIName, Node>();

  setCtrl(ctrl: MainUICtrl): void {
    this.ctrl = ctrl;
    for (const { page, guides } of tabs) {
      for (const id of guides) ctrl.setGuideNode(this.nodes.get(page)!, id);
    }
  }

  override onLoad(): void {
    const group = this.node.getChildByName('ToggleGroup')!;
    for (const { node, page } of tabs) {
      const tab = group.getChildByName(node)!;
      this.nodes.set(page, tab);
      BtnUtil.btnTween(tab, () => this.onTap(page), undefined, undefined, false);
    }
    this.setBtnShow();
  }

  override start(): void {
    this.node.active = false;
    this.ctrl.uiBottomOnStart();
  }

  private onTap(page: EUIName): void {
    const isOpen = isPageOpen(page);
    if (isOpen && (cityPages[page] || page === EUIName.MainCity)) {
      this.ctrl.showCenterNode(page);
      return;
    }
    this.ctrl.resetUI();
    Core.gui.toast(
      isOpen ? textByKey('morv_common_tips_26') : textByKey('morv_common_tips_25', unlockLevel(page)),
    );
  }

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
    for (const [page, tab] of this.nodes) tab.getChildByName('Checkmark')!.active = page === name;
  }

  updateRedPoint(page: EUIName, shown: boolean): void {
    this.nodes.get(page)!.getChildByName('RedPoint')!.active = shown;
  }

  show(): void {
    this.node.active = true;
  }

  hide(): void {
    this.node.active = false;
  }
}
