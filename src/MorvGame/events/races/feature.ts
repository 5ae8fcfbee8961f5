import { AvyType } from '#game/activity/entries/AvyType';
import { entryRules, scheduledEntry, screen } from '#game/activity/entries/entryRules';
import { TimeLimitActivityMgr } from '#game/events/races/TimeLimitActivityMgr';
import { Badge } from '#game/redpoint/badges';
import { redPoint } from '#game/redpoint/RedPointMgr';
import { systemConfigs } from '#main/tables/initConfig';
import { UIe } from '#main/ui/RES';

redPoint.addRule(Badge.Races, () => TimeLimitActivityMgr.Instance.showTimeLimitedRed());

entryRules[AvyType.limitActivity] = scheduledEntry({
  panel: screen(UIe.Prefab.limitActivityMainUI),
  level: () => systemConfigs.TimeLimitedRank,
  isOpen: () => TimeLimitActivityMgr.Instance.isOpen(),
  refetch: (done) => TimeLimitActivityMgr.Instance.getTimeLimitedData(done),
});
