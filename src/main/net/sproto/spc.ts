import { SprotoClient } from '#main/net/sproto/SprotoClient';

/** The shared socket connection. */
export const spc = new SprotoClient();
