import { WEEK } from '#main/core/time/seconds';
import { DECK_REFUSED, type MorvRecord, morvContracts } from '#main/net/contracts/morv';
import type { RealmCall } from '#server/Call';
import { type Call, implement } from '#server/commands/command';
import { family, type SettlementStep } from '#server/family';
import { deckFault } from '#server/morv/deckFault';
import {
  boardOf,
  deckSize,
  mailDueRewards,
  recordIn,
  startSeason,
  TIERS,
  takeDueRewards,
  typeOf,
} from '#server/morv/seasons';
import { mailPrizes } from '#server/player/boardPrizes';
import { demandLevel } from '#server/player/guards';
import { grant } from '#server/player/items';
import { closeTicket, demandTime, heldTicket, openTicket, possibleProgress } from '#server/player/tickets';
import { demand, ReplyCode } from '#server/Refusal';
import { numberOf } from '#server/StaticTables';

const LAST_LEVEL = 999;
/** The least battle time from one boss's arrival to the next one's. */
const SECONDS_A_LEVEL = 0.3;
/** The highest boss level that counts. Players beat 29 at level 5, 53 at 29 and 88 at 69. */
const mostBosses = (maxLevel: number): number => 2 * maxLevel + 40;
/** How long after a season's end its ranking waits for battles that are still running. */
const GRACE = 3600;

/** Returns the record of this week's season, which the client must name. */
function entered(call: Call, uid: string): MorvRecord {
  const { player, tables, clock } = call;
  demandLevel(call, tables.setting('LimitRanking_Open', 5));
  const record = recordIn(player, clock.week);
  demand(record?.uid === uid, ReplyCode.NotPossible, 'This season is over');
  return record;
}

function demandDeck(call: Call, deck: readonly string[], { rankType }: MorvRecord): void {
  const fault = deckFault(deck, deckSize(call, rankType), call.player, call.tables);
  demand(!fault, DECK_REFUSED, fault ?? '');
}

function saveDeck(call: Call, uid: string, deck: string[]): void {
  const record = entered(call, uid);
  demandDeck(call, deck, record);
  record.cardList = deck;
}

function start(call: Call, uid: string): void {
  const record = entered(call, uid);
  demand(record.cardList.length > 0, DECK_REFUSED, 'The deck is empty');
  demandDeck(call, record.cardList, record);
  openTicket(call, 'morv', { season: call.clock.week });
}

/** Returns the health of a season's bosses up to a level. */
function healthUpTo(call: Call, season: number, level: number): number {
  const { tables } = call;
  const boss = String(tables.row('LimitRankingType', typeOf(call, season))?.monster);
  const growth = tables.number('LimitRankingMonster', boss, 'hpValue');
  let total = 0;
  for (let n = 1; n <= level; n++) total += tables.number('LimitRankingMonster', boss, 'hp') * growth ** n;
  return Math.ceil(total);
}

/** Keeps the best result, for the season in which the battle began. */
function note(call: Call, uid: string, reported: number, health: number): MorvRecord {
  const { player, clock } = call;
  const ticket = heldTicket(call, 'morv');
  const { season } = ticket;
  const record = recordIn(player, season);
  demand(record?.uid === uid, ReplyCode.NotPossible, 'This season is over');
  demand(reported <= LAST_LEVEL, ReplyCode.NotPossible, 'There is no such level');
  demandTime(call, ticket, reported * SECONDS_A_LEVEL);
  const beaten = possibleProgress(call, reported, mostBosses);
  record.maxLevel = record.maxLevelRecord = Math.max(record.maxLevel, beaten);
  record.maxHp = record.maxHpRecord = Math.max(
    record.maxHp,
    Math.min(health, healthUpTo(call, season, beaten)),
  );

  if (clock.now < season + WEEK + GRACE) {
    const kept = player.morvScores.filter((each) => each.season !== season && each.season >= season - WEEK);
    player.morvScores = [...kept, { season, tier: record.rankType, score: record.maxHp }];
  }
  return record;
}

function settle(call: Call, uid: string, beaten: number, health: number): void {
  const record = note(call, uid, beaten, health);
  const { season } = closeTicket(call, 'morv');
  if (season !== call.clock.week) mailDueRewards(call.player, call, record);
}

export const morvCommands = implement(morvContracts, {
  task_limitRankWrite: ({ uid, limitData: { cardList, maxLevel, maxHp = 0, over } }, call) => {
    if (cardList) {
      saveDeck(call, uid, cardList);
      return { uid };
    }
    demand(maxLevel !== undefined, ReplyCode.NotPossible, 'There is nothing to write');
    if (over) settle(call, uid, maxLevel, maxHp);
    else if (maxLevel === 0) start(call, uid);
    // The boss that has just arrived doesn't count yet.
    else note(call, uid, maxLevel - 1, maxHp);
    return { uid };
  },

  task_limitRankPickReward: (_, call) => {
    const record = recordIn(call.player, call.clock.week);
    const rewards = record ? takeDueRewards(call, record) : [];
    demand(rewards.length > 0, ReplyCode.Locked, 'There is no reward to pick');
    grant(call, rewards);
  },

  task_getLimitRank: (_, { player }) => ({ LimitRankingList: player.character.tasks.LimitRankingType }),
});

/** Mails everybody on a season's boards the prize of their place. */
function awardRanks(call: RealmCall, season: number): SettlementStep[] {
  const prizes = call.tables
    .rows('LimitRankingSingleReward')
    .filter(({ rankingType }) => [0, typeOf(call, season)].includes(numberOf(rankingType)));
  return TIERS.flatMap((tier) =>
    mailPrizes(call, boardOf(season, tier), prizes, 'MORV_RANK_MAIL', `morv:${season}`),
  );
}

declare module '#server/player/tickets' {
  interface BattleTerms {
    morv: { season: number };
  }
}

declare module '#server/player/PlayerState' {
  interface PlayerState {
    /** The ranked results of the last seasons fought. They outlast the seasons' records. */
    morvScores: { season: number; tier: number; score: number }[];
  }
}

export default family({
  commands: morvCommands,
  blank: { morvScores: [], character: { tasks: { LimitRankingType: {} } } },
  seasons: { morv: { current: ({ clock }) => clock.week, start: startSeason } },
  /** Only on the boards that are shown, since the others are gone. */
  scores: ({ morvScores }, { clock }) =>
    Object.fromEntries(
      morvScores
        .filter(({ season }) => season === clock.week || season === clock.week - WEEK)
        .map(({ season, tier, score }) => [boardOf(season, tier), score]),
    ),
  deadlines: {
    morvRanking: {
      next: (after, { clock }) => clock.weekOf(after - GRACE) + WEEK + GRACE,
      settle(at, call) {
        const season = at - GRACE - WEEK;
        // This season's boards are still shown, so those before them go.
        const removals = TIERS.map(
          (tier): SettlementStep =>
            (step) =>
              step.dropBoard(boardOf(season - WEEK, tier)),
        );
        return [...awardRanks(call, season), ...removals];
      },
    },
  },
});
