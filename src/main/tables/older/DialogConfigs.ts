/*
 * Builds one lookup of dialogue lines from several story tables and `CommonDialog`, bringing both
 * kinds of row into the same shape. All of it happens in the constructor, translation included, so
 * the tables must be loaded and the language set before an instance is created.
 */
import { TranslateConfigs } from '#main/lang/TranslateConfigs';
import { ConfigManager } from '#main/tables/store/ConfigManager';
import type { AnyRow } from '#main/tables/store/TableRow';

/** A line of dialogue with its speaker and presentation. */
export interface DialogLine {
  _id: string;
  name?: string | null;
  img?: string | null;
  state?: string | null;
  context?: string | null;
  /**
   * 0 for story lines; common lines take it from their row.
   */
  type: number;
  voice?: string | null;
  animName?: string | null;
}

const STORY_TABLES = [
  'WifeDialog',
  'LevelDialog',
  'OpeningDialog',
  'GuideDialog',
  'ActiveGuide',
  'ReignDialog',
  'AssassinDialog',
  'KindredDialog',
  'EventDialog',
];

/** Merges the lines of all story tables. Later tables override earlier ones. */
export class DialogConfigs {
  private readonly map = new Map<string, DialogLine>();

  constructor() {
    for (const table of STORY_TABLES) {
      for (const row of rowsOf(table)) this.map.set(row._id, storyLine(table, row));
    }
    // Runs last, so a common line replaces a story line with the same id.
    for (const row of rowsOf('CommonDialog')) this.map.set(row._id, commonLine(row));
  }

  GetConfig(id: string | number): DialogLine | undefined {
    // The keys are strings, and a Map would not match the number 7 with "7".
    return this.map.get(String(id));
  }
}

function rowsOf(table: string): readonly AnyRow[] {
  // A table that isn't found counts as empty, so the remaining ones still load.
  return ConfigManager.Instance.GetConfigByName(table) ?? [];
}

function storyLine(table: string, row: AnyRow): DialogLine {
  const text = (column: string) => TranslateConfigs.GetTranslateString(table, column, row._id);
  // A missing voice becomes null, while a missing image, state or animation stays undefined.
  return {
    _id: row._id,
    name: unlessNull(text('name')),
    img: unlessNull(row.img),
    state: unlessNull(row.state),
    context: unlessNull(text('context')),
    type: 0,
    voice: unlessNull(row.voice) || null,
    animName: unlessNull(row.animName),
  };
}

function commonLine(row: AnyRow): DialogLine {
  return {
    _id: row._id,
    name: '',
    img: '',
    state: '',
    context: TranslateConfigs.GetTranslateString('CommonDialog', 'context', row._id),
    type: row.type as number,
    voice: null,
    animName: null,
  };
}

/** These tables store an empty cell as "Null". */
function unlessNull(cell: unknown): string | null | undefined {
  return cell === 'Null' ? null : (cell as string | undefined);
}
