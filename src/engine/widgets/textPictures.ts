import type { Picture } from '#engine/Picture';

/**
 * Pictures that texts can contain, such as the sign of a currency. Each has a blank character of the fonts and is
 * drawn over it, so texts with pictures are measured, wrapped and shrunk like any other.
 */
export const textPictures = new Map<string, () => Picture | undefined>();
