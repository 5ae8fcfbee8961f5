/*
 * Gives NoticeCtrl a view that only records its calls, so that the order of texts and tabs can be
 * compared.
 */
import { expect, it } from 'vitest';
import { NoticeCtrl } from '#game/notices/NoticeCtrl';

it('only announcements that count get a tab, and the first of them is open', () => {
  const shown: unknown[] = [];
  const view = {
    setCtrl() {},
    initBtn: (title: string, id: number) => shown.push(['tab', id, title]),
    initNotice: ({ content }: { content: string }) => shown.push(['text', content]),
    showEmpty: () => shown.push('empty'),
  };
  const open = (...texts: [text: string, time: number, end?: number][]) => {
    const notices = texts.map(([text, time, expiredTime], i) => ({
      id: i + 1,
      title: `t${i + 1}`,
      text,
      time,
      expiredTime,
    }));
    const ctrl = new NoticeCtrl(notices);
    ctrl.setView(view as never);
    ctrl.viewOnStart();
    return ctrl;
  };

  // Ids count from 1. The first has expired at 9, the second has no text and the third no end,
  // which leaves 4 and 5.
  const ctrl = open(['over', 9, 9], ['', 1, 9], ['endless', 1], ['b', 1, 9], ['c', 1, 9]);
  expect(shown.splice(0)).toEqual([
    ['text', 'b'],
    ['tab', 4, 't4'],
    ['tab', 5, 't5'],
  ]);
  // Notice 4 is already open, so only 5 is a change.
  expect([ctrl.checkUpdate(4), ctrl.checkUpdate(5)]).toEqual([false, true]);
  open(['over', 9, 9]);
  expect(shown).toEqual(['empty']);
});
