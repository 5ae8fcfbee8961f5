/*
 * Tests the binary format of the long connection from the inside out: single records, the packing
 * of zero bytes, then whole packets between client and server codecs. Fixed forms are written as
 * hex digits. The client's schemas are compiled and read back first, so the packet tests cover
 * that step as well.
 */
import { describe, expect, it } from 'vitest';
import { random, seed } from '#engine/random';
import { decodeStruct, encodeStruct } from '#main/net/sproto/codec';
import { parseSchema } from '#main/net/sproto/parseSchema';
import { ServerCodec } from '#main/net/sproto/ServerCodec';
import { SprotoHost } from '#main/net/sproto/SprotoHost';
import { schemas } from '#main/net/sproto/SprotoSpbData';
import { compileSchema, readSchema } from '#main/net/sproto/schemaBundle';
import { packZeros, unpackZeros } from '#main/net/sproto/zeroPack';

/**
 * Takes the first two types in the order of their declaration. The jump from tag 2 to tag 5 makes
 * the codec handle unused tags.
 */
const [person, numbers] = parseSchema(`
  .person { name 0 : string  age 1 : integer  marital 2 : boolean  children 3 : *person }
  .numbers { small 0 : *integer  wide 1 : *integer  flags 2 : *boolean  one 5 : integer  bag 6 : *entry()  byId 7 : *person(name) }
  .entry { key 0 : string  value 1 : integer }
`).types;

const bytes = (hex: string) => Uint8Array.from(hex.match(/../g) ?? [], (pair) => Number.parseInt(pair, 16));
/**
 * The padding keeps two digits for each byte: 5 becomes 05, and without it the pairs would shift.
 */
const hex = (data: Uint8Array) => Array.from(data, (byte) => byte.toString(16).padStart(2, '0')).join('');

describe('records', () => {
  it.each([
    [
      { name: 'Alice', age: 13, marital: false },
      '0300' + '0000' + '1c00' + '0200' + '05000000' + '416c696365',
    ],
    [
      { name: 'Bob', age: 40, children: [{ name: 'Alice', age: 13 }] },
      '0400' +
        '0000' +
        '5200' +
        '0100' +
        '0000' +
        '03000000426f62' +
        '13000000' +
        '0f000000' +
        '0200' +
        '0000' +
        '1c00' +
        '05000000416c696365',
    ],
  ])('%j has its fixed form', (values, form) => {
    // Numbers are little-endian. Alice has 3 fields: 0000 refers to the data part, 1c00 is 28 =
    // (13 + 1) * 2, and 0200 is false. Her name follows after its length, 5. In Bob's record 0100
    // skips the missing `marital`; his list takes 19 bytes, a length of 4 and a child of 15.
    expect(hex(encodeStruct(person, values))).toBe(form);
    expect(decodeStruct(person, bytes(form))).toEqual({ values, size: form.length / 2 });
  });

  it('keep numbers of every size, lists and maps', () => {
    const values = {
      small: [1, -2, 70_000],
      wide: [2 ** 40, -1],
      flags: [true, false],
      one: -5,
      bag: { '1_x': 7, b: -1 },
      byId: { Ann: { name: 'Ann', age: 32_767 } },
    };
    // The values sit at the limits: (32,767 + 1) * 2 no longer fits into 16 bits, and 2 ** 40
    // needs 64-bit elements, which -1 has to share with its sign intact. The key Ann comes from
    // the record's own name.
    expect(decodeStruct(numbers, encodeStruct(numbers, values)).values).toEqual(values);
    // Empty lists and maps must come back empty, not missing.
    expect(decodeStruct(numbers, encodeStruct(numbers, { small: [], bag: {} })).values).toEqual({
      small: [],
      bag: {},
    });
    expect(() => encodeStruct(numbers, { one: 'x' })).toThrow('"one"');
  });
});

it.each([
  ['080000000300020019000000aa010000', '510803023119aa01'],
  ['8a'.repeat(24), `ff02${'8a'.repeat(24)}`],
  ['0000000000000000', '00'],
])('%s is packed as %s', (plain, packed) => {
  // Each group of 8 bytes becomes a mask of its non-zero bytes, then those bytes. In the first
  // group bytes 0, 4 and 6 are set: 1 + 16 + 64 = 0x51, then 08 03 02. Groups without zeros are
  // copied whole after ff and their number less one, so 24 bytes give 02.
  expect(hex(packZeros(bytes(plain)))).toBe(packed);
  expect(hex(unpackZeros(bytes(packed)))).toBe(plain);
});

describe('the long connection', () => {
  const server = new ServerCodec(schemas);
  const client = () => {
    const host = new SprotoHost(readSchema(compileSchema(schemas.pushes)));
    return { host, pack: host.attach(readSchema(compileSchema(schemas.requests))) };
  };

  it('carries requests, answers and pushes', () => {
    const { host, pack } = client();
    const args = { sidAccount: [{ sid: 1, account: 'bob' }] };
    const request = server.decode(pack('friend_request_friend', args, 70_000));
    expect(request).toEqual({ name: 'friend_request_friend', session: 70_000, args });
    expect(host.dispatch(server.encodeAnswer(request, { r: 101, msg: '已申请' }))).toEqual({
      kind: 'response',
      session: 70_000,
      body: { r: 101, msg: '已申请' },
    });
    const piece = { id: '101', uid: 'u1', count: 1, attributes: { '1_7': { id: '7', count: 12 } } };
    const prize = server.decode(pack('pvp_teamRaidOver', { uid: 'r', fight: '{}' }, 1));
    const rewards = { r: 0, items: { 10001: { id: '10001', count: 2 ** 33 } }, equipmentList: { u1: piece } };
    expect(host.dispatch(server.encodeAnswer(prize, rewards))).toMatchObject({ body: rewards });
    expect(host.dispatch(server.encodePush(40, { content: 'hi', chatCharacter: { name: '法师' } }))).toEqual({
      kind: 'push',
      tag: 40,
      body: { content: 'hi', chatCharacter: { name: '法师' } },
    });
  });

  it('refuses damaged packets in a moment, however they are damaged', () => {
    const { pack } = client();
    const packet = pack('global_chat', { tag: 1, content: 'a text that is long enough', toAccount: 'x' }, 9);
    // A fixed seed repeats the same damage in every run.
    seed(7);
    let refused = 0;
    for (let i = 0; i < 3000; i++) {
      // Keeps at least one byte, so the index drawn next is always valid.
      const damaged = packet.slice(0, 1 + Math.floor(random() * packet.length));
      damaged[Math.floor(random() * damaged.length)] = Math.floor(random() * 256);
      try {
        server.decode(damaged);
      } catch {
        refused++;
      }
    }
    // Some damaged packets still decode, as a new byte may equal the old one or form another valid
    // value, so not all 3000 have to be refused.
    expect(refused).toBeGreaterThan(1000);
  });
});
