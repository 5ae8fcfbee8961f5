/*
 * Keeps what one socket of the popup holds and turns taps on it into messages or a gem removal.
 * The popup's controller calls setGemstone on each redraw, and the slot, uid and socket stored
 * there are what later taps and removals use. A tap is broadcast, so the popup can act on it and
 * the other sockets can drop their selection.
 */
import { familySignPath } from '#game/equip/cells/signs';
import type { GemstoneCellView } from '#game/equip/gems/GemstoneCellView';
import { removeGem } from '#game/equip/gems/gemOperations';
import { isSlotFull, isSocketOpen } from '#game/equip/gems/inlayTests';
import { Core } from '#main/core/Core';
import { EquipType } from '#main/player/equipment/EquipConst';
import type { NewGemstoneModel } from '#main/player/gems/NewGemstoneModel';

/** How the inlay popup was opened, as its controllers count it. */
export enum EInlayForm {
  /**
   * Slot is 0 here but 2 in EInlayLook, while Gem is 1 in both, so a value of one enum can't stand
   * in for the other.
   */
  Slot = 0,
  Gem = 1,
}

/** One socket of the inlay popup. */
export class GemstoneCellCtrl {
  private view: GemstoneCellView;
  private form = EInlayForm.Slot;
  private slot: number = EquipType.None;
  private uid = '';
  private socket = 0;

  setView(view: GemstoneCellView): void {
    this.view = view;
  }

  setOpenType(form: EInlayForm): void {
    this.form = form;
  }

  /** Without a gem the socket is empty. */
  setGemstone(slot: number, gem: NewGemstoneModel | undefined, socket: number): void {
    const { view } = this;
    this.slot = slot;
    this.uid = gem?.uid ?? '';
    this.socket = socket;
    view.setSelected(false);
    view.isEmpty(!gem);
    view.setGemstoneIcon(gem?.icon);
    if (gem) view.setFamily(familySignPath(gem.gemAttr));
    view.setGemstoneDesc(gem?.desc ?? '', gem?.quality ?? 0);
    // Comes after isEmpty, because a closed socket hides the empty sign that isEmpty has just
    // shown.
    view.isUnlock(isSocketOpen(slot, socket), slot);
  }

  setCanSelect(): void {
    this.view.setCanSelect();
  }

  setReplaceHighlight(on: boolean): void {
    this.view.setReplaceHighlight(on);
  }

  beSelected(): void {
    if (this.form === EInlayForm.Slot) this.view.setSelected(true);
    this.report(false);
  }

  onSocketTapped(uid: string): void {
    // The message reaches the tapped socket too, which keeps its mark because the uid is its own.
    if (uid !== this.uid) this.view.setSelected(false);
  }

  remove(): void {
    // An empty uid means an empty socket, so there is nothing to remove.
    if (this.uid) removeGem(this.slot, this.socket, () => this.removeGemstone());
  }

  /** Shows the socket empty. */
  removeGemstone(): void {
    // Runs as the callback of removeGem, by which time the popup may have been destroyed.
    if (this.view.isValid) this.setGemstone(this.slot, undefined, this.socket);
  }

  doDestroy(): void {
    this.view.doDestroy();
  }

  private report(isReplace: boolean): void {
    Core.message.dispatchEvent('GemstoneCellBeSelected', {
      gemstoneId: this.uid,
      cellIdx: this.socket,
      isReplace,
    });
  }

  // Nothing calls the members below

  startTouch(): void {
    this.view.setSelected(true);
  }

  cancelTouch(): void {
    this.view.setSelected(false);
  }

  longTouch(): void {
    this.report(isSlotFull(this.slot));
  }
}
