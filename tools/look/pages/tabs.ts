/*
 * Builds the event page from sample data, with a scrolling list of tasks on the first tab and a
 * plain text as the page of each other tab.
 */
import { claimRow } from '#bundles/kit/claimRow';
import { eventPage } from '#bundles/kit/eventPage';
import { bare } from '#bundles/kit/Layout';
import { scrollList } from '#bundles/kit/listPopup';
import { ready } from '#main/lang/TextKey';
import { cells } from '../cells';

/** The event page, which is the tabbed page with a banner. */
export default bare((ui) => {
  // Every task is measured against 186 kills. For 80 the bar stops at 1 and the row gets a claim
  // button; for 200 it stands at 186 / 200 = 0.93 and the row gets a go button instead.
  const rows = [80, 200, 300, 500, 800, 1200].map((count) =>
    claimRow(ui, {
      title: { text: ready(`击败 ${count} 只怪物`) },
      cells: cells(ui, 3, 92),
      progress: { progress: Math.min(1, 186 / count), label: { string: `186/${count}` } },
      ...(count < 186 ? { claim: { text: ready('领取') } } : { go: { text: ready('前往') } }),
    }),
  );
  return eventPage(ui, {
    title: ready('七日挑战'),
    description: {
      text: ready('完成每日任务，领取丰厚奖励。Complete the daily tasks and claim rich rewards.'),
    },
    time: { string: '剩余 3天 12:30:05' },
    emblem: { picture: 'PropIcon/item/item_box2' },
    help: {},
    close: true,
    tabs: [
      { text: ready('任务'), page: scrollList(ui, { rows }) },
      { text: ready('签到'), page: ui.text('签到'), badge: { active: true } },
      ...['排行', '礼包', '商店'].map((text) => ({ text: ready(text), page: ui.text(text) })),
    ],
  });
});
