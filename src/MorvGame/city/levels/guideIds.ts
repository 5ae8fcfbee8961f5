// The guides that point at the level list.

export const START_GUIDE = '1001';
export const BOX_GUIDE = '2002';
export const DETAILS_GUIDE = '5005';
