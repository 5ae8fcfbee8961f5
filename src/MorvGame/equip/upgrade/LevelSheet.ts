/*
 * Draws the level tab from the piece and the climb it is given. The sheet decides nothing about
 * payment: the caller picks the target level and its price. No state is kept, so `show` has to run
 * again after a change in level or in owned items.
 */
import { Component } from '#engine/Component';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { RichText } from '#engine/widgets/RichText';
import type { ItemCmpt } from '#game/city/cells/ItemCmpt';
import { type Climb, costText, materialOf, outlined } from '#game/equip/upgrade/costs';
import { lang } from '#main/lang/Language';
import { ready } from '#main/lang/TextKey';
import type { EquipBackpack } from '#main/player/equipment/EquipBackpack';
import { Item } from '#main/player/items/Item';
import { attributesTypeConfig, equipBreakConfig } from '#main/tables/initConfig';

/** A slot gains a bonus every so many levels. */
const BREAK_LEVELS = 10;

/** For attributes that the table "AttributesType" doesn't describe. */
const desc: Readonly<Record<string, string>> = {
  basic_atk: '攻击力+{X}',
  inc_fire: '火系伤害+{X}%',
  eff_inc_01: '对于血量高于{X}%怪物伤害+{Y}%',
  wall_01: '城墙血量+{X},受到伤害-{Y}',
};

/** The upgrade panel's level tab: a slot before and after a climb, and its price. */
export class LevelSheet extends Component {
  level: Label;
  nextLevel: Label;
  attack: Label;
  nextAttack: Label;
  bonus: RichText;
  nextBonus: RichText;
  nextBreakLevel: Label;
  coinCell: ItemCmpt;
  materialCell: ItemCmpt;
  coinCost: RichText;
  materialCost: RichText;
  /** Hidden at the piece's level limit. */
  belowLimit: Node[] = [];
  maxNode: Node;

  show(piece: EquipBackpack, climb: Climb): void {
    const { level, equipPos: slot } = piece;
    const isAtLimit = level >= piece.maxLevel;
    this.level.string = `+${level}`;
    this.nextLevel.string = `+${climb.level}`;
    this.attack.string = String(piece.totalAttack);
    // If there is no added attack for the target level, the present one is used, so the preview
    // doesn't fall back to the bare base value.
    this.nextAttack.string = String(piece.baseAttack + (piece.getAddAttack(climb.level) || piece.addAttack));
    this.bonus.string = bonusText(level, slot);
    // Looks a full step ahead whatever the climb's target: at level 12 it reads the bonus for
    // level 22.
    this.nextBonus.string = bonusText(level + BREAK_LEVELS, slot);
    // Level 12 gives floor(2.2) * 10 = 20. Exactly at 20 it gives 30, since that step has been
    // reached.
    this.nextBreakLevel.string = lang.format(
      'forgeNextBonus',
      BREAK_LEVELS * Math.floor(level / BREAK_LEVELS + 1),
    );
    showCost(this.coinCell, this.coinCost, Item.coins, climb.coins);
    showCost(this.materialCell, this.materialCost, materialOf(slot), climb.material);
    for (const node of this.belowLimit) node.active = !isAtLimit;
    this.maxNode.active = isAtLimit;
  }
}

function bonusText(level: number, slot: number): string {
  const { attr, value } = equipBreakConfig.GetAddByType(level, slot);
  // The table's text comes first; `desc` fills in when that text is missing or empty.
  const template = attr && (attributesTypeConfig.GetConfig(attr)?.desc || desc[attr]);
  if (!template) return outlined(lang.format('null'));
  // Values are stored in tenths, so 25 is shown as 2.5.
  return outlined(lang.format(ready(template), { X: `<color=#00ff00>${value / 10}</>` }));
}

function showCost(cell: ItemCmpt, text: RichText, itemId: string, needed: number): void {
  cell.showAlone(itemId);
  text.string = costText(itemId, needed);
}
