import type { Prefab } from '#engine/assets';
import { cloneNode } from '#engine/cloneNode';
import type { Node } from '#engine/Node';
import { setting } from '#engine/setting';
import { callAll, type Handler } from '#engine/widgets/Handler';
import { PagedScroll } from '#engine/widgets/PagedScroll';

/**
 * A list of any length that creates nodes only for the visible items and recycles them. Items are indexed
 * from 0 and fill row by row (column by column when scrolling horizontally).
 */
export class VirtualList extends PagedScroll {
  /** The item template: a prefab, or a node of the layout to clone. */
  @setting item: Prefab | Node | null = null;
  /** Called with (node, item index, layout data) whenever an item has to be filled. */
  @setting renders: Handler[] = [];
  /** Items side by side, across the scroll axis. */
  @setting columns = 1;
  @setting gapX = 0;
  @setting gapY = 0;
  /** Padding before the first and after the last item. */
  @setting margin = 0;
  /** Each item fills the viewport, and the list snaps to whole items. */
  @setting paged = false;

  private readonly shown = new Map<number, Node>();
  private readonly idle: Node[] = [];
  private itemWidth = 0;
  private itemHeight = 0;
  private length = 0;

  get count(): number {
    return this.length;
  }

  /** Setting it refreshes every visible item. */
  set count(count: number) {
    this.length = Math.max(0, count);
    this.refresh();
  }

  override get pageCount(): number {
    return this.length;
  }

  /** Returns an item's node, or null if it isn't visible. */
  itemAt(index: number): Node | null {
    return this.shown.get(index) ?? null;
  }

  /** The visible nodes by item index. */
  get items(): ReadonlyMap<number, Node> {
    return this.shown;
  }

  /** Refreshes all visible items, or just one. */
  refresh(index?: number): void {
    if (index !== undefined) {
      const node = this.shown.get(index);
      if (node) callAll(this.renders, node, index);
      return;
    }
    if (!this.content || !this.measure()) return;
    const before = [...this.shown];
    if (this.paged) this.keepPage();
    else this.scrollToOffset(this.getScrollOffset());
    this.fill();
    for (const [at, node] of before) {
      if (this.shown.get(at) !== node) continue;
      this.place(node, at);
      callAll(this.renders, node, at);
    }
  }

  /** Scrolls an item to the start of the viewport. */
  scrollToItem(index: number, seconds = 0): void {
    if (this.paged) {
      this.scrollToPage(index, seconds);
      return;
    }
    const at = this.margin + Math.floor(index / this.columns) * this.pitch;
    this.scrollToOffset(this.horizontal ? { x: at } : { y: at }, seconds);
  }

  override onLoad(): void {
    if (this.item && 'parent' in this.item) this.item.active = false;
    this.refresh();
  }

  override onDestroy(): void {
    for (const node of this.idle) node.destroy();
  }

  protected override viewResized(): void {
    this.refresh();
  }

  protected override scrolled(): void {
    this.fill();
    super.scrolled();
  }

  protected override release(speedX: number, speedY: number): void {
    if (this.paged) super.release(speedX, speedY);
    else this.comeToRest();
  }

  /** Distance between rows along the scroll axis. */
  private get pitch(): number {
    if (this.paged) return this.pageSize;
    return this.horizontal ? this.itemWidth + this.gapX : this.itemHeight + this.gapY;
  }

  /** Measures an item and sets the content's length. */
  private measure(): boolean {
    if (!this.item) return false;
    if (!this.itemWidth) {
      const node = this.takeNode();
      this.itemWidth = node.width * Math.abs(node.scaleX);
      this.itemHeight = node.height * Math.abs(node.scaleY);
      this.idle.push(node);
    }
    const rows = Math.ceil(this.length / this.columns);
    const gap = this.paged ? 0 : this.horizontal ? this.gapX : this.gapY;
    const length = Math.max(0, rows * this.pitch - (rows ? gap : 0) + 2 * this.margin);
    if (this.horizontal) this.content!.width = length;
    else this.content!.height = length;
    return true;
  }

  /** Assigns a node to every visible item and recycles the rest. */
  private fill(): void {
    if (!this.itemWidth) return;
    const offset = this.getScrollOffset();
    const from = (this.horizontal ? offset.x : offset.y) - this.margin;
    const { pitch, columns } = this;
    const first = Math.max(0, Math.floor(from / pitch)) * columns;
    const last = Math.min(this.length, Math.ceil((from + this.pageSize) / pitch) * columns) - 1;
    for (const [index, node] of [...this.shown]) if (index < first || index > last) this.putAway(index, node);
    for (let index = first; index <= last; index++) if (!this.shown.has(index)) this.show(index);
  }

  private show(index: number): void {
    const node = this.takeNode();
    this.shown.set(index, node);
    this.place(node, index);
    node.active = true;
    if (node.parent !== this.content) this.content!.addChild(node);
    callAll(this.renders, node, index);
  }

  private takeNode(): Node {
    const idle = this.idle.pop();
    if (idle) return idle;
    const { item } = this;
    return 'parent' in item! ? cloneNode(item) : item!.create();
  }

  private putAway(index: number, node: Node): void {
    this.shown.delete(index);
    node.active = false;
    this.idle.push(node);
  }

  private place(node: Node, index: number): void {
    const content = this.content!;
    const row = Math.floor(index / this.columns);
    const column = index % this.columns;
    const across = (this.columns - 1) / 2;
    const along = this.margin + row * this.pitch + (this.paged ? this.pageSize : this.itemLength) / 2;
    const left = this.horizontal
      ? along
      : content.width / 2 + (column - across) * (this.itemWidth + this.gapX);
    const top = this.horizontal
      ? content.height / 2 + (column - across) * (this.itemHeight + this.gapY)
      : along;
    node.setPosition(
      left - content.anchorX * content.width + (node.anchorX - 0.5) * this.itemWidth,
      (1 - content.anchorY) * content.height - top + (node.anchorY - 0.5) * this.itemHeight,
    );
  }

  private get itemLength(): number {
    return this.horizontal ? this.itemWidth : this.itemHeight;
  }
}
