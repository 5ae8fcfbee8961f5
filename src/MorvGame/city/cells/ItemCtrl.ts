/*
 * Delivers an item model to whichever view is attached, once per model. Model and view may arrive
 * in either order: a pending flag holds the model back until updateView finds a view. The view's
 * load and start both trigger that update, and the flag makes the later one do nothing.
 */
import type { Point } from '#engine/Matrix';
import type { Node } from '#engine/Node';
import { createCell } from '#game/city/cells/createCell';
import type { ItemModel } from '#game/city/cells/ItemModel';
import { ItemView } from '#game/city/cells/ItemView';
import { showItemInfo } from '#game/city/items/openItemInfo';

export interface IItemView {
  readonly node: Node;
  setCtrl(ctrl: IItemCtrl): void;
  setItemData(model: ItemModel | undefined): void;
  flyEffect(worldPosition: Point): void;
  doDestroy(removeNode?: boolean): void;
}

export interface IItemCtrl {
  setView(view: IItemView): void;
  setNodeParent(parent: Node): void;
  setItemData(model: ItemModel | undefined): void;
  viewOnLoaded(): void;
  viewOnStart(): void;
  updateView(): void;
  doShowSelf(): void;
  flyEffect(worldPosition: Point): void;
  doDestroy(): void;
}

/** Shows an `ItemModel` on any item view. */
export class ItemCtrl implements IItemCtrl {
  private view: IItemView | undefined;
  private parent: Node | undefined;
  /** Whether the view has yet to get the model. */
  private isPending = true;

  constructor(private model?: ItemModel) {}

  /**
   * Links both sides but draws nothing itself. A view that replaces one already served stays
   * undrawn until setItemData marks the model as pending again.
   */
  setView(view: IItemView): void {
    this.view = view;
    view.setCtrl(this);
  }

  setNodeParent(parent: Node): void {
    this.parent = parent;
  }

  setItemData(model: ItemModel | undefined): void {
    this.model = model;
    this.isPending = true;
    this.updateView();
  }

  viewOnLoaded(): void {
    this.updateView();
  }

  viewOnStart(): void {
    this.updateView();
  }

  updateView(): void {
    const { view, model } = this;
    if (!view || !this.isPending) return;
    this.isPending = false;
    if (model) showItemInfo(view.node, model.id);
    view.setItemData(model);
  }

  /** Creates a cell under the parent given to `setNodeParent`. */
  doShowSelf(): void {
    createCell('Common/PropItem', ItemView, (view) => {
      // The cell may arrive after the parent was destroyed or after doDestroy cleared it; the new
      // node then has no owner and is destroyed here.
      if (!this.parent?.isValid) {
        view.node.destroy();
        return;
      }
      // The link comes before addChild so that a load or start following the attachment finds its
      // controller; ItemView skips both calls without one.
      this.setView(view);
      this.parent.addChild(view.node);
    });
  }

  flyEffect(worldPosition: Point): void {
    this.view?.flyEffect(worldPosition);
  }

  doDestroy(): void {
    this.view?.doDestroy();
    this.model?.doDestroy();
    this.view = this.model = this.parent = undefined;
  }
}
