/*
 * Declares the commands that start, end and sweep the abysm, whose replies share the same progress
 * fields. Starting and sweeping need no data, while ending sends the layer, the outcome and the
 * kill count together with `sealedFields`.
 */
import { contract, reply } from '#main/net/contract';
import { flag, ignored, whole } from '#main/net/shape';
import { sealedFields } from '#main/net/sharedFields';
import type { GlobalPart } from '#main/player/records';

/** An upper bound that no player can reach in a day. */
const LAST_LAYER = 1000;

export type AbyssProgress = Pick<
  GlobalPart,
  'abysmCount' | 'abysmTodayStart' | 'abysmHistoryMax' | 'abysmRunStart'
>;

export const abyssContracts = {
  pve_abysm_start: contract({}, reply<AbyssProgress>()),
  pve_abysm_over: contract(
    { abysmNum: whole(1, LAST_LAYER), isPass: flag, killNum: whole(), ...sealedFields, skillStat: ignored },
    reply<AbyssProgress>(),
  ),
  pve_abysm_sweep: contract({}, reply<AbyssProgress>()),
};

declare module '#main/net/contract' {
  interface Commands extends Family<typeof abyssContracts> {}
}
