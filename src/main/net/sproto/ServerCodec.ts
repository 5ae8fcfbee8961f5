import { readPacket, writePacket } from '#main/net/sproto/packet';
import type { Schema } from '#main/net/sproto/Schema';
import { pushSchema, requestSchema } from '#main/net/sproto/schemas';

interface Request {
  name: string;
  session: number;
  args: Record<string, unknown>;
}

/** The server's end of the protocol. */
export class ServerCodec {
  private readonly requests: Schema = requestSchema();
  private readonly pushes: Schema = pushSchema();

  /** Throws on bytes that are no request. */
  decode(bytes: Uint8Array): Request {
    const { type, session, body } = readPacket(bytes);
    if (type === undefined || session === undefined) throw new Error('The packet is no request');
    const { name, request } = this.requests.protocol(type);
    return { name, session, args: body(request) };
  }

  encodeAnswer({ name, session }: Pick<Request, 'name' | 'session'>, answer: object): Uint8Array {
    return writePacket({ session }, this.requests.protocol(name).response, answer);
  }

  encodePush(tag: number, body: object): Uint8Array {
    return writePacket({ type: tag }, this.pushes.protocol(tag).request, body);
  }
}
