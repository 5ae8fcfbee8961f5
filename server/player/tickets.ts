import { HOUR } from '#main/core/time/seconds';
import type { Call } from '#server/Call';
import type { PlayerState } from '#server/player/PlayerState';
import { demand, ReplyCode } from '#server/Refusal';

/** The parameters fixed at the start of a battle, by mode. Each mode adds its own by declaration merging. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface BattleTerms {}

type Mode = keyof BattleTerms;

/** Proof that a battle was started and hasn't been settled yet. */
export interface Ticket {
  startedAt: number;
  /** How often each card was reported as picked. */
  picks: Record<string, number>;
}

declare module '#server/player/PlayerState' {
  interface PlayerState {
    /** In start order. */
    tickets?: { [M in Mode]?: Ticket & BattleTerms[M] };
  }
}

/** The highest battle speed multiplier. */
const TOP_SPEED = 2;

/** Safety factor on the time estimate, so no legitimate result is refused. */
const TOLERANCE = 2;

/**
 * Cap on the play time credited to a ticket that is left open. The longest battles are those of the abyss: half an
 * hour for a player who has passed every level.
 */
const LONGEST_SITTING = HOUR;

/** Starts a battle. It replaces an unsettled one of the same mode. */
export function openTicket<M extends Mode>({ player, clock }: Call, mode: M, terms: BattleTerms[M]): void {
  delete player.tickets?.[mode];
  player.tickets = { ...player.tickets, [mode]: { ...terms, startedAt: clock.now, picks: {} } };
}

/** Returns the ticket of the mode's running battle, or refuses if there is none. */
export function heldTicket<M extends Mode>({ player }: Call, mode: M, code: number = ReplyCode.NotPossible) {
  const ticket = player.tickets?.[mode];
  demand(ticket, code, 'This battle was not started, or is settled already');
  return ticket;
}

/** Ends a battle and returns its ticket, so it can be settled only once. */
export function closeTicket<M extends Mode>(call: Call, mode: M, code?: number) {
  const ticket = heldTicket(call, mode, code);
  delete call.player.tickets?.[mode];
  return ticket;
}

/** Returns the ticket of the most recently started battle, in any mode. */
export const latestTicket = ({ tickets = {} }: PlayerState): Ticket | undefined =>
  Object.values(tickets).at(-1);

/**
 * Refuses a result that needs more battle time than has passed since the start. Developer mode waives this,
 * since its consoles skip waves and tests play faster than the clock.
 */
export function demandTime({ clock, developer }: Call, { startedAt }: Ticket, battleSeconds: number): void {
  const passed = Math.min(clock.now - startedAt + 1, LONGEST_SITTING);
  const isPossible = developer || battleSeconds <= Math.max(1, passed) * TOP_SPEED * TOLERANCE;
  demand(isPossible, ReplyCode.NotPossible, 'No battle gets so far in this time');
}

/**
 * Caps the layers or bosses that a battle reports by what the player's campaign level makes likely. Each mode's
 * `most` is about twice what a player at the expected strength beats. Developer mode waives this too.
 */
export const possibleProgress = (
  { player, developer }: Call,
  reported: number,
  most: (maxLevel: number) => number,
): number => (developer ? reported : Math.min(reported, most(player.character.global.max_level)));

/** Upper bound on the kills per spawned monster, counting splits and summons. */
const MOST_OFFSPRING = 5;

/** Caps a battle's reported kills by the number of monsters it spawned. */
export const possibleKills = (killNum: number, sent: number): number =>
  Math.min(killNum, sent * MOST_OFFSPRING);

/** Emits a battle's kills, as far as they are possible. */
export const countKills = (call: Call, killNum: number, sent: number): void =>
  call.did('monsterKilled', possibleKills(killNum, sent));
