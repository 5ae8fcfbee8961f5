/*
 * Plays raids in a headless client and checks the battle, the partner's messages, the paid result
 * and the return after a reload. Most tests start with `startRaid`, stage enemies or events by
 * hand, let `fight` run the time, and then read the shared `raid` and `Combat` state or the
 * results that were sent. `sync` stands for the partner by handing JSON text to `raid.call2`.
 * Restart tests prepare the storage, reload, call `raid.onConnect` and wait for the battle, in
 * that order.
 */
import { describe, expect, it, onTestFinished, vi } from 'vitest';
import { Sprite } from '#engine/widgets/Sprite';
import { Combat } from '#game/battle/Combat';
import { CombatState } from '#game/battle/CombatConst';
import { CCardSelectView } from '#game/battle/cards/select/CCardSelectView';
import { CardWheelView } from '#game/battle/cards/wheel/CardWheelView';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { offerCardsUnpaused } from '#game/battle/owedPicks';
import { Core } from '#main/core/Core';
import { DebugSwitch } from '#main/core/config/DebugSwitch';
import { GameSpeed } from '#main/core/time/GameSpeed';
import { lang } from '#main/lang/Language';
import { LogicFormula } from '#main/player/formulas/LogicFormula';
import { Item } from '#main/player/items/Item';
import { ItemManager } from '#main/player/items/ItemManager';
import { RaidPlan } from '#main/player/progress/RaidPlan';
import { SPlayer } from '#main/player/SPlayer';
import { teamRaidLevelsConfigs } from '#main/tables/initConfig';
import { Constants } from '#main/tables/settings/Constants';
import { UIID } from '#main/ui/UIID';
import { countOf } from '#server/player/items';
import type { Fight } from '#tests/battle/fight';
import { press } from '#tests/battle/screens/controls';
import { find, isOpen, isShown, shown, tap } from '#tests/engine/headless';
import { tapOn } from '#tests/guide/guided';
import { expectError } from '#tests/log';
import { battle, beforeRaid, raid, startRaid } from '#tests/raid/raidFight';
import { watchToasts } from '#tests/ui/toasts';
import { hasBegun, requestBattle } from '#tools/battle/staging';

/**
 * For tests that stage everything themselves: with no waves and an unarmed hero, enemies lose
 * health only through what the test does.
 */
const STILL = { waves: false, armed: false };

/**
 * JSON.stringify turns infinite numbers into null, so a test that needs them has to pass raw text
 * to `call2` instead.
 */
const sync = (record: unknown) => raid.call2(JSON.stringify(record));
const ids = (...list: unknown[]) => list.map((_id) => ({ _id }));
const percent = ({ model }: CEnemyCtrl) => Math.round((100 * model.currHP) / model.maxHP);
/**
 * The `fight` field is itself JSON text inside the request. An empty list means that no result was
 * sent.
 */
const results = (fight: Fight) =>
  fight.line.sent('pvp_teamRaidOver').map((sent) => JSON.parse(String(sent.fight)));
const endScreen = (fight: Fight) => fight.eventually(() => fight.screen(UIID.CombatEndDialog), 30);

/**
 * `restoreHP` sets the health here rather than adding to it: 40 leaves 400 of 1000 points, which
 * `percent` reads as 40.
 */
function wounded(fight: Fight, ...percentages: number[]): CEnemyCtrl[] {
  return percentages.map((left) => {
    const enemy = fight.spawn({ hp: 1000 });
    enemy.model.restoreHP(10 * left);
    return enemy;
  });
}

/** Kills every enemy as it appears, except gravestones. */
function mowDown(fight: Fight, seen: (enemy: CEnemyCtrl) => void, done: () => unknown): void {
  // Each step shows the living enemies to `seen` before it kills them, then asks `done` whether to
  // stop. The filter builds a new array, so enemies that leave the list during the loop don't
  // disturb it.
  fight.until(() => {
    for (const enemy of fight.enemies.filter((each) => !each.model.isGravestone && !each.isDead())) {
      seen(enemy);
      enemy.beingHit(1e12, false, 0);
    }
    return done();
  }, 600);
}

describe('the waves', () => {
  it("bring the room's monsters and bosses, never pause, and are won with gravestones standing", async () => {
    const fight = await startRaid(1010, { armed: false });
    const room = raid.TeamRaidInfo!;
    const bosses = new Map<number, number>();
    const kinds = new Set<number>();
    let stones = 0;
    // Ordinary monsters have no `bossIndex`, so they land in `kinds`. A repeated kind counts once
    // there.
    mowDown(
      fight,
      ({ model }) => (model.bossIndex ? bosses.set(model.bossIndex, model.id) : kinds.add(model.id)),
      () => {
        // Checked at every step, so even a short pause in the middle of the raid fails the test.
        expect(battle().state).not.toBe(CombatState.Pause);
        // Sampling stops when the fight is over, which keeps the last count from before the end.
        if (!fight.isOver) stones = battle().enemySystem.gravestones.length;
        return fight.isOver;
      },
    );
    await endScreen(fight);
    // A Map keeps the order of insertion, so this also proves that the bosses came as 1, 2 and 3.
    expect([...bosses]).toEqual([room.boss1Id, room.boss2Id, room.boss3Id].map((id, i) => [i + 1, id]));
    expect([...kinds]).toEqual(expect.arrayContaining([room.monster1Id, room.monster2Id, room.monster3Id]));
    expect(stones).toBeGreaterThan(100);
    expect(results(fight)).toMatchObject([{ pipeCount: 15, boss1: 1, boss2: 1, boss3: 1 }]);
    expect(Combat.model.serverResponse?.items?.Gbox1.count).toBe(2);
  }, 60_000);

  it("carry the buff's affixes, also after a restart, which keeps the bosses that were killed", async () => {
    const fight = await startRaid(1019, { armed: false });
    const isImmune = ({ model }: CEnemyCtrl) => model.buffs.some(({ data }) => data.id === 2007);
    mowDown(
      fight,
      () => {},
      () => raid.killData.boss1,
    );
    // The first boss is already counted here. Waiting for an immune enemy proves that the affixes
    // work before the reload, so the check afterwards is a real comparison.
    fight.until(() => fight.enemies.some(isImmune));
    Combat.enemySystem.recordEnemies();

    await fight.reload();
    raid.onConnect();
    await fight.eventually(hasBegun);
    fight.until(() => fight.enemies.length);
    expect([isImmune(fight.enemies[0]), raid.killData.boss1]).toEqual([true, 1]);
    expect(countOf(fight.record, Item.raidTickets)).toBe(1);
  });
});

it('a raid keeps the speed that both players share, and says so', async () => {
  const fight = await startRaid(0, STILL);
  fight.run(1.5);
  const toasts = watchToasts();
  // The press must leave the scale at 1.5 and answer with one toast, instead of switching the
  // speed.
  press(fight, 'TeamraidUITop/BtnLayout/FastForward');
  expect([GameSpeed.Inst.timeScale, toasts]).toEqual([1.5, [lang.format('raid_speed')]]);
});

it("a boss that dies behind the last one's wheel gets a wheel of its own", async () => {
  const fight = await startRaid(0, { waves: false });
  // Looks the screen up at each call, because the second wheel may be a different component from
  // the first.
  const wheel = () => fight.screen(UIID.CombatCardWheel)?.getComponent(CardWheelView);
  // Nobody collects the first wheel in these three seconds, so the second boss dies while it is
  // still open.
  for (const index of [1, 2]) {
    const boss = fight.spawn();
    boss.model.bossIndex = index;
    boss.beingHit(1e12, false, 0);
    fight.run(3);
  }
  let spins = 0;
  // The limit of five keeps a wheel that never closes from looping forever; the count then misses
  // the expected 2.
  for (; wheel() && spins < 5; spins++) {
    wheel()!.doFinishCardSelect();
    wheel()!.collect();
    fight.run(1);
  }
  expect(spins).toBe(2);
});

it('a boss that fell before a defeat counts, though it stands frozen', async () => {
  const fight = await startRaid(0, STILL);
  const boss = fight.spawn();
  boss.model.bossIndex = 2;
  // The freeze outlasts the defeat, which comes one second after the deadly hit. The kill must
  // therefore count without waiting for the thaw.
  boss.doFrozen(60);
  boss.beingHit(1e12, false, 0);
  fight.run(1);
  Core.message.dispatchEvent('GameFailed');
  await endScreen(fight);
  expect(results(fight)).toMatchObject([{ boss1: 0, boss2: 1, boss3: 0 }]);
});

it('a wheel and card picks wait for each other, and all give their cards', async () => {
  const fight = await startRaid(0, { waves: false });
  const [pick, wheel] = [UIID.CombatCardSelect, UIID.CombatCardWheel].map((id) => () => fight.screen(id));
  const taken = () => Combat.cardSystem._activatedCard.length;
  const before = taken();
  // Two picks are owed before the boss dies, so the first card choice is open and the wheel has to
  // wait behind it.
  offerCardsUnpaused(2);
  const boss = fight.spawn();
  boss.model.bossIndex = 1;
  boss.beingHit(1e12, false, 0);
  fight.run(3);
  // Each tap first checks that a card choice is open and no wheel covers it, so a wrong order
  // fails at the tap where it occurs.
  const tapCard = () => {
    expect([!!wheel(), !!pick()]).toEqual([false, true]);
    tapOn(pick()!.getComponent(CCardSelectView)!.getCardNodeByIndex(1)!);
    fight.run(1.5);
  };
  tapCard();
  // This third pick arrives while the wheel is open. It must queue beside the one left from the
  // first offer, which is why two taps follow the wheel.
  offerCardsUnpaused(1);
  expect([!!wheel(), !!pick(), taken() - before]).toEqual([true, false, 1]);
  fight.until(() => shown('CloseNote', wheel()));
  // Read before `collect`, which closes the wheel and with it the component that holds the won
  // cards.
  const won = wheel()!.getComponent(CardWheelView)!.wonCards.length;
  wheel()!.getComponent(CardWheelView)!.collect();
  fight.run(1);
  tapCard();
  tapCard();
  // Three picks were offered in all, 2 + 1, and each gives one card on top of what the wheel won.
  expect([!!wheel(), !!pick(), taken() - before]).toEqual([false, false, won + 3]);
});

it('the second hero wears the gear that the partner takes into raids', async () => {
  await beforeRaid({ player: 'advanced' });
  const { playerInfo } = SPlayer.Inst;
  const attacks = [1, 2].map((planId) => {
    // Plan 2 is emptied for both rounds, so only `planId` differs. Plan 1 must give the full
    // attack and plan 2 exactly the initial one.
    const equipmentPlan = { ...playerInfo.equipment.equipmentPlan, 2: {} };
    const TeamRaid = { [RaidPlan.Equipment]: { planId } };
    raid.initOther({
      global: { ...playerInfo.global, TeamRaid },
      equipment: { ...playerInfo.equipment, equipmentPlan },
    });
    expect(raid.TeamRaidOther).toBe(TeamRaid);
    return LogicFormula.totalAttackOther;
  });
  expect(attacks).toEqual([expect.toSatisfy((attack) => attack > 1000), Constants.InitialAttack]);
});

describe("the partner's sync", () => {
  it('lowers health place by place, from the healthiest', async () => {
    const fight = await startRaid(0, STILL);
    const enemies = wounded(fight, 40, 90, 60);
    const [boss] = wounded(fight, 80);
    boss.model.bossIndex = 2;
    // Ordinary enemies are compared by rank, not identity. Ours rank 90, 60, 40 against the
    // partner's 100, 25, 3, and the lower value wins at each place: 90, 25, 3. So the enemy at 60
    // drops to 25 and the one at 40 to 3. Key 102 belongs to the boss with index 2, whose 80 is
    // already below 100.
    sync({ hp: { 1: [100, 25, 3], 102: 100 } });
    expect([...enemies, boss].map(percent)).toEqual([3, 90, 25, 80]);
    // Bosses that are not in the field are reported with 100.
    expect(raid.getEliteMonsterHp()).toEqual({ 1: [90, 25, 3], 101: 100, 102: 80, 103: 100 });
    // A boss that the partner reports at 0 keeps one point here, so the record alone doesn't kill
    // it.
    sync({ hp: { 102: 0 } });
    expect(boss.model.currHP).toBe(1);
  });

  it('takes no health when both sides have done the same damage', async () => {
    const fight = await startRaid(0, STILL);
    const health = [90, 80, 70, 60, 50, 40, 30, 20, 10, 5];
    const enemies = wounded(fight, ...health);
    // Sends this client's own figures back, as if the partner had dealt equal damage. Each place
    // meets its own value, so nothing may fall.
    sync({ hp: raid.getEliteMonsterHp() });
    expect(enemies.map(percent)).toEqual(health);
  });

  it('gives the second hero each skill and card once, and a later skill the earlier cards', async () => {
    await startRaid(0, { waves: false });
    const held = () => Object.fromEntries(Combat.skillSystemOther.getAllUseSkillAndCard());
    // Card 217 comes before skill 105 is held: only 101 is there after this record. Once 105
    // arrives, the card must still reach it.
    sync({ card0: ids(105), card: ids(217) });
    expect(Object.keys(held())).toEqual(['101']);
    // The second round repeats the whole record and must add nothing. Two equal ids within one
    // record do count as two cards, hence [217, 217].
    for (let again = 0; again < 2; again++) sync({ card0: ids(101, 105), card: ids(217, 217) });
    expect(held()).toEqual({ 101: [], 105: [217, 217] });
    expect(Combat.skillSystemOther.getAllSkills()).toHaveLength(2);
  });

  it('is applied in full by the next one if it comes before the battle stands', async () => {
    const fight = await beforeRaid({ waves: false });
    const record = { card0: ids(101, 105), card: [] };
    requestBattle('raid', 14);
    await fight.eventually(() => {
      // Sends the record at each check until the battle is underway, so it arrives at several
      // moments of the loading.
      if (!hasBegun() && !battle()?.isUnderway) sync(record);
      return hasBegun();
    });
    // The same record again: having seen it too early must not make the client take it for already
    // applied.
    sync(record);
    expect(Combat.skillSystemOther.getSkillById(105)).toBeDefined();
  });

  it("leaves the partner's portrait grey when it stops, until it comes again", async () => {
    const fight = await startRaid(0, STILL);
    raid.TeamRaidInfo!.beInviteAccount = 'bob';
    // The waits add up, since the calls run in order: the second reading comes after 20 seconds of
    // silence, not 12.
    const isGreyAfter = (seconds: number) => {
      fight.run(seconds);
      return ['playerHeadL/head', 'playerHeadR/head'].map(
        (path) => find(path).getComponent(Sprite)!.grayscale,
      );
    };
    expect([isGreyAfter(8), isGreyAfter(12)]).toEqual([
      [false, false],
      [false, true],
    ]);
    // Even an empty record is a sign of life and brings the colour back.
    sync({});
    expect(isGreyAfter(1.5)).toEqual([false, false]);
  });

  it('does nothing with nonsense', async () => {
    const fight = await startRaid(0, STILL);
    const [enemy, boss] = wounded(fight, 50, 50);
    boss.model.bossIndex = 1;
    // The wall is damaged first, because a full wall would hide a repair that a bad `wall` value
    // caused.
    Core.message.dispatchEvent('AttackDefensiveWall', { damage: 100, closeCombat: true });
    const wall = Combat.model.defensiveWallRemainingHP;
    // The first text is no JSON at all, the next ones parse to something other than a record, and
    // the last holds numbers that parse to minus infinity.
    for (const text of ['{', 'null', '7', '"x"', '[]', '{"hp":{"1":[-1e999],"101":-1e999}}'])
      raid.call2(text);
    for (const odd of [
      null,
      -5,
      0.5,
      1e9,
      '1',
      true,
      {},
      [null, [], {}],
      ids(0, -1, 99_999, '105', '__proto__'),
    ]) {
      // Each odd value goes into every field at once, and then one level deeper into the health
      // lists.
      sync({ hp: odd, card: odd, card0: odd, wall: odd, dmg: odd, GMPass: odd });
      sync({ hp: { 1: [odd], 101: odd, 2: odd } });
    }
    // Plausible values can be void as well. A 0 leaves the ordinary enemy at 50 percent, cards
    // without a skill give nothing, and the pass ends nothing while the tools are off.
    sync({ hp: { 1: [0] }, card: ids(169, 169), wall: 1e9, GMPass: true });
    fight.run(1);
    expect([percent(enemy), percent(boss), Combat.model.defensiveWallRemainingHP]).toEqual([50, 50, wall]);
    expect([fight.isOver, Combat.skillSystemOther.getAllSkills(), results(fight)]).toEqual([false, [], []]);
  });

  it("wins the raid with a developer's pass only while this client's tools are on too", async () => {
    const fight = await startRaid(0, STILL);
    DebugSwitch.isShowGM = true;
    // The switch is global, so it is reset even when an expectation fails; otherwise later tests
    // would run with the tools on.
    onTestFinished(() => void (DebugSwitch.isShowGM = false));
    sync({ GMPass: true });
    await endScreen(fight);
    expect(results(fight)).toEqual([
      { hpRate: 100, pipeCount: 20, boss1: 1, boss2: 1, boss3: 1, killNum: 200 },
    ]);
  });
});

describe('the result', () => {
  // A function, because the body of `describe` runs while tests are collected, when the tables
  // need not be loaded yet.
  const baseCoins = () => teamRaidLevelsConfigs.GetConfig(1)!.rewardBase[0].count;

  async function retreat(...losses: ('request' | 'reply')[]) {
    const fight = await startRaid(0, STILL);
    const before = countOf(fight.record, Item.coins);
    // The losses must be set up before the retreat, which sends the result. A lost request never
    // reaches the server; a lost reply means that the server has already acted.
    fight.line.lose('pvp_teamRaidOver', ...losses);
    Core.message.dispatchEvent('Retreat');
    await endScreen(fight);
    return { fight, gain: () => countOf(fight.record, Item.coins) - before };
  }

  // After two lost requests the third attempt gets through. With a lost reply the server has
  // already paid, so the repeated request must not pay again.
  it.each([[[]], [['request', 'request']], [['reply']]] as const)(
    'is paid once and shown, with these losses: %j',
    async (losses) => {
      const { fight, gain } = await retreat(...losses);
      expect(results(fight)[0]).toMatchObject({ pipeCount: 0, hpRate: 0 });
      expect([gain(), raid.isTeam, Core.storage.get('CombatType')]).toEqual([baseCoins(), false, '']);
      expect(isShown(fight.screen(UIID.CombatEndDialog)!.find('NoRewards'))).toBe(false);
      await fight.eventually(
        () => ItemManager.Instance.GetItemCount(Item.coins) === countOf(fight.record, Item.coins),
      );
    },
  );

  it('is shown once the player tries again, if the record with its rewards is lost, too', async () => {
    const fight = await startRaid(0, STILL);
    expectError('network error');
    fight.line.lose('pvp_teamRaidOver', 'reply');
    // With this reply lost too, the client has no other way to learn its rewards, so the end
    // screen has to wait for the player's retry.
    fight.line.lose('global_get_character', 'reply');
    Core.message.dispatchEvent('Retreat');
    await fight.eventually(() => isOpen('RetryNote'));
    tap('Retry');
    await endScreen(fight);
    expect(isShown(fight.screen(UIID.CombatEndDialog)!.find('NoRewards'))).toBe(false);
  });

  it('is kept while the server is away, and can be sent again from the end screen', async () => {
    // Five lost requests use up the attempts that the client makes by itself. Nothing is paid
    // until the player taps the button.
    const { fight, gain } = await retreat(...Array<'request'>(5).fill('request'));
    await fight.eventually(() => isOpen('Tips4'));
    fight.run(0.5);
    expect(gain()).toBe(0);
    tap('btn2');
    await fight.eventually(() => gain() === baseCoins());
  });

  it('is delivered after the next login if the page is closed first', async () => {
    const { fight, gain } = await retreat(...Array<'request'>(5).fill('request'));
    await fight.reload();
    raid.onConnect();
    await fight.eventually(() => gain() === baseCoins());
    // Delivering the stored result must not lead back into the finished battle.
    expect(fight.isInCity).toBe(true);
  });

  it('ends the battle without rewards if the server refuses it', async () => {
    const fight = await startRaid(0, { ...STILL, strictServer: true });
    const toast = vi.spyOn(Core.gui, 'toast');
    Core.message.dispatchEvent('GameSuccess');
    await endScreen(fight);
    // The expected toast tells the player that the server did not accept the record of this
    // battle.
    expect([toast.mock.lastCall![0], countOf(fight.record, Item.gemKeys)]).toEqual([
      '服务器未接受本场战绩',
      0,
    ]);
    toast.mockRestore();
  });
});

describe('a stored raid', () => {
  it('is dropped if the server remembers no room', async () => {
    const fight = await beforeRaid();
    // Stages leftovers of a raid on the client alone, while the server has no room to go with
    // them.
    Core.storage.set('CombatType', 3);
    Core.storage.set('CombatLevel', 1);
    await fight.reload();
    raid.onConnect();
    fight.run(1);
    expect([fight.isInCity, Core.storage.get('CombatType'), raid.battleFunc]).toEqual([true, '', undefined]);
  });

  it('runs on at once, as the partner does', async () => {
    const fight = await startRaid(0, STILL);
    await fight.reload();
    raid.onConnect();
    // Waits only for the hero to exist and presses nothing, so the clock must start to run by
    // itself.
    await fight.eventually(() => Combat.combatSystem?.player);
    const seconds = Combat.model.battleDuration;
    fight.run(0.5);
    expect(Combat.model.battleDuration).toBeGreaterThan(seconds);
  });

  it('is won at once if nobody is left to beat', async () => {
    const fight = await startRaid(0, STILL);
    // Storage claims the last wave while the field is empty. It has to be written before the
    // reload, since the restarted battle starts from it.
    Core.storage.set('CombatWave', Combat.enemySystem.totalWave);
    Core.storage.set('CombatSendingTroopsState', 3);
    await fight.reload();
    raid.onConnect();
    await fight.eventually(hasBegun);
    expect(fight.until(() => fight.isOver)).toBeLessThan(1);
  });

  it('begins without another charge if only the server knows of its start', async () => {
    const fight = await startRaid(0, STILL);
    // The client forgets its raid, so only the server's room can bring it back. The ticket count
    // must show a single charge.
    Core.storage.remove('CombatType');
    await fight.reload();
    raid.onConnect();
    await fight.eventually(hasBegun);
    expect([Combat.model.isTeamraid, countOf(fight.record, Item.raidTickets)]).toEqual([true, 1]);
  });
});

it('a battle of another mode gives up a waiting room, and gets neither its partner nor its buff', async () => {
  const fight = await beforeRaid();
  raid.sendCreateRoom(1);
  // The room must exist before the campaign is requested, or there would be nothing to give up.
  fight.until(() => raid.isTeam);
  requestBattle('campaign', 3);
  await fight.eventually(hasBegun);
  expect([battle().playerOther, fight.record.character.tasks.TeamRaid.teamRaidUid]).toEqual([undefined, '']);
});

it("a room that was given up for another battle doesn't open its lobby over it", async () => {
  const fight = await beforeRaid();
  raid.sendCreateRoom(1);
  fight.until(() => raid.isTeam);
  await fight.reload();
  raid.onConnect();
  // Requested without waiting for the room, so that the server's answer about it comes in while
  // the battle is loading.
  requestBattle('campaign', 3);
  // The room arrives before the battle's first frame.
  fight.hide(0.1);
  await fight.eventually(hasBegun);
  expect([isOpen('teamraidmain'), raid.isTeam]).toEqual([false, false]);
});
