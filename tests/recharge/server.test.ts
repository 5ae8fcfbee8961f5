/*
 * Runs purchases against a started server and checks what it delivers, refuses and limits. A
 * purchase goes in steps: global_create_order opens the order, global_use_recharge_item takes the
 * vouchers, a voucher notice confirms the payment, and global_check_order settles it. Tests of the
 * steps send them one by one, while the others use buyProduct and then claim what the product
 * grants. Each test begins with its own server and player, and moves the days on through
 * server.clock.
 */
import { expect, it, onTestFinished } from 'vitest';
import { staticData } from '#bundles/excel/staticData';
import { BuildConfig, EnumBuildType } from '#main/core/config/BuildConfig';
import { DAY, HOUR } from '#main/core/time/seconds';
import { ProductType } from '#main/net/contracts/orders';
import { Item } from '#main/player/items/Item';
import type { EquipmentRecord } from '#main/player/records';
import { setCount } from '#server/player/items';
import { ReplyCode } from '#server/Refusal';
import { buyProduct } from '#tests/recharge/buy';
import { editPlayer, startServer, TestPlayer, temporaryFolder } from '#tests/server/play';

const tables = staticData();
const PACK = { type: ProductType.Diamonds, id: '1_1' };

async function begin(level = 10, dataFolder?: string) {
  const server = await startServer({ tables, dataFolder });
  // The clock is set to noon of the next day before the login, so an advance by whole days lands
  // at noon again, far from a change of day.
  server.clock.set(server.clock.today + DAY + 12 * HOUR);
  const player = await TestPlayer.logIn(server);
  editPlayer(server, (state) => {
    state.character.global.max_level = level;
    setCount(state, Item.diamonds, 0);
    setCount(state, Item.vouchers, 10);
  });
  return { server, player };
}

const order = async (player: TestPlayer, product: { type: number; id: string } = PACK) =>
  String((await player.do('global_create_order', product)).orderid);
const check = (player: TestPlayer, orderId: string) => player.post('global_check_order', { orderId });
/**
 * Reads the code of a reply: 0 means done. From global_check_order, 1 means that the order is not
 * credited yet, and 3 that this player has no such order.
 */
const codeOf = async (reply: Promise<{ r: number }>) => (await reply).r;

it('delivers an order once although the server restarts after every step', async () => {
  const dataFolder = temporaryFolder();
  let { server, player } = await begin(10, dataFolder);
  const orderId = await order(player);
  const steps = [
    () => player.do('global_use_recharge_item', PACK),
    () => player.sendVoucherNotice(orderId, PACK.id),
    () => check(player, orderId),
  ];
  // Each step runs twice in a row with a restart before each run, so the progress of the order
  // must be stored, and a repeat must neither take vouchers nor give goods again. The login is
  // renewed with each server.
  for (const step of steps.flatMap((each) => [each, each])) {
    await server.close();
    server = await startServer({ tables, dataFolder });
    player = await TestPlayer.logIn(server);
    await step();
  }
  expect(await check(player, orderId)).toEqual({ r: 0, isRepeat: true });
  // 6 of the 10 vouchers are gone, once, and the pack's 60 diamonds came once, doubled as a first
  // purchase.
  expect([await player.count(Item.vouchers), await player.count(Item.diamonds)]).toEqual([4, 120]);
}, 60_000);

it('credits no order on the word of a notice', async () => {
  const { server, player } = await begin();
  const stranger = await TestPlayer.logIn(server, 'bob');
  const orderId = await order(player);
  // The product and the amount are right here, but no vouchers have been taken yet, so the order
  // stays open.
  await player.sendVoucherNotice(orderId, PACK.id, { pay_money: 6 });
  expect(await codeOf(check(player, orderId))).toBe(1);

  await player.do('global_use_recharge_item', PACK);
  // Now that the vouchers are taken, three notices fail for one wrong thing each: the product, the
  // role, and the player who sends it.
  await player.sendVoucherNotice(orderId, '1_6');
  await player.sendVoucherNotice(orderId, PACK.id, { role_id: 7 });
  await stranger.sendVoucherNotice(orderId, PACK.id);
  expect(await codeOf(check(player, orderId))).toBe(1);

  // The amount in a notice does not count: it says 648, but 6 is booked as recharge, the price of
  // the ordered pack.
  await player.sendVoucherNotice(orderId, PACK.id, { pay_money: 648 });
  expect(await codeOf(check(stranger, orderId))).toBe(3);
  expect(await codeOf(check(player, `${orderId}0`))).toBe(3);
  expect(await codeOf(check(player, orderId))).toBe(0);
  expect((await player.character()).recharge).toBe(6);
});

it('takes vouchers only for an order that can be delivered', async () => {
  const { player } = await begin();
  const use = (product: typeof PACK) => codeOf(player.post('global_use_recharge_item', product));
  const dear = { ...PACK, id: '1_2' };
  expect(await use(PACK)).toBe(ReplyCode.NotPossible);
  await order(player, dear);
  expect(await use(dear)).toBe(ReplyCode.NotEnough);

  await player.give({ [Item.vouchers]: 100 });
  await order(player);
  // The pack's vouchers are taken but its goods not yet delivered, and until then the dearer order
  // has to wait. The count shows that nothing was taken for it: 10 + 100 - 6 = 104.
  expect([await use(PACK), await use(dear)]).toEqual([0, ReplyCode.TooSoon]);
  expect(await player.count(Item.vouchers)).toBe(104);
});

it.each([
  ['an unknown type', 19, '1_1', ReplyCode.NotPossible],
  ['an unknown row', ProductType.Diamonds, '1_9', ReplyCode.NotPossible],
  ['a row without a price', ProductType.PushedPack, '201002', ReplyCode.NotPossible],
  ["another shop's row", ProductType.PushedPack, '104002', ReplyCode.NotPossible],
  ['a locked first gift', ProductType.FirstGift, '1002', ReplyCode.Locked],
  ['a locked level gift', ProductType.GiftInShop, '1', ReplyCode.Locked],
])('refuses to order %s', async (_name, type, id, code) => {
  // Level 4 is what locks the level gift '1': at level 10 the next test sells it.
  const { player } = await begin(4);
  expect(await codeOf(buyProduct(player, type, id))).toBe(code);
});

it.each([
  [ProductType.FirstGift, '1001', 1],
  [ProductType.Card, '3_5', 1],
  [ProductType.Card, '3_6', 1],
  [ProductType.GiftInShop, '1', 1],
  [ProductType.PushedPack, '204001', 1],
  [ProductType.NewYearShop, 'NY1001', 3],
])('sells the product %i/%s %i time(s)', async (type, id, limit) => {
  const { player } = await begin();
  for (let i = 0; i < limit; i++) expect(await codeOf(buyProduct(player, type, id))).toBe(0);
  expect(await codeOf(buyProduct(player, type, id))).toBe(ReplyCode.UsedUp);
});

it("doubles a diamond pack's first purchase, and adds a fifth to the first of a later day", async () => {
  const { server, player } = await begin();
  const totals = [];
  for (const pause of [0, 0, DAY, 0]) {
    server.clock.advance(pause);
    await buyProduct(player, PACK.type, PACK.id);
    totals.push(await player.count(Item.diamonds));
  }
  // The pack holds 60 diamonds: 120 for the first purchase, 60 for the second, 72 for the first of
  // the next day (60 and a fifth), then 60 again.
  expect(totals).toEqual([120, 180, 252, 312]);
});

it('pays a month card daily for 30 days, and a second purchase keeps the days left', async () => {
  const { server, player } = await begin();
  const claim = () => codeOf(player.post('global_pick_monthcard', { id: '3_1' }));
  expect(await claim()).toBe(ReplyCode.NotOwned);
  await buyProduct(player, ProductType.Card, '3_1');
  expect([await claim(), await claim()]).toEqual([0, ReplyCode.UsedUp]);

  server.clock.advance(20 * DAY);
  await buyProduct(player, ProductType.Card, '3_1');
  // The first purchase reached to day 30. On day 20 ten days are left, and the second adds 30 to
  // them, which makes 40 from today.
  expect((await player.character()).global.monthcard).toBe(server.clock.today + 40 * DAY);
  // After 39 days the last paid day has come and can be claimed. One day later today equals the
  // stored end, and the card counts as not owned: the end lies outside the term.
  server.clock.advance(39 * DAY);
  expect(await claim()).toBe(0);
  server.clock.advance(DAY);
  expect(await claim()).toBe(ReplyCode.NotOwned);
  expect(await player.count(Item.diamonds)).toBe(200);
});

it('discounts the lifetime card for three days, and pays it daily', async () => {
  const { server, player } = await begin();
  const claim = () => codeOf(player.post('global_pick_monthcard_lifelong'));
  // Three full days end the offer: 3_7 is then locked, while 3_6 can still be bought and brings
  // the daily claim.
  server.clock.advance(3 * DAY);
  expect([await claim(), await codeOf(buyProduct(player, ProductType.Card, '3_7'))]).toEqual([
    ReplyCode.NotOwned,
    ReplyCode.Locked,
  ]);
  await buyProduct(player, ProductType.Card, '3_6');
  expect([await claim(), await claim()]).toEqual([0, ReplyCode.UsedUp]);
});

it('keeps the promises of the privilege card', async () => {
  const { server, player } = await begin();
  const restAndPatrol = async () => {
    editPlayer(server, (state) => {
      setCount(state, Item.stamina, 0);
      setCount(state, Item.coins, 0);
      // Both start times go back by one day and both counts to zero, so the two runs measure equal
      // spans and differ by the card. The run without the card has to come first, as nothing here
      // takes a bought card away.
      state.character.global.recovery_time = state.character.studio.lastPatalTime = server.clock.now - DAY;
    });
    await player.do('studio_reward_patrol');
    return { stamina: await player.count(Item.stamina), coins: await player.count(Item.coins) };
  };
  const without = await restAndPatrol();
  await buyProduct(player, ProductType.Card, '3_2');
  const withCard = await restAndPatrol();
  expect(withCard.stamina).toBe(without.stamina + 20);
  expect(withCard.coins / without.coins).toBeCloseTo(1.1, 2);

  editPlayer(server, ({ character }) => Object.assign(character.global, { max_sweep_level: 1 }));
  const sweepTwice = () => codeOf(player.post('pve_sweep', { levelId: 1, count: 2 }));
  // The player already holds 3_2, which does not allow two sweeps at once; with 3_1 added they go
  // through.
  expect(await sweepTwice()).toBe(ReplyCode.Locked);
  await buyProduct(player, ProductType.Card, '3_1');
  expect(await sweepTwice()).toBe(0);
});

it("hands out a first gift's days in order, with the staff that it shows", async () => {
  const { server, player } = await begin();
  const claim = (day: number) => player.post('global_pick_first_recharge', { id: '1001', day });
  expect(await codeOf(claim(1))).toBe(ReplyCode.NotOwned);
  await buyProduct(player, ProductType.FirstGift, '1001');
  const [staff] = (await claim(1)).equipmentList as EquipmentRecord[];
  // Keys such as 1_23 are not integers, so Object.keys gives them in the order in which they were
  // written, and the check covers the order of the attributes too.
  expect(Object.keys(staff.attributes).slice(0, 2)).toEqual(['1_23', '2_2']);
  expect([await codeOf(claim(1)), await codeOf(claim(2))]).toEqual([ReplyCode.UsedUp, ReplyCode.TooSoon]);

  server.clock.advance(4 * DAY);
  const codes = [];
  // Four days on, days 2 and 3 are both due, but 3 is refused until 2 is taken. Both can then be
  // claimed on the same date, each of them once.
  for (const day of [3, 2, 1, 3, 3]) codes.push(await codeOf(claim(day)));
  expect(codes).toEqual([ReplyCode.TooSoon, 0, ReplyCode.UsedUp, 0, ReplyCode.UsedUp]);
});

it('gives only a listed item for a choice', async () => {
  const { player } = await begin();
  const claim = (customId?: string) =>
    player.post('global_pick_first_recharge', { id: '1003', day: 1, customId });
  await buyProduct(player, ProductType.FirstGift, '1003');
  // A claim without a choice and one for an unlisted item are refused, and neither uses up the
  // day: the listed glyph can still be claimed afterwards.
  expect([await codeOf(claim()), await codeOf(claim(Item.diamonds))]).toEqual([
    ReplyCode.NotPossible,
    ReplyCode.NotPossible,
  ]);
  expect(Object.keys((await claim('glyph201')).items!)).toEqual(['glyph201']);
});

it('sells a level gift once, for diamonds unless it was paid with an order', async () => {
  const { player } = await begin();
  const claim = (id: string) => codeOf(player.post('global_pick_giftpack', { id }));
  // Without an order the claim costs diamonds, and the player has none. Once an order has paid for
  // the gift, the same claim succeeds a single time.
  expect([await claim('1'), await claim('3')]).toEqual([ReplyCode.NotEnough, ReplyCode.Locked]);
  await buyProduct(player, ProductType.GiftInShop, '1');
  expect([await claim('1'), await claim('1')]).toEqual([0, ReplyCode.UsedUp]);
});

it('takes no diamonds for a level gift whose vouchers are taken', async () => {
  const { player } = await begin();
  const gift = { type: ProductType.GiftInShop, id: '1' };
  await player.give({ [Item.diamonds]: 1000 });
  await order(player, gift);
  await player.do('global_use_recharge_item', gift);
  // The 1000 diamonds are there, yet an order already holds vouchers for this gift. Selling it for
  // diamonds now would leave that order with nothing to deliver.
  expect(await codeOf(player.post('global_pick_giftpack', { id: gift.id }))).toBe(ReplyCode.TooSoon);
});

it('rounds a price up to whole vouchers, and sells nothing without a price in the currency of the build', async () => {
  const { server, player } = await begin();
  const [pack] = server.realms.get(1)!.transact(({ call }) => call.tables.rows('GoldShop'));
  const original = { ...pack };
  const { BuildType } = BuildConfig;
  // The row and BuildConfig can be seen outside this test, so both are put back even when an
  // expectation fails. That is why this is registered before the first change.
  onTestFinished(() => {
    Object.assign(pack, original);
    BuildConfig.BuildType = BuildType;
  });
  Object.assign(pack, { amountInYuan: 5.5, amountInCents: undefined });
  expect(await codeOf(buyProduct(player, PACK.type, PACK.id))).toBe(0);
  // 5.5 yuan is rounded up to 6 vouchers, and 6 is booked. The EN build below has no amount in
  // cents to go by, so the same pack cannot be ordered there.
  expect((await player.character()).recharge).toBe(6);
  BuildConfig.BuildType = EnumBuildType.EN;
  expect(await codeOf(buyProduct(player, PACK.type, PACK.id))).toBe(ReplyCode.NotPossible);
});
