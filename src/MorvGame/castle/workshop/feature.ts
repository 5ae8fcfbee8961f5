import { FactoryMgr } from '#game/castle/workshop/FactoryMgr';
import { redPoint } from '#game/redpoint/RedPointMgr';
import { managerStarts } from '#main/ui/managerStarts';

managerStarts['FactoryMgr.Init'] = () => FactoryMgr.Instance.Init();

redPoint.addRule(102, () => {
  const workshop = FactoryMgr.Instance;
  return (
    workshop.canLockPatral() || workshop.studioTables.some((table) => table.canReward() || table.canLock())
  );
});
redPoint.addRule(10201, () => FactoryMgr.Instance.canRewardPatral());
redPoint.addPrefixRule('1021', (id) => !!FactoryMgr.Instance.getStudioTable(id)?.canReward());
redPoint.addPrefixRule('1022', (id) => !!FactoryMgr.Instance.getStudioTable(id)?.canLock());
