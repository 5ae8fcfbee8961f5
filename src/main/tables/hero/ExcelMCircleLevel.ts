import { looseEquals } from '#main/core/util/looseEquals';
import { ExcelMCircleLevelExcelData } from '#main/tables/hero/ExcelMCircleLevelExcelData';
import { RowTable } from '#main/tables/store/RowTable';
import type { AnyRow, TableRow } from '#main/tables/store/TableRow';

type Level = number | string | null | undefined;
type LevelRow = ExcelMCircleLevelExcelData | null;

/** Which critical bonuses to sum: the circle's current total, all breakthroughs, or levels only. */
export enum CirclePart {
  All,
  Breakthroughs,
  Levels,
}

/** The levels of the rune circle in ascending order. */
export class ExcelMCircleLevel extends RowTable<string, ExcelMCircleLevelExcelData> {
  static readonly Inst = new ExcelMCircleLevel();
  maxLevel = 0;

  parsingJsonData(rows: readonly AnyRow[]): void {
    super.parsingJsonData(rows);
    for (const { _id } of this.rows) this.maxLevel = Math.max(this.maxLevel, Number(_id) || 0);
  }

  /** Returns the last row if `level` is empty or 0. */
  getDataById(level: Level): ExcelMCircleLevelExcelData | undefined {
    return level ? this.map.get(level as string) : this.rows.at(-1);
  }

  /** Returns the summed critical bonuses up to this level, in thousandths, and the level's row. */
  getDataSum(level: Level, breakLevel: Level = 0, part: CirclePart = CirclePart.All) {
    const sum = { burstRateBonus: 0, blastBonus: 0, cfg: null as LevelRow };
    for (const row of this.rowsUpTo(level)) {
      if (part !== CirclePart.Breakthroughs) {
        sum.burstRateBonus += row.burstRateBonus;
        sum.blastBonus += row.blastBonus;
      }
      const isBroken = part === CirclePart.All && Number(row._id) <= Number(breakLevel);
      if (isBroken || part === CirclePart.Breakthroughs) {
        sum.burstRateBonus += row.breakThroughBonus1;
        sum.blastBonus += row.breakThroughBonus2;
      }
      if (looseEquals(row._id, level)) sum.cfg = row;
    }
    return sum;
  }

  /** Returns the summed attribute bonuses up to this level, and the last row included. */
  getDataSumNew(level: Level) {
    const triggers: Record<string, number> = {};
    const add = (attribute: string, amount: number) => {
      if (attribute) triggers[attribute] = (triggers[attribute] ?? 0) + amount;
    };
    let cfg: LevelRow = null;
    for (const row of this.rowsUpTo(level)) {
      cfg = row;
      add(row.AttributesType1, row.AttributesTypeParameter1);
      add(row.AttributesType2, row.AttributesTypeParameter2);
    }
    return { cfg, triggers };
  }

  /**
   * Returns the last completed breakthrough and the next one. With `pending`, returns the next two instead.
   */
  getBreakCfg(level: Level, breakLevel: Level, pending = false) {
    const reached = Math.min(Number(level), Number(breakLevel)) || 0;
    const points = this.rows.filter(({ breakThroughConsumption }) => breakThroughConsumption);
    const done = points.filter(({ _id }) => Number(_id) <= reached);
    const due = points.filter(({ _id }) => Number(_id) > reached);
    const [cfg, cfgNext] = pending ? due : [done.at(-1), due[0]];
    return { cfg: cfg ?? null, cfgNext: cfgNext ?? null, breakCount: done.length };
  }

  protected read(row: TableRow): ExcelMCircleLevelExcelData {
    return new ExcelMCircleLevelExcelData().parsingData(row);
  }

  private rowsUpTo(level: Level): ExcelMCircleLevelExcelData[] {
    return level ? this.rows.filter(({ _id }) => Number(_id) <= Number(level)) : [];
  }
}
