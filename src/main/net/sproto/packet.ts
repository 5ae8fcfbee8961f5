import { decodeStruct, encodeStruct } from '#main/net/sproto/codec';
import { parseSchema } from '#main/net/sproto/parseSchema';
import type { StructType } from '#main/net/sproto/Schema';
import { packZeros, unpackZeros } from '#main/net/sproto/zeroPack';

type Values = Record<string, unknown>;

/**
 * `type` identifies the protocol and `session` the request. Responses have no `type`; pushes have no
 * `session`.
 */
export interface PacketHeader {
  type?: number;
  session?: number;
}

const [header] = parseSchema('.package { type 0 : integer  session 1 : integer }').types;

export function writePacket(head: PacketHeader, type: StructType | undefined, values: object): Uint8Array {
  const first = encodeStruct(header, { ...head });
  const second = type ? encodeStruct(type, values as Values) : new Uint8Array();
  const bytes = new Uint8Array(first.length + second.length);
  bytes.set(first);
  bytes.set(second, first.length);
  return packZeros(bytes);
}

/**
 * Decodes the header; the body is decoded on demand once its type is known. Throws on a malformed packet, and on one of
 * more than `most` bytes.
 */
export function readPacket(
  packet: Uint8Array,
  most?: number,
): PacketHeader & { body(type?: StructType): Values } {
  const bytes = unpackZeros(packet, most);
  const { values, size } = decodeStruct(header, bytes);
  return { ...values, body: (type) => (type ? decodeStruct(type, bytes.subarray(size)).values : {}) };
}
