/*
 * Declares the title upgrade and the cornucopia claim, with the codes that can refuse the claim,
 * and merges both commands into `Commands`.
 */
import { contract, reply } from '#main/net/contract';
import type { GlobalPart } from '#main/player/records';

export const CornucopiaRefusal = { notFull: 1, claimed: 2 } as const;

export const titleContracts = {
  global_upgradePlayerTitle: contract(
    {},
    reply<Pick<GlobalPart, 'PlayerTitlePrivilege'> & { frameList: string[] }>(),
  ),
  global_pickCornucopiaReward: contract({}),
};

declare module '#main/net/contract' {
  interface Commands extends Family<typeof titleContracts> {}
}
