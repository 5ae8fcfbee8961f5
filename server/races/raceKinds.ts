/*
 * Defines the four races as event kinds that share one life cycle. Beginning a run creates a
 * record with the player's starting level or power, deeds then pass through `measure`, and ending
 * it mails the unclaimed task rewards. `measure` writes the score both to the record and to
 * `player.races.entries`, which is keyed by rank key and can outlive the record. Power is cached
 * as a peak in `player.races.peakPower`, so most code here reads it through `notePower`.
 */
import type { RaceRecord } from '#main/net/contracts/calendar';
import { RaceScope, RaceType } from '#main/net/contracts/races';
import type { Keyed } from '#main/player/records';
import type { World } from '#server/Call';
import type { Deed, DeedKind } from '#server/deeds/Deed';
import { EventKind, mailUnclaimed } from '#server/events/eventKind';
import { isUnlocked, type Run } from '#server/events/schedule';
import { hasPaid } from '#server/player/boardPrizes';
import type { PlayerState } from '#server/player/PlayerState';
import { powerOf } from '#server/player/power';
import type { Race } from '#server/races/rivals';
import { settleAllTasks } from '#server/races/rushTasks';
import { personalGroupOf } from '#server/races/standings';
import { restock } from '#server/shop/offers';

declare module '#server/player/PlayerState' {
  interface PlayerState {
    races: {
      /**
       * The highest power measured so far. It never falls, so taking off equipment doesn't lower a
       * power score.
       */
      peakPower: number;
      /** By rank key. An entry outlasts its race's record until the prizes are settled. */
      entries: Keyed<{ score: number; baseline?: number }>;
    };
  }
}

/**
 * The order matters: admitsToRaces takes the first name as the gate for races in general.
 */
const NAMES = ['stageRush', 'powerRush', 'gemRush', 'serverRush'] as const;

/** Power is dear to compute, so it is measured after these deeds and when the standings are read. */
const POWER_DEEDS: ReadonlySet<DeedKind> = new Set([
  'levelFought',
  'abyssFought',
  'slotRaised',
  'pieceWashed',
  'gemInlaid',
  'skillRaised',
  'wallRaised',
  'circleRaised',
] as const);

/**
 * The activity type is the edition without its last three digits, so edition 3002 gives type 3.
 * The rank key contains the edition, which keeps the entries of successive editions apart.
 */
export const raceOf = (name: string, { id, edition, start, finish }: Run): Race => ({
  rankKey: `${id}-${edition}`,
  activityId: edition,
  activityType: Math.floor(edition / 1000),
  serverType: name === 'serverRush' ? RaceScope.serverWide : RaceScope.local,
  start,
  finish,
});

/** Returns the player's highest power so far. */
export function notePower(player: PlayerState, { tables }: World, deed?: Deed): number {
  const { races } = player;
  // Without a deed the power is always measured. With a deed outside the set, the stored peak is
  // returned as it is.
  if (!deed || POWER_DEEDS.has(deed.kind))
    races.peakPower = Math.max(races.peakPower, powerOf(player, tables));
  return races.peakPower;
}

function gemPoints({ tables }: World, deed?: Deed): number {
  if (deed?.kind !== 'boxDrawn') return 0;
  const rates = (tables.settingValue('TimeLimitedRank_GemPoint') ?? []) as { id: string; point: number }[];
  // Ten draws from a box rated at 5 points add 50; a box without a rate adds nothing.
  return deed.amount * (rates.find(({ id }) => id === deed.of)?.point ?? 0);
}

/**
 * Stage and power scores are computed afresh from the player's state, so repeating a call does no
 * harm. Other types add to the stored score, so each deed must be passed exactly once; a call
 * without a deed leaves their score unchanged.
 */
function scoreOf(record: RaceRecord, player: PlayerState, world: World, deed?: Deed): number {
  if (record.activityType === RaceType.stage) return player.character.global.max_level;
  // With a startPower of 5000 and a peak of 5600, the score is 600.
  if (record.activityType === RaceType.power) return notePower(player, world, deed) - record.startPower;
  return record.taskScore + gemPoints(world, deed);
}

/** Where the player stood when the race began. It is at least 1, so every entrant is on its board. */
function baselineOf({ activityType, startLevel, startPower }: RaceRecord): number {
  // Races that are neither stage nor power races begin with a startPower of 0, so their baseline
  // is 1.
  return (activityType === RaceType.stage ? startLevel : startPower) || 1;
}

/** Brings the player's score up to date. From the finish on it stands. */
export function measure(kind: EventKind<RaceRecord>, player: PlayerState, world: World, deed?: Deed): void {
  const record = kind.recordOf(player);
  // Without a record, or once the race isn't open, both the score and the entry stay as they were.
  if (!record || !kind.isOpen(player, world)) return;
  record.taskScore = scoreOf(record, player, world, deed);
  player.races.entries[record.rankKey] = { score: record.taskScore, baseline: baselineOf(record) };
}

function raceKind(name: (typeof NAMES)[number]): EventKind<RaceRecord> {
  // The kind needs a name because onDeed passes it to `measure`. That callback reads it only when
  // a deed arrives, after the assignment is done.
  const kind: EventKind<RaceRecord> = new EventKind<RaceRecord>(name, {
    begin(run, player, world) {
      const { rankKey, serverType, activityId, activityType } = raceOf(name, run);
      const textOf = (column: string) => `ActivityTemplate:${column}:${activityId}`;
      // Offers are restocked only for a race still running, and only in the shop whose type equals
      // the race's activity type.
      if (world.clock.now < run.finish) restock(player, world, ({ shopType }) => shopType === activityType);
      // For a power race, notePower is called without a deed to force a fresh measurement, so
      // power gained before the start doesn't count towards the score. No entry is added here;
      // `measure` does that.
      return {
        rankKey,
        serverType,
        // The race begins again if it was settled on a wrong date.
        isPicked: hasPaid(player, rankKey) ? world.clock.now : 0,
        taskList: {},
        taskScore: 0,
        taskCycle: 1,
        startPower: activityType === RaceType.power ? notePower(player, world) : 0,
        startLevel: player.character.global.max_level,
        element: { _id: activityId, name: textOf('name'), rankDetail: textOf('detailName') },
        data: { _id: personalGroupOf(activityId, world) },
      };
    },
    onDeed: (_, deed, call) => measure(kind, call.player, call, deed),
    end(record, player, world) {
      mailUnclaimed(player, world, settleAllTasks(record, world), { rankKey: record.rankKey });
      // No deadline follows the showcase's own calendar.
      if (player.calendar.showcaseSince) delete player.races.entries[record.rankKey];
    },
  });
  return kind;
}

export const raceKinds = NAMES.map(raceKind);

export const admitsToRaces = (player: PlayerState, world: World): boolean =>
  isUnlocked(NAMES[0], player, world);

/**
 * Both conditions must hold for the same race: a record of this activity type, and a run that is
 * open now.
 */
export const isRacing = (activityType: number, player: PlayerState, world: World): boolean =>
  raceKinds.some(
    (kind) => kind.recordOf(player)?.activityType === activityType && kind.isOpen(player, world),
  );
