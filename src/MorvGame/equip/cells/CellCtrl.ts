import type { Node } from '#engine/Node';
import { Subscriptions } from '#engine/Subscriptions';
import type { BagCellView } from '#game/equip/cells/BagCellView';
import { Core } from '#main/core/Core';
import type { MessageHandler, Messages } from '#main/core/events/MessageManager';
import type { BagEntry } from '#main/player/items/BagEntry';

type Stack = Omit<BagEntry<number | boolean>, 'data'> & { readonly uid: string };

/**
 * Binds a cell to a stack of pieces or gems. A recycled cell is simply given another model. It keeps
 * listening while it is hidden, because it may have to show itself again.
 */
export abstract class CellCtrl<View extends BagCellView, Model extends Stack> {
  /** Set from the view's load until it is destroyed. */
  protected view: View | undefined;
  /** Replaces the stack's own count. */
  protected shownCount: number | undefined;
  private stack: Model | undefined;
  private readonly messages = new Subscriptions(this, true);
  private callback: (() => void) | undefined;

  get node(): Node | undefined {
    return this.view?.node;
  }

  get model(): Model | undefined {
    return this.stack;
  }

  setView(view: View): void {
    this.view = view;
    this.follow(this.stack);
    this.listenToMessages();
  }

  /** `shownCount` is for a cell that stands for part of a stack, such as the copies that a merge takes. */
  setModel(model: Model, shownCount?: number): void {
    if (model.uid !== this.stack?.uid) this.view?.setSelected(false);
    this.shownCount = shownCount;
    this.follow(model);
    this.redraw();
  }

  /** The callback of a gift choice. */
  setFun(callback: () => void, target?: unknown): void {
    this.callback = callback.bind(target);
  }

  setActive(hidden: boolean): void {
    this.view?.hideByNoCount(hidden);
  }

  abstract updateShowState(): void;

  viewOnDestroy(): void {
    this.messages.pause();
    this.view = undefined;
    this.follow(undefined);
  }

  doDestroy(removeFromParent = true): void {
    this.view?.doDestroy(removeFromParent);
    this.stack = undefined;
  }

  protected abstract redraw(): void;
  protected abstract listenToMessages(): void;
  protected abstract onCountChanged(): void;
  protected abstract onLockChanged(): void;

  protected listen<K extends keyof Messages>(event: K, handler: MessageHandler<K>): void {
    this.messages.add(Core.message, event, handler, false);
  }

  protected notifyChosen(): void {
    this.callback?.();
  }

  /** Moves the subscriptions to another model, without redrawing. */
  protected follow(model: Model | undefined): void {
    const { stack } = this;
    stack?.removeCountListener(this.onCountChanged, this);
    stack?.removeLockListener(this.onLockChanged, this);
    stack?.removeFilterValueListener(this.updateShowState, this);
    stack?.removeFilterValueListener2(this.updateShowState, this);
    this.stack = model;
    if (!model || !this.view) return;
    model.addCountListener(this.onCountChanged, this);
    model.addLockListener(this.onLockChanged, this);
    model.addFilterValueListener(this.updateShowState, this);
    model.addFilterValueListener2(this.updateShowState, this);
  }

  // Nothing calls the members below

  setFilterValue(slot: number): void {
    this.stack?.setFilterValue(slot);
  }

  setFilterValue2(family: number): void {
    this.stack?.setFilterValue2(family);
  }
}
