/*
 * Shows equipment cards as a dialog, or one card as a tip. `start` asks the controller, which
 * calls back one of the two init methods; these fetch the prefab and add the cards, and each
 * card's controller is handed back for closing later. `setCtrl`, the controller's flags and its
 * model must therefore be in place before `start`.
 */
import type { Prefab } from '#engine/assets';
import type { Node } from '#engine/Node';
import { ECardIndex, EquipDetailCtrl } from '#game/equip/upgrade/EquipDetailCtrl';
import { EquipDetailView } from '#game/equip/upgrade/EquipDetailView';
import type { ReplaceEquipCtrl } from '#game/equip/upgrade/ReplaceEquipCtrl';
import { PoolSystem } from '#main/core/assets/PoolSystem';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { TweenUtil } from '#main/core/view/TweenUtil';
import type { EquipBackpack } from '#main/player/equipment/EquipBackpack';
import { BaseView } from '#main/ui/BaseView';
import { EResPath } from '#main/ui/EResPath';

const TIP_LIFT = 250;
const SCREEN_MARGIN = 30;

/** The dialog around the equipment cards. */
export class ReplaceEquipView extends BaseView {
  private ctrl: ReplaceEquipCtrl;

  /** The column that holds the cards. */
  private get cards(): Node {
    return this.getNode(this.ctrl.isShowNow ? 'content2' : 'content')!;
  }

  setCtrl(ctrl: ReplaceEquipCtrl): void {
    this.ctrl = ctrl;
  }

  override start(): void {
    BtnUtil.btnClick(this.getNode('MaskBg')!, () => this.ctrl.close());
    BtnUtil.btnTween(this.getNode('content/close/close_btn')!, () => this.ctrl.close());
    this.ctrl.viewOnStart();
    TweenUtil.commonLayerPop(this.cards);
  }

  initEquipDetail(worn: EquipBackpack | undefined, candidate: EquipBackpack): void {
    this.withCardPrefab((prefab) => {
      if (worn) this.addCard(prefab, worn, ECardIndex.Worn);
      this.addCard(prefab, candidate, ECardIndex.Candidate);
    });
  }

  initEquipDetail2(piece: EquipBackpack): void {
    // Only faded out and not deactivated, so the mask keeps the tap handler from `start`. The
    // close button goes away with 'content'.
    this.getNode('MaskBg')!.opacity = 0;
    this.getNode('content')!.active = false;
    this.withCardPrefab((prefab) => {
      this.addCard(prefab, piece, ECardIndex.Candidate);
      this.scheduleOnce(this.placeTip);
    });
  }

  playClose(done: () => void): void {
    TweenUtil.commonLayerClose(this.cards, done);
  }

  /** Runs once the card has its texts, and so its height. */
  private placeTip(): void {
    const { cards } = this;
    // Keeps a tall card on the screen. With a height of 1280 and cards of 400 the limit is 640 -
    // 30 - 400 = 210, so a wish of 0 + 250 ends at 210, while -100 + 250 stays at 150.
    const highest = this.node.height / 2 - SCREEN_MARGIN - cards.height;
    cards.setPosition(0, Math.min(this.ctrl.isShowNowY + TIP_LIFT, highest));
  }

  private addCard(prefab: Prefab, piece: EquipBackpack, index: ECardIndex): void {
    const node = prefab.create();
    const card = new EquipDetailCtrl();
    // The flags are copied, so a later change in the controller doesn't reach cards that already
    // exist.
    card.isShowNow = this.ctrl.isShowNow;
    card.notGet = this.ctrl.notGet;
    card.setView(node.addComponent(EquipDetailView));
    card.setParentCtrl(this.ctrl);
    card.setModel(piece, index);
    this.ctrl.setDetailCtrl(card);
    // Inserted at the front: the worn piece is added first, so the candidate ends up ahead of it.
    this.cards.insertChild(node, 0);
  }

  private withCardPrefab(use: (prefab: Prefab) => void): void {
    PoolSystem.Inst.getPrefab('MorvBundle', EResPath.EquipDetailView, (error, prefab) => {
      // The dialog may have closed during loading, and then no cards are added.
      if (!prefab) console.error(error);
      else if (this.isValid) use(prefab);
    });
  }
}
