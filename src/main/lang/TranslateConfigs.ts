import { languageCode } from '#main/lang/languageCode';

/** A row of the static data's "translate" list. */
export interface TranslateRow {
  id: string;
  cn?: string;
  tw?: string;
  en?: string;
  isUpdate?: number;
}

/** The same texts in columnar form: each entry holds its id and the indices of its texts. */
export interface TranslateBlock {
  langs: readonly string[];
  text: readonly string[];
  index: readonly (readonly [id: string, ...places: (number | null)[]])[];
}

type TranslateMap = Record<string, string>;

/** Static table texts in the current language, by text id. */
export class TranslateConfigs {
  private static instance?: TranslateConfigs;
  map?: TranslateMap;

  static get Instance(): TranslateConfigs {
    TranslateConfigs.instance ??= new TranslateConfigs();
    return TranslateConfigs.instance;
  }

  /** Rebuilds the texts. Must run before any table reader parses its rows. */
  static Init(data: { translate?: unknown }, compact = false): void {
    const rows = Array.isArray(data.translate) ? data.translate : [];
    TranslateConfigs.Instance.map = compact ? fromBlocks(rows) : fromRows(rows);
  }

  /** Returns undefined, not "", if there is no text. Ids have one to three parts: table, column, row. */
  static GetTranslateString(
    first: string,
    second: string | number = '',
    third: string | number = '',
  ): string | undefined {
    return TranslateConfigs.Instance.map?.[textId(first, second, third)];
  }

  // Nothing calls the members below

  static GetMap(): TranslateMap | undefined {
    return TranslateConfigs.Instance.map;
  }
}

function textId(first: string, second: string | number, third: string | number): string {
  if (third !== '') return `${first}:${second}:${third}`;
  return second === '' ? first : `${first}:${second}`;
}

function fromRows(rows: readonly TranslateRow[]): TranslateMap {
  const map: TranslateMap = Object.create(null);
  for (const row of rows) {
    store(map, row.id, row[languageCode as 'cn' | 'en'] || row.cn);
  }
  return map;
}

function fromBlocks(blocks: readonly TranslateBlock[]): TranslateMap {
  const map: TranslateMap = Object.create(null);
  for (const { langs, text, index } of blocks) {
    const current = langs.lastIndexOf(languageCode) + 1;
    const chinese = langs.lastIndexOf('cn') + 1;
    const textAt = (entry: TranslateBlock['index'][number], column: number): string | undefined =>
      column > 0 ? text[entry[column] as number] : undefined;
    for (const entry of index) {
      store(map, entry[0], textAt(entry, current) || textAt(entry, chinese));
    }
  }
  return map;
}

function store(map: TranslateMap, id: string, text: string | undefined): void {
  if (text) map[id] = String(text).replace(/\\[nr]/g, '\n');
}
