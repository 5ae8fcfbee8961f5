import { SprotoClient } from '#main/net/SprotoClient';

/** The one long connection of the run. */
export const spc = new SprotoClient();
