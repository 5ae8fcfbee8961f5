/** The universal item cell. */
export class ItemCmpt {}
