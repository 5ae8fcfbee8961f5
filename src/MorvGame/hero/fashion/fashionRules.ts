/** What the player holds of each outfit, and what its stars are worth. */
import { owned } from '#game/city/items/purse';
import { DEFAULT_SKIN, DEFAULT_SKIN_IMAGE, MAX_SKIN_STAR, SKIN_COPIES } from '#main/player/hero/skinConst';
import { SPlayer } from '#main/player/SPlayer';
import { ExcelMPlayerSkin } from '#main/tables/hero/ExcelMPlayerSkin';
import { ExcelMSkinSkill } from '#main/tables/hero/ExcelMSkinSkill';
import type { MPlayerSkinExcelData } from '#main/tables/hero/MPlayerSkinExcelData';
import type { MSkinSkillExcelData } from '#main/tables/hero/MSkinSkillExcelData';

export type Fashion = MPlayerSkinExcelData;
export type SkinSkill = MSkinSkillExcelData;

export const STARS = [1, 2, 3, 4, 5] as const;

export const starOf = (skinId: string): number => SPlayer.Inst.hSkin.getSkinData(skinId)?.star ?? 0;

export const copiesOf = (skinId: string): number => owned(skinId);

export const hasCopies = (skinId: string): boolean => copiesOf(skinId) >= SKIN_COPIES;

/** Whether the player can activate the outfit or add a star. */
export const canAdvance = (skinId: string): boolean =>
  skinId !== DEFAULT_SKIN && hasCopies(skinId) && starOf(skinId) < MAX_SKIN_STAR;

export const canAdvanceAny = (): boolean =>
  ExcelMPlayerSkin.Inst.getAllListData().some(({ id }) => canAdvance(id));

export const skillOf = ({ skillId }: Fashion): SkinSkill | undefined =>
  skillId ? ExcelMSkinSkill.Inst.getDataById(skillId) : undefined;

export const isPlaced = (skillId: string): boolean => SPlayer.Inst.hSkin.getSlotId(skillId) !== null;

/** Returns a row's value column for a star. There is none below the first star or above the last. */
export function valueAt<Value>(
  row: Record<`value${(typeof STARS)[number]}`, Value>,
  star: number,
): Value | undefined {
  const column = STARS[star - 1];
  return column && row[`value${column}`];
}

export const wornFashion = (): Fashion | undefined =>
  ExcelMPlayerSkin.Inst.getDataById(SPlayer.Inst.hSkin.getEquipFashionID() ?? '');

/** The fashion in use, as a path in "PropIcon". */
export const heroPicture = (): string => `skin/${wornFashion()?.image || DEFAULT_SKIN_IMAGE}`;
