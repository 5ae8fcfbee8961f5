/*
 * Registers the start of the wall skills' listener, without running it yet.
 */
import { WallSkillMgr } from '#game/battle/wall/WallSkillMgr';
import { managerStarts } from '#main/ui/managerStarts';

managerStarts['WallSkillMgr.Init'] = () => WallSkillMgr.Instance.Init();
