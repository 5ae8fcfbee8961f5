import { IDS_A_SERVER } from '#main/net/contracts/global';
import { Malformed } from '#main/net/shape';
import type { Reply, ServerListRecord } from '#main/player/records';
import { Announcements } from '#server/Announcements';
import type { Call, RealmCall, World } from '#server/Call';
import { Deadlines } from '#server/Deadlines';
import { advancedPlayer, isAdvancedAccount } from '#server/player/advancedPlayer';
import { newPlayer } from '#server/player/newPlayer';
import type { PlayerState } from '#server/player/PlayerState';
import { RealmRecords } from '#server/RealmRecords';
import { demand, Refusal, ReplyCode } from '#server/Refusal';
import { DamagedRecord } from '#server/store/DamagedRecord';
import { DiskFault, logFailure } from '#server/store/DiskFault';
import type { Store } from '#server/store/Store';
import { type Audience, Transaction } from '#server/Transaction';

/** Far more than one machine entertains. Names cost nothing, and each new player takes 14 KB of the disk. */
const MOST_PLAYERS = 10_000;

/** One game server of the server list. Holds its players and runs commands on their records. */
export class Realm implements Audience {
  /** Delivers pushes; a no-op until the WebSocket server attaches. */
  onPush: RealmCall['push'] = () => {};
  readonly online = new Set<string>();
  readonly announcements = new Announcements();

  private readonly records: RealmRecords;
  private readonly deadlines: Deadlines;

  constructor(
    readonly listing: ServerListRecord,
    private readonly world: World,
    store: Store,
  ) {
    this.records = new RealmRecords(store, world);
    const openedAt = Date.parse(listing.createTime) / 1000;
    this.deadlines = new Deadlines(world, openedAt, (work) => this.commit(({ call }) => work(call)));
  }

  /** Returns a copy of a player's record, or `undefined` if it is missing or damaged. */
  find(account: string): PlayerState | undefined {
    return this.begin().call.look(account);
  }

  /** Whether the account has a player here, or there is room for a new one. */
  admits(account: string): boolean {
    return this.records.directory.size < MOST_PLAYERS || this.begin().players.has(account);
  }

  /** Records a login, and creates the record of a new player. Throws if the record is damaged. */
  enter(account: string, platform: string): void {
    this.transact((transaction) => {
      const player = transaction.players.get(account) ?? this.register(transaction, account, platform);
      player.character.login = this.world.clock.now;
    });
    this.notify('loggedIn', account);
  }

  /**
   * Runs one command of a logged-in player and returns its reply once all changes are on disk.
   * @param checkReply throws a `Refusal` if the reply can't be delivered, which discards the changes
   */
  run(account: string, name: string, data: unknown, checkReply?: (reply: Reply) => void): Reply {
    const command = this.world.families.commands.get(name);
    if (!command || (command.developerOnly && !this.world.developer)) {
      return { r: ReplyCode.UnknownCommand, msg: `There is no command ${name}` };
    }
    try {
      return this.transact((transaction) => {
        const call = transaction.callOf(account);
        demand(call, ReplyCode.LoggedInElsewhere, 'Log in first');
        transaction.command = name;
        notePresence(call);
        const reply: Reply = call.ledger.complete({ r: ReplyCode.Good, ...command.run(data, call) });
        checkReply?.(reply);
        return reply;
      });
    } catch (error) {
      return failureReply(name, error);
    }
  }

  connect(account: string): void {
    this.online.add(account);
    this.notify('connected', account);
  }

  disconnect(account: string): void {
    this.online.delete(account);
    this.notify('disconnected', account);
  }

  /** Settles due deadlines, then runs `work` in one transaction. If it throws, nothing changes. */
  transact<T>(work: (transaction: Transaction) => T): T {
    return this.world.clock.hold(() => {
      this.deadlines.settleDue();
      return this.commit(work);
    });
  }

  /** Settles what is due while nobody plays, and the next portion of a long settlement. Called every second. */
  settleDeadlines(): void {
    this.world.clock.hold(() => {
      this.deadlines.goOn();
      this.deadlines.settleDue();
    });
  }

  private commit<T>(work: (transaction: Transaction) => T): T {
    const transaction = this.begin();
    const result = work(transaction);
    transaction.commit();
    return result;
  }

  private begin(): Transaction {
    return new Transaction(this.world, this.records, this);
  }

  private register({ players }: Transaction, account: string, platform: string): PlayerState {
    const newcomer = { id: this.listing.id * IDS_A_SERVER + players.nextId(), account, platform };
    const make = this.world.developer && isAdvancedAccount(account) ? advancedPlayer : newPlayer;
    return players.put(account, make(newcomer, this.world));
  }

  /** Each family gets its own transaction, so a failure in one doesn't roll back the others. */
  private notify(event: 'loggedIn' | 'connected' | 'disconnected', account: string): void {
    for (const { [event]: listener } of this.world.families.all) {
      if (!listener) continue;
      try {
        this.transact(({ call }) => {
          const own = call.as(account);
          if (own) listener(own);
        });
      } catch (error) {
        logFailure(`A listener to "${event}" failed`, error);
      }
    }
  }
}

/**
 * A page may stay open for weeks, so the first command of a day counts as a login, also after a day that the clock
 * had wrong.
 */
function notePresence({ player: { character }, clock }: Call): void {
  if (clock.dayOf(character.login) !== clock.today) character.login = clock.now;
}

function failureReply(command: string, error: unknown): Reply {
  if (error instanceof Refusal) return { r: error.code, msg: error.message };
  if (error instanceof Malformed) return { r: ReplyCode.Malformed, msg: error.message };
  logFailure(`Command ${command} failed`, error);
  const isTold = error instanceof DamagedRecord || error instanceof DiskFault;
  return { r: ReplyCode.Broken, msg: isTold ? error.message : 'The server could not do this' };
}
