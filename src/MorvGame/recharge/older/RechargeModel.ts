/** The data of the empty recharge screen, which shows none. */
export class RechargeModel {}
