import { nothing, withAccessors, withAnswers } from '#main/legacy/template/stores/methods';

class Fields {
  readonly m_ClimbTowerRankData: { m_stRankList?: readonly unknown[] } = {};
}

/** The older template's ranks of the tower, which stay empty. */
export default class Rank extends withAnswers(
  withAccessors(Fields, (store) => store.m_ClimbTowerRankData, { m_stRankList: 'GetClimbTowerRankList' }),
  [nothing, 'initClimbTowerRank SetMyClimbTowerRank'],
) {}
