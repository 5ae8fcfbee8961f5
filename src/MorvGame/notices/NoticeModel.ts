import { languageCode } from '#main/lang/languageCode';
import type { Notice } from '#main/net/http/Notice';

export interface NoticeDetail {
  title: string;
  content: string;
}

/** A notice counts while it has a text and ends later than it began. */
export function isCurrent({ text, time = 0, expiredTime }: Notice): boolean {
  return !!text && !!expiredTime && expiredTime > time;
}

/** The notices that count, and the one on show. */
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
