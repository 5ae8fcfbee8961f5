/*
 * Defines sample states of the races' screens, each one a function that opens a screen and checks
 * some of its toggles. openAtTabs does the work: it opens the panel, then waits after each step
 * until the requests for activities and ranks have left the queue. The hub and race helpers only
 * supply the panel and its parameters.
 */
import { stage } from '#engine/Stage';
import { Toggle } from '#engine/widgets/Toggle';
import { playUntil } from '#game/battle/sampleBattle';
import { TimeLimitActivityMgr } from '#game/events/races/TimeLimitActivityMgr';
import { RaceScope, RaceType } from '#main/net/contracts/races';
import { PostQueue } from '#main/net/http/PostQueue';
import { LayerType } from '#main/ui/layers/LayerType';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';
import type { ScreenSample, ScreenSamples } from '#main/ui/ScreenSample';

/** Opens a screen, waits for its standings, and checks the named toggles in turn. */
export async function openAtTabs(panel: string, params: unknown, ...toggles: string[]): Promise<void> {
  openPanel(panel, params, LayerType.UI);
  // The screen's node is looked up by the last part of the panel's path, on each call, since it
  // doesn't exist until the panel has loaded.
  const screen = () => stage.root.find(panel.split('/').at(-1)!);
  // Waits for the screen, steps the stage by zero time, then waits until no matching request is
  // queued.
  const settle = async () => {
    await playUntil(screen);
    stage.step(0);
    await playUntil(() => !PostQueue.holds(/Activity|activity|Rank|rank|top100/));
  };
  // One round isn't enough, because a reply can set off more requests: the hub asks for ranks only
  // after it has the races.
  await settle();
  await settle();
  // The toggles are checked one after another, and each gets its own wait, so the sample ends on
  // the last one with its data loaded.
  for (const name of toggles) {
    screen()!.find(name)!.getComponent(Toggle)!.isChecked = true;
    await settle();
  }
}

const hub = (...toggles: string[]): ScreenSample => ({
  open: () => openAtTabs(UIe.Prefab.limitActivityMainUI, null, ...toggles),
});

const race = (type: number, activityType: number, ...toggles: string[]): ScreenSample => ({
  open() {
    const races = TimeLimitActivityMgr.Instance.getDataTimeLimit(type);
    // If no race has the wanted type, the first in the list stands in. An empty list leaves data
    // undefined.
    const data = races.find((each) => each.activityType === activityType) ?? races[0];
    return openAtTabs(UIe.Prefab.activityRankMainUI, { type, data }, ...toggles);
  },
});

export const samples: ScreenSamples = {
  limitActivityMainUI: [hub(), hub('ToggleFight')],
  activityRankMainUI: [
    race(RaceScope.local, RaceType.stage),
    race(RaceScope.local, RaceType.stage, 'ToggleReward'),
    race(RaceScope.local, RaceType.power, 'ToggleGift'),
    race(RaceScope.local, RaceType.gems, 'ToggleTask'),
    race(RaceScope.serverWide, RaceType.gems),
    race(RaceScope.serverWide, RaceType.gems, 'btn2'),
  ],
};
