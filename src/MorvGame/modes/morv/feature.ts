import { SkillSelectMgr } from '#game/modes/morv/SkillSelectMgr';
import { managerStarts } from '#main/ui/managerStarts';

managerStarts['SkillSelectMgr.Init'] = () => SkillSelectMgr.Instance.Init();
