/*
 * Draws a piece of equipment in a cell and handles its touches, both according to a table with one
 * entry per view type. `updateData` redraws the whole cell as soon as view and model are both
 * there, whichever came first. From then on, listeners on the model and game messages refresh
 * single marks or swap in a fresh model. Clicks and released presses end in `beSelected`, where
 * the view type decides what follows.
 */
import { deservesArrow } from '#game/city/common/equipBadges';
import { isSeenInBag, markSeenInBag } from '#game/city/common/seenFlags';
import { showEquipTips } from '#game/city/tips/pressTips';
import { CellCtrl } from '#game/equip/cells/CellCtrl';
import type { EquipItemView2 } from '#game/equip/cells/EquipItemView2';
import { equipIconPath, matchesEquipFilter, slotBadgePath } from '#game/equip/cells/equipRules';
import { toggleEquipLock } from '#game/equip/cells/locks';
import { openReplaceEquip } from '#game/equip/upgrade/openReplaceEquip';
import { Core } from '#main/core/Core';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { EventNames } from '#main/core/events/EventNames';
import type { EquipBackpack } from '#main/player/equipment/EquipBackpack';
import { Morv } from '#main/player/Morv';
import { UIID } from '#main/ui/UIID';

/** Where a piece is shown, which decides its marks and what a touch does. */
export enum EShowEquipType {
  /** The bag. */
  Normal = 0,
  Washing = 1,
  /** The preview of a merge. */
  Mosaic = 2,
  /** Shops. Releasing it compares the piece with the worn one. */
  Display = 3,
  /**
   * Releasing it chooses the piece as the gift.
   */
  GiftSelect = 4,
  /**
   * Keeps its model when 'UpdateEquip' arrives.
   */
  ReplaceEquip = 5,
  EquipDetail = 6,
  Reward = 7,
  /** Rewards that can only be looked at. */
  DisplayFund = 8,
  /**
   * A tap switches the selection on or off.
   */
  Disassemble = 9,
}

interface Mode {
  /**
   * Without it the cell is given a count of 0, unless `shownCount` is set.
   */
  count?(piece: EquipBackpack): number;
  /** It shows even if the bag holds no copy. */
  stays?: true;
  /** By default the lock shows only while the piece is locked. */
  lock?: 'always' | 'never';
  /**
   * Allows the arrow, which also needs a piece that is unseen and deserves it.
   */
  arrow?: true;
  sparkles?: true;
  /**
   * Without it the cell takes no touches.
   */
  touch?: 'click' | 'tips';
}

const held = ({ count }: EquipBackpack) => count;
/**
 * Shared by the two gift types, which differ in `beSelected`: one chooses the piece, the other
 * does nothing.
 */
const gift: Mode = { count: ({ count }) => count || 1, sparkles: true, touch: 'tips' };

/**
 * The `Record` type demands an entry for every view type, so a new one can't be forgotten here.
 */
const modes: Readonly<Record<EShowEquipType, Mode>> = {
  [EShowEquipType.Normal]: { count: held, arrow: true, touch: 'click' },
  [EShowEquipType.Washing]: { stays: true },
  [EShowEquipType.Mosaic]: { stays: true, lock: 'never' },
  [EShowEquipType.Display]: { touch: 'tips' },
  [EShowEquipType.GiftSelect]: gift,
  [EShowEquipType.ReplaceEquip]: { stays: true, lock: 'always', arrow: true },
  [EShowEquipType.EquipDetail]: { stays: true, lock: 'always' },
  [EShowEquipType.Reward]: { count: held },
  [EShowEquipType.DisplayFund]: gift,
  [EShowEquipType.Disassemble]: { touch: 'click' },
};

/** A piece of equipment, wherever one is shown. */
export class EquipItemCtrl extends CellCtrl<EquipItemView2, EquipBackpack> {
  /** The cell is in a tip, where the piece can't be locked. */
  isShowNow = false;
  private viewType = EShowEquipType.Normal;

  setViewType(type = EShowEquipType.Normal): void {
    // A new cell is already `Normal`, so setting that draws nothing. Loading the view does.
    if (type === this.viewType) return;
    this.viewType = type;
    this.updateData();
  }

  getQuality(): number {
    return this.model?.quality || 1;
  }

  isDisplay(): boolean {
    return this.viewType === EShowEquipType.Display || this.viewType === EShowEquipType.DisplayFund;
  }

  viewOnLoaded(): void {
    this.updateData();
  }

  viewOnStart(): void {
    this.updateData();
  }

  /** Draws every mark, so that nothing remains of the previous model. */
  updateData(): void {
    const { view, model, mode } = this;
    // Loading, starting, messages and a new model all lead here, so either half may still be
    // absent.
    if (!view || !model) return;
    view.setIcon(equipIconPath(model));
    view.setQuality(model.qualityIcon);
    view.setPart(slotBadgePath(model.equipPos));
    view.updateEquipGrade(model.grade);
    view.setIsUse(this.viewType === EShowEquipType.Normal && model.isUse);
    // No sparkle node matches quality 0, so this switches off those of an earlier model or view
    // type.
    view.setPtx(mode.sparkles ? model.quality : 0);
    this.bindTouches(view, model);
    this.updateArrow();
    this.updateCount();
    this.onLockChanged();
    // True hides the cell. With a count of 0 a bag cell disappears, while one in a merge preview
    // remains.
    this.setActive(!mode.stays && model.count < 1);
  }

  updateShowState(): void {
    const { model } = this;
    if (!model) return;
    // The filter applies to every view type, but the count doesn't matter to those that stay.
    const isHeld = this.mode.stays || model.count > 0;
    this.setActive(!isHeld || !matchesEquipFilter(model, model.filterValue, model.filterValue2));
  }

  setCount(count: number): void {
    this.view?.setCount(count);
  }

  beSelected(): void {
    const { view, model } = this;
    if (!view || !model) return;
    switch (this.viewType) {
      case EShowEquipType.DisplayFund:
        break;
      case EShowEquipType.GiftSelect:
        // Each listening cell compares itself with the one sent, so this selects the new choice
        // and clears the previous one.
        Core.message.dispatchEvent('BackpackEquipItemSelectedEvent', this);
        this.notifyChosen();
        break;
      case EShowEquipType.Disassemble:
        // Switched before the dispatch, because the event reports the new state.
        view.setSelected(!view.isSelected);
        Dispatcher.dispatch(EventNames.EQUIP_SELECTDECOMPOSE, { _isSelect: view.isSelected, _equip: model });
        break;
      // Of the view types that take touches, `Normal` and `Display` come here.
      default:
        this.compare(view, model);
    }
  }

  lockEquip(): void {
    // Nothing is drawn here. The mark is left to `onLockChanged`, which follows both the model and
    // the 'LockEquipChanged' message.
    if (this.model) toggleEquipLock(this.model.uid);
  }

  protected redraw(): void {
    this.updateData();
  }

  protected listenToMessages(): void {
    this.listen('LockEquipChanged', this.onLockChanged);
    this.listen('BackpackEquipItemSelectedEvent', (_event, cell) => this.view?.setSelected(cell === this));
    this.listen('WearEquipSuccess', this.updateArrow);
    this.listen('QualityChanged', (_event, { uid }) => this.reload([uid]));
    this.listen('updateBag', this.updateData);
    this.listen('UpdateEquip', (_event, uids) => {
      // 'QualityChanged' still reloads such a cell.
      if (this.viewType !== EShowEquipType.ReplaceEquip) this.reload(uids);
    });
  }

  protected onCountChanged(): void {
    this.updateCount();
    // A count that falls to 0 can hide the cell, and one that rises again can bring it back.
    this.updateShowState();
  }

  protected onLockChanged(): void {
    const locked = this.model?.isLock === 1;
    const { lock } = this.mode;
    // `updateLock` is told both states, for a lock that is on show even when open. The other mark
    // appears for a locked piece, except in a merge preview.
    if (lock === 'always') this.view?.updateLock(locked);
    else this.view?.setEquipLock(locked && lock !== 'never');
  }

  private get mode(): Mode {
    return modes[this.viewType];
  }

  private updateCount(): void {
    // A given `shownCount` wins, even if it is 0. For a stack of 5, a cell with a `shownCount` of
    // 2 shows 2. Without one, a bag cell gets 5 and a `Washing` cell 0.
    if (this.model) this.setCount(this.shownCount ?? this.mode.count?.(this.model) ?? 0);
  }

  private updateArrow(): void {
    if (!this.model) return;
    const { uid, equipPos } = this.model;
    const isNew = !!this.mode.arrow && !isSeenInBag(uid);
    this.view?.updateArrow(isNew && deservesArrow(uid, equipPos));
  }

  private bindTouches(view: EquipItemView2, piece: EquipBackpack): void {
    const { touch } = this.mode;
    if (touch === 'click') {
      // A redraw keeps the first binding. That works for a recycled cell too, because `beSelected`
      // reads the current model and view type.
      view.bindClick(() => this.beSelected());
      return;
    }
    // Removes what an earlier view type bound. It also lets the cell bind a click again later.
    view.unbindTouches();
    if (touch !== 'tips') return;
    const [base, first, second, third] = [0, 2, 3, 4].map((line) => piece.getDesc(line));
    // The texts are fixed when they are bound, so a changed piece needs another `updateData`.
    // Because a callback is passed, lifting the finger runs it instead of closing the tip after a
    // long press.
    showEquipTips(view.node, piece.name, piece.quality, base, first, second, third, () => this.beSelected());
  }

  private compare(view: EquipItemView2, piece: EquipBackpack): void {
    Core.message.dispatchEvent('BackpackItemSelectedEvent', this);
    // The tip is on a higher layer and would cover the comparison.
    if (this.isDisplay()) Core.gui.remove(UIID.CommonEquipTips);
    openReplaceEquip(piece, () => view.setSelected(false));
    // The mark keeps later redraws from showing the arrow, and the next line removes it at once.
    markSeenInBag(piece.uid);
    view.updateArrow(false);
  }

  /** Takes the fresh model if the piece is among those that changed. A piece that is gone is hidden. */
  private reload(uids: readonly (string | undefined)[]): void {
    if (!this.model || !uids.includes(this.model.uid)) return;
    const fresh = Morv.hEquipSystem.getEquipByUid(this.model.uid);
    // `setModel` moves the listeners to the fresh model. Without the second argument it would
    // reset the shown count.
    if (fresh) this.setModel(fresh, this.shownCount);
    else this.setActive(true);
  }

  // Nothing calls the members below

  canClick(): boolean {
    // A gift choice has the touch kind `tips`, yet releasing it selects the piece, so it counts as
    // clickable.
    return this.mode.touch === 'click' || this.viewType === EShowEquipType.GiftSelect;
  }
}
