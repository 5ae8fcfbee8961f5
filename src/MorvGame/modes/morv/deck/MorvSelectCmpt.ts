/*
 * Shows the cards of one skill in pages of nine, with a row of skill toggles and the current deck.
 * `start` readies `SkillSelectMgr`, builds the toggles, fills the pages for the first skill and
 * draws the deck. Choosing a toggle rebuilds the pages through `showSkill`, while changes to the
 * deck arrive as events and redraw just the bottom part. The cards listen for `selectCard`
 * themselves, so the pages needn't be rebuilt after a tap.
 */
import type { Prefab } from '#engine/assets';
import { cloneNode } from '#engine/cloneNode';
import { gameEvents } from '#engine/EventBus';
import { widgetOf } from '#engine/layout';
import type { Node } from '#engine/Node';
import type { Touch } from '#engine/Touch';
import { Handler } from '#engine/widgets/Handler';
import type { Label } from '#engine/widgets/Label';
import type { PageView } from '#engine/widgets/PageView';
import { Toggle } from '#engine/widgets/Toggle';
import { ToggleGroup } from '#engine/widgets/ToggleGroup';
import { showSkillIcon } from '#game/battle_ui/skills/showSkillIcon';
import { cardRow, isLocked, isSkillLocked } from '#game/modes/morv/deck/cardStatus';
import { DeckPanel } from '#game/modes/morv/deck/DeckPanel';
import { MorvSelectCardCmpt } from '#game/modes/morv/deck/MorvSelectCardCmpt';
import { MorvMgr, MorvWrite } from '#game/modes/morv/MorvMgr';
import { SkillSelectMgr } from '#game/modes/morv/SkillSelectMgr';
import { ViewUtil } from '#main/core/view/ViewUtil';
import { cardOf } from '#main/player/skills/morvDeck';
import { skillConfig, skillStrengthenConfig } from '#main/tables/initConfig';

const CARDS_A_PAGE = 9;
const FIRST_SKILL = '101';

/** The deck screen: the cards of one skill at a time, to take and to drop. */
export class MorvSelectCmpt extends DeckPanel {
  pageView: PageView;
  /** The first is the template of the others. */
  pages: Node[] = [];
  pageLabel: Label;
  /** The buttons for the previous and the next page. */
  arrows: Node[] = [];
  toggleList: Node;
  togglePrefab: Prefab;
  cardPrefab: Prefab;

  /**
   * Runs parallel to the children of `toggleList`: the toggle at index i stands for the skill at
   * index i. `onSkillToggle` and `showBottom` both rely on this order.
   */
  private skillIds: string[] = [];

  override start(): void {
    const decks = SkillSelectMgr.Instance;
    decks.Init();
    // Stays set for as long as the screen exists; `onDestroy` resets it, however the screen was
    // closed.
    decks.isEditing = true;
    // Comes before `showBottom`, which writes the counts into the toggles made here.
    this.buildToggles();
    this.showSkill(FIRST_SKILL);
    this.showBottom();
    for (const event of ['selectCard', 'Morv_UPDATE', 'newDay'] as const)
      this.listen(gameEvents, event, this.showBottom);
  }

  override onDestroy(): void {
    SkillSelectMgr.Instance.isEditing = false;
  }

  onSkillToggle(toggle: Toggle): void {
    this.showSkill(this.skillIds[this.toggleList.children.indexOf(toggle.node)]);
  }

  /** "2" turns to the next page, anything else to the previous one. */
  onTapChangePage(_touch: Touch, way: string): void {
    this.pageView.scrollToPage(this.pageView.currentPage + (way === '2' ? 1 : -1));
  }

  showPageNumber(): void {
    const { currentPage, pageCount } = this.pageView;
    // `currentPage` counts from 0. With 20 cards there are 3 pages: the first reads "1/3" and has
    // just the next arrow, the last reads "3/3" and has just the previous one.
    this.pageLabel.string = `${currentPage + 1}/${pageCount}`;
    const [previous, next] = this.arrows;
    previous.active = currentPage > 0;
    next.active = currentPage < pageCount - 1;
  }

  onTapSave(): void {
    MorvMgr.Instance.morvWrite(MorvWrite.Deck, () => this.doClose());
  }

  onTapClear(): void {
    SkillSelectMgr.Instance.clear();
  }

  private buildToggles(): void {
    this.skillIds = skillConfig.GetArrConfig().map(({ _id }) => String(_id));
    for (const id of this.skillIds) {
      const node = this.togglePrefab.create();
      node.name = `skill${id}`;
      widgetOf(node, Toggle).interactable = !isSkillLocked(id);
      node.getChildByPath('mask/lock')!.active = isSkillLocked(id);
      showSkillIcon(node.getChildByPath('mask/icon')!, id);
      this.toggleList.addChild(node);
    }
    // The method is given by its name as a string, so renaming `onSkillToggle` means changing this
    // line too.
    widgetOf(this.toggleList, ToggleGroup).checks.push(Handler.of<MorvSelectCmpt>(this, 'onSkillToggle'));
  }

  private showSkill(skillId: string): void {
    // A row with `skillOptionsCount` 3 yields three cards, copies 1 to 3. Locked ones are dropped
    // before the paging, so they leave no holes in a page.
    const copies = skillStrengthenConfig
      .GetConfigsBySkillId(skillId)
      .flatMap(({ _id, skillOptionsCount: length }) => Array.from({ length }, (_, i) => cardOf(_id, i + 1)))
      .filter((card) => !isLocked(SkillSelectMgr.Instance.getSkillState(card)));
    // The base card is copy 0 and skips the filter. The list therefore has at least one card and
    // `emptyPages` gets a count of at least 1, which keeps the template page alive.
    const cards = [cardOf(skillId, 0), ...copies];
    this.emptyPages(Math.ceil(cards.length / CARDS_A_PAGE));
    for (const [i, card] of cards.entries()) {
      const node = this.cardPrefab.create();
      node.getComponent(MorvSelectCardCmpt)!.setCard(card);
      this.pages[Math.floor(i / CARDS_A_PAGE)].addChild(node);
    }
    this.pageView.scrollToPage(0, 0);
    // Has to follow `emptyPages`, which may have changed the number of pages.
    this.showPageNumber();
  }

  /** Leaves exactly `count` pages, all empty. */
  private emptyPages(count: number): void {
    const { pages, pageView } = this;
    // `splice` cuts the surplus off `pages` itself and returns it: with 4 pages and a count of 2,
    // the last two go. The array and the page view must lose the same pages, or card indexes would
    // point to the wrong page.
    for (const page of pages.splice(count)) {
      pageView.removePage(page);
      page.destroy();
    }
    for (const page of pages) page.destroyAllChildren();
    while (pages.length < count) {
      // The loop above has already emptied the first page, so the clone doesn't bring along cards
      // of the previous skill.
      const page = cloneNode(pages[0]);
      pages.push(page);
      pageView.addPage(page);
    }
  }

  /** Each skill's toggle counts its cards in the deck. */
  private showBottom(): void {
    const { cards, skills } = SkillSelectMgr.Instance;
    this.showDeck(cards);
    // A strengthening card counts towards the skill it belongs to, and a base card, having no row,
    // towards itself. A base card with two strengthening cards of its skill makes 3.
    const owners = skills.map((id) => cardRow(id)?.primordialActiveSkill[0] ?? id);
    for (const [i, toggle] of this.toggleList.children.entries()) {
      const count = owners.filter((id) => id === this.skillIds[i]).length;
      toggle.getChildByName('count')!.active = count > 0;
      ViewUtil.setLabelStr(toggle.getChildByPath('count/Label')!, String(count));
    }
  }

  // Nothing calls the members below

  onTapQueue(): void {
    SkillSelectMgr.Instance.getQueue();
  }
}
