import { setting } from '#engine/setting';
import { callAll, type Handler } from '#engine/widgets/Handler';
import { ScrollView } from '#engine/widgets/ScrollView';

/** A swipe faster than this, in points per second, turns the page regardless of distance. */
const FLICK = 600;

/** A scroll view that snaps to whole pages. Emits "page-turning" on its node, with the view as argument. */
export abstract class PagedScroll extends ScrollView {
  /** Called with (page index, layout data) when the page changes. */
  @setting turns: Handler[] = [];
  /** How long a page takes to turn. */
  @setting turnSeconds = 0.3;

  private page = 0;

  abstract get pageCount(): number;

  get currentPage(): number {
    return this.page;
  }

  /** Size of a page along the scroll axis. */
  get pageSize(): number {
    return this.horizontal ? this.view.width : this.view.height;
  }

  scrollToPage(index: number, seconds = this.turnSeconds): void {
    const page = Math.max(0, Math.min(index, this.pageCount - 1));
    const at = page * this.pageSize;
    this.scrollToOffset(this.horizontal ? { x: at } : { y: at }, seconds);
    if (page === this.page) return;
    this.page = page;
    callAll(this.turns, page);
    this.node?.emit('page-turning', this);
  }

  /** Clamps the current page and snaps to it, after pages were added or removed. */
  protected keepPage(): void {
    this.page = Math.max(0, Math.min(this.page, this.pageCount - 1));
    const at = this.page * this.pageSize;
    this.scrollToOffset(this.horizontal ? { x: at } : { y: at });
  }

  /** A flick, or a drag of a third of a page, turns the page. */
  protected override release(speedX: number, speedY: number): void {
    const offset = this.getScrollOffset();
    const way = (this.horizontal ? offset.x : offset.y) / this.pageSize - this.page;
    const speed = this.horizontal ? speedX : speedY;
    const turn = Math.abs(speed) > FLICK ? Math.sign(speed) : Math.abs(way) > 0.33 ? Math.sign(way) : 0;
    this.scrollToPage(this.page + turn);
  }
}
