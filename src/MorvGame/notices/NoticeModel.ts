import { languageCode } from '#main/lang/languageCode';
import type { Notice } from '#main/net/http/Notice';

export interface NoticeDetail {
  title: string;
  content: string;
}

/** A notice is valid if it has text and its end time is after its start time. */
export function isCurrent({ text, time = 0, expiredTime }: Notice): boolean {
  return !!text && !!expiredTime && expiredTime > time;
}

/** The valid notices and the current selection. */
export class NoticeModel {
  readonly noticeMap = new Map<number, NoticeDetail>();
  noticeIndex = 1;

  addNotice(notice: Notice): void {
    if (!isCurrent(notice)) return;
    const { title, text = '' } = (languageCode === 'en' && notice.english) || notice;
    this.noticeMap.set(notice.id, { title, content: text });
  }

  getNoticeDetail(id: number): NoticeDetail | undefined {
    return this.noticeMap.get(id);
  }
}
