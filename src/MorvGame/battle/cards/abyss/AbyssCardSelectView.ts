/*
 * Connects the nodes of the panel to its controller, which makes all the decisions. `onLoad`
 * registers the view and its faces and leaves the panel hidden until the controller's `showUI`.
 * After that the controller calls back to update the count, the floor text and the button.
 */
import { Component } from '#engine/Component';
import type { Label } from '#engine/widgets/Label';
import { AbyssCardSelectCtrl } from '#game/battle/cards/abyss/AbyssCardSelectCtrl';
import { CardView } from '#game/battle/cards/abyss/CardView';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { getLabelByPath, getNodeByPath } from '#main/core/view/NodeUtil';
import { lang } from '#main/lang/Language';
import { textByKey } from '#main/lang/textByKey';

/**
 * The order is that of the slots: the controller deals the first card to the first name.
 */
const CARDS = ['CardItemEx01', 'CardItemEx02', 'CardItemEx03', 'CardItemEx04'];

/** The panel on which the player takes two cards out of four, turn after turn. */
export class AbyssCardSelectView extends Component {
  readonly ctrl = new AbyssCardSelectCtrl();
  private _countLabel: Label;

  override onLoad(): void {
    const { ctrl, node } = this;
    ctrl.setView(this);
    for (const name of CARDS) {
      const card = getNodeByPath(node, `CardList/${name}`)!;
      ctrl.setCardView(card.addComponent(CardView));
      // Stays hidden until `deal` has a card for it.
      card.active = false;
    }
    BtnUtil.btnTween(getNodeByPath(node, 'BtnOK')!, () => ctrl.btnOKClick());
    getLabelByPath(node, 'NoteLabel')!.string = textByKey('challenge_abyss_card_select_tips');
    this._countLabel = getLabelByPath(node, 'CountLabel')!;
    // Has to come last, because it calls `setSelectCount`, which writes to `_countLabel`.
    ctrl.viewOnLoad();
  }

  setSelectCount(left: number, total: number): void {
    this._countLabel.string = lang.format('syfbxzsycs', `${left}/${total}`);
  }

  setFloor(text: string): void {
    getLabelByPath(this.node, 'Floor')!.string = text;
  }

  /** Lights the button once enough cards are selected. */
  setReady(isReady: boolean): void {
    // Changes only the look. The button still takes taps, and the controller answers an early one
    // with a toast.
    getNodeByPath(this.node, 'BtnOK/Waiting')!.active = !isReady;
  }

  hide(): void {
    this.destroy();
  }
}
