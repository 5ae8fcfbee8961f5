import { storage } from '#engine/system';
import { EncryptUtil } from '#main/core/storage/EncryptUtil';

/** Small values that outlive the run, kept per player and encrypted, reached as `Core.storage`. */
export class StorageManager {
  private isEncrypted = false;
  private _id = '';

  /** Turns encryption on. */
  init(key: string, iv: string): void {
    EncryptUtil.initCrypto(key, iv);
    this.isEncrypted = true;
  }

  /** From now on values belong to this player; before, they are shared by all players of the device. */
  setUser(id: string): void {
    this._id = id;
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
    storage.setItem(this.storedKey(key), this.isEncrypted ? EncryptUtil.aesEncrypt(text) : text);
  }

  get(key: string): string;
  get<D>(key: string, fallback: D): string | D;
  get(key: string, fallback: unknown = ''): unknown {
    if (isAbsent(key)) {
      console.error('存储的key不能为空');
      return null;
    }
    const text = storage.getItem(this.storedKey(key));
    if (text === null) return fallback;
    if (!text || !this.isEncrypted) return text;
    try {
      return EncryptUtil.aesDecrypt(text);
    } catch {
      console.warn('[StorageManager>get]>>存储的值无法解密:', key);
      return fallback;
    }
  }

  /** Only the text "0" reads as 0; everything else without a value gives the fallback. */
  getNumber(key: string, fallback = 0): number {
    const text = this.get(key);
    return text === '0' ? 0 : Number(text) || fallback;
  }

  /** Whether anything is stored; clear a flag by removing it. */
  getBoolean(key: string): boolean {
    return !!this.get(key);
  }

  getJson<T>(key: string, fallback: T): T {
    const text = this.get(key);
    if (!text) return fallback;
    try {
      return JSON.parse(text) || fallback;
    } catch {
      console.warn('[StorageManager>getJson]>>存储的值无法解析:', key);
      return fallback;
    }
  }

  remove(key: string): void {
    if (isAbsent(key)) console.error('存储的key不能为空');
    else storage.removeItem(this.storedKey(key));
  }

  /** Empties the device's storage, other players' values included. */
  clear(): void {
    storage.clear();
  }

  private storedKey(key: string): string {
    return EncryptUtil.md5(`${key}_${this._id}`);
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
