/*
 * Plays campaign battles on a headless stage and checks what the combat model, the player's record
 * and the sent requests hold afterwards. A test begins either in the city, from where it presses
 * the start button or dispatches PrepareToBattle, or directly in a battle through startFight. It
 * then moves the game on with run, frames or until, and awaits eventually where an answer of the
 * server has to come in. Combat is one global that stands for whichever battle is running, so
 * values must be read or cloned before that battle is left or another one starts.
 */
import { expect, it, vi } from 'vitest';
import type { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { Combat } from '#game/battle/Combat';
import { Core } from '#main/core/Core';
import { MathUtils } from '#main/core/util/MathUtils';
import { Item } from '#main/player/items/Item';
import { SPlayer } from '#main/player/SPlayer';
import { ExcelMLevel } from '#main/tables/campaign/ExcelMLevel';
import { ExcelMLevelWave } from '#main/tables/campaign/ExcelMLevelWave';
import { ExcelMMonsterAttributes } from '#main/tables/monsters/ExcelMMonsterAttributes';
import { UIID } from '#main/ui/UIID';
import { setCount } from '#server/player/items';
import { hasStoredBattle, leave, overhear } from '#tests/battle/core/helpers';
import { enterCity, type FightOptions, startFight } from '#tests/battle/fight';
import { find, isShown, tap } from '#tests/engine/headless';
import { expectError } from '#tests/log';
import { AutoPlayer } from '#tools/battle/AutoPlayer';
import { hasBegun } from '#tools/battle/staging';

// Whole levels are played here.
vi.setConfig({ testTimeout: 120_000 });

it('plays the first level from the city to the city, and a strict server accepts the result', async () => {
  const fight = await enterCity({ level: 1, auto: true, strictServer: true });
  // Read before the tap, because the start takes the level's psCost from this count.
  const stamina = fight.record.character.items[Item.stamina].count;
  tap('BtnStartGame');
  await fight.eventually(hasBegun);
  expect(fight.record.character.items[Item.stamina].count).toBe(
    stamina - ExcelMLevel.Inst.getDataById(1)!.psCost,
  );
  expect(isShown(find('UIBottom'))).toBe(false);

  // The limit of 600 leaves room for a whole level; the automatic player fights it without help
  // from the test.
  fight.until(() => fight.screen(UIID.CombatEndDialog), 600);
  const waves = ExcelMLevelWave.Inst.getTotalWavesInLevel(1);
  expect(Combat.model.waveNow).toBe(waves);
  expect(fight.record.character.pve[1]).toMatchObject({ passCount: 1, pipeCount: waves });
  expect(fight.line.sent('pve_game_over')).toHaveLength(1);

  leave(fight);
  expect(SPlayer.Inst.hGlobal.max_level).toBe(1);
  expect([hasStoredBattle(), fight.screen(UIID.CombatNode)]).toEqual([false, undefined]);
});

it('a seed decides the whole battle', async () => {
  // Plays one battle for 60 seconds and returns a deep copy of its outcome. Without the clone, the
  // lists would still belong to Combat, which the next call fills with another battle.
  const play = async (options: FightOptions) => {
    const fight = await startFight({ level: 12, player: 'advanced', auto: true, ...options });
    fight.run(60);
    const { killNum, skillDamage } = Combat.model.combatData;
    // Makes sure that enough has happened for a comparison to mean something; two battles without
    // any kills would be equal under any seed.
    expect(killNum).toBeGreaterThan(20);
    const enemies = fight.enemies.map(({ model }) => [model.id, model.currHP, { ...model.position }]);
    return structuredClone({ killNum, skillDamage, enemies, cards: Combat.cardSystem._activatedCard });
  };
  const first = await play({ seed: 5 });
  // The battle with seed 6 runs between the two with seed 5, so the last comparison also shows
  // that nothing left over from another battle sways the outcome.
  expect(await play({ seed: 6 })).not.toEqual(first);
  expect(await play({ seed: 5 })).toEqual(first);
});

it('a battle runs to its end when every pooled node arrives late', async () => {
  const fight = await startFight({ level: 2, player: 'advanced', auto: true, pool: 'late' });
  fight.until(() => fight.screen(UIID.CombatEndDialog), 600);
  expect(Combat.model.combatData.hpRate).toBeGreaterThan(0);
  leave(fight);
});

it('the automatic player uses a wall skill on an enemy that comes near', async () => {
  const fight = await startFight({ waves: false, armed: false, auto: true });
  // The hero is unarmed and no waves come, so health that this enemy loses points to the wall
  // skill.
  const enemy = fight.spawn({ y: -200 });
  fight.until(() => enemy.model.currHP < enemy.model.maxHP, 30);
});

it('without enough stamina the start button offers more, and nothing starts', async () => {
  const fight = await enterCity({ build: (player) => setCount(player, Item.stamina, 1) });
  tap('BtnStartGame');
  // Gives a start that went through by mistake the time to show up among the sent requests.
  fight.run(1);
  expect(isShown(find('physicalBuyPop'))).toBe(true);
  expect(fight.line.sent('pve_game_start')).toEqual([]);
});

// The first row loses nothing on the line: the server itself turns level 9 down. In the second row
// the request for level 3 gets lost, which also logs a network error that has to be announced
// beforehand.
it.each([
  ['is refused', 9, []],
  ['gets no reply', 3, ['request']],
] as const)('a start that %s leaves the city usable', async (_, level, losses) => {
  const fight = await enterCity();
  fight.line.lose('pve_game_start', ...losses);
  if (losses.length) expectError('network error');
  Core.message.dispatchEvent('PrepareToBattle', { level });
  // The city is left as soon as the message is dispatched, before any answer. This makes the wait
  // below a wait for the return, not one that is met at once.
  expect(fight.isInCity).toBe(false);
  fight.until(() => fight.isInCity);
  fight.frames(2);
  expect(hasStoredBattle()).toBe(false);
  // Begins level 3, so a level 9 left over from the refused start would show in the model.
  await fight.begin();
  expect(Combat.model.level).toBe(3);
});

it('two requests at once start one battle', async () => {
  const fight = await enterCity();
  // Both messages go out with no frame between them, so the second arrives while the first start
  // is still under way. The first one wins.
  Core.message.dispatchEvent('PrepareToBattle', { level: 1 });
  Core.message.dispatchEvent('PrepareToBattle', { level: 2 });
  await fight.eventually(hasBegun);
  expect(fight.line.sent('pve_game_start')).toEqual([{ levelId: 1 }]);
});

it('an early level gets one chest, in wave 4', async () => {
  const fight = await startFight({ level: 2, player: 'advanced', auto: true });
  // Keyed by uniqueId, because the same chest is seen again in frame after frame and must count
  // once. The value is the wave it belongs to.
  const chests = new Map<number, number>();
  fight.until(() => {
    for (const { model, uniqueId, combatWave } of fight.enemies)
      if (model.isBox) chests.set(uniqueId, combatWave);
    return fight.isOver;
  }, 600);
  expect([...chests.values()]).toEqual([4]);
});

it.each([
  [3, 13],
  [4, 16],
  [70, 18],
])(
  'a chest of level %i comes in wave 6 at the earliest, and in wave %i at the latest',
  async (level, latest) => {
    const draw = vi.spyOn(MathUtils, 'makeRandom100');
    // Pins the draw to its lower bound, or to 1 where none is given, which yields the earliest
    // wave. Further down it is pinned to the upper bound for the latest one. The wave is drawn
    // when a battle starts, hence a new startFight after each change.
    draw.mockImplementation((_, min = 1) => min);
    await startFight({ level });
    expect(Combat.boxNum).toBe(6);
    draw.mockImplementation((max = 100) => max);
    await startFight({ level });
    expect(Combat.boxNum).toBe(latest);
  },
);

it('an ambush makes its monsters tougher, but not a chest that comes with them', async () => {
  await startFight({ level: 3, armed: false });
  const added = vi.spyOn(Combat.enemySystem, 'addEnemyType02');
  // Wave 8 serves as the measure and wave 9 is the ambush. Setting boxNum to the wave puts a chest
  // into both, so that chests can be compared as well as monsters.
  const [before, ambush] = [8, 9].map((wave) => {
    // Empties the list of calls, so that the second round does not find the chest and monsters of
    // the first.
    added.mockClear();
    Combat.boxNum = wave;
    Object.assign(Combat.enemySystem, { _currWave: wave });
    Combat.enemySystem.generateEnemySoldier();
    // The fifth argument of addEnemyType02 tells a chest from a monster, and the first is its
    // health.
    const chest = added.mock.calls.find(([, , , , isBox]) => isBox)![0];
    const others = added.mock.calls.filter(([, , , , isBox]) => !isBox).map(([hp]) => hp);
    return { chest, others: Math.max(...others) };
  });
  // If the toughest monster of wave 8 has 100 health, that of wave 9 must have more than 200,
  // while a chest of 100 must stay below 120.
  expect(ambush.others / before.others).toBeGreaterThan(2);
  expect(ambush.chest / before.chest).toBeLessThan(1.2);
});

it('a later level has a chest only if the server offers one', async () => {
  const fight = await startFight({ level: 5 });
  expect(Combat.boxNum).toBeGreaterThan(0);
  Core.message.dispatchEvent('Retreat');
  leave(fight);
  // From here on the server's draw gives the highest result there is, 9 out of a count of 10, and
  // with that it offers no chest.
  fight.world.chance = (count) => count - 1;
  await fight.begin();
  expect(Combat.boxNum).toBe(0);
});

it('each wave sends its number of monsters and its boss once, scaled for the level', async () => {
  const level = 11;
  const fight = await startFight({ level, player: 'advanced', armed: false });
  // Without this, a chest would be sent as well and be counted among the monsters of its wave.
  Combat.boxNum = 0;
  const sent: { listId: number; wave: number; attack: number }[] = [];
  // Notes what would have been sent and puts nobody on the field, so nothing has to be killed and
  // the level runs through by itself. The replacement sits on this battle's own enemySystem.
  Combat.enemySystem.addEnemyType02 = (_hp, attack, { listId }) =>
    void sent.push({ listId, attack, wave: Combat.enemySystem.currWave });
  fight.until(() => fight.isOver, 900);

  const waves = ExcelMLevelWave.Inst.getTotalWavesInLevel(level);
  const rows = Array.from({ length: waves }, (_, i) => ExcelMLevelWave.Inst.getDataById(level, i + 1)!);
  expect(rows.some(({ boss }) => boss)).toBe(true);
  for (const { wave, monsterNum, value, boss } of rows) {
    const own = sent.filter((enemy) => enemy.wave === wave);
    expect(own.length).toBeGreaterThanOrEqual(monsterNum);
    // A wave may overshoot its number, but by less than value. With a monsterNum of 20 and a value
    // of 3, counts of 20, 21 and 22 pass, and 23 does not.
    expect(own.length).toBeLessThan(monsterNum + value);
    // Where the row names no boss, the filter looks for an empty id and has to find nobody.
    expect(own.filter(({ listId }) => listId === boss)).toHaveLength(boss ? 1 : 0);
  }
  // The column attValue counts in thousandths: 500 gives a factor of 1.5. The check below makes
  // sure that this level scales at all, since a factor of 1 would prove nothing.
  const factor = 1 + ExcelMLevel.Inst.getDataById(level)!.attValue / 1000;
  expect(factor).toBeGreaterThan(1);
  for (const { listId, attack } of sent) {
    expect(attack).toBeCloseTo(ExcelMMonsterAttributes.Inst.getDataById(listId)!.attack * factor);
  }
});

it('counts down to the next wave while enemies live, and sends it at once when they are dead', async () => {
  const fight = await startFight({ level: 1, armed: false });
  // Kills bring experience, and a level-up would pause the battle for a pick and stop the
  // countdown.
  Combat.model.addCombatExp = () => {};
  const countdowns = overhear('SendingTroopsCountdown');
  fight.until(() => countdowns.length);
  // until returns the time that passed. With a precision of 0, anything less than half a second
  // away from 3 passes.
  expect(fight.until(() => countdowns.at(-1)![0] === 0)).toBeCloseTo(3, 0);

  // Empties the array in place, because the listener of overhear goes on filling this very one.
  countdowns.length = 0;
  fight.until(() => countdowns.length);
  fight.frames(10);
  // A copy, since the field changes as enemies die and arrive. It later serves to tell a newcomer
  // from those that were hit.
  const dead = [...fight.enemies];
  for (const enemy of dead) enemy.beingHit(1e9, false);
  expect(fight.until(() => fight.enemies.some((enemy) => !dead.includes(enemy)))).toBeLessThan(1);
  // Even a countdown that is cut short ends by showing 1 and 0, and then its display goes away.
  expect(countdowns.slice(-2).map(([shown]) => shown)).toEqual([1, 0]);
  expect(find('Countdown').active).toBe(false);
});

it('a missing wave is skipped, and the level can still be passed', async () => {
  const fight = await startFight({ level: 2, player: 'advanced', auto: true });
  const waves = ExcelMLevelWave.Inst;
  // Bound before the spy takes its place; looked up later, the name would lead back to the mock,
  // which would call itself without end.
  const rowOf = waves.getDataById.bind(waves);
  const withoutSecond = vi.spyOn(waves, 'getDataById');
  withoutSecond.mockImplementation((level, wave) => (wave === 2 ? undefined : rowOf(level, wave)));
  fight.until(() => fight.screen(UIID.CombatEndDialog), 600);
  withoutSecond.mockRestore();
  // The advanced player comes with one pass of this level on record, so this victory makes it two.
  expect(fight.record.character.pve[2].passCount).toBe(2);
});

it('a level-up pauses for a pick and carries the surplus experience over, until the last level', async () => {
  const fight = await startFight({ armed: false });
  const { model, combatSystem } = Combat;
  // The experience needed for a level equals the number of monsters in the wave of the same
  // number.
  const [first, second] = [1, 2].map((wave) => Combat.enemySystem.getNumberOfMonstersCurrentWave(wave));
  const levelUps = overhear('CPlayerLevelUp');
  // If the first wave has 10 monsters, this gives 12: ten buy level 2 and two are left over. The
  // first message therefore reads 12 of 10, and the second, after the pick, 2 of the next level's
  // total.
  model.addCombatExp(first + 2);
  expect(combatSystem.getPlayPause()).toBe(true);
  fight.autoPlayer = new AutoPlayer({ cards: true });
  fight.until(() => !fight.screen(UIID.CombatCardSelect));
  expect(levelUps).toMatchObject([
    { level: 2, exp: first + 2, totalExp: first },
    { level: 2, exp: 2, totalExp: second },
  ]);

  // Far more than all levels need together. The level must stop at the number of waves, and the
  // surplus must bring no further cards.
  for (let i = 0; i < 30; i++) model.addCombatExp(1000);
  fight.until(() => !combatSystem.getPlayPause() && !fight.screen(UIID.CombatCardSelect));
  const waves = Combat.enemySystem.totalWave;
  expect([model.waveNow, model.combatData.pipeCount]).toEqual([waves, waves]);
  expect(Combat.cardSystem._activatedCard).toHaveLength(waves);
});

it('battles in a row leave no nodes, pooled monsters or counters behind', async () => {
  const fight = await startFight({ player: 'advanced', auto: true });
  // Counts a node together with everything below it: a node with two childless children gives 3.
  const countNodes = (node: Node): number => node.children.reduce((sum, child) => sum + countNodes(child), 1);
  const counts = new Set<number>();
  for (let i = 0; i < 3; i++) {
    fight.run(20);
    // Set to something other than zero, so that the check for 0 below proves a reset.
    Combat.adWatchCount = 1;
    Core.message.dispatchEvent('Retreat');
    leave(fight);
    fight.run(4);
    // Equal counts fall together in the set. One entry after three rounds means that the tree did
    // not grow from battle to battle.
    counts.add(countNodes(stage.root));
    expect([Combat.combatSystem, Combat.prefabKeys.size, Combat.adWatchCount]).toEqual([undefined, 0, 0]);
    await fight.begin();
  }
  expect(counts.size).toBe(1);
});
