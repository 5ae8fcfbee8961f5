import { FactoryMgr } from '#game/castle/workshop/FactoryMgr';
import { managerStarts } from '#main/ui/managerStarts';

managerStarts['FactoryMgr.Init'] = () => FactoryMgr.Instance.Init();
