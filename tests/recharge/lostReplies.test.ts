/*
 * Opens one panel at a time, loses the server's reply to one command and checks that the panel
 * still ends up showing the new state. A table keyed by that command says which panel to open,
 * what to do there and which value to read before and after. One shared body prepares a player who
 * fits every row, reads the value, drops the reply, acts, waits and reads again. A separate case
 * covers a purchase that goes through while the fetch of the pass after it fails.
 */
import { expect, it } from 'vitest';
import type { Component } from '#engine/Component';
import { stage } from '#engine/Stage';
import { PassBuyCmpt } from '#game/recharge/pass/PassBuyCmpt';
import { PassLevelBuyCmpt } from '#game/recharge/pass/PassLevelBuyCmpt';
import { PhysicalPop1Cmpt } from '#game/recharge/stamina/PhysicalPop1Cmpt';
import { PhysicalPop2Cmpt } from '#game/recharge/stamina/PhysicalPop2Cmpt';
import { ShopWishItemCmpt } from '#game/shop/boxes/ShopWishItemCmpt';
import { ShopWishPopCmpt } from '#game/shop/boxes/ShopWishPopCmpt';
import { CoinAdCmpt } from '#game/shop/exchange/CoinAdCmpt';
import { ShopGiftItemCmpt } from '#game/shop/offers/ShopGiftItemCmpt';
import { ShopManager } from '#game/shop/ShopManager';
import { SkillZlItemCmpt } from '#game/shop/side/SkillZlItemCmpt';
import { TeHuiShopCmpt } from '#game/shop/side/TeHuiShopCmpt';
import { GameMgr } from '#game/social/GameMgr';
import type { CommandName } from '#main/net/contract';
import { Item } from '#main/player/items/Item';
import { weaponGiftConfig } from '#main/tables/initConfig';
import { UIe } from '#main/ui/RES';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';
import { expectError } from '#tests/log';
import { Buyer, CONFIRM_VOUCHERS } from '#tests/recharge/Buyer';

const WEAPONS = 'GS1011';

/** The visible components of a type. */
const all = <C extends Component>(type: new () => C): C[] =>
  stage.root.getComponentsInChildren(type).filter(({ node }) => node.isLive);

/**
 * onPick takes no argument, so the item has to be selected first.
 */
function claimWeapon() {
  const [offer] = all(TeHuiShopCmpt);
  offer.selectItem(weaponGiftConfig.GetConfig(WEAPONS)!.items[0]);
  offer.onPick();
}

/**
 * The functions look their components up on each call, because these exist only while the panel is
 * open.
 */
interface Case {
  panel: string;
  act(): void;
  shown(): unknown;
  /**
   * Compared strictly, so the kind has to match what shown returns: text for labels, booleans for
   * nodes, a number for counts.
   */
  change: readonly [before: unknown, after: unknown];
}

const cases: Partial<Record<CommandName, Case>> = {
  global_recoveryStaminaSupply: {
    panel: UIe.Prefab.physicalPop1,
    act: () => all(PhysicalPop1Cmpt)[0].onTap(),
    // The 7 is the recoveryCount set below, and a single purchase leaves 6.
    shown: () => all(PhysicalPop1Cmpt)[0].count.string,
    change: ['1/7', '1/6'],
  },
  global_pickStaminaSupply: {
    panel: UIe.Prefab.physicalPop2,
    act: () => all(PhysicalPop2Cmpt)[0].onTap(),
    shown: () => all(PhysicalPop2Cmpt)[0].stored.string,
    change: ['4', '0'],
  },
  global_exchange_wish: {
    panel: UIe.Prefab.shopWishPop,
    act: () => all(ShopWishItemCmpt)[0].onUseItem(),
    // The wish score of 30 set below is displayed as 3, and one exchange takes it to 2.
    shown: () => all(ShopWishPopCmpt)[0].wishNum.string,
    change: ['3', '2'],
  },
  global_shopNewExchange: {
    panel: UIe.Prefab.skillZlUI,
    act() {
      UIMgrCmpt.Instance.SaveOnce.push('skillPacks');
      all(SkillZlItemCmpt)[1].onUseItem();
    },
    shown: () => all(SkillZlItemCmpt)[1].soldout.node.active,
    change: [false, true],
  },
  global_buy_gift: {
    panel: UIe.Prefab.shopGiftUI,
    act: () => all(ShopGiftItemCmpt)[0].onUseItem(),
    shown: () => all(ShopGiftItemCmpt)[0].soldout.node.active,
    change: [false, true],
  },
  global_watch_ad: {
    panel: UIe.Prefab.coinAd,
    act: () => all(CoinAdCmpt)[0].onTap(),
    // Success closes this panel, so the open ones are counted; reading a label of element 0 would
    // throw afterwards.
    shown: () => all(CoinAdCmpt).length,
    change: [1, 0],
  },
  global_pick_WeaponGift: {
    panel: 'shop/teHuiShop',
    act: claimWeapon,
    shown: () => all(TeHuiShopCmpt)[0].btn_lq.node.active,
    change: [true, false],
  },
  task_buyBattleLevel: {
    panel: UIe.Prefab.passLevelbuy,
    act: () => all(PassLevelBuyCmpt)[0].onTap(),
    // Only the digits count. A label without any gives undefined and fails the comparison.
    shown: () => all(PassLevelBuyCmpt)[0].levelNow.string.match(/\d+/)?.[0],
    change: ['1', '2'],
  },
};

it.each(Object.keys(cases) as CommandName[])(
  'a panel catches up after the lost reply to %s',
  async (command) => {
    const { panel, act, shown, change } = cases[command]!;
    expectError(command);
    const buyer = await Buyer.enter({
      level: 20,
      items: { 10001: 1000 },
      build({ character: { global }, stamina }) {
        global.box2_wish_score = 30;
        global.AdStageCoin.coin = 500;
        global.WeaponGift = { [WEAPONS]: { id: WEAPONS, isBuy: true, isNewBuy: true, isPicked: false } };
        Object.assign(stamina.supply, { recoveryCount: 7, amassCount: 4 });
      },
    });
    // The supply and the pass are fetched before the panel opens and before any loss is set up.
    ShopManager.Instance.global_getStaminaSupply();
    GameMgr.Instance.sendGetPassData();
    await buyer.wait(1);
    await buyer.open(panel, panel === UIe.Prefab.shopWishPop ? 'box2' : null);
    const before = shown();
    // Armed only after the first reading, so opening the panel is undisturbed. Losing the reply
    // rather than the request means that the server has already carried the command out.
    buyer.game.line.lose(command, 'reply');
    act();
    await buyer.wait(8);
    expect([before, shown()]).toEqual(change);
  },
);

it("a track's offer closes with its purchase although the pass can't be fetched then", async () => {
  expectError('task_battle_pass_list');
  const buyer = await Buyer.enter({ level: 20 });
  GameMgr.Instance.sendGetPassData();
  await buyer.open(UIe.Prefab.passbuy, '1');
  all(PassBuyCmpt)[0].onTap();
  await buyer.wait(1);
  // The fetch above has to succeed for the offer to open, so the loss is armed just before the
  // confirmation and hits the fetch that follows the purchase.
  buyer.game.line.lose('task_battle_pass_list', 'reply');
  await buyer.tap(CONFIRM_VOUCHERS);
  await buyer.wait(8);
  expect([all(PassBuyCmpt).length, buyer.count(Item.vouchers)]).toEqual([0, 170]);
});
