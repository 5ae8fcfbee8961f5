/*
 * Joins the skin table, the skill table and the player's record to tell which skins can be
 * unlocked and what their skills do. A skin leads to its skill id, and that id with a star leads
 * to the row whose text is filled in.
 */
import { skinStar } from '#game/castle/wall/wallRules';
import { owned } from '#game/city/items/purse';
import { fillNumberedInOrder } from '#main/lang/fillInOrder';
import { ExcelWallSkin } from '#main/tables/wall/ExcelWallSkin';
import type { ExcelWallSkinData } from '#main/tables/wall/ExcelWallSkinData';
import { ExcelWallSkinSkill } from '#main/tables/wall/ExcelWallSkinSkill';
import type { ExcelWallSkinSkillData } from '#main/tables/wall/ExcelWallSkinSkillData';

const ALL_VALUES = ['val1', 'val3', 'cd'] as const;

/** The columns that fill each skin skill's description, in order. */
const DESCRIBED_BY = {
  wss1001: ALL_VALUES,
  wss1002: ALL_VALUES,
  wss1003: ['val1', 'cd'],
  wss1004: ALL_VALUES,
  wss1005: ALL_VALUES,
  wss1006: ALL_VALUES,
} as const;

/** The plain wall has no skill, and is no skin to collect. */
export const collectableSkins = (): ExcelWallSkinData[] =>
  ExcelWallSkin.Inst.getAllWallSkinList().filter(({ skinSkill }) => skinSkill);

/**
 * A skin can be unlocked while it has no star and the player holds at least one of its item.
 */
export const canUnlock = ({ id, wallItem }: ExcelWallSkinData): boolean =>
  skinStar(id) === 0 && owned(wallItem) > 0;

export const hasSkinToUnlock = (): boolean => collectableSkins().some(canUnlock);

export const skinSkillId = (skinId: string): string =>
  ExcelWallSkin.Inst.getExcelWallSkinDataByKey(skinId)?.skinSkill ?? '';

/**
 * The star is part of the key: skill "wss1003" at star 2 is looked up as "wss1003_2".
 */
export const skinSkillAt = (skinId: string, star: number): ExcelWallSkinSkillData | undefined =>
  ExcelWallSkinSkill.Inst.getExcelWallSkinSkillDataByKey(`${skinSkillId(skinId)}_${star}`);

/** Returns "" for a missing row or an unknown skill. */
export function describeSkinSkill(row: ExcelWallSkinSkillData | undefined): string {
  // Row ids carry more than the skill id, so they are matched by containment: "wss1003_2" contains
  // "wss1003" and takes `val1` and `cd`.
  const [, columns] = Object.entries(DESCRIBED_BY).find(([skillId]) => row?.id.includes(skillId)) ?? [];
  if (!row || !columns) return '';
  return fillNumberedInOrder(
    row.desc,
    columns.map((column) => row[column]),
  );
}
