// Cells that no screen's layout places, built by hand.
import { afterEach, expect, it, onTestFinished, vi } from 'vitest';
import item from '#bundles/MorvBundle/Base/item';
import { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { Label } from '#engine/widgets/Label';
import { Sprite } from '#engine/widgets/Sprite';
import { ItemCmpt } from '#game/city/cells/ItemCmpt';
import { ShopCardItemCmpt } from '#game/recharge/older/ShopCardItemCmpt';
import { TslbUIItemCmpt } from '#game/recharge/older/TslbUIItemCmpt';
import { giftCards } from '#game/recharge/prices';
import { SmartGiftPushType } from '#game/recharge/push/giftTiers';
import { lang } from '#main/lang/Language';
import { shopNewConfig } from '#main/tables/initConfig';
import { RES } from '#main/ui/RES';
import { isOpen } from '#tests/engine/headless';
import { Buyer } from '#tests/recharge/Buyer';

afterEach(() => vi.restoreAllMocks());

function addCardCell(IndexId: string): ShopCardItemCmpt {
  const node = new Node('card');
  const part = () => {
    const child = new Node('part');
    node.addChild(child);
    return child;
  };
  // The fields that a screen's layout would fill are set by hand before the node joins the stage,
  // so the cell has them from its first frame on.
  const cell = Object.assign(node.addComponent(ShopCardItemCmpt), {
    IndexId,
    buyPrice: part().addComponent(Label),
    cardlimitTime: part().addComponent(Label),
    itemList: part(),
    buyBtn: part(),
    jishi: part(),
    yidingyue: part(),
    itemPrefab: item,
  });
  stage.root.addChild(node);
  onTestFinished(() => node.destroy());
  return cell;
}

it('a combined card cell sells the card that its layout names, and ignores taps without one', async () => {
  const buyer = await Buyer.enter();
  const [value, privilege, unnamed] = ['1', '2', ''].map(addCardCell);
  await buyer.wait(1);
  // A cell with an empty IndexId names no card, so its tap must open nothing.
  unnamed.onTap();
  await buyer.wait(1);
  expect(isOpen('useCard')).toBe(false);

  value.onTap();
  await buyer.wait(1);
  await buyer.pay();
  const shows = ({ buyPrice, itemList, cardlimitTime, yidingyue }: ShopCardItemCmpt) => [
    buyPrice.string,
    itemList.getComponentsInChildren(ItemCmpt).map(({ getNum }) => getNum),
    cardlimitTime.string,
    yidingyue.active,
  ];
  // The first card was bought and shows 30 days left and its mark, while the second has an empty
  // text and no mark. The price stays on the cell after the purchase.
  expect([value, privilege].map(shows)).toEqual([
    [giftCards(30), [100, 5], `${lang.format('Surplus')}30天`, true],
    [giftCards(30), [60, 30, 5], '', false],
  ]);
});

it("a pack's icon tab shows its first reward and reports its index", async () => {
  const buyer = await Buyer.enter();
  const node = new Node('tab');
  // No field of the tab is assigned, so it has to reach the icon, the lock and the select mark
  // through its node's children.
  const [icon, lock, select] = ['icon', 'lock', 'select'].map((name) => new Node(name));
  for (const child of [icon, lock, select]) node.addChild(child);
  node.setSize(200, 200);
  const sprite = icon.addComponent(Sprite);
  const tab = node.addComponent(TslbUIItemCmpt);
  stage.root.addChild(node);
  onTestFinished(() => node.destroy());

  const config = shopNewConfig.GetConfig('204001')!;
  const onSelect = vi.fn();
  tab.bind(2, { config, activeEnd: 0, type: SmartGiftPushType.Skill }, onSelect);
  tab.setSelected(false);
  await buyer.tap(node);
  // A tap reports the bound index 2 once and leaves the select mark off: marking the tab is up to
  // the owner, through setSelected.
  expect([lock.active, select.active, onSelect.mock.calls]).toEqual([false, false, [[2]]]);
  // toBe asks for the very same frame object, so loading this icon again must give the frame that
  // the tab already shows.
  expect(sprite.frame).toBe(await RES.loadItemIconAsync(config.payReward![0].id, true));
});
