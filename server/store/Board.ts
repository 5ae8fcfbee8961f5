export interface Entry {
  /** An account, or the id of a shared record. */
  member: string;
  score: number;
  /** Tie-breaker: among equal scores the lowest value ranks first. */
  seniority: number;
}

export interface Place {
  member: string;
  score: number;
  /** 1-based. */
  rank: number;
}

const compare = (a: Entry, b: Entry): number =>
  b.score - a.score || a.seniority - b.seniority || Number(a.member > b.member) - Number(a.member < b.member);

/** A leaderboard that is kept sorted, so read time doesn't depend on its size. */
export class Board {
  private readonly sorted: Entry[];
  private readonly byMember: Map<string, Entry>;

  constructor(entries: Entry[]) {
    this.sorted = entries.sort(compare);
    this.byMember = new Map(entries.map((entry) => [entry.member, entry]));
  }

  get size(): number {
    return this.sorted.length;
  }

  top(count: number): Place[] {
    return this.sorted
      .slice(0, count)
      .map(({ member, score }, index) => ({ member, score, rank: index + 1 }));
  }

  placeOf(member: string): Place | undefined {
    const entry = this.byMember.get(member);
    return entry && { member, score: entry.score, rank: this.indexFor(entry) + 1 };
  }

  /** A score of 0 or less removes the member from the board. */
  set(entry: Entry): void {
    const old = this.byMember.get(entry.member);
    if (old) this.sorted.splice(this.indexFor(old), 1);
    this.byMember.delete(entry.member);
    if (entry.score <= 0) return;
    this.sorted.splice(this.indexFor(entry), 0, entry);
    this.byMember.set(entry.member, entry);
  }

  /** Returns how many entries come before this one. */
  private indexFor(entry: Entry): number {
    let [low, high] = [0, this.sorted.length];
    while (low < high) {
      const middle = (low + high) >>> 1;
      if (compare(this.sorted[middle], entry) < 0) low = middle + 1;
      else high = middle;
    }
    return low;
  }
}
