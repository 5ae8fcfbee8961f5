import type { PacketCodec } from '#server/socket/PacketCodec';

const bytes = (value: object) => new TextEncoder().encode(JSON.stringify(value));

/** Packets as JSON, for tests of what happens around them. */
export const jsonCodec: PacketCodec = {
  decode: (packet) => JSON.parse(new TextDecoder().decode(packet)),
  encodeAnswer: ({ session }, answer) => bytes({ session, answer }),
  encodePush: (tag, body) => bytes({ tag, body }),
};
