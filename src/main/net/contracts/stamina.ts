import { contract, reply } from '#main/net/contract';
import type { BattlePassRecord } from '#main/net/contracts/battlePass';
import { flag, whole } from '#main/net/shape';
import type { StaminaSupplyRecord } from '#main/player/shopRecords';

const supply = reply<{ StaminaSupply: StaminaSupplyRecord }>();

export const staminaContracts = {
  global_getStaminaSupply: contract({}, supply),
  global_recoveryStaminaSupply: contract({ count: whole(1) }, supply),
  global_pickStaminaSupply: contract({ isAll: flag }, supply),
};

export const passLevelContracts = {
  task_buyBattleLevel: contract({ count: whole(1) }, reply<{ battle_pass: BattlePassRecord }>()),
};

declare module '#main/net/contract' {
  interface Commands extends Family<typeof staminaContracts>, Family<typeof passLevelContracts> {}
}
