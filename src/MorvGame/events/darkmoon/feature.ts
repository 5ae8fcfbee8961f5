/*
 * Registers the event's entry button at import time, wired to its main screen, red point and
 * opening check, and provides `hasClaimed` under the name 'darkmoon', so that it can be reached
 * without importing the manager.
 */
import { AvyBtnConfigs, scheduledEntry, screen } from '#game/activity/entries/AvyBtnConfigs';
import { AvyType } from '#game/activity/entries/AvyType';
import { YrjActivityMgr } from '#game/events/darkmoon/YrjActivityMgr';
import { SkillResearchActivityMgr } from '#game/events/research/SkillResearchActivityMgr';
import { Badge } from '#game/redpoint/badges';
import { provide } from '#main/core/features';
import { Caption, captionKey } from '#main/lang/codeTexts/Caption';
import { systemConfigs } from '#main/tables/initConfig';
import { UIe } from '#main/ui/RES';

AvyBtnConfigs[AvyType.yrj] = scheduledEntry({
  button: {
    name: captionKey(Caption.darkmoonFaire),
    icon: 'yrj',
    redId: Badge.Darkmoon,
    sortIndex: 6,
    onTop: true,
  },
  panel: screen(UIe.Prefab.yrjMain),
  // A function, so the table is read when the level is asked for, not while this module loads.
  level: () => systemConfigs.xingyun_open,
  isOpen: () => YrjActivityMgr.Instance.isOpen(),
  refetch: (done) => SkillResearchActivityMgr.Instance.getInfo(undefined, done),
});

provide('darkmoon', { hasClaimed: (id) => YrjActivityMgr.Instance.hasClaimed(id) });
