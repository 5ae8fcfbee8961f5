/*
 * Ties five getters to an optional sign-in record that is never assigned here. init and the
 * setters do nothing, so the selector returns undefined for a new store.
 */
import { nothing, withAccessors, withAnswers } from '#main/legacy/template/stores/methods';

interface SignIn {
  m_iStatus: number;
  m_iSignPos: number;
  m_iSignState: number;
  m_iMonth: number;
  m_iSignDay: number;
}

class Fields {
  readonly m_signin?: SignIn;
}

/** The older template's daily sign-in, which stays empty. */
export default class sign_in_info extends withAnswers(
  withAccessors(Fields, (store) => store.m_signin, {
    m_iStatus: 'getStatus',
    m_iSignPos: 'getDailySignInPos',
    m_iSignState: 'getDailySignState',
    m_iMonth: 'getMonth',
    m_iSignDay: 'getSignDay',
  }),
  [nothing, 'init setDailySignState setSignDay'],
) {}
