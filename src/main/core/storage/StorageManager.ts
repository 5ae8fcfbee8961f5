import { afterFrame } from '#engine/afterFrame';
import { stage } from '#engine/Stage';
import { screen } from '#engine/screen';
import { storage } from '#engine/system';
import { pageId } from '#main/core/pageId';
import { EncryptUtil, GradualEncryption } from '#main/core/storage/EncryptUtil';

/** Frames between two writings of the values that may wait. */
const WRITE_PERIOD = 30;
/** The page that holds the player's stored battle: that of their latest login. */
const BATTLE_PAGE = 'battlePage';
const isOfBattle = (key: string): boolean => /Combat|^Raid/.test(key);
/** The key without which no battle is resumed. A battle that the device can't hold whole loses it. */
const BATTLE_HEAD = 'CombatType';

/**
 * Persistent, encrypted, per-player key-value storage; exposed as `Core.storage`.
 *
 * All tabs of a browser share it. A tab whose player has logged in again in another one may still be open, or even
 * fighting, and must not touch the battle that is stored now, so the keys of battles are its own from then on.
 */
export class StorageManager {
  private isEncrypted = false;
  private _id = '';
  /** Cached hashes: a battle writes the same few keys on every blow to the wall. */
  private readonly storedKeys = new Map<string, string>();
  /** The texts that `setSoon` has yet to write, by key. */
  private readonly unwritten = new Map<string, string>();
  /** Those that are being encrypted, a little after each frame, and will then be written together. */
  private readonly batch = new Map<string, GradualEncryption>();
  /** The texts that `setSoon` wrote last, by key. */
  private readonly written = new Map<string, string>();
  /** What a page stores of its battle after another one has taken over. */
  private readonly ownBattle = new Map<string, string>();
  /** Frames since the last chance to begin a batch. The stage's own count stands still in a paused battle. */
  private frames = 0;

  constructor(private readonly page = pageId) {}

  /** Enables encryption. */
  init(key: string, iv: string): void {
    EncryptUtil.initCrypto(key, iv);
    this.isEncrypted = true;
    stage.addSystem('draw', () => {
      if (this.batch.size) afterFrame(() => this.encryptOn());
      else if (!this.frames) this.beginBatch();
      this.frames = (this.frames + 1) % WRITE_PERIOD;
    });
    screen.events.on('hide', this.writeAll, this);
  }

  /** Scopes values to this player. Until this is called, values are shared by all players on the device. */
  setUser(id: string): void {
    this.writeAll();
    this._id = id;
    this.storedKeys.clear();
    this.written.clear();
    this.ownBattle.clear();
    storage.setItem(this.storedKey(BATTLE_PAGE), this.page);
  }

  set(key: string, value: unknown): void {
    if (isAbsent(key)) {
      console.error('存储的key不能为空');
      return;
    }
    if (isAbsent(value)) {
      console.warn('存储的值为空，则直接移除该存储');
      this.remove(key);
      return;
    }
    if (typeof value === 'function') {
      console.error('储存的值不能为方法');
      return;
    }
    const text = toText(value);
    if (text === undefined) return;
    this.keepOrder(key);
    this.forget(key);
    this.write(key, text);
  }

  /**
   * For what a battle stores again and again. Encrypting is slow, so it is done in short steps, and only for values that
   * have changed. All that are set in one frame are written together, so that a page that dies leaves a battle as it
   * was at one moment. A hidden game has no frames and may never come back, so it writes at once.
   */
  setSoon(key: string, value: number | object): void {
    const text = typeof value === 'object' ? JSON.stringify(value) : String(value);
    if (text === (this.batch.get(key)?.text ?? this.written.get(key))) this.unwritten.delete(key);
    else this.unwritten.set(key, text);
    if (!screen.isShown) this.writeAll();
  }

  get(key: string): string;
  get<D>(key: string, fallback: D): string | D;
  get(key: string, fallback: unknown = ''): unknown {
    if (isAbsent(key)) {
      console.error('存储的key不能为空');
      return null;
    }
    const unwritten = this.unwritten.get(key) ?? this.batch.get(key)?.text;
    if (unwritten !== undefined) return unwritten;
    if (this.isElsewhere(key)) return this.ownBattle.get(key) ?? fallback;
    const text = storage.getItem(this.storedKey(key));
    if (text === null) return fallback;
    if (!text || !this.isEncrypted) return text;
    try {
      return EncryptUtil.aesDecrypt(text);
    } catch {
      console.warn("[StorageManager>get]>>the stored value can't be decrypted:", key);
      return fallback;
    }
  }

  /** Returns the fallback if the value is missing or not a number. Only the exact string "0" returns 0. */
  getNumber(key: string, fallback = 0): number {
    const text = this.get(key);
    return text === '0' ? 0 : Number(text) || fallback;
  }

  /** Returns true if any value is stored. To clear a flag, remove its key. */
  getBoolean(key: string): boolean {
    return !!this.get(key);
  }

  getJson<T>(key: string, fallback: T): T {
    const text = this.get(key);
    if (!text) return fallback;
    try {
      return JSON.parse(text) || fallback;
    } catch {
      console.warn('[StorageManager>getJson]>>the stored value is not valid JSON:', key);
      return fallback;
    }
  }

  remove(key: string): void {
    if (isAbsent(key)) {
      console.error('存储的key不能为空');
      return;
    }
    this.keepOrder(key);
    this.forget(key);
    if (this.isElsewhere(key)) this.ownBattle.delete(key);
    else storage.removeItem(this.storedKey(key));
  }

  /** Clears the device's storage, including other players' values. */
  clear(): void {
    this.batch.clear();
    this.unwritten.clear();
    this.written.clear();
    storage.clear();
  }

  /** Whether the key belongs to the battle of a newer page. */
  private isElsewhere(key: string): boolean {
    if (!isOfBattle(key)) return false;
    const page = storage.getItem(this.storedKey(BATTLE_PAGE));
    return page !== null && page !== this.page;
  }

  private beginBatch(): void {
    for (const [key, text] of this.unwritten) this.batch.set(key, new GradualEncryption(text));
    this.unwritten.clear();
  }

  /** Takes one step, and writes the batch after the last one. */
  private encryptOn(): void {
    for (const encryption of this.batch.values()) {
      if (encryption.result !== undefined) continue;
      encryption.step();
      return;
    }
    for (const [key, { text, result }] of this.batch) {
      this.written.set(key, text);
      this.write(key, text, result);
    }
    this.batch.clear();
  }

  private writeAll(): void {
    while (this.batch.size) this.encryptOn();
    this.beginBatch();
    while (this.batch.size) this.encryptOn();
  }

  /** What a battle stores at once must not overtake what waits, or a page that dies leaves half of an event. */
  private keepOrder(key: string): void {
    if (isOfBattle(key)) this.writeAll();
  }

  private write(key: string, text: string, cipher?: string): void {
    if (this.isElsewhere(key)) {
      this.ownBattle.set(key, text);
      return;
    }
    const stored = this.isEncrypted ? (cipher ?? EncryptUtil.aesEncrypt(text)) : text;
    storage.setItem(this.storedKey(key), stored, isOfBattle(key) ? this.storedKey(BATTLE_HEAD) : undefined);
  }

  private forget(key: string): void {
    this.batch.delete(key);
    this.unwritten.delete(key);
    this.written.delete(key);
  }

  private storedKey(key: string): string {
    let hash = this.storedKeys.get(key);
    if (!hash) this.storedKeys.set(key, (hash = EncryptUtil.md5(`${key}_${this._id}`)));
    return hash;
  }
}

function isAbsent(value: unknown): boolean {
  return value === null || value === undefined;
}

function toText(value: unknown): string | undefined {
  if (typeof value !== 'object') return String(value);
  try {
    return JSON.stringify(value);
  } catch {
    console.error('解析失败，str = ', value);
    return undefined;
  }
}
