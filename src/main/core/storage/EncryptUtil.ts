import { cbc } from '@noble/ciphers/aes.js';
import {
  bytesToHex,
  bytesToUtf8,
  concatBytes,
  hexToBytes,
  randomBytes,
  utf8ToBytes,
} from '@noble/ciphers/utils.js';
import { hmac } from '@noble/hashes/hmac.js';
import { md5 } from '@noble/hashes/legacy.js';
import { sha256 } from '@noble/hashes/sha2.js';

const PIECE = 4096;
/** Bytes that one step of a `GradualEncryption` takes: whole blocks of the cipher, and whole groups of Base64. */
const STEP = 1536;
const BLOCK = 16;

interface Cipher {
  ciphertext: Uint8Array;
  iv: Uint8Array;
  salt: Uint8Array;
}

/** Hashing, and AES-256-CBC with the key and IV derived from a passphrase and a random salt. */
export class EncryptUtil {
  /** The passphrase. */
  static key = '';
  /** The configured IV. Encryption uses the derived IV instead. */
  static iv: Uint8Array | undefined;

  /** Ciphertext format: {"ct": Base64, "iv": hex, "s": hex}. */
  static readonly JsonFormatter = {
    stringify({ ciphertext, iv, salt }: Cipher): string {
      return packed(toBase64(ciphertext), iv, salt);
    },
    parse(text: string): Cipher {
      const { ct, iv, s } = JSON.parse(text);
      return { ciphertext: fromBase64(ct), iv: hexToBytes(iv), salt: hexToBytes(s) };
    },
  };

  static md5(data: string | Uint8Array): string {
    return bytesToHex(md5(typeof data === 'string' ? utf8ToBytes(data) : data));
  }

  static initCrypto(key: string, iv: string): void {
    if (!key) throw new Error('There is no key to encrypt with');
    EncryptUtil.key = key;
    try {
      const digits = iv.match(/../g) ?? [];
      EncryptUtil.iv = Uint8Array.from(digits, (pair) => Number.parseInt(pair, 16));
    } catch (error) {
      console.error('初始化加密库 initCrypto iv 解析失败: ', error);
      throw error;
    }
  }

  static aesEncrypt(text: string): string {
    const salt = randomBytes(8);
    const { key, iv } = derive(salt);
    return EncryptUtil.JsonFormatter.stringify({
      ciphertext: cbc(key, iv).encrypt(utf8ToBytes(text)),
      iv,
      salt,
    });
  }

  /** Throws if the text wasn't encrypted with the current passphrase. */
  static aesDecrypt(text: string): string {
    const { ciphertext, salt } = EncryptUtil.JsonFormatter.parse(text);
    const { key, iv } = derive(salt);
    return bytesToUtf8(cbc(key, iv).decrypt(ciphertext));
  }

  /** Signs a payment request. */
  static calcPaySign(data: string, key: string, prefix: string): string {
    return bytesToHex(hmac(sha256, utf8ToBytes(key), utf8ToBytes(`${prefix}&${data}`)));
  }
}

/** Encrypts a text like `EncryptUtil.aesEncrypt`, but in steps so short that none holds up a frame. */
export class GradualEncryption {
  /** Missing until the last step. */
  result: string | undefined;

  private readonly bytes: Uint8Array;
  private readonly salt = randomBytes(8);
  private secret: ReturnType<typeof derive> | undefined;
  /** The cipher chains its blocks, so each piece goes on from the last block before it. */
  private lastBlock: Uint8Array | undefined;
  private base64 = '';
  private at = 0;

  constructor(readonly text: string) {
    this.bytes = utf8ToBytes(text);
  }

  step(): void {
    const { at, bytes, salt } = this;
    const secret = (this.secret ??= derive(salt));
    const end = at + STEP;
    const isLast = end > bytes.length;
    const cipher = cbc(secret.key, this.lastBlock ?? secret.iv, { disablePadding: !isLast });
    const piece = cipher.encrypt(bytes.subarray(at, end));
    this.base64 += toBase64(piece);
    this.lastBlock = piece.subarray(-BLOCK);
    this.at = end;
    if (isLast) this.result = packed(this.base64, secret.iv, salt);
  }
}

function packed(base64: string, iv: Uint8Array, salt: Uint8Array): string {
  return JSON.stringify({ ct: base64, iv: bytesToHex(iv), s: bytesToHex(salt) });
}

/** OpenSSL's EVP_BytesToKey with MD5 and one round: a 32-byte key and a 16-byte IV. */
function derive(salt: Uint8Array): { key: Uint8Array; iv: Uint8Array } {
  const secret = concatBytes(utf8ToBytes(EncryptUtil.key), salt);
  const first = md5(secret);
  const second = md5(concatBytes(first, secret));
  return { key: concatBytes(first, second), iv: md5(concatBytes(second, secret)) };
}

/** A function takes only so many arguments, so that long data is turned into text in pieces. */
function toBase64(bytes: Uint8Array): string {
  let text = '';
  for (let from = 0; from < bytes.length; from += PIECE)
    text += String.fromCharCode(...bytes.subarray(from, from + PIECE));
  return btoa(text);
}

export function fromBase64(text: string): Uint8Array<ArrayBuffer> {
  return Uint8Array.from(atob(text), (char) => char.charCodeAt(0));
}
