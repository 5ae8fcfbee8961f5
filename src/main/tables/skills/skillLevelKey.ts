import { NumberUtil } from '#main/core/util/NumberUtil';
import { StringUtil } from '#main/core/util/StringUtil';
import type { TableRow } from '#main/tables/store/TableRow';

/** Parses a row id of the form "skill_level". Logs and returns undefined for any other form. */
export function skillLevelKey(row: TableRow): { id: number; level: number } | undefined {
  const [id, level] = StringUtil.stringToArray5(row._id);
  if (level !== undefined) return { id: NumberUtil.stringToInt(id), level: NumberUtil.stringToInt(level) };
  console.error(row._id ? '技能索引格式错误!' : '技能索引不能为空!', row);
  return undefined;
}
