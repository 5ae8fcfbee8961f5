// Values of an item row's `type`.

export const SKIN_ITEM = 16;
export const RUNE_ITEM = 17;
export const WALL_SKILL_CARD = 18;
