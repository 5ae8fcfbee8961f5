/**
 * Defines the workshop type numbers and the shape of one workshop's state.
 */
export enum EWorkshopType {
  GOLD = 1,
  STONE = 2,
}

export interface SWorkshopData {
  type: number;
  level: number;
  upgradeTime: number;
  outputNum: number;
  outputTime: number;
}
