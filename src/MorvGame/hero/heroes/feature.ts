import { HeroMgr } from '#game/hero/heroes/HeroMgr';
import { redPoint } from '#game/redpoint/RedPointMgr';
import { highestPassedLevel } from '#main/player/progress/highestPassedLevel';
import { systemConfigs } from '#main/tables/initConfig';
import { managerStarts } from '#main/ui/managerStarts';

const HERO_BADGE = 20;

managerStarts['HeroMgr.Init'] = () => HeroMgr.Instance.Init();
redPoint.addRule(
  HERO_BADGE,
  () => highestPassedLevel() >= systemConfigs.Hero_Unlock && HeroMgr.Instance.getShowRed(),
);
