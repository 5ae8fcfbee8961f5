/*
 * Tests the meteor, which falls towards an enemy and does its damage where it lands. Enemies are
 * moved, frozen or crowded around the impact, and the tests then compare landing points, launched
 * bullet types and the set of enemies hurt. Some let the skill cast by itself; others call its
 * trigger or skin methods directly, one of them after forgetting the skill, so that no ordinary
 * meteor mixes in.
 */
import { expect, it, vi } from 'vitest';
import { Combat } from '#game/battle/Combat';
import { Debuff } from '#game/rules/debuffs/Debuff';
import type { CSMeteorCtrl } from '#game/skills/meteor/CSMeteorCtrl';
import { EmBulletType, EmSkillGroup, EmSkillSeries } from '#game/skills/SkillConst';
import { GameSpeed } from '#main/core/time/GameSpeed';
import { type ArenaOptions, damageTo, startArena } from '#tests/battle/skills/arena';

const arena = (options: ArenaOptions) => startArena<CSMeteorCtrl>(EmSkillGroup.Meteor, options);
const { Meteor, BigMeteor, BurnMeteor, LittleMeteor, SkinMeteor } = EmBulletType;

it("lands at its target's current height and old x, and hurts nothing on the way down", async () => {
  const placed = [
    { x: 100, y: 0 },
    { x: 100, y: 600 },
    { x: 120, y: 900 },
  ];
  const { fight, monsters, launched } = await arena({ monsters: placed });
  fight.run(0.1);
  monsters[0].setPosition({ x: -300, y: -200 });
  // This enemy is moved beside the expected impact at (100, -200) and is the one to be hurt. The
  // target has left sideways, and the enemy at (100, 600) merely stands below the falling meteor.
  monsters[2].setPosition({ x: 120, y: -220 });
  fight.run(2);
  expect(launched(Meteor)[0].getPosition()).toEqual({ x: 100, y: -200 });
  expect(monsters.map((monster) => damageTo(monster) > 0)).toEqual([false, false, true]);
});

it('drops no more meteors than there are enemies', async () => {
  const { fight, launched } = await arena({ monsters: [{ y: 0 }] });
  // The trigger asks for one meteor more, but a single enemy gives it no second target.
  vi.spyOn(Combat.triggerSystem, 'getBulletCountAddUp').mockReturnValue(1);
  fight.run(1);
  expect(launched(Meteor)).toHaveLength(1);
});

// Card 147 alone would make the meteor big, but with 148 beside it the burning one takes its
// place.
it('burns rather than grows with both cards, leaves burning ground and counts no hits', async () => {
  const { fight, skill, launched } = await arena({ cards: [147, 148], monsters: [{ y: 0 }] });
  const added = vi.spyOn(Combat.debuffSystem, 'addDebuff');
  const counted = vi.spyOn(Combat.triggerSystem, 'checkHitTimes');
  fight.run(2.5);
  expect([launched(BigMeteor).length, launched(BurnMeteor).length]).toEqual([0, 1]);
  expect(skill.model.series).toBe(EmSkillSeries.FireSystem);
  const ground = added.mock.calls.filter(([type]) => type === Debuff.burningGround);
  // The ground burns at the point of impact, where the enemy stood, and is laid once.
  expect(ground.map(([, debuff]) => debuff.position)).toEqual([{ x: 0, y: 0 }]);
  expect(counted).not.toHaveBeenCalled();
});

it('drops little meteors on the neighbours of an enemy', async () => {
  const { skill, monsters, launched } = await arena({ monsters: [{ y: 0 }, { y: 100 }, { y: 200 }] });
  skill.castSkillByTrigger(LittleMeteor, 5, monsters[2]);
  // Five meteors are ordered, but the enemy itself is left out, so its two neighbours get one
  // each, the nearer one first.
  expect(launched(LittleMeteor).map(({ model }) => monsters.indexOf(model.target!))).toEqual([1, 0]);
});

it('as a skin skill hits the whole field once, dodging enemies too, but no frozen body', async () => {
  const { fight, skill, monsters } = await arena({
    monsters: [
      { x: -450, y: -300 },
      { x: 450, y: 900 },
      { x: 0, y: 300 },
    ],
  });
  Combat.skillSystem.forgetSkill(skill.id);
  monsters[2].doFrozen(9);
  // Damage equal to its full hp kills the enemy while it is frozen, so a frozen body stays on the
  // field that the meteor must pass over.
  monsters[2].beingHit(monsters[2].model.maxHP);
  vi.spyOn(monsters[1], 'canAvoidanceSkills').mockReturnValue(true);
  const hits = vi.spyOn(skill, 'hitTheTarget');
  skill.dropMeteors(SkinMeteor, [monsters[0]]);
  fight.run(2);
  // The aim is at enemy 0 alone, yet enemy 1 in the opposite corner is hit as well, although it
  // would dodge other skills. One entry each means one hit each.
  expect(hits.mock.calls.map(([, enemy]) => monsters.indexOf(enemy)).sort()).toEqual([0, 1]);
});

it('hurts a whole crowd, although its contacts take longer to resolve than the impact lasts', async () => {
  const { fight, monsters } = await arena({ monsters: Array.from({ length: 30 }, (_, i) => ({ x: i })) });
  // At double speed the impact is over in fewer frames, while the contacts of 30 enemies are
  // spread over several. The ones still waiting must get their damage nevertheless.
  GameSpeed.Inst.setTimeScale(2);
  fight.run(1.5);
  expect(monsters.filter(damageTo)).toHaveLength(30);
});
