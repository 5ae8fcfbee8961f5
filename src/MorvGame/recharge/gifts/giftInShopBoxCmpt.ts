import type { Prefab } from '#engine/assets';
import type { Node } from '#engine/Node';
import type { PageView } from '#engine/widgets/PageView';
import { giftInShopItemCmpt } from '#game/recharge/gifts/giftInShopItemCmpt';
import { highestPassedLevel } from '#main/player/progress/highestPassedLevel';
import { giftInShopConfig } from '#main/tables/initConfig';
import { UICell } from '#main/ui/UICell';

/** The `type` of a box in the gifts' own panel. */
export const IN_PANEL = 2;

const FIRST_TURN_SECONDS = 0.5;

/**
 * Returns the gifts to show, which are the next locked one and then the unlocked ones from the newest, and the
 * page to start on. The panel opens when a gift is unlocked, so it starts on the newest.
 */
export function giftPages<Gift extends { Condition: number }>(
  gifts: readonly Gift[],
  level: number,
  type: number,
) {
  const unlocked = gifts.filter(({ Condition }) => level >= Condition);
  const nextLocked = gifts.filter(({ Condition }) => level < Condition).slice(0, 1);
  const pages = [...nextLocked, ...unlocked.reverse()];
  const newest = unlocked.length > 0 ? nextLocked.length : 0;
  return { pages, start: type === IN_PANEL ? newest : Math.max(0, pages.length - 1) };
}

/** Pages through the level gifts. */
export class giftInShopBoxCmpt extends UICell {
  type = 0;
  pageView: PageView;
  left: Node;
  right: Node;
  pagePrefab: Prefab;

  private index = 0;

  override onEnable(): void {
    const { pages, start } = giftPages(giftInShopConfig.GetArrConfig(), highestPassedLevel(), this.type);
    for (const page of [...this.pageView.pages]) page.destroy();
    for (const gift of pages) {
      const page = this.pagePrefab.create();
      page.getComponent(giftInShopItemCmpt)!.initParams(gift);
      this.pageView.addPage(page);
    }
    this.index = start;
    this.scheduleOnce(this.turn, FIRST_TURN_SECONDS);
  }

  onLeft(): void {
    this.index--;
    this.turn();
  }

  onRight(): void {
    this.index++;
    this.turn();
  }

  updateBtn(): void {
    this.index = this.pageView.currentPage;
    this.left.active = this.index > 0;
    this.right.active = this.index < this.pageView.pageCount - 1;
  }

  private turn(): void {
    this.pageView.scrollToPage(this.index);
    this.updateBtn();
  }
}
