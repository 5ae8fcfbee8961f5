import { Item } from '#main/player/items/Item';

/** Other names for ids of `Item`. */
export const EMItemID = {
  MNone: '',
  MExp: Item.exp,
  MBodyPower: Item.stamina,
  MDiamond: Item.diamonds,
  MCoin: Item.coins,
  MSecretScroll: Item.secretScrolls,
  Ebox1: Item.gearKeys,
  Ebox2: Item.fineGearKeys,
  Gbox1: Item.gemKeys,
  Gbox2: Item.fineGemKeys,
} as const;
