/** Items that code names. Items are held under their id as text. */
export enum EMItemID {
  MNone = '',
  /** The player's level follows from its count. */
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
