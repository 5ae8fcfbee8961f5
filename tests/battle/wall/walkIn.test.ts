import { expect, it, vi } from 'vitest';
import { lastWallSkillLevel } from '#bundles/excel/world/wallSkills';
import { Combat } from '#game/battle/Combat';
import { WallSkillMgr } from '#game/battle/wall/WallSkillMgr';
import { EmBulletType, EmSkillGroup } from '#game/skills/SkillConst';
import { Core } from '#main/core/Core';
import { startArena } from '#tests/battle/skills/arena';
import { post, recordOf, strike, wallFight } from '#tests/battle/wall/wallFight';
import { HeadlessGame } from '../../../tools/battle/HeadlessGame';

await HeadlessGame.open();

const [TANKS, SWORDS, NET, GRENADES] = [3301, 3401, 3402, 3501];
const ALL = [TANKS, SWORDS, NET, GRENADES];

/** The skills whose projectiles the wall borrows, with a card that makes them hurt for a while. */
const BORROWED: readonly (readonly [wallSkill: number, skill: EmSkillGroup, cards: readonly number[]])[] = [
  [2601, EmSkillGroup.PulsedLaser, []],
  [TANKS, EmSkillGroup.RollingWood, [237, 126]],
  [SWORDS, EmSkillGroup.IceConeTechnique, [113, 223, 223]],
  [NET, EmSkillGroup.ElectromagneticNetwork, []],
  [GRENADES, EmSkillGroup.Grenade, [156]],
  [3601, EmSkillGroup.HurricaneTechnique, [281, 159]],
];

const charges = (skills = ALL) => skills.map((skill) => recordOf(skill).initialquantity);

function watchBullets() {
  const added = vi.spyOn(Combat.skillSystem, 'addBullet');
  return (type: EmBulletType) =>
    added.mock.calls.flatMap(([batch]) => batch).filter((bullet) => bullet.bulletType === type);
}

function setValue(skill: number, index: number, value: number): void {
  const record = recordOf(skill);
  const values = Object.assign([...record.cfg!.getValues(record.level)], { [index]: value });
  record.cfg = Object.create(record.cfg!, { getValues: { value: () => values } });
}

it.each([
  [TANKS, EmBulletType.SuperTankWallSkinSkill2],
  [SWORDS, EmBulletType.IceConeWallSkinSkill],
  [NET, EmBulletType.ElectromagneticNetworkWallSkinSkill],
  [GRENADES, EmBulletType.GrenadeWallSkinSkill2],
])('wall skill %i hurts an enemy that strikes the wall, once per charge', async (skill, type) => {
  const fight = await wallFight([skill]);
  Object.assign(recordOf(skill), { cooldown: 60, cd: 60 });
  const launched = watchBullets();
  const { model } = fight.spawn({ id: 106, x: 150, y: -420, attack: 1 });
  fight.until(() => launched(type).length, 10);
  const count = launched(type).length;
  fight.run(5);
  expect(model.currHP).toBeLessThan(model.maxHP);
  expect([launched(type).length, ...charges([skill])]).toEqual([count, 0]);
});

it('keeps its tanks and nets, but not its swords and grenades, when nobody is near', async () => {
  const fight = await wallFight(ALL);
  post(fight, { y: 300 });
  strike(0);
  fight.run(0.1);
  expect(charges()).toEqual([1, 0, 1, 0]);
});

it('throws tanks half a second apart at different enemies, overdrawing its charges', async () => {
  const fight = await wallFight([TANKS]);
  WallSkillMgr.Instance.Init();
  setValue(TANKS, 6, 4);
  for (const x of [-200, 0, 200]) post(fight, { x, y: -450 });
  const launched = watchBullets();
  strike(1);
  const left = [0.25, 0.5, 0.5, 0.5].flatMap((seconds) => {
    fight.run(seconds);
    return charges([TANKS]);
  });
  expect(left).toEqual([0, -1, -2, -2]);
  const xs = launched(EmBulletType.SuperTankWallSkinSkill2).map((tank) => tank.getPosition().x);
  expect(xs.sort((a, b) => a - b)).toEqual([-200, 0, 200]);
});

it('throws its grenades at the enemies closest to the wall', async () => {
  const fight = await wallFight([GRENADES]);
  setValue(GRENADES, 5, 2);
  const enemies = [300, -300, 0].map((y) => post(fight, { y }));
  const launched = watchBullets();
  strike(1);
  const targets = launched(EmBulletType.GrenadeWallSkinSkill2).map(({ model }) => model.target!);
  expect(targets.map((target) => enemies.indexOf(target))).toEqual([1, 2]);
});

it('drops the throws that fall due after the battle', async () => {
  const fight = await wallFight([NET]);
  setValue(NET, 5, 3);
  for (const x of [-200, 0, 200]) post(fight, { x, y: -450 });
  const record = recordOf(NET);
  strike(1);
  fight.run(0.2);
  Core.message.dispatchEvent('GameFailed');
  fight.run(3);
  expect(record.initialquantity).toBe(0);
});

it.each(BORROWED)(
  "wall skill %i makes the hero's own skill %i at most half as strong again",
  async (wallSkill, skillId, cards) => {
    const id = `wallskill${wallSkill}`;
    const { fight, skill } = await startArena(skillId, {
      cards,
      monsters: Array.from({ length: 12 }, (_, i) => ({ x: 80 * (i % 4) - 120, y: 90 * (i >> 2), hp: 1e9 })),
      build({ character: { wall } }) {
        wall.skillList = { [id]: { id, level: lastWallSkillLevel } };
        wall.useSkill[1] = { 2: { skillId: id } };
      },
    });
    const { model } = skill;
    let dealt = 0;
    const [hit, tick] = [model.calcSkillDamage.bind(model), model.calcDebuffDamage.bind(model)];
    const add = (type: EmBulletType, damage: number) => {
      if (!/WallSkin/.test(EmBulletType[type])) dealt += damage;
      return damage;
    };
    model.calcSkillDamage = (bullet, ...rest) => add(bullet.bulletType, hit(bullet, ...rest));
    model.calcDebuffDamage = (debuff, ...rest) => add(debuff.model.bulletType, tick(debuff, ...rest));
    const damageIn = (seconds: number) => {
      dealt = 0;
      fight.run(seconds);
      return dealt;
    };
    const before = damageIn(24);
    strike(1);
    damageIn(4);
    expect(damageIn(24) / before).toBeLessThan(1.5);
  },
  20_000,
);
