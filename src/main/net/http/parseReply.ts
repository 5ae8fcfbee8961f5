import type { Reply } from '#main/player/records';

/** Throws unless the text is a JSON object whose code, if present, is an integer or an integer string. */
export function parseReply(text: string | undefined): Partial<Reply> {
  const value: unknown = JSON.parse(text ?? '');
  if (typeof value !== 'object' || value === null || Array.isArray(value)) {
    throw new TypeError('The reply is no record');
  }
  const { r } = value as { r?: unknown };
  if (r === undefined || r === null) return value;
  const isCode = (typeof r === 'number' || typeof r === 'string') && /^-?\d+$/.test(String(r));
  if (!isCode) throw new TypeError(`The reply's code is no number: ${JSON.stringify(r)}`);
  return { ...value, r: Number(r) };
}
