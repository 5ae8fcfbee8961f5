import { EGemAttrType } from '#main/player/equipment/EquipConst';

/** Skill family of each skill-specific gem. */
export const FAMILY_OF_GEM: Readonly<Record<string, number>> = {
  6011: 137,
  6012: 146,
  6201: 101,
  6202: 110,
  6203: 105,
  6204: 115,
  6205: 121,
  6206: 127,
  6207: 133,
  6208: 141,
  6209: 149,
  6210: 152,
  6211: 154,
  6212: 157,
  6213: 164,
};

/** Skill families that benefit from the remaining gems, by attribute. */
export const FAMILIES_OF_ATTRIBUTE: Readonly<Record<number, readonly number[]>> = {
  [EGemAttrType.Ice]: [137, 110],
  [EGemAttrType.Fire]: [105],
  [EGemAttrType.Electricity]: [115, 152, 164],
  [EGemAttrType.Holy]: [157, 149],
  [EGemAttrType.Physics]: [121, 146, 154],
  [EGemAttrType.Shadow]: [101, 127, 133],
};
