/*
 * Stands between the notice list and its view. The view calls viewOnStart once its nodes are
 * ready, and the controller answers with either the empty state or the first notice and a tab for
 * each valid one. Later taps come back through checkUpdate and updateNotice.
 */
import { NoticeModel } from '#game/notices/NoticeModel';
import type { NoticeUI } from '#game/notices/NoticeUI';
import type { Notice } from '#main/net/http/Notice';

/** Populates the notice screen and switches between notices. */
export class NoticeCtrl {
  private view: NoticeUI;
  private readonly model = new NoticeModel();

  constructor(private readonly notices: readonly Notice[]) {}

  setView(view: NoticeUI): void {
    this.view = view;
    view.setCtrl(this);
  }

  viewOnStart(): void {
    for (const notice of this.notices) this.model.addNotice(notice);
    // A Map keeps insertion order, so this is the first valid notice, the same one whose tab
    // initBtn marks as chosen.
    const [first] = this.model.noticeMap.keys();
    if (first === undefined) {
      this.view.showEmpty();
      return;
    }
    this.updateNotice(first);
    for (const [id, { title }] of this.model.noticeMap) this.view.initBtn(title, id);
  }

  /** Returns true if `id` differs from the notice currently shown. */
  checkUpdate(id: number): boolean {
    return id !== this.model.noticeIndex;
  }

  updateNotice(id: number): void {
    this.model.noticeIndex = id;
    const detail = this.model.getNoticeDetail(id);
    if (detail) this.view.initNotice(detail);
  }
}
