/** The session is over: the account has logged in elsewhere. */
export const LOGGED_OUT = 401;

/** The player doesn't have what a command costs. */
export const NOT_ENOUGH = 11;

/** What a command is for isn't open to the player, or not any more. */
export const LOCKED = 13;

/** The server is still working on an earlier request, and hasn't executed this one. */
export const BUSY = 409;

/** A name contains a word that isn't allowed. */
export const REFUSED_WORD = 502;

/** The server doesn't know this long connection yet, and hasn't run the request. */
export const VERIFY_AGAIN = -1;
