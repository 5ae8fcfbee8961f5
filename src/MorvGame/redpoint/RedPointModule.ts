import type { RedPointItem } from '#game/redpoint/RedPointItem';

/** The badges of one feature area: a root item, and the items that `buildNodeTree` puts under it. */
export abstract class RedPointModule<Item extends RedPointItem = RedPointItem> {
  protected readonly _items = new Map<string | number, Item>();
  private _treeBuildFinish = false;

  constructor(protected readonly _root: RedPointItem) {}

  get treeBuildFinish(): boolean {
    return this._treeBuildFinish;
  }

  buildNodeTree(): void {
    this.buildItems();
    this._treeBuildFinish = true;
  }

  protected buildItems(): void {}
}
