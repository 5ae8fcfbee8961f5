/*
 * Plays short battles with the fire ball skill and checks who is hurt, which balls are launched
 * and at whom. A test starts an arena with its own cards and monsters, lets game time pass with
 * `fight`, then reads the harm from the monsters or the balls of one type from `launched`.
 * Monsters may be moved between two runs, so the order of moving and running decides what the
 * skill can see.
 */
import { expect, it, vi } from 'vitest';
import { Combat } from '#game/battle/Combat';
import { EmBulletType, EmSkillGroup } from '#game/skills/SkillConst';
import { type ArenaOptions, damageTo, startArena, turnOf } from '#tests/battle/skills/arena';

const arena = (options: ArenaOptions) => startArena(EmSkillGroup.FireBall, options);
const { FireBall, LittleFlames, UnreinforcedFireball, FireStorm } = EmBulletType;

it('waits for an enemy in range, then hurts its neighbours with the explosion', async () => {
  const { fight, monsters, batches } = await arena({ monsters: [{ y: 1100 }, { y: 1100 }, { y: 1100 }] });
  fight.run(1);
  // At 1100 nobody is in range, so a whole second must pass without a cast.
  expect(batches).toEqual([]);
  monsters[0].setPosition({ x: 0, y: 0 });
  monsters[1].setPosition({ x: 50, y: 20 });
  // The blast reaches the neighbour 50 to the side, but not this one at 400.
  monsters[2].setPosition({ x: 400, y: 20 });
  fight.run(2);
  expect(monsters.map((monster) => damageTo(monster) > 0)).toEqual([true, true, false]);
});

it.each([
  { enemies: 3, targets: [0, 1, 2] },
  { enemies: 1, targets: [0, 0, 0] },
])('spreads a cycle of three throws over $enemies enemies', async ({ enemies, targets }) => {
  const placed = Array.from({ length: enemies }, (_, i) => ({ y: 500 + 100 * i }));
  const { fight, monsters, launched } = await arena({ cards: [218, 218], monsters: placed });
  // The whole list of launches is compared, so this time must cover the third throw and stop
  // before a fourth.
  fight.run(0.7);
  expect(launched(FireBall).map(({ model }) => monsters.indexOf(model.target!))).toEqual(targets);
});

it.each([
  { cards: [107], targets: [1, 2] },
  { cards: [107, 106], targets: [] },
])('with the cards $cards throws little flames at the enemies $targets', async ({ cards, targets }) => {
  const placed = [{ y: 0 }, { x: 400, y: 500 }, { x: -400, y: 600 }];
  const { fight, monsters, launched } = await arena({ cards, monsters: placed });
  // `damageTo` gives a number, which ends the wait as soon as it is above 0.
  fight.until(() => damageTo(monsters[0]));
  fight.run(0.3);
  // The monster that was hit, index 0, is no target for the flames; adding card 106 leaves no
  // flames at all.
  expect(launched(LittleFlames).map(({ model }) => monsters.indexOf(model.target!))).toEqual(targets);
});

it.each([
  { affixes: [], hurt: [true, true] },
  { affixes: [{ id: 2011 }], hurt: [true, false] },
])('pierces as a flame unless it is intercepted', async ({ affixes, hurt }) => {
  const { fight, monsters } = await arena({ cards: [106], monsters: [{ y: 0, affixes }, { y: 500 }] });
  fight.run(2);
  expect(monsters.map((monster) => damageTo(monster) > 0)).toEqual(hurt);
});

it('marks enemies for death only if it also ignites them', async () => {
  const { fight } = await arena({ cards: [109], monsters: [{ y: 0 }] });
  const added = vi.spyOn(Combat.debuffSystem, 'addDebuff');
  fight.run(2);
  // The list of added types must match exactly, so a second debuff beside 301 would fail here.
  expect(added.mock.calls.map(([type]) => type)).toEqual([301]);
});

it('bounces to another enemy with its bonus, and not at all without one', async () => {
  const { fight, skill, monsters, launched } = await arena({ monsters: [{ y: 0 }, { y: 3000 }] });
  const [first, second] = monsters;
  Combat.skillSystem.forgetSkill(skill.id);
  // The other monster is 3000 away, so the bounce finds nobody and must launch nothing.
  skill.castUnreinforcedFireballByTrigger(UnreinforcedFireball, 1, first);
  expect(launched(UnreinforcedFireball)).toEqual([]);
  second.setPosition({ x: 300, y: 200 });
  vi.spyOn(Combat.combatSystem, 'calcSkillDamage').mockReturnValue({ damage: 100, crit: false });
  // The bonus counts in thousandths: 500 turns the fixed damage of 100 into 150. The monster it
  // bounces from takes 0.
  skill.castUnreinforcedFireballByTrigger(UnreinforcedFireball, 1, first, 500);
  fight.run(1);
  expect(monsters.map(damageTo)).toEqual([0, 150]);
});

it('fans a fire storm', async () => {
  const { fight, skill, launched } = await arena({ monsters: [{ y: 600 }] });
  skill.castSkillByTriggerWave(FireStorm, 7);
  fight.run(1);
  const turns = launched(FireStorm).map((ball) => turnOf(ball, Combat.getShootPosition(1)));
  // Balls are added in pairs on both sides of the middle one, 8 degrees further out each time.
  expect(turns).toEqual([0, -8, 8, -16, 16, -24, 24]);
});

it('kills weak monsters about as fast when its balls are charged', async () => {
  // The positions look random but are the same in both fights, so the kills can be compared: i = 0
  // gives x -450, i = 1 gives -103, i = 2 gives 244.
  const scattered = Array.from({ length: 30 }, (_, i) => ({
    x: ((i * 347) % 900) - 450,
    y: 500 - 30 * i,
    hp: 1,
  }));
  const kills = async (cards: number[]) => {
    const { fight, monsters } = await arena({ cards, monsters: scattered });
    fight.run(40);
    return monsters.filter((monster) => monster.isDead()).length;
  };
  const plain = await kills([]);
  // If the plain balls killed all 30, the comparison below could not show how fast they are.
  expect(plain).toBeLessThan(scattered.length);
  expect(await kills([220, 220])).toBeGreaterThan(0.8 * plain);
});
