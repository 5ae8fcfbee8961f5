import { type Cost, owned } from '#game/city/items/purse';
import { Utils } from '#main/core/util/Utils';
import type { EquipBackpack } from '#main/player/equipment/EquipBackpack';
import { Item } from '#main/player/items/Item';
import { ExcelEquipUpgrade } from '#main/tables/equipment/ExcelEquipUpgrade';
import { systemConfigs } from '#main/tables/initConfig';

export const materialOf = (slot: number): string => String(40000 + slot);

/** What it costs to raise a slot to a level. */
export interface Climb {
  level: number;
  coins: number;
  material: number;
}

function climbOnce({ level, coins, material }: Climb): Climb {
  const row = ExcelEquipUpgrade.Inst.getEquipUpgradeDataById(level + 1);
  return { level: level + 1, coins: coins + (row?.coinCost ?? 0), material: material + (row?.itemCost ?? 0) };
}

export const nextLevel = (piece: EquipBackpack): Climb =>
  climbOnce({ level: piece.level, coins: 0, material: 0 });

const limitOf = (piece: EquipBackpack): number => Math.min(piece.maxLevel, ExcelEquipUpgrade.Inst.levelMax);

/** Whether the worn piece lets its slot rise further. */
export const isBelowLimit = (piece: EquipBackpack): boolean => piece.level < limitOf(piece);

/** Returns the highest level within the piece's limit that the player can pay for, if there is one. */
export function highestLevel(piece: EquipBackpack): Climb | undefined {
  const limit = limitOf(piece);
  const isPayable = ({ level, coins, material }: Climb) =>
    level <= limit && coins <= owned(Item.coins) && material <= owned(materialOf(piece.equipPos));
  let highest: Climb | undefined;
  for (let climb = nextLevel(piece); isPayable(climb); climb = climbOnce(climb)) highest = climb;
  return highest;
}

export const shards = (count: number): Cost => ({ id: Item.shards, count });

/** In shards. A locked special attribute makes a wash dearer. */
export function washCost(piece: EquipBackpack): number {
  const factor = piece.cleanLock ? 1 + systemConfigs.Equipment_WashAttribute_Increase : 1;
  return Math.ceil((piece.attrConfig?.randomCost ?? 0) * factor);
}

/** In shards. */
export const qualityCost = (piece: EquipBackpack): number => Math.ceil(piece.attrConfigNext?.breakCost ?? 0);

/** Rich text of the form "owned/needed", with the first number green or red. */
export function costText(itemId: string, needed: number): string {
  const held = owned(itemId);
  const color = held >= needed ? '#00ff00' : '#ff0000';
  const [have, need] = [held, needed].map((count) => Utils.propertyNumberToString(count));
  return outlined(`<color=${color}>${have}</>/${need}`);
}

export const outlined = (text: string): string => `<outline width=2 color=black>${text}</>`;
