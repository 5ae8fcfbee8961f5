/*
 * Draws one gem in a cell and answers its touches, with a table of modes that decides its count,
 * marks and handlers. A caller sets the mode and then the model. A full drawing goes through
 * updateData, which skips a model it has already drawn until isDrawn is cleared. Messages about
 * the bag, its gems and their sockets later refresh the whole cell or a single mark. A selecting
 * touch ends in beSelected, which hands the gem to the inlay popup, the workshop or whoever waits
 * for a gift to be chosen.
 */
import { gameEvents } from '#engine/EventBus';
import { framePath } from '#game/city/cells/cellParts';
import { isSeenInBag, markSeenInBag } from '#game/city/common/seenFlags';
import { showGemTips, showItemTips } from '#game/city/tips/pressTips';
import { CellCtrl } from '#game/equip/cells/CellCtrl';
import { slotBadgePath } from '#game/equip/cells/equipRules';
import { gemLockFlag, toggleGemLock } from '#game/equip/cells/locks';
import { familySignPath } from '#game/equip/cells/signs';
import type { GemstoneIconView } from '#game/equip/gems/GemstoneIconView';
import { matchesGemFilter } from '#game/equip/gems/gemRules';
import { gemWaits } from '#game/equip/gems/inlayTests';
import { openGemInlay } from '#game/equip/gems/openGemInlay';
import { openGemRemoval } from '#game/equip/gems/openGemRemoval';
import { GuideId } from '#game/guide/GuideId';
import { Core } from '#main/core/Core';
import { textByKey } from '#main/lang/textByKey';
import { EquipType } from '#main/player/equipment/EquipConst';
import type { NewGemstoneModel } from '#main/player/gems/NewGemstoneModel';
import { EGemstoneQuality } from '#main/player/items/quality';
import { Morv } from '#main/player/Morv';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';

/** Where a gem is shown, which decides its marks and what a touch does. */
export enum EViewType {
  /** The bag. */
  One = 1,
  /** The inlay popup and the gem's card. */
  Two = 2,
  /** Only its count. */
  Three = 3,
  /** A candidate for the gem workshop. */
  Four = 4,
  /** A place of the gem workshop. A touch takes the gem back. */
  Five = 5,
  /** The merge and washing dialogs. */
  Six = 6,
  /** Rewards and shops. */
  Display = 7,
  /**
   * Has the count and sparkles of Display, but the callback given to its tips chooses the gem.
   */
  GiftSelect = 8,
}

/**
 * What a mode turns on. A field left out counts as off.
 */
interface Mode {
  count?(gem: NewGemstoneModel): number;
  /** It stands for copies in the bag: it shows whether they are locked or in use, and hides without any. */
  inBag?: true;
  /**
   * The slot and family filters help decide whether the cell shows.
   */
  filters?: true;
  /**
   * A touch goes straight to beSelected, and the cell takes part in the shared highlight.
   */
  selects?: true;
  sparkles?: true;
}

const held = ({ count }: NewGemstoneModel) => count;
/** A copy in a socket lowers `count`, but not what a reward gives. */
const given = ({ realCount }: NewGemstoneModel) => realCount;

/**
 * Two has no entry, nor has the initial 0. The `mode` getter gives them an empty object, so their
 * count is 0 unless one came with the model.
 */
const modes: Readonly<Record<number, Mode>> = {
  [EViewType.One]: { count: held, inBag: true, filters: true, selects: true },
  [EViewType.Three]: { count: held },
  [EViewType.Four]: { count: held, inBag: true, filters: true, selects: true },
  [EViewType.Five]: { selects: true },
  [EViewType.Six]: { inBag: true },
  [EViewType.Display]: { count: given, sparkles: true },
  [EViewType.GiftSelect]: { count: given, sparkles: true },
};

/** A gem in the frame of its quality, wherever one is shown. */
export class GemstoneIconCtrl extends CellCtrl<GemstoneIconView, NewGemstoneModel> {
  private viewType: EViewType | 0 = 0;
  /**
   * Keeps viewOnStart from repeating what viewOnLoad has drawn. Clear it when the mode or model
   * changes, or updateData returns early and the old picture stays.
   */
  private isDrawn = false;

  setViewType(type: EViewType): void {
    if (type === this.viewType) return;
    this.viewType = type;
    this.updateData2();
  }

  /**
   * GiftSelect follows the highlight too, but its touch goes through the item tips, so `selects`
   * is off for it.
   */
  canSelect(): boolean {
    return this.showSelect() || this.viewType === EViewType.GiftSelect;
  }

  showSelect(): boolean {
    return !!this.mode.selects;
  }

  viewOnLoad(): void {
    // The guide needs the bag mode and a gem with copies left at the moment of loading. A mode set
    // later redraws the cell but doesn't create it.
    if (this.viewType === EViewType.One && this.model?.count) {
      UIMgrCmpt.Instance.createGuide(this.node!, GuideId.setGem, '3', undefined, 0.3, true);
    }
    this.updateData();
  }

  viewOnStart(): void {
    this.updateData();
  }

  /** Redraws even if this model has been drawn. */
  updateData2(): void {
    this.isDrawn = false;
    this.updateData();
  }

  /** Draws every mark, so that nothing remains of the previous model. */
  updateData(): void {
    const { view, model, mode } = this;
    // Without a view or model, isDrawn stays false, so a later call can still draw.
    if (!view || !model || this.isDrawn) return;
    this.isDrawn = true;
    view.setQuality(framePath(model.quality));
    view.setIcon(model.icon);
    view.setPart(slotBadgePath(model.equipPos));
    view.setFamily(familySignPath(model.gemAttr));
    view.setPosIcon(this.viewType !== EViewType.Two);
    view.setPtx(mode.sparkles ? model.quality : 0);
    this.bindTouches(view, model);
    this.updateCount();
    this.onLockChanged();
    this.updateRedPoint();
    this.setActive(!!mode.inBag && model.count < 1);
  }

  updateShowState(): void {
    const { model } = this;
    if (!model || !this.mode.filters) return;
    this.setActive(model.count < 1 || !matchesGemFilter(model, model.filterValue, model.filterValue2));
  }

  setCount(count: number): void {
    this.view?.setCount(count);
  }

  beSelected(): void {
    const { view, model } = this;
    if (!view || !model) return;
    // Returns before the selection message, so the highlight in other cells stays as it is.
    if (this.viewType === EViewType.Five) {
      Core.message.dispatchEvent('event_unBegin_gemstone', [model.uid]);
      return;
    }
    Core.message.dispatchEvent('BackpackItemSelectedEvent', this);
    if (this.viewType === EViewType.GiftSelect) this.notifyChosen();
    else if (this.viewType === EViewType.Four) this.offerToWorkshop(model);
    else {
      // Among touches, only those in the bag get here. The highlight lasts until the popup is
      // aimed at the gem, which may be later if the popup has to open first.
      openGemInlay(model, () => view.setSelected(false));
      markSeenInBag(model.uid);
      view.checkShowRedPoint(false);
    }
  }

  btnLockClick(): void {
    if (this.model) toggleGemLock(this.model.uid, () => this.onLockChanged());
  }

  protected redraw(): void {
    this.updateData2();
  }

  protected listenToMessages(): void {
    this.listen('BackpackItemSelectedEvent', (_event, cell) => {
      // The sending cell hears this too: it lights itself while the other selectable cells go
      // dark.
      if (this.canSelect()) this.view?.setSelected(cell === this);
    });
    // Filling or emptying one socket can change the badge of other gems for that slot, so the cell
    // asks gemWaits again.
    this.listen('Update_GemItem_RedPoint', this.updateRedPoint);
    this.listen('UpdateGem', (_event, uids) => this.reload(uids));
    this.listen('updateBag', this.updateData2);
  }

  protected onCountChanged(): void {
    this.updateCount();
    this.updateShowState();
  }

  protected onLockChanged(): void {
    const { view, model } = this;
    if (!view || !model) return;
    view.setIsLock(!!this.mode.inBag && model.isLock);
    view.setGemstoneLock(this.viewType === EViewType.Two ? gemLockFlag(model.uid) : undefined);
  }

  private get mode(): Mode {
    return modes[this.viewType] ?? {};
  }

  private updateCount(): void {
    const { model, mode } = this;
    if (!model) return;
    // A given count wins, even 0. Otherwise a stack of 3 with one copy inlaid shows 2 in the bag
    // and 3 as a reward.
    this.setCount(this.shownCount ?? mode.count?.(model) ?? 0);
    this.view?.setIsUse(!!mode.inBag && model.isUse);
  }

  private updateRedPoint(): void {
    if (!this.model) return;
    const { id, uid, equipPos } = this.model;
    // gemWaits searches the slot's sockets, so it runs last and only for an unseen gem in the bag.
    const isNew = this.viewType === EViewType.One && equipPos < EquipType.Max && !isSeenInBag(uid);
    this.view?.checkShowRedPoint(isNew && gemWaits(id, uid, equipPos));
  }

  private bindTouches(view: GemstoneIconView, gem: NewGemstoneModel): void {
    if (this.mode.selects) {
      view.bindClick(() => this.beSelected());
      return;
    }
    const { node } = view;
    // A recycled cell may still carry the handlers of its previous gem, so they go before the tips
    // are bound.
    view.unbindTouches();
    if (this.viewType === EViewType.GiftSelect)
      showItemTips(node, gem.desc, gem.quality, () => this.beSelected());
    if (this.viewType === EViewType.Display)
      showGemTips(node, gem, () => gameEvents.emit('onCommonItemTipsShow', node));
  }

  private offerToWorkshop(gem: NewGemstoneModel): void {
    // A gem that is both locked and gold gets only this first message.
    if (gem.isUse || gem.isLock) Core.gui.toast(textByKey('castle_gemstone_tips_8'));
    else if (gem.quality >= EGemstoneQuality.EGT_Gold) Core.gui.toast(textByKey('castle_gemstone_tips_9'));
    else openGemRemoval(gem.equipPos, gem, 0, EViewType.Four);
  }

  /** A gem that is shown as a reward keeps its picture. */
  private reload(uids: readonly (string | undefined)[]): void {
    const fresh =
      this.model && uids.includes(this.model.uid) && Morv.gemSystem.getGemstoneByUid(this.model.uid);
    if (!fresh) return;
    // Relies on the order of the enum: Display (7) and GiftSelect (8) are its highest values, so a
    // new mode above them would count as a reward.
    const isReward = this.viewType >= EViewType.Display;
    // Pins the count before the model is replaced: a reward of 2 still shows 2 after the stack has
    // grown to 9.
    if (isReward) this.shownCount ??= this.model!.realCount;
    this.follow(fresh);
    this.isDrawn = false;
    // A reward waits: with isDrawn cleared, the next updateData draws the fresh model with the
    // pinned count.
    if (!isReward) this.updateData();
  }
}
