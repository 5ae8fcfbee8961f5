/*
 * Presents a source record under other property names, reading and writing through to its
 * observable values. The `from` decorators run while the class is being defined: each records a
 * pair in NAMES and puts an accessor on the prototype. The constructor then walks NAMES and copies
 * each source value, holder included, into an underscored field that the accessor uses.
 */
import { ValueEx } from '#main/player/ValueEx';

interface HeadInfo {
  readonly avatar: Record<number, { id: number }>;
  readonly avatarFrame: Record<number, { id: number }>;
}
type Source = Readonly<Record<string, unknown>> & { readonly headInfo: HeadInfo };

/** The view's fields and the server's names for them. */
const NAMES: [field: string, name: string][] = [];

/**
 * Keeps the source's value of that name in the field. If it is an observable value, the property reads and
 * writes what it holds.
 */
function from(name: string) {
  // The accessors live on the prototype, so an own property of the same name on an instance would
  // hide them.
  return (view: object, property: string): void => {
    const field = `_${property}`;
    NAMES.push([field, name]);
    Object.defineProperty(view, property, {
      get() {
        const kept = this[field];
        return kept instanceof ValueEx ? kept.value : kept;
      },
      set(value) {
        // Setting maxLevel to 5 reaches the source if it gave a ValueEx. A plain value is replaced
        // in this view alone, and the source keeps the old one.
        if (this[field] instanceof ValueEx) this[field].setNewData(value);
        else this[field] = value;
      },
    });
  };
}

/** The older template's view of the global record. It shares the record's value holders. */
export class HGlobalData {
  @from('watchAdCount') lookAdCount: number;
  @from('adList') readonly adList: unknown;
  @from('exchange') readonly exchange: unknown;
  @from('recharge_gift_total2') rechargeGiftTotal2: number;
  @from('giftpack') giftPack: unknown;
  @from('adTime') adTime: number;
  @from('fundData') fundData: unknown;
  @from('monthcard_special') monthCardSpecial: number;
  @from('abysmNum') abysmNum: number;
  @from('abysmCount') abysmCount: number;
  @from('compensate20240117') compensate20240117: boolean;
  @from('monthcard') monthCard: number;
  @from('recharge_gift_total') rechargeGiftTotal1: number;
  @from('bigRMails') bigRMails: unknown;
  @from('max_level') maxLevel: number;
  @from('monthcard_sub') monthCardSub: boolean;
  @from('monthcard_special_sub') monthCardSpecialSub: boolean;
  @from('max_sweep_level') maxSweepLevel: number;
  @from('mcsd_endTime') mcsdEndTime: number;
  @from('gameTime') gameTime: number;
  @from('headInfo') readonly headInfo: HeadInfo;
  @from('EpicGemId') epicGemId: number;
  @from('resetArena20240227') resetArena20240227: boolean;
  @from('recovery_time') recoveryTime: number;
  @from('sweepCount') sweepCount: number;
  @from('sweepTicketCount') sweepTicketCount: number;
  @from('headerInfo') headerInfo: unknown;
  @from('GiftEventGemBuyList') giftEventGemBuyList: unknown;
  @from('GiftEventGem') giftEventGem: unknown;
  @from('WeaponGift') weaponGift: unknown;

  constructor(source: Source) {
    // Writes to the underscored names and so bypasses the accessors, which keeps the ValueEx
    // itself instead of its content.
    Object.assign(this, Object.fromEntries(NAMES.map(([field, name]) => [field, source[name]])));
    const { avatar, avatarFrame } = source.headInfo;
    // The wrapper object is new, but both maps are still the source's, so the two update methods
    // below also change the source's entries.
    this.headInfo = { avatar, avatarFrame };
    console.log('HGlobalData ==== ', this);
  }

  /**
   * Replaces an entry that already has this id: updateAvatar(7) leaves { id: 7 } under key 7.
   */
  updateAvatar(id: number): void {
    this.headInfo.avatar[id] = { id };
  }

  updateAvatarFrame(id: number): void {
    this.headInfo.avatarFrame[id] = { id };
  }
}
