// What the player's wall has and what its next steps cost.

import { type Cost, canPay, owned } from '#game/city/items/purse';
import { Item } from '#main/player/items/Item';
import { SPlayer } from '#main/player/SPlayer';
import { systemConfigs } from '#main/tables/initConfig';
import { ExcelWallSkillConsume } from '#main/tables/wall/ExcelWallSkillConsume';
import { ExcelWallSkillNew } from '#main/tables/wall/ExcelWallSkillNew';
import type { ExcelWallSkillNewData } from '#main/tables/wall/ExcelWallSkillNewData';
import { ExcelWallUpgrade } from '#main/tables/wall/ExcelWallUpgrade';
import type { ExcelWallUpgradeData } from '#main/tables/wall/ExcelWallUpgradeData';

export type WallSkill = ExcelWallSkillNewData;

export const BASE_DURABILITY = 3000;
export const LAST_SKILL_LEVEL = 10;
export const LAST_STAR = 5;

/** Active skills have a button in battle; assist skills trigger by themselves. */
export const SkillCategory = { Active: 1, Assist: 3 } as const;

const LOWEST_QUALITY = 3;

export const wallStones = (count: number): Cost => ({ id: Item.wallStones, count });

export const wallRunes = (count: number): Cost => ({ id: Item.wallRunes, count });

export const wallLevel = (): number => SPlayer.Inst.hWall.getWallLevel();

export const levelRow = (level: number) => ExcelWallUpgrade.Inst.getWallUpgradeDataByKey(String(level));

/** Only a breakthrough also takes runes. */
export const canPayLevel = ({ consume, breakconsume = 0 }: ExcelWallUpgradeData): boolean =>
  canPay(wallStones(consume)) && canPay(wallRunes(breakconsume));

/** Returns the wall level at which a slot opens. */
export const unlockLevelOf = (slot: string): number => systemConfigs.Wall_Skill_Unlock[Number(slot) - 1];

export const skillById = (id: string) => ExcelWallSkillNew.Inst.getExcelWallSkillDataByKey(id);

/** 0 for a skill that the player doesn't own. */
export const skillLevel = (id: string): number => Math.max(0, SPlayer.Inst.hWall.getSkill(id)?.level ?? 0);

export const nextSkillLevel = (id: string): number => Math.min(LAST_SKILL_LEVEL, skillLevel(id) + 1);

/** 0 for a skin that the player doesn't own. */
export const skinStar = (id: string): number => SPlayer.Inst.hWall.getWallSkinList()[id]?.level ?? 0;

export const slotOf = ({ skilltype, id }: WallSkill): string | null =>
  SPlayer.Inst.hWall.getSlotByType(skilltype, id);

/** Returns the pieces for the skill's next level. */
export function piecePrice({ id, quality, pieceitemid }: WallSkill): Cost {
  const row = ExcelWallSkillConsume.Inst.getExcelWallSkillDataByKey(String(nextSkillLevel(id)));
  return { id: pieceitemid, count: row?.consumes[quality - LOWEST_QUALITY] ?? 0 };
}

/** Higher levels first, then skills that have pieces. */
export function byProgress(a: WallSkill, b: WallSkill): number {
  const isBegun = ({ id, pieceitemid }: WallSkill) => Number(skillLevel(id) > 0 || owned(pieceitemid) > 0);
  return skillLevel(b.id) - skillLevel(a.id) || isBegun(b) - isBegun(a);
}
