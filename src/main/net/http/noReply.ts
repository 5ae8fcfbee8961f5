/** The code of a request whose reply never arrived. */
export const NO_REPLY = -1;
