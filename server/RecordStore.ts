import { createHash } from 'node:crypto';
import {
  closeSync,
  existsSync,
  fsyncSync,
  mkdirSync,
  openSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  writeFileSync,
} from 'node:fs';
import { join } from 'node:path';

/**
 * Keeps one JSON text a key, each in a file of its own. `put` returns when the text is on the disk, and a file
 * always holds a whole text: the old one or the new one.
 */
export class RecordStore {
  private readonly texts = new Map<string, string>();
  private readonly journal: string;

  constructor(private readonly folder: string) {
    mkdirSync(folder, { recursive: true });
    this.journal = join(folder, 'together.journal');
    for (const name of readdirSync(folder).filter((file) => file.endsWith('.json'))) {
      const { key, record } = readJson(join(folder, name)) as { key: string; record: unknown };
      this.texts.set(key, JSON.stringify(record));
    }
    this.finishTogether();
  }

  get size(): number {
    return this.texts.size;
  }

  get keys(): Iterable<string> {
    return this.texts.keys();
  }

  get(key: string): string | undefined {
    return this.texts.get(key);
  }

  put(key: string, text: string): void {
    this.write(this.file(key), `{"key":${JSON.stringify(key)},"record":${text}}`);
    this.texts.set(key, text);
  }

  /** Puts several texts of which either all or none outlive a crash. */
  putTogether(records: ReadonlyMap<string, string>): void {
    if (records.size > 1) this.write(this.journal, JSON.stringify([...records]));
    try {
      for (const [key, text] of records) this.put(key, text);
    } finally {
      // Left behind by a full disk, it would undo later changes at the next start.
      rmSync(this.journal, { force: true });
    }
  }

  private finishTogether(): void {
    if (!existsSync(this.journal)) return;
    for (const [key, text] of readJson(this.journal) as [string, string][]) this.put(key, text);
    rmSync(this.journal);
  }

  private write(file: string, text: string): void {
    const draft = `${file}.new`;
    const handle = openSync(draft, 'w');
    try {
      writeFileSync(handle, text);
      fsyncSync(handle);
    } finally {
      closeSync(handle);
    }
    renameSync(draft, file);
    this.syncFolder();
  }

  /** Players choose their account texts, so these never become file names. */
  private file(key: string): string {
    return join(this.folder, `${createHash('sha256').update(key).digest('hex').slice(0, 32)}.json`);
  }

  /** Without this a power cut may undo the renaming. Windows has no such call and needs none. */
  private syncFolder(): void {
    if (process.platform === 'win32') return;
    const handle = openSync(this.folder, 'r');
    fsyncSync(handle);
    closeSync(handle);
  }
}

function readJson(file: string): unknown {
  try {
    return JSON.parse(readFileSync(file, 'utf8'));
  } catch (cause) {
    throw new Error(`The record ${file} is not readable`, { cause });
  }
}
