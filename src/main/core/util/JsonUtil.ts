/** Parses arrays from table cells. */
export class JsonUtil {
  // biome-ignore lint/suspicious/noExplicitAny: the table's reader knows what the list holds
  static convertToArray<T = any>(cell: unknown): T[] {
    return Array.isArray(cell) ? cell : [];
  }

  /** Parses "[1,2.5,3]". Note that "[]" returns [0]. */
  static stringConvertToArray(text: string | null | undefined): number[] {
    if (text === null || text === undefined) return [];
    return text.slice(1, -1).split(',').map(Number);
  }
}
