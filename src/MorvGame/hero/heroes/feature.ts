/*
 * Registers, on import, the start of HeroMgr and the rule for the heroes badge, which asks HeroMgr
 * only once the unlocking level has been passed.
 */
import { HeroMgr } from '#game/hero/heroes/HeroMgr';
import { Badge } from '#game/redpoint/badges';
import { redPoint } from '#game/redpoint/RedPointMgr';
import { hasPassed } from '#main/player/progress/highestPassedLevel';
import { systemConfigs } from '#main/tables/initConfig';
import { managerStarts } from '#main/ui/managerStarts';

managerStarts['HeroMgr.Init'] = () => HeroMgr.Instance.Init();
redPoint.addRule(Badge.Heroes, () => hasPassed(systemConfigs.Hero_Unlock) && HeroMgr.Instance.getShowRed());
