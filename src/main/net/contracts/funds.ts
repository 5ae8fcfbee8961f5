import { contract, reply } from '#main/net/contract';
import { id } from '#main/net/shape';
import type { EquipmentRecord, GemRecord, Keyed } from '#main/player/records';

/** The tier that everybody owns. */
export const FREE_TIER = '-1';

/** The claimed tiers of one fund, by reward row and then by tier. */
export type FundClaims = Keyed<Keyed<boolean>>;

export const fundContracts = {
  global_receive_fund: contract(
    { typeId: id, id, costId: id },
    reply<{ gemInfo?: GemRecord; equipmentInfo?: EquipmentRecord }>(),
  ),
  global_one_click_claim_fund: contract({ typeId: id }, reply<{ fundTypeInfo: FundClaims }>()),
};

declare module '#main/net/contract' {
  interface Commands extends Family<typeof fundContracts> {}
}

declare module '#main/player/records' {
  interface GlobalPart {
    /** By fund type. */
    fundData: Keyed<FundClaims>;
    /** The paid tiers that were bought. */
    fundBuy: Keyed<boolean>;
  }
}
