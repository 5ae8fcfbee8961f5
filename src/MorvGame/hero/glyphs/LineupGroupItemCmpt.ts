/*
 * Builds a titled list with one cell for each configured glyph. The group number changes only the
 * title and its look, not which glyphs are listed. Start creates the cells in order, and enabling
 * the group again re-sorts those that exist.
 */
import type { Prefab, SpriteFrame } from '#engine/assets';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { Sprite } from '#engine/widgets/Sprite';
import { listOrder } from '#game/hero/glyphs/glyphRules';
import { LineupSkillItemCmpt } from '#game/hero/glyphs/LineupSkillItemCmpt';
import { lang } from '#main/lang/Language';
import { lineupConfig } from '#main/tables/initConfig';
import { UICell } from '#main/ui/UICell';

export type GroupNumber = 1 | 2 | 3;

/** A title and the list of all glyphs. */
export class LineupGroupItemCmpt extends UICell {
  /**
   * `declare` narrows the inherited field's type without creating a field that would reset it.
   */
  declare _params: GroupNumber;
  title: Label;
  titleBg: Sprite;
  titleBg1: SpriteFrame;
  titleBg2: SpriteFrame;
  list: Node;
  itemPrefab: Prefab;

  static add(prefab: Prefab, parent: Node, group: GroupNumber): void {
    const node = prefab.create();
    // Set before the node joins its parent, since start reads the group number.
    node.getComponent(LineupGroupItemCmpt)!.initParams(group);
    parent.addChild(node);
  }

  override onEnable(): void {
    const glyphOf = (cell: Node) => cell.getComponent(LineupSkillItemCmpt)!._params;
    // Moving each cell to the top in sorted order leaves the whole list sorted: C, A, B becomes C,
    // B, A, then C, A, B, then A, B, C. The loop runs over a copy because the moves reorder the
    // children.
    for (const cell of [...this.list.children].sort((a, b) => listOrder(glyphOf(a), glyphOf(b))))
      cell.moveToTop();
  }

  override start(): void {
    const isFirst = this._params === 1;
    this.title.string = lang.format(`lineupLv${this._params}`);
    this.title.color = isFirst ? '#ff7c12' : '#ff7a7a';
    this.titleBg.frame = isFirst ? this.titleBg1 : this.titleBg2;
    for (const glyph of lineupConfig.GetArrConfig().sort(listOrder)) {
      const cell = this.itemPrefab.create();
      cell.name = `glyph${glyph._id}`;
      cell.getComponent(LineupSkillItemCmpt)!.initParams(glyph);
      this.list.addChild(cell);
    }
  }
}
