import type { GlobalPart, TasksPart } from '#main/player/records';
import type { Call, RealmCall, World } from '#server/Call';
import type { CommandFamily } from '#server/commands/command';
import type { Deed } from '#server/deeds/Deed';
import type { PlayerState } from '#server/player/PlayerState';
import type { Card } from '#server/player/social';
import type { Scores } from '#server/store/collection';
import type { Tallies } from '#server/store/Directory';

/** Whole parts of a player's record: its own, the character's, or those of `global` and `tasks`. */
export interface Blank extends Partial<Omit<PlayerState, 'character'>> {
  character?: Partial<Omit<PlayerState['character'], 'global' | 'tasks'>> & {
    global?: Partial<GlobalPart>;
    tasks?: Partial<TasksPart>;
  };
}

/** Changes one record and nothing else, since it also runs on copies that are only looked at. */
export type Upkeep = (player: PlayerState, world: World) => void;

/** A period of any length, by the feature's own calendar. */
export interface Season {
  /** Returns the number of the season that is on. */
  current(world: World): number;
  /** Runs when a record first meets another season. */
  start: Upkeep;
}

/** A recurring moment of the realm, such as the end of a rank race. */
export interface Deadline {
  /** Returns the first such moment later than `after`, or `undefined` if none will come. */
  next(after: number, world: World): number | undefined;
  /** Runs once for each moment, before any later command, also if the server was off at the time. */
  settle(at: number, call: RealmCall): void;
}

/** All that one feature adds to the server. Names of seasons, migrations and deadlines are stored: keep them. */
export interface Family {
  commands?: CommandFamily;

  /** The family's parts of a record that has nothing yet. Stored records gain what they lack. */
  blank?: Blank;
  /** Runs once: for a newcomer, or for an older record that has none of the blank parts. */
  begin?: Upkeep;
  /** Runs after `begin`, and when a record first meets another day. */
  newDay?: Upkeep;
  newWeek?: Upkeep;
  seasons?: Readonly<Record<string, Season>>;
  /** Each runs once, in order, on records that were stored before it was added. */
  migrations?: Readonly<Record<string, Upkeep>>;
  deadlines?: Readonly<Record<string, Deadline>>;

  /** The player's scores, for `call.board`. A board that starts over has its period in its name. */
  scores?(player: PlayerState, world: World): Scores;
  /** What the player is counted under, for `call.tally`. */
  tallies?(player: PlayerState, world: World): Tallies;
  /** The family's fields of the player's card. */
  card?(player: PlayerState, world: World): Partial<Card>;

  /** Runs for each `call.did`, inside its transaction and as the player who did it. */
  onDeed?(deed: Deed, call: Call): void;

  loggedIn?(call: Call): void;
  /** Runs when the player's long connection is verified. */
  connected?(call: Call): void;
  /** Runs when it ends, but not when the server stops: after a start nobody is in `call.online`. */
  disconnected?(call: Call): void;
}

/** Declares a family. As the default export of a module under `server/commands` it is found at the start. */
export const family = (declaration: Family): Family => declaration;
