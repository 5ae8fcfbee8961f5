/** An announcement as the server sends it; times in seconds. */
export interface Notice {
  id: number;
  title: string;
  text?: string;
  time?: number;
  expiredTime?: number;
}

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
    if (isCurrent(notice)) this.noticeMap.set(notice.id, { title: notice.title, content: notice.text! });
  }

  getNoticeDetail(id: number): NoticeDetail | undefined {
    return this.noticeMap.get(id);
  }
}
