/*
 * Sample states of the notice screen: two valid notices with the same text, and an empty list.
 */
import { openNotices } from '#game/notices/openNotices';
import type { ScreenSamples } from '#main/ui/ScreenSample';

const notice = { title: '周末活动', text: '本周末所有关卡奖励翻倍。\nDouble rewards this weekend.', time: 1 };

export const samples: ScreenSamples = {
  NoticeUI: [
    { open: () => openNotices([1, 2].map((id) => ({ ...notice, id, expiredTime: 2 }))) },
    { open: () => openNotices([]) },
  ],
};
