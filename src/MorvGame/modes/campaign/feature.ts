import { addBattleMode, CombatType } from '#game/battle/states/battleModes';
import { cityPages } from '#game/city/cityPages';
import { StateBattleA } from '#game/modes/campaign/StateBattleA';
import { EUIName } from '#main/ui/UIConst';

addBattleMode({
  request: 'PrepareToBattle',
  create: (machine, { level }) => new StateBattleA(machine, level),
  combatType: CombatType.Campaign,
  resume(machine, enter) {
    const level = StateBattleA.interruptedLevel();
    if (level) enter(new StateBattleA(machine, level));
    return level > 0;
  },
});

cityPages[EUIName.MainCity] = { prefab: 'MainCity/MainCityView', music: 'BGM0' };
