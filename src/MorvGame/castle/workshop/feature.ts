import { castleContents } from '#game/castle/castleContents';
import { FactoryMgr } from '#game/castle/workshop/FactoryMgr';
import { Badge } from '#game/redpoint/badges';
import { redPoint } from '#game/redpoint/RedPointMgr';
import { Core } from '#main/core/Core';
import { features } from '#main/core/features';
import { managerStarts } from '#main/ui/managerStarts';
import { UIe } from '#main/ui/RES';

managerStarts['FactoryMgr.Init'] = () => FactoryMgr.Instance.Init();

castleContents.btn_workshop = { path: UIe.Prefab.factory };

redPoint.addRule(Badge.Workshop, () => {
  const workshop = FactoryMgr.Instance;
  return (
    workshop.canLockPatral() || workshop.studioTables.some((table) => table.canReward() || table.canLock())
  );
});
redPoint.addRule(Badge.Patrol, () => FactoryMgr.Instance.canRewardPatral());
redPoint.addPrefixRule(Badge.TableRewards, (id) => !!FactoryMgr.Instance.getStudioTable(id)?.canReward());
redPoint.addPrefixRule(Badge.TableUnlock, (id) => !!FactoryMgr.Instance.getStudioTable(id)?.canLock());

// Stores and the patrol fill while no screen shows them, and the city's badges should notice.
Core.message.on('global_heartbeat', () => {
  if (features.battle.isRunning()) return;
  const workshop = FactoryMgr.Instance;
  if (!workshop.showRED() && workshop.checkUpdate()) workshop.sendGetStudio();
  redPoint.updateRed(Badge.Patrol);
});
