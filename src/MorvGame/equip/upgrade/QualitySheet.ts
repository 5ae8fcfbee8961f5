/*
 * Draws the quality tab from a single piece, without keeping any state. Whether the quality is
 * below `MaxEquipQuality` decides the layout: below it, present and next stand side by side, and
 * at the top the present takes the whole width. The sheet only displays the price; paying and
 * raising are left to its caller.
 */
import { Component } from '#engine/Component';
import type { Node } from '#engine/Node';
import { Label } from '#engine/widgets/Label';
import type { RichText } from '#engine/widgets/RichText';
import { costText, qualityCost } from '#game/equip/upgrade/costs';
import { qualityName, qualityTextColor } from '#game/equip/upgrade/qualityTexts';
import { ATTRIBUTE_LINES } from '#game/equip/upgrade/WashSheet';
import type { EquipBackpack } from '#main/player/equipment/EquipBackpack';
import { Item } from '#main/player/items/Item';
import { Constants } from '#main/tables/settings/Constants';

/** The upgrade panel's quality tab: a piece at its quality and at the next. */
export class QualitySheet extends Component {
  quality: Label;
  nextQuality: Label;
  attack: Label;
  nextAttack: Label;
  cost: RichText;
  /** A row for each of `ATTRIBUTE_LINES`, with the children "desc" (now), "arrow" and "desc2" (after). */
  rows: Node[] = [];
  /** Hidden at the highest quality. */
  belowTop: Node[] = [];
  topTip: Node;
  newAttributeHint: Node;
  noAttributesTip: Node;

  show(piece: EquipBackpack): void {
    const { quality, attrConfig: now, attrConfigNext: next } = piece;
    const canRaise = quality < Constants.MaxEquipQuality;
    showQuality(this.quality, quality);
    // Capped, so that at the top both labels name the same quality.
    showQuality(this.nextQuality, Math.min(quality + 1, Constants.MaxEquipQuality));
    this.attack.string = String(piece.totalAttack);
    // Only the basic attack changes with quality; the added attack carries over. Without a next
    // config the present one is used, and without either the base is 0.
    this.nextAttack.string = String(((next ?? now)?.basicAttack ?? 0) + piece.addAttack);
    this.cost.string = costText(Item.shards, qualityCost(piece));
    for (const node of this.belowTop) node.active = canRaise;
    this.topTip.active = !canRaise;
    this.newAttributeHint.active = (next?.additionalAttributes ?? 0) > (now?.additionalAttributes ?? 0);
    // The first line stands for all of them: if it has no text, the piece counts as having no
    // attributes.
    this.noAttributesTip.active = !piece.getDesc(ATTRIBUTE_LINES[0]);
    for (const [i, row] of this.rows.entries()) showLine(row, piece.getDesc(ATTRIBUTE_LINES[i]), canRaise);
  }
}

function showQuality(label: Label, quality: number): void {
  label.string = qualityName(quality);
  label.color = qualityTextColor(quality);
}

/** Without an "after", the text has the row to itself. */
function showLine(row: Node, text: string | undefined, hasAfter: boolean): void {
  const [now, arrow, after] = ['desc', 'arrow', 'desc2'].map((name) => row.getChildByName(name)!);
  row.active = !!text;
  for (const node of [now, after]) node.getComponent(Label)!.string = text ?? '';
  arrow.active = hasAfter;
  after.active = hasAfter;
  // Mirrors the "after" column: with that at x 150 and width 280, "now" sits at -150 with the same
  // width. Alone it is centred at 0 and 560 wide.
  now.x = hasAfter ? -after.x : 0;
  now.width = hasAfter ? after.width : 2 * after.width;
}
