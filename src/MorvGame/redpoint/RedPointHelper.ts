/** Connects screens to the tree of badges. */
export class RedPointHelper {}
