/*
 * Keeps four progress indexes of the road, filled together from one list, while the total score is
 * answered as 0.
 */
import { always } from '#main/core/older/always';
import { withAnswers } from '#main/legacy/template/stores/methods';

class Fields {
  m_iRevoltTaskMainIndex = 0;
  m_iRevoltTaskEliteIndex = 0;
  m_iRevoltTaskTowerIndex = 0;
  m_iRevoltStageAwardIndex = 0;
  readonly xmlData: undefined;
}

/** The older template's progress on the road of the revolt. */
export default class SaveRoadData extends withAnswers(Fields, [always(0), 'getAllScore']) {
  /**
   * Without a list the old indexes stay. The entries are taken by position, so their order
   * matters.
   */
  initData(list?: readonly number[]): void {
    if (!list) return;
    [
      this.m_iRevoltTaskMainIndex,
      this.m_iRevoltTaskEliteIndex,
      this.m_iRevoltTaskTowerIndex,
      this.m_iRevoltStageAwardIndex,
    ] = list;
  }
}
