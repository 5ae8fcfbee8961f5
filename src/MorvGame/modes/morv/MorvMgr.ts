/** The seasons of the Morv challenge. */
export class MorvMgr {}
