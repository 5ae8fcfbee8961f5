/*
 * Lists sample openings for two screens: limitActivityUI once per tab given, and
 * activityStriveReward with the fixed parameter '1'.
 */
import { openAtTabs } from '#game/events/races/samples';
import { UIe } from '#main/ui/RES';
import type { ScreenSamples } from '#main/ui/ScreenSample';

export const samples: ScreenSamples = {
  limitActivityUI: ['btn3', 'btn1', 'btn2'].map((tab) => ({
    open: () => openAtTabs(UIe.Prefab.limitActivityUI, null, tab),
  })),
  activityStriveReward: { params: () => '1' },
};
