import type { Call } from '#server/Call';
import type { PlayerState } from '#server/player/PlayerState';
import { demand, ReplyCode } from '#server/Refusal';

/** By battle mode, what its start fixes. Each mode merges its own in. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface BattleTerms {}

type Mode = keyof BattleTerms;

/** The proof that a battle was started and is not settled yet. */
export interface Ticket {
  startedAt: number;
  /** By card, how often it was reported as picked. */
  picks: Record<string, number>;
}

declare module '#server/player/PlayerState' {
  interface PlayerState {
    /** In the order of their starts. */
    tickets?: { [M in Mode]?: Ticket & BattleTerms[M] };
  }
}

/** The fastest that the battle screen runs. */
const TOP_SPEED = 2;

/** A result may come this many times sooner than its estimate, so that no honest one is refused. */
const TOLERANCE = 2;

/** A ticket that is left open for days earns no more playing time than this. */
const LONGEST_SITTING = 4 * 3600;

/** Starts a battle. It replaces an unsettled one of the same mode. */
export function openTicket<M extends Mode>({ player, clock }: Call, mode: M, terms: BattleTerms[M]): void {
  delete player.tickets?.[mode];
  player.tickets = { ...player.tickets, [mode]: { ...terms, startedAt: clock.now, picks: {} } };
}

/** Returns the ticket of the mode's battle under way, and refuses without one. */
export function heldTicket<M extends Mode>({ player }: Call, mode: M, code: number = ReplyCode.NotPossible) {
  const ticket = player.tickets?.[mode];
  demand(ticket, code, 'This battle was not started, or is settled already');
  return ticket;
}

/** Ends a battle and returns its ticket, so that it is settled once. */
export function closeTicket<M extends Mode>(call: Call, mode: M, code?: number) {
  const ticket = heldTicket(call, mode, code);
  delete call.player.tickets?.[mode];
  return ticket;
}

/** Returns the ticket of the battle that was started last, of any mode. */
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

/** Monsters split and summon, but never into more than this many each. */
const MOST_OFFSPRING = 5;

/** Emits a battle's kills, as far as the monsters that it sent allow. */
export const countKills = (call: Call, killNum: number, sent: number): void =>
  call.did('monsterKilled', Math.min(killNum, sent * MOST_OFFSPRING));
