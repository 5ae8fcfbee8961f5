/** The data of the empty screen of the monthly cards, which shows none. Nothing uses this class. */
export class MonthlyCardModel {}
