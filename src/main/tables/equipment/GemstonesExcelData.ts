import { NumberUtil } from '#main/core/util/NumberUtil';
import { StringUtil } from '#main/core/util/StringUtil';
import { JsonConfigName } from '#main/tables/equipment/JsonConfigName';
import { CellReader } from '#main/tables/store/CellReader';
import type { TableRow } from '#main/tables/store/TableRow';
import type { TranslateExcelData } from '#main/tables/store/TranslateExcelData';
import { textEntry } from '#main/tables/store/textEntry';
import { TypeValue } from '#main/tables/triggers/TypeValue';

const QUALITIES = [1, 2, 3, 4, 5, 6, 7, 8];

/** One gem with its effect at each quality. */
export class GemstonesExcelData {
  /** Also the gem's item id. */
  readonly id: string;
  /** Washing a gem in equipment slot 1 to 6 can produce this gem only if that slot's field is set. */
  readonly type_1: unknown;
  readonly type_2: unknown;
  readonly type_3: unknown;
  readonly type_4: unknown;
  readonly type_5: unknown;
  readonly type_6: unknown;
  /** If this is 3 and the family is 8, a slot group can hold only one such gem. */
  readonly type_7: number;
  /** Family: 1 ice, 2 fire, 3 electricity, 4 holy, 5 ray, 6 physics, 7 shadow, 8 skill, 9 other, 0 none. */
  readonly type_8: number;
  /** Contains the placeholders {X} and {Y}. */
  readonly desc?: TranslateExcelData;
  /** Prefix of the gem's name, followed by the slot name. */
  readonly prefixdesc?: TranslateExcelData;
  /** How the values are applied; defaults to 1. */
  readonly effectType: number;
  /** A gem that can't be in the same slot group. */
  readonly exclusive: string;
  readonly weight: number;
  private readonly qualityValues: readonly Map<number, TypeValue>[];

  constructor(row: TableRow) {
    const cells = new CellReader(JsonConfigName.Gem, row);
    this.id = row._id;
    this.type_1 = cells.raw('type1');
    this.type_2 = cells.raw('type2');
    this.type_3 = cells.raw('type3');
    this.type_4 = cells.raw('type4');
    this.type_5 = cells.raw('type5');
    this.type_6 = cells.raw('type6');
    this.type_7 = cells.int('type7');
    this.type_8 = cells.int('type8');
    this.desc = textEntry(JsonConfigName.Gem, 'desc', row._id);
    this.prefixdesc = textEntry(JsonConfigName.Gem, 'prefixdesc', row._id);
    this.effectType = cells.int('effectType') || 1;
    this.exclusive = cells.text('exclusive');
    this.weight = cells.int('weight');
    this.qualityValues = QUALITIES.map((quality) => {
      const values = new Map<number, TypeValue>();
      this.makeQualityData(values, StringUtil.stringConvert(cells.raw(`quality${quality}`)));
      return values;
    });
  }

  /**
   * Returns the values by 1-based position: {X}, then {Y}. Empty if the gem doesn't exist at that quality.
   */
  getQualityValue(quality: number): ReadonlyMap<number, TypeValue> | undefined {
    return typeof quality === 'number' ? this.qualityValues[quality - 1] : undefined;
  }

  /** Parses values such as "120/35". */
  makeQualityData(values: Map<number, TypeValue>, text: string): void {
    if (!text) return;
    text.split('/').forEach((piece, i) => {
      values.set(i + 1, new TypeValue(1, NumberUtil.stringToInt(piece)));
    });
  }
}
