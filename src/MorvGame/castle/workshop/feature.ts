/*
 * Hooks the workshop into the rest of the game when the module loads: the manager's start, the
 * castle page's button, the badge rules and a heartbeat listener. The rules only read state that
 * the client already holds, so the heartbeat refreshes FactoryMgr's copy even while no workshop
 * screen is open.
 */
import { castleContents } from '#game/castle/castleContents';
import { FactoryMgr } from '#game/castle/workshop/FactoryMgr';
import { Badge } from '#game/redpoint/badges';
import { redPoint } from '#game/redpoint/RedPointMgr';
import { Core } from '#main/core/Core';
import { features } from '#main/core/features';
import type { Keyed } from '#main/player/records';
import { SPlayer } from '#main/player/SPlayer';
import { hallOfHonorConfig } from '#main/tables/initConfig';
import { managerStarts } from '#main/ui/managerStarts';
import { UIe } from '#main/ui/RES';

const HALL_OF_HONOR_LEVEL = 9;

managerStarts['FactoryMgr.Init'] = () => FactoryMgr.Instance.Init();

castleContents.btn_workshop = { path: UIe.Prefab.factory };

redPoint.addRule(Badge.Workshop, () => {
  const workshop = FactoryMgr.Instance;
  return (
    workshop.canUnlockPatrol() ||
    workshop.studioTables.some((table) => table.canReward() || table.canUnlock())
  );
});
redPoint.addRule(Badge.Patrol, () => FactoryMgr.Instance.canRewardPatral());
redPoint.addRule(Badge.HallOfHonor, () => {
  const { max_level, honor_worship = {} } = SPlayer.Inst.playerInfo.global;
  const { honor_list } = FactoryMgr.Instance;
  // News means that the seen count differs from the number of entries: 3 entries with 2 seen
  // qualify, an empty or absent list doesn't.
  const hasNews = ({ _id }: { _id: number | string }) =>
    !!honor_list[_id]?.length && honor_worship[_id] !== honor_list[_id].length;
  return max_level >= HALL_OF_HONOR_LEVEL && hallOfHonorConfig.GetArrConfig().some(hasNews);
});
redPoint.addPrefixRule(Badge.TableRewards, (id) => !!FactoryMgr.Instance.getStudioTable(id)?.canReward());
redPoint.addPrefixRule(Badge.TableUnlock, (id) => !!FactoryMgr.Instance.getStudioTable(id)?.canUnlock());

// The patrol sets out and the stores fill while no screen shows them, and the city should notice.
Core.message.on('global_heartbeat', () => {
  if (features.battle.isRunning()) return;
  const workshop = FactoryMgr.Instance;
  // If something already waits to be unlocked or collected, a passed deadline sends no request
  // from here.
  if (!workshop.showRED() && workshop.checkUpdate()) workshop.sendGetStudio();
  if (workshop.canUnlockPatrol()) workshop.unlockPatrol();
  // A patrol fills by the clock alone, with no event to announce it, so its badge is worked out
  // again here.
  redPoint.updateRed(Badge.Patrol);
});

declare module '#main/player/records' {
  interface GlobalPart {
    /** How many entries of the hall of honour the player has seen, by its table's rows. */
    honor_worship?: Keyed<number>;
  }
}
