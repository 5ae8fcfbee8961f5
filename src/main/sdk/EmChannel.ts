/**
 * Gives the strings by which the platform configuration stores and compares channels and areas.
 */
export enum EmChannel {
  Local = 'local',
  Qev = 'qev',
  WeChat = 'wechat',
}

export enum EmArea {
  Local = 'local',
  Business = 'business',
  SimplifiedRegion = 'SimplifiedRegion',
  SoutheastAsia = 'SoutheastAsia',
  SouthKorea = 'SouthKorea',
  MiniGame = 'minigame',
}
