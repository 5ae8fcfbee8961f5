import { AvyType } from '#game/activity/entries/AvyType';
import { entryRules, scheduledEntry, screen } from '#game/activity/entries/entryRules';
import { YrjActivityMgr } from '#game/events/darkmoon/YrjActivityMgr';
import { SkillResearchActivityMgr } from '#game/events/research/SkillResearchActivityMgr';
import { provide } from '#main/core/features';
import { systemConfigs } from '#main/tables/initConfig';
import { UIe } from '#main/ui/RES';

entryRules[AvyType.yrj] = scheduledEntry({
  panel: screen(UIe.Prefab.yrjMain),
  level: () => systemConfigs.xingyun_open,
  isOpen: () => YrjActivityMgr.Instance.isOpen(),
  refetch: (done) => SkillResearchActivityMgr.Instance.getInfo(undefined, done),
});

provide('darkmoon', { hasClaimed: (id) => YrjActivityMgr.Instance.hasClaimed(id) });
