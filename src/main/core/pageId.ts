/** Tells this page from the player's others, in the same browser or elsewhere. A reload makes a new page. */
export const pageId = Math.random().toString(36).slice(2);
