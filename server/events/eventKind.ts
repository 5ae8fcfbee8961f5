import { EVENT_OVER, type EventAttachment, type EventRecord } from '#main/net/contracts/calendar';
import type { Keyed, MailContent } from '#main/player/records';
import type { Call, World } from '#server/Call';
import type { Deed } from '#server/deeds/Deed';
import { type EventName, isUnlocked, type Run } from '#server/events/schedule';
import { sendMail } from '#server/player/mail';
import type { PlayerState } from '#server/player/PlayerState';
import { demand, ReplyCode } from '#server/Refusal';
import type { Stack } from '#server/StaticTables';

declare module '#server/player/PlayerState' {
  interface PlayerState {
    calendar: {
      /** The run that each of the player's event records belongs to, by event. */
      runs: Keyed<Pick<Run, 'id' | 'key'>>;
      /** From this day on, every event runs back to back for the player. 0 for the realm's calendar. */
      showcaseSince: number;
    };
  }
}

/** What a kind of event does with its record. All but `onDeed` must change only the given player. */
export interface EventRules<R extends EventRecord> {
  /** Returns the kind's own fields of a fresh record. */
  begin(run: Run, player: PlayerState, world: World): Omit<R, keyof EventRecord>;
  /** Returns the fields of a sign-in record, which is stored under the event's key plus "Sign". */
  sign?(run: Run, player: PlayerState, world: World): object;
  /** Runs on each later day that the player comes, the display days included. */
  newDay?(record: R, player: PlayerState, world: World): void;
  /** Runs once, before the record is dropped. */
  end?(record: R, player: PlayerState, world: World): void;
  /** Runs for the deeds between the start and the finish. */
  onDeed?(record: R, deed: Deed, call: Call): void;
}

/** A kind of event with a record in `CustomActivity`. List it in its family's `events`. */
export class EventKind<R extends EventRecord = EventRecord> {
  constructor(
    readonly name: EventName,
    readonly rules: EventRules<R>,
  ) {}

  /** Returns the player's record while the event runs or shows its results. */
  recordOf({ calendar, character }: PlayerState): R | undefined {
    const run = calendar.runs[this.name];
    return run && (character.tasks.CustomActivity[run.key] as R);
  }

  signOf<Sign extends EventAttachment>({ calendar, character }: PlayerState): Sign | undefined {
    const run = calendar.runs[this.name];
    return run && (character.tasks.CustomActivity[signKey(run.key)] as Sign);
  }

  /** Whether the event runs and admits the player. */
  isOpen(player: PlayerState, world: World): boolean {
    return world.clock.now < (this.recordOf(player)?.finish ?? 0) && isUnlocked(this.name, player, world);
  }

  /** Returns the record under the key that a request names, display days included. Refuses without one. */
  held(call: Call, key: string | undefined): R {
    const record = this.recordOf(call.player);
    demand(record && record.typ === key, EVENT_OVER, 'The event is over');
    demand(isUnlocked(this.name, call.player, call), ReplyCode.Locked, 'The event is not unlocked');
    return record;
  }

  /** Like `held`, but refuses from the finish on. */
  running(call: Call, key: string | undefined): R {
    const record = this.held(call, key);
    demand(call.clock.now < record.finish, EVENT_OVER, 'The event is over');
    return record;
  }
}

export const signKey = (key: string): string => `${key}Sign`;

/**
 * An event's rules run while a record is loaded, against tables that may have changed since it began. If they
 * threw, the whole record would count as damaged and its player couldn't log in.
 */
export function attempt(step: string, event: string, { account }: PlayerState, work: () => void): void {
  try {
    work();
  } catch (error) {
    console.error(`The event "${event}" failed to ${step} for ${JSON.stringify(account)}:`, error);
  }
}

/** Guards the `newDay` of an event whose record the calendar doesn't keep. */
export const eventDay =
  (event: string, newDay: (player: PlayerState, world: World) => void) =>
  (player: PlayerState, world: World): void =>
    attempt('start the day', event, player, () => newDay(player, world));

/** How a mail names its event. A `type` of its own has a text of its own. */
interface EventMail extends Pick<MailContent, 'event' | 'rankKey'> {
  type?: string;
}

/** Mails what a player earned in an event and didn't claim before it ended. */
export function mailUnclaimed(
  player: PlayerState,
  world: World,
  items: Stack[],
  { type = 'EVENT_ENDED_MAIL', ...about }: EventMail = {},
): void {
  if (items.length > 0) sendMail(player, world, type, { items, ...about });
}
