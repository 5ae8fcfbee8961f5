import type Database from 'libsql';
import { DiskFault, logFailure, meaningOf } from '#server/store/DiskFault';
import { openInMemory, openRecords } from '#server/store/openRecords';

/** A record's new text; `undefined` deletes the record. */
export interface Change {
  shelf: string;
  key: string;
  text: string | undefined;
}

/** A record's text on disk; `null` if its bytes are no text. */
export type Stored = string | null;

const decoder = new TextDecoder('utf-8', { fatal: true, ignoreBOM: true });

function decode(bytes: Buffer): Stored {
  try {
    return decoder.decode(bytes);
  } catch {
    return null;
  }
}

/**
 * JSON texts by shelf and key, in one SQLite file that this process holds locked. Keys are stored as JSON too,
 * because SQLite would turn different lone surrogates into the same character. Texts are read as bytes, because
 * the driver ends the process when one isn't UTF-8.
 */
export class Store {
  private readonly db: Database.Database;
  private readonly statements: Record<'one' | 'all' | 'keys' | 'put' | 'remove', Database.Statement>;
  /** The disk's fault since the last write that succeeded. */
  private fault?: DiskFault;

  /** Without a folder the records live in memory only, for simulations. */
  constructor(folder?: string) {
    this.db = folder === undefined ? openInMemory() : openRecords(folder);
    this.statements = {
      one: this.db.prepare('SELECT CAST(text AS BLOB) FROM records WHERE shelf = ? AND key = ?').raw(),
      all: this.db
        .prepare('SELECT CAST(key AS BLOB), CAST(text AS BLOB) FROM records WHERE shelf = ? ORDER BY rowid')
        .raw(),
      keys: this.db.prepare('SELECT CAST(key AS BLOB) FROM records WHERE shelf = ? ORDER BY rowid').raw(),
      put: this.db.prepare(
        'INSERT INTO records VALUES (?, ?, ?) ON CONFLICT (shelf, key) DO UPDATE SET text = excluded.text',
      ),
      remove: this.db.prepare('DELETE FROM records WHERE shelf = ? AND key = ?'),
    };
  }

  read(shelf: string, key: string): Stored | undefined {
    const row = this.attempt(() => this.statements.one.get(shelf, JSON.stringify(key))) as
      | [Buffer]
      | undefined;
    return row && decode(row[0]);
  }

  /** Returns a shelf's keys, oldest first. */
  keysOf(shelf: string): string[] {
    const rows = this.attempt(() => this.statements.keys.all(shelf)) as [Buffer][];
    return rows.flatMap(([key]) => {
      try {
        return [JSON.parse(decoder.decode(key))];
      } catch {
        return []; // Nothing will ever ask for this record.
      }
    });
  }

  /**
   * Returns a shelf's records, oldest first. They are fetched at once: a cursor would be reset by a nested read,
   * and one that is left early would keep the file locked.
   */
  readAll(shelf: string): [key: string, text: Stored][] {
    const rows = this.attempt(() => this.statements.all.all(shelf)) as [Buffer, Buffer][];
    return rows.map(([key, text]) => {
      try {
        return [JSON.parse(decoder.decode(key)), decode(text)];
      } catch {
        return [String(key), null]; // Nothing will ever ask for this record.
      }
    });
  }

  /** Atomic: returns once all changes are on disk, or throws with none of them applied. */
  write(changes: readonly Change[]): void {
    if (changes.length === 0) return;
    this.attempt(() => {
      this.db.exec('BEGIN');
      try {
        for (const { shelf, key, text } of changes) {
          if (text === undefined) this.statements.remove.run(shelf, JSON.stringify(key));
          else this.statements.put.run(shelf, JSON.stringify(key), text);
        }
        this.db.exec('COMMIT');
      } catch (error) {
        // After some errors, such as a full disk, SQLite has already rolled back.
        if (this.db.inTransaction) this.db.exec('ROLLBACK');
        throw error;
      }
    });
    this.fault = undefined;
  }

  /** Brings the file up to date, for whoever copies it. Until then the latest changes are in a log beside it. */
  checkpoint(): void {
    this.moveLog('PRAGMA wal_checkpoint(TRUNCATE)');
  }

  close(): void {
    if (!this.db.open) return;
    // The driver keeps the file open until its statements are garbage collected, so unlock it explicitly.
    this.moveLog(`
      PRAGMA journal_mode = DELETE;
      PRAGMA locking_mode = NORMAL;
      SELECT 1 FROM records LIMIT 0;`);
    this.db.close();
  }

  /** A log that can't be moved isn't lost: the next start reads it. */
  private moveLog(sql: string): void {
    try {
      this.attempt(() => this.db.exec(sql));
    } catch (error) {
      logFailure('The latest records are still in the log', error);
    }
  }

  /** While the disk keeps failing, the same fault is thrown again. */
  private attempt<T>(work: () => T): T {
    try {
      return work();
    } catch (error) {
      const meaning = meaningOf(error);
      if (!meaning) throw error;
      if (this.fault?.message !== meaning) this.fault = new DiskFault(meaning, { cause: error });
      throw this.fault;
    }
  }
}
