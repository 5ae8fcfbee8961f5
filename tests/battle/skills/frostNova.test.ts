/*
 * Sets off frost nova bursts and checks whom they freeze, whom they strike and what follows them.
 * Most tests place monsters at chosen distances from the first one, which becomes the centre of
 * the burst, and look at the fight at moments just before and after a step of the burst. Some step
 * in between two phases, by killing or moving the target or removing the skill, to show which
 * phase reads which state.
 */
import { expect, it, vi } from 'vitest';
import { lastSkillLevel } from '#bundles/excel/balance';
import { Combat } from '#game/battle/Combat';
import { EmStateType } from '#game/rules/debuffs/EmStateType';
import type { CSFrostNovaCtrl } from '#game/skills/frostNova/CSFrostNovaCtrl';
import { EmBulletType, EmSkillGroup } from '#game/skills/SkillConst';
import { type ArenaOptions, damageTo, startArena } from '#tests/battle/skills/arena';
import { trigger } from '#tests/battle/triggers/fakes';

const arena = (options: ArenaOptions) => startArena<CSFrostNovaCtrl>(EmSkillGroup.FrostNova, options);
const { FrostNova, AnotherFrostNova, SmallBorneolA } = EmBulletType;

/**
 * The health is high enough to survive the bursts, so a dead target does not change the result.
 */
const at = (x: number, y: number) => ({ x, y, hp: 1e6 });
/**
 * The order matters, as tests read the results by index: the target, one about 170 away in the
 * ring, and one 400 away that the burst does not reach.
 */
const CENTRE_RING_OUTSIDE = [at(0, 0), at(170, 10), at(400, 20)];

it('chills the whole ring after 0.4 s, but strikes only the centre', async () => {
  const { fight, monsters } = await arena({ monsters: CENTRE_RING_OUTSIDE });
  const struck = vi.spyOn(Combat.combatSystem, 'calcSkillDamage');
  const frozen = () => monsters.map((monster) => monster.hasDebuff(EmStateType.Frozen));
  fight.run(0.4);
  expect(frozen()).toEqual([false, false, false]);
  fight.run(0.6);
  expect(frozen()).toEqual([true, true, false]);
  // Freezing and damage have different reach: two monsters are frozen, but damage is computed for
  // the centre alone.
  expect(struck.mock.calls.map(([, enemy]) => monsters.indexOf(enemy))).toEqual([0]);
});

it('prefers a boss, and follows it with the view only', async () => {
  const { fight, monsters, launched } = await arena({ monsters: [at(0, -200), { id: 201, ...at(0, 500) }] });
  fight.run(0.2);
  // The target moves after the burst has been placed and before it strikes.
  monsters[1].setPosition({ x: 200, y: 400 });
  fight.run(0.2);
  const [burst] = launched(FrostNova);
  expect(burst.getPosition()).toEqual({ x: 0, y: 500 });
  // The burst itself stays at y 500, where it was cast. Its view goes along with the boss and is
  // drawn 10 below it: 400 becomes 390.
  expect([burst.view.node.x, burst.view.node.y]).toEqual([200, 390]);
});

it('doubles the freeze in the centre only', async () => {
  const { fight, monsters } = await arena({ cards: [300], monsters: CENTRE_RING_OUTSIDE });
  // Late enough for a normal freeze to have ended, and early enough for a doubled one to last.
  fight.run(2.4);
  expect(monsters.map((monster) => monster.hasDebuff(EmStateType.Frozen))).toEqual([true, false, false]);
});

it('drops the damage if the battle ends just after the contact', async () => {
  const { fight, skill, monsters } = await arena({ monsters: [at(0, 0)] });
  const struck = vi.spyOn(Combat.combatSystem, 'calcSkillDamage');
  // The centre counts its enemies at the contact, a moment before the damage is dealt. The skills
  // are removed in that gap.
  fight.until(() => skill.isCenterAreaEnemy(monsters[0]));
  Combat.skillSystem.removeAllSkills();
  fight.run(0.2);
  expect(struck).not.toHaveBeenCalled();
});

it('places extra bursts 0.8 s apart, around the first enemy', async () => {
  const monsters = [at(0, 0), at(450, -100), at(0, 300)];
  const { fight, launched } = await arena({ cards: [251], monsters });
  fight.run(0.7);
  expect(launched(FrostNova)).toHaveLength(1);
  fight.run(0.3);
  // The extra burst picks the enemy 300 from the first, not the one about 461 away.
  expect(launched(FrostNova).map((burst) => burst.getPosition().y)).toEqual([0, 300]);
});

it('throws shards past its target at other enemies, and spare ones towards the middle', async () => {
  const { fight, monsters, launched } = await arena({ cards: [139], monsters: [at(200, 100), at(200, 600)] });
  fight.until(() => launched(SmallBorneolA).length);
  fight.run(0.2);
  const shards = launched(SmallBorneolA).map(({ model }) => model);
  // Two shards fly along x 200, where both monsters stand. The third has no enemy left and aims at
  // x 0.
  expect(shards.map(({ targetPosition }) => targetPosition.x)).toEqual([200, 200, 0]);
  expect(shards[1].speed).toBe(900);
  fight.run(1);
  expect(damageTo(monsters[1])).toBeGreaterThan(0);
});

it('does not let a shard hover on the point that it aims at', async () => {
  const { fight, monsters, launched } = await arena({ cards: [139], monsters: [at(0, 0)] });
  fight.run(1);
  // With no enemy left, a shard may reach its aim with nothing to hit. It has to fly on and end,
  // or it would stay there for good.
  monsters[0].beingHit(1e9);
  fight.run(6);
  expect(launched(SmallBorneolA).map((shard) => shard.isDead())).toEqual([true, true, true]);
});

it.each([
  { neighbour: at(30, 10), bursts: 0 },
  { neighbour: at(400, 300), bursts: 1 },
])('follows with $bursts more bursts, outside its centre', async ({ neighbour, bursts }) => {
  const { fight, launched } = await arena({ level: lastSkillLevel, monsters: [at(0, 0), neighbour] });
  fight.run(4);
  // A neighbour about 32 away lies in the centre and causes no further burst; one 500 away does.
  expect(launched(AnotherFrostNova)).toHaveLength(bursts);
});

it.each([
  { monsters: [at(0, 0)], isSooner: true },
  { monsters: CENTRE_RING_OUTSIDE, isSooner: false },
])('cools down sooner only after a single hit: $isSooner', async ({ monsters, isSooner }) => {
  const { fight, skill } = await arena({ monsters });
  Combat.triggerSystem.setTriggers([trigger(1093, -500)]);
  fight.run(2);
  // Two seconds of play can take no more than 2 from the cooldown, so being over 3 below the
  // maximum proves the trigger. In the other case the ring's monster counts as a second hit.
  expect(skill.model.cd < skill.model.maxCD - 3).toBe(isSooner);
});

it('moves on to another enemy if its target dies while the burst is loading', async () => {
  const { fight, monsters, launched } = await arena({ pool: 'late', monsters: [at(0, 0), at(0, 500)] });
  const query = vi.spyOn(Combat.enemySystem, 'getEnemiesWithinAttackRange02');
  // The query shows that the skill has chosen its target, while the late pool still holds back the
  // node.
  fight.until(() => query.mock.calls.length);
  monsters[0].beingHit(1e9);
  fight.run(0.3);
  expect(launched(FrostNova).map(({ model }) => monsters.indexOf(model.target!))).toEqual([1]);
});

it('covers four times the radius as a team skill', async () => {
  const { fight, skill, monsters } = await arena({
    monsters: [{ id: 201, ...at(0, 0) }, at(0, 550), at(0, 750)],
  });
  Combat.skillSystem.forgetSkill(skill.id);
  skill.castTeamBurst();
  fight.run(1.5);
  // Reaching 550 but not 750 fits a normal radius between 137.5 and 187.5, times four.
  expect(monsters.map((monster) => damageTo(monster) > 0)).toEqual([true, true, false]);
});
