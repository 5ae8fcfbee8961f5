/**
 * The code of a request whose reply never arrived. A long connection that the server doesn't know yet answers with
 * the same code, `VERIFY_AGAIN`.
 */
export const NO_REPLY = -1;
