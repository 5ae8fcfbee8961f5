/*
 * Declares the requests for the stamina supply, a developer request that sets its counters, and
 * the purchase of battle pass levels. They sit in three separate tables, which are joined only in
 * the `Commands` type at the end.
 */
import { contract, reply } from '#main/net/contract';
import type { BattlePassRecord } from '#main/net/contracts/battlePass';
import { flag, optional, whole } from '#main/net/shape';
import type { StaminaSupplyRecord } from '#main/player/shopRecords';

/**
 * Shared by the player's and the developer's requests, so each of them answers with the supply
 * record in the same form.
 */
const supply = reply<{ StaminaSupply: StaminaSupplyRecord }>();

export const staminaContracts = {
  global_getStaminaSupply: contract({}, supply),
  global_recoveryStaminaSupply: contract({ count: whole(1) }, supply),
  global_pickStaminaSupply: contract({ isAll: flag }, supply),
};

/**
 * Since 0 is in range, a counter can be set to zero, which differs from leaving its field out.
 */
const supplies = optional(whole(0, 1000));

export const staminaDeveloperContracts = {
  /** Replaces the number of stored supplies, or of missed purchases. */
  global_setStaminaSupply: contract({ amassCount: supplies, recoveryCount: supplies }, supply),
};

export const passLevelContracts = {
  task_buyBattleLevel: contract({ count: whole(1) }, reply<{ battle_pass: BattlePassRecord }>()),
};

declare module '#main/net/contract' {
  interface Commands
    extends Family<typeof staminaContracts>,
      Family<typeof staminaDeveloperContracts>,
      Family<typeof passLevelContracts> {}
}
