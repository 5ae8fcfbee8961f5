/** Keeps the tree of badges. */
export class RedPointCtrl {}
