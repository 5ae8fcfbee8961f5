export enum AttrType {
  None = 0,
  HP = 10001,
  Attack = 10002,
  CriticalRate = 10003,
}

/** The skill attributes that the magic book's detail page shows. */
export enum EAttrName {
  Damage = 'damage',
  ContinuousDamage = 'continuousDamage',
  RangeDamageValue = 'rangeDamageValue',
  PenetrationCount = 'penetrationCount',
  DamageRangeRadius = 'damageRangeRadius',
  DamageCount = 'damageCount',
  DamageInterval = 'damageInterval',
  Catapult = 'catapult',
  CDTime = 'burial',
}

/** An attribute and its value. */
export class AttrStruct {
  _type?: AttrType;
  _value?: number;
}
