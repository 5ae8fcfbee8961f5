import type { Component } from '#engine/Component';
import type { panelPaths } from '#main/ui/panelPaths';
import type { UIID } from '#main/ui/UIID';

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

/** Components that openers add to bare screens. */
export const views: Partial<Record<UIID, new () => Component>> = {};
