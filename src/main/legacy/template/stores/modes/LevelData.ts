/*
 * Offers the update methods of a level without any effect, so its fields stay undefined.
 */
import { nothing, withAnswers } from '#main/legacy/template/stores/methods';

class Fields {
  m_iLevelID?: number;
  m_iLevelStar?: number;
  m_iLevelStarAwardBitmap?: number;
  m_iTotalVictoryTimes?: number;
  m_iLastPlayTime?: number;
  m_iDefendTime?: number;
  m_iRemainHp?: number;
}

/** A level of the older template, which stays empty. */
export class LevelData extends withAnswers(Fields, [
  nothing,
  'updateLevelStar LevelStarAwardBitmap updateTotalVictoryTimes updateLastPlayTime updateDefendTime',
  'updateRemainHp',
]) {
  /**
   * Accepts a row of any length and drops it, so callers can still pass one.
   */
  constructor(..._row: unknown[]) {
    super();
  }
}
