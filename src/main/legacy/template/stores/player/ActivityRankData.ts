export class ActivityRankData {}
