/*
 * Tests the pulse laser, a beam that hits in several pulses, and its variants: thin extra beams,
 * sweeps, ray shocks and refractions. The number of pulses and the damage of a hit are fixed in
 * advance, so that the lists of blows can be written out as plain numbers. Most tests put spies on
 * the enemies, let one cast run until the cooldown starts, and then compare who was hit, how often
 * and how hard.
 */
import { expect, it, vi } from 'vitest';
import { Combat } from '#game/battle/Combat';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { EmStateType } from '#game/rules/debuffs/EmStateType';
import type { CBulletCtrl } from '#game/skills/CBulletCtrl';
import type { CSPulsedLaserCtrl } from '#game/skills/pulsedLaser/CSPulsedLaserCtrl';
import { EmBulletType, EmSkillGroup } from '#game/skills/SkillConst';
import { SkillUpgradeEffectModel } from '#game/skills/SkillUpgradeEffectModel';
import { ExcelMSkillUpgrade } from '#main/tables/skills/ExcelMSkillUpgrade';
import { type ArenaOptions, damageTo, startArena } from '#tests/battle/skills/arena';
import { trigger } from '#tests/battle/triggers/fakes';

const { PulsedLaser, ScanningRay, RayShock, UnreinforcedLaser, XRayScanning } = EmBulletType;
const PULSES = 4;

/** A beam has four pulses, and every hit computes to 100. */
async function arena({ effects = [], ...options }: ArenaOptions & { effects?: number[] }) {
  // The table rows are changed in place, so this has to happen before the arena builds the skill
  // from them. Upgrade effects, in contrast, are pushed into the finished model, which tests them
  // without the cards that would bring them.
  for (const level of [0, options.level ?? 1])
    ExcelMSkillUpgrade.Inst.getDataById(EmSkillGroup.PulsedLaser, level)!.damageCount = PULSES;
  const started = await startArena<CSPulsedLaserCtrl>(EmSkillGroup.PulsedLaser, options);
  started.skill.model.upgradeEffects.push(...effects.map((id) => new SkillUpgradeEffectModel(id)));
  vi.spyOn(Combat.combatSystem, 'calcSkillDamage').mockReturnValue({ damage: 100, crit: false });
  // The cooldown starts when the cast is over, so a value above 0 marks the end of the last pulse.
  const finishCast = () => started.fight.until(() => started.skill.model.cd > 0, 10);
  return { ...started, finishCast };
}

const column = (count: number) => Array.from({ length: count }, (_, i) => ({ y: -200 + 40 * i, hp: 1e6 }));
const angleOf = (beam: CBulletCtrl) => beam.view.node.angle;

/**
 * Has to be called before the fight goes on, as it records from then on. It returns a function
 * because the blows are read later; rounding removes the fractions that multipliers leave.
 */
function blowsTo(enemy: CEnemyCtrl): () => number[] {
  const spy = vi.spyOn(enemy, 'beingHit');
  return () => spy.mock.calls.map(([damage]) => Math.round(damage));
}

it('hits everyone on its line once a pulse, the last included, and nobody beside it', async () => {
  const { monsters, finishCast } = await arena({ monsters: [...column(12), { x: 450, y: 0 }] });
  const blows = monsters.map(blowsTo);
  finishCast();
  // Twelve enemies in line take four blows each, and the one 450 to the side takes none.
  expect(blows.map((each) => each().length)).toEqual([...Array(12).fill(PULSES), 0]);
});

it('waits with its cooldown untouched until an enemy is in range', async () => {
  const { fight, skill, batches, monsters } = await arena({ monsters: [{ y: 2000 }] });
  fight.run(1);
  expect([batches.length, skill.model.cd]).toEqual([0, 0]);
  // The skill never went on cooldown, so it has to fire within 0.2 s of the enemy's arrival.
  monsters[0].setPosition({ x: 0, y: 0 });
  fight.until(() => batches.length, 0.2);
});

it.each(['atOnce', 'late'] as const)(
  'fires two of three beams at two enemies, as one cast (pool %s)',
  async (pool) => {
    const { fight, skill, batches, monsters, finishCast } = await arena({
      pool,
      monsters: [{ x: -300 }, { x: 300 }],
    });
    vi.spyOn(skill.model, 'getBulletCount').mockReturnValue(3);
    fight.until(() => batches.length);
    // Three beams are allowed but there are two enemies; the third beam is dropped instead of
    // doubling up on a target.
    expect(new Set(batches[0].map(({ model }) => model.target))).toEqual(new Set(monsters));
    finishCast();
    fight.run(0.5);
    // The s entry counts the casts of the skill: two beams in one batch must be counted as one.
    expect([batches.length, Combat.model.combatData.sData.s[skill.id].t]).toEqual([1, 1]);
  },
);

// Card 244 is in each row, yet the thin beam measures 0.5 and the shock 4, while the plain beam
// and the sweep both measure 1.3. The length stays at 4 throughout.
it.each([
  { cards: [244], type: PulsedLaser, width: 1.3 },
  { cards: [244, 132], type: UnreinforcedLaser, width: 0.5 },
  { cards: [244, 130], type: ScanningRay, width: 1.3 },
  { cards: [244, 130, 131], type: RayShock, width: 4 },
])('with the cards $cards a beam is $width wide', async ({ cards, type, width }) => {
  const { fight, launched } = await arena({ cards, monsters: column(1) });
  fight.until(() => launched(type)[0]?.isStart(), 1);
  const { scaleX, scaleY } = launched(type)[0].view.node;
  expect([scaleX, scaleY]).toEqual([4, width]);
});

it.each([
  { effects: [], struck: false },
  { effects: [623], struck: true },
])('with the effects $effects an empty pulse turns the beam: $struck', async ({ effects, struck }) => {
  const { monsters, finishCast } = await arena({
    effects,
    monsters: [
      { x: -300, hp: 1 },
      { x: 300, y: 2000 },
    ],
  });
  // Replaces the first blow, so the enemy isn't killed but carried away, and another appears off
  // the beam's line. The next pulse then hits nobody, which is the case to be tested.
  vi.spyOn(monsters[0], 'beingHit').mockImplementationOnce(() => {
    monsters[0].setPosition({ x: 0, y: 9000 });
    monsters[1].setPosition({ x: 300, y: 0 });
  });
  finishCast();
  // The second enemy can be hurt only if the beam turns towards it, which effect 623 allows.
  expect(damageTo(monsters[1]) > 0).toBe(struck);
});

it('hurts the same enemy more with each pulse', async () => {
  const { monsters, finishCast } = await arena({ effects: [624], cards: [241], monsters: column(1) });
  const blows = blowsTo(monsters[0]);
  finishCast();
  // Card 241 adds a fifth pulse. From the second pulse on the blow grows by 10 percent for its
  // number: the second deals 120, the fifth 150.
  expect(blows()).toEqual([100, 120, 130, 140, 150]);
});

// A sweep passes each enemy once, from right to left here. With effect 626 it also comes back, so
// the second pass meets them in reverse order.
it.each([
  { effects: [], order: [0, 1] },
  { effects: [626], order: [0, 1, 1, 0] },
])('with the effects $effects a sweep hits in the order $order', async ({ effects, order }) => {
  const { skill, monsters, finishCast } = await arena({
    effects,
    cards: [130],
    monsters: [{ x: 400 }, { x: -400 }],
  });
  const hits = vi.spyOn(skill, 'hitTheTarget');
  finishCast();
  expect(hits.mock.calls.map(([, enemy]) => monsters.indexOf(enemy))).toEqual(order);
});

// The sweep puts the damage of the whole beam into one blow and multiplies it by 1.8: four pulses
// of 100 give 720, and the fifth from card 241 makes it 900.
it.each([
  { cards: [130], blow: 720 },
  { cards: [130, 241], blow: 900 },
])("with the cards $cards a sweep's one hit outweighs all pulses", async ({ cards, blow }) => {
  const { monsters, finishCast } = await arena({ cards, monsters: column(1) });
  const blows = blowsTo(monsters[0]);
  finishCast();
  expect(blows()).toEqual([blow]);
});

it('adds a thin beam to each pulse, which hits an enemy once', async () => {
  const { fight, skill, launched, finishCast } = await arena({ cards: [132], monsters: column(1) });
  const hits = vi.spyOn(skill, 'hitTheTarget');
  finishCast();
  // The thin beam of the last pulse may still be on its way when the cooldown starts, so it gets
  // another second to land.
  fight.run(1);
  expect(launched(UnreinforcedLaser)).toHaveLength(PULSES);
  expect(hits.mock.calls.filter(([beam]) => beam.bulletType === UnreinforcedLaser)).toHaveLength(PULSES);
});

it('throws an enemy back once for each ray shock', async () => {
  const { monsters, finishCast } = await arena({ effects: [625], cards: [131], monsters: column(1) });
  const thrown = vi.spyOn(monsters[0], 'doRepel');
  finishCast();
  // One call with the distance 60 is expected although the beam hits in four pulses, because the
  // push belongs to the shock.
  expect(thrown.mock.calls).toEqual([[60]]);
});

// The second enemy stands off the beam's line, so its blows come from the refraction that the
// first one's death sets off. Effect 627 gives four blows at full damage; triggers 1258 and 1259
// together give two of 120.
it.each([
  { effects: [627], triggers: [1258], blows: [100, 100, 100, 100] },
  { effects: [], triggers: [1258, 1259], blows: [120, 120] },
])(
  'a kill with the effects $effects and triggers $triggers refracts for $blows',
  async ({ effects, triggers, blows }) => {
    const { monsters, finishCast } = await arena({
      effects,
      monsters: [
        { y: 500, hp: 1 },
        { x: 400, y: 1000 },
      ],
    });
    Combat.triggerSystem.setTriggers(triggers.map((id) => trigger(id)));
    const refracted = blowsTo(monsters[1]);
    finishCast();
    expect(refracted()).toEqual(blows);
  },
);

it("sweeps at a trigger's share of the damage, and leaves the cooldown alone", async () => {
  const { fight, skill, monsters } = await arena({ monsters: [{ y: 1000 }] });
  const blows = blowsTo(monsters[0]);
  skill.castSkillByTrigger(XRayScanning, 400);
  fight.run(4);
  // The 400 is in thousandths, so a hit of 100 becomes 40. The sweep hits once, and as the skill
  // hasn't cast by itself its cooldown is still 0.
  expect([blows(), skill.model.cd]).toEqual([[40], 0]);
});

it("crosses the wall skin's sweeps, which expose what they hit, also as a helper skill", async () => {
  const { fight, launched, monsters } = await startArena(EmSkillGroup.FireBall, { monsters: [{ y: 1000 }] });
  Combat.triggerSystem.setTriggers([trigger(1153)]);
  const type = EmBulletType.XRayScanningWallSkinSkill;
  Combat.skillSystem.getSkillOrHelper(EmSkillGroup.PulsedLaser)!.castSkillByTrigger(type, 3);
  fight.run(0.5);
  // Beams beyond 90 degrees lean to the left and the others to the right, so three sweeps
  // alternate and cross.
  expect(launched(type).map((beam) => angleOf(beam) > 90)).toEqual([true, false, true]);
  // The sweeps need time to reach the enemy; the exposure has to show within 2 s.
  fight.until(() => monsters[0].hasDebuff(EmStateType.IncreasedDamage), 2);
});
