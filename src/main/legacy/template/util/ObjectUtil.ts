import { deepClone } from '#main/core/older/common/clones';
import { isObject } from '#main/core/older/common/values';

export class ObjectUtil {
  /** Whether the value is a record or an instance of a class, but no array, date or function. */
  static readonly isObject = isObject;

  /** Copies through JSON: functions are dropped, and dates become strings. */
  static readonly copy = deepClone;

  /** Keeps dates and functions. Instances of classes become plain records of their own fields. */
  static deepCopy(value: unknown): unknown {
    if (typeof value !== 'object' || value === null) return value;
    if (value instanceof Date) return new Date(value);
    if (Array.isArray(value)) return value.map(ObjectUtil.deepCopy);
    if (value instanceof Object) {
      return Object.fromEntries(Object.entries(value).map(([key, item]) => [key, ObjectUtil.deepCopy(item)]));
    }
    console.warn('不支持的类型：', value);
    return undefined;
  }
}
