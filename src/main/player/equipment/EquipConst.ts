/** Slots of equipment, and the slot that a gem fits. */
export enum EquipType {
  None = 0,
  Head = 1,
  Body = 2,
  Feet = 3,
  Wand = 4,
  /** Displayed as the necklace. */
  Ring = 5,
  /** Displayed as the ring. */
  Necklace = 6,
  Max = 7,
}

/** Attribute families by which the bag filters equipment. */
export enum EEquipAttrType {
  None = 4,
  Shadow = 5,
  Ice = 6,
  Fire = 7,
  Ray = 8,
  Other = 9,
}

/** Attribute families by which the bag filters gems. */
export enum EGemAttrType {
  None = 0,
  Ice = 1,
  Fire = 2,
  Electricity = 3,
  Holy = 4,
  Ray = 5,
  Physics = 6,
  Shadow = 7,
  Skill = 8,
  Other = 9,
}

/** Equipment and gem plans (loadouts). */
export enum ESchemeIndex {
  One = 1,
  Two = 2,
  Three = 3,
}

export const PLANS: readonly number[] = [ESchemeIndex.One, ESchemeIndex.Two, ESchemeIndex.Three];
export const EQUIP_SLOTS: readonly number[] = [1, 2, 3, 4, 5, 6];
export const GEM_SOCKETS: readonly number[] = [1, 2, 3, 4, 5];
/** The last socket of each slot is unlocked by a title. */
export const TITLE_SOCKET = 5;
