/** The pages of the main city. */
export enum EUIName {
  Shop = 'Shop',
  Equip = 'Equip',
  MainCity = 'MainCity',
  Castle = 'Castle',
  Challenge = 'Challenge',
}

/** Where a level box or another reward stands. */
export enum EmRewardState {
  NotGet = 0,
  CanGet = 1,
  HasGet = 2,
}
