import type { WallItemView } from '#game/castle/wall/older/WallItemView';

/** A list item of the older page that was never given content. */
export class WallItemCtrl {
  private view: WallItemView | undefined;
  private data: unknown;

  setView(view: WallItemView): void {
    this.view = view;
    view.setCtrl(this);
  }

  setData(data: unknown): void {
    this.data = data;
  }

  viewOnStart(): void {
    this.view?.init(this.data);
  }

  showMonsterDetail(): void {}
}
