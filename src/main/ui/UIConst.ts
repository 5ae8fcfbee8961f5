/** The pages of the main city. */
export enum EUIName {
  Shop = 'Shop',
  Equip = 'Equip',
  MainCity = 'MainCity',
  Castle = 'Castle',
  Challenge = 'Challenge',
}

/** Claim state of a level chest or other reward. */
export enum EmRewardState {
  NotGet = 0,
  CanGet = 1,
  HasGet = 2,
}
