/** Knows where an item can be obtained, and leads there. */
export class ItemSourceHelper {}
