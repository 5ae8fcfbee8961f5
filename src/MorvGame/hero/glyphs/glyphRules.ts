import { canPay } from '#game/city/items/purse';
import { LineupMgr } from '#game/hero/glyphs/LineupMgr';
import { SPlayer } from '#main/player/SPlayer';
import { lineupLevelConfig } from '#main/tables/initConfig';
import type { ConfigRow } from '#main/tables/store/ConfigRow';

export type Glyph = ConfigRow<'Lineup'>;

export const HIGHEST_GLYPH_LEVEL = 15;

/** Returns 0 while the glyph is locked. */
export function levelOf(glyph: Glyph): number {
  const entry = LineupMgr.Instance.getData(glyph._id);
  return entry?.isUnLock ? entry.level : 0;
}

export const ownsSkill = ({ skillID }: Glyph): boolean => SPlayer.Inst.hSkills.skills.has(Number(skillID));

/** Returns the cost of unlocking the glyph or of its next level; undefined at the highest level. */
export const nextCost = (glyph: Glyph) => lineupLevelConfig.GetConsum(glyph._id, levelOf(glyph) + 1);

/** Whether the glyph can be unlocked or upgraded now. */
export function canRaise(glyph: Glyph): boolean {
  const cost = nextCost(glyph);
  return !!cost && ownsSkill(glyph) && canPay(cost);
}

const readiness = (glyph: Glyph): number => (levelOf(glyph) > 0 ? 2 : Number(canRaise(glyph)));

/** Unlocked glyphs first, then those that can be unlocked; within each by type, then by id. */
export const listOrder = (a: Glyph, b: Glyph): number =>
  readiness(b) - readiness(a) || a.type - b.type || Number(a._id) - Number(b._id);
