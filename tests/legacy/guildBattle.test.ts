/*
 * Plays guild battles in a headless game, from the city through the waves and back. Each test
 * calls begin, which enters the city, sets the battle state on the game's machine and steps until
 * the battle has begun; only then do Combat.model and system() belong to this battle. One test
 * fights all the waves, one looks at how the monsters of a wave are dealt out to points, and one
 * reopens a battle from stored progress and retreats.
 */
import { expect, it } from 'vitest';
import { Combat } from '#game/battle/Combat';
import type { GuildEnemySystem } from '#game/legacy/guildBattle/GuildEnemySystem';
import { StateGuildBattle } from '#game/legacy/guildBattle/StateGuildBattle';
import { Core } from '#main/core/Core';
import { guildHardConfig, guildMonsterwaveConfig } from '#main/tables/initConfig';
import { ExcelMMonsterAttributes } from '#main/tables/monsters/ExcelMMonsterAttributes';
import { hasStoredBattle, overhear } from '#tests/battle/core/helpers';
import { enterCity, type Fight } from '#tests/battle/fight';
import { shows, textOf } from '#tests/engine/headless';
import { expectError } from '#tests/log';
import { isFighting, retreat, slayUntil } from '#tests/modes/modes';
import { hasBegun } from '#tools/battle/staging';

/**
 * Looked up anew at each call, because a test that begins two battles must not go on reading the
 * enemy system of the first.
 */
const system = () => Combat.enemySystem as GuildEnemySystem;

/** Starts a guild battle, or reopens one that has come to a level. */
async function begin(difficulty: number, reopenAt?: number): Promise<Fight> {
  const fight = await enterCity({ auto: { cards: true } });
  const machine = fight['game']['machine'];
  const battle = new StateGuildBattle(machine, difficulty);
  battle.setReopen(reopenAt !== undefined);
  // The progress has to be in the storage before the state is set, so that the reopened battle can
  // find it when it starts.
  if (reopenAt) Core.storage.set('CombatProgress', reopenAt);
  machine.setState(battle);
  await fight.eventually(hasBegun);
  return fight;
}

it('leads from ten picks through twenty ever stronger waves back to the city', async () => {
  const fight = await begin(3);
  const rows = guildMonsterwaveConfig.GetArrConfig();
  // Four monsters a wave keep twenty waves short enough to fight to the end. The rows are changed
  // in place, before the fighting starts.
  for (const row of rows) row.monsterNum = 4;
  const [picks, victories] = [overhear('SelectOneCard'), overhear('GameSuccess')];
  fight.until(isFighting);
  expect(picks).toHaveLength(10);
  expect(shows('GuildUITop')).toBe(false);
  expect(textOf('CombatUITop/PlayerLevel/PlayerLevel')).toBe('第1/20波');

  const health = new Map<number, number>();
  slayUntil(fight, () => {
    for (const { combatWave, model } of fight.enemies) {
      // Looks at the first enemy seen of each wave only, as the entry set right after this ends
      // the check for that wave. A new wave has to come in from above y = 950.
      if (!health.has(combatWave)) expect(model.position.y).toBeGreaterThan(950);
      health.set(combatWave, model.maxHP);
    }
    // The count is 0, and so false, until the victory has been heard.
    return victories.length;
  });
  // The bonuses are thousandths and multiply each other: the difficulty raises the base, and each
  // wave raises it again by its own hpAdd. An hpAdd of 500 would give one and a half times the
  // base.
  const base =
    ExcelMMonsterAttributes.Inst.getDataById(401)!.hp * (1 + guildHardConfig.GetConfig(3)!.hptime / 1000);
  expect([...health]).toEqual(rows.map(({ hpAdd }, i) => [i + 1, base * (1 + hpAdd / 1000)]));
  // Ten picks before the first wave and nineteen more, as many as there are gaps between twenty
  // waves.
  expect(picks).toHaveLength(29);

  await fight.eventually(() => fight.isInCity);
  expect(victories).toHaveLength(1);
  expect(hasStoredBattle()).toBe(false);
});

it('spreads a wave over the field, and knows its size without a row too', async () => {
  expectError('副本数据不存在', 1);
  await begin(99);
  guildMonsterwaveConfig.GetConfig(5)!.monsterNum = 0;
  // A row whose monsterNum is 0 falls back to 50 monsters, but wave 21, which has no row, has
  // none.
  expect([5, 21].map((wave) => system().getNumberOfMonstersCurrentWave(wave))).toEqual([50, 0]);

  expect(system().createMonsterPoint(0)).toEqual([]);
  // Each row gives a number of monsters, then the fewest and the most points they may be spread
  // over. With 200 monsters, 25 to 50 points mean 4 to 8 monsters at a point on average.
  for (const [total, fewest, most] of [
    [2, 1, 2],
    [10, 4, 8],
    [200, 25, 50],
  ]) {
    // Repeated because the number of points may differ from call to call, and the limits have to
    // hold each time.
    for (let i = 0; i < 50; i++) {
      const points = system().createMonsterPoint(total);
      expect(points.length).toBeGreaterThanOrEqual(fewest);
      expect(points.length).toBeLessThanOrEqual(most);
      expect(new Set(points.map(({ position }) => position)).size).toBe(points.length);
      expect(points.reduce((sum, { count }) => sum + count, 0)).toBe(total);
      // Monsters that were dealt out last come at the point's first pace.
      for (const { count, interval } of points)
        expect(interval).toBeGreaterThanOrEqual(Math.floor(10 / count));
    }
  }
});

it('goes on at its wave when it is reopened, and a retreat leads back to the city', async () => {
  // The model, the enemy system and the stored combat data each have a wave number, and the three
  // must agree after a reopening.
  const waves = () => [Combat.model.waveNow, system().currWave, Combat.model.combatData.pipeCount];
  await begin(1, 7);
  expect(waves()).toEqual([7, 7, 7]);
  // Progress beyond the last wave is cut back to 20.
  const fight = await begin(1, 25);
  expect(waves()).toEqual([20, 20, 20]);
  // Taken before the retreat, so that the data of the battle just left can still be examined in
  // the city.
  const { combatData } = Combat.model;
  retreat();
  await fight.eventually(() => fight.isInCity);
  expect(combatData.hpRate).toBe(0);
  expect(hasStoredBattle()).toBe(false);
});
