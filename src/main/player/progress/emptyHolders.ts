/** Holds nothing: the feature reads this part of the player's record itself. */
class EmptyHolder {
  updateData(_part?: unknown): void {}
}

export class HStudio extends EmptyHolder {}
export class WeaponGift extends EmptyHolder {}
export class GiftEventGem extends EmptyHolder {}
export class GiftEventGemBuyList extends EmptyHolder {}
export class Exchange extends EmptyHolder {}
export class GiftPack extends EmptyHolder {}
export class FundData extends EmptyHolder {}
export class BigRMails extends EmptyHolder {}
