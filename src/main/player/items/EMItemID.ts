/** Item ids referenced from code. Items are keyed by their id as a string. */
export enum EMItemID {
  MNone = '',
  /** Experience. The player's level is derived from its count. */
  MExp = '20001',
  /** Stamina. */
  MBodyPower = '20002',
  MDiamond = '10001',
  MCoin = '10002',
  MSecretScroll = '200001',
  Ebox1 = 'Ebox1',
  Ebox2 = 'Ebox2',
  Gbox1 = 'Gbox1',
  Gbox2 = 'Gbox2',
}
