import { NumberUtil } from '#main/core/util/NumberUtil';
import { StringUtil } from '#main/core/util/StringUtil';

/** An item stack in the tables: a reward, a cost or a drop. */
export class ItemNumStruct {
  constructor(
    public id = '',
    public type = 0,
    public num = 0,
    /** 0 item, 1 equipment, 2 gem. */
    public rtype = 0,
  ) {}

  /** Parses "id|type|num". */
  initFromString(text: string | undefined): void {
    if (!text) return;
    const [id, type, num] = text.split('|');
    this.id = StringUtil.stringConvert(id);
    this.type = NumberUtil.stringToFloat(type);
    this.num = NumberUtil.stringToFloat(num);
  }

  /** Parses `{id, count, rtype}`. */
  parsingJson(obj: { id?: unknown; count?: unknown; rtype?: unknown }): void {
    this.id = StringUtil.stringConvert(obj.id);
    this.num = NumberUtil.stringToFloat(obj.count);
    this.rtype = NumberUtil.stringToFloat(obj.rtype);
  }

  toString(): string {
    return `{id:${this.id},num:${this.num}}`;
  }
}
