/** Marks a node as the target of a guide step. */
export class PlayerGuide {}
