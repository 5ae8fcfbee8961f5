/*
 * Checks the workshop and patrol commands against a running server with small tables, whose round
 * numbers let each result be worked out by hand. playerAt starts the server, stops its clock, logs
 * a player in and returns helpers that pass time, edit the player and send commands. Time moves
 * only through pass, so expected times are exact offsets from start. Deeds that the server reports
 * to a witness family are collected, which shows that refused commands leave none.
 */
import { expect, it } from 'vitest';
import { staticData } from '#bundles/excel/staticData';
import { HOUR } from '#main/core/time/seconds';
import { Item } from '#main/player/items/Item';
import type { StudioPart } from '#main/player/records';
import { family } from '#server/family';
import type { GameServer } from '#server/GameServer';
import { setCount } from '#server/player/items';
import type { PlayerState } from '#server/player/PlayerState';
import { ReplyCode } from '#server/Refusal';
import { familiesWith } from '#tests/server/clubs';
import { editPlayer, startServer, TestPlayer, temporaryFolder } from '#tests/server/play';

/**
 * Its patrol rate of one an hour turns fractional with a bonus, which makes it the reward that
 * shows how remainders are kept.
 */
const DRAWING = '40001';
/**
 * The body of the studio commands. It names the only building in the tables below.
 */
const alchemy = { id: '1' };

/** One building: three units of 500 coins at 100 s each, and after a 1,000 s upgrade five at 50 s. */
const tables = {
  ...staticData(),
  Studio: [{ _id: '1', unlock: 6, unlockCost: { count: 50 }, reward: { id: Item.coins, count: 500 } }],
  StudioUpgrade: [
    {
      _id: '101',
      level: 1,
      storeLimit: 3,
      rewardTime: 100,
      unlock: 10,
      upgradeConsume: 30,
      upgradeTime: 1000,
    },
    { _id: '102', level: 2, storeLimit: 5, rewardTime: 50 },
  ],
  Config: [
    { _id: 'Patrol_hour_Unlock', integerValue: 5 },
    { _id: 'Patrol_hour_limit', integerValue: 8 },
    { _id: 'Patrol_quick_hour', integerValue: 2 },
    { _id: 'Patrol_quick_cost', integerValue: 50 },
    { _id: 'Patrol_quick_limit', integerValue: 2 },
    { _id: 'ThreeStar_Pass', integerValue: 10 },
    { _id: 'Studio_Accelerate_Cost', integerValue: 2 },
    {
      _id: 'Patrol_hour_Reward',
      jsonValue: [
        { id: Item.coins, count: 100 },
        { id: DRAWING, count: 1 },
      ],
    },
  ],
};

/** Stops the server's clock, so that a slow machine can't add seconds. */
function stopClock({ clock }: GameServer, at: number): (seconds: number) => void {
  // The getter replaces the clock's own `now`, so the server reads this variable until the
  // returned function moves it on.
  let now = at;
  Object.defineProperty(clock, 'now', { get: () => now });
  return (seconds) => void (now += seconds);
}

async function playerAt(level: number, dataFolder = temporaryFolder()) {
  const deeds: string[] = [];
  // Notes each deed as its kind followed by its `of`, such as workshopOpened1. The pattern leaves
  // out the first letter of patrol, so either case matches.
  const witness = family({
    onDeed: ({ kind, of }) => void (/workshop|atrol/.test(kind) && deeds.push(kind + of)),
  });
  const server = await startServer({ tables, dataFolder, families: await familiesWith(witness) });
  const start = server.clock.today + 86_400;
  // The clock stops before the login, so that what the login records already carries the fixed
  // time.
  const pass = stopClock(server, start);
  const ann = await TestPlayer.logIn(server);
  const edit = (change: (player: PlayerState) => void) => editPlayer(server, change);
  edit((player) => {
    player.character.global.max_level = level;
    // Coins and drawings start at zero, so later counts are pure earnings. The 200 diamonds pay
    // for unlocking and quick patrols.
    for (const id of [Item.coins, DRAWING]) setCount(player, id, 0);
    setCount(player, Item.diamonds, 200);
  });
  const building = async () => ((await ann.do('studio_get_studio')).studio as StudioPart).studioTables[1];
  // Returns just the reply code, for commands that are expected to be refused; 0 means success.
  const code = async (command: string, data = {}) => (await ann.post(command, data)).r;
  return { server, ann, start, pass, edit, building, code, deeds };
}

it('a store fills unit by unit, stops when full, and starts again when it is emptied', async () => {
  const { ann, start, pass, building, code, deeds } = await playerAt(6);
  await ann.do('studio_unlock', alchemy);
  pass(99);
  expect(await code('studio_reward_studio', alchemy)).toBe(ReplyCode.TooSoon);
  // At 250 s two units are ready. The 50 s already spent on the third are kept, so it is due at
  // 300 s and not at 350 s.
  pass(151);
  const { studioTable } = await ann.do('studio_reward_studio', alchemy);
  expect(studioTable).toEqual({ id: '1', upId: '101', rewardCount: 0, rewardTime: start + 300 });
  expect(await code('studio_reward_studio', alchemy)).toBe(ReplyCode.TooSoon);

  // At 10,000 s the store has long been full with three units, and a full store has no rewardTime.
  pass(9750);
  expect(await building()).toEqual({ id: '1', upId: '101', rewardCount: 3 });
  await ann.do('studio_reward_studio', alchemy);
  // Emptying a full store starts a new unit at that moment: 10,000 + 100. The time spent full
  // earns nothing.
  expect((await building()).rewardTime).toBe(start + 10_100);
  // Two units and then three make 5 * 500 = 2500 coins, and unlocking took 50 of the 200 diamonds.
  expect([await ann.count(Item.coins), await ann.count(Item.diamonds)]).toEqual([2500, 150]);
  expect(deeds).toEqual(['workshopOpened1', 'workshopCollected1', 'workshopCollected1']);
});

it('an upgrade ends while the server is down, and the larger store fills only from then on', async () => {
  const dataFolder = temporaryFolder();
  const { server, ann, start } = await playerAt(10, dataFolder);
  await ann.do('studio_unlock', alchemy);
  await ann.do('studio_start_upgrade', alchemy);
  await server.close();

  // The second server reads the same folder, and its clock is set to 70 s after the end of the
  // upgrade.
  const restarted = await startServer({ tables, dataFolder });
  stopClock(restarted, start + 1070);
  const { studio } = await (await TestPlayer.logIn(restarted)).character();
  // The old store was full with three units when the upgrade ended at 1000 s. At 50 s each, a
  // fourth came at 1050 s and the fifth is due at 1100 s.
  expect(studio.studioTables[1]).toEqual({ id: '1', upId: '102', rewardCount: 4, rewardTime: start + 1100 });
});

it('levels, prices and states are checked, and a speed-up costs every started minute once', async () => {
  const { ann, start, pass, edit, building, code } = await playerAt(5);
  const reach = (level: number) => edit(({ character }) => void (character.global.max_level = level));
  // The building opens at level 6, so at level 5 each command is refused as locked.
  for (const command of ['unlock', 'start_upgrade', 'upgrade_speed_up', 'reward_studio'])
    expect(await code(`studio_${command}`, alchemy)).toBe(ReplyCode.Locked);
  expect(await code('global_watch_ad', { id: '7', isFinish: true })).toBe(ReplyCode.Locked);
  reach(9);
  await ann.do('studio_unlock', alchemy);
  await ann.do('global_watch_ad', { id: '7', isFinish: true });
  expect(await code('studio_unlock', alchemy)).toBe(ReplyCode.UsedUp);
  // Level 9 is enough to open the building, but its upgrade asks for level 10.
  expect(await code('studio_start_upgrade', alchemy)).toBe(ReplyCode.Locked);
  reach(10);
  await ann.do('studio_start_upgrade', alchemy);
  expect(await code('studio_start_upgrade', alchemy)).toBe(ReplyCode.InUse);

  pass(39);
  // After 39 s, 961 s remain. That is 17 started minutes at 2 diamonds each, so 34 are needed and
  // 33 fall just short.
  edit((player) => setCount(player, Item.diamonds, 33));
  expect(await code('studio_upgrade_speed_up', alchemy)).toBe(ReplyCode.NotEnough);
  // One second later exactly 16 minutes remain, which cost 32 and leave 1 diamond.
  pass(1);
  await ann.do('studio_upgrade_speed_up', alchemy);
  expect(await code('studio_upgrade_speed_up', alchemy)).toBe(ReplyCode.NotPossible);
  expect(await code('studio_start_upgrade', alchemy)).toBe(ReplyCode.AtHighest);
  expect(await ann.count(Item.diamonds)).toBe(1);
  // The new level starts its unit afresh when the speed-up ends the upgrade: 40 + 50 = 90. The 40
  // s spent before don't count towards it.
  expect(await building()).toEqual({ id: '1', upId: '102', rewardCount: 0, rewardTime: start + 90 });
});

it('a title opens the one-tap claim and raises the output, as does the lifetime card', async () => {
  const { ann, pass, edit, code } = await playerAt(6);
  const claimAll = { type: 3, levelId: 0 };
  await ann.do('studio_unlock', alchemy);
  pass(200);
  expect(await code('global_quickPicked', claimAll)).toBe(ReplyCode.Locked);
  edit(({ character }) => Object.assign(character.global, { PlayerTitle: 6, monthcard_lifelong: true }));
  await ann.do('global_quickPicked', claimAll);
  await ann.do('global_quickPicked', claimAll);
  // Two units are worth 1000 coins, and title and card together raise them to 1650. The second
  // claim succeeds but adds nothing.
  expect(await ann.count(Item.coins)).toBe(1650);
});

it('the patrol pays whole hours up to its limit, and loses neither minutes nor fractions', async () => {
  const { ann, start, pass, edit, code, deeds } = await playerAt(4);
  expect(await code('studio_unlock_patral')).toBe(ReplyCode.Locked);
  expect(await code('studio_reward_patrol')).toBe(ReplyCode.Locked);
  // Passes levels 5 to 8. Three of them at full health add 10% each, while the one at 99 adds
  // nothing, so an hour pays 130 coins and 1.3 drawings.
  for (const hpRate of [100, 100, 100, 99]) {
    edit(({ character: { pve, global } }) => {
      const levelId = ++global.max_level;
      const chests = { pickReward1: false, pickReward2: false, pickReward3: false };
      pve[levelId] = { levelId, hpRate, time: 1, passCount: 1, pipeCount: 1, ...chests };
    });
  }
  await ann.do('studio_unlock_patral');
  pass(HOUR - 1);
  // Unlocking again returns the first start time, so a repeated command can't set the patrol back.
  expect((await ann.do('studio_unlock_patral')).lastPatalTime).toBe(start);
  expect(await code('studio_reward_patrol')).toBe(ReplyCode.TooSoon);

  // 2 hours and 600 s have passed. Two hours are paid, the start moves on by just these, and of
  // 2.6 drawings 0.6 are kept.
  pass(HOUR + 601);
  expect(await ann.do('studio_reward_patrol')).toMatchObject({
    lastPatalTime: start + 2 * HOUR,
    patalResidueReward: { [DRAWING]: 0.6 },
    items: { [Item.coins]: { count: 260 }, [DRAWING]: { count: 2 } },
  });
  // Eight hours at most are paid: 1040 coins, and 10.4 drawings plus the kept 0.6 make 11. The
  // counts are totals, hence 1300 and 13. Past the limit, the start moves to the present.
  pass(30 * HOUR);
  expect(await ann.do('studio_reward_patrol')).toMatchObject({
    lastPatalTime: start + 32 * HOUR + 600,
    items: { [Item.coins]: { count: 1300 }, [DRAWING]: { count: 13 } },
  });
  expect(deeds).toEqual(['patrolCollected', 'patrolCollected']);
});

it('quick patrols cost diamonds and are limited each day; an ad pays one more', async () => {
  const { ann, pass, code, deeds } = await playerAt(5);
  await ann.do('studio_unlock_patral');
  const quick = () => code('studio_quick_reward_patrol');
  expect([await quick(), await quick(), await quick()]).toEqual([0, 0, ReplyCode.UsedUp]);
  await ann.do('global_watch_ad', { id: '18', isFinish: true });
  pass(24 * HOUR);
  expect(await quick()).toBe(0);
  // Four quick patrols of two hours pay 4 * 200 = 800 coins. Three of them cost 50 diamonds each,
  // while the one for the ad is free.
  expect([await ann.count(Item.coins), await ann.count(Item.diamonds), deeds.length]).toEqual([800, 50, 4]);
});
