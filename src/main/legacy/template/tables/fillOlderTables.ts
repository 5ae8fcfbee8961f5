/*
 * Turns two parsed XML assets into typed rows and puts them into the shared gem and equipment
 * tables. The row classes name the columns, and the two fill functions choose the path in the
 * asset and build one row per element. Gems go into one flat list, while equipment rows are
 * grouped by part. Both functions change the `Inst` objects in place and return nothing.
 */
import type { JsonAsset } from '#engine/assets';
import { NumberUtil } from '#main/core/util/NumberUtil';
import { int, ints, rowOf, stack, text } from '#main/legacy/template/tables/columns';
import { rowsAt } from '#main/legacy/template/tables/XmlTable';
import { ExcelEquipments } from '#main/tables/older/ExcelEquipments';
import { ExcelGemstones } from '#main/tables/older/ExcelGemstones';
import { asList } from '#main/tables/store/asList';

/**
 * A string argument gives the column's name where it differs from the field, as with `quality`,
 * which is read from `grade`.
 */
class GemstoneRow extends rowOf({
  id: int(),
  gemSign: int('gem_sign'),
  triggerId: int('trigger_id'),
  attrIndex: int('attr_index'),
  name: text(),
  icon: text(),
  quality: int('grade'),
  equipPos: int('equip_type'),
  ...ints('attr1', 'attr2', 'attr3', 'attr4', 'attr5'),
}) {}

class EquipmentRow extends rowOf({
  level: int('index'),
  attrValue: int('add_attr_num_1'),
  currency1: stack('consume_item', '_1'),
  currency2: stack('consume_item', '_2'),
}) {}

/** Fills the game's own table of legacy gems from the file "jewel". */
export function fillGemstones(asset: JsonAsset): void {
  // Appends to what the list already holds, so filling twice from the same asset would leave each
  // gem in it twice.
  ExcelGemstones.Inst.gems.push(...rowsAt(asset, 'items/item').map((cells) => new GemstoneRow(cells)));
}

/** Fills the game's own table of legacy equipment from the file "hero_equipment". */
export function fillEquipments(asset: JsonAsset): void {
  for (const [i, part] of rowsAt(asset, 'hero_equipment_config/equipment').entries()) {
    const tag = NumberUtil.stringToInt(part.tag);
    // The spread makes a plain record of the row's own fields plus the `tag` of its part, so the
    // result is no instance of `EquipmentRow`.
    const levels = asList(part.index).map((cells) => ({ tag, ...new EquipmentRow(cells) }));
    // The key is the part's place in the file, counted from 1, and not its tag: the third part is
    // stored under 3 whatever its tag says. A second fill replaces the list under a key.
    ExcelEquipments.Inst.levels.set(i + 1, levels);
  }
}
