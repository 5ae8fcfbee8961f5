/*
 * Connects the event to the rest of the game when the module is loaded: its entry button and
 * panel, the booking of its shop orders and its red dot. It exports nothing, so it has to be
 * imported for these effects.
 */
import { ActivityMgr } from '#game/activity/ActivityMgr';
import { AvyBtnConfigs, scheduledEntry, screen } from '#game/activity/entries/AvyBtnConfigs';
import { AvyType } from '#game/activity/entries/AvyType';
import { SkillResearchActivityMgr } from '#game/events/research/SkillResearchActivityMgr';
import { orderBookings } from '#game/recharge/orderBookings';
import { Badge } from '#game/redpoint/badges';
import { redPoint } from '#game/redpoint/RedPointMgr';
import { Core } from '#main/core/Core';
import { Caption, captionKey } from '#main/lang/codeTexts/Caption';
import { ProductType } from '#main/net/contracts/orders';
import { systemConfigs } from '#main/tables/initConfig';
import { UIe } from '#main/ui/RES';

/**
 * Looks the manager up at each use, so loading this module does not create or touch it.
 */
const manager = () => SkillResearchActivityMgr.Instance;

AvyBtnConfigs[AvyType.SkillResearch] = scheduledEntry({
  button: {
    name: captionKey(Caption.spellResearch),
    icon: 'skillResearch',
    redId: Badge.SkillResearch,
    sortIndex: 0,
  },
  panel: screen(UIe.Prefab.skillResearch),
  // A function, so the table is read when the level is asked for and not at load.
  level: () => systemConfigs.SkillResearch_unlock,
  isOpen: () => manager().isOpen(),
  refetch: (done) => manager().getInfo(undefined, done),
});

orderBookings[ProductType.SkillResearchShop] = (id) => ActivityMgr.Instance.updateShowNewExchange(id);

redPoint.addRule(Badge.SkillResearch, () => manager().showRed());
// The rule above only says how to compute the dot; this message triggers the recount.
Core.message.on('SkillResearchUpdateRed', () => redPoint.updateRed(Badge.SkillResearch));
