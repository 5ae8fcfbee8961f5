/** The data of the empty recharge screen, which shows none. Nothing uses this class. */
export class RechargeModel {}
