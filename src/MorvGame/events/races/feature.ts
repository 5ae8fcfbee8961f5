/*
 * Registers the races' badge rule and their activity entry as a side effect of being imported. The
 * badge, the opening check, the level and the refetch are passed as functions, so the manager and
 * the level's config are read when they are asked for and not while the module loads.
 */
import { AvyBtnConfigs, scheduledEntry, screen } from '#game/activity/entries/AvyBtnConfigs';
import { AvyType } from '#game/activity/entries/AvyType';
import { TimeLimitActivityMgr } from '#game/events/races/TimeLimitActivityMgr';
import { Badge } from '#game/redpoint/badges';
import { redPoint } from '#game/redpoint/RedPointMgr';
import { Caption, captionKey } from '#main/lang/codeTexts/Caption';
import { systemConfigs } from '#main/tables/initConfig';
import { UIe } from '#main/ui/RES';

redPoint.addRule(Badge.Races, () => TimeLimitActivityMgr.Instance.showTimeLimitedRed());

AvyBtnConfigs[AvyType.limitActivity] = scheduledEntry({
  button: {
    name: captionKey(Caption.limitedRank),
    icon: 'timeLimit1',
    redId: Badge.Races,
    sortIndex: 5,
    onTop: true,
  },
  panel: screen(UIe.Prefab.limitActivityMainUI),
  level: () => systemConfigs.TimeLimitedRank,
  isOpen: () => TimeLimitActivityMgr.Instance.isOpen(),
  refetch: (done) => TimeLimitActivityMgr.Instance.getTimeLimitedData(done),
});
