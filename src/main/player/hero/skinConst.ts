/** The outfit that every player starts with. It has no stars. */
export const DEFAULT_SKIN = 'sk1000';
export const DEFAULT_SKIN_IMAGE = 'sk_default';
/** Copies of an outfit's item that activate it or add a star. */
export const SKIN_COPIES = 60;
export const MAX_SKIN_STAR = 5;
