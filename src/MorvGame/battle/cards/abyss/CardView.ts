/*
 * Adds selection to a card face without deciding what is selected. A tap reads the state of
 * `FrameSelected` and asks the callback to select or unselect; the callback's owner then calls
 * `beSelected` or `beUnSelected`, which change the frame.
 */
import type { CCardCtrl } from '#game/battle/cards/CCardCtrl';
import { CCardView } from '#game/battle/cards/CCardView';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { punch } from '#main/core/view/punch';

export interface ISelectedCallback {
  selected(face: CardView): void;
  unselected(face: CardView): void;
}

/** A card face that a tap selects or unselects, for picks that are confirmed afterwards. */
export class CardView extends CCardView {
  protected override readonly shape = 'wide';
  private _selectedCallback: ISelectedCallback | undefined;

  get ctrl(): CCardCtrl | undefined {
    return this._ctrl;
  }

  get isSelected(): boolean {
    return this.child('FrameSelected').active;
  }

  setSelectedCallback(callback: ISelectedCallback): void {
    this._selectedCallback = callback;
  }

  override setCtrl(ctrl: CCardCtrl, tappable = true): void {
    // The parent gets false whatever `tappable` is, so the parameter governs only the handler
    // added here.
    super.setCtrl(ctrl, false);
    if (tappable) BtnUtil.btnClick(this.node, () => this.onTap());
  }

  /** Shows another card, unselected. */
  updateCtrl(ctrl: CCardCtrl): void {
    // Passing false adds no second tap handler. One from an earlier `setCtrl` keeps working, as it
    // reads the selection and callback at the moment of the tap.
    this.setCtrl(ctrl, false);
    ctrl.refreshView();
    this._selectedCallback?.unselected(this);
  }

  removeCtrl(): void {
    this._ctrl?.setView(undefined);
    this.lock();
    this._icon.frame = null;
  }

  override showSpecialFrame(): void {}

  override tweenUIOpacity(): void {}

  beSelected(): void {
    this.child('FrameSelected').active = true;
    punch(this.node, 1.08);
  }

  beUnSelected(): void {
    this.child('FrameSelected').active = false;
  }

  private onTap(): void {
    if (this.isSelected) this._selectedCallback?.unselected(this);
    else this._selectedCallback?.selected(this);
  }
}
