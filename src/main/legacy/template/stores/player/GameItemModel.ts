/*
 * Holds three item fields that start as null, with an init that fills none of them.
 */
import { nothing, withAnswers } from '#main/legacy/template/stores/methods';

class Fields {
  m_iItemType: number | null = null;
  m_iCardID: number | null = null;
  m_iNum: number | null = null;
}

/** The older template's item stack. */
export class GameItemModel extends withAnswers(Fields, [nothing, 'init']) {}
