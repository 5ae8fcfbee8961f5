/*
 * Decodes one legacy hero array. Positions 0 to 3 give the hero's own fields, and the whole array
 * is then handed to each SEquipment, which picks out the entries for its part.
 */
import { EQUIP_SLOTS } from '#main/player/equipment/EquipConst';
import { SEquipment } from '#main/player/older/records/SEquipment';
import { ValueEx } from '#main/player/ValueEx';

/** A hero in the legacy protocol. */
export class SHeroData {
  id = 0;
  readonly level = new ValueEx(0);
  exp = 0;
  inlayScheme = 0;
  /**
   * Created once per hero and refilled by each parse, so a held SEquipment stays current.
   */
  readonly equips = new Map(EQUIP_SLOTS.map((part) => [part, new SEquipment(part)]));

  parsingData(array: readonly unknown[]): this {
    this.id = Number(array[0]);
    this.level.setNewData(Number(array[1]));
    this.exp = Number(array[2]);
    this.inlayScheme = Number(array[3]);
    for (const equipment of this.equips.values()) equipment.parsingData(array);
    return this;
  }
}
