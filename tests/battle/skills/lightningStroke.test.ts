/*
 * Tests the lightning stroke, which hits a circle around its target after a short charge. The
 * tests let the arena cast, or call the skill directly, and read the launched strikes, their
 * positions and the hits. Several of them guard the timing: extra strikes belong to the same cast,
 * so the cooldown may start only after the last, and a target can die while the node is still
 * loading.
 */
import { expect, it, vi } from 'vitest';
import { Debuff } from '#game/rules/debuffs/Debuff';
import type { CSLightningStrokeCtrl } from '#game/skills/lightningStroke/CSLightningStrokeCtrl';
import { EmBulletType, EmSkillGroup } from '#game/skills/SkillConst';
import { type ArenaOptions, damageTo, startArena } from '#tests/battle/skills/arena';

const arena = (options: ArenaOptions) =>
  startArena<CSLightningStrokeCtrl>(EmSkillGroup.LightningStroke, options);
const { LightningStroke, LightningBolt, SingleLightningStrike } = EmBulletType;

it('hits everyone in its circle once after a short charge, even a crowd', async () => {
  const crowd = Array.from({ length: 28 }, (_, i) => ({ x: i, y: i }));
  const { fight, skill, launched, monsters } = await arena({ monsters: [...crowd, { x: 300, y: 400 }] });
  const hits = vi.spyOn(skill, 'hitTheTarget');
  fight.until(() => launched(LightningStroke).length);
  // The time from the launch to the first hit is the charge, which must last longer than 0.1 s.
  expect(fight.until(() => hits.mock.calls.length)).toBeGreaterThan(0.1);
  fight.run(1);
  expect(new Set(hits.mock.calls.map(([, enemy]) => enemy)).size).toBe(28);
  // 28 hits on 28 different enemies leave no room for a double hit. The last enemy is 500 away
  // from the first and lies outside the circle.
  expect(hits).toHaveBeenCalledTimes(28);
  expect(damageTo(monsters[28])).toBe(0);
});

it.each(['atOnce', 'late'] as const)(
  'strikes three enemies around the first before it cools down (pool %s)',
  async (pool) => {
    // The last is out of the hero's range.
    const monsters = [{ y: 700 }, { x: 300, y: 850 }, { x: -200, y: 1100 }];
    const { fight, skill, launched } = await arena({ pool, cards: [231, 231], monsters });
    fight.until(() => launched(LightningStroke).length === 1);
    // The second argument is a number of digits, not a tolerance. With 0.8 a deviation of up to
    // about 0.08 s passes, so the gap may lie between 0.47 and 0.63 s.
    expect(fight.until(() => launched(LightningStroke).length === 2)).toBeCloseTo(0.55, 0.8);
    // Card 231 taken twice adds two strikes. One is still to come here, so the cooldown must not
    // have started.
    expect(skill.model.cd).toBe(0);
    fight.run(1);
    expect(launched(LightningStroke).map(({ model }) => model.position.y)).toEqual([700, 850, 1100]);
    expect(skill.model.cd).toBeGreaterThan(0);
  },
);

it('throws one even fan of bolts, however many enemies the strike hits', async () => {
  const { fight, launched } = await arena({ cards: [120], monsters: [{}, { x: 20 }, { x: -20 }] });
  fight.run(1);
  // Subtracting 90 turns a direction into a deviation from straight up.
  const turns = launched(LightningBolt).map(({ model }) => model.rotationTo - 90);
  expect(Math.abs(turns[0])).toBeLessThanOrEqual(45);
  // Measured from the first bolt, the turns are brought into 0 to 359, so a bolt at -90 counts as
  // 270. Four entries for three victims show that the fan belongs to the strike and not to each
  // hit.
  expect(turns.map((turn) => Math.round(turn - turns[0] + 360) % 360)).toEqual([0, 90, 180, 270]);
});

it('strikes the neighbour of a kill, and the kill of that strike starts no other', async () => {
  const monsters = [{ y: 0, hp: 1 }, { y: 300, hp: 1 }, { y: 600 }];
  const { fight, launched } = await arena({ cards: [117], monsters });
  fight.run(2);
  const strikes = launched(SingleLightningStrike).map(({ model }) => [
    model.position.y,
    model.damageRangeRadius,
  ]);
  // The first kill calls a strike of radius 100 on the enemy at y 300. That one dies too, but the
  // enemy at y 600 gets no strike and is the survivor counted below.
  expect(strikes).toEqual([[300, 100]]);
  expect(fight.enemies.filter((enemy) => !enemy.isDead())).toHaveLength(1);
});

// The extra strike is paid for with 250 less damage at level 1, while level 15 lifts the penalty.
// The thunder debuff has to follow the strike in both cases.
it.each([
  { level: 1, addition: -250 },
  { level: 15, addition: 0 },
])('at level $level an extra strike changes strike and thunder by $addition', async ({ level, addition }) => {
  const { model } = (await arena({ level, cards: [231] })).skill;
  expect(model.getExtraCasting()).toBe(1);
  expect(model.getCardDamageAddition(LightningStroke)).toBe(addition);
  expect(model.calcCardDamageAdditionForDebuff(LightningStroke, Debuff.thunder)).toBe(addition);
});

it.each([
  { others: [{ y: 400 }], struck: [400] },
  { others: [], struck: [] },
])('looks for another target if its own dies before the node arrives', async ({ others, struck }) => {
  const { fight, skill, launched, monsters } = await arena({ pool: 'late', monsters: [{ y: 0 }, ...others] });
  skill.castOnceSkill();
  // The target dies between the cast and the arrival of the node, so the strike must choose again
  // when it is ready to appear.
  monsters[0].beingHit(1e9);
  fight.run(0.3);
  expect(launched(LightningStroke).map(({ model }) => model.position.y)).toEqual(struck);
  // If nobody is left, the cast doesn't happen and the cooldown stays at 0 for the next attempt.
  expect(skill.model.cd > 0).toBe(struck.length > 0);
});

it("deals a trigger's area damage in whole numbers, and none below 1", async () => {
  const { skill, monsters } = await arena({ monsters: [{}, { x: 80 }, { x: 200 }] });
  const hit = vi.spyOn(monsters[0], 'beingHit');
  // Such a tiny share rounds down to 0, and then beingHit must not be called at all.
  skill.AdditionalRangeDamage(0.001, monsters[0]);
  expect(hit).not.toHaveBeenCalled();
  skill.AdditionalRangeDamage(500, monsters[0]);
  // The share is given in thousandths, so 500 is half of the range damage, rounded down. The enemy
  // passed in is hurt along with its neighbour at 80; the one at 200 is out of reach.
  const damage = Math.floor(skill.model.rangeDamageValue / 2);
  expect(monsters.map(damageTo)).toEqual([damage, damage, 0]);
});
