/*
 * Shows the standings of races between players, robots and servers, pays rank and task prizes, and
 * closes each race when its display days end. A player's entries feed two boards for each race,
 * one for the score and one for the baseline. Rank prizes can be claimed from the finish on;
 * closing mails the remaining ones, deletes the entries and drops both boards. Claim and closing
 * take the same mark on the player, so neither pays what the other has paid.
 */
import { DAY } from '#main/core/time/seconds';
import { EVENT_OVER, type RaceRecord } from '#main/net/contracts/calendar';
import { type RacerRecord, RaceScope, RaceType, raceContracts } from '#main/net/contracts/races';
import { ShopType } from '#main/net/contracts/shop';
import type { Call, RealmCall } from '#server/Call';
import { implement } from '#server/commands/command';
import type { EventKind } from '#server/events/eventKind';
import { type EventName, latestRun, nextRun, schedule } from '#server/events/schedule';
import { type Deadline, family, type SettlementStep } from '#server/family';
import { takeBoardPrize } from '#server/player/boardPrizes';
import { claimOnce } from '#server/player/guards';
import { grant } from '#server/player/items';
import { sendMail } from '#server/player/mail';
import { robotAt } from '#server/player/robots';
import { demand, ReplyCode } from '#server/Refusal';
import { admitsToRaces, isRacing, measure, notePower, raceKinds, raceOf } from '#server/races/raceKinds';
import type { Race } from '#server/races/rivals';
import { dueTasks, settleTask } from '#server/races/rushTasks';
import { baselineBoard, fieldOf, prizesOf, type Racer, rankIn, serversOf } from '#server/races/standings';
import type { ShopRule } from '#server/shop/offers';

const LISTED = 50;

declare module '#server/player/social' {
  interface Card {
    PlayerTitle?: number;
  }
}

function kindWith(call: Call, field: 'typ' | 'rankKey', key: string): EventKind<RaceRecord> {
  // Searches the player's own records, so a race for which this player holds no record is reported
  // as over.
  const kind = raceKinds.find((each) => each.recordOf(call.player)?.[field] === key);
  demand(kind, EVENT_OVER, 'The race is over');
  return kind;
}

/**
 * Returns a list so that `flatMap` can drop an account without a card. The ranks around it stay as
 * they are: if the third has no card, the rows go from rank 2 to rank 4.
 */
function rowOf(racer: Racer, rank: number, call: Call): RacerRecord[] {
  const { sid, score } = racer;
  if ('robot' in racer) {
    const { skin: _skin, ...robot } = robotAt(call, racer.robot, racer.level);
    return [{ ...robot, sid, rank, score }];
  }
  const card = call.card(racer.account);
  if (!card) return [];
  return [
    { ...card, global: { frame: card.frame, PlayerTitle: card.PlayerTitle }, isPlayer: true, rank, score },
  ];
}

const commands = implement(raceContracts, {
  global_getTimeLimitRank: ({ rankKey }, call) => {
    const { player } = call;
    const kind = kindWith(call, 'rankKey', rankKey);
    const record = kind.held(call, kind.recordOf(player)?.typ);
    // Has to run before the entry is read, so that the field is built with the newest measurement.
    measure(kind, player, call);
    const entry = player.races.entries[rankKey];
    const field = fieldOf(record, call, entry && { ...entry, account: player.account });
    const isLocal = record.serverType === RaceScope.local;
    const servers = serversOf(field);
    // A server that isn't among the standings is shown with rank 0 and score 0.
    const { rank = 0, score = 0 } = servers.find(({ id }) => id === call.server) ?? {};
    // The player's rank comes from the whole field, while just the first `LISTED` racers are sent.
    // Someone in place 70 gets rank 70 but no row. A local race reports the power at its start, if
    // that isn't 0, and otherwise the peak.
    return {
      rank: rankIn(field, player.account),
      score: record.taskScore,
      ranks: field.slice(0, LISTED).flatMap((racer, index) => rowOf(racer, index + 1, call)),
      servers: isLocal ? undefined : { rank, score, ranks: servers },
      maxHistoryAtk: (isLocal && record.startPower) || player.races.peakPower,
      maxHistoryLevel: player.character.global.max_level,
    };
  },

  task_pickTimeLimitRankReward: ({ typ }, call) => {
    const { player, clock } = call;
    const record = kindWith(call, 'typ', typ).held(call, typ);
    demand(clock.now >= record.finish, ReplyCode.TooSoon, 'The race is still running');
    const field = fieldOf(record, call);
    const rank = rankIn(field, player.account);
    const prizes = prizesOf(record, rank, serversOf(field), call);
    // A server's prize is for those who raced for it.
    demand(rank > 0 && prizes.length > 0, ReplyCode.NotPossible, 'You are not ranked');
    claimOnce(record, 'isPicked', clock.now);
    // `closeRace` takes the same mark, so a prize claimed here isn't mailed later.
    demand(takeBoardPrize(player, record.rankKey), ReplyCode.UsedUp, 'This race has paid its prize before');
    grant(call, prizes);
  },

  task_pickGemRankTaskReward: ({ typ, taskCycle, taskId }, call) => {
    const record = kindWith(call, 'typ', typ).running(call, typ);
    const task = dueTasks(record, call).find(({ _id }) => String(_id) === taskId);
    // The cycle must match as well as the id, so a late request from an earlier cycle can't claim
    // the task of the same id in the present one.
    demand(task && taskCycle === record.taskCycle, ReplyCode.NotPossible, `Task ${taskId} is not due`);
    grant(call, settleTask(record, task, call));
    return { taskCycle: record.taskCycle };
  },
});

/** Mails the prizes that weren't claimed and removes all entries, and then the race's boards. */
function closeRace(race: Race, call: RealmCall): SettlementStep[] {
  const { rankKey } = race;
  // Field, servers and ranks are worked out before the steps run, because the steps delete the
  // entries and drop the boards that the standings come from.
  const field = fieldOf(race, call);
  const servers = serversOf(field);
  // The baseline board serves as the list of entrants, since `scores` reports a baseline for each
  // entry.
  const entrants = call.board(baselineBoard(rankKey));
  // Robots get no key here but still take up places. In a field of robot, player, robot, player,
  // the two players have ranks 2 and 4.
  const ranks = new Map(field.flatMap((racer, i) => ('account' in racer ? [[racer.account, i + 1]] : [])));
  const dismissals = entrants.top(entrants.size).map(({ member }): SettlementStep => {
    return (step) => {
      const player = step.other(member);
      // A player whose entry is already gone is skipped, so running the step again mails nothing
      // twice.
      if (!player?.races.entries[rankKey]) return;
      // The entry goes before the prize is considered, so it is also removed for players who are
      // unranked or already paid.
      delete player.races.entries[rankKey];
      const rank = ranks.get(member);
      if (!rank || !takeBoardPrize(player, rankKey)) return;
      const items = prizesOf(race, rank, servers, step);
      sendMail(player, step, 'TimeLimitedRankTypeMail', { rankKey, rank, items });
    };
  });
  return [...dismissals, (step) => step.dropBoard(rankKey), (step) => step.dropBoard(baselineBoard(rankKey))];
}

/** The end of a race's display days. */
function lastCall(name: EventName): Deadline {
  const { days, shownDays = 0 } = schedule[name];
  const length = (days + shownDays) * DAY;
  return {
    next: (after, world) => nextRun(name, world, after - length).showTime,
    settle: (at, call) => closeRace(raceOf(name, latestRun(name, call, at - length)), call),
  };
}

const giftShop: ShopRule = { isOpen: ({ shopType }, call) => isRacing(shopType, call.player, call) };

export default family({
  commands,
  events: raceKinds,
  blank: { races: { peakPower: 0, entries: {} } },
  card: ({ character }) => ({ PlayerTitle: character.global.PlayerTitle }),
  // Reports two boards for each entry. An entry without a baseline counts as 1, so that its player
  // still appears on the board from which `closeRace` takes the entrants.
  scores: ({ races }) =>
    Object.fromEntries(
      Object.entries(races.entries).flatMap(([key, { score, baseline = 1 }]) => [
        [key, score],
        [baselineBoard(key), baseline],
      ]),
    ),
  deadlines: Object.fromEntries(raceKinds.map(({ name }) => [`${name}Prizes`, lastCall(name)])),
  // The peak is kept between races too, so taking gear off before one gains nothing.
  onDeed(deed, call) {
    if (admitsToRaces(call.player, call)) notePower(call.player, call, deed);
  },
  shops: {
    ...Object.fromEntries(Object.values(RaceType).map((type) => [type, giftShop])),
    [ShopType.RankBoosts]: {
      // This shop serves several races, so each offer's table row names the race that must be
      // running. The gift shops above use their own shop type for that.
      isOpen: ({ _id }, call) =>
        isRacing(call.tables.number('TimeLimitedRankPayShop', _id, 'activityType'), call.player, call),
      renews: () => 'daily',
    },
  },
});
