/*
 * Tries out debuffs that sit on a single enemy: timed states, damage over time, marks that wait
 * for a death, and debuffs that cast a skill. They are applied to dummies on a fresh stage, and
 * the fight is run past the moments that matter. Checks read the state and its value, the recorded
 * hits, the looks on the battlefield, or calls caught by spies. Spies that change what the skill
 * or an enemy answers are set before the debuff is applied.
 */
import { describe, expect, it, vi } from 'vitest';
import { Combat } from '#game/battle/Combat';
import { CCardModel } from '#game/battle/cards/CCardModel';
import { EmStateType as State } from '#game/rules/debuffs/EmStateType';
import { EmBulletType, EmSkillGroup } from '#game/skills/SkillConst';
import { type Application, debuffStage, liveDebuffs, shown } from '#tests/battle/debuffs/stage';

describe('timed states', () => {
  it('puts its state on the target and is seen until it ends', async () => {
    const { fight, apply, dummy } = await debuffStage();
    // The expected value is what the state holds, not what was passed in: 406 turns 300
    // thousandths into 0.3, while 408 keeps its 200 and 405 stores the group of the skill.
    const cases: [id: number, Application, State, value: number, look: string][] = [
      [401, {}, State.Burning, 1, 'Burning'],
      [404, { count: 3 }, State.Frostbite, 1, 'Frostbite'],
      [405, {}, State.Paralysis, EmSkillGroup.Meteor, 'Paralysis'],
      [406, { percentage: 300 }, State.ReduceSpeed, 0.3, 'Slowed'],
      [407, {}, State.Vertigo, 0, 'Vertigo'],
      [408, { percentage: 200 }, State.IncreasedDamage, 200, 'Exposed'],
      [409, { percentage: 300 }, State.IncreasedDamageByCondition, 300, 'Exposed'],
      [332, { percentage: 0.2 }, State.Weak, 0.2, 'Weakened'],
      [415, { percentage: 5, damagePercentage: 100 }, State.BurnMark, 5, 'Scorched'],
      [402, { distance: 50 }, State.Repel, 50, 'KnockedBack'],
      [414, { tractionForce: 90 }, State.beingPulled, 90, 'Pulled'],
    ];
    for (const [id, values, state, value, look] of cases) {
      const on = dummy();
      apply(id, { on, time: 1, ...values });
      fight.run(0.1);
      // The target moves while the state lasts, and a frame later its look must stand at 200 too.
      on.setPosition({ x: 200, y: 0 });
      fight.frames(1);
      expect(on.getDebuff(state)?.value, `${id}`).toBe(value);
      expect(
        shown(look).map(({ x }) => x),
        look,
      ).toEqual([200]);
      // Together with the 0.1 before, this goes past the 1 second of the debuff, so the look must
      // be gone before the next case.
      fight.run(1.1);
      expect(shown(look), look).toEqual([]);
    }
  });

  it('stuns by chance, and for two seconds when no time is given', async () => {
    const { fight, apply, dummy } = await debuffStage();
    const on = dummy();
    const stun = vi.spyOn(on, 'doVertigo');
    // At 300 in a thousand, 300 tries give about 90 stuns. The bounds of 65 and 115 lie some three
    // standard deviations away, so a failure by mere chance is rare.
    for (let i = 0; i < 300; i++) apply(407, { on, probability: 300 });
    fight.run(3);
    expect(stun.mock.calls.length).toBeGreaterThan(65);
    expect(stun.mock.calls.length).toBeLessThan(115);
    expect(stun).toHaveBeenLastCalledWith(2);
  });

  it('adds up extra damage taken only when it stacks', async () => {
    const { fight, apply, dummy } = await debuffStage();
    const on = dummy();
    const sums = [
      [200, false],
      [300, false],
      [300, true],
    ] as const;
    // The 300 that doesn't stack leaves the sum at 200. The same 300 with superposition is added
    // and makes 500.
    const seen = sums.map(([percentage, superposition]) => {
      apply(408, { on, time: 5, percentage, model: { superposition } });
      fight.frames(2);
      return on.states.sum(State.IncreasedDamage);
    });
    expect(seen).toEqual([200, 200, 500]);
    expect(shown('Exposed')).toHaveLength(1);
  });
});

describe('damage over time', () => {
  it.each([
    [100, 100],
    [9999, 500],
  ])('adds the burn mark to each tick of a burn (cap %i), without hastening', async (cap, extra) => {
    const { fight, apply, dummy } = await debuffStage();
    const on = dummy({ hp: 10000 });
    // The mark must be on the enemy before the burn ticks. It adds 5 percent of 10000, which is
    // 500, unless the cap is lower: a cap of 100 cuts it to 100.
    apply(415, { on, time: 3, percentage: 5, damagePercentage: cap });
    apply(401, { on, time: 0.8 });
    fight.run(1.2);
    // Two ticks give four hits, as the mark's share is a hit of its own right after the burn's.
    expect(on.hits).toEqual([expect.any(Number), extra, expect.any(Number), extra]);
    expect(on.hasDebuff(State.SpeedUp)).toBe(false);
  });

  it("burns a flyer for a ground skill only with the tank's fire", async () => {
    const { fight, apply, dummy, skill } = await debuffStage();
    // The skill refuses the flyer in both cases, so the bullet type alone decides whether the burn
    // hurts it.
    vi.spyOn(skill, 'canAttackTheEnemy').mockReturnValue(false);
    const flyers = [EmBulletType.SuperTankWallSkinSkill, EmBulletType.SuperTank].map((bullet) => {
      const on = dummy();
      vi.spyOn(on.model, 'isFly').mockReturnValue(true);
      apply(401, { on, bullet, time: 0.3 });
      return on;
    });
    fight.run(1);
    expect(flyers.map(({ hits }) => hits.length)).toEqual([1, 0]);
  });

  it('stacks frostbites up to their count, even those of one frame, and hits once per stack', async () => {
    const { fight, apply, dummy } = await debuffStage();
    const on = dummy();
    for (let i = 0; i < 5; i++) apply(404, { on, time: 2, count: 3 });
    fight.run(0.3);
    expect(liveDebuffs()).toEqual([404]);
    // Emptying the array in place keeps it the one the recorder writes to. Hits from the time the
    // stacks built up are dropped, and the next half second brings one hit for each of the three
    // stacks.
    on.hits.length = 0;
    fight.run(0.5);
    expect(on.hits).toHaveLength(3);
  });

  it('draws one flame for stacked burns, for as long as any of them lasts', async () => {
    const { fight, apply, dummy } = await debuffStage();
    const on = dummy();
    // A node may be there with no active child, so just those with something to see count as
    // flames.
    const flames = () => shown('Burning').filter(({ children }) => children.some(({ active }) => active));
    // The checks fall at 0.3, 1.3 and 3.3 seconds: with three burns, with the two long ones, and
    // after the end.
    for (const time of [0.5, 2, 2]) apply(401, { on, time });
    const counts = [0.3, 1, 2].map((seconds) => {
      fight.run(seconds);
      return flames().length;
    });
    expect(counts).toEqual([1, 1, 0]);
  });

  it('deals the damage of every stacked burn, and none on a corpse', async () => {
    const { fight, apply, dummy } = await debuffStage();
    const [one, three] = [dummy(), dummy()];
    for (const on of [one, three, three, three]) apply(401, { on, time: 10 });
    fight.run(4);
    expect(one.hits.length).toBeGreaterThan(3);
    expect(three.hits).toHaveLength(3 * one.hits.length);
    three.beingHit(1e9, false);
    fight.run(0.5);
    // The burn on the first enemy is the one left. The three on the corpse are gone, though they
    // had more than 5 seconds to go.
    expect(liveDebuffs()).toEqual([401]);
  });

  it('starts a burst of debuffs sooner than one a frame would', async () => {
    const { fight, apply, dummy } = await debuffStage();
    const [first, last] = [dummy(), dummy()];
    // At one a frame, the slow for the last enemy would start after 600 frames. It has to be there
    // within 150.
    for (let i = 0; i < 600; i++) apply(406, { on: first, time: 1, percentage: 300 });
    apply(406, { on: last, time: 5, percentage: 300 });
    fight.frames(150);
    expect(last.getDebuff(State.ReduceSpeed)).toBeDefined();
  });

  it('decays by a hundredth of the maximum HP each second', async () => {
    const { fight, apply, dummy } = await debuffStage();
    const on = dummy({ hp: 5000 });
    // A hundredth of 5000 is 50, and 2.5 seconds hold three ticks.
    apply(412, { on, time: 2.5 });
    fight.run(3);
    expect(on.hits).toEqual([50, 50, 50]);
  });

  // Cards count just in the centre. There 300 doubles both times, and 138 makes the frost last 2.4
  // instead of 2 while the freeze stays at 2.
  it.each([
    { cards: [], inCentre: true, freeze: 1, frost: 1 },
    { cards: [300, 138], inCentre: false, freeze: 1, frost: 1 },
    { cards: [300], inCentre: true, freeze: 2, frost: 2 },
    { cards: [300, 138], inCentre: true, freeze: 2, frost: 2.4 },
  ])("lengthens a nova's freeze and frost: %o", async ({ cards, inCentre, freeze, frost }) => {
    const { fight, apply, dummy, skill } = await debuffStage();
    vi.spyOn(skill.model, 'getCardById').mockImplementation((id) =>
      cards.includes(id) ? new CCardModel(id) : undefined,
    );
    // Five hits 0.2 apart make 1 second, the length of the frost where no card helps.
    vi.spyOn(skill.model, 'getDamageCount').mockReturnValue(5);
    vi.spyOn(skill.model, 'getDamageInterval').mockReturnValue(0.2);
    vi.spyOn(skill, 'isCenterAreaEnemy').mockReturnValue(inCentre);
    const on = dummy();
    const frozen = vi.spyOn(on, 'doFrozen');
    apply(410, { on, time: 1, bullet: EmBulletType.FrostNova });
    apply(416, { on, bullet: EmBulletType.FrostNova });
    const seconds = fight.until(() => !liveDebuffs().length);
    expect(frozen.mock.calls).toEqual([[freeze]]);
    expect(seconds - 0.07).toBeCloseTo(frost, 1);
    // This asks for at least four hits a second, so a longer frost must also go on hurting: 2.4
    // seconds need ten hits.
    expect(on.hits.length).toBeGreaterThanOrEqual(frost * 4);
  });
});

describe('marks and casts', () => {
  it('explodes where a marked enemy dies', async () => {
    const { fight, apply, dummy } = await debuffStage();
    const [on, neighbour] = [dummy(), dummy({ x: 300 })];
    apply(403, { on, range: 100 });
    fight.run(1);
    // Where the mark was set, the neighbour was 300 away; now it is 20. With a range of 100, just
    // a blast at the place of death can reach it.
    on.setPosition({ x: 280, y: 0 });
    fight.run(1);
    expect(neighbour.hits).toEqual([]);
    on.beingHit(1e9, false);
    fight.run(1);
    expect(neighbour.hits).toHaveLength(1);
  });

  it('casts once, a chained strike at another enemy if one is near', async () => {
    const { fight, apply, dummy } = await debuffStage();
    const [on, other] = [dummy(), dummy({ x: 300 })];
    const cast = vi.spyOn(Combat.skillSystem, 'castSkillByDebuff');
    // The same debuff with two ranges: with 100 it finds the enemy at 300 and strikes there, with
    // 50 it finds nobody else and strikes its own target.
    apply(305, { on, range: 100 });
    apply(305, { on, range: 50 });
    apply(310, { on });
    apply(314, { on });
    apply(308, { on });
    fight.run(0.5);
    expect(cast.mock.calls.map(([skill, , target, bullet]) => [skill, target?.uniqueId, bullet])).toEqual([
      [EmSkillGroup.LightningStroke, other.uniqueId, EmBulletType.SingleLightningStrike],
      [EmSkillGroup.LightningStroke, on.uniqueId, EmBulletType.SingleLightningStrike],
      [EmSkillGroup.ArcaneMissiles, on.uniqueId, EmBulletType.AdditionalArcaneMissiles],
      [EmSkillGroup.Tornado, on.uniqueId, EmBulletType.BigTornado],
    ]);
    expect(on.hits).toHaveLength(1);
  });
});
