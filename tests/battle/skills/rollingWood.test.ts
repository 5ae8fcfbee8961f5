/*
 * Runs the rolling wood skill in a simulated fight and checks which logs or tanks leave, where
 * they start and what they do to enemies. The arena hands back the fight, the skill, the enemies
 * and recorders of what was launched, and a test sets its spies first, advances time and then
 * reads the recorders. Trigger and drag casts are called directly. Where such a cast then runs
 * through fight time, the skill is forgotten first, so that its own logs do not mix into the
 * result.
 */
import { expect, it, vi } from 'vitest';
import { lastSkillLevel } from '#bundles/excel/balance';
import { Combat } from '#game/battle/Combat';
import { Debuff } from '#game/rules/debuffs/Debuff';
import { EmStateType } from '#game/rules/debuffs/EmStateType';
import type { CBulletCtrl } from '#game/skills/CBulletCtrl';
import { DragType } from '#game/skills/drag/DragType';
import { dragCasts } from '#game/skills/drag/dragCasts';
import type { CSRollingWoodCtrl } from '#game/skills/rollingWood/CSRollingWoodCtrl';
import { EmBulletType, EmSkillGroup, EmSkillSeries } from '#game/skills/SkillConst';
import { type ArenaOptions, damageTo, startArena } from '#tests/battle/skills/arena';
import { trigger } from '#tests/battle/triggers/fakes';

const arena = (options: ArenaOptions) => startArena<CSRollingWoodCtrl>(EmSkillGroup.RollingWood, options);
const { RollingWood, FlameThrowingTank, SuperTank, SuperTankWallSkinSkill2, SuperTankSkinSkill } =
  EmBulletType;

const xsOf = (bullets: readonly CBulletCtrl[]) => bullets.map((bullet) => bullet.getPosition().x);

/** Returns the debuffs added from now on. */
function watchDebuffs() {
  // The spy lets the calls through, so debuffs still take effect. It sees only later calls, so it
  // has to be set before the fight runs. The returned function reads the calls at the moment it is
  // used.
  const added = vi.spyOn(Combat.debuffSystem, 'addDebuff');
  return (type?: Debuff) =>
    added.mock.calls.map(([, debuff]) => debuff).filter(({ debuffType }) => !type || debuffType === type);
}

it('rolls through its lane, hits each enemy once and passes under what flies', async () => {
  // The log rolls along x 200, the lane of the closest enemy. Enemy 1 is slightly off that line
  // but still touched, enemy 2 stands in another lane, and enemy 3 is in the lane but flies.
  const placed = [
    { x: 200, y: -200 },
    { x: 220, y: 400 },
    { x: -200, y: 0 },
    { x: 200, y: 150 },
  ];
  const { fight, skill, monsters } = await arena({ monsters: placed });
  vi.spyOn(monsters[3].model, 'isFly').mockReturnValue(true);
  const hits = vi.spyOn(skill, 'hitTheTarget');
  fight.run(3.2);
  // Comparing the whole ordered list catches a second hit on the same enemy as well as a wrong or
  // missing one.
  expect(hits.mock.calls.map(([, enemy]) => monsters.indexOf(enemy))).toEqual([0, 1]);
  // Enemies walk towards smaller y, so a y above the starting -200 means that the log pushed this
  // one back.
  expect(monsters[0].getPosition().y).toBeGreaterThan(-200);
});

it('waits until the closest enemy is 189 within its range', async () => {
  const { fight, skill, monsters, batches } = await arena({ monsters: [{ y: 2000 }] });
  const limit = Combat.getShootPosition(3).y + skill.model.getAttackRange() - 189;
  // The far position has to come first: batches only accumulate, so the 0 can be seen only before
  // the first cast. One unit beyond the limit sends nothing, and exactly on it sends the first
  // batch.
  const sent = [limit + 1, limit].map((y) => {
    monsters[0].setPosition({ x: 0, y });
    fight.run(0.2);
    return batches.length;
  });
  expect(sent).toEqual([0, 1]);
});

it.each([200, -200])('lays logs abreast from an enemy at x %i towards the middle', async (x) => {
  const { fight, batches } = await arena({ cards: [291, 291], monsters: [{ x, y: 0 }] });
  fight.run(0.2);
  // Two copies of card 291 make three logs. The first lies on the enemy's x and the others follow
  // in equal steps across the middle: with x 200 and a step of 140 they would lie at 200, 60 and
  // -80. Multiplying by the sign of x makes the step positive for both sides.
  const [first, second, third] = xsOf(batches[0]);
  const step = (first - second) * Math.sign(x);
  expect([first, third - second]).toEqual([x, second - first]);
  expect(step).toBeGreaterThanOrEqual(136);
  expect(step).toBeLessThanOrEqual(151);
});

it('aims each extra cast at another enemy, to alternating sides', async () => {
  // Each enemy is a little farther away than the one before, so the order of targets can be read
  // from x: 0, 10, 20, 30. The last two logs are shifted by 120 to either side, which gives 140
  // and -90.
  const placed = [0, 10, 20, 30].map((x) => ({ x, y: 600 + x }));
  const { fight, launched } = await arena({ cards: [290, 290, 292], monsters: placed });
  fight.until(() => launched(RollingWood).length === 2, 1.5);
  // The first log would push them out of their order.
  for (const log of launched(RollingWood)) log.disappear();
  fight.until(() => launched(RollingWood).length === 4, 3);
  expect(xsOf(launched(RollingWood))).toEqual([0, 10, 20 + 120, 30 - 120]);
});

it.each([
  ['a lone enemy', [{ y: 0 }]],
  ['the only enemy in range', [{ y: 0 }, { y: 2000 }]],
])('finishes its cycle on %s and then cools down', async (_, monsters) => {
  // Card 290 adds one extra cast. It has to be sent although no second enemy is in range;
  // otherwise the cycle would not end with two logs.
  const { fight, launched } = await arena({ cards: [290], monsters });
  fight.run(5);
  expect(launched(RollingWood)).toHaveLength(2);
});

it('bursts once per battle when an enemy nears the wall, even while cooling down', async () => {
  const { fight, skill, monsters, launched } = await arena({ cards: [125], monsters: [{ y: 600 }] });
  // A cooldown of 100 outlasts the 16 seconds of this test, so only the first log is an ordinary
  // cast. The approach to -400 adds three at once, giving 4, and the second approach adds none.
  skill.model.gmCD = 100;
  const sent = [600, -400, 600, -400].map((y) => {
    monsters[0].setPosition({ x: 0, y });
    fight.run(4);
    return launched(RollingWood).length;
  });
  expect(sent).toEqual([1, 4, 4, 4]);
});

// The debuffs are compared in the order in which they are added, so their order in a row matters.
// Card 126 swaps the log for a tank and moves the skill to the fire series; with 293 on top, the
// tank is 1.3 times as large and gives no debuffs.
it.each([
  [[], RollingWood, [Debuff.knockBack, Debuff.slow], EmSkillSeries.Physical],
  [[122], RollingWood, [Debuff.knockBack, Debuff.slow, Debuff.stun], EmSkillSeries.Physical],
  [[126], FlameThrowingTank, [Debuff.burning, Debuff.knockBack, Debuff.slow], EmSkillSeries.FireSystem],
  [[126, 293], SuperTank, [], EmSkillSeries.FireSystem],
])('with cards %j sends type %i, which gives the debuffs %j', async (cards, type, given, series) => {
  const { fight, skill, launched } = await arena({ cards, monsters: [{ y: -200 }] });
  const debuffs = watchDebuffs();
  fight.run(1.5);
  expect(launched(type).map(({ view }) => view.node.scaleX)).toEqual([type === SuperTank ? 1.3 : 1]);
  expect(debuffs().map(({ debuffType }) => debuffType)).toEqual(given);
  expect(skill.model.series).toBe(series);
});

it('throws farther with Knockout, stuns by trigger, and explodes on its first victim only', async () => {
  const { fight } = await arena({ level: lastSkillLevel, cards: [122], monsters: [{ y: -300 }, { y: 0 }] });
  Combat.triggerSystem.setTriggers([trigger(1279, 999)]);
  const debuffs = watchDebuffs();
  fight.run(2);
  expect(debuffs(Debuff.knockBack).map(({ distance }) => distance)).toEqual([84, 84]);
  // Card 122 brings stuns too, as the table above shows, so the time of 2 picks out those that
  // belong to the trigger.
  expect(debuffs(Debuff.stun).filter(({ time }) => time === 2)).toHaveLength(2);
  expect(debuffs(Debuff.explosion)).toHaveLength(1);
});

it.each([
  [RollingWood, 0, 1],
  [RollingWood, 1, 2],
  [SuperTankSkinSkill, 0, 3],
])('type %i with %i passes allowed hits %i of three intercepting enemies', async (type, passes, hit) => {
  const { fight, skill, monsters } = await arena({ monsters: [-300, 0, 300].map((y) => ({ x: 90, y })) });
  Combat.skillSystem.forgetSkill(skill.id);
  for (const monster of monsters) vi.spyOn(monster, 'canBeIntercepted').mockReturnValue(true);
  // An enemy that stops the projectile is still hurt. With one pass, count 0 gets through and
  // count 1 does not, so two enemies are hit. The last type goes through all three without any
  // pass.
  vi.spyOn(Combat.triggerSystem, 'canIgnoreInterception').mockImplementation((_, count) => count < passes);
  skill.castSkillByTrigger(type, 1, undefined, 90);
  fight.run(3);
  expect(monsters.filter(damageTo)).toHaveLength(hit);
});

it('sends full rows for the triggers', async () => {
  const { skill, batches } = await arena({});
  skill.castSkillByTrigger(RollingWood, 2);
  // Two full rows of six make one batch of twelve, listed row by row, with columns 195 apart. The
  // fight is not advanced, so these are still the starting positions.
  const columns = [-495, -300, -105, 90, 285, 480];
  const rows = [-550, -430].flatMap((y) => columns.map((x) => ({ x, y })));
  expect(batches.map((batch) => batch.map((log) => log.getPosition()))).toEqual([rows]);
});

it("drags out a row of the wall's tanks, which ignite flying enemies without hitting them", async () => {
  const { fight, skill, monsters, launched } = await arena({ monsters: [{ x: 100, y: -200 }] });
  Combat.skillSystem.forgetSkill(skill.id);
  vi.spyOn(monsters[0].model, 'isFly').mockReturnValue(true);
  const direct = vi.spyOn(Combat.combatSystem, 'calcSkillDamage');
  const values = [undefined, 3, 5, 1, 0.5, 1.5];
  dragCasts[DragType.Tanks]!({ point: { x: 100, y: -350 }, attack: 100, values, reach: 0 });
  fight.run(4.5);
  const tanks = launched(SuperTankWallSkinSkill2);
  // Three tanks stand 240 apart, centred on the drag point: 100 - 240 = -140, 100 and 340.
  expect([xsOf(tanks), tanks[0].view.node.scaleX]).toEqual([[-140, 100, 340], 1.5]);
  expect(monsters[0].hasDebuff(EmStateType.Burning)).toBe(true);
  expect(direct).not.toHaveBeenCalled();
  // Direct damage was never calculated, so this total comes from the burning, and it is credited
  // to the skill even though the skill system has forgotten it.
  expect(Combat.model.combatData.skillDamage.get(skill.id)?.total).toBeGreaterThan(0);
});
