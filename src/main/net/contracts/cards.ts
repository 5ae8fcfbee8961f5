/*
 * Types two card-picking commands, one taking an `id` and one without fields, in `Commands`.
 */
import { contract } from '#main/net/contract';
import { id } from '#main/net/shape';

export const cardContracts = {
  global_pick_monthcard: contract({ id }),
  global_pick_monthcard_lifelong: contract({}),
};

declare module '#main/net/contract' {
  interface Commands extends Family<typeof cardContracts> {}
}
