/*
 * Lines up the content node's children in view-sized slots, along x or y, for the inherited
 * snapping to move between. Child order is page order, so insertions and removals here lay
 * everything out again.
 */
import type { Node } from '#engine/Node';
import { setting } from '#engine/setting';
import { PagedScroll } from '#engine/widgets/PagedScroll';

/** Shows one page at a time; swiping turns the page. */
export class PageView extends PagedScroll {
  @setting override horizontal = true;
  @setting override vertical = false;

  get pages(): readonly Node[] {
    return this.content?.children ?? [];
  }

  override get pageCount(): number {
    return this.pages.length;
  }

  addPage(page: Node): void {
    this.insertPage(page, this.pages.length);
  }

  insertPage(page: Node, index: number): void {
    this.content?.insertChild(page, index);
    this.placePages();
  }

  /** Removes the page without destroying it. */
  removePage(page: Node | number): void {
    const node = typeof page === 'number' ? this.pages[page] : page;
    // Ignores an index out of range and a node that belongs elsewhere.
    if (!node || node.parent !== this.content) return;
    node.removeFromParent();
    this.placePages();
  }

  override onLoad(): void {
    this.placePages();
  }

  protected override viewResized(): void {
    this.placePages();
  }

  /** Lays out the pages in sequence. Call it after changing them directly. */
  placePages(): void {
    const { content, pages, horizontal } = this;
    if (!content) return;
    const { width, height } = this.view;
    const count = Math.max(1, pages.length);
    content.setSize(horizontal ? width * count : width, horizontal ? height : height * count);
    for (const [i, page] of pages.entries()) {
      // Centres the page in its slot whatever its anchor: in a 400-wide view, page 1, 300 wide
      // with anchorX 0, gets 400 + 200 - 150 = 450.
      const left = (horizontal ? i : 0) * width + width / 2 + (page.anchorX - 0.5) * page.width;
      const top = (horizontal ? 0 : i) * height + height / 2 - (page.anchorY - 0.5) * page.height;
      page.setPosition(left - content.anchorX * content.width, (1 - content.anchorY) * content.height - top);
    }
    // Must follow the resizing, because the scroll offset is clamped to the content's size.
    this.keepPage();
  }
}
