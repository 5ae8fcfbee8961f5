import { type Announcements, Announcer } from '#server/Announcements';
import type { Call, RealmCall, World } from '#server/Call';
import type { PlayerState } from '#server/player/PlayerState';
import type { RealmRecords } from '#server/RealmRecords';
import type { Batch } from '#server/store/Batch';
import { unlessDamaged } from '#server/store/DamagedRecord';
import type { Drafts } from '#server/store/Drafts';

/** The ways in which a realm reaches its players. */
export interface Audience {
  readonly online: ReadonlySet<string>;
  readonly announcements: Announcements;
  readonly onPush: RealmCall['push'];
}

/** The drafts of one command, login or settlement, and what is sent once they are saved. */
export class Transaction {
  readonly players: Drafts<PlayerState>;
  readonly call: RealmCall;
  private readonly batch: Batch;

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
      // To everybody else, a player whose record is damaged is absent.
      other: (account) => unlessDamaged(() => this.players.get(account)),
      look: (account) => unlessDamaged(() => this.players.look(account)),
      as: (account) => unlessDamaged(() => this.callOf(account)),
      shared: (collection) => this.batch.of(collection),
      card: (account) => directory.card(account),
      shuffledCards: () => directory.shuffled(world.chance),
      accountOf: (id) => directory.accountOf(id),
      board: (name, of = records.players) => boards.get(of.name, name),
      tally: (name) => directory.tally(name),
      online: audience.online,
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
    return { ...this.call, player };
  }

  commit(): void {
    this.records.commit(this.batch);
  }
}
