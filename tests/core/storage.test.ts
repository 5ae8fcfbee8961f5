/*
 * Checks how StorageManager encrypts values, keeps them apart by player and page, and puts off
 * writes, and how BrowserStore copes with a device that refuses them. Most tests write through a
 * manager made anew for each test, then compare what it reads with the raw entry on the device.
 * Values given to setSoon are readable at once but reach the device later, through stepped frames,
 * hiding the screen, a change of player or a related direct write. The encrypted form is
 * recomputed with Node's own crypto, independently of the code under test.
 */
import { createDecipheriv, createHash } from 'node:crypto';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { BrowserStore } from '#engine/KeyValueStore';
import { stage } from '#engine/Stage';
import { screen } from '#engine/screen';
import { storage as device } from '#engine/system';
import { EncryptUtil, GradualEncryption } from '#main/core/storage/EncryptUtil';
import { StorageManager } from '#main/core/storage/StorageManager';
import { expectError } from '#tests/log';

/**
 * Feeding the parts in turn gives the same hash as their concatenation. The result stays a Buffer,
 * so it can go into the next round.
 */
const md5 = (...parts: (string | Buffer)[]) =>
  parts.reduce((hash, part) => hash.update(part), createHash('md5')).digest();

let storage: StorageManager;

beforeEach(() => {
  // The device outlives each test, so entries of the previous one have to go before a new manager
  // reads it.
  device.clear();
  storage = new StorageManager();
  storage.init('secret key', '0102030405');
});

/**
 * Reads past the manager: an entry is named by the md5 of key and user, "key_" when no user is
 * set. A value that is still waiting gives null here, though storage.get already returns it.
 */
const rawOf = (key: string, user = '') => device.getItem(md5(`${key}_${user}`).toString('hex'));

describe('stored values', () => {
  it.each([
    ['text', '城墙', '城墙'],
    ['number', 12.5, '12.5'],
    ['flag', true, 'true'],
    ['list', [1, 2], '[1,2]'],
    ['empty text', '', ''],
  ])('come back: %s', (_, value, text) => {
    // Values come back as text whatever their type was. Stored empty text counts as a value, so
    // the default doesn't replace it.
    storage.set('key', value);
    expect(storage.get('key', 'default')).toBe(text);
  });

  it('are written in the passphrase form that other tools read', () => {
    storage.set('key', 'value');
    const { ct, iv, s } = JSON.parse(rawOf('key')!);
    const secret = Buffer.concat([Buffer.from('secret key'), Buffer.from(s, 'hex')]);
    // Each md5 round takes the previous digest plus passphrase and salt, and yields 16 bytes.
    // Rounds one and two together form the 32-byte AES-256 key, and round three must equal the
    // stored iv.
    const first = md5(secret);
    const second = md5(first, secret);
    expect(iv).toBe(md5(second, secret).toString('hex'));
    const decipher = createDecipheriv('aes-256-cbc', Buffer.concat([first, second]), Buffer.from(iv, 'hex'));
    expect(decipher.update(ct, 'base64', 'utf8') + decipher.final('utf8')).toBe('value');
  });

  it('look different each time', () => {
    storage.set('key', 'value');
    const first = rawOf('key');
    storage.set('key', 'value');
    expect(rawOf('key')).not.toBe(first);
  });

  it('belong to one player', () => {
    storage.set('key', 'shared');
    storage.setUser('42');
    expect(storage.get('key')).toBe('');
    storage.set('key', 'own');
    storage.setUser('43');
    expect(storage.get('key')).toBe('');
    storage.setUser('42');
    expect(storage.get('key')).toBe('own');
  });

  // Zero is the delicate case: the number 0 is stored as '0' and comes back as 0, while the text
  // '0.0' gives the default 5, as empty text does.
  it.each([
    [undefined, 5],
    [0, 0],
    ['abc', 5],
    ['0.0', 5],
    ['', 5],
    [7.5, 7.5],
  ])('read as a number: %s', (value, number) => {
    if (value !== undefined) storage.set('key', value);
    expect(storage.getNumber('key', 5)).toBe(number);
  });

  it('read as JSON and as a flag', () => {
    storage.set('list', [1, 2]);
    // A stored 0 read as JSON gives the default 7, just like a key that was never set.
    storage.set('zero', 0);
    expect([storage.getJson('list', []), storage.getJson('zero', 7), storage.getJson('none', 7)]).toEqual([
      [1, 2],
      7,
      7,
    ]);
    storage.set('flag', true);
    expect(storage.getBoolean('flag')).toBe(true);
    storage.set('flag', null);
    expect(storage.getBoolean('flag')).toBe(false);
  });

  // Three ways to fail: text that isn't JSON, the right fields around a ciphertext of only 3 bytes
  // where AES needs whole 16-byte blocks, and JSON without the fields.
  it.each(['plain text', '{"ct":"AAAA","iv":"00","s":"0011223344556677"}', '{}'])(
    'that do not decrypt give the default: %s',
    (raw) => {
      device.setItem(md5('key_').toString('hex'), raw);
      expect([
        storage.get('key', 'default'),
        storage.getNumber('key', 5),
        storage.getJson('key', null),
      ]).toEqual(['default', 5, null]);
    },
  );

  it('that do not parse give the default', () => {
    storage.set('key', '{broken');
    expect(storage.getJson('key', 'default')).toBe('default');
  });

  it('refuse functions and loops, and keep what was there', () => {
    storage.set('key', 'old');
    const loop: Record<string, unknown> = {};
    // An object that contains itself can't be turned into JSON, so set has to give up before it
    // touches the old entry.
    loop.loop = loop;
    storage.set('key', loop);
    storage.set('key', () => {});
    expect(storage.get('key')).toBe('old');
    expectError('储存的值不能为方法', 1);
    expectError('解析失败', 1);
  });
});

describe('values that may wait', () => {
  /** Half a second of frames, each with what it puts off. */
  async function playOn(afterFrame?: () => void): Promise<void> {
    // Steps of zero seconds run frames without moving game time. The timeout after each one lets
    // pending promises and timers finish before the device is looked at.
    for (let i = 0; i < 30; i++) {
      stage.step(0);
      await new Promise((done) => setTimeout(done));
      afterFrame?.();
    }
  }

  beforeEach(() => {
    storage.setSoon('health', 90);
    storage.setSoon('enemies', [{ hp: 5 }]);
    storage.setSoon('health', 80);
  });

  it('are read at once, and written together', async () => {
    expect([storage.getNumber('health'), storage.getJson('enemies', [])]).toEqual([80, [{ hp: 5 }]]);
    const written = new Set<number>();
    // Counts after each frame how many of the two keys are on the device. The set ends as 0 and 2,
    // so no frame ever left one written without the other.
    await playOn(() => written.add(['health', 'enemies'].filter((key) => rawOf(key)).length));
    expect([...written]).toEqual([0, 2]);
    expect(storage.getNumber('health')).toBe(80);
  });

  it('of a battle are written before what it stores at once', () => {
    storage.setSoon('CombatEnemies', [{ hp: 5 }]);
    // Only this direct write comes between setSoon and the check, with no frame stepped, so it
    // must flush the waiting enemies. Otherwise the device could hold the cards of a battle
    // without its enemies.
    storage.set('CombatCards', 102);
    expect(rawOf('CombatEnemies')).not.toBeNull();
  });

  it('are all written before the game is hidden or the player changes', () => {
    screen.setShown(false);
    // A battle records its enemies only after it has heard that the game is hidden.
    storage.setSoon('wave', 3);
    // No frame runs in between, so hiding must write the first two at once, and setSoon must write
    // 'wave' itself while the game is hidden.
    expect([rawOf('health'), rawOf('enemies'), rawOf('wave')]).not.toContain(null);
    screen.setShown(true);
    storage.setSoon('shield', 7);
    storage.setUser('42');
    // rawOf looks under the empty user here, so the shield was written for the player who set it
    // and not for player 42.
    expect(rawOf('shield')).not.toBeNull();
    expect(storage.get('health')).toBe('');
  });

  it('are written again only when they have changed', async () => {
    await playOn();
    const before = rawOf('health');
    storage.setSoon('health', 70);
    storage.setSoon('health', 80);
    await playOn();
    await playOn();
    // Every write is salted anew, so an identical raw entry proves that going to 70 and back to 80
    // caused no second write.
    expect(rawOf('health')).toBe(before);
    storage.remove('health');
    // The same 80 again, but its entry is gone. If the removal didn't also clear the memory of
    // what was last written, this value would be skipped as unchanged.
    storage.setSoon('health', 80);
    await playOn();
    expect(rawOf('health')).not.toBeNull();
  });

  it("don't come back after a later value or a removal", async () => {
    // A direct write has to cancel the waiting 80, or a later frame would overwrite the 70.
    storage.set('health', 70);
    storage.remove('enemies');
    await playOn();
    await playOn();
    expect([storage.getNumber('health'), storage.get('enemies')]).toEqual([70, '']);
  });
});

// The lengths include both neighbours of 1536, to catch a letter lost or doubled at that edge, and
// the empty text, which must still produce a result.
it.each([0, 1, 1535, 1536, 1537, 5000])('a text of %i letters is encrypted in steps', (length) => {
  const encryption = new GradualEncryption('x'.repeat(length));
  // The limit of nine steps keeps an encryption that never finishes from hanging the test.
  for (let steps = 0; steps < 9 && !encryption.result; steps++) encryption.step();
  expect(EncryptUtil.aesDecrypt(encryption.result!)).toBe(encryption.text);
});

it('a battle belongs to the page of the latest login, and everything else to all pages', () => {
  const [older, newer] = ['older', 'newer'].map((page) => new StorageManager(page));
  // The older page goes through its whole login before the newer one starts, so the battle passes
  // to the newer page.
  for (const page of [older, newer]) {
    page.init('secret key', '0102030405');
    page.setUser('42');
    page.set('CombatLevel', 3);
  }
  // From here the older page has lost the battle: its Combat changes, removal included, stay
  // visible to itself alone, while 'music' reaches both pages.
  older.setSoon('CombatHP', 5);
  older.set('CombatWave', 1);
  older.remove('CombatLevel');
  older.set('music', 'off');
  screen.setShown(false);
  screen.setShown(true);
  const read = (page: StorageManager) =>
    ['CombatLevel', 'CombatHP', 'CombatWave', 'music'].map((key) => page.get(key));
  expect([read(older), read(newer)]).toEqual([
    ['', '5', '1', 'off'],
    ['3', '', '', 'off'],
  ]);
  // Logging in again takes the battle back and drops the older page's private values. The expected
  // level is set to '3' by hand, so it doesn't depend on what the newer page reads after losing
  // the battle.
  older.setUser('42');
  expect(read(older)).toEqual(read(newer).with(0, '3'));
  newer.remove('CombatLevel');
  expect(older.get('CombatLevel')).toBe('3');
});

/** A device that takes a few letters, until its owner forbids it. */
class SmallDevice {
  isForbidden = false;
  private readonly values = new Map<string, string>();

  constructor(private readonly most = 6) {}

  /**
   * Every access goes through this getter, so once forbidden, reads, removals and clearing throw
   * as well as writes.
   */
  private get open(): Map<string, string> {
    if (this.isForbidden) throw new DOMException('denied', 'SecurityError');
    return this.values;
  }

  getItem(key: string) {
    return this.open.get(key) ?? null;
  }

  setItem(key: string, value: string) {
    // The old text of the same key isn't counted, since the new one replaces it. With '1' under
    // wave, 'fire' makes 5 of 6 letters and fits, while 'fire,ice' makes 9 and throws before
    // anything is changed.
    const letters = [...this.open].reduce((sum, [each, text]) => sum + (each === key ? 0 : text.length), 0);
    if (letters + value.length > this.most) throw new DOMException('full', 'QuotaExceededError');
    this.values.set(key, value);
  }

  removeItem(key: string) {
    this.open.delete(key);
  }

  clear() {
    this.open.clear();
  }
}

it('a device that is full or forbidden costs only what the next page would find', () => {
  const small = new SmallDevice();
  const store = new BrowserStore(small as unknown as Storage);
  // A second store over the same device sees only what was really written, as a page opened later
  // would.
  const next = () => new BrowserStore(small as unknown as Storage);
  const read = (from = store) => ['wave', 'skills'].map((key) => from.getItem(key));
  store.setItem('wave', '1');
  store.setItem('skills', 'fire');
  store.setItem('skills', 'fire,ice');
  expect([read(), read(next())]).toEqual([
    ['1', 'fire,ice'],
    ['1', 'fire'],
  ]);
  store.setItem('skills', 'ice');
  expect(read(next())).toEqual(['1', 'ice']);
  small.isForbidden = true;
  // The page keeps the '2' in its own memory. 'skills' was held by the device alone, so it now
  // reads as null.
  store.setItem('wave', '2');
  expect(read()).toEqual(['2', null]);
  store.removeItem('wave');
  store.clear();
  expect(read()).toEqual([null, null]);
});

it('a battle that a full device holds only in part is not resumed, and the next one is', () => {
  const small = new SmallDevice(1000) as unknown as Storage;
  let page = new BrowserStore(small);
  // The mocks look up the variable `page` on each call, so assigning a new store to it below acts
  // as a reload.
  vi.spyOn(device, 'getItem').mockImplementation((key) => page.getItem(key));
  vi.spyOn(device, 'setItem').mockImplementation((...item) => page.setItem(...item));
  const read = () => ['CombatType', 'CombatCards', 'CombatEnemies'].map((key) => storage.get(key).length);
  storage.set('CombatType', 1);
  storage.set('CombatCards', '1,2');
  // Encrypted, these 1000 letters are longer than the whole device. The page still reads them from
  // memory, but the next page can't.
  storage.set('CombatEnemies', 'x'.repeat(1000));
  expect(read()).toEqual([1, 3, 1000]);
  page = new BrowserStore(small);
  // Length 0 means that CombatType is gone for the next page, so it finds no battle to resume
  // instead of one without enemies.
  expect(read()[0]).toBe(0);
  storage.set('CombatType', 1);
  page = new BrowserStore(small);
  expect(read()[0]).toBe(1);
  vi.restoreAllMocks();
});

it('needs a key and a vector', () => {
  expectError('iv 解析失败');
  // The first pair lacks the vector and the second the key; the casts only get them past the type
  // check.
  for (const [key, iv] of [['key'], [undefined, '00']])
    expect(() => new StorageManager().init(key as string, iv as string)).toThrow();
});

it('signs payments', () => {
  // A fixed digest pins how the three inputs are joined: a different order or separator would give
  // another signature.
  expect(EncryptUtil.calcPaySign('{"a":1}', 'key', 'prefix')).toBe(
    'f753811f3d7d56826442a74c69f89ba13897e98611e35f1dcd71d2bd078a64be',
  );
});
