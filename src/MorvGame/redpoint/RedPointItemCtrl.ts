import { PLAIN_DOT, type RedPointItem, type RedPointObject } from '#game/redpoint/RedPointItem';
import type { RedPointItemView } from '#game/redpoint/RedPointItemView';

/** Show types 1 to 4 are reserved for numbered badges. */
const LAST_SHOW_TYPE = 4;

/** Lights a `RedPointItemView` while its item's count is above 0. */
export class RedPointItemCtrl implements RedPointObject {
  private _item: RedPointItem | undefined;

  constructor(private _view: RedPointItemView | undefined) {}

  /** A hidden node loads only when it is lit, so a badge that has its item is left as it is. */
  viewOnLoad(): void {
    if (!this._item) this.hide();
  }

  setRedPointItem(item: RedPointItem): void {
    if (item !== this._item) this._item?.removeRedPointObject(this);
    this._item = item;
  }

  updateRedPoint(showType: number, _count: number, item: RedPointItem): void {
    if (item !== this._item) return;
    if (showType === PLAIN_DOT) {
      this.show();
      this._view?.showNumber(0);
    } else if (showType < PLAIN_DOT || showType > LAST_SHOW_TYPE) this.hide();
  }

  show(): void {
    this._view?.show(true);
  }

  hide(): void {
    this._view?.show(false);
  }

  doDestroy(): void {
    const view = this._view;
    this._view = undefined;
    view?.doDestroy();
    this._item?.removeRedPointObject(this);
    this._item = undefined;
  }
}
