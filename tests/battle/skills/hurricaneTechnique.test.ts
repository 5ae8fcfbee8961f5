/*
 * Sends out hurricanes and checks their targets, how many enemies they pass through, what ends
 * them and which smaller storms they give off. Tests wait with `fight.until` for a state of the
 * hurricane, then read the monsters or the launched bullets of one type. Volleys from the wall and
 * vortices are cast directly, and the skill's own cooldown is set high or watched where its normal
 * casts matter.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { lastSkillLevel } from '#bundles/excel/balance';
import { Combat } from '#game/battle/Combat';
import { EdgeWall } from '#game/skills/CBulletCtrl';
import { EmBulletType, EmSkillGroup } from '#game/skills/SkillConst';
import { type ArenaOptions, damageTo, startArena, turnOf } from '#tests/battle/skills/arena';

const { HurricaneTechnique: MAIN, HurricaneTechniqueWallSkinSkill: FROM_WALL } = EmBulletType;
const { MinorHurricane02, LittleTornado, AnotherHurricane, LightningVortex } = EmBulletType;

const start = (options: ArenaOptions) => startArena(EmSkillGroup.HurricaneTechnique, options);

/** A line of monsters straight ahead of the hero. */
const FILE = [-200, -50, 100, 250, 400, 550].map((y) => ({ x: 0, y }));

afterEach(() => vi.restoreAllMocks());

it.each([
  ['three enemies', [{ x: -300 }, { x: 0 }, { x: 300 }], 3],
  ['a lone enemy', [{ x: 0 }], 1],
])('spreads two extra casts over %s, cycle after cycle', async (_, monsters, targets) => {
  const { fight, skill, launched } = await start({ cards: [282, 282], monsters });
  const aimedAt = [];
  for (let cast = 1; cast <= 6; cast++) {
    // `until` returns the time waited, which is the gap to the cast before.
    const gap = fight.until(() => launched(MAIN).length === cast, 10);
    aimedAt.push(launched(MAIN).at(-1)!.model.target);
    // Casts 2, 3, 5 and 6 follow within their cycle by about 0.36 s. The 1st and 4th open a cycle,
    // and the 4th has to wait out the full cooldown.
    if (cast % 3 !== 1) expect(gap).toBeCloseTo(0.36, 1);
    if (cast === 4) expect(gap).toBeGreaterThan(skill.model.maxCD);
  }
  // Each cycle is counted by itself, so the second one must spread over all the enemies again.
  expect([new Set(aimedAt.slice(0, 3)).size, new Set(aimedAt.slice(3)).size]).toEqual([targets, targets]);
});

it.each([
  ['nothing', 3, undefined],
  ['an interceptor', 1, 'canBeIntercepted'],
  ['an absorber', 1, 'canBeAbsorbed'],
] as const)('with a penetration of 2 and %s in front, it hurts %i', async (_, victims, ability) => {
  const { fight, skill, monsters, launched } = await start({ monsters: FILE });
  // A penetration of 2 hurts three: two are passed through and the third stops the hurricane. An
  // interceptor or absorber at the front stops it at once.
  vi.spyOn(skill.model, 'getPenetrationCount').mockReturnValue(2);
  if (ability) vi.spyOn(monsters[0], ability).mockReturnValue(true);
  fight.until(() => launched(MAIN)[0]?.isDead());
  expect(monsters.filter(damageTo)).toHaveLength(victims);
});

it('ends at a side wall only', async () => {
  const { fight, launched } = await start({ monsters: FILE });
  fight.until(() => launched(MAIN)[0]?.isStart());
  const [hurricane] = launched(MAIN);
  // The walls are tried on the same hurricane, so the one that ends it has to come last.
  const ended = [EdgeWall.Top, EdgeWall.Bottom, EdgeWall.Left].map((wall) => {
    hurricane.collisionWithWall(wall);
    return hurricane.isDead();
  });
  expect(ended).toEqual([false, false, true]);
});

it('splits off one breeze for each hit, and breezes split off none', async () => {
  const { fight, skill, launched } = await start({ cards: [163], monsters: FILE });
  const hits = vi.spyOn(skill, 'hitTheTarget');
  fight.run(3);
  const hitsBy = (type: EmBulletType) => hits.mock.calls.filter(([bullet]) => bullet.bulletType === type);
  // Without a hit by a breeze, the equal counts below would not show that breezes split off none.
  expect(hitsBy(MinorHurricane02).length).toBeGreaterThan(0);
  expect(launched(MinorHurricane02)).toHaveLength(hitsBy(MAIN).length);
});

it.each([
  [[161], 0],
  [[EmSkillGroup.Tornado, 161], 1],
])('with the cards %j, a cycle leaves %i little tornado, which ends in a hurricane', async (cards, count) => {
  // Card 161 gives nothing by itself; the little tornado also needs the tornado skill.
  const { fight, skill, launched } = await start({ cards, level: lastSkillLevel, monsters: FILE });
  // Holds back the next cycle, so that the six seconds contain one.
  skill.model.gmCD = 60;
  fight.run(6);
  expect([launched(LittleTornado).length, launched(AnotherHurricane).length]).toEqual([count, count]);
});

it('sends rows from the wall, each hidden until it leaves', async () => {
  const { fight, skill, launched } = await start({ monsters: [] });
  skill.castSkillByTrigger(FROM_WALL, 2, undefined, 4);
  const volley = launched(FROM_WALL);
  // Seven columns, 165 apart and even on both sides of the middle.
  const columns = [-495, -330, -165, 0, 165, 330, 495];
  // The second argument of the cast is the number of rows and the last the penetration. The second
  // row waits 0.3 s.
  expect(volley.map(({ model }) => [model.position.x, model.delay, model.penetrate])).toEqual(
    [0, 0.3].flatMap((delay) => columns.map((x) => [x, delay, 4])),
  );
  // Index 7 is the first hurricane of the second row, the one with a delay.
  const late = volley[7];
  fight.until(() => late.isStart());
  // It has started but is still waiting, so its view must not show yet.
  expect(late.view.node.active).toBe(false);
  fight.run(1);
  expect(late.view.node.active).toBe(true);
  expect(volley.every(({ model }) => model.position.y > -500 && model.toward.y === 1)).toBe(true);
  expect(volley.some((each) => each.isDead())).toBe(false);
});

it('casts at once when the player takes it after a volley from the wall', async () => {
  const { fight, launched } = await startArena(EmSkillGroup.ArcaneMissiles, { monsters: [{}] });
  // The player does not own the skill yet; the helper can cast for a trigger all the same.
  const helper = Combat.skillSystem.getSkillOrHelper(EmSkillGroup.HurricaneTechnique)!;
  helper.castSkillByTrigger(FROM_WALL, 1);
  fight.run(0.5);
  Combat.skillSystem.createSkill(helper.id);
  fight.run(0.2);
  // The volley must not leave a cooldown behind, or the first cast of the new skill would come
  // late.
  expect(launched(MAIN)).toHaveLength(1);
});

it('fans out vortices that spare the enemy whose hit caused them', async () => {
  const { fight, skill, monsters, launched } = await start({ monsters: FILE });
  // Keeps the skill's own hurricanes away, so that the harm below comes from the vortices.
  skill.model.setCurrCD(60);
  skill.castSkillByTrigger(LightningVortex, 5, monsters[0]);
  fight.run(2.5);
  const turns = launched(LightningVortex).map((vortex) => turnOf(vortex, Combat.playerPosition));
  expect(turns).toEqual([0, -8, 8, -16, 16]);
  // The first monster stands nearest in the line of the middle vortex and is still unhurt, because
  // it was passed as the cause; the vortex goes on to the second.
  expect(monsters.slice(0, 2).map((monster) => damageTo(monster) > 0)).toEqual([false, true]);
});
