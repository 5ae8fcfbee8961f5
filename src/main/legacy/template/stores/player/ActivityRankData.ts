export default class ActivityRankData {}
