/*
 * Gives a command one batch of drafts and a `call` through which it reaches players, shared
 * records, indexes and messages. A player's own call adds their record, a ledger and `did`, which
 * passes deeds to the families' listeners within the same transaction. Nothing is written until
 * `commit`, which checks the ledgers and then hands the batch to the realm's records. A
 * transaction dropped before that leaves the store as it was.
 */
import { type Announcements, Announcer } from '#server/Announcements';
import type { Call, RealmCall, World } from '#server/Call';
import type { Deed } from '#server/deeds/Deed';
import { isCount, Ledger } from '#server/player/Ledger';
import type { PlayerState } from '#server/player/PlayerState';
import type { RealmRecords } from '#server/RealmRecords';
import type { Batch } from '#server/store/Batch';
import { unlessDamaged } from '#server/store/DamagedRecord';
import type { Drafts } from '#server/store/Drafts';

/** The channels through which a realm reaches its players. */
export interface Audience {
  readonly online: ReadonlySet<string>;
  readonly announcements: Announcements;
  readonly onPush: RealmCall['push'];
}

/** The drafts of one command, login or settlement, and the messages to send once they are saved. */
export class Transaction {
  readonly players: Drafts<PlayerState>;
  readonly call: RealmCall;
  /** The running command, recorded in its deeds. */
  command = '';
  private readonly batch: Batch;
  /**
   * Keyed by the record object, so repeated calls for the same draft share one ledger.
   */
  private readonly ledgers = new Map<PlayerState, Ledger>();

  constructor(
    world: World,
    private readonly records: RealmRecords,
    audience: Audience,
  ) {
    const { directory, boards } = records;
    const afterCommit = (effect: () => void) => this.batch.afterCommit(effect);
    this.batch = records.newBatch();
    this.players = this.batch.of(records.players);
    this.call = {
      ...world,
      // Other players see a damaged record as a missing player.
      other: (account) => unlessDamaged(() => this.callOf(account))?.player,
      look: (account) => unlessDamaged(() => this.players.look(account)),
      as: (account) => unlessDamaged(() => this.callOf(account)),
      shared: (collection) => this.batch.of(collection),
      // The directory is redrafted from changed players only during `RealmRecords.commit`, so
      // cards and tallies don't yet reflect what the running command has changed.
      card: (account) => directory.card(account),
      shuffledCards: () => directory.shuffled(world.chance),
      accountOf: (id) => directory.accountOf(id),
      board: (name, of = records.players) => boards.get(of.name, name),
      dropBoard: (name) => boards.drop(this.batch, records.players.name, name),
      tally: (name) => directory.tally(name),
      isCounted: (...place) => directory.isCounted(...place),
      online: audience.online,
      // Reads `onPush` when the message goes out, so a handler attached in the meantime is used.
      push: (...message) => afterCommit(() => audience.onPush(...message)),
      announcements: new Announcer(audience.announcements, afterCommit),
      afterCommit,
    };
  }

  /** Drafts a player's record and returns their call. Throws if the record is damaged. */
  callOf(account: string): Call | undefined {
    const player = this.players.get(account);
    return player && this.callFor(player);
  }

  callFor(player: PlayerState): Call {
    const ledger = this.ledgers.get(player) ?? new Ledger(player);
    this.ledgers.set(player, ledger);
    const call: Call = {
      ...this.call,
      player,
      ledger,
      // `did(kind)` alone counts as an amount of 1. `command` is read when the deed happens, so it
      // may be set after the call is made, as `Realm.run` does.
      did: (kind, ...[amount = 1, of = '']) =>
        emit({ kind, amount, of: String(of), command: this.command }, call),
    };
    return call;
  }

  commit(): void {
    // Comes before the write, so a `check` that throws leaves every draft unsaved.
    for (const ledger of this.ledgers.values()) ledger.check(this.call.tables);
    this.records.commit(this.batch);
  }
}

/**
 * Runs the listeners at once, in the order of the families. One that throws breaks off the command
 * that did the deed, unless the command catches it.
 */
function emit(deed: Deed, call: Call): void {
  if (!isCount(deed.amount)) throw new RangeError(`The deed ${deed.kind} has the amount ${deed.amount}`);
  if (deed.amount > 0) for (const { onDeed } of call.families.all) onDeed?.(deed, call);
}
