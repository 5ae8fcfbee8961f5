/*
 * Enters the lucky treasure in the shared registries as a side effect of being imported: its
 * button and screen, its badge rule and the booking of its sign-in order. It exports nothing, so
 * it works only if some module imports it.
 */
import { AvyBtnConfigs, scheduledEntry, screen } from '#game/activity/entries/AvyBtnConfigs';
import { AvyType } from '#game/activity/entries/AvyType';
import { SkillResearchActivityMgr } from '#game/events/research/SkillResearchActivityMgr';
import { LabourDayActivityMgr } from '#game/events/treasure/LabourDayActivityMgr';
import { orderBookings } from '#game/recharge/orderBookings';
import { Badge } from '#game/redpoint/badges';
import { redPoint } from '#game/redpoint/RedPointMgr';
import { GameTime } from '#main/core/time/GameTime';
import { Caption, captionKey } from '#main/lang/codeTexts/Caption';
import { ProductType } from '#main/net/contracts/orders';
import { systemConfigs } from '#main/tables/initConfig';
import { UIe } from '#main/ui/RES';

const manager = () => LabourDayActivityMgr.Instance;

AvyBtnConfigs[AvyType.labourDay] = scheduledEntry({
  button: {
    name: captionKey(Caption.luckyTreasure),
    icon: 'labour_day',
    redId: Badge.Treasure,
    sortIndex: 7,
    onTop: true,
  },
  panel: screen(UIe.Prefab.labourDayMain),
  // A function, so the config is read when the level is asked for and not at import.
  level: () => systemConfigs.xingyun_open,
  // A new run may be filed in its very first second, and nothing would test the button again.
  isOpen: () => manager().isOpen() || manager().getData()?.start === GameTime.Now,
  refetch: (done) => SkillResearchActivityMgr.Instance.getInfo(undefined, done),
});

redPoint.addRule(Badge.Treasure, () => manager().showLabourDayRed());

// Changes the local record only. Without a record or a sign-in section there is nothing to mark,
// and the booking does nothing.
orderBookings[ProductType.LuckyTreasureSign] = () => {
  const sign = manager().getData()?.sign;
  if (sign) sign.isPaid = true;
};
