/** The session is over: the account has logged in elsewhere. */
export const LOGGED_OUT = 401;

/** The server is still working on an earlier request, and hasn't executed this one. */
export const BUSY = 409;
