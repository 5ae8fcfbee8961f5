import { mkdirSync } from 'node:fs';
import { join } from 'node:path';
import Database from 'libsql';
import { BadSetting } from '#server/BadSetting';

export const STORE_FILE = 'records.db';

/** A record's new text; `undefined` deletes the record. */
export interface Change {
  shelf: string;
  key: string;
  text: string | undefined;
}

const SET_UP = `
  PRAGMA locking_mode = EXCLUSIVE;
  PRAGMA journal_mode = WAL;
  PRAGMA synchronous = FULL;
  CREATE TABLE IF NOT EXISTS records (
    shelf TEXT NOT NULL, key TEXT NOT NULL, text TEXT NOT NULL, PRIMARY KEY (shelf, key)
  );`;

/**
 * JSON texts by shelf and key, in one SQLite file that this process holds locked. Keys are stored as JSON too,
 * because SQLite would turn different lone surrogates into the same character.
 */
export class Store {
  private readonly db: Database.Database;
  private readonly statements: Record<'one' | 'all' | 'put' | 'remove', Database.Statement>;

  /** Without a folder the records live in memory only, for simulations. */
  constructor(folder?: string) {
    this.db = folder === undefined ? openInMemory() : open(folder);
    this.statements = {
      one: this.db.prepare('SELECT text FROM records WHERE shelf = ? AND key = ?').raw(),
      all: this.db.prepare('SELECT key, text FROM records WHERE shelf = ? ORDER BY rowid').raw(),
      put: this.db.prepare(
        'INSERT INTO records VALUES (?, ?, ?) ON CONFLICT (shelf, key) DO UPDATE SET text = excluded.text',
      ),
      remove: this.db.prepare('DELETE FROM records WHERE shelf = ? AND key = ?'),
    };
  }

  read(shelf: string, key: string): string | undefined {
    const row = this.statements.one.get(shelf, JSON.stringify(key)) as [string] | undefined;
    return row?.[0];
  }

  /**
   * Returns a shelf's records, oldest first. They are fetched at once: a cursor would be reset by a nested read,
   * and one that is left early would keep the file locked.
   */
  readAll(shelf: string): [key: string, text: string][] {
    const rows = this.statements.all.all(shelf) as [string, string][];
    return rows.map(([key, text]) => [JSON.parse(key), text]);
  }

  /** Atomic: returns once all changes are on disk, or throws with none of them applied. */
  write(changes: readonly Change[]): void {
    if (changes.length === 0) return;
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
  }

  close(): void {
    if (!this.db.open) return;
    try {
      // The driver keeps the file open until its statements are garbage collected, so unlock it explicitly.
      this.db.exec(`
        PRAGMA journal_mode = DELETE;
        PRAGMA locking_mode = NORMAL;
        SELECT 1 FROM records LIMIT 0;`);
    } finally {
      this.db.close();
    }
  }
}

function openInMemory(): Database.Database {
  const db = new Database(':memory:');
  db.exec(SET_UP);
  return db;
}

function open(folder: string): Database.Database {
  let db: Database.Database | undefined;
  try {
    mkdirSync(folder, { recursive: true });
    db = new Database(join(folder, STORE_FILE));
    db.exec(SET_UP);
    return db;
  } catch (error) {
    db?.close();
    const { code, message } = error as NodeJS.ErrnoException;
    throw new BadSetting(
      'dataFolder',
      code === 'SQLITE_BUSY'
        ? `Another game server keeps its records in ${folder}`
        : `Records can't be kept in ${folder} (${message})`,
    );
  }
}
