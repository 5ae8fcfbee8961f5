import type { Batch } from '#server/store/Batch';
import { Board, type Entry } from '#server/store/Board';
import type { Collection, Scores } from '#server/store/collection';

const entriesOf = (kind: string, board: string): Collection<Entry> => ({
  name: `${kind}/board/${board}`,
  isSound: ({ member, score }, id) => member === id && Number.isFinite(score),
});

/** A realm's leaderboards: stored with the records they rank, and loaded on first use. */
export class Boards {
  private readonly loaded = new Map<string, Board>();

  constructor(private readonly newBatch: () => Batch) {}

  /** @param kind the name of the collection whose records the board ranks */
  get(kind: string, name: string): Board {
    const entries = entriesOf(kind, name);
    const board =
      this.loaded.get(entries.name) ??
      new Board(Array.from(this.newBatch().of(entries).lookAll(), ([, entry]) => entry));
    // Board names come from clients, so empty boards are not cached.
    if (board.size > 0) this.loaded.set(entries.name, board);
    return board;
  }

  /** Drafts the removal of all entries of a board. */
  drop(batch: Batch, kind: string, name: string): void {
    const entries = entriesOf(kind, name);
    const board = this.get(kind, name);
    for (const { member } of board.top(board.size)) batch.of(entries).remove(member);
    batch.afterCommit(() => this.loaded.delete(entries.name));
  }

  /** Drafts the scores of a changed member. */
  draft(batch: Batch, kind: string, member: string, seniority: number, scores: Scores): void {
    for (const [name, score] of Object.entries(scores)) {
      if (!Number.isFinite(score)) throw new Error(`Invalid score ${score} for the board "${name}"`);
      if (Math.max(0, score) === (this.get(kind, name).placeOf(member)?.score ?? 0)) continue;
      const entries = entriesOf(kind, name);
      const entry = { member, score, seniority };
      if (score > 0) batch.of(entries).put(member, entry);
      else batch.of(entries).remove(member);
      batch.afterCommit(() => this.loaded.get(entries.name)?.set(entry));
    }
  }
}
