/*
 * Checks the server's rules for the battle pass, the funds and the stamina supply by sending
 * commands as a logged-in player, without any panels. A common setup starts a server, registers
 * one player and returns shortcuts that work on that player, their state and the server's clock.
 * Tests move the clock or edit the state to reach a situation, then compare reply codes, records
 * and item counts. The steps within a test build on each other, so their order matters.
 */
import { describe, expect, it } from 'vitest';
import { staticData } from '#bundles/excel/staticData';
import { DAY, HOUR } from '#main/core/time/seconds';
import type { BattlePassRecord } from '#main/net/contracts/battlePass';
import { ProductType } from '#main/net/contracts/orders';
import { Item } from '#main/player/items/Item';
import { setCount } from '#server/player/items';
import type { PlayerState } from '#server/player/PlayerState';
import { ReplyCode } from '#server/Refusal';
import { buyProduct } from '#tests/recharge/buy';
import { editPlayer, startServer, TestPlayer } from '#tests/server/play';

/**
 * Loaded once and handed to each server that the file starts.
 */
const tables = staticData();
const EVERYTHING = { id: '', type: '' };

/** A player who registers at 13:00 and has passed `level`. */
async function begin(level = 10) {
  const server = await startServer({ tables });
  // Moving to the next day first keeps the clock from running backwards, whatever hour the server
  // starts at. The hours in the stamina tests count from this 13:00.
  server.clock.set(server.clock.today + DAY + 13 * HOUR);
  const player = await TestPlayer.logIn(server);
  const edit = (change: (state: PlayerState) => void) => editPlayer(server, change);
  edit((state) => {
    state.character.global.max_level = level;
    setCount(state, Item.diamonds, 10_000);
  });
  return {
    player,
    edit,
    clock: server.clock,
    // Returns the bare reply code, so that refusals can be compared like successes.
    code: async (command: string, data = {}) => (await player.post(command, data)).r,
    pass: async () => (await player.do('task_battle_pass_list')).battle_pass as BattlePassRecord,
    supply: async () => (await player.do('global_getStaminaSupply')).StaminaSupply,
  };
}

describe('the battle pass', () => {
  it('grows with the stamina spent, and pays each reached reward of an owned track once', async () => {
    const { player, edit, code, pass } = await begin();
    // The win adds 5, so 49 becomes 54 and crosses the 50 that one level takes.
    edit(({ battlePass }) => Object.assign(battlePass, { exp: 49 }));
    await player.win(3);
    expect(await pass()).toMatchObject({ level: 2, exp: 54, pickList: { 1: {}, 2: {} } });

    const claim = (id: string, type: string) => code('task_pick_battle_pass', { id, type });
    const { Good, NotPossible } = ReplyCode;
    // The calls run in this order, one after the other: a row above level 2, a track not bought, a
    // reward that is due, and the same reward again.
    const codes = [
      await claim('3', '1'),
      await claim('1', '2'),
      await claim('1', '1'),
      await claim('1', '1'),
    ];
    expect(codes).toEqual([NotPossible, NotPossible, Good, NotPossible]);

    await buyProduct(player, ProductType.BattlePass, 1001);
    const before = await player.count(Item.diamonds);
    // The purchase opens further rewards for levels already reached. The first call takes all of
    // them, so the second finds nothing.
    expect([await claim('', ''), await claim('', '')]).toEqual([Good, NotPossible]);
    expect(await player.count(Item.diamonds)).toBe(before + 60);
    expect((await buyProduct(player, ProductType.BattlePass, 1001)).r).toBe(ReplyCode.UsedUp);
  });

  // The figures fit 250 for each day below 18: one day short at 17 gives 250, and eight short at
  // 10 give 2000.
  it.each([
    { daysLeft: 25, exp: 0 },
    { daysLeft: 18, exp: 0 },
    { daysLeft: 17, exp: 250 },
    { daysLeft: 10, exp: 2000 },
  ])('compensates a buyer with $daysLeft whole days left with $exp, once', async ({ daysLeft, exp }) => {
    const { player, clock, pass } = await begin();
    // At 13:00 on its first day, a season of 30 days has 29 whole days left, so reaching 25 takes
    // 4 days.
    clock.advance((29 - daysLeft) * DAY);
    await buyProduct(player, ProductType.BattlePass, 1001);
    expect((await pass()).exp).toBe(exp);
    await buyProduct(player, ProductType.BattlePass, 1002);
    // The second product adds 10 levels and no further compensation. With 250 that is 1 + 5 + 10 =
    // 16; with 2000 it would be 51, so the cap of 50 applies.
    expect((await pass()).level).toBe(Math.min(50, 1 + exp / 50 + 10));
  });

  it('sells levels up to the top, resets once when all is claimed, and starts anew with the season', async () => {
    const { player, edit, clock, code, pass } = await begin();
    // Level 50 is reached at 49 * 50 = 2450, so this lies well beyond the top level.
    const finish = () => edit(({ battlePass }) => Object.assign(battlePass, { exp: 3450 }));
    // From level 1 only 49 levels remain, and an order that overshoots is refused as a whole
    // instead of being cut down.
    expect(await code('task_buyBattleLevel', { count: 50 })).toBe(ReplyCode.AtHighest);
    await player.do('task_buyBattleLevel', { count: 49 });
    // 49 levels cost 4900 of the 10,000 diamonds, 100 each.
    expect([(await pass()).level, await player.count(Item.diamonds)]).toEqual([50, 5100]);
    // Reaching level 50 isn't enough for a reset. It stays locked until the experience is raised
    // further, and then waits until all rewards are claimed.
    expect(await code('task_manual_refresh')).toBe(ReplyCode.Locked);
    finish();
    expect(await code('task_manual_refresh')).toBe(ReplyCode.NotPossible);
    await player.do('task_pick_battle_pass', EVERYTHING);
    await player.do('task_manual_refresh');
    expect(await pass()).toMatchObject({ level: 1, exp: 0, resetCount: 1 });
    finish();
    // One reset per season: the second is refused as used up, although the experience is full
    // again.
    expect(await code('task_manual_refresh')).toBe(ReplyCode.UsedUp);

    clock.set((await pass()).endTime);
    expect(await pass()).toMatchObject({ exp: 0, resetCount: 0, endTime: clock.today + 30 * DAY });
  });

  it('mails what was earned and left behind when its season ends', async () => {
    const { player, clock, pass } = await begin();
    await buyProduct(player, ProductType.BattlePass, 1001);
    await player.do('task_buyBattleLevel', { count: 1 });
    // Claimed by hand, so this reward has to be absent from the mail.
    await player.do('task_pick_battle_pass', { id: '1', type: '2' });
    const { endTime } = await pass();
    const mails = async () => (await player.mails('BATTLE_PASS_MAIL')).map(({ items }) => items);
    expect(await mails()).toEqual([]);
    clock.set(endTime);
    // What is left of both tracks at level 2 comes in a single mail, with equal items added up: 3
    // and 10 scrolls become one entry of 13.
    expect(await mails()).toMatchObject([
      [
        { id: Item.coins, count: 2000 },
        { id: Item.scrolls, count: 3 + 10 },
      ],
    ]);
  });

  it('is closed before its level', async () => {
    const { player, code } = await begin(8);
    const order = await buyProduct(player, ProductType.BattlePass, 1001);
    expect([await code('task_pick_battle_pass', EVERYTHING), order.r]).toEqual([
      ReplyCode.Locked,
      ReplyCode.Locked,
    ]);
  });
});

it('pays a fund for reached rows and bought tiers only, each once', async () => {
  const { player, code, edit } = await begin(5);
  expect((await buyProduct(player, ProductType.Fund, 'fund1_1')).r).toBe(ReplyCode.Locked);
  // Funds are still locked at level 5, as the refused purchase shows, so the level is raised
  // before the claims.
  edit(({ character }) => (character.global.max_level = 8));
  const claim = (id: string, costId: string, typeId = '1') =>
    code('global_receive_fund', { typeId, id, costId });
  expect(await claim('2', '-1')).toBe(ReplyCode.Good);
  // Refused in turn: a row already claimed, a row not yet reached, a tier not bought, and a row
  // that doesn't exist.
  for (const [id, tier] of [
    ['2', '-1'],
    ['3', '-1'],
    ['1', 'fund1_1'],
    ['99', '-1'],
  ]) {
    expect(await claim(id, tier)).toBe(ReplyCode.NotPossible);
  }
  await buyProduct(player, ProductType.Fund, 'fund1_1');
  await buyProduct(player, ProductType.Fund, 'fund2_2');
  expect((await buyProduct(player, ProductType.Fund, 'fund1_1')).r).toBe(ReplyCode.UsedUp);
  // A tier of the other fund pays nothing under type 1, and type 2 itself is still locked at this
  // level.
  expect([await claim('1', 'fund2_2'), await claim('1', 'fund2_2', '2')]).toEqual([
    ReplyCode.NotPossible,
    ReplyCode.Locked,
  ]);
  const both = { '-1': true, fund1_1: true };
  // Row 2 was claimed in part above. The call adds only what is missing, and repeating it finds
  // nothing.
  const { fundTypeInfo } = await player.do('global_one_click_claim_fund', { typeId: '1' });
  expect([fundTypeInfo, await player.count(Item.diamonds)]).toEqual([{ 1: both, 2: both }, 10_260]);
  expect(await code('global_one_click_claim_fund', { typeId: '1' })).toBe(ReplyCode.NotPossible);
});

describe('stamina', () => {
  it('is stored at each listed hour, up to the limit', async () => {
    const { player, clock, code, supply } = await begin();
    const stamina = await player.count(Item.stamina);
    // One minute before 18:00 nothing is stored yet; the next minute brings the first portion.
    clock.advance(5 * HOUR - 60);
    expect(await code('global_pickStaminaSupply', { isAll: true })).toBe(ReplyCode.UsedUp);
    clock.advance(60);
    expect(await supply()).toMatchObject({ amassCount: 1 });
    // Until 7:00 the next day two more portions arrive. Picking one of the three leaves 2.
    clock.advance(13 * HOUR);
    await player.do('global_pickStaminaSupply', { isAll: false });
    expect(await supply()).toMatchObject({ amassCount: 2 });
    clock.advance(40 * DAY);
    await player.do('global_pickStaminaSupply', { isAll: true });
    // 40 days would store far more than the limit of 60. With the single one picked before, that
    // makes 61 portions of 15.
    expect(await player.count(Item.stamina)).toBe(stamina + 61 * 15);
  });

  it('keeps the purchases that a day left over, up to the limit', async () => {
    const { player, clock, code, supply } = await begin();
    await player.do('global_exchange', { shopId: '5002', count: 3 });
    clock.advance(2 * DAY);
    // Each day allows 4 purchases. Day one leaves 4 - 3 = 1 and day two all 4, so 5 can be
    // recovered and 6 are too many.
    expect(await code('global_recoveryStaminaSupply', { count: 6 })).toBe(ReplyCode.UsedUp);
    const stamina = await player.count(Item.stamina);
    await player.do('global_recoveryStaminaSupply', { count: 5 });
    expect([await player.count(Item.stamina), await player.count(Item.diamonds)]).toEqual([
      stamina + 75,
      9600,
    ]);
    clock.advance(DAY);
    expect(await supply()).toMatchObject({ recoveryCount: 4 });
    clock.advance(9 * DAY);
    // Nine more unused days would bring 4 + 36 = 40, but the limit holds it at 20.
    expect(await supply()).toMatchObject({ recoveryCount: 20 });
  });
});
