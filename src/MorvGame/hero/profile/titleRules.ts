/** The player's progress towards the next title and the cornucopia. */
import { GameTime } from '#main/core/time/GameTime';
import type { CodeTextKey } from '#main/lang/TextKey';
import { highestPassedLevel } from '#main/player/progress/highestPassedLevel';
import { SPlayer } from '#main/player/SPlayer';
import { ExcelMPlayerTitle } from '#main/tables/hero/ExcelMPlayerTitle';
import type { ExcelMPlayerTitleExcelData } from '#main/tables/hero/ExcelMPlayerTitleExcelData';
import { systemConfigs } from '#main/tables/initConfig';

export type Title = ExcelMPlayerTitleExcelData;

export interface Condition {
  held: number;
  needed: number;
  /** The tip for a player who falls short. */
  tip: CodeTextKey;
}

/**
 * A title of 0 or none at all counts as the first one.
 */
export const currentTitle = (): number => SPlayer.Inst.hGlobal.PlayerTitle || 1;

/**
 * Rows are keyed by strings. Callers take a missing row after the current title as the sign that
 * it is the highest.
 */
export const titleRow = (level: number): Title | undefined =>
  ExcelMPlayerTitle.Inst.getDataById(String(level));

/**
 * Holding exactly the needed amount is enough.
 */
export const isMet = ({ held, needed }: Condition): boolean => held >= needed;

/** Returns what the next title asks for: level, stage and power. There is none at the highest title. */
export function nextConditions(power: number): readonly [Condition, Condition, Condition] | undefined {
  // The order of the three conditions matters: the title screen takes them by position and reports
  // the first unmet one. Power is passed in, so a caller with a fresh value can use it directly.
  const next = titleRow(currentTitle() + 1);
  const { level } = SPlayer.Inst;
  return (
    next && [
      { held: level.value, needed: next.levelCondition, tip: 'morv_common_tips_32' },
      { held: highestPassedLevel(), needed: next.playerLevelCondition, tip: 'morv_common_tips_33' },
      { held: power, needed: next.powerCondition, tip: 'morv_common_tips_34' },
    ]
  );
}

/**
 * False at the highest title, where there is nothing left to take.
 */
export const canTakeTitle = (power: number): boolean => nextConditions(power)?.every(isMet) ?? false;

export function cornucopiaState() {
  const { CornucopiaActive: points, CornucopiaPicked } = SPlayer.Inst.hGlobal;
  const max = systemConfigs.Cornucopia_ActiveMax || 0;
  // Comparing with the start of today resets the claim without any write: one made at 23:50 lies
  // before the next midnight and no longer counts ten minutes later.
  const isClaimed = CornucopiaPicked >= GameTime.TodayZeroSec;
  return { points, max, isClaimed, canClaim: points >= max && !isClaimed };
}
