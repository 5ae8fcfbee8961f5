import { compileSchema } from '#main/net/sproto/schemaBundle';
import { pushSchema, requestSchema } from '#main/net/sproto/schemas';

/** The compiled schema of what the server sends unasked. */
export const getS2cSpb = (): Uint8Array => compileSchema(pushSchema());

/** The compiled schema of what the client asks. */
export const getC2sSpb = (): Uint8Array => compileSchema(requestSchema());
