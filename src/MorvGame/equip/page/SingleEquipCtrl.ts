/*
 * Decides what a slot view shows, from the piece worn in the slot and the view type. `setViewType`
 * and `setEquipType` prepare the state, and `updateViewData` then draws it in one pass. Afterwards
 * the piece's own listeners report level and lock changes, while messages forwarded by the view
 * lead to a fresh read of the worn piece or a redraw of its gems. The listeners belong to the
 * current piece, so every change of piece goes through `takeModel`.
 */
import { passesGate } from '#game/city/gates/passesGate';
import { UnLockMgr } from '#game/city/gates/UnLockMgr';
import { equipIconPath } from '#game/equip/cells/equipRules';
import { openSlotGems } from '#game/equip/gems/openSlotGems';
import type { SingleEquipView } from '#game/equip/page/SingleEquipView';
import { ESlotAction, slotWaits } from '#game/equip/page/slotBadges';
import { wornPiece } from '#game/equip/page/wornPiece';
import { RedPointName } from '#game/redpoint/RedPointConst';
import type { EquipBackpack } from '#main/player/equipment/EquipBackpack';
import { EquipType } from '#main/player/equipment/EquipConst';
import { Morv } from '#main/player/Morv';

export enum ESlotView {
  None = 0,
  /** On the equipment page, or in another player's profile. */
  Player = 1,
  Lockable = 2,
  /** Shows the level given to `setShowLevel`. */
  Comparison = 3,
  WithGems = 4,
  /**
   * Is in neither list below, so it shows no gems and drawing it doesn't refresh the badge.
   */
  UpgradePanel = 11,
}

/** These show the gems and open the gem popup. */
const WITH_GEMS: readonly number[] = [ESlotView.Player, ESlotView.WithGems];
/** These refresh the upgrade badge whenever they are drawn. */
const WITH_BADGE: readonly number[] = [ESlotView.Player, ESlotView.Lockable];

/** Keeps a slot view in step with the piece worn in its slot. */
export class SingleEquipCtrl {
  private view: SingleEquipView;
  private slot: number = EquipType.None;
  private model?: EquipBackpack;
  private viewType: number = ESlotView.None;
  private showLevel = 0;
  /**
   * When true, pieces and gems are read from the other player, and badges and taps are off.
   */
  private isOther = false;

  get opensPopup(): boolean {
    return WITH_GEMS.includes(this.viewType);
  }

  setView(view: SingleEquipView): void {
    this.view = view;
  }

  setViewType(type: ESlotView): void {
    this.viewType = type;
  }

  setShowLevel(level: number): void {
    this.showLevel = level;
  }

  /**
   * Reads the worn piece but draws only its grade; the rest waits for `updateViewData`.
   */
  setEquipType(slot: number): void {
    this.slot = slot;
    this.takeModel(wornPiece(slot, this.isOther));
  }

  viewStart(): void {
    this.updateViewData();
  }

  /** Reads the worn piece again and redraws. */
  wearEquip(): void {
    if (!this.view.isValid) return;
    this.setEquipType(this.slot);
    this.updateViewData();
  }

  updateViewData(): void {
    const { model, view, viewType } = this;
    // Without a piece nothing is redrawn, so the view keeps what it showed before.
    if (!model || viewType === ESlotView.None) return;
    const icon = equipIconPath(model);
    // A path other than the piece's own icon tells the view to use its larger scale.
    view.updateEquipIcon(icon, icon !== model.icon);
    view.updateEquipLevel(viewType === ESlotView.Comparison ? this.showLevel : model.level);
    view.updateLockBtnActive(viewType === ESlotView.Lockable);
    this.updateQualityAndGemstones();
    this.updateLockState();
    if (WITH_BADGE.includes(viewType)) this.updateRedPoint();
  }

  updateQuality(): void {
    if (this.model) this.view.updateEquipQuality(this.model.qualityIcon);
  }

  /** Without a piece of its own, the slot shows what `showGear` has drawn. */
  updateQualityAndGemstones(): void {
    if (!this.model) return;
    this.updateQuality();
    if (WITH_GEMS.includes(this.viewType)) this.view.sockets.show(this.model, this.isOther);
    else this.view.hideGemstones();
  }

  updateGemSlot(): void {
    this.view.sockets.showGate(this.slot);
  }

  updateLockState(): void {
    this.view.updateLock(this.model?.isLock === 1);
  }

  updateRedPoint(): void {
    if (this.viewType !== ESlotView.Comparison) this.setRed(ESlotAction.Upgrade);
  }

  /** Shows the badge of an `ESlotAction`. */
  setRed(action: number | string): void {
    // The action may come as a string, hence the conversion. Badges concern the player's own
    // slots, so another player's slot or a slot of 0 leaves the badge untouched.
    if (!this.isOther && this.slot) this.view.updateRedPoint(slotWaits(this.slot, Number(action)));
  }

  beingClicked(): void {
    if (this.isOther) return;
    if (!passesGate(UnLockMgr.unlockLevel(RedPointName.Equipment))) return;
    if (this.opensPopup) openSlotGems(this.slot);
  }

  /**
   * An empty slot has no uid, so an `undefined` in the list matches it. That lets a slot without a
   * piece pick up one that has just been put on.
   */
  onPiecesChanged(uids: readonly (string | undefined)[]): void {
    if (uids.includes(this.model?.uid)) this.wearEquip();
  }

  onQualityChanged(slot: number | undefined): void {
    if (slot === this.slot) this.wearEquip();
  }

  /** A gem of the legacy bag was inlaid. */
  onLegacyInlay(gemId: number): void {
    // A gem that can't be found gives `undefined`, which matches no slot, so only the view of the
    // gem's own slot reacts.
    if (Morv.backpackSystem.getGemstoneById(gemId)?.equipPos !== this.slot) return;
    this.updateQualityAndGemstones();
    this.view.inlaySuccess();
  }

  /**
   * Only the `Player` type reacts, with the same redraw and pulse as for an inlay.
   */
  onLegacyRemoval(gemId: number): void {
    if (this.viewType === ESlotView.Player) this.onLegacyInlay(gemId);
  }

  viewOnDestroy(): void {
    this.takeModel(undefined);
    this.slot = EquipType.None;
  }

  /**
   * Destroying the view leads to `viewOnDestroy` a second time, which then finds no piece to
   * release.
   */
  doDestroy(): void {
    this.viewOnDestroy();
    this.view.doDestroy();
  }

  /**
   * Takes the listeners off the old piece before adding them to the new one. Otherwise a piece no
   * longer worn would go on redrawing this slot, and taking the same piece twice could register it
   * twice. The grade is drawn here because `updateViewData` leaves it out.
   */
  private takeModel(model: EquipBackpack | undefined): void {
    this.model?.removeLevelListener(this.onLevelChanged, this);
    this.model?.removeLockListener(this.updateLockState, this);
    this.model = model;
    if (!model) return;
    model.addLevelListener(this.onLevelChanged, this);
    model.addLockListener(this.updateLockState, this);
    this.view.updateEquipGrade(model.grade);
  }

  /**
   * A comparison keeps the level given to it. Elsewhere the pulse marks a rise only: 4 to 5
   * pulses, while a reset from 5 to 1 just changes the number.
   */
  private onLevelChanged(before: number, level: number): void {
    this.model?.updateData();
    if (this.viewType === ESlotView.Comparison) return;
    this.view.updateEquipLevel(level);
    this.updateRedPoint();
    if (level > before && this.view.isRunning) this.view.inlaySuccess();
  }

  // Nothing calls the members below

  /** Shows the equipment of the player being viewed. Call it before `setEquipType`. */
  setOtherType(other: boolean): void {
    this.isOther = other;
  }

  setReplaceModel(model: EquipBackpack): void {
    this.slot = model.equipPos;
    this.takeModel(model);
  }
}
