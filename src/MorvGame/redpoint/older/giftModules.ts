/*
 * Lights badges until a stored flag says that a gift has been seen. Each button module owns a
 * single item without a parent, and a refresh runs the item's rule, which turns the flag into a
 * change of the count. The last two modules supply only a root; the child items are constructed
 * with a key and the parent to hang under.
 */
import { storage } from '#engine/system';
import { keyMaker } from '#game/redpoint/nodeNames';
import { type Rule, RuleItem } from '#game/redpoint/older/RuleItem';
import { EmRPCondition, EmRPModule } from '#game/redpoint/RedPointConst';
import { RedPointItem } from '#game/redpoint/RedPointItem';
import { RedPointModule } from '#game/redpoint/RedPointModule';
import { SPlayer } from '#main/player/SPlayer';

export const RPBestWeaponRoot = 'BestWeaponRoot';
export const RPMustBuyGiftRoot = 'MustBuyGiftRoot';
export const RPPassGiftRoot = 'PassGiftRoot';

export const RPFirstRechargeRoot = 'FirstRechargeRoot';
export const RPFirstRechargePrefix = 'FirstRechargePrefix';
export const RPFirstRechargeKey = keyMaker(RPFirstRechargePrefix);

export const RPValueBagRoot = 'ValueBagRoot';
export const RPValueBagPrefix = 'ValueBagPrefix';
export const RPValueBagKey = keyMaker(RPValueBagPrefix);

const { All, Open, UpdateBtnBestWeapon, UpdateBtnMustBuyGift, UpdateBtnPassGift } = EmRPCondition;

/** A gift counts as seen once its screen has stored "1" under this key. */
export const giftSeenKey = (gift: EmRPModule) => `${gift}_${SPlayer.Inst.id}`;

/**
 * A missing flag, or any value but the string "1", counts as unseen. The player's id in the key
 * keeps players' flags apart.
 */
const isSeen = (gift: EmRPModule) => storage.getItem(giftSeenKey(gift)) === '1';
/**
 * An unseen gift gives 0, not 1, so this check can put a badge out but can't light one.
 */
const outOnceSeen = (gift: EmRPModule): Rule => ({ [Open]: () => (isSeen(gift) ? -1 : 0) });

/** A single button that is lit until its gift has been seen. */
class GiftButtonModule extends RedPointModule {
  constructor(
    rootName: string,
    gift: EmRPModule,
    private readonly update: EmRPCondition,
  ) {
    // Uses the parameter, because `this` can't be read before `super` returns. The flag is read at
    // each check: 1 while unseen, -1 once "1" is stored.
    const check = () => (isSeen(gift) ? -1 : 1);
    super(
      new RuleItem(rootName, undefined, [update], { [All]: check, [update]: check, ...outOnceSeen(gift) }),
    );
  }

  refreshRedPoint(condition = this.update): void {
    this._root.conditionCheck(condition);
  }
}

export class RPBestWeaponModule extends GiftButtonModule {
  constructor() {
    super(RPBestWeaponRoot, EmRPModule.BestWeapon, UpdateBtnBestWeapon);
  }
}

export class RPMustBuyGiftModule extends GiftButtonModule {
  constructor() {
    super(RPMustBuyGiftRoot, EmRPModule.MustBuyGift, UpdateBtnMustBuyGift);
  }
}

export class RPPassGiftModule extends GiftButtonModule {
  constructor() {
    super(RPPassGiftRoot, EmRPModule.PassGift, UpdateBtnPassGift);
  }
}

/** A root under which a screen puts its own items. */
class RootOnlyModule extends RedPointModule {
  /** No-op: the module has no items of its own. */
  refreshRedPoint(): void {}
}

export class RPFirstRechargeModule extends RootOnlyModule {
  constructor() {
    super(new RedPointItem(RPFirstRechargeRoot));
  }
}

export class RPValueBagModule extends RootOnlyModule {
  constructor() {
    super(new RedPointItem(RPValueBagRoot));
  }
}

/** Shares the "seen" flag of the value bags. */
export class RPFirstRechargeChildItem extends RuleItem {
  constructor(key: string | number, parent: RedPointItem) {
    super(
      RPFirstRechargeKey(key),
      parent,
      [EmRPCondition.updateFirstRecharge],
      outOnceSeen(EmRPModule.ValueBags),
    );
  }
}

/**
 * The rule answers only `Open`. A check with `All` or `updateValueBag` finds no entry and leaves
 * the count alone.
 */
export class RPValueBagChildItem extends RuleItem {
  constructor(key: string | number, parent: RedPointItem) {
    super(RPValueBagKey(key), parent, [EmRPCondition.updateValueBag], outOnceSeen(EmRPModule.ValueBags));
  }
}
