/*
 * Follows the lightning ball through its life: its start, bounces, hits, shocks, its end and the
 * smaller balls it leaves, with the changes made by level, cards and gems. Tests get their ball
 * from a helper that waits until it has started, notes where that was and moves it to the origin,
 * so that later distances are known. From there they steer the ball or call its hit and end
 * directly. Gem triggers are set once the ball is out, and spies are removed after each test.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { CircleCollider } from '#engine/contact/CircleCollider';
import { Combat } from '#game/battle/Combat';
import { Debuff } from '#game/rules/debuffs/Debuff';
import { EmStateType } from '#game/rules/debuffs/EmStateType';
import { EmBulletType, EmSkillGroup } from '#game/skills/SkillConst';
import type { CSphericalLightningCtrl } from '#game/skills/sphericalLightning/CSphericalLightningCtrl';
import { type ArenaOptions, damageTo, startArena } from '#tests/battle/skills/arena';
import { trigger } from '#tests/battle/triggers/fakes';

const { SphericalLightning, SecondarySphericalLightning, ElectricShock } = EmBulletType;

/** Starts a fight and returns once the first ball is on the field, at the origin. */
async function withBall(options: ArenaOptions) {
  const arena = await startArena(EmSkillGroup.SphericalLightning, options);
  arena.fight.until(() => arena.launched(SphericalLightning)[0]?.isStart());
  const ball = arena.launched(SphericalLightning)[0] as CSphericalLightningCtrl;
  // This is a copy taken before the ball is moved, so it keeps the real starting point.
  const start = { ...ball.getPosition() };
  const moveTo = (x: number, y: number) => {
    // The model and the view each keep a position, and the collider sits on the view. Both are set
    // so that movement and contacts begin from the same place.
    ball.model.setPosition({ x, y });
    ball.view.setPosition({ x, y });
  };
  moveTo(0, 0);
  return { ...arena, ball, start, moveTo };
}

const FAR = { y: 700 };

afterEach(() => vi.restoreAllMocks());

it('starts near the middle of the field, and the cooldown starts when it ends', async () => {
  const { fight, skill, ball, start } = await withBall({ monsters: [FAR] });
  expect(Math.hypot(start.x, start.y)).toBeGreaterThan(127);
  expect(Math.hypot(start.x, start.y)).toBeLessThan(256);
  // The second argument is a number of decimal digits, so 0.7 allows a difference of about 0.1
  // seconds. The wait runs from the ball's start to its end plus a short delay, which shows that
  // the cooldown does not run meanwhile.
  expect(fight.until(() => skill.model.cd > 0)).toBeCloseTo(ball.model.duration + 0.15, 0.7);
});

it('is mirrored at the walls, and a gem adds damage for up to two bounces', async () => {
  const { fight, ball, monsters } = await withBall({ monsters: [{ y: 700 }] });
  Combat.triggerSystem.setTriggers([trigger(1243, 200)]);
  vi.spyOn(Combat.combatSystem, 'calcSkillDamage').mockReturnValue({ damage: 100, crit: false });
  const hit = vi.spyOn(monsters[0], 'beingHit');
  ball.model.setToward({ x: 1, y: 0 });
  const headings = [1, 2, 3].map((bounces) => {
    fight.until(() => ball.rebound === bounces, 3);
    // The enemy is far from the ball's horizontal path, so the hit is made by hand after each
    // bounce. With 100 as base damage and 20 more per bounce, the hits are 120, 140 and again 140,
    // because the third bounce adds nothing.
    ball.hitTheTarget(monsters[0].uniqueId);
    return ball.getToward().x;
  });
  expect(headings).toEqual([-1, 1, -1]);
  expect(hit.mock.calls.map(([damage]) => damage)).toEqual([120, 140, 140]);
});

it('stays in the field if it starts inside a wall', async () => {
  const { fight, ball, moveTo } = await withBall({ monsters: [FAR] });
  // The ball is put inside the left wall, already heading inwards. Mirroring it there would turn
  // it outwards, so reaching x -100 means that the contact left its heading alone.
  moveTo(-500, 0);
  ball.model.setToward({ x: 1, y: 0 });
  fight.run(1);
  expect(ball.getPosition().x).toBeGreaterThan(-100);
});

it('hits each enemy once, with thunder at every fourth hit and one singularity', async () => {
  const monsters = Array.from({ length: 9 }, (_, i) => ({ x: 10 * i, y: 700 }));
  const { fight, skill, ball, moveTo } = await withBall({ level: 40, monsters });
  const [hits, added] = [vi.spyOn(skill, 'hitTheTarget'), vi.spyOn(Combat.debuffSystem, 'addDebuff')];
  ball.model.setToward({ x: 1, y: 0 });
  moveTo(0, 720);
  fight.until(() => ball.isDead());
  const count = (debuff: Debuff) => added.mock.calls.filter(([type]) => type === debuff).length;
  expect(hits).toHaveBeenCalledTimes(9);
  // Nine hits contain two full groups of four, hits 4 and 8, so thunder comes twice.
  expect([count(Debuff.thunder), count(Debuff.singularity)]).toEqual([2, 1]);
});

it.each([
  { level: 1, cards: [], size: 0.8 },
  { level: 15, cards: [], size: 1 },
  { level: 1, cards: [295], size: 1.4 },
])('ends in two balls of size $size that never restart the cooldown', async ({ level, cards, size }) => {
  const options = { level, cards: [286, 166, ...cards], monsters: [FAR, { y: 600 }] };
  const { fight, skill, ball, launched } = await withBall(options);
  ball.disappear();
  fight.run(0.3);
  const balls = launched(SecondarySphericalLightning);
  // Dividing the collider's radius by the model's radius leaves only the size factor. Level 15
  // lifts it from 0.8 to 1, and card 295 brings it to 1.4 even at level 1.
  const sizes = balls.map(
    ({ view, model }) => view.getComponent(CircleCollider)!.radius / model.damageRangeRadius,
  );
  expect(sizes).toEqual([expect.closeTo(size), expect.closeTo(size)]);
  // The first ball's own end restarts the cooldown after a short delay. The 0.3 seconds above let
  // that pass, so this spy sees only what the two small balls cause.
  const restarts = vi.spyOn(skill, 'resetCD');
  expect(fight.until(() => balls.every((each) => each.isDead()))).toBeCloseTo(7.9, 0.5);
  fight.run(0.3);
  expect(restarts).not.toHaveBeenCalled();
});

it('carries its shocks along', async () => {
  const monsters = [{ x: 150, y: 150 }, { x: -150, y: 150 }, { y: 200 }];
  const { fight, ball, launched } = await withBall({ cards: [296], monsters });
  fight.run(0.2);
  const shocks = launched(ElectricShock);
  // Both shocks are compared with the ball's present position, not with the place where they were
  // released.
  expect(shocks.map((shock) => shock.getPosition())).toEqual([ball.getPosition(), ball.getPosition()]);
  expect(shocks[0].model.target).not.toBe(shocks[1].model.target);
});

it('splits bolts off at different enemies for a gem', async () => {
  const { fight, launched, monsters } = await withBall({ monsters: [FAR, { x: 300 }, { x: -300 }] });
  Combat.triggerSystem.setTriggers([trigger(1106, 500, 2)]);
  fight.until(() => launched(EmBulletType.SphericalLightning01).length, 1);
  const bolts = launched(EmBulletType.SphericalLightning01);
  expect(bolts.map(({ model }) => model.penetrate)).toEqual([2, 2, 2]);
  fight.run(2);
  // The three enemies lie in different directions from the origin, so all of them being hurt means
  // that the bolts did not share one target.
  expect(monsters.every((monster) => damageTo(monster) > 0)).toBe(true);
});

it('exposes those it hits, and paralyses those around its end unless they are immune, for gems', async () => {
  // This enemy stands exactly where the first one does, so only its immunity can explain a
  // different outcome.
  const immune = { ...FAR, affixes: [{ id: 2006, debuff: 405 }] };
  const { fight, ball, monsters, moveTo } = await withBall({ monsters: [FAR, { y: -400 }, immune] });
  Combat.triggerSystem.setTriggers([trigger(1285), trigger(1142)]);
  // Without speed the ball ends right on the two upper enemies, while the one at y -400 stays out
  // of reach of the paralysis.
  ball.model.speed = 0;
  moveTo(0, 700);
  fight.run(1);
  expect(monsters[0].getDebuff(EmStateType.IncreasedDamage)?.value).toBe(150);
  ball.disappear();
  fight.run(3.5);
  expect(monsters.map((monster) => monster.hasDebuff(EmStateType.Paralysis))).toEqual([true, false, false]);
});
