import { SprotoClient } from '#main/net/sproto/SprotoClient';

/** The one long connection of the run. */
export const spc = new SprotoClient();
