/*
 * Runs the chests and side shops against a test server, mostly through the requests that a client
 * would send. The helper shopper starts the server, logs in one player and raises her level. It
 * returns two ways in: act changes or reads the server's state directly within a transaction,
 * while open and ann.post go through the request handling with its refusals. Tests set up keys,
 * scores or rolls first, then send requests and compare reply codes, items and counters. Counters
 * of draws start at 1, which many expected numbers rest on.
 */
import { describe, expect, it } from 'vitest';
import { staticData } from '#bundles/excel/staticData';
import { randomInt, seed } from '#engine/random';
import { ProductType } from '#main/net/contracts/orders';
import { MainTask } from '#main/net/contracts/tasks';
import { Item } from '#main/player/items/Item';
import type { Call } from '#server/Call';
import { drawFromBox } from '#server/player/boxDraws';
import { newGem } from '#server/player/gems';
import { countOf, setCount } from '#server/player/items';
import type { PlayerState } from '#server/player/PlayerState';
import { passLevel } from '#server/player/progress';
import { ReplyCode } from '#server/Refusal';
import type { ServerSettings } from '#server/ServerSettings';
import { buyProduct } from '#tests/recharge/buy';
import { startServer, TestPlayer } from '#tests/server/play';

const DAY = 86_400;

/**
 * The given settings are spread last, so a test can replace the tables as well as add its own
 * source of chance.
 */
async function shopper(level = 20, settings: Partial<ServerSettings> = {}) {
  const server = await startServer({ tables: staticData(), ...settings });
  const ann = await TestPlayer.logIn(server);
  // Runs the work as ann inside a transaction of the realm and passes its result back. It skips
  // the checks that a request would meet, so it serves for setting things up.
  const act = <T>(work: (call: Call) => T) =>
    server.realms.get(1)!.transact(({ call }) => work(call.as('ann')!));
  act((call) => passLevel(call.player, call, level, true));
  const open = (itemId: string, count: number) => ann.post('global_open_shop_box', { itemId, count });
  // Fetches the character anew on each call, so that changes through requests, act or a new day
  // show up.
  const global = async () => (await ann.character()).global;
  return { server, ann, act, open, global };
}

/** Empties the bag but for one gem, draws once, and names what came. */
function drawOne(call: Call, box: 'box1' | 'box2') {
  // Changes the live player in place, so the draw below sees the emptied bag. One old gem stays in
  // it because a player's first gem is a special case that would distort the odds.
  const player: PlayerState = Object.assign(call.player, {
    equipments: {},
    gems: { old: newGem('0_1_1', 1) },
  });
  drawFromBox(call, box, 1);
  // Gear is looked for first, then cores, and what remains must be a gem. The gear list was
  // emptied above, so a piece found here came from this draw.
  const [piece] = Object.values(player.equipments);
  if (piece) return { content: 'equip', quality: call.tables.number('Equipment', piece.id, 'quality') };
  if (countOf(player, Item.coreChoices)) {
    // Cores lie outside the lists that are emptied above, so they are set back here. Left in
    // place, they would be taken for the result of the next gem draw.
    setCount(player, Item.coreChoices, 0);
    return { content: 'cores', quality: 4 };
  }
  // The old gem is the one with id 0, so the other one is the gem just drawn.
  return { content: 'gem', quality: Object.values(player.gems).find(({ id }) => id !== '0')!.quality };
}

describe('the chests', () => {
  it.each([
    ['box1', 'shopbox1'],
    ['box2', 'shopbox2'],
  ] as const)(
    '100,000 draws of %s have the displayed odds, and the guarantee is never late',
    async (box, table) => {
      const DRAWS = 100_000;
      // A fixed seed gives the same draws on each run, so the statistics below cannot fail by
      // chance now and then.
      seed(11);
      const { act } = await shopper(20, { chance: (count) => randomInt(0, count) });
      const { odds, guarantee } = act(({ tables }) => ({
        odds: tables.rows(table),
        guarantee: tables.number('boxprice', box, 'guarantee'),
      }));
      const counter = box === 'box1' ? 'common_box_count' : 'advanced_box_count';
      const seen = new Map<string, number>();
      let longestWait = 0;
      let wait = 0;
      let brokenPromises = 0;
      // Batches of 125 end in the middle of a round of ten, so the counter has to survive being stored.
      for (let batch = 0; batch < DRAWS / 125; batch++) {
        act((call) => {
          for (let i = 0; i < 125; i++) {
            // Read before the draw: a counter of 10 means that this draw is the one that the
            // guarantee covers.
            const isPromised = call.player.character.global[counter] === 10;
            const { content, quality } = drawOne(call, box);
            // Only gems of the guaranteed quality keep the promise. Gear and cores do not, however
            // good they are.
            const isGood = content === 'gem' && quality >= guarantee;
            seen.set(`${content} ${quality}`, (seen.get(`${content} ${quality}`) ?? 0) + 1);
            if (isPromised && !isGood) brokenPromises++;
            // The wait is raised before it is compared, so the good draw counts as part of its own
            // wait: nine poor draws and then a good one make 10.
            longestWait = Math.max(longestWait, ++wait);
            if (isGood) wait = 0;
          }
        });
      }
      // Exactly 10, and not less, also shows that the longest allowed wait did come up.
      expect([longestWait, brokenPromises]).toEqual([10, 0]);
      expect(odds.reduce((sum, { weight }) => sum + weight, 0)).toBe(10_000);
      // Each row of the odds has come up, and nothing else has, given that the check in the loop
      // finds each row among the results.
      expect(seen.size).toBe(odds.length);
      for (const { content, quality, weight } of odds) {
        const share = weight / 10_000;
        // The spread of a count over independent draws. A weight of 1000 is a share of 0.1, so
        // 10,000 hits are expected with a deviation of about 95, and a miss of up to about 379
        // passes. The guaranteed draws are counted in, so the odds have to hold with the guarantee
        // included.
        const deviation = Math.sqrt(DRAWS * share * (1 - share));
        const miss = Math.abs(seen.get(`${content} ${quality}`)! - DRAWS * share);
        expect(miss, `${content} ${quality}`).toBeLessThan(4 * deviation);
      }
    },
    120_000,
  );

  it.each([
    [13, 0],
    [14, 1],
  ])(
    'at level %d, the last roll of epic quality in the radiant chest gives %d boxes of cores',
    async (level, cores) => {
      // The roll out of 10,000 picks what the chest gives and is set to 4599. Any other roll comes
      // out as 0.
      const { ann, act } = await shopper(level, { chance: (count) => (count === 10_000 ? 4599 : 0) });
      // With a gem already in the bag, the special treatment of the first gem cannot replace the
      // rolled result.
      act(({ player }) => Object.assign(player, { gems: { old: newGem('0_1_1', 1) } }));
      expect((await ann.post('global_watch_ad', { id: '21', isFinish: true })).r).toBe(ReplyCode.Good);
      expect(await ann.count(Item.coreChoices)).toBe(cores);
    },
  );

  // Keys pay only when they cover the whole purchase. With 9 keys for ten draws none is used and
  // the ten cost 580 diamonds. Three draws cost 180, which is 60 each. The wish score grows by one
  // for ten draws and not for fewer.
  it.each([
    { keys: 10, count: 10, keysLeft: 0, spent: 0, wish: 1 },
    { keys: 9, count: 10, keysLeft: 9, spent: 580, wish: 1 },
    { keys: 2, count: 3, keysLeft: 2, spent: 180, wish: 0 },
    { keys: 2, count: 1, keysLeft: 1, spent: 0, wish: 0 },
  ])(
    '$count draws with $keys keys cost keys or diamonds, never both',
    async ({ keys, count, keysLeft, spent, wish }) => {
      const { ann, open, global } = await shopper();
      await ann.give({ Gbox1: keys, [Item.diamonds]: 1000 });
      const before = await ann.count(Item.diamonds);
      const reply = await open('box1', count);
      // Spreading a missing list gives an empty object, so a reply with only gems or only gear is
      // counted correctly.
      expect(
        Object.values({ ...reply.gemList }).length + Object.values({ ...reply.equipmentList }).length,
      ).toBe(count);
      expect([await ann.count(Item.gemKeys), before - (await ann.count(Item.diamonds))]).toEqual([
        keysLeft,
        spent,
      ]);
      // The counter starts at 1 and begins again after ten: three draws leave it at 4, ten bring
      // it back to 1. The other chest keeps its own counter.
      expect(reply.box_count_list).toMatchObject({
        common_box_count: (count % 10) + 1,
        advanced_box_count: 1,
      });
      expect((await global()).box1_wish_score).toBe(wish);
    },
  );

  it('refuses a locked shop, a draw that is not covered, and draws beyond the limit until the next day', async () => {
    const { server, ann, act, open, global } = await shopper(4);
    // More keys than the daily limit allows to use, so the refusal further down cannot come from a
    // lack of keys.
    await ann.give({ Gbox1: 200 });
    expect((await open('box1', 1)).r).toBe(ReplyCode.Locked);
    act((call) => passLevel(call.player, call, 5, true));
    expect((await open('box2', 10)).r).toBe(ReplyCode.NotEnough);
    expect((await open('b30001', 1)).r).toBe(ReplyCode.NotPossible);
    // Nine tens and a seven make 97 draws. Four more would be 101 and are refused whole, then
    // three fit exactly into the limit of 100, so the refused request has used up nothing.
    for (const count of [10, 10, 10, 10, 10, 10, 10, 10, 10, 7]) await open('box1', count);
    expect([(await open('box1', 4)).r, (await open('box1', 3)).r]).toEqual([ReplyCode.UsedUp, 0]);
    server.clock.advance(DAY);
    expect((await global()).open_shop_box).toEqual({});
    expect((await open('box1', 1)).r).toBe(0);
  });

  it('the level that unlocks the chests hands out the key for the first draw', async () => {
    const { ann, act, open } = await shopper(4);
    // Wins the level that the table names as the unlocking one, so the test follows the setting
    // and not a fixed number.
    await ann.win(act(({ tables }) => tables.setting('GemBox_Unlocking', 0)));
    expect([await ann.count(Item.gemKeys), (await open('box1', 1)).r]).toEqual([1, 0]);
  });

  it('the free draw comes once a day, gives a first gem, and leaves the guarantee where it was', async () => {
    // A roll of 610 in 10,000 is epic gear.
    const { ann, global } = await shopper(5, { chance: (count) => (count === 10_000 ? 610 : 0) });
    const watch = () => ann.post('global_watch_ad', { id: '20', isFinish: true });
    expect(await watch()).toMatchObject({ gemList: [{ quality: 4 }], equipmentList: [] });
    // The second try on the same day is refused, and the counter still stands at its starting
    // value of 1.
    expect([(await watch()).r, (await global()).common_box_count]).toEqual([ReplyCode.UsedUp, 1]);
  });

  it('the radiant chest finishes the main task that the client shows as finished by it', async () => {
    const { ann, act, open } = await shopper();
    // Puts the player on the first main task of this type with nothing done yet, so that only what
    // follows can finish it.
    act(({ player, tables }) => {
      const taskId = String(
        tables.rows('Maintask').find(({ tasktype }) => tasktype === MainTask.abyssRuns)!._id,
      );
      Object.assign(player.character.tasks.mainTask, { taskId, count: 0, isFinish: false });
    });
    await ann.give({ Gbox1: 1, Gbox2: 1 });
    const claimsAfter = async (box: string) => {
      await open(box, 1);
      return (await ann.post('task_pickMainTask')).r === ReplyCode.Good;
    };
    // The entries run in order: a draw from the first chest leaves the task open, one from the
    // second finishes it.
    expect([await claimsAfter('box1'), await claimsAfter('box2')]).toEqual([false, true]);
  });

  it('the shop rows of the other boxes draw with their own keys and counters', async () => {
    const { ann } = await shopper();
    await ann.give({ Hbox2: 1, Ebox1: 2 });
    expect(
      Object.keys((await ann.do('global_exchange', { shopId: '3006', count: 1 })).heroList!),
    ).toHaveLength(1);
    // Two draws take this counter from 1 to 3. The 2 beside it comes from the single hero draw
    // before.
    expect(await ann.do('global_exchange', { shopId: '3001', count: 2 })).toMatchObject({
      equipmentList: [{}, {}],
      box_count_list: { hero_advanced_box_count: 2, equipment_common_box_count: 3 },
    });
  });

  it('a box that is paid with an ad counts towards its guarantee, and may need the special card', async () => {
    const { ann, act, global } = await shopper();
    const watch = async () => (await ann.post('global_watch_ad', { id: '19', isFinish: true })).r;
    expect(await watch()).toBe(ReplyCode.NotOwned);
    // Gives the special card an end two days from now, after which the same ad is accepted and
    // moves the counter from 1 to 2.
    act(({ player, clock }) =>
      Object.assign(player.character.global, { monthcard_special: clock.today + 2 * DAY }),
    );
    expect([await watch(), (await global()).hero_common_box_count]).toEqual([0, 2]);
  });

  it('boxes that no page of the game shows sell nothing to a changed client', async () => {
    const { ann, act } = await shopper(20, { developer: false });
    act(({ player, clock }) => {
      // Plenty of diamonds and keys, and the card as well, so that a refusal can only come from
      // the boxes being locked and not from something that the player lacks.
      for (const item of [Item.diamonds, 'Ebox1', 'Hbox1']) setCount(player, item, 1000);
      player.character.global.monthcard_special = clock.today + 2 * DAY;
    });
    const replies = [
      await ann.post('global_exchange', { shopId: '3001', count: 1 }),
      await ann.post('global_exchange', { shopId: '3005', count: 10 }),
      await ann.post('global_watch_ad', { id: '19', isFinish: true }),
      await ann.post('global_watch_ad', { id: '20', isFinish: true }),
    ];
    // The fourth request is the free draw of a chest that is on show, which still works with the
    // same settings.
    expect(replies.map(({ r }) => r)).toEqual([...Array(3).fill(ReplyCode.Locked), ReplyCode.Good]);
  });

  it("a wish is paid from its own chest's bottles, and only the list's rewards can be named", async () => {
    const { ann, act, global } = await shopper();
    // The two scores differ widely, so it shows which one pays: the first wish is refused although
    // the other chest has 90.
    act(({ player }) => Object.assign(player.character.global, { box1_wish_score: 90, box2_wish_score: 25 }));
    const wish = async (wishId: string, itemId: string) =>
      (await ann.post('global_exchange_wish', { wishId, itemId, typeId: '' })).r;
    expect(await wish('104', 'EquipBox6')).toBe(ReplyCode.NotEnough);
    expect(await wish('103', 'EquipBox6')).toBe(ReplyCode.NotPossible);
    expect(await wish('104', 'EquipBox5')).toBe(0);
    // The wish took 10 from the 25 of its own chest. The two refused ones took nothing.
    expect(await global()).toMatchObject({ box1_wish_score: 90, box2_wish_score: 15 });
    expect(await ann.count('EquipBox5')).toBe(1);
  });
});

describe('the side shops', () => {
  it('the arena shop restocks its daily rows at midnight, and its permanent ones never', async () => {
    const { server, ann } = await shopper();
    await ann.give({ jjcCoin: 20_000 });
    const buy = async (...ids: string[]) => {
      const codes = [];
      // One after another, since whether a purchase is refused depends on those before it.
      for (const id of ids) codes.push((await ann.post('arena_excharge_shop', { id })).r);
      return codes;
    };
    // Row 6 sells once a day and row 8 twice in all. A day later row 6 is open again while row 8
    // stays sold out.
    expect(await buy('6', '6', '8', '8')).toEqual([0, ReplyCode.UsedUp, 0, 0]);
    server.clock.advance(DAY);
    expect(await buy('6', '8')).toEqual([0, ReplyCode.UsedUp]);
    expect([await ann.count(Item.arenaCoins), await ann.count(Item.fineGemKeys)]).toEqual([9000, 2]);
  });

  it('the weapon offer gives one listed weapon, once, after its purchase', async () => {
    const { ann, act } = await shopper();
    // Two entries of the same offer, each with its own pair of attributes, so that a valid pair
    // can be told from a mixed one.
    const [first, second] = act(({ tables }) => tables.row('WeaponGift', 'GS1011')!.items);
    const pick = (att1: string, att2: string) =>
      ann.post('global_pick_WeaponGift', { id: 'GS1011', customId: first.id, att1, att2 });
    expect((await pick(first.att1, first.att2)).r).toBe(ReplyCode.NotOwned);
    await buyProduct(ann, ProductType.WeaponGift, 'GS1011');
    // Both attributes exist in the offer, but not together in one entry. The refusal leaves the
    // offer open, so the next pick still succeeds.
    expect((await pick(first.att1, second.att2)).r).toBe(ReplyCode.NotPossible);
    const [weapon] = Object.values((await pick(second.att1, second.att2)).equipmentList!);
    expect(Object.values(weapon.attributes).map(({ id }) => id)).toEqual(
      expect.arrayContaining([second.att1, second.att2]),
    );
    expect((await pick(first.att1, first.att2)).r).toBe(ReplyCode.UsedUp);
    // Once the weapon is taken, neither another pick nor another purchase goes through.
    expect((await buyProduct(ann, ProductType.WeaponGift, 'GS1011')).r).toBe(ReplyCode.UsedUp);
  });

  it('the bundle of daily packs holds them all, and it and its parts exclude each other for a day', async () => {
    const { server, ann } = await shopper();
    const buy = async (id: string) => (await buyProduct(ann, ProductType.DailyGift, id)).r;
    const before = await ann.count(Item.diamonds);
    // The purchases run in the order written. The bundle comes first, so its part is refused, and
    // the separate pack sells once.
    expect([await buy('104005'), await buy('104002'), await buy('bm102'), await buy('bm102')]).toEqual([
      0,
      ReplyCode.UsedUp,
      0,
      ReplyCode.UsedUp,
    ]);
    // The two accepted purchases bring 460 diamonds together, so the refused ones have added
    // nothing.
    expect((await ann.count(Item.diamonds)) - before).toBe(60 + 120 + 180 + 100);
    server.clock.advance(DAY);
    // On the next day the order is turned round: now the part is bought first and shuts out the
    // bundle.
    expect([await buy('104002'), await buy('104005'), await buy('2031013')]).toEqual([
      0,
      ReplyCode.UsedUp,
      ReplyCode.NotPossible,
    ]);
  });
});
