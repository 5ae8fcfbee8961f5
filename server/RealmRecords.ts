import type { World } from '#server/Call';
import { checkKinds } from '#server/player/blankParts';
import { isCount } from '#server/player/Ledger';
import { blankPlayer } from '#server/player/newPlayer';
import { characterOf, type PlayerState } from '#server/player/PlayerState';
import { Batch } from '#server/store/Batch';
import { Boards } from '#server/store/Boards';
import { type Collection, collection } from '#server/store/collection';
import { unlessDamaged } from '#server/store/DamagedRecord';
import { Directory } from '#server/store/Directory';
import type { Store } from '#server/store/Store';

/** Declared as a collection to reserve the name. */
const PLAYERS = collection('players').name;

const versions = collection<{ version: string }>('versions');

const REINDEXED_AT_ONCE = 500;

/** A realm's part of the store, plus the indexes that each commit keeps in sync with it. */
export class RealmRecords {
  readonly players: Collection<PlayerState> = {
    name: PLAYERS,
    upgrade: (player) => this.world.families.upgrade(player, this.world),
    isSound: (player, account) => this.isSound(player, account),
  };
  readonly boards = new Boards(() => this.newBatch());
  readonly directory: Directory;
  private readonly blank: PlayerState;

  constructor(
    private readonly store: Store,
    private readonly world: World,
  ) {
    this.blank = blankPlayer({ id: 0, account: '', platform: '' }, 0, world.families);
    this.directory = new Directory(this.newBatch());
    this.reindexIfOutdated();
  }

  newBatch(): Batch {
    return new Batch(this.store, `realm-${this.world.server}`);
  }

  /** Writes a batch together with the index entries of what it changed. */
  commit(batch: Batch): void {
    batch.commit((kind, id, record) => {
      if (kind.name === PLAYERS) this.indexPlayer(batch, record as PlayerState);
      else if (kind.scores) this.indexShared(batch, kind, id, record);
    });
  }

  /** Dry-runs what other players' commands do with a record, so a malformed one can't make those fail. */
  private isSound(player: PlayerState, account: string): boolean {
    const { world } = this;
    const { families } = world;
    checkKinds(player, this.blank);
    const { id, items } = characterOf(player);
    families.card(player, world);
    families.tallies(player, world);
    return (
      player.account === account &&
      Number.isSafeInteger(id) &&
      [items, player.equipments, player.gems].every((held) =>
        Object.values(held).every(({ count }) => isCount(count)),
      ) &&
      Object.values(families.scores(player, world)).every(Number.isFinite)
    );
  }

  private indexPlayer(batch: Batch, player: PlayerState): void {
    const { world } = this;
    const { families } = world;
    this.directory.draft(batch, {
      card: families.card(player, world),
      tallies: families.tallies(player, world),
    });
    this.boards.draft(batch, PLAYERS, player.account, player.character.id, families.scores(player, world));
  }

  /** A deleted record is removed from the boards it was on. */
  private indexShared(batch: Batch, kind: Collection<object>, id: string, record: object | undefined): void {
    const last = record ?? unlessDamaged(() => this.newBatch().of(kind).look(id));
    const scores = { ...(last && kind.scores?.(last)) };
    if (!record) for (const name of Object.keys(scores)) scores[name] = 0;
    this.boards.draft(batch, kind.name, id, Number(id) || 0, scores);
  }

  /**
   * Rebuilds the indexes, so a new board, tally or card field also covers inactive players. All their records at
   * once could fill the memory. The old version is taken away first, so a start that is killed midway is repeated.
   */
  private reindexIfOutdated(): void {
    const { indexVersion } = this.world.families;
    if (unlessDamaged(() => this.newBatch().of(versions).look('indexes'))?.version === indexVersion) return;
    this.noteVersion('');
    const accounts = this.newBatch().of(this.players).ids();
    while (accounts.length > 0) this.reindex(accounts.splice(0, REINDEXED_AT_ONCE));
    this.noteVersion(indexVersion);
  }

  private reindex(accounts: readonly string[]): void {
    const batch = this.newBatch();
    for (const account of accounts) {
      const player = unlessDamaged(() => batch.of(this.players).look(account));
      if (player) this.indexPlayer(batch, player);
    }
    batch.commit();
  }

  private noteVersion(version: string): void {
    const batch = this.newBatch();
    batch.of(versions).put('indexes', { version });
    batch.commit();
  }
}
