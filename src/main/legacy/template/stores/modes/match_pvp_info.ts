/*
 * Keeps the player's rank, score and counts for ranked matches in one record that is changed in
 * place. `initBase` loads what the server sent, and the accessors then read and adjust single
 * fields, including the flags for what to show after a match.
 */
import { deepClone } from '#main/core/older/common/clones';
import { type Block, recordWithDefaults } from '#main/legacy/template/stores/blocks';
import { nothing, withAccessors, withAnswers } from '#main/legacy/template/stores/methods';

/** What the server leaves out is 0, whatever its type. */
const SENT = {
  m_iMatchScore: 0,
  m_iDailyCount: 0,
  m_iMaxLevel: 0,
  m_iWinCount: 0,
  m_iLoseCount: 0,
  m_strMaxBonusBitmap: 0 as number | string,
  m_iStoreBuyCountMap: 0 as number | object,
  m_iShowGroupID: 0,
  m_iGroupName: 0 as number | string,
  m_iMaxScore: 0,
};
type Sent = typeof SENT;

interface Match extends Sent {
  /** The score that the last match brought. */
  m_iaddScore: number;
  needshow: number;
  islevelup: number;
  m_aEnemyInfo?: unknown;
}

class Fields {
  /**
   * The spread has to come first, so that the text and object fields start as such and not as the
   * 0 from SENT.
   */
  readonly m_matchpvp: Match = {
    ...SENT,
    m_strMaxBonusBitmap: '',
    m_iStoreBuyCountMap: {},
    m_iGroupName: '',
    m_iaddScore: 0,
    needshow: 0,
    islevelup: 0,
  };
}

/** The older template's fights against players of equal rank. */
export default class match_pvp_info extends withAnswers(
  withAccessors(Fields, (store) => store.m_matchpvp, {
    m_iMatchScore: 'getMatchScore setMatchScore',
    m_iDailyCount: 'getDailyCount setDailyCount',
    m_iMaxLevel: 'getMaxLevel setMaxLevel',
    m_iWinCount: 'getWinCount setWinCount',
    m_iLoseCount: 'getLoseCount setLoseCount',
    m_strMaxBonusBitmap: 'getMaxBonusBitmap',
    m_iStoreBuyCountMap: 'getStoreBuyCountMap',
    m_iShowGroupID: 'getShowGroupID',
    m_iGroupName: 'getGroupName',
    m_iMaxScore: 'getMaxScore',
    m_iaddScore: 'getAddScore setAddScore',
    needshow: 'getNeedShow setNeedShow',
    islevelup: 'getIsLevelUp setIsLevelUp',
    m_aEnemyInfo: 'getEnemyInfo',
  }),
  [nothing, 'getCurLevel ShowStrGrade getSan'],
) {
  initBase(block: Block): void {
    // Resets the added score, since it belongs to an earlier match. The enemy's info and the two
    // display flags are not in SENT and keep their values.
    Object.assign(this.m_matchpvp, recordWithDefaults(SENT, block), { m_iaddScore: 0 });
  }

  /**
   * Leaves the highest score and the win and loss counts as they are.
   */
  CleanMaxlevel(): void {
    this.setMaxLevel(0);
    this.setMatchScore(0);
  }

  setEnemyInfo(info: unknown): void {
    this.m_matchpvp.m_aEnemyInfo = deepClone(info);
  }
}
