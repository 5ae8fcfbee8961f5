/*
 * Checks what raid buffs do by turning each effect into a number. A `Measure` plays a short fight
 * and returns one figure, and `measured` runs it in a new raid under a given buff. The two
 * comparing tables take the figure under buff 0 as well and look at the ratio or the direction of
 * change, while the other tests read casts, damage or table values directly. The raid has to be
 * started before `dummy` is called, because the affixes come from the current room.
 */
import { expect, it, vi } from 'vitest';
import { Combat } from '#game/battle/Combat';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { EmStateType as State } from '#game/rules/debuffs/EmStateType';
import { EmBulletType as Bullet, EmSkillGroup as Skill } from '#game/skills/SkillConst';
import { Core } from '#main/core/Core';
import { teamRaidBuffConfigs } from '#main/tables/initConfig';
import type { Fight, Spawn } from '#tests/battle/fight';
import { damageTo } from '#tests/battle/skills/arena';
import { raid, startRaid } from '#tests/raid/raidFight';

type Measure = (fight: Fight) => number;

const PLAIN = 106;
const ARCHER = 110;
const values = (buff: number) => teamRaidBuffConfigs.GetConfig(buff)!;

/** Adds an enemy that stands still and has the buff's affixes, like one of a wave. */
function dummy(fight: Fight, spawn: Spawn = {}): CEnemyCtrl {
  // Copied for each enemy, so that two dummies never share an affix object.
  const affixes = raid.createBuff().map((affix) => ({ ...affix }));
  // `spawn` comes last and can override the rest: `affixes: []` gives an enemy that the buff
  // doesn't touch.
  const enemy = fight.spawn({ id: PLAIN, attack: 1, affixes, ...spawn });
  // Place and speed are set after the first frames, so nothing that those frames do to them lasts.
  fight.frames(4);
  enemy.setPosition({ x: spawn.x ?? 0, y: spawn.y ?? -200 });
  enemy.model.setSpeed(0);
  return enemy;
}

const learn = (skill: Skill) => Combat.skillSystem.createSkill(skill)!;
/**
 * A share from 0 for a full wall to 1 for a lost one.
 */
const wallLoss = () => 1 - Combat.model.defensiveWallRemainingHP / Combat.model.defensiveWallMaxHP;

function watchBullets() {
  // The spy sees only later calls, so it must be set before the skill is learned. `flat(2)`
  // unpacks the argument lists and also bullets that were passed as an array.
  const added = vi.spyOn(Combat.skillSystem, 'addBullet');
  return (type: Bullet) => added.mock.calls.flat(2).filter(({ bulletType }) => bulletType === type);
}

/** Returns the damage of each hit that one skill lands in these seconds. */
function hitsOf(fight: Fight, skill: Skill, seconds = 12, enemy = dummy(fight)): number[] {
  // Set before the skill is learned, so that the first hit is included.
  const hurt = vi.spyOn(enemy.model, 'hurt');
  learn(skill);
  fight.run(seconds);
  // Flattening the argument lists gives plain damage figures only while `hurt` receives nothing
  // but the damage.
  return hurt.mock.calls.flat();
}

function damageOf(skill: Skill): Measure {
  return (fight) => {
    // A random critical strike would distort the single hit that is compared between two raids.
    vi.spyOn(Combat.player.model, 'checkCriticalStrike').mockReturnValue(false);
    return hitsOf(fight, skill, 4)[0] ?? 0;
  };
}

function afterWound(share: number, read: (enemy: CEnemyCtrl, fight: Fight) => number | boolean): Measure {
  return (fight) => {
    const enemy = dummy(fight);
    // The share is of full health: 0.01 scratches the enemy and 1 takes all of it.
    enemy.beingHit(enemy.model.maxHP * share, false, 0);
    return Number(read(enemy, fight));
  };
}

/**
 * The difference of two totals leaves out earlier wounds, so a shield or a resistance shows as a
 * smaller figure.
 */
function nextHit(enemy: CEnemyCtrl): number {
  const before = damageTo(enemy);
  enemy.beingHit(1000, false, 0);
  return damageTo(enemy) - before;
}

const stateFrom =
  (skill: Skill, state: State, read: 'duration' | 'value' | 'numberOfStacks'): Measure =>
  (fight) => {
    const enemy = dummy(fight);
    learn(skill);
    // Keeps the peak of 600 frames, since a state comes and goes and one reading at the end could
    // miss it.
    let most = 0;
    for (let frame = 0; frame < 600; frame++) {
      fight.frames();
      most = Math.max(most, enemy.getDebuff(state)?.[read] ?? 0);
    }
    return most;
  };

const casts: Measure = (fight) => {
  const bullets = watchBullets();
  hitsOf(fight, Skill.ArcaneMissiles, 40);
  return bullets(Bullet.ArcaneMissiles).length;
};

function teleports(fight: Fight, act: (enemy: CEnemyCtrl) => void): number {
  const enemy = dummy(fight);
  // Spied on after `dummy` has placed the enemy, so that only moves caused by `act` count.
  const moved = vi.spyOn(enemy, 'transmit');
  act(enemy);
  return moved.mock.calls.length;
}

async function measured(buff: number, measure: Measure): Promise<number> {
  const figure = measure(await startRaid(buff, { waves: false, armed: false }));
  // Takes the spies of this fight away, so that a forced critical strike or a silenced skill
  // doesn't reach the next measurement.
  vi.restoreAllMocks();
  return figure;
}

const { ArcaneMissiles: arcane, FireBall: fire, IceConeTechnique: ice, LightningStroke: electric } = Skill;
const { HurricaneTechnique: wind, Grenade: physical } = Skill;

it.each([
  [1001, electric, wind, physical],
  [1002, fire, ice, arcane],
  [1003, ice, fire, arcane],
  [1004, wind, electric, physical],
  [1005, arcane, physical, fire],
  [1006, physical, arcane, fire],
])('buff %i strengthens one series by half and weakens two by a quarter', async (buff, ...skills) => {
  const shares: number[] = [];
  for (const skill of skills)
    shares.push((await measured(buff, damageOf(skill))) / (await measured(0, damageOf(skill))));
  // One digit of precision allows a deviation below 0.05, so 1.46 passes for 1.5 and 1.44 does
  // not.
  expect(shares).toEqual([1.5, 0.75, 0.75].map((share) => expect.closeTo(share, 1)));
});

it.each([
  [1007, Bullet.FireballVolley, 10],
  [1008, Bullet.Meteor, 2],
  [1009, Bullet.XRayScanning, 1],
  [1011, Bullet.ElectromagneticNetworkWallSkinSkill, 1],
  [1012, Bullet.FrostNova, 1],
])('buff %i casts its skill after 3 s and then at its interval, and it hurts', async (buff, type, each) => {
  const fight = await startRaid(buff, { waves: false, armed: false });
  // These enemies carry no affixes, so their damage isn't changed by the buff's other effects.
  const enemies = [-60, 50].map((x) => dummy(fight, { x, affixes: [] }));
  const bullets = watchBullets();
  const castAt = [1, 2].map((cast) => {
    // A cast may add several bullets: with 10 for each, the first cast is complete at 10 and the
    // second at 20.
    fight.until(() => bullets(type).length === cast * each);
    return Combat.model.battleDuration;
  });
  // Zero digits of precision allow a deviation below half a second.
  expect(castAt).toEqual([3, 3 + values(buff).val1].map((seconds) => expect.closeTo(seconds, 0)));
  expect(Math.max(...enemies.map(damageTo))).toBeGreaterThan(0);
});

it('buff 1021 raises one tornado, which is still at work minutes later and holds nobody back', async () => {
  const fight = await startRaid(1021, { waves: false, armed: false });
  // Enough health to outlast 110 seconds of damage.
  const enemy = dummy(fight, { hp: 1e9 });
  const bullets = watchBullets();
  const pulled = vi.spyOn(enemy, 'beingPulledByTractionForce');
  fight.run(100);
  // Taken after 100 seconds, so the later rise can only come from a tornado that still works.
  const before = damageTo(enemy);
  fight.run(10);
  expect(bullets(Bullet.Tornado)).toHaveLength(1);
  expect(damageTo(enemy)).toBeGreaterThan(before);
  expect(pulled).not.toHaveBeenCalled();
});

it('buff 1013 takes the same share from every enemy and from the wall', async () => {
  const fight = await startRaid(1013, { waves: false, armed: false });
  // Health a thousand times apart tells a share from a fixed amount: equal fractions are possible
  // only if the damage scales with the maximum.
  const enemies = [1e3, 1e6].map((hp) => dummy(fight, { hp }));
  fight.run(3);
  const lost = [...enemies.map((enemy) => damageTo(enemy) / enemy.model.maxHP), wallLoss()];
  expect(lost).toEqual(Array(3).fill(expect.closeTo(values(1013).val2 / 100, 2)));
});

const MORE = 1;
const LESS = -1;

/** What each text promises, as a figure that the buff must raise or lower. */
const promises: [buff: number, text: string, direction: number, measure: Measure][] = [
  [
    1007,
    'critical hits deal less',
    LESS,
    (fight) => {
      // Makes each hit critical, because an ordinary one would not show the reduction.
      vi.spyOn(Combat.player.model, 'checkCriticalStrike').mockReturnValue(true);
      return hitsOf(fight, arcane, 1.5)[0];
    },
  ],
  [1008, 'a wound turns later damage', LESS, afterWound(0.01, (enemy) => nextHit(enemy) && nextHit(enemy))],
  [
    1009,
    'badly hurt enemies are untouchable',
    LESS,
    afterWound(0.8, (enemy) => (enemy.hasDebuff(State.ImmunityToDamage) ? 0 : 1)),
  ],
  [1010, 'projectiles fly faster', MORE, () => learn(arcane).model.getMoveSpeed(Bullet.ArcaneMissiles)],
  [
    1010,
    'projectiles pierce more',
    MORE,
    () => learn(arcane).createBullet(Bullet.ArcaneMissiles, { from: { x: 0, y: 0 } }).penetrate,
  ],
  [
    1010,
    'the dead leave gravestones',
    MORE,
    afterWound(1, (_, fight) => {
      // Gives the gravestone time to appear. It is recognised by its health, which the buff's
      // table sets.
      fight.run(3);
      return fight.enemies.filter(({ model }) => model.isGravestone && model.maxHP === values(1010).val2)
        .length;
    }),
  ],
  [
    1011,
    'wounded enemies run faster',
    MORE,
    afterWound(0.6, (enemy, fight) => {
      fight.run(0.2);
      return enemy.hasDebuff(State.SpeedUp);
    }),
  ],
  [1012, 'enemies carry a shield', LESS, afterWound(0.1, damageTo)],
  [
    1012,
    'the dying pass a shield on',
    LESS,
    (fight) => {
      // The neighbour has no affixes, so a shield on it can only have come from the dying enemy.
      const [dying, neighbour] = [dummy(fight), dummy(fight, { x: 40, affixes: [] })];
      // Several hits, because this buff shields the dying enemy as well and one might not get
      // through.
      for (let hit = 0; hit < 3; hit++) dying.beingHit(1e7, false, 0);
      fight.run(0.5);
      return nextHit(neighbour);
    },
  ],
  [1014, 'spells come back faster', MORE, casts],
  [
    1014,
    'one hit takes only a share',
    LESS,
    (fight) => hitsOf(fight, arcane, 2, dummy(fight, { hp: 10 }))[0],
  ],
  [
    1015,
    'a kill restores the wall',
    LESS,
    (fight) => {
      // The wall is damaged first; a full one would have nothing to restore.
      Core.message.dispatchEvent('AttackDefensiveWall', { damage: 300, closeCombat: true });
      dummy(fight).beingHit(1e7, false, 0);
      return wallLoss();
    },
  ],
  [
    1015,
    'the wall crumbles',
    MORE,
    (fight) => {
      fight.run(5);
      return wallLoss();
    },
  ],
  [1016, 'spells are cast again', MORE, casts],
  [
    1016,
    'enemies dodge',
    LESS,
    (fight) => {
      const bullets = watchBullets();
      // Hits for each bullet in steps of a twentieth: 30 hits from 40 bullets give 15. Rounding
      // swallows small random differences between the two raids.
      return Math.round((20 * hitsOf(fight, arcane, 90).length) / bullets(Bullet.ArcaneMissiles).length);
    },
  ],
  [1017, 'more picks before the battle', MORE, () => Core.storage.getNumber('CombatPicksOwed')],
  [
    1017,
    'enemies rise again',
    MORE,
    afterWound(1, (enemy, fight) => {
      fight.run(4);
      return enemy.model.currHP;
    }),
  ],
  [1018, 'ice leaves frostbite', MORE, stateFrom(ice, State.Frostbite, 'duration')],
  [1018, 'fire does no harm', LESS, damageOf(fire)],
  [
    1019,
    'a hit may send an enemy elsewhere',
    MORE,
    (fight) =>
      teleports(fight, (enemy) => {
        // The jump is a matter of chance, so many hits make it practically certain to show.
        for (let hit = 0; hit < 200; hit++) nextHit(enemy);
      }),
  ],
  [1019, 'all enemies jump', MORE, (fight) => teleports(fight, () => fight.run(3))],
  [1019, 'physical hits do no harm', LESS, damageOf(physical)],
  [1020, 'negative states last longer', MORE, stateFrom(Skill.FrostNova, State.Frozen, 'duration')],
  [
    1020,
    'wounded enemies heal',
    LESS,
    afterWound(0.5, (enemy, fight) => {
      // Healing lowers the damage that remains on the enemy, hence LESS.
      fight.run(3);
      return damageTo(enemy);
    }),
  ],
  [
    1021,
    'damage goes up and down',
    MORE,
    (fight) => {
      vi.spyOn(Combat.player.model, 'checkCriticalStrike').mockReturnValue(false);
      // Silences the raid's own skill, since the tornado of this buff would mix its damage into
      // the hits.
      vi.spyOn(raid, 'useSkill').mockReturnValue();
      const hits = hitsOf(fight, arcane, 60);
      // Even damage gives 20, and a strongest hit of 1.5 times the weakest gives 30.
      return Math.round((20 * Math.max(...hits)) / Math.min(...hits));
    },
  ],
  [1022, 'every spell slows', MORE, stateFrom(arcane, State.ReduceSpeed, 'value')],
  [1022, "enemies can't be frozen", LESS, stateFrom(Skill.FrostNova, State.Frozen, 'duration')],
  [
    1023,
    'ranged enemies hurt the wall less',
    LESS,
    (fight) => {
      fight.spawn({ id: ARCHER, attack: 100 });
      // Stops at the first damage, as `wallLoss` is 0 and thus false until then. The figure is the
      // loss at that moment.
      fight.until(wallLoss);
      return wallLoss();
    },
  ],
  [1023, 'spells reach less far', LESS, () => learn(arcane).model.getAttackRange(Bullet.ArcaneMissiles)],
];

it.each(promises)('buff %i: %s', async (buff, _text, direction, measure) => {
  // The awaits run one after the other, so the two raids never share the global battle state.
  const [without, given] = [await measured(0, measure), await measured(buff, measure)];
  // An unchanged figure has the sign 0 and fails in either direction, so a buff without effect is
  // noticed.
  expect(Math.sign(given - without), `${without} without the buff, ${given} with it`).toBe(direction);
});

it('only the active buff answers, and none outside a room', async () => {
  await startRaid(1010, { waves: false });
  // Buff 1017 exists in the tables but isn't the one of this room, so it answers 0.
  expect([raid.getBuffType(1010, 2), raid.getBuffType(1017)]).toEqual([values(1010).val2, 0]);
  raid.clearRoom();
  expect([raid.getBuffType(1010, 2), raid.createBuff()]).toEqual([0, []]);
});
