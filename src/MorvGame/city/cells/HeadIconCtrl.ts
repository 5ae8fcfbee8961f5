/*
 * Keeps the data of an avatar cell apart from the view that draws it. setData just stores a model,
 * and the view's start then draws it through viewOnStart; after that, the single setters change
 * model and view together.
 */
import type { Node } from '#engine/Node';
import type { HeadIconView } from '#game/city/cells/HeadIconView';
import { ExcelMPlayerHead } from '#main/tables/hero/ExcelMPlayerHead';

export class HeadIconCtrlModel {
  /** 0 is none. */
  headIconId? = 0;
  headFrameId? = 0;
  /** Marks it as already received. */
  showGouMask? = false;
}

/** An avatar, its frame, or both. */
export class HeadIconCtrl {
  private model = new HeadIconCtrlModel();

  constructor(private view: HeadIconView) {}

  getNode(): Node {
    return this.view.node;
  }

  /** Call before the cell's first frame. */
  setData(model: HeadIconCtrlModel): void {
    this.model = model;
  }

  viewOnStart(): void {
    const { headIconId = 0, headFrameId = 0, showGouMask = false } = this.model;
    this.setHeadIconId(headIconId);
    this.setHeadFrameId(headFrameId);
    this.setShowGouMask(showGouMask);
  }

  setHeadIconId(id: number): void {
    // After setData the model is the caller's own object, so this write is visible to whoever else
    // holds it.
    this.model.headIconId = id;
    const row = ExcelMPlayerHead.Inst.getDataById(String(id));
    // An id without a row leaves the present picture in place; it does not clear an earlier
    // avatar.
    if (row) this.view.showHeadIcon(row.getIconSprite());
  }

  setHeadFrameId(id: number): void {
    this.model.headFrameId = id;
    const row = ExcelMPlayerHead.Inst.getDataById(String(id));
    if (row) this.view.showHeadKuang(row.getIconSprite());
  }

  setShowGouMask(show: boolean): void {
    this.model.showGouMask = show;
    this.view.showGouMask(show);
  }

  // Nothing calls the members below

  setView(view: HeadIconView): void {
    this.view = view;
  }
}
