import { nothing, withAnswers } from '#main/legacy/template/stores/methods';

class Fields {
  m_iMailID?: number;
  m_cIsNew?: number;
  m_cIsReceived?: number;
  m_iCreateTime?: number;
  m_strTitle?: string;
  m_strSender?: string;
  m_strContent?: string;
  m_stAttachment?: unknown;
  m_iAwardMultiple?: number;
  m_stGameItems?: unknown;
}

/** A mail of the older template, which stays empty. */
export class MailData extends withAnswers(Fields, [nothing, 'init']) {}
