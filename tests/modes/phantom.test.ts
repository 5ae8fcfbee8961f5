/*
 * Plays whole phantom battles, in which one boss follows another at rising levels until the player
 * falls, retreats or runs out of time. Most tests start through hunt, kill bosses with slayUntil,
 * and then compare the posts sent with the best result on the server. Others delay or lose posts,
 * or let midnight pass, to show that the kills still count. The last group builds boss models
 * directly, without a battle.
 */
import { afterEach, describe, expect, it, vi } from 'vitest';
import { Combat } from '#game/battle/Combat';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { CMorvEnemyModel } from '#game/modes/boss/CMorvEnemyModel';
import { CPhantomEnemyModel } from '#game/modes/boss/CPhantomEnemyModel';
import type { PhantomCombatModel } from '#game/modes/phantom/PhantomCombatModel';
import { Core } from '#main/core/Core';
import { DAY } from '#main/core/time/seconds';
import { lang } from '#main/lang/Language';
import { textByKey } from '#main/lang/textByKey';
import { SPlayer } from '#main/player/SPlayer';
import { limitRankMonsterConfig } from '#main/tables/initConfig';
import { ExcelMMonsterAttributes } from '#main/tables/monsters/ExcelMMonsterAttributes';
import { MMonsterDebuffExcelData } from '#main/tables/monsters/MMonsterDebuffExcelData';
import { ExcelMPhantomLevel } from '#main/tables/phantom/ExcelMPhantomLevel';
import { ExcelMPhantomMonster } from '#main/tables/phantom/ExcelMPhantomMonster';
import type { Cells } from '#main/tables/store/TableRow';
import { UIID } from '#main/ui/UIID';
import { totalled } from '#server/player/items';
import { refreshPhantom } from '#server/player/phantom';
import { hasStoredBattle, leave, showsVictory } from '#tests/battle/core/helpers';
import { enterCity, type Fight, type FightOptions, startFight } from '#tests/battle/fight';
import { press } from '#tests/battle/screens/controls';
import { textOf } from '#tests/engine/headless';
import { expectError } from '#tests/log';
import { isFighting, losePosts, retreat, slayUntil, slowDown } from '#tests/modes/modes';
import { watchToasts } from '#tests/ui/toasts';

/** The first calls others and splits; the second calls his crew once wounded. */
const [LORD_OF_THE_DEEP, GOBLIN_KING] = [202, 206];

const model = () => Combat.model as PhantomCombatModel;
const level = () => model().bossData.maxLevel;
const lastLevel = () => ExcelMPhantomLevel.Inst.maxLevel;
/**
 * hpValue is a percentage of the boss's base health: with 2000 hp and an hpValue of 150, the level
 * has 3000.
 */
const healthAt = (at: number) =>
  (model().getBoss()!.hp * ExcelMPhantomLevel.Inst.getDataById(String(at))!.hpValue) / 100;

function bestOf({ record }: Fight) {
  // Reads the server's record of the current monster, so the entry changes with the day.
  const { monsterList, monsterId } = record.character.tasks.phatom;
  return monsterList[monsterId];
}

/** Starts a battle of a player whose best level today is `best`. */
function hunt(best: number, options: FightOptions = { auto: { cards: true } }): Promise<Fight> {
  return startFight({
    mode: 'phantom',
    strictServer: true,
    // The refresh has to come first, since it provides the day's monster whose maxLevel is then
    // set.
    build(player, world) {
      refreshPhantom(player, world);
      Object.values(player.character.tasks.phatom.monsterList)[0].maxLevel = best;
    },
    ...options,
  });
}

/** Waits for the pick screen, then taps a card for each pick. Returns the counter as it stood before each. */
function pickAll(fight: Fight): string[] {
  const screen = () => fight.screen(UIID.CombatPhantomCardSelect);
  const counts: string[] = [];
  fight.until(screen);
  fight.run(1);
  // The battle has to stand still while the screen is open. The loop ends when the last pick
  // closes it.
  while (screen()) {
    expect(isFighting()).toBe(false);
    counts.push(textOf(screen()!.find('CountLabel')!));
    press(fight, screen()!.find('CardItem02')!);
  }
  return counts;
}

/** Kills a boss whose body then stays frozen. */
function fellInIce(boss: CEnemyCtrl, affixes: Cells[] = []): void {
  // The affixes go on before the blow because they may decide whether the boss rises again.
  // Freezing it first is what keeps the body standing after its health is gone.
  boss.model.addBuffs(MMonsterDebuffExcelData.parseList(affixes));
  boss.doFrozen(60);
  boss.beingHit(1e12, false);
}

/**
 * battleDuration holds the whole time allowed, so one second more is past the limit.
 */
const runOutOfTime = () => model().updateBattleDuration(model().battleDuration + 1);

afterEach(() => vi.restoreAllMocks());

it('opens with five picks, and is lost when its clock runs out', async () => {
  const fight = await hunt(0, {});
  const seconds = fight.world.tables.setting('phatom_last', 0);
  expect(model().battleDuration).toBe(seconds);
  expect(pickAll(fight)).toEqual(['5/5', '4/5', '3/5', '2/5', '1/5']);
  // Six cards are active after five picks, so one was there from the start.
  expect(Combat.cardSystem._activatedCard).toHaveLength(6);
  expect(textOf('PhantomUITop/LevelShow/Label')).toBe(`Lv.1/Lv.${lastLevel()}`);
  expect(textOf('PhantomUITop/BossName')).toBe(model().getBoss()!.name);
  expect(fight.enemies[0].model.buffs.length).toBeGreaterThanOrEqual(3);

  // A wall this strong cannot fall first, which leaves the clock as the only cause of defeat.
  model().setDefensiveWallMaxHP(1e9);
  fight.until(() => fight.isOver, seconds);
  expect(textOf('PhantomUITop/Timer/Time')).toBe('00:00');
  expect(showsVictory(fight)).toBe(false);
  expect(textOf('FailForm/Verdict')).toBe(lang.format('end_timeUp'));
  leave(fight);
  // One of the day's three battles is used up, and no stored battle remains to be resumed.
  expect([SPlayer.Inst.hPhantom.count, hasStoredBattle()]).toEqual([2, false]);
});

it('picks three cards before every tenth level, and keeps each boss away from the hero', async () => {
  const fight = await hunt(9, {});
  pickAll(fight);
  // Puts the boss close to the hero before it dies. The next one must still appear farther away
  // than phatom_distance.
  fight.enemies[0].setPosition({ x: 0, y: -300 });
  fight.frames(4);
  slayUntil(fight, () => level() === 10);
  expect(pickAll(fight)).toEqual(['3/3', '2/3', '1/3']);
  const [boss] = fight.enemies;
  expect(boss.model.maxHP).toBe(healthAt(10));
  expect(boss.getPosition().y - Combat.playerPosition.y).toBeGreaterThan(
    fight.world.tables.setting('phatom_distance', 0),
  );
  slayUntil(fight, () => level() === 11);
  // After a kill the field stays empty for a moment, and the next boss follows within two seconds.
  fight.frames(10);
  expect(fight.enemies).toEqual([]);
  fight.until(() => fight.enemies.length, 2);
  expect(bestOf(fight).maxLevel).toBe(10);
});

it.each([
  ['while its boss stands', true],
  ['before its boss has come', false],
])('a defeat at level 7 %s counts levels 5 and 6', async (_, waits) => {
  const fight = await hunt(5);
  slayUntil(fight, () => level() === 7);
  if (waits) fight.until(() => fight.enemies.length);
  // A best level of 5 starts the battle at 5, so two bosses have fallen. The level where the
  // player loses adds nothing.
  const maxHp = healthAt(5) + healthAt(6);
  retreat();
  expect(showsVictory(fight)).toBe(false);
  // Every kill sends its own write, and the final post then carries the highest level and the
  // summed health.
  expect(fight.line.sent('task_phatom_write')).toMatchObject(
    [5, 6].map((maxLevel) => ({ phatomData: { maxLevel } })),
  );
  expect(fight.line.sent('task_phatom_over')).toMatchObject([{ phatomData: { maxLevel: 6, maxHp } }]);
  expect(bestOf(fight)).toMatchObject({ maxLevel: 6, maxHarm: maxHp });
});

// The affix in the second case would raise the boss again, so level 7 is not yet beaten and its
// health stays out of the sum. In both cases running out of time remains a defeat.
it.each([
  ['counts', [], 7],
  ["doesn't count if it would have risen again", [{ id: 3002, value: 1, hp: 0.5 }], 6],
])('a boss that fell before the time was up, but stands frozen, %s', async (_, affixes, maxLevel) => {
  const fight = await hunt(5);
  slayUntil(fight, () => level() === 7);
  fight.until(() => fight.enemies.length);
  fellInIce(fight.enemies[0], affixes);
  fight.run(1);
  runOutOfTime();
  expect(showsVictory(fight)).toBe(false);
  const maxHp = [5, 6, 7].reduce((sum, at) => sum + (at <= maxLevel ? healthAt(at) : 0), 0);
  expect(fight.line.sent('task_phatom_over')).toMatchObject([{ phatomData: { maxLevel, maxHp } }]);
  expect(bestOf(fight)).toMatchObject({ maxLevel });
});

it('the last boss falls in time for a victory, though it stands frozen', async () => {
  const fight = await hunt(999);
  fight.until(() => fight.enemies.length);
  fellInIce(fight.enemies[0]);
  runOutOfTime();
  // With no level after this one, the kill itself decides the battle, even when the clock runs out
  // over a frozen body.
  expect(showsVictory(fight)).toBe(true);
  expect(fight.line.sent('task_phatom_over')).toMatchObject([{ phatomData: { maxLevel: lastLevel() } }]);
});

it('a record beyond the table starts at the last level, whose boss ends the battle with a victory', async () => {
  // The stored level 999 is brought down to the last level in the table.
  const fight = await hunt(999);
  expect(level()).toBe(lastLevel());
  slayUntil(fight, () => fight.isOver);
  expect(showsVictory(fight)).toBe(true);
});

it('a fight over midnight counts for its own boss, whose rewards then come by mail', async () => {
  const fight = await hunt(0);
  // Kept from before midnight, because bestOf will find another monster afterwards.
  const { id } = bestOf(fight);
  slayUntil(fight, () => level() === 2);
  fight.world.clock.advance(DAY);
  slayUntil(fight, () => level() === 4);
  retreat();
  leave(fight);
  const { tables, clock } = fight.world;
  // Bosses 1 to 3 have fallen, one before midnight and two after it. All three count for the old
  // monster, and equal rewards are added together in the mail.
  const earned = tables.rows('phatomrewards').filter(({ bosslevel }) => Number(bosslevel) <= 3);
  const mail = fight.record.mails.find(({ type }) => type === 'PhantomRewardsMail')!;
  expect(JSON.parse(mail.content).items).toEqual(
    totalled(earned.flatMap((row) => tables.stacks(row, 'reward'))),
  );
  expect(bestOf(fight)).toMatchObject({ maxLevel: 0, time: clock.today });
  expect(bestOf(fight).id).not.toBe(id);
});

// When only the reply is lost, the server has already begun the battle and used one of the three
// tries, so the player must get into it. In the other two cases the player stays in the city with
// a toast and loses no try.
it.each([
  ['is refused', 5, undefined, false],
  ['never arrives', 14, 'request', false],
  ['loses its reply', 14, 'reply', true],
] as const)('a start that %s strands nobody', async (_, level, loss, begins) => {
  const fight = await enterCity({ mode: 'phantom', level });
  const toasts = watchToasts();
  if (loss) losePosts(fight, 'task_phatom_start', loss);
  Core.message.dispatchEvent('PrepareToPhantomBattle');
  await fight.eventually(() => fight.isInCity || fight.screen(UIID.CombatPhantomCardSelect));
  expect(fight.isInCity).toBe(!begins);
  expect(toasts.includes(textByKey('phantom_start_error'))).toBe(!begins);
  expect(fight.record.character.tasks.phatom.count).toBe(begins ? 2 : 3);
});

it.each(['request', 'reply'] as const)(
  'a result whose %s is lost still counts, with the kills that were lost',
  async (loss) => {
    const fight = await hunt(0);
    // Both single records, for levels 1 and 2, are lost on the way. The final result has to make
    // up for them.
    losePosts(fight, 'task_phatom_write', 'request', 'request');
    losePosts(fight, 'task_phatom_over', loss);
    slayUntil(fight, () => level() === 3);
    retreat();
    leave(fight);
    fight.run(1);
    expect(SPlayer.Inst.hPhantom.maxLevel).toBe(2);
  },
);

it('on a slow line the result does not wait behind a record of every kill', async () => {
  const fight = await hunt(0);
  slowDown(fight, 5000);
  slayUntil(fight, () => level() === 9);
  retreat();
  // Eight bosses fell before the retreat. If the result waited for eight slow records in turn, the
  // dialog would come too late.
  expect(fight.until(() => fight.screen(UIID.CombatEndDialog))).toBeLessThan(25);
  expect(bestOf(fight).maxLevel).toBe(8);
});

describe('the model of a boss', () => {
  const affixIds = (boss: CPhantomEnemyModel | CMorvEnemyModel) => boss.buffs.map(({ data }) => data.id);

  it('takes its numbers from the mode, is never invincible, and skips unknown buffs', async () => {
    await enterCity();
    const attributes = ExcelMMonsterAttributes.Inst;
    const debuffs = MMonsterDebuffExcelData.parseList([{ id: 4001 }]);
    // The changed row only inherits from the real one, so the shared table keeps its own debuffs.
    // The mock itself is undone by afterEach.
    vi.spyOn(attributes, 'getDataById').mockReturnValue(
      Object.assign(Object.create(attributes.getDataById(208)!), { debuffs }),
    );
    const row = Object.assign(Object.create(ExcelMPhantomMonster.Inst.getDataById('208')!), {
      defense: 7,
      attackDistance: 300,
    });
    const boss = new CPhantomEnemyModel(1);
    boss.initPhantomMonster(500, 20, row);
    expectError(/unknown buff.*999/);
    boss.setPhantomBuff([3, 999]);
    // The monster's own debuff 4001 comes first. Buff 3 of the mode becomes debuff 3003, while 999
    // is logged and left out.
    expect(affixIds(boss)).toEqual([4001, 3003]);
    expect(boss).toMatchObject({ invincible: false, scale: 1, defense: 7, currHP: 500, attack: 20 });
    expect([boss.isFly(), boss.isBoss(), boss.canBeAttackedRemotely()]).toEqual([true, true, true]);
  });

  it('makes it rush where it would split or call others, since nobody may join it, and never untouchable', async () => {
    await enterCity();
    const idsOf = (id: number) => {
      const boss = new CPhantomEnemyModel(1);
      boss.initPhantomMonster(500, 20, ExcelMPhantomMonster.Inst.getDataById(String(id))!);
      return affixIds(boss);
    };
    // Equal affixes are not merged, so 2015 can stand in a list twice.
    expect([LORD_OF_THE_DEEP, GOBLIN_KING].map(idsOf)).toEqual([
      [2015, 2019, 2015],
      [2015, 2015],
    ]);
  });

  it('of the Morv challenge may carry its attributes itself', async () => {
    await enterCity();
    const row = { ...limitRankMonsterConfig.GetConfig('201')!, _id: '9001', type: 2, moveSpeedY: 75 };
    const boss = new CMorvEnemyModel(1);
    expect(boss.initPhantomMonster(500, 20, row)).toBe(true);
    boss.setPhantomBuff(['101']);
    // The id in the level joins monster 201 with the number given to the constructor, although the
    // row itself is called 9001. Type 2 makes the boss an elite.
    expect([boss.isElite(), Math.round(boss.speed), boss.idInLevel, affixIds(boss)]).toEqual([
      true,
      75,
      '201_1',
      [2009],
    ]);
    expectError(/no monster row/);
    // With a monsterid that has no row, the model logs an error and returns false instead of
    // throwing.
    expect(new CMorvEnemyModel(2).initPhantomMonster(500, 20, { ...row, monsterid: 9002 })).toBe(false);
  });
});
