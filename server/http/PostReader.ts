import type { IncomingMessage } from 'node:http';
import { isRecord } from '#main/net/shape';
import { HttpFailure } from '#server/http/HttpFailure';
import type { Load } from '#server/http/Load';
import type { Turns } from '#server/http/Turns';

const MOST_BYTES = 1_000_000;
/** A piece may be a single byte, and costs hundreds by itself. The smallest networks send 500 at a time. */
const MOST_PIECES = 2000;
const MOST_FORM_FIELDS = 100;

/** Reads the posts of all clients, and bounds what each of them costs the others. */
export class PostReader {
  constructor(
    private readonly load: Load,
    private readonly turns: Turns,
  ) {}

  /** Returns the fields of a post's body, in the turn in which it may run. */
  async read(request: IncomingMessage): Promise<Record<string, unknown>> {
    const { socket, headers } = request;
    const length = Number(headers['content-length'] ?? 0);
    if (length > MOST_BYTES) throw new HttpFailure(413, 'The request is too long');
    this.load.add(socket, length);
    try {
      const body = await receive(request);
      await this.turns.next(socket);
      return bodyFields(body.toString());
    } finally {
      this.load.add(socket, -length);
    }
  }
}

async function receive(request: IncomingMessage): Promise<Buffer> {
  const pieces: Buffer[] = [];
  // Keep the stream open when a request is rejected midway, so the client receives the error.
  for await (const piece of request.iterator({ destroyOnReturn: false }) as AsyncIterable<Buffer>) {
    if (pieces.push(piece) > MOST_PIECES) throw new HttpFailure(413, 'The request is in too many pieces');
  }
  return Buffer.concat(pieces);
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
