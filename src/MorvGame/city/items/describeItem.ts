/*
 * Gathers the texts, icon, quality and count that a card shows for an id. `describeItem` looks in
 * the item table first and then among the equipment; undefined means that neither knows the id.
 * Outfits and runes also get an effect text, looked up by the same id in their own tables.
 */
import { DEFAULT_ITEM_ICON } from '#game/city/cells/cellParts';
import { RUNE_ITEM, SKIN_ITEM } from '#game/city/items/itemTypes';
import { owned } from '#game/city/items/purse';
import { effectOf } from '#game/hero/circle/circleRules';
import { lang } from '#main/lang/Language';
import { ready } from '#main/lang/TextKey';
import { Morv } from '#main/player/Morv';
import { ExcelEquipment } from '#main/tables/equipment/ExcelEquipment';
import { ExcelMCircleRunes } from '#main/tables/hero/ExcelMCircleRunes';
import { ExcelMPlayerSkin } from '#main/tables/hero/ExcelMPlayerSkin';
import { ExcelMSkinSkill } from '#main/tables/hero/ExcelMSkinSkill';
import { ExcelMItem } from '#main/tables/items/ExcelMItem';

export interface ItemDescription {
  name: string;
  desc: string;
  /** A path in "PropIcon". */
  icon: string;
  quality: number;
  count: number;
  /** What an outfit's skill or a rune does. */
  effect?: string;
  source?: string;
}

/** Describes an item or a piece of equipment. An item's count defaults to the owned one. */
export function describeItem(id: string, count?: number): ItemDescription | undefined {
  const row = ExcelMItem.Inst.getDataById(id);
  // Here the count is added to what the player owns, whereas an item's count replaces the owned
  // amount.
  if (!row) return describeEquipment(Number(id), count ?? 0);
  const { name, desc, quality, source, type } = row;
  return {
    name,
    desc,
    quality,
    source,
    icon: row.icon ? row.getIconSprite() : DEFAULT_ITEM_ICON,
    count: count ?? owned(id),
    effect: type === SKIN_ITEM ? skinEffect(id) : type === RUNE_ITEM ? runeEffect(id) : undefined,
  };
}

export function equipmentName(id: string | number): string {
  const row = ExcelEquipment.Inst.getEquipmentDataById(Number(id));
  // Either half of the name may be missing, and an unknown id gives an empty name.
  return (row?.name1?.cn ?? '') + (row?.name2?.cn ?? '');
}

function describeEquipment(id: number, extra: number): ItemDescription | undefined {
  const row = ExcelEquipment.Inst.getEquipmentDataById(id);
  if (!row) return undefined;
  const pieces = [...(Morv.hEquipSystem.getAllEquips()?.values() ?? [])].filter((piece) => piece.id === id);
  // Starts from `extra`: owned pieces with real counts 1 and 2 plus an extra 2 make 5.
  const count = pieces.reduce((sum, piece) => sum + piece.realCount, extra);
  const name = equipmentName(id);
  return { name, desc: name, icon: row.getIconSprite(), quality: row.equipQuality, count };
}

function skinEffect(id: string): string | undefined {
  const skillId = ExcelMPlayerSkin.Inst.getDataById(id)?.skillId;
  const skill = skillId ? ExcelMSkinSkill.Inst.getDataById(skillId) : undefined;
  if (!skill) return undefined;
  // Only the first three values can fill the text's placeholders, along with the first cooldown.
  const [X, Y, Z] = skill.value1;
  return lang.format(ready(skill.desc), { X, Y, Z, cd: skill.cd[0] });
}

function runeEffect(id: string): string | undefined {
  const rune = ExcelMCircleRunes.Inst.getDataById(id);
  return rune && effectOf(rune, 1);
}
