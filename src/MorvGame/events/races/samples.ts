import { TimeLimitActivityMgr } from '#game/events/races/TimeLimitActivityMgr';
import { RaceScope, RaceType } from '#main/net/contracts/races';
import { LayerType } from '#main/ui/layers/LayerType';
import type { ScreenSample, ScreenSamples } from '#main/ui/ScreenSample';

const race = (type: number, activityType: number): ScreenSample => ({
  layer: LayerType.UI,
  params() {
    const races = TimeLimitActivityMgr.Instance.getDataTimeLimit(type);
    return { type, data: races.find((each) => each.activityType === activityType) ?? races[0] };
  },
});

export const samples: ScreenSamples = {
  limitActivityMainUI: { layer: LayerType.UI },
  activityRankMainUI: [
    ...Object.values(RaceType).map((activityType) => race(RaceScope.local, activityType)),
    race(RaceScope.serverWide, RaceType.gems),
  ],
};
