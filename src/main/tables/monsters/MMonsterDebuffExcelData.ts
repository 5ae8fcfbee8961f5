import { NumberUtil } from '#main/core/util/NumberUtil';
import { TranslateConfigs } from '#main/lang/TranslateConfigs';
import type { EmEnemyDebuff } from '#main/tables/monsters/EmEnemyDebuff';
import type { Cells } from '#main/tables/store/TableRow';

const PLACEHOLDERS = [
  'count',
  'hp',
  'hp1',
  'hp2',
  'number',
  'range',
  'rate',
  'speed',
  'time',
  'time1',
  'time2',
  'value',
] as const;

/** Parameters of a monster's buff or debuff. Their meaning depends on the buff. */
export class MMonsterDebuffExcelData {
  id: EmEnemyDebuff;
  ballisticType: number;
  count: number;
  debuff: number;
  hp: number;
  hp1: number;
  hp2: number;
  /** Monster list id. */
  monster: number;
  number: number;
  range: number;
  /** Chance as a fraction. */
  rate: number;
  series: number;
  skill: number | number[] | undefined;
  speed: number;
  time: number;
  time1: number;
  time2: number;
  value: number;

  /** Parses a list cell into one buff per element. */
  static parseList(cells: readonly Cells[]): MMonsterDebuffExcelData[] {
    return cells.map((cell) => new MMonsterDebuffExcelData().parsingData(cell));
  }

  parsingData(obj: Cells): this {
    this.id = NumberUtil.stringToInt(obj.id);
    this.ballisticType = NumberUtil.stringToInt(obj.ballistic_type);
    this.count = NumberUtil.stringToInt(obj.count);
    this.debuff = NumberUtil.stringToInt(obj.debuff);
    this.hp = NumberUtil.stringToFloat(obj.hp);
    this.hp1 = NumberUtil.stringToFloat(obj.hp1);
    this.hp2 = NumberUtil.stringToFloat(obj.hp2);
    this.monster = NumberUtil.stringToInt(obj.monster);
    this.number = NumberUtil.stringToFloat(obj.number);
    this.range = NumberUtil.stringToInt(obj.range);
    this.rate = NumberUtil.stringToFloat(obj.rate);
    this.series = NumberUtil.stringToInt(obj.series);
    this.skill = skillIds(obj.skill);
    this.speed = NumberUtil.stringToFloat(obj.speed);
    this.time = NumberUtil.stringToFloat(obj.time);
    this.time1 = NumberUtil.stringToFloat(obj.time1);
    this.time2 = NumberUtil.stringToFloat(obj.time2);
    this.value = NumberUtil.stringToFloat(obj.value);
    return this;
  }

  /** Fills the description with this buff's values. */
  makeDesc(text: string): string;
  makeDesc(text: string | undefined): string | undefined;
  makeDesc(text: string | undefined): string | undefined {
    if (!text) return text;
    let desc = text;
    for (const name of PLACEHOLDERS) desc = this.replaceValue(desc, `{${name}}`, this[name]);
    if (this.monster > 0) {
      const name = TranslateConfigs.GetTranslateString(`MonsterList:name:${this.monster}_1`);
      desc = this.replaceValue(desc, '{monsterName}', name);
      desc = this.replaceValue(desc, '{monster}', name);
    }
    return desc;
  }

  /**
   * Replaces the first occurrence of the placeholder. If it precedes "%", the value is a fraction shown as a
   * percentage.
   */
  replaceValue(text: string, placeholder: string, value: number | string | undefined): string {
    const start = text.indexOf(placeholder);
    if (start < 0 || value === undefined) return text;
    const rest = text.slice(start + placeholder.length);
    const shown = typeof value === 'number' ? Math.round(rest.startsWith('%') ? value * 100 : value) : value;
    return text.slice(0, start) + shown + rest;
  }
}

/** Parses an id string or a list of ids. A bare number yields undefined. */
function skillIds(cell: unknown): number | number[] | undefined {
  if (Array.isArray(cell)) return cell.map((id) => NumberUtil.stringToInt(id));
  return typeof cell === 'string' ? NumberUtil.stringToInt(cell) : undefined;
}
