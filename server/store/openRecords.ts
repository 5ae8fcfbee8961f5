import { closeSync, existsSync, mkdirSync, openSync, readSync, renameSync, rmSync, statSync } from 'node:fs';
import { join } from 'node:path';
import Database from 'libsql';
import { BadSetting } from '#server/BadSetting';

export const STORE_FILE = 'records.db';

const TABLE = `
  CREATE TABLE IF NOT EXISTS records (
    shelf TEXT NOT NULL, key TEXT NOT NULL, text TEXT NOT NULL, PRIMARY KEY (shelf, key)
  );`;

const SET_UP = `
  PRAGMA locking_mode = EXCLUSIVE;
  PRAGMA journal_mode = WAL;
  PRAGMA synchronous = FULL;`;

export function openInMemory(): Database.Database {
  const db = new Database(':memory:');
  db.exec(TABLE);
  return db;
}

const PIECE_BYTES = 2 ** 22;

/** Opens a folder's records, or begins new ones. Throws a `BadSetting` if that can't be done. */
export function openRecords(folder: string): Database.Database {
  const file = join(folder, STORE_FILE);
  let db: Database.Database | undefined;
  try {
    mkdirSync(folder, { recursive: true });
    if (!existsSync(file)) begin(file);
    // SQLite would take an empty file for a new one, and delete the log beside it.
    if (statSync(file).size === 0) throw unusable(`${file} is empty`);
    readAhead(file);
    db = new Database(file);
    db.exec(SET_UP);
    check(db, file);
    // Brings the file up to date if the last server was killed.
    db.exec('PRAGMA wal_checkpoint(TRUNCATE)');
    return db;
  } catch (error) {
    db?.close();
    throw error instanceof BadSetting ? error : refusal(error as NodeJS.ErrnoException, folder);
  }
}

/**
 * Makes the file under another name first, so that it is never seen without its table. A first start that is killed
 * would otherwise leave what looks like a damaged file.
 */
function begin(file: string): void {
  const log = statSync(`${file}-wal`, { throwIfNoEntry: false });
  if (log?.size) throw unusable(`${file} is missing`);
  const draft = `${file}.new`;
  const db = new Database(draft);
  try {
    db.exec(TABLE);
  } finally {
    db.close();
  }
  // Another server may have been faster.
  if (existsSync(file)) rmSync(draft, { force: true });
  else renameSync(draft, file);
}

/** The whole folder has to be replaced, since the log of a killed server would spoil another file. */
export const unusable = (message: string): BadSetting =>
  new BadSetting('dataFolder', message, 'Replace the folder with a copy');

/**
 * Brings the file into the system's cache. The check reads it page by page, which is many times slower on a cold
 * disk. This must come before SQLite opens the file: closing it again would free SQLite's lock.
 */
function readAhead(file: string): void {
  const descriptor = openSync(file, 'r');
  const piece = Buffer.allocUnsafe(PIECE_BYTES);
  while (readSync(descriptor, piece) > 0);
  closeSync(descriptor);
}

/** Checks the index too: a player whom it has lost would seem to be new, and be overwritten. */
function check(db: Database.Database, file: string): void {
  const [verdict] = db.prepare('PRAGMA integrity_check(1)').raw().get() as [string];
  if (verdict !== 'ok') throw unusable(`${file} is damaged`);
  const table = db.prepare(`SELECT 1 FROM sqlite_master WHERE name = 'records'`).get();
  if (!table) throw unusable(`${file} is empty`);
}

function refusal({ code = '', message }: NodeJS.ErrnoException, folder: string): BadSetting {
  if (code === 'SQLITE_BUSY') {
    return new BadSetting('dataFolder', `Another game server keeps its records in ${folder}`);
  }
  if (/^SQLITE_(CORRUPT|NOTADB)/.test(code)) return unusable(`${join(folder, STORE_FILE)} is damaged`);
  return new BadSetting('dataFolder', `Records can't be kept in ${folder} (${message})`);
}
