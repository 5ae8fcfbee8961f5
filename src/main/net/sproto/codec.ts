/*
 * Turns plain objects into sproto bytes and back, led by the field list of a struct. encodeStruct
 * keeps small numbers and booleans in the word list and hands everything else to encodeValue or
 * encodeList, which return to encodeStruct for nested structs. The decoders mirror these steps, so
 * a change on one side needs its counterpart on the other. Nothing is kept between calls. Fields
 * must be in ascending tag order, because a gap word can only move the tag forward.
 */
import type { Field, StructType } from '#main/net/sproto/Schema';

type Values = Record<string, unknown>;

const utf8 = new TextEncoder();
/**
 * With `fatal` set, bytes that are not valid UTF-8 throw instead of turning into replacement
 * characters.
 */
const fromUtf8 = new TextDecoder('utf-8', { fatal: true });

/** Values below this are stored inline in the field list; all others go in the data section. */
const SMALL = 0x7fff;

/**
 * Encodes a struct: the field count, one word per field, then the data of fields that don't fit in a word.
 */
export function encodeStruct({ fields }: StructType, values: Values): Uint8Array {
  const words: number[] = [];
  const data: Uint8Array[] = [];
  let next = 0;
  for (const field of fields) {
    const value = values[field.name];
    // A null is left out just like undefined and comes back as a missing property, whereas an
    // empty list is written and comes back empty.
    if (value === undefined || value === null) continue;
    // An odd word skips tags. After tag 0 the expected tag is 1, so a field with tag 3 writes (3 -
    // 1) * 2 - 1 = 3, and the decoder adds (3 + 1) / 2 = 2 to arrive at 3.
    if (field.tag > next) words.push((field.tag - next) * 2 - 1);
    next = field.tag + 1;
    const small = field.isList ? undefined : smallNumber(field, value);
    // An even word holds the value plus one, doubled, as 0 announces data: 5 becomes 12. The
    // largest inline value, 32766, gives 65534 and still fits in 16 bits; 32767 would wrap to 0.
    words.push(small === undefined ? 0 : (small + 1) * 2);
    if (small === undefined)
      data.push(sized(field.isList ? encodeList(field, value) : encodeValue(field, value)));
  }
  // The count includes the gap words, because the decoder expects the data section at 2 + count *
  // 2.
  return joined([littleEndian([words.length, ...words], 2), ...data]);
}

/** Decodes a struct and returns it with its size in bytes. Unknown fields are skipped. */
export function decodeStruct(type: StructType, bytes: Uint8Array): { values: Values; size: number } {
  const view = viewOf(bytes);
  const count = view.getUint16(0, true);
  const values: Values = {};
  let tag = 0;
  let at = 2 + count * 2;
  for (let i = 0; i < count; i++) {
    const word = view.getUint16(2 + i * 2, true);
    if (word & 1) {
      tag += (word + 1) / 2;
      continue;
    }
    const field = type.fields.find((each) => each.tag === tag);
    // Unknown fields advance the tag too, or every later field would be matched one tag too low.
    tag++;
    if (word) {
      // False travels as word 2 and true as word 4.
      if (field) values[field.name] = field.type === 'boolean' ? word > 2 : word / 2 - 1;
      continue;
    }
    const content = contentAt(bytes, at);
    // The position moves on even if no field claims the content; otherwise the next field would
    // read these bytes.
    at += 4 + content.length;
    if (field) values[field.name] = field.isList ? decodeList(field, content) : decodeValue(field, content);
  }
  return { values, size: at };
}

function smallNumber({ name, type }: Field, value: unknown): number | undefined {
  if (type === 'boolean') return value ? 1 : 0;
  if (type !== 'integer') return undefined;
  const number = whole(name, value);
  return number >= 0 && number < SMALL ? number : undefined;
}

function whole(name: string, value: unknown): number {
  // Fractions are rounded and numeric strings accepted, so 2.6 gives 3 and "12" gives 12. NaN,
  // infinities and anything beyond 2^53 - 1 in size throw below.
  const number = Math.round(Number(value));
  if (!Number.isSafeInteger(number)) throw new TypeError(`"${name}" is no whole number: ${value}`);
  return number;
}

function encodeValue({ name, type }: Field, value: unknown): Uint8Array {
  if (type === 'string') return utf8.encode(String(value));
  if (type === 'integer') return integers([whole(name, value)]);
  if (typeof type === 'string') throw new TypeError(`"${name}" always fits into a word`);
  return encodeStruct(type, value as Values);
}

function decodeValue({ type }: Field, content: Uint8Array): unknown {
  if (type === 'string') return fromUtf8.decode(content);
  if (type === 'integer') return readInteger(viewOf(content), 0, content.length);
  if (typeof type === 'string') throw new RangeError('A boolean has no data');
  return decodeStruct(type, content).values;
}

function encodeList(field: Field, value: unknown): Uint8Array {
  const { name, type, key, isMap } = field;
  // A keyed list is given as an object. With `isMap`, { a: v } becomes [{ key: 'a', value: v }];
  // otherwise just the values are sent, and decodeList takes the property names from their key
  // field.
  const list = key ? listOf(value as Values, isMap) : Array.from(value as Iterable<unknown>);
  if (type === 'boolean') return Uint8Array.from(list, (each) => (each ? 1 : 0));
  if (type !== 'integer') return joined(list.map((each) => sized(encodeValue(field, each))));
  // An empty list has no width byte, which decodeIntegers expects, and would make the division
  // below 0 / 0.
  if (!list.length) return new Uint8Array();
  const numbers = list.map((each) => whole(name, each));
  const content = integers(numbers);
  return joined([Uint8Array.of(content.length / numbers.length), content]);
}

function listOf(record: Values, isMap?: boolean): unknown[] {
  return isMap ? Object.entries(record).map(([key, value]) => ({ key, value })) : Object.values(record);
}

function decodeList(field: Field, content: Uint8Array): unknown {
  const { type, key, isMap } = field;
  if (type === 'boolean') return Array.from(content, (byte) => byte !== 0);
  if (type === 'integer') return decodeIntegers(content);
  const list: unknown[] = [];
  for (let at = 0; at < content.length; ) {
    const element = contentAt(content, at);
    at += 4 + element.length;
    list.push(decodeValue(field, element));
  }
  if (!key) return list;
  // If two elements share a key, the later one wins.
  return Object.fromEntries(
    (list as Values[]).map((element) => [element[key], isMap ? element.value : element]),
  );
}

function decodeIntegers(content: Uint8Array): number[] {
  if (!content.length) return [];
  const width = content[0];
  const count = (content.length - 1) / width;
  // A width of 0 ends here as well, since the division then gives NaN or Infinity.
  if (!Number.isInteger(count)) throw new RangeError('A list of numbers is cut off');
  return Array.from({ length: count }, (_, i) => readInteger(viewOf(content), 1 + i * width, width));
}

/** Encodes four bytes per integer, or eight if any of them needs it. */
function integers(numbers: readonly number[]): Uint8Array {
  // `| 0` wraps to 32 signed bits, so a number outside that range no longer equals itself. A
  // single such number widens the whole list.
  const width = numbers.every((number) => number === (number | 0)) ? 4 : 8;
  const bytes = new Uint8Array(numbers.length * width);
  const view = viewOf(bytes);
  for (const [i, number] of numbers.entries()) {
    if (width === 4) view.setInt32(i * 4, number, true);
    else view.setBigInt64(i * 8, BigInt(number), true);
  }
  return bytes;
}

function readInteger(view: DataView, at: number, width: number): number {
  if (width === 4) return view.getInt32(at, true);
  if (width === 8) return Number(view.getBigInt64(at, true));
  throw new RangeError(`A number of ${width} bytes`);
}

function sized(content: Uint8Array): Uint8Array {
  return joined([littleEndian([content.length], 4), content]);
}

function contentAt(bytes: Uint8Array, at: number): Uint8Array {
  const from = at + 4;
  const to = from + viewOf(bytes).getUint32(at, true);
  if (to > bytes.length) throw new RangeError('The packet is cut off');
  return bytes.subarray(from, to);
}

function littleEndian(numbers: readonly number[], width: 2 | 4): Uint8Array {
  const bytes = new Uint8Array(numbers.length * width);
  const view = viewOf(bytes);
  for (const [i, number] of numbers.entries()) {
    if (width === 2) view.setUint16(i * 2, number, true);
    else view.setUint32(i * 4, number, true);
  }
  return bytes;
}

function viewOf(bytes: Uint8Array): DataView {
  // Contents are subarrays sharing one buffer, so without the offset a view would start at the
  // beginning of that buffer.
  return new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
}

function joined(parts: readonly Uint8Array[]): Uint8Array {
  const bytes = new Uint8Array(parts.reduce((sum, part) => sum + part.length, 0));
  let at = 0;
  for (const part of parts) {
    bytes.set(part, at);
    at += part.length;
  }
  return bytes;
}
