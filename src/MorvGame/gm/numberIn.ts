import type { EditBox } from '#engine/widgets/EditBox';

/** Returns 0 for an empty or unreadable text. */
export const numberIn = (box: EditBox): number => Number(box.string) || 0;
