export default class ScoreLevelData {}
