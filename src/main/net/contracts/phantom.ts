/*
 * Declares the requests of the phantom challenge, from reading its state through start, progress
 * and end to the sweep and the reward. Each reply carries the `PhantomPart`, except that of
 * `task_phatom_write`, which returns just a `uid`.
 */
import { contract, reply } from '#main/net/contract';
import { amount, id, ignored, record, whole } from '#main/net/shape';
import type { PhantomPart } from '#main/player/records';

/**
 * Shared by `task_phatom_write` and `task_phatom_over`, so a field added here becomes part of both
 * requests.
 */
const progress = {
  monsterId: id,
  uid: id,
  phatomData: record({ maxLevel: whole(), maxHarm: amount, maxHp: amount }),
};

export const phantomContracts = {
  task_phatom_info: contract({}, reply<{ phatom: PhantomPart }>()),
  task_phatom_start: contract({}, reply<{ phatom: PhantomPart }>()),
  task_phatom_write: contract(progress, reply<{ uid: string }>()),
  task_phatom_over: contract(progress, reply<{ phatom: PhantomPart }>()),
  task_phatom_sweep: contract({ monsterId: id, maxLevel: ignored }, reply<{ phatom: PhantomPart }>()),
  task_phatom_pick_reward: contract({}, reply<{ phatom: PhantomPart }>()),
};

declare module '#main/net/contract' {
  interface Commands extends Family<typeof phantomContracts> {}
}
