/*
 * Keeps the player's state in the score levels in one record, which is missing until `init` or
 * `setFightTempData` creates it. Until then the getters answer undefined. Finished levels and
 * taken rewards are kept as texts of bits, which are all read through `hasBit`.
 */
import { UIFunctions } from '#main/core/older/UIFunctions';
import { type Block, recordOf } from '#main/legacy/template/stores/blocks';
import { withAccessors } from '#main/legacy/template/stores/methods';
import type { ScoreLevelEntry } from '#main/legacy/template/stores/player/BaseRecord';

/** Bit 0 of a text is its last character. */
const SENT = {
  m_iActivityID: 0,
  m_iXingdongli: 0,
  m_iLastXingdongliTime: 0,
  m_iBuyXingdongliTime: 0,
  m_iScore: 0,
  m_strScoreAwardBitmap: '',
  m_strDepositAwardBitmap: '',
  m_strScoreLevelBitmap: '',
  m_strChallengeLevelBitmap: '',
};

interface ScoreLevel extends Partial<typeof SENT> {
  tempdata?: ScoreLevelEntry;
}

class Fields {
  m_scorelevelinfo?: ScoreLevel;
}

/** The older template's levels that are played for a score. */
export default class ScoreLevelData extends withAccessors(
  withAccessors(Fields, (store) => store, { m_scorelevelinfo: 'getInfo' }),
  (store) => store.m_scorelevelinfo,
  {
    m_iScore: 'getMyScore',
    m_iXingdongli: 'getXingdongli',
    m_iBuyXingdongliTime: 'getBuyXingdongliTimes',
    tempdata: 'getFightTempData',
  },
) {
  init(block: Block): void {
    // Replaces the whole record, so the data of a pending fight is lost too.
    this.m_scorelevelinfo = recordOf(SENT, block);
  }

  /** Kind 1 are the score levels, kind 2 the challenges. */
  getLevelIsFinish(kind: number, index: number): boolean {
    const { m_strScoreLevelBitmap, m_strChallengeLevelBitmap } = this.m_scorelevelinfo ?? {};
    // `kind - 1` turns the kind into a position: 1 reads the score levels, 2 the challenges.
    return hasBit([m_strScoreLevelBitmap, m_strChallengeLevelBitmap][kind - 1], index);
  }

  getRewardHasGet(index: number, deposit: boolean): boolean {
    const { m_strScoreAwardBitmap, m_strDepositAwardBitmap } = this.m_scorelevelinfo ?? {};
    return hasBit(deposit ? m_strDepositAwardBitmap : m_strScoreAwardBitmap, index);
  }

  setFightTempData(index: number, count: number, ischallenge: boolean): void {
    // Builds a new record, so one fetched earlier through `getInfo` does not show this fight.
    this.m_scorelevelinfo = { ...this.m_scorelevelinfo, tempdata: { index, count, ischallenge } };
  }
}

/**
 * The default stands in for a bitmap that is still undefined, as before `init`.
 */
function hasBit(bits = '', index: number): boolean {
  return UIFunctions.getInstance().getBitMapStatusByIndex(bits, index) === 1;
}
