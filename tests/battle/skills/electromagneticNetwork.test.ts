/*
 * Checks the electromagnetic net: its pulses, reach and cooldown, the chains, shocks and bolts
 * that go with it, and the nets cast by wall skins. Some tests let the skill cast by itself,
 * others call a cast method directly and read the projectiles that the arena recorded. The net
 * keeps its own range even in the arena, so how far away a monster is placed decides whether the
 * skill can reach it unaided.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { Combat } from '#game/battle/Combat';
import { Debuff } from '#game/rules/debuffs/Debuff';
import { EmStateType } from '#game/rules/debuffs/EmStateType';
import { DragType } from '#game/skills/drag/DragType';
import { dragCasts } from '#game/skills/drag/dragCasts';
import type { CSElectromagneticNetworkCtrl } from '#game/skills/electromagneticNetwork/CSElectromagneticNetworkCtrl';
import { EmBulletType, EmSkillGroup } from '#game/skills/SkillConst';
import { PoolSystem } from '#main/core/assets/PoolSystem';
import { type ArenaOptions, damageTo, startArena } from '#tests/battle/skills/arena';
import { trigger } from '#tests/battle/triggers/fakes';

const arena = (options: ArenaOptions) =>
  startArena<CSElectromagneticNetworkCtrl>(EmSkillGroup.ElectromagneticNetwork, options);
const { ElectromagneticNetwork: Net, ElectromagneticNetworkWallSkinSkill: WallNet } = EmBulletType;

// Several spies sit on systems that outlive a test, such as the pool, and would otherwise carry
// over into the next one.
afterEach(() => vi.restoreAllMocks());

it('hits once a pulse, lingers, and only then starts the cooldown', async () => {
  const { fight, skill, launched } = await arena({ monsters: [{ x: 400, y: -300 }] });
  const hits = vi.spyOn(skill, 'hitTheTarget');
  fight.until(() => hits.mock.calls.length);
  const { damageCount, duration } = launched(Net)[0].model;
  // The time runs from the first hit. A precision of 0.7 allows a difference of about 0.1 seconds,
  // as half of 10 to the power of -0.7.
  expect(fight.until(() => skill.model.cd > 0)).toBeCloseTo(duration + 1.25, 0.7);
  expect(hits).toHaveBeenCalledTimes(damageCount);
});

it.each([0, 30])('reaches an enemy at the limit of its range, %i° to the side', async (degrees) => {
  // The monster waits far off because the range and position of the skill are known only once the
  // arena has started.
  const { fight, skill, monsters } = await arena({ monsters: [{ y: 2000 }] });
  const [range, angle] = [skill.model.getAttackRange() - 1, (degrees * Math.PI) / 180];
  // The angle is measured from straight up, hence the sine for x. At 30° the enemy stands half the
  // range to the side, and one unit inside the limit.
  monsters[0].setPosition({ x: range * Math.sin(angle), y: skill.getPosition().y + range * Math.cos(angle) });
  fight.run(1);
  expect(damageTo(monsters[0])).toBeGreaterThan(0);
});

it('spreads every extra net, although the first ends and chains run meanwhile', async () => {
  const { fight, launched } = await arena({
    cards: [271, 271, 273, 304],
    monsters: [{ y: -200 }, {}, {}, {}],
  });
  fight.run(7);
  // Without a chain in flight the test would miss the case it is for, so this is checked before
  // the nets are counted.
  expect(launched(EmBulletType.ENLightningChain).length).toBeGreaterThan(0);
  expect(launched(Net)).toHaveLength(4);
});

it.each([
  { cards: [304], struck: [false, true, true, false, false] },
  { cards: [304, 305], struck: [false, true, true, true, true] },
])('with the cards $cards its chain strikes $struck', async ({ cards, struck }) => {
  const far = struck.map((_, i) => ({ y: 400 + 100 * i }));
  const { fight, skill, monsters } = await arena({ cards, monsters: far });
  // The chain starts at the first monster but doesn't strike it. It jumps to the next two, or to
  // the next four with card 305.
  skill.castLightningChain(monsters[0]);
  fight.run(1);
  expect(monsters.map((monster) => damageTo(monster) > 0)).toEqual(struck);
});

it('adds a burst and a field at every pulse once upgraded', async () => {
  const { fight, launched } = await arena({ level: 25, monsters: [{ y: -200 }] });
  const added = vi.spyOn(Combat.debuffSystem, 'addDebuff');
  fight.run(5.5);
  // Both counts must equal the pulses of the first net, so the time run has to cover all of them
  // and no pulse of a second net.
  for (const debuff of [Debuff.electricBurst, Debuff.steadyPull])
    expect(added.mock.calls.filter(([type]) => type === debuff)).toHaveLength(
      launched(Net)[0].model.damageCount,
    );
});

it('shocks the feet of an enemy near its victim', async () => {
  const { skill, launched, monsters } = await arena({ monsters: [{ y: 400 }, { y: 500 }] });
  const [victim, neighbour] = monsters;
  skill.castElectricShock(victim.getWeaknessPointPosition(), 1, 300, victim);
  // The only target is the neighbour, 100 away and within the 300 given. The victim itself is
  // passed in and left out.
  expect(launched(EmBulletType.ElectricShock).map(({ model }) => model.targetPosition)).toEqual([
    neighbour.getPosition(),
  ]);
});

it('is longer and narrower with its gem', async () => {
  const { fight, skill, launched } = await arena({ monsters: [{ y: 300 }] });
  // Half the range on top of the whole gives the length of 1.5. The width is 0.7 of that, or 1.05.
  // The trigger must be set before the first cast, which comes with the next update.
  Combat.triggerSystem.setTriggers([trigger(1105, skill.model.getAttackRange() / 2, 0)]);
  fight.run(0.2);
  const { scaleX, scaleY } = launched(Net)[0].view.node;
  expect(scaleX).toBeCloseTo(1.5);
  expect(scaleY / scaleX).toBeCloseTo(0.7);
});

it("staggers a wall skin's nets over different enemies, and leaves the cooldown alone", async () => {
  const { fight, skill, launched } = await arena({ monsters: [{ y: 900 }, { y: 1000 }, { y: 1100 }] });
  // Five nets are asked for, but three enemies get one each. The delays are multiples of 1.55
  // seconds, and even the first net waits.
  skill.castSkillByTrigger(WallNet, 5);
  const nets = launched(WallNet);
  expect(nets.map(({ model }) => model.delay.toFixed(2))).toEqual(['1.55', '3.10', '4.65']);
  expect(new Set(nets.map(({ model }) => model.target)).size).toBe(3);
  fight.until(() => nets.every((net) => net.isDead()), 12);
  expect(skill.model.cd).toBe(0);
});

it.each([
  { y: 1200, bolts: 3 },
  { y: 1700, bolts: 0 },
])('shoots $bolts bolts from a struck enemy at one at y $y', async ({ y, bolts }) => {
  const { skill, launched, monsters } = await arena({ monsters: [{ y: 400 }, { y }] });
  skill.castSkillByTrigger(EmBulletType.SphericalLightning01, 3, monsters[0], 2);
  const shot = launched(EmBulletType.SphericalLightning01).map(({ model }) => model.penetrate);
  // For no bolts this compares with an empty list, so one check serves both rows. The 2 is the
  // last argument of the cast.
  expect(shot).toEqual(Array(bolts).fill(2));
});

it("lays a dragged net around the aim, with the wall skill's size and paralysis", async () => {
  const { fight, launched, monsters } = await arena({
    monsters: [{ y: 700 }, { y: 1100 }, { x: 400, y: 500 }],
  });
  // The values are read from index 1, so index 0 stays a hole in the array.
  const values = Object.assign([], { 1: 3, 2: 1, 3: 1.5 });
  dragCasts[DragType.Net]!({ point: { x: 0, y: 800 }, attack: 1000, values, reach: 450 });
  // The net begins one reach below the aim, at 800 - 450 = 350, so the aim lies inside it.
  expect(launched(WallNet)[0].model.position).toEqual({ x: 0, y: 350 });
  fight.run(0.5);
  expect(monsters.map((monster) => damageTo(monster) > 0)).toEqual([true, true, false]);
  expect(monsters[0].getDebuff(EmStateType.Paralysis)!.duration).toBeGreaterThan(2);
});

it.each([EmSkillGroup.ElectromagneticNetwork, EmSkillGroup.SphericalLightning])(
  'skill %i cools down and casts again after its prefab has failed to load',
  async (id) => {
    const { fight, skill, batches } = await startArena(id, { monsters: [{}] });
    vi.spyOn(console, 'error').mockImplementation(() => {});
    // Only the first load fails; the next one goes through to the pool as usual.
    vi.spyOn(PoolSystem.Inst, 'getNode').mockImplementationOnce((_bundle, _path, done) =>
      done?.(new Error('lost')),
    );
    skill.castOnceSkill();
    // A batch must come at all, which shows that the failed cast has ended, and only after nearly
    // a whole cooldown, which shows that it wasn't simply repeated at once.
    expect(fight.until(() => batches.length, 20)).toBeGreaterThan(skill.model.maxCD - 0.1);
  },
);
