import { parseSchema } from '#main/net/sproto/parseSchema';
import type { Schema } from '#main/net/sproto/Schema';

/** One feature's part of the socket protocol: the default export of a file in `schemas/`. */
export interface SchemaPart {
  /** Records that both requests and pushes may use. */
  records?: string;
  requests?: string;
  pushes?: string;
}

export interface Schemas {
  /** Client requests and their responses. */
  requests: Schema;
  /** Server pushes. */
  pushes: Schema;
}

export function joinSchemas(parts: readonly SchemaPart[]): Schemas {
  const join = (direction: keyof Schemas) =>
    parseSchema(parts.flatMap((part) => [part.records, part[direction]]).join('\n'));
  return { requests: join('requests'), pushes: join('pushes') };
}
