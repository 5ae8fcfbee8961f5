/*
 * Draws the guide's two toggles and their card lists. A tap goes to the controller, which calls
 * back to switch the toggles and lists and, on a first visit, to fill one. Cards are then made or
 * reused as the list asks for them through `initCell`, which looks up the monster by list and
 * index.
 */
import { widgetOf } from '#engine/layout';
import type { Node } from '#engine/Node';
import { Handler } from '#engine/widgets/Handler';
import { Label } from '#engine/widgets/Label';
import { Toggle } from '#engine/widgets/Toggle';
import { VirtualList } from '#engine/widgets/VirtualList';
import type { CastleMonsterGuideCtrl } from '#game/castle/monsters/CastleMonsterGuideCtrl';
import type { MonsterList } from '#game/castle/monsters/CastleMonsterGuideModel';
import { MonsterItemCtrl } from '#game/castle/monsters/MonsterItemCtrl';
import { MonsterItemView } from '#game/castle/monsters/MonsterItemView';
import { textByKey } from '#main/lang/textByKey';
import type { MMonsterExcelData } from '#main/tables/monsters/MMonsterExcelData';
import { MBaseView } from '#main/ui/MBaseView';

const LISTS = [1, 2] as const;
const TITLES = { 1: 'castle_monster_tips_3', 2: 'castle_monster_tips_4' } as const;
const CHOSEN = { color: '#ffffff', outlineWidth: 4 };
const NOT_CHOSEN = { color: '#47270b', outlineWidth: 0 };

/** Only the cards in view exist, since every monster's figure is a texture of its own. */
export class CastleMonsterGuideView extends MBaseView {
  private ctrl: CastleMonsterGuideCtrl | undefined;
  /**
   * The rows of each filled list, kept because `initCell` is called again during scrolling and is
   * given just an index.
   */
  private readonly monsters = new Map<number, readonly MMonsterExcelData[]>();

  setCtrl(ctrl: CastleMonsterGuideCtrl): void {
    this.ctrl = ctrl;
  }

  override onLoad(): void {
    this.setLabelStr(this.getNode('topBg/title/Label'), textByKey('castle_monster_tips_1'));
    for (const list of LISTS) {
      this.title(list).string = textByKey(TITLES[list]);
      // The handler finds its method by name, so renaming `onToggle` means changing this string
      // too. The list number travels as text and is turned back into 1 or 2 there.
      this.toggle(list).clicks.push(Handler.of(this as CastleMonsterGuideView, 'onToggle', String(list)));
    }
  }

  onToggle(_touch: unknown, list: string): void {
    this.ctrl?.clickToggle(list === '1' ? 1 : 2);
  }

  updateToggleState(chosen: MonsterList): void {
    for (const list of LISTS) {
      this.toggle(list).setSilently(list === chosen);
      // Both looks set the same two properties, so switching back leaves nothing over from the
      // other look.
      Object.assign(this.title(list), list === chosen ? CHOSEN : NOT_CHOSEN);
    }
  }

  setScrollViewActive(chosen: MonsterList): void {
    for (const list of LISTS) this.cards(list).node.active = list === chosen;
  }

  isHaveChild(list: MonsterList): boolean {
    // A list that was filled with no monsters also counts as not filled, so it would be filled
    // again on the next switch.
    return this.cards(list).count > 0;
  }

  showCells(monsters: readonly MMonsterExcelData[], list: MonsterList): void {
    const cards = this.cards(list);
    // The rows must be stored before the list is given its count, since each card drawn reads
    // them.
    this.monsters.set(list, monsters);
    cards.item = this.getNode('MonsterItem');
    cards.renders = [Handler.of(this as CastleMonsterGuideView, 'initCell', String(list))];
    // Set last, when the rows, the card template and the renderer are all in place.
    cards.count = monsters.length;
  }

  /** Fills a new or recycled card. */
  initCell(card: Node, index: number, list: string): void {
    // A recycled card already has its view and controller, so it just gets another monster. A new
    // one needs `setView` before `setData`, which draws through the view.
    let view = card.getComponent(MonsterItemView);
    if (!view) {
      view = card.addComponent(MonsterItemView);
      new MonsterItemCtrl().setView(view);
    }
    // The map's keys are numbers, so the text "2" has to become 2 or nothing would be found.
    view.ctrl.setData(this.monsters.get(Number(list))![index]);
  }

  private toggle(list: MonsterList): Toggle {
    return widgetOf(this.getNode(`bottomBg/ToggleGroup/Toggle${list}`)!, Toggle);
  }

  private title(list: MonsterList): Label {
    return widgetOf(this.toggle(list).node.getChildByName('TitleLabel')!, Label);
  }

  private cards(list: MonsterList): VirtualList {
    return widgetOf(this.getNode(`bottomBg/ScrollMonster0${list}`)!, VirtualList);
  }
}
