import type { Node } from '#engine/Node';
import type { HeadIconView } from '#game/city/cells/HeadIconView';
import { ExcelMPlayerHead } from '#main/tables/hero/ExcelMPlayerHead';

export interface HeadIconCtrlModel {
  headIconId?: number;
  headFrameId?: number;
  /** Marks it as already received. */
  showGouMask?: boolean;
}

/** An avatar, its frame, or both. */
export class HeadIconCtrl {
  private model: HeadIconCtrlModel = {};

  constructor(private readonly view: HeadIconView) {}

  getNode(): Node {
    return this.view.node;
  }

  /** Call before the cell's first frame. */
  setData(model: HeadIconCtrlModel): void {
    this.model = model;
  }

  viewOnStart(): void {
    const { headIconId, headFrameId, showGouMask = false } = this.model;
    const head = ExcelMPlayerHead.Inst.getDataById(String(headIconId));
    const frame = ExcelMPlayerHead.Inst.getDataById(String(headFrameId));
    if (head) this.view.showHeadIcon(head.getIconSprite());
    if (frame) this.view.showHeadKuang(frame.getIconSprite());
    this.view.showGouMask(showGouMask);
  }
}
