import type { EquipmentRecord, GemRecord, NoticeRecord } from '#main/player/records';
import type { StaticTables } from '#server/StaticTables';

const KEPT = 20;
const NOTABLE_QUALITY = 5;

/** Where a notable drop came from. The client picks the announcement's wording by this code. */
export const Source = { clear: 23, sweep: 24, abyss: 27, phantom: 28 } as const;

const Category = { gem: 1, equipment: 3 } as const;

/** Recent notable drops. Each account receives each announcement once. */
export class Announcements {
  private readonly recent: { number: number; notice: NoticeRecord }[] = [];
  private readonly heard = new Map<string, number>();
  private last = 0;

  add(notice: NoticeRecord): void {
    this.recent.push({ number: ++this.last, notice });
    if (this.recent.length > KEPT) this.recent.shift();
  }

  /** Returns the announcements an account has not received yet. Its first call returns none. */
  unheard(account: string): NoticeRecord[] {
    const since = this.heard.get(account) ?? this.last;
    this.heard.set(account, this.last);
    return this.recent.filter(({ number }) => number > since).map(({ notice }) => notice);
  }
}

/** Transactional view of the announcements: additions are published on commit. */
export class Announcer {
  constructor(
    private readonly announcements: Announcements,
    private readonly afterCommit: (effect: () => void) => void,
  ) {}

  add(notice: NoticeRecord): void {
    this.afterCommit(() => this.announcements.add(notice));
  }

  /** Announces the new equipment and gems that are notable. */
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
