/** The tabs of the equipment page. */
export enum EChooseCellType {
  Equip,
  Gemstone,
  Lineup,
  Bag,
}
