/*
 * Tries out debuffs that work on an area: blasts, circles that strike at once or lie in wait, and
 * fields that last. A test opens a stage, places dummies at chosen distances, applies debuffs by
 * id and lets the fight run for frames or seconds. The outcome is read from the hits the dummies
 * recorded, the states on them, the nodes on the battlefield or the debuffs still live. Dummies
 * don't walk, so the distances hold until setPosition or a pull changes them.
 */
import { describe, expect, it, vi } from 'vitest';
import { Combat } from '#game/battle/Combat';
import { EmStateType } from '#game/rules/debuffs/EmStateType';
import { EmBulletType } from '#game/skills/SkillConst';
import { debuffStage, liveDebuffs, shown } from '#tests/battle/debuffs/stage';

describe('explosions', () => {
  it('goes off after its flash and hits each enemy once, latecomers too', async () => {
    const { fight, apply, dummy } = await debuffStage();
    const [inside, latecomer, outside] = [0, 400, -400].map((x) => dummy({ x }));
    apply(301, { on: inside, range: 100 });
    // Four frames in, the flash is still playing, so the enemy at the centre must be unhurt.
    fight.frames(4);
    expect(inside.hits).toHaveLength(0);
    fight.run(0.2);
    // The latecomer enters the blast at 20, leaves to 400 and enters again. Two entries must still
    // count as one hit.
    for (const x of [20, 400, 20]) {
      latecomer.setPosition({ x, y: 0 });
      fight.frames(3);
    }
    fight.run(1);
    expect([inside, latecomer, outside].map(({ hits }) => hits.length)).toEqual([1, 1, 0]);
    expect(liveDebuffs()).toEqual([]);
  });

  // The enemy has 1 HP, so the blast kills it. What differs by id is whether the skill also hears
  // of the completion and the hit, or of the kill alone.
  it.each([
    [301, { completed: 1, hit: 1, killed: 0 }],
    [302, { completed: 1, hit: 1, killed: 0 }],
    [303, { completed: 0, hit: 0, killed: 1 }],
    [304, { completed: 1, hit: 0, killed: 1 }],
    [309, { completed: 0, hit: 0, killed: 1 }],
  ])('%i reports a kill to its skill as %o', async (id, calls) => {
    const { fight, apply, dummy, skill } = await debuffStage();
    // These are the spies' own call arrays, taken while still empty. They fill up during the
    // fight, and their lengths are read at the end.
    const [completed, hit, killed] = (
      ['debuffCompleted', 'debuffHitTarget', 'debuffKillTarget'] as const
    ).map((hook) => vi.spyOn(skill, hook).mock.calls);
    apply(id, { on: dummy({ hp: 1 }), range: 100 });
    fight.run(1);
    expect({ completed: completed.length, hit: hit.length, killed: killed.length }).toEqual(calls);
  });

  it('shows the look of its bullet type alone, also on a reused node', async () => {
    const { fight, apply } = await debuffStage();
    for (const [bullet, look] of [
      [EmBulletType.FireBall, 'ParticleAnimation03'],
      [EmBulletType.FlameArcaneMissile, 'ParticleAnimation02'],
      [EmBulletType.ArcaneMissiles, 'ParticleAnimation01'],
    ] as const) {
      apply(301, { bullet, range: 100 });
      fight.run(0.2);
      const looks = shown('ArcaneExplosion')[0].children.filter(({ active }) => active);
      expect(looks.map(({ name }) => name)).toEqual([look]);
      // The blast must be over before the next bullet type, so that its node can be used again. A
      // look left active from the round before would then show up as a second name.
      fight.run(1);
    }
  });

  it('draws one of several shocks that go off together in one place', async () => {
    const { fight, apply, dummy } = await debuffStage();
    const [near, far] = [dummy(), dummy({ x: 300 })];
    // Three shocks share the place of near and one lies 300 away. Two nodes are drawn, yet near
    // takes three hits: hiding a shock must not cost its damage.
    for (const on of [near, near, near, far]) apply(303, { on, range: 100 });
    fight.run(0.2);
    expect(shown('Shock').map(({ x }) => x)).toEqual([0, 300]);
    expect(near.hits).toHaveLength(3);
  });

  it('explodes where its target fell, even if it had to wait for its turn', async () => {
    const { fight, apply, dummy } = await debuffStage();
    const [on, neighbour] = [dummy({ x: -200, y: 300 }), dummy({ x: -190, y: 300 })];
    on.beingHit(1e9, false);
    // These twenty go in first, so the blast has to queue behind them. They lie far from both
    // dummies and can't add to the hits.
    for (let i = 0; i < 20; i++) apply(311, { at: { x: 400, y: -300 } });
    apply(301, { on, range: 100 });
    fight.run(1.5);
    // The neighbour is 10 from the fallen target but about 355 from the bullet at 0, 0. With a
    // range of 100, a hit proves that the blast took the target's place.
    expect(neighbour.hits).toHaveLength(1);
  });

  it('kills an enemy once, although its frozen body stays in the blasts', async () => {
    const { fight, apply, dummy, skill } = await debuffStage();
    const on = dummy({ hp: 1 });
    const kills = vi.spyOn(skill, 'debuffKillTarget');
    // Freezing for 5 seconds keeps the body in place longer than the test runs, so the second and
    // third blast meet an enemy that is already dead.
    on.doFrozen(5);
    for (let i = 0; i < 3; i++) apply(304, { on, range: 100 });
    fight.run(1);
    expect(on.hits).toHaveLength(1);
    expect(kills).toHaveBeenCalledTimes(1);
  });

  it('spares an enemy that its skill cannot attack', async () => {
    const { fight, apply, dummy, skill } = await debuffStage();
    const on = dummy();
    vi.spyOn(skill, 'canAttackTheEnemy').mockReturnValue(false);
    apply(301, { on, range: 100 });
    fight.run(1);
    expect(on.hits).toEqual([]);
  });
});

describe('circles', () => {
  it('hits within its own radius or within the range', async () => {
    const { fight, apply, dummy } = await debuffStage();
    // Both circles reach 100. At 250 just the one that goes by the range of 300 still hits, and
    // 450 is beyond both.
    const enemies = [100, 250, 450].map((x) => dummy({ x }));
    apply(311, { range: 300 });
    apply(317, { range: 300 });
    fight.run(0.3);
    expect(enemies.map(({ hits }) => hits.length)).toEqual([2, 1, 0]);
  });

  it('waits as a trap, and takes only one of two enemies that come together', async () => {
    const { fight, apply, dummy } = await debuffStage();
    const pair = [dummy({ y: 800 }), dummy({ y: 800 })];
    apply(312);
    fight.run(2);
    expect(liveDebuffs()).toEqual([312]);
    // Both are moved before the next frame, so the trap finds them in the same update. Their hits
    // are counted together, as it doesn't matter which one it takes.
    for (const enemy of pair) enemy.setPosition({ x: 0, y: 0 });
    fight.run(0.3);
    expect(pair.flatMap(({ hits }) => hits)).toHaveLength(1);
    expect(liveDebuffs()).toEqual([]);
  });
});

describe('fields', () => {
  it('pulses four times in two seconds as a singularity, and pulls within its reach', async () => {
    const { fight, apply, dummy } = await debuffStage();
    // With a range of 160 the pull takes in 220 but no longer 230, which pins its reach between
    // the two.
    const [centre, near, far] = [0, 220, 230].map((x) => dummy({ x }));
    apply(422, { range: 160, time: 2 });
    fight.run(2.5);
    expect(centre.hits).toHaveLength(4);
    expect(near.getDebuff(EmStateType.beingPulled)).toMatchObject({ value: 128, valVec3: { x: 0, y: 0 } });
    expect(far.hasDebuff(EmStateType.beingPulled)).toBe(false);
  });

  it('pulls as one with others in its place, and not beyond it', async () => {
    const { fight, apply, dummy } = await debuffStage();
    const on = dummy({ x: 10 });
    for (let i = 0; i < 3; i++) apply(415, { time: 2, traction: 100, tractionForce: 400 });
    fight.run(0.5);
    // Earlier pulls are cleared, so the sum comes from a single frame: three fields of 400 make
    // 1200.
    on.states.pulls.clear();
    fight.frames(1);
    expect(on.getDebuff(EmStateType.beingPulled)).toMatchObject({ value: 1200, valVec3: { x: 0, y: 0 } });
    const point = { x: 10, y: 0 };
    // A force of 1200 over a thirtieth of a second could move the point by 40, but the centre is
    // just 10 away. It has to stop there and not swing past.
    on.states.pulls.apply(point, 1 / 30, false);
    expect(point).toEqual({ x: 0, y: 0 });
  });

  it.each([
    [415, { traction: 100, tractionForce: 400 }],
    [422, { range: 100 }],
  ])('%i leaves alone who is never dragged, unless the player pierces that', async (id, values) => {
    const { fight, apply, dummy } = await debuffStage();
    // The immunity names 414, not the id of the field, so a field's pull must be checked as a 414
    // of its own.
    const [light, heavy] = [[], [{ id: 2006, debuff: 414 }]].map((affixes) => dummy({ x: 10, affixes }));
    const pulled = () => {
      fight.run(0.5);
      return [light, heavy].map((enemy) => enemy.hasDebuff(EmStateType.beingPulled));
    };
    apply(id, { time: 2, ...values });
    expect(pulled()).toEqual([true, false]);
    // The field is already there when piercing sets in, so immunity has to be asked again while it
    // lasts. Two calls of pulled use 1 of its 2 seconds.
    Combat.triggerSystem.neglectingDamageReduction3 = () => 100;
    expect(pulled()).toEqual([true, true]);
  });

  it('lies under its target as charged ground, slows for its remaining time and counts as a field there', async () => {
    const { fight, apply, dummy } = await debuffStage();
    const [on, atBullet] = [dummy({ x: 300 }), dummy()];
    apply(306, { on, range: 100, time: 3, interval: 0.5 });
    apply(413, { time: 3 });
    fight.run(1.3);
    // With an interval of 0.5 the hits fall at the start and after about 0.5 and 1 second, which
    // makes three in 1.3 seconds. The slow then has 3 - 1.3 = 1.7 seconds left.
    expect(on.hits).toHaveLength(3);
    expect(on.getDebuff(EmStateType.ReduceSpeed)).toMatchObject({
      value: 0.5,
      duration: expect.closeTo(1.7, 0),
    });
    // The 413 burns at 0, 0, where atBullet stands, yet that enemy isn't in a field: of the two
    // areas just the 306 counts as one.
    expect([on.inField(), atBullet.inField()]).toEqual([true, false]);
    fight.run(2);
    expect(Combat.debuffSystem.getDebuffField()).toEqual([]);
  });

  it("doesn't slow who is immune to slows, but hurts them", async () => {
    const { fight, apply, dummy } = await debuffStage();
    const [plain, immune] = [[], [{ id: 2006, debuff: 406 }]].map((affixes) => dummy({ affixes }));
    apply(306, { range: 100, time: 3, interval: 0.5 });
    fight.run(0.3);
    expect([plain, immune].map((enemy) => enemy.hasDebuff(EmStateType.ReduceSpeed))).toEqual([true, false]);
    expect(immune.hits).toHaveLength(1);
  });

  it('is seen once where several lie on one spot, but each of them hits', async () => {
    const { fight, apply, dummy } = await debuffStage();
    const enemy = dummy();
    for (const x of [0, 5, 300]) {
      // The interval of 5 is longer than the life of 2, so a field hits an enemy once. The enemy
      // at 0 is reached from 0 and 5 but not from 300, hence two hits, while one of the close pair
      // is hidden.
      apply(306, { at: { x, y: 0 }, range: 100, time: 2, interval: 5 });
      fight.run(0.5);
    }
    expect(shown('ElectromagneticField').map(({ opacity }) => opacity)).toEqual([0, 255, 255]);
    expect(enemy.hits).toHaveLength(2);
  });

  it('hits on every entry when it has no interval', async () => {
    const { fight, apply, dummy } = await debuffStage();
    const enemy = dummy();
    // Without an interval, staying inside costs nothing more. The enemy is hit on the spot, walks
    // out to 400 and is hit again on its return.
    apply(306, { range: 100, time: 3 });
    for (const x of [0, 400, 0]) {
      enemy.setPosition({ x, y: 0 });
      fight.run(0.3);
    }
    expect(enemy.hits).toHaveLength(2);
  });

  it("burns its range with a wall skill's damage, and is small again for the next meteor", async () => {
    const { fight, apply, dummy } = await debuffStage();
    const [centre, edge] = [dummy(), dummy({ x: 160 })];
    apply(413, { range: 140, time: 0.9, model: { wallDamage: 77 } });
    fight.run(1.2);
    // The second 413 has neither range nor wallDamage. Had the node or the values of the first
    // stuck, the edge at 160 would be hit a third time, or the centre's third hit would be 77.
    apply(413, { time: 0.3 });
    fight.run(1);
    expect(edge.hits).toEqual([77, 77]);
    expect(centre.hits).toHaveLength(3);
    expect(centre.hits[2]).not.toBe(77);
  });
});
