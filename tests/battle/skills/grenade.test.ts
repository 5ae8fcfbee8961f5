/*
 * Throws grenades and checks where they land, whom the blast hits and what it leaves behind.
 * Because a grenade is aimed at the throw and hurts only on landing, several tests move or kill
 * monsters during the flight. Others set triggers before the throw and read the debuffs or the
 * damage of each hit afterwards. Casts from the wall and by dragging are called directly, apart
 * from the skill's own cycle.
 */
import { expect, it, vi } from 'vitest';
import { lastSkillLevel } from '#bundles/excel/balance';
import { Combat } from '#game/battle/Combat';
import { Debuff } from '#game/rules/debuffs/Debuff';
import { EmStateType } from '#game/rules/debuffs/EmStateType';
import { DragType } from '#game/skills/drag/DragType';
import { dragCasts } from '#game/skills/drag/dragCasts';
import type { CSGrenadeCtrl } from '#game/skills/grenade/CSGrenadeCtrl';
import { EmBulletType, EmSkillGroup } from '#game/skills/SkillConst';
import { type ArenaOptions, damageTo, startArena } from '#tests/battle/skills/arena';
import { trigger } from '#tests/battle/triggers/fakes';

const arena = (options: ArenaOptions) => startArena<CSGrenadeCtrl>(EmSkillGroup.Grenade, options);
const { Grenade, GrenadeBounce, GrenadeWallSkinSkill, GrenadeWallSkinSkill2 } = EmBulletType;

/**
 * Monsters stand one unit apart in a row, so a single blast covers them all.
 */
const huddle = (count: number, hp?: number) => Array.from({ length: count }, (_, i) => ({ x: i, y: 0, hp }));

/**
 * Starts recording when called, so it has to come before the fight runs. The function it returns
 * reads the debuffs of this type added up to then.
 */
function watchDebuffs(type: Debuff) {
  const added = vi.spyOn(Combat.debuffSystem, 'addDebuff');
  return () => added.mock.calls.filter(([each]) => each === type).map(([, debuff]) => debuff);
}

it('lands just above where its target stood at the throw, and hurts nothing on the way', async () => {
  const { fight, monsters, launched } = await arena({
    monsters: [
      { x: 480, y: 0 },
      { x: 0, y: 2000 },
    ],
  });
  fight.run(0.5);
  // The target walks away in flight and another monster steps near the landing point, so the blast
  // hurts the second and spares the first.
  monsters[0].setPosition({ x: 400, y: 600 });
  monsters[1].setPosition({ x: 420, y: 30 });
  fight.run(2);
  // The grenade lands 16 above the spot where the target stood.
  expect(launched(Grenade)[0].getPosition()).toEqual({ x: 480, y: 16 });
  expect(monsters.map((monster) => damageTo(monster) > 0)).toEqual([false, true]);
});

it('hits everybody in a crowded blast once', async () => {
  const { fight, skill } = await arena({ monsters: huddle(25) });
  const hits = vi.spyOn(skill, 'hitTheTarget');
  fight.run(3);
  expect(hits).toHaveBeenCalledTimes(25);
});

it('throws a run at different enemies, and cools down after the last', async () => {
  const placed = [-400, 0, 400].map((x) => ({ x, y: 0 }));
  const { fight, skill, launched } = await arena({ cards: [278, 278], monsters: placed });
  fight.run(0.5);
  // Two of the three grenades are out and the cooldown is still 0, as it must wait for the last
  // one.
  expect([launched(Grenade).length, skill.model.cd]).toEqual([2, 0]);
  fight.run(0.5);
  expect(new Set(launched(Grenade).map(({ model }) => model.target)).size).toBe(3);
  expect(skill.model.cd).toBeGreaterThan(0);
});

it('costs no cooldown if its only target dies before the node arrives', async () => {
  const { fight, skill, monsters, batches } = await arena({ pool: 'late', monsters: [{ y: 0 }] });
  // The skill has had time to ask for a node, but the late pool has not delivered it yet.
  fight.frames(2);
  monsters[0].beingHit(1e9);
  fight.run(0.5);
  // Nothing was thrown, so the skill stays ready for the next enemy.
  expect([batches.length, skill.model.cd]).toEqual([0, 0]);
});

it('bounces once for each enemy hit, in smaller blasts that grow with the card', async () => {
  const { fight, monsters, launched } = await arena({
    cards: [155, 276],
    monsters: [...huddle(4), { y: 2000 }],
  });
  fight.run(0.5);
  // Brought into reach after the throw, so that the grenade hits the four in the huddle and the
  // bounces have this one to go to.
  monsters[4].setPosition({ x: 450, y: 300 });
  fight.until(() => damageTo(monsters[0]));
  expect(launched(Grenade)[0].view.node.scaleX).toBe(1.3);
  fight.until(() => damageTo(monsters[4]));
  // A bounce has 0.8 of the size, and the card's 1.3 applies to it as well, which gives 1.04.
  expect(launched(GrenadeBounce)[0].view.node.scaleX).toBeCloseTo(0.8 * 1.3);
  fight.run(0.6);
  expect(launched(GrenadeBounce).map(({ model }) => model.targetPosition.x)).toEqual([450, 450, 450, 450]);
});

it.each([
  [3000, 3],
  [5, 5],
])('lays one ash field per cast by a trigger of value %i, for %i s', async (value, seconds) => {
  const { fight } = await arena({ monsters: huddle(3) });
  Combat.triggerSystem.setTriggers([trigger(1288, value)]);
  const fields = watchDebuffs(Debuff.burningGround);
  fight.run(2.5);
  // Three monsters are hit, yet one field is laid. Its trigger value may be in thousandths of a
  // second or in seconds: 3000 lasts 3 s, and 5 lasts 5 s.
  expect(fields().map(({ time }) => time)).toEqual([seconds]);
});

it('adds the extra hit of each trigger that wins its roll', async () => {
  const { fight, monsters } = await arena({ monsters: huddle(2) });
  // The second argument is the chance and the third the extra damage in thousandths. 999 wins its
  // roll and 0 loses, so each monster gets one extra hit of 0.5 and none of 0.25.
  Combat.triggerSystem.setTriggers([trigger(1261, 999, 500), trigger(1282, 0, 250)]);
  const victims = monsters.map((monster) => vi.spyOn(monster, 'beingHit'));
  fight.run(2.5);
  for (const { mock } of victims)
    expect(mock.calls.map(([damage]) => damage / mock.calls[0][0])).toEqual([1, 0.5]);
});

it('leaves fire only where it kills a burning enemy', async () => {
  const { fight, monsters } = await arena({ level: lastSkillLevel, monsters: huddle(2, 1) });
  // Both monsters have 1 health and die in the blast, but only the one at x 1 is burning, so the
  // fire must lie there.
  monsters[1].doBurning(10, EmStateType.Burning, 1);
  const fields = watchDebuffs(Debuff.burningGround);
  fight.run(2.5);
  expect(fields().map(({ position }) => position)).toEqual([{ x: 1, y: 0 }]);
});

it("staggers the wall skin's volley by a second, at any distance", async () => {
  const { skill, launched } = await arena({ monsters: [0, 900, 1500].map((y) => ({ y })) });
  skill.castSkillByTrigger(GrenadeWallSkinSkill, 5);
  // Five are asked for and three enemies are there, so three are thrown. The delays do not depend
  // on the distances of 0, 900 and 1500.
  expect(launched(GrenadeWallSkinSkill).map(({ model }) => model.delay)).toEqual([1, 2, 3]);
});

it("when dragged lands on the point, deals the wall's damage alone and stuns", async () => {
  const { fight, skill, monsters, launched } = await arena({ monsters: [{ x: -200, y: 100 }] });
  Combat.skillSystem.forgetSkill(skill.id);
  // This trigger would add half the damage again, so the exact 400 below shows that a dragged
  // grenade ignores it.
  Combat.triggerSystem.setTriggers([trigger(1261, 999, 500)]);
  const stuns = watchDebuffs(Debuff.stun);
  dragCasts[DragType.Grenade]!({ point: { x: -220, y: 120 }, attack: 100, values: [0, 1.5, 4], reach: 0 });
  fight.run(2.2);
  expect(launched(GrenadeWallSkinSkill2)[0].getPosition()).toEqual({ x: -220, y: 136 });
  // The third value multiplies the attack, 100 x 4 = 400, and the second is the length of the
  // stun.
  expect([damageTo(monsters[0]), stuns().map(({ time }) => time)]).toEqual([400, [1.5]]);
});
