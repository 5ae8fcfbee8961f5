import { castleContents } from '#game/castle/castleContents';
import { FactoryMgr } from '#game/castle/workshop/FactoryMgr';
import { redPoint } from '#game/redpoint/RedPointMgr';
import { Core } from '#main/core/Core';
import { features } from '#main/core/features';
import { managerStarts } from '#main/ui/managerStarts';
import { UIe } from '#main/ui/RES';

managerStarts['FactoryMgr.Init'] = () => FactoryMgr.Instance.Init();

castleContents.btn_workshop = { path: UIe.Prefab.factory };

redPoint.addRule(102, () => {
  const workshop = FactoryMgr.Instance;
  return (
    workshop.canLockPatral() || workshop.studioTables.some((table) => table.canReward() || table.canLock())
  );
});
redPoint.addRule(10201, () => FactoryMgr.Instance.canRewardPatral());
redPoint.addPrefixRule('1021', (id) => !!FactoryMgr.Instance.getStudioTable(id)?.canReward());
redPoint.addPrefixRule('1022', (id) => !!FactoryMgr.Instance.getStudioTable(id)?.canLock());

// Stores and the patrol fill while no screen shows them, and the city's badges should notice.
Core.message.on('global_heartbeat', () => {
  if (features.battle.isRunning()) return;
  const workshop = FactoryMgr.Instance;
  if (!workshop.showRED() && workshop.checkUpdate()) workshop.sendGetStudio();
  redPoint.updateRed(10201);
});
