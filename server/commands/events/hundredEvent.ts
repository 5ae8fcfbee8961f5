/*
 * Runs a timed event with stages that a player reaches by `max_level`, each paying its reward one
 * time. Login, a passed level and both commands go through the same step, which creates the
 * player's record when it is missing and adds the stages reached since. Picking pays all waiting
 * stages together. The new-day hook mails whatever is still waiting after the end.
 */
import { Caption, captionKey } from '#main/lang/codeTexts/Caption';
import { EVENT_OVER } from '#main/net/contracts/calendar';
import { ENDLESS, type HundredEventRecord, hundredEventContracts } from '#main/net/contracts/smallEvents';
import type { World } from '#server/Call';
import { implement } from '#server/commands/command';
import { eventDay, mailUnclaimed } from '#server/events/eventKind';
import { family } from '#server/family';
import { grant } from '#server/player/items';
import type { PlayerState } from '#server/player/PlayerState';
import { demand, ReplyCode } from '#server/Refusal';
import type { Stack } from '#server/StaticTables';

const lengthOf = ({ tables }: World): number => tables.setting('hundredevent_time', 432_000);

/**
 * The length setting is read at each check, so a length of `ENDLESS` keeps an event open even if
 * its stored `endTime` has passed.
 */
const hasEnded = ({ endTime }: HundredEventRecord, world: World): boolean =>
  endTime < world.clock.now && lengthOf(world) !== ENDLESS;

/** Begins the event at its level, and lists the stages that are reached while it runs. */
function follow({ character: { global, tasks } }: PlayerState, world: World): HundredEventRecord | undefined {
  const { tables, clock } = world;
  if (global.max_level < tables.setting('hundredevent_open', 1)) return undefined;
  // The end is fixed when the record is created and stays as it is on later calls. `Math.max`
  // keeps a negative length from putting it in the past.
  tasks.hundredevent ??= { endTime: clock.now + Math.max(0, lengthOf(world)) };
  const record = tasks.hundredevent;
  record.list ??= {};
  // Levels gained after the end add no stage, but the stages already listed stay in the record for
  // the mail.
  if (hasEnded(record, world)) return record;
  for (const { _id } of tables.rows('HundredEventRewards')) {
    if (Number(_id) <= global.max_level) record.list[_id] ??= { isPicked: false };
  }
  return record;
}

/**
 * Marks the waiting stages as picked and returns their rewards, so a second call returns an empty
 * list. The caller has to hand over the result, or the rewards are lost.
 */
function takeDue({ list = {} }: HundredEventRecord, { tables }: World): Stack[] {
  const due = Object.entries(list).filter(([, stage]) => !stage.isPicked);
  for (const [, stage] of due) stage.isPicked = true;
  return due.flatMap(([id]) => tables.stacks(tables.row('HundredEventRewards', id), 'rewards'));
}

const commands = implement(hundredEventContracts, {
  task_getHundredevent: (_, call) => ({ hundredevent: follow(call.player, call) }),

  task_pickHundredevent: (_, call) => {
    const record = follow(call.player, call);
    demand(record, ReplyCode.Locked, 'The event has not begun');
    demand(!hasEnded(record, call), EVENT_OVER, 'The event is over');
    const rewards = takeDue(record, call);
    demand(rewards.length > 0, ReplyCode.UsedUp, 'No stage is waiting');
    grant(call, rewards);
    return { hundredevent: record };
  },
});

export default family({
  commands,
  loggedIn: (call) => void follow(call.player, call),
  onDeed({ kind }, call) {
    if (kind === 'levelPassed') follow(call.player, call);
  },
  newDay: eventDay('hundredEvent', (player, world) => {
    const record = player.character.tasks.hundredevent;
    // The end has to be tested first, because `takeDue` marks stages as picked as soon as it is
    // called.
    if (record && hasEnded(record, world))
      mailUnclaimed(player, world, takeDue(record, world), {
        event: captionKey(Caption.serverLaunchChallenge),
      });
  }),
});
