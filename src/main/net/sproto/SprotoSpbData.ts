import { joinSchemas, type SchemaPart } from '#main/net/sproto/joinSchemas';
import { compileSchema } from '#main/net/sproto/schemaBundle';

const parts = import.meta.glob<SchemaPart>('./schemas/*.ts', { eager: true, import: 'default' });

export const schemas = joinSchemas(Object.values(parts));

/** The compiled schema of server pushes. */
export const getS2cSpb = (): Uint8Array => compileSchema(schemas.pushes);

/** The compiled schema of client requests. */
export const getC2sSpb = (): Uint8Array => compileSchema(schemas.requests);
