import { contract } from '#main/net/contract';
import { whole } from '#main/net/shape';

export const quickClaimContracts = {
  /** Claims everything of one kind at once. Type 3 is the workshop's stores. */
  global_quickPicked: contract({ type: whole(1, 3), levelId: whole(0) }),
};

declare module '#main/net/contract' {
  interface Commands extends Family<typeof quickClaimContracts> {}
}
