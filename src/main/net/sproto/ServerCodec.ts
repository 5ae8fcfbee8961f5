import type { Schemas } from '#main/net/sproto/joinSchemas';
import { readPacket, writePacket } from '#main/net/sproto/packet';

interface Request {
  name: string;
  session: number;
  args: Record<string, unknown>;
}

/** Packed zeros take next to no space, but a long list of empty records takes long to read. */
const MOST_BYTES = 0x10000;

/** The server side of the protocol. */
export class ServerCodec {
  constructor(private readonly schemas: Schemas) {}

  /** Throws if the bytes are not a valid request. */
  decode(bytes: Uint8Array): Request {
    const { type, session, body } = readPacket(bytes, MOST_BYTES);
    if (type === undefined || session === undefined) throw new Error('The packet is no request');
    const { name, request } = this.schemas.requests.protocol(type);
    return { name, session, args: body(request) };
  }

  encodeAnswer({ name, session }: Pick<Request, 'name' | 'session'>, answer: object): Uint8Array {
    return writePacket({ session }, this.schemas.requests.protocol(name).response, answer);
  }

  encodePush(tag: number, body: object): Uint8Array {
    return writePacket({ type: tag }, this.schemas.pushes.protocol(tag).request, body);
  }
}
