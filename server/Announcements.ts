import type { EquipmentRecord, GemRecord, NoticeRecord } from '#main/player/records';
import type { StaticTables } from '#server/StaticTables';

const KEPT = 20;
const NOTABLE_QUALITY = 5;

/** Where a notable find came from, as clients word it. */
export const Source = { clear: 23, sweep: 24, abyss: 27, phantom: 28 } as const;

const Category = { gem: 1, equipment: 3 } as const;

/** What players found lately and everybody hears of, each once. */
export class Announcements {
  private readonly recent: { number: number; notice: NoticeRecord }[] = [];
  private readonly heard = new Map<string, number>();
  private last = 0;

  add(notice: NoticeRecord): void {
    this.recent.push({ number: ++this.last, notice });
    if (this.recent.length > KEPT) this.recent.shift();
  }

  /** Tells of the notable ones among new pieces and gems. */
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

  /** What an account has not heard yet. A newcomer hears only what comes after. */
  unheard(account: string): NoticeRecord[] {
    const since = this.heard.get(account) ?? this.last;
    this.heard.set(account, this.last);
    return this.recent.filter(({ number }) => number > since).map(({ notice }) => notice);
  }
}
