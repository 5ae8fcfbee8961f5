import type { Handler } from '#engine/Handler';
import type { Node } from '#engine/Node';
import { ScrollView } from '#engine/ScrollView';
import { setting } from '#engine/setting';

/** Shows one page at a time; a pull turns to the next. Emits "page-turning" on its node, with the view. */
export class PageView extends ScrollView {
  /** Called with (view, 0, text of the layout) when another page comes. */
  @setting turns: Handler[] = [];
  @setting turnSeconds = 0.3;

  get pages(): readonly Node[] {
    return this.content?.children ?? [];
  }
  get currentPage(): number {
    return 0;
  }
  addPage(_page: Node): void {}
  insertPage(_page: Node, _index: number): void {}
  removePage(_page: Node): void {}
  removeAllPages(): void {}
  scrollToPage(_index: number, _seconds = this.turnSeconds): void {}
}
