/** Ad placements: the ids in the ad table. */
export enum ADID {
  GeneralEquipmentBox = 1,
  RadiantEquipmentBox = 2,
  GeneralGemBox = 3,
  RadiantGemBox = 4,
  ExchangeCoin = 5,
  RandomDraw = 6,
  Coin = 7,
  RandomGem = 8,
  /** The secret research. */
  MiYan = 9,
  ExchangePower = 10,
  DoubleBonus = 11,
  RefreshSkill = 12,
  RandomEquip = 13,
  FreeDiamond = 14,
  GiftExchangePower = 15,
  GiftExchangeDiamond = 16,
  ResourceSweepCoupons = 17,
  PatrolQuickGains = 18,
  NormalHeroBox = 19,
}
