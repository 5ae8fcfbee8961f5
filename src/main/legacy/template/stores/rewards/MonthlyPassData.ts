export default class MonthlyPassData {}
