import { readPacket, writePacket } from '#main/net/sproto/packet';
import type { Schema, StructType } from '#main/net/sproto/Schema';

type Values = Record<string, unknown>;

/** An incoming message: a response to a request, or a tagged push. */
export type Incoming =
  { kind: 'response'; session: number; body: Values } | { kind: 'push'; tag: number; body: Values };

/** Packs the request of a protocol. */
export type RequestPacker = (name: string, args: object, session: number) => Uint8Array;

/** The client side of the protocol. Tracks the response type expected for each pending request. */
export class SprotoHost {
  private readonly answers = new Map<number, StructType | undefined>();

  constructor(private readonly pushes: Schema) {}

  attach(requests: Schema): RequestPacker {
    return (name, args, session) => {
      const { tag, request, response } = requests.protocol(name);
      const packet = writePacket({ type: tag, session }, request, args);
      this.answers.set(session, response);
      return packet;
    };
  }

  /** Throws on a malformed packet or a response with no matching request. */
  dispatch(packet: Uint8Array): Incoming {
    const { type, session, body } = readPacket(packet);
    if (type !== undefined)
      return { kind: 'push', tag: type, body: body(this.pushes.protocol(type).request) };
    if (session === undefined || !this.answers.has(session)) throw new Error(`No request ${session} waits`);
    const answer = this.answers.get(session);
    this.answers.delete(session);
    return { kind: 'response', session, body: body(answer) };
  }
}
