import type { EquipmentRecord, GemRecord, NoticeRecord } from '#main/player/records';
import type { StaticTables } from '#server/StaticTables';

const KEPT = 20;
const NOTABLE_QUALITY = 5;

/** Where a notable find came from, as clients word it. */
export const Source = { clear: 23, sweep: 24, abyss: 27, phantom: 28 } as const;

const Category = { gem: 1, equipment: 3 } as const;

/** The players' recent finds, which each account is sent once. */
export class Announcements {
  private readonly recent: { number: number; notice: NoticeRecord }[] = [];
  private readonly heard = new Map<string, number>();
  private last = 0;

  add(notice: NoticeRecord): void {
    this.recent.push({ number: ++this.last, notice });
    if (this.recent.length > KEPT) this.recent.shift();
  }

  /** Returns what an account has not been sent yet. A newcomer gets only what comes later. */
  unheard(account: string): NoticeRecord[] {
    const since = this.heard.get(account) ?? this.last;
    this.heard.set(account, this.last);
    return this.recent.filter(({ number }) => number > since).map(({ notice }) => notice);
  }
}

/** The announcements as a transaction sees them: additions wait for its commit. */
export class Announcer {
  constructor(
    private readonly announcements: Announcements,
    private readonly afterCommit: (effect: () => void) => void,
  ) {}

  add(notice: NoticeRecord): void {
    this.afterCommit(() => this.announcements.add(notice));
  }

  /** Announces the notable ones among new pieces and gems. */
  addFinds(
    playerName: string,
    source: number,
    tables: StaticTables,
    finds: { equipmentList: EquipmentRecord[]; gemList: GemRecord[] },
  ): void {
    const announce = (category: number, quality: number) => {
      if (quality >= NOTABLE_QUALITY) this.add({ playerName, source, category, quality });
    };
    for (const { id } of finds.equipmentList)
      announce(Category.equipment, tables.number('Equipment', id, 'quality'));
    for (const { quality } of finds.gemList) announce(Category.gem, quality);
  }

  unheard(account: string): NoticeRecord[] {
    return this.announcements.unheard(account);
  }
}
