import type { EquipBackpack } from '#main/player/equipment/EquipBackpack';
import { EEquipAttrType, EquipType } from '#main/player/equipment/EquipConst';
import { ExcelEquipAttribute } from '#main/tables/equipment/ExcelEquipAttribute';

/** Attributes in this range grant a starting skill, whose icon replaces the piece's own. */
const FIRST_SKILL = 904;
const LAST_SKILL = 2207;

const { Shadow, Ice, Fire, Ray, None, Other } = EEquipAttrType;
const NAMED_FAMILIES: readonly number[] = [Shadow, Ice, Fire, Ray];

/** Returns the path of a piece's icon in "PropIcon". */
export function equipIconPath({ attribute, icon }: EquipBackpack): string {
  const skill = Array.from(attribute.values(), ({ attrType }) => attrType).findLast(
    (id) => id >= FIRST_SKILL && id <= LAST_SKILL,
  );
  if (!skill) return icon;
  // Ids that end in 5, 6 or 7 are stronger forms of the one that ends in 4.
  const step = (skill % 10) - 4;
  return `equipmentStartSkill/icon_${step >= 1 && step <= 3 ? skill - step : skill}`;
}

export const slotBadgePath = (slot: number): string => `equipmentPos/equip_pos_${slot}`;

export const bestFirst = (a: EquipBackpack, b: EquipBackpack): number =>
  b.grade - a.grade || b.quality - a.quality || b.equipPos - a.equipPos || b.id - a.id;

/** Whether a piece passes the bag's filters, whatever its count. */
export function matchesEquipFilter(piece: EquipBackpack, slot: number, family: number): boolean {
  if (slot !== EquipType.None && slot !== piece.equipPos) return false;
  if (family === None) return true;
  const families = Array.from(
    piece.attribute.values(),
    ({ attrType }) => ExcelEquipAttribute.Inst.getEquipAttributeDataById(String(attrType))?.attribute ?? None,
  );
  return family === Other
    ? !families.some((each) => NAMED_FAMILIES.includes(each))
    : families.includes(family);
}
