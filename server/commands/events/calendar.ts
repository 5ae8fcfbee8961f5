/*
 * Keeps a player's timed events in step with the calendar and lists them for the client. On a new
 * day, `follow` takes each event kind that the families contribute and continues its record,
 * settles an outdated one or begins the next. `calendar.runs` remembers which run a record belongs
 * to, while `CustomActivity` holds the record itself, with an optional sign-in record beside it.
 * Deeds are passed on to events whose status is running.
 */
import { calendarContracts, type EventRecord, EventStatus } from '#main/net/contracts/calendar';
import type { World } from '#server/Call';
import { implement } from '#server/commands/command';
import { attempt, type EventKind, signKey } from '#server/events/eventKind';
import { currentRun, type Run } from '#server/events/schedule';
import { family } from '#server/family';
import { isAdvancedAccount } from '#server/player/advancedPlayer';
import type { PlayerState } from '#server/player/PlayerState';

const kindsOf = ({ families }: World): EventKind[] => families.all.flatMap(({ events = [] }) => events);

/**
 * `finish` is exclusive: at that very moment the event is already merely showing.
 */
const statusOf = ({ finish }: Pick<Run, 'finish'>, { clock }: World): number =>
  clock.now < finish ? EventStatus.running : EventStatus.showing;

function begin({ name, rules }: EventKind, run: Run, player: PlayerState, world: World): void {
  const { CustomActivity } = player.character.tasks;
  const { id, key, edition, start, finish, showTime } = run;
  // The type is the thousands part of the edition, so 12003 gives 12.
  const record: EventRecord = {
    typ: key,
    activityType: Math.floor(edition / 1000),
    activityId: edition,
    start,
    finish,
    showTime,
    status: statusOf(run, world),
  };
  // Both rules run before anything is stored, so one that throws leaves neither a run nor half a
  // record.
  const fields = rules.begin(run, player, world);
  const sign = rules.sign?.(run, player, world);
  player.calendar.runs[name] = { id, key };
  // The event's own fields are spread last and win over the common ones.
  CustomActivity[key] = { ...record, ...fields };
  if (sign) CustomActivity[signKey(key)] = { ...sign, parentActivity: key };
}

function end(kind: EventKind, record: EventRecord, player: PlayerState, world: World): void {
  const { CustomActivity } = player.character.tasks;
  // The log keeps the record, so what it still owed can be made good.
  attempt(`settle ${JSON.stringify(record)}`, kind.name, player, () =>
    kind.rules.end?.(record, player, world),
  );
  delete CustomActivity[record.typ];
  delete CustomActivity[signKey(record.typ)];
  // The run goes together with its record, since `follow` reads the run's id whenever a record
  // exists.
  delete player.calendar.runs[kind.name];
}

/** Brings a player's record of one event in line with the calendar. */
function follow(kind: EventKind, player: PlayerState, world: World): void {
  const run = currentRun(kind.name, player, world);
  const record = kind.recordOf(player);
  // Without a current run the id is undefined and matches nothing, so the record is ended below.
  // When a new run has replaced the old one, the old is ended and the new begun in the same call.
  if (record && player.calendar.runs[kind.name].id === run?.id) {
    record.status = statusOf(record, world);
    attempt('start the day', kind.name, player, () => kind.rules.newDay?.(record, player, world));
    return;
  }
  if (record) end(kind, record, player, world);
  if (run) attempt('begin', kind.name, player, () => begin(kind, run, player, world));
}

const commands = implement(calendarContracts, {
  task_getCustomActivity: ({ typ }, { player }) => {
    const entries = Object.entries(player.character.tasks.CustomActivity);
    // An empty `typ` selects everything; otherwise the event comes with its sign-in record.
    const wanted = entries.filter(([key]) => !typ || key === typ || key === signKey(typ));
    return { CustomActivity: Object.fromEntries(wanted) };
  },
});

export default family({
  commands,
  blank: { calendar: { runs: {}, showcaseSince: 0 }, character: { tasks: { CustomActivity: {} } } },
  begin(player, { developer, clock }) {
    if (developer && isAdvancedAccount(player.account)) player.calendar.showcaseSince = clock.today;
  },
  newDay(player, world) {
    for (const kind of kindsOf(world)) follow(kind, player, world);
  },
  onDeed(deed, call) {
    for (const kind of kindsOf(call)) {
      const record = kind.recordOf(call.player);
      if (record?.status === EventStatus.running) kind.rules.onDeed?.(record, deed, call);
    }
  },
});
