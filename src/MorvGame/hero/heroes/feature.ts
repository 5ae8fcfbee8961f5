import { HeroMgr } from '#game/hero/heroes/HeroMgr';
import { managerStarts } from '#main/ui/managerStarts';

managerStarts['HeroMgr.Init'] = () => HeroMgr.Instance.Init();
