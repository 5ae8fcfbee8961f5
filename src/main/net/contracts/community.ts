/*
 * Declares the commands for invitations and for the game circle, with the task, reward and state
 * types that their replies carry. Both kinds of task share one base with a status and a reward
 * list. The types inside the replies are looser than the strict task types: lists may also be
 * maps, and many fields may be absent. Claiming an invitation reward returns the tasks without the
 * code or the invitees, whereas each game circle command returns its whole state.
 */
import { contract, reply } from '#main/net/contract';
import { id, ignored, text } from '#main/net/shape';
import { Item } from '#main/player/items/Item';
import type { Keyed } from '#main/player/records';

export enum CommunityTaskStatus {
  NotMet = 0,
  Claimable = 1,
  Picked = 2,
}

/**
 * Both names refer to the same enum, so values of either can be compared and assigned without
 * conversion.
 */
export { CommunityTaskStatus as GameCircleTaskStatus, CommunityTaskStatus as InviteTaskStatus };

/** Why a code was not accepted. */
export const InviteRefusal = { unknown: 1, bound: 2, off: 3, own: 4, late: 5 } as const;

/** The invitees must pass a campaign level, or reach a player level. */
export const InviteGoal = { campaign: 1, playerLevel: 2 } as const;

/** Clients accept a map wherever they expect a list. */
export type ListOrMap<T> = readonly T[] | Keyed<T>;

export interface CommunityReward {
  id: string;
  count: number;
}

export interface CommunityTask {
  id: string;
  status: CommunityTaskStatus;
  sortIndex?: number;
  reward: readonly CommunityReward[];
}

export interface InviteTask extends CommunityTask {
  taskType: number;
  /** How many invitees must reach `targetValue`, and how many have. */
  inviteCount?: number;
  progress?: number;
  targetValue: number;
}

export interface Invitee {
  accountId: string;
  avatar: string;
  frame?: string;
  name?: string;
  level?: number;
  max_level?: number;
}

export interface GameCircleTask extends CommunityTask {
  name: string;
  submitted?: boolean;
  picked?: boolean;
}

/**
 * `Omit` removes the three fields before they are declared again, because an interface can't widen
 * or make optional a field that it inherits. `status` stays required.
 */
export interface GameCircleTaskEntry extends Omit<GameCircleTask, 'id' | 'name' | 'reward'> {
  id?: string | number;
  name?: string;
  reward?: ListOrMap<{ id?: string | number; itemId?: string | number; count?: number; num?: number }>;
}

export interface InviteTasks {
  /**
   * Without `Omit`, the intersection would keep `reward` required and a list, as in `InviteTask`,
   * and a plain map would not fit.
   */
  taskList?: ListOrMap<Omit<InviteTask, 'reward'> & { reward?: ListOrMap<CommunityReward> }>;
  hasRedPoint?: boolean;
}

export interface InviteState extends InviteTasks {
  inviteCode?: string | number;
  inviteeList?: ListOrMap<Invitee>;
}

export interface GameCircleState {
  taskList?: ListOrMap<GameCircleTaskEntry>;
  qrUrl?: string;
  hasRedPoint?: boolean;
}

/** Joining, liking and commenting. Clients show these until the server has answered. */
export const gameCircleTerms = [
  {
    id: '1',
    sortIndex: 1,
    reward: [
      { id: Item.fineGemKeys, count: 2 },
      { id: Item.gemKeys, count: 2 },
    ],
  },
  { id: '2', sortIndex: 2, reward: [{ id: Item.coins, count: 888 }] },
  { id: '3', sortIndex: 3, reward: [{ id: Item.stamina, count: 18 }] },
] as const;

export const inviteContracts = {
  global_invite_info: contract({}, reply<InviteState>()),
  global_invite_accept: contract({ inviteCode: text(), params: ignored }),
  global_invite_pick_reward: contract({ taskId: id }, reply<InviteTasks>()),
};

export const gameCircleContracts = {
  global_gamecircle_info: contract({}, reply<GameCircleState>()),
  global_gamecircle_submit: contract({ taskId: id }, reply<GameCircleState>()),
  global_gamecircle_pick: contract({ taskId: id }, reply<GameCircleState>()),
};

declare module '#main/net/contract' {
  interface Commands extends Family<typeof inviteContracts>, Family<typeof gameCircleContracts> {}
}
