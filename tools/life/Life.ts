/*
 * Plays one simulated account in a headless game, three sessions a day, and finds out whether the
 * client's record still matches the server's. A life begins from a seed or a saved state and moves
 * on through playDay or playTo, which both use playSession: the clock skips ahead, the player logs
 * in if need be and then acts until nothing is left to do. Server replies pass through onReply,
 * which enters them in the books, collects unexpected refusals and raises the gains by which the
 * player judges its taps. The collected faults are thrown after the player's next step.
 */
import { lastLevel } from '#bundles/excel/balance';
import { seed as seedGame } from '#engine/random';
import { FloatingDigitalSystem } from '#game/battle/effects/FloatingDigitalSystem';
import { GuideSwitch } from '#game/guide/GuideSwitch';
import { DAY, HOUR } from '#main/core/time/seconds';
import { MainTask } from '#main/net/contracts/tasks';
import { Heartbeat } from '#main/net/http/Heartbeat';
import { LogicFormula } from '#main/player/formulas/LogicFormula';
import { Item } from '#main/player/items/Item';
import type { Reply } from '#main/player/records';
import { SPlayer } from '#main/player/SPlayer';
import { countOf } from '#server/player/items';
import type { PlayerState } from '#server/player/PlayerState';
import { ReplyCode } from '#server/Refusal';
import type { ServerClock } from '#server/ServerClock';
import { compareWithLogin } from '#tests/player/afterLogin';
import { AutoPlayer } from '../battle/AutoPlayer';
import { HeadlessGame } from '../battle/HeadlessGame';
import type { SavedGame } from '../battle/SavedGame';
import { firstWins } from './attempts';
import { Books } from './Books';
import type { DayRow } from './DayRow';
import { Diary } from './Diary';
import { Faults } from './Faults';
import { armWall } from './habits/armWall';
import { fight } from './habits/fight';
import { followBadges } from './habits/followBadges';
import { followGuide } from './habits/followGuide';
import { followTask } from './habits/followTask';
import { getStamina } from './habits/getStamina';
import { improveGear } from './habits/improveGear';
import { investDiamonds } from './habits/investDiamonds';
import { joinGuild } from './habits/joinGuild';
import { leaveScreens } from './habits/leaveScreens';
import { lookAround } from './habits/lookAround';
import { openBoxes } from './habits/openBoxes';
import { playModes } from './habits/playModes';
import { pressUseful } from './habits/pressUseful';
import { setGems } from './habits/setGems';
import { shop } from './habits/shop';
import { spendCards } from './habits/spendCards';
import { spendStamina } from './habits/spendStamina';
import { spendTokens } from './habits/spendTokens';
import { unpack } from './habits/unpack';
import { wearSigns } from './habits/wearSigns';
import { isAskedFor } from './mainTask';
import { describe } from './Person';
import { Player } from './Player';

/** The hours at which the player opens the game. */
const SESSIONS = [8, 12.5, 20];

/** Every so many nights the player leaves the game open, instead of logging in the next morning. */
const OPEN_NIGHTS = 3;

/** The most pressing first. */
const habits = [
  fight,
  followGuide,
  openBoxes,
  unpack,
  improveGear,
  setGems,
  wearSigns,
  armWall,
  investDiamonds,
  shop,
  spendTokens,
  pressUseful,
  playModes,
  joinGuild,
  followBadges,
  lookAround,
  followTask,
  getStamina,
  spendStamina,
  leaveScreens,
];

/** What is left to the server: whether runes suffice for the wall, an ad gives coins, or a sign-in still runs. */
const USUAL_REFUSALS: Readonly<Record<string, number>> = {
  wall_upgradeBreak: ReplyCode.NotEnough,
  global_getAdStageCoin: 1,
  task_getNewPlayerSignIn: ReplyCode.Locked,
};

/**
 * Reachable nodes are listed from back to front, so the last 20 are the frontmost ones.
 */
const REPORTED_NODES = 20;

/** A life at the end of a day. */
export interface SavedLife extends SavedGame {
  /**
   * A life that goes on uses this name instead of one made from the seed, so it may continue under
   * another seed.
   */
  account: string;
  /** The start of the life's first day. */
  firstDay: number;
}

export interface Plan {
  /** Decides all chances. */
  seed: number;
  /** Also buys what is offered for gift cards. */
  spendsCards?: boolean;
  /** The life to go on with. */
  saved?: SavedLife;
}

/** One account, from its first login on, day after day. */
export class Life {
  readonly diary: Diary;
  readonly books = new Books();
  private readonly seed: number;
  private readonly player: Player;
  /** Since the first login; a life that goes on from a file begins with another. */
  private isOpen = false;
  /**
   * Does nothing until playTo sets it. It receives the player's current record, so a listener that
   * wants to keep that state has to copy it.
   */
  private onBattle: (account: PlayerState) => void = () => {};

  static async begin(plan: Plan): Promise<Life> {
    const { seed, saved } = plan;
    // Comes before the game opens, so that errors logged during the opening are collected too.
    const faults = new Faults();
    const game = await HeadlessGame.open(saved);
    Object.assign(GuideSwitch, { guidesEnabled: true, guideAutoCloseSec: 0 });
    Object.assign(game.world, { developer: false, chance: dice(seed) });
    seedGame(seed);
    return new Life(plan, game, faults);
  }

  private constructor(
    { seed, spendsCards, saved }: Plan,
    private readonly game: HeadlessGame,
    private readonly faults: Faults,
  ) {
    this.seed = seed;
    // The clock moves to the next 8:00 before the diary is made, because a new diary takes its
    // first day and the start of its session from the clock. A life saved at 21:00 goes on 11
    // hours later, on the next day.
    game.clock.advance(until(game.world.clock, SESSIONS[0]));
    this.diary = new Diary(game.world.clock, saved?.firstDay);
    // In each step the first habit that finds an occasion wins, so spending cards goes before
    // everything else, even a fight.
    this.player = new Player([game, saved?.account ?? `life${seed}`], this.diary, [
      ...(spendsCards ? [spendCards] : []),
      ...habits,
    ]);
    const refreshes = () => isAskedFor(MainTask.cardRefreshes);
    this.player.autoPlayer = new AutoPlayer({ cards: true, wallSkills: true, refreshes });
    // The numbers over the monsters can be switched off, and cost time.
    FloatingDigitalSystem.Inst.showWord = false;
    game.line.onReply = (command, reply) => this.onReply(command, reply);
  }

  set onTap(listener: (what: string) => void) {
    const { clock } = this.game.world;
    // toISOString prints UTC, so the server's time zone is added first. The slice drops the year
    // and the milliseconds, which leaves month, day and time.
    const time = () => new Date((clock.now + clock.timeZone * HOUR) * 1000).toISOString().slice(5, 19);
    this.player.onTap = (what) => listener(`${time()} level ${SPlayer.Inst.hGlobal.max_level}: ${what}`);
  }

  /** The last level is passed. */
  get isComplete(): boolean {
    // Before the first login there is no hGlobal, and comparing undefined gives false, so the life
    // counts as incomplete.
    return SPlayer.Inst.hGlobal?.max_level >= lastLevel;
  }

  /** Plays until a campaign level is passed. Returns the account as it stood at the start of each level. */
  async playTo(level: number): Promise<PlayerState[]> {
    const accounts: PlayerState[] = [];
    this.onBattle = (account) => {
      // The index is the highest level passed when a battle starts: entry 4 is the account before
      // its first battle with level 4 passed. Later battles at the same level don't replace it,
      // and the copy keeps it from changing with the record. Levels passed before this call leave
      // holes in the array.
      accounts[account.character.global.max_level] ??= structuredClone(account);
    };
    const isThere = () => SPlayer.Inst.hGlobal?.max_level >= level;
    // Sessions follow each other at 8:00, 12:30 and 20:00, then at 8:00 again. The last one stops
    // right after the step that passes the level, and if the level is already passed, none is
    // played.
    for (let i = 0; !isThere(); i++) await this.playSession(SESSIONS[i % SESSIONS.length], isThere);
    return accounts;
  }

  /** Plays the sessions of the next day. */
  async playDay(): Promise<DayRow> {
    const { diary } = this;
    // The diary counts over the whole life, so these starting values are subtracted at the end to
    // get the day's share.
    const { battles, minutes } = diary;
    try {
      for (const hour of SESSIONS) await this.playSession(hour);
      await this.compareRecord();
    } catch (error) {
      throw new Error(this.report(error));
    }
    const { record } = this.player;
    this.books.balance(record.character.items);
    return {
      day: diary.day,
      level: SPlayer.Inst.hGlobal.max_level,
      power: LogicFormula.calculateTotalCE(),
      stamina: countOf(record, Item.stamina),
      battles: diary.battles - battles,
      minutes: Math.round(diary.minutes - minutes),
      firstWins: firstWins(diary.attempts),
    };
  }

  /** Call between two days. */
  save(): SavedLife {
    return { ...this.game.save(), account: this.player.account, firstDay: this.diary.firstDay };
  }

  private async playSession(hour: number, hasEnough?: () => boolean): Promise<void> {
    const { game, player, diary } = this;
    player.hide(until(game.world.clock, hour));
    diary.beginSession();
    // The day is read after the clock has moved, so it is the new morning's. On days 3, 6 and 9
    // the first session goes on without a login, provided that this object has logged in before;
    // the sessions at 12:30 and 20:00 log in regardless.
    const hasStayedOpen = this.isOpen && hour === SESSIONS[0] && diary.day % OPEN_NIGHTS === 0;
    if (!hasStayedOpen) {
      player.logIn();
      Heartbeat.Inst.init();
      this.isOpen = true;
    }
    await player.eventually(() => player.reachable.length > 0);
    // Checking after each step makes a fault stop the life close to the tap that caused it, while
    // the list of last taps still shows it.
    await player.play(() => this.faults.check(), hasEnough);
    diary.endSession();
  }

  private onReply(command: string, { r, msg, items }: Reply): void {
    // A command without an entry yields undefined here, so its every refusal is a fault. A listed
    // command is excused for its one code only.
    if (r !== ReplyCode.Good && r !== USUAL_REFUSALS[command])
      this.faults.add(`The server refused ${command}: ${r} ${msg}`);
    // The number is kept before the reply is entered, so that the comparison below tells whether
    // this reply added anything to the books.
    const { entries } = this.books;
    this.books.enter(command, items);
    if (command === 'pve_game_start' && r === ReplyCode.Good) this.onBattle(this.player.record);
    // Heartbeats don't count, because stamina that regenerates by itself would make a useless tap
    // look like a success.
    if (command !== 'global_heartbeat' && this.books.entries > entries) this.player.gains++;
  }

  /** Stamina that has regenerated arrives with the next heartbeat. */
  private async compareRecord(): Promise<void> {
    const { player } = this;
    const beats = () => player.line.sent('global_heartbeat').length;
    // Only a heartbeat sent from now on will do, since an earlier one may lack the latest stamina
    // and the comparison would then report a false difference.
    const before = beats();
    await player.eventually(() => beats() > before, 120);
    // The beat is counted when it is sent; its reply needs another moment to reach the record.
    await player.wait(0.1);
    const read = async <R>(cmd: string, data = {}) =>
      this.game.realm.run(this.player.account, cmd, data) as R;
    for (const { held, fresh } of await compareWithLogin(read)) {
      const difference = firstDifference(held, fresh);
      if (difference) throw new Error(`After a fresh login the record differs: ${difference}`);
    }
  }

  private report(error: unknown): string {
    // The stack holds the message as well; a thrown value that isn't an Error is printed as it is.
    const reason = error instanceof Error ? error.stack : error;
    const lines = (title: string, items: readonly string[]) => [title, ...items].join('\n  ');
    return [
      `Day ${this.diary.day}, seed ${this.seed}: ${reason}`,
      lines('The last taps:', this.player.taps),
      lines('Within reach:', this.player.reachable.slice(-REPORTED_NODES).map(describe)),
    ].join('\n');
  }
}

/** Returns the seconds until the clock next shows this hour. */
function until(clock: ServerClock, hour: number): number {
  // A negative wait means that the hour has passed today, so the next day's is meant: at 21:00,
  // hour 8 gives -13 hours, plus 24 is 11. At exactly the hour the wait is 0.
  const wait = clock.today + hour * HOUR - clock.now;
  return wait < 0 ? wait + DAY : wait;
}

/** The server's dice, which don't follow the client's. */
function dice(seed: number): (count: number) => number {
  let state = seed;
  return (count) => {
    // A linear congruential step. Math.imul keeps the low 32 bits of the product and >>> 0 makes
    // the sum unsigned, so the division gives a share from 0 to just below 1 and the result stays
    // below count. From state 0 the next state is 1013904223, a share of about 0.236, so a count
    // of 10 yields 2.
    state = (Math.imul(state, 1664525) + 1013904223) >>> 0;
    return Math.floor((state / 2 ** 32) * count);
  };
}

/**
 * Goes depth first and stops at the first mismatch, with the keys on the way as its path: { a: {
 * b: 1 } } against { a: { b: 2 } } gives "/a/b is 1, not 2".
 */
function firstDifference(held: unknown, fresh: unknown, path = ''): string | undefined {
  if (Object.is(held, fresh)) return undefined;
  if (!isRecord(held) || !isRecord(fresh))
    return `${path} is ${JSON.stringify(held)}, not ${JSON.stringify(fresh)}`;
  // Keys of both sides are visited, so an entry that only one of them has is found too, unless its
  // value is undefined.
  for (const key of new Set([...Object.keys(held), ...Object.keys(fresh)])) {
    const difference = firstDifference(held[key], fresh[key], `${path}/${key}`);
    if (difference) return difference;
  }
  return undefined;
}

/**
 * Arrays count as well and are compared by index. The first test keeps out null, whose typeof is
 * also 'object'.
 */
const isRecord = (value: unknown): value is Record<string, unknown> => !!value && typeof value === 'object';
