import type { IncomingMessage } from 'node:http';
import { isRecord } from '#main/net/shape';
import { HttpFailure } from '#server/http/HttpFailure';

const MOST_BYTES = 1_000_000;

export async function readBody(request: IncomingMessage): Promise<string> {
  const chunks: Buffer[] = [];
  let size = 0;
  // Keep the stream open when a request is rejected midway, so the client receives the error.
  for await (const chunk of request.iterator({ destroyOnReturn: false }) as AsyncIterable<Buffer>) {
    size += chunk.length;
    if (size > MOST_BYTES) throw new HttpFailure(413, 'The request is too long');
    chunks.push(chunk);
  }
  return Buffer.concat(chunks).toString('utf8');
}

/**
 * Parses a POST body. Clients label every body as a form, so the format is detected from the text: JSON, raw
 * JSON after "req=", or form fields.
 */
export function bodyFields(body: string): Record<string, unknown> {
  const json = body.startsWith('req=') ? body.slice(4) : body;
  if (!json.trimStart().startsWith('{')) return Object.fromEntries(new URLSearchParams(body));
  try {
    const fields: unknown = JSON.parse(json);
    if (isRecord(fields)) return fields;
  } catch {}
  throw new HttpFailure(400, 'The request is not valid JSON');
}
