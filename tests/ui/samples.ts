import { openNotices } from '#game/notices/openNotices';
import { openAgreement } from '#game/states/openAgreement';
import type { panelPaths } from '#main/ui/panelPaths';
import { UIID } from '#main/ui/UIID';

/** What panels are opened with, where they need something. */
export const parameters: Partial<Record<keyof typeof panelPaths, unknown>> = {
  Tips4: [
    {
      title: '提示',
      info: '本次操作将花费 60 钻石，是否继续？\nThis costs 60 diamonds. Do you want to go on?',
      showToggle: 'sample',
    },
    () => {},
    null,
  ],
  TipsNoItem: ['10001', () => {}, null],
  TipsCost: [{ title: '提示', info: '是否购买体力？', cost: 20, icon: 'item_10001' }, () => {}, null],
  CommonTips2: { type: 2 },
  Loading2: 1,
  chooseServer: [new Map(), {}],
};

const notice = { title: '周末活动', text: '本周末所有关卡奖励翻倍。\nDouble rewards this weekend.', time: 1 };

/** How the game opens screens that don't open by their id alone. */
export const openers: Partial<Record<UIID, () => void>> = {
  [UIID.NoticeUI]: () => openNotices([1, 2].map((id) => ({ ...notice, id, expiredTime: 2 }))),
  [UIID.AgreementUI]: () => openAgreement(2),
};
