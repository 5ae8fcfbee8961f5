import { readdirSync } from 'node:fs';
import { joinSchemas, type SchemaPart } from '#main/net/sproto/joinSchemas';

const folder = new URL('../../src/main/net/sproto/schemas/', import.meta.url);

const modules: { default: SchemaPart }[] = await Promise.all(
  readdirSync(folder).map((file) => import(/* @vite-ignore */ new URL(file, folder).href)),
);

/** The WebSocket protocol, built from the same schema files as the client's. */
export const schemas = joinSchemas(modules.map((module) => module.default));
