/** The data of the empty screen of the monthly cards, which shows none. */
export class MonthlyCardModel {}
