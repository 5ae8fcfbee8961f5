import type { IncomingMessage } from 'node:http';
import { isRecord } from '#main/net/shape';
import { HttpFailure } from '#server/http/HttpFailure';

const MOST_BYTES = 1_000_000;

export async function readBody(request: IncomingMessage): Promise<string> {
  const chunks: Buffer[] = [];
  let size = 0;
  // A request that is refused in the middle must live on, so that the client hears why.
  for await (const chunk of request.iterator({ destroyOnReturn: false }) as AsyncIterable<Buffer>) {
    size += chunk.length;
    if (size > MOST_BYTES) throw new HttpFailure(413, 'The request is too long');
    chunks.push(chunk);
  }
  return Buffer.concat(chunks).toString('utf8');
}

/**
 * The fields of a post. Clients label every body as a form, so its text tells what it is: JSON, a raw JSON
 * text after "req=", or form fields.
 */
export function bodyFields(body: string): Record<string, unknown> {
  const json = body.startsWith('req=') ? body.slice(4) : body;
  if (!json.trimStart().startsWith('{')) return Object.fromEntries(new URLSearchParams(body));
  try {
    const fields: unknown = JSON.parse(json);
    if (isRecord(fields)) return fields;
  } catch {}
  throw new HttpFailure(400, 'The request is no valid JSON');
}
