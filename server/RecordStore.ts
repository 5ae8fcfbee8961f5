import { createHash } from 'node:crypto';
import {
  closeSync,
  fsyncSync,
  mkdirSync,
  openSync,
  readdirSync,
  readFileSync,
  renameSync,
  writeSync,
} from 'node:fs';
import { join } from 'node:path';

/**
 * Keeps one text a key, each in a file of its own. `put` returns when the text is on the disk, and a file
 * always holds a whole text: the old one or the new one.
 */
export class RecordStore {
  private readonly texts = new Map<string, string>();

  constructor(private readonly folder: string) {
    mkdirSync(folder, { recursive: true });
  }

  /** The number of records ever made. */
  get size(): number {
    return readdirSync(this.folder).filter((file) => file.endsWith('.json')).length;
  }

  get(key: string): string | undefined {
    if (!this.texts.has(key)) {
      const text = readIfThere(this.file(key));
      if (text === undefined) return undefined;
      this.texts.set(key, text);
    }
    return this.texts.get(key);
  }

  put(key: string, text: string): void {
    const file = this.file(key);
    const draft = `${file}.new`;
    const handle = openSync(draft, 'w');
    try {
      writeSync(handle, text);
      fsyncSync(handle);
    } finally {
      closeSync(handle);
    }
    renameSync(draft, file);
    this.syncFolder();
    this.texts.set(key, text);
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

function readIfThere(file: string): string | undefined {
  try {
    return readFileSync(file, 'utf8');
  } catch (error) {
    if ((error as NodeJS.ErrnoException).code === 'ENOENT') return undefined;
    throw error;
  }
}
