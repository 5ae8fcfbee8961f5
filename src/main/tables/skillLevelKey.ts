import { NumberUtil } from '#main/core/NumberUtil';
import type { TableRow } from '#main/tables/TableRow';

/** Reads a row id of the form "skill_level"; absent, with a line in the log, when it has another. */
export function skillLevelKey(row: TableRow): { id: number; level: number } | undefined {
  const parts = row._id.split('_');
  if (parts.length > 1)
    return { id: NumberUtil.stringToInt(parts[0]), level: NumberUtil.stringToInt(parts[1]) };
  console.error(row._id ? '技能索引格式错误!' : '技能索引不能为空!', row);
  return undefined;
}
