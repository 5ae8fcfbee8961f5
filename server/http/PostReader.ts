import { once } from 'node:events';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { setImmediate } from 'node:timers/promises';
import { isRecord } from '#main/net/shape';
import { HttpFailure } from '#server/http/HttpFailure';
import type { Load } from '#server/http/Load';

const MOST_BYTES = 1_000_000;
/** A piece may be a single byte, and costs hundreds by itself. The smallest networks send 500 at a time. */
const MOST_PIECES = 2000;
const MOST_FORM_FIELDS = 100;

/** Parsing a long post takes so long that short ones shouldn't wait for several of them. */
const LONG_POST_BYTES = 5000;

/** Reads the posts of all clients, and bounds what each of them costs the others. */
export class PostReader {
  private lastTurn = Promise.resolve();

  constructor(private readonly load: Load) {}

  /** Returns the fields of a post's body. */
  async read(request: IncomingMessage, response: ServerResponse): Promise<Record<string, unknown>> {
    const { socket } = request;
    try {
      const body = await this.receive(request);
      if (body.length > LONG_POST_BYTES) await this.turn(response);
      return bodyFields(body.toString());
    } finally {
      this.load.set(socket, 0);
    }
  }

  private async receive(request: IncomingMessage): Promise<Buffer> {
    const length = Number(request.headers['content-length'] ?? 0);
    if (length > MOST_BYTES) throw new HttpFailure(413, 'The request is too long');
    this.load.set(request.socket, length);
    const pieces: Buffer[] = [];
    // Keep the stream open when a request is rejected midway, so the client receives the error.
    for await (const piece of request.iterator({ destroyOnReturn: false }) as AsyncIterable<Buffer>) {
      if (pieces.push(piece) > MOST_PIECES) throw new HttpFailure(413, 'The request is in too many pieces');
    }
    return Buffer.concat(pieces);
  }

  /** Waits for a turn of the event loop that no other long post has. Throws if the client leaves meanwhile. */
  private async turn(response: ServerResponse): Promise<void> {
    this.lastTurn = this.lastTurn.then(() => setImmediate());
    await Promise.race([this.lastTurn, once(response, 'close')]);
    if (response.destroyed) throw new HttpFailure(400, 'The client has left');
  }
}

/**
 * Parses a POST body. Clients label every body as a form, so the format is detected from the text: JSON, raw
 * JSON after "req=", or form fields.
 */
export function bodyFields(body: string): Record<string, unknown> {
  const json = body.startsWith('req=') ? body.slice(4) : body;
  if (!json.trimStart().startsWith('{')) {
    const isTooLong = body.split('&', MOST_FORM_FIELDS + 1).length > MOST_FORM_FIELDS;
    if (isTooLong) throw new HttpFailure(413, 'The form has too many fields');
    // Cloned, because each field would keep the whole body in memory.
    return structuredClone(Object.fromEntries(new URLSearchParams(body)));
  }
  try {
    const fields: unknown = JSON.parse(json);
    if (isRecord(fields)) return fields;
  } catch {}
  throw new HttpFailure(400, 'The request is not valid JSON');
}
