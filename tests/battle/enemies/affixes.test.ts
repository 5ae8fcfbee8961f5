/*
 * Plays a short scene for each monster affix, then tests rules that hold between affixes. The
 * scenes sit in a table keyed by affix id, and one test opens an arena for each entry and hands it
 * spawners that add the affix in question. Scenes wound enemies, let time pass and compare health,
 * states, cues, pace and recorded strikes. Where affixCues names a cue, it is looked for after the
 * scene, so a scene must bring its affix to act.
 */
import { describe, expect, it, vi } from 'vitest';
import { Combat } from '#game/battle/Combat';
import { EnemyState } from '#game/battle/CombatConst';
import { FloatingDigitalSystem } from '#game/battle/effects/FloatingDigitalSystem';
import { affixCues } from '#game/battle/enemies/affixes/affixCues';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { EmStateType as State } from '#game/rules/debuffs/EmStateType';
import type { ExplosiveFlagView } from '#game/skills/traps/ExplosiveFlagView';
import { Core } from '#main/core/Core';
import { textByKey } from '#main/lang/textByKey';
import type { EmEnemyDebuff } from '#main/tables/monsters/EmEnemyDebuff';
import { ExcelMMonsterAttributes } from '#main/tables/monsters/ExcelMMonsterAttributes';
import { MMonsterDebuffExcelData } from '#main/tables/monsters/MMonsterDebuffExcelData';
import type { Cells } from '#main/tables/store/TableRow';
import {
  type Arena,
  DROPLET,
  floatingTexts,
  GOBLIN,
  IMP,
  openArena,
  perMille,
  shows,
  skill,
} from '#tests/battle/enemies/arena';

/**
 * What a scene plays with: the arena and two spawners that already know the affix id, so a scene
 * passes just the parameters.
 */
interface Scene extends Arena {
  /** A goblin with the affix under test, far from the wall or at its first strike. */
  walker(parameters?: Cells): CEnemyCtrl;
  attacker(parameters?: Cells): CEnemyCtrl;
}

/**
 * A goblin starts with 1000 HP, and the numbers in the scenes rest on that: after a hit of 400
 * there are 600 left.
 */
const hp = (enemy: CEnemyCtrl) => enemy.model.currHP;
const hit = (enemy: CEnemyCtrl, damage: number) => enemy.beingHit(damage, false);
const damages = ({ hits }: Arena) => hits.map(({ damage }) => damage);
const droplets = ({ fight }: Arena) => fight.enemies.filter(({ model }) => model.id === DROPLET);

function expectPace(scene: Scene, enemy: CEnemyCtrl, factor: number): void {
  // The plain pace is 66. One digit of precision lets the factor be off by less than 0.05, or 3.3
  // in pace.
  expect(scene.paceOf(enemy) / 66).toBeCloseTo(factor, 1);
}

function reflexShield({ walker, fight }: Scene): void {
  const never = walker({ rate: 0, value: 1 });
  hit(never, 10);
  expect(shows(never, 'Shield')).toBe(false);

  // The first hit costs 10 and raises a shield worth one hit, which takes the second, so 990 are
  // left. The third finds no shield, costs 10 more and raises a new one.
  const enemy = walker({ rate: 1, value: 1 });
  hit(enemy, 10);
  hit(enemy, 10);
  expect(hp(enemy)).toBe(990);
  fight.frames(2);
  expect(shows(enemy, 'Shield')).toBe(false);
  hit(enemy, 10);
  expect([hp(enemy), shows(enemy, 'Shield')]).toEqual([980, true]);
}

function regeneration({ walker, fight }: Scene): void {
  // Healing starts at half the HP. A hit of 400 leaves 600, which is above it, and nothing
  // happens. The next leaves 300, and three portions of 100 bring it back to 600.
  const enemy = walker({ hp: 0.5, value: 0.1, time: 1 });
  hit(enemy, 400);
  fight.run(0.5);
  expect(hp(enemy)).toBe(600);
  hit(enemy, 300);
  fight.run(2.5);
  expect([hp(enemy), shows(enemy, 'BloodReturning')]).toEqual([600, true]);
}

/**
 * The type asks for an entry for each member of EmEnemyDebuff, so a new affix won't compile
 * without a scene. Scenes must be synchronous, as the test doesn't wait for a promise from them.
 */
const scenes: Record<EmEnemyDebuff, (scene: Scene) => void> = {
  1001({ walker }) {
    const enemy = walker({ series: 2, value: 0.5 });
    expect([2, 3].map((series) => enemy.getAttrDamage(skill({ series })))).toEqual([500, 0]);
  },
  1002({ spawn, walker }) {
    const affix = { id: 1002, debuff: 410, value: 0.5, time: 500 };
    const enemy = spawn({ affixes: [affix, affix] });
    // The two affixes work one after the other, adding half and then 500 milliseconds: 2 becomes 3
    // + 0.5 = 3.5, and that becomes 5.25 + 0.5 = 5.75. Debuff 405 isn't named and keeps its 2.
    expect([enemy.stackingDuration(410, 2), enemy.stackingDuration(405, 2)]).toEqual([5.75, 2]);
    // A value of -2 would take twice the duration away, so the result has to stop at 0.
    expect(walker({ debuff: 410, value: -2 }).stackingDuration(410, 2)).toBe(0);
  },
  2001(scene) {
    const parent = scene.walker({ count: 2, monster: DROPLET });
    scene.kill(parent);
    // The droplets are still to come, so the field must not count as empty in the meantime.
    expect(Combat.enemySystem.isFieldEmpty).toBe(false);
    scene.fight.run(0.6);
    expect(droplets(scene)).toEqual([]);
    scene.fight.until(() => droplets(scene).length === 2, 0.4);
    const { y } = parent.getPosition();
    expect(droplets(scene).map((child) => child.getPosition().x)).toEqual(
      [48, -48].map((x) => expect.closeTo(x)),
    );
    expect(droplets(scene)[1].getPosition().y).toBeCloseTo(y + 64);
  },
  2002(scene) {
    // A hit of 600 leaves 400, just at hp1, and the monster stands still for 3 seconds. It then
    // gains 0.3 of 1000 and has 700. The second hit takes it to 100, but this affix acts once.
    const enemy = scene.walker({ hp1: 0.4, hp2: 0.3, time1: 3, time2: 1.1 });
    hit(enemy, 600);
    expectPace(scene, enemy, 0);
    scene.fight.run(3.2);
    expect([hp(enemy), shows(enemy, 'BloodReturning')]).toEqual([expect.closeTo(700), false]);
    hit(enemy, 600);
    expect(enemy.hasDebuff(State.Stillness)).toBe(false);
  },
  2003(scene) {
    // At a pace of 66, a range of 66 is covered in a second, so the dash is due after about 1
    // second.
    const enemy = scene.walker({ range: 66, rate: 1, speed: 0.8, time: 0.5 });
    expect(scene.fight.until(() => shows(enemy, 'Haste'))).toBeCloseTo(1, 0);
    expectPace(scene, enemy, 1.8);
    scene.fight.run(0.5);
    expectPace(scene, enemy, 1);
  },
  2004({ walker }) {
    const enemy = walker({ debuff: 406, rate: 1 });
    // Naming 406 also keeps off 402, which isn't in the parameters, while 404 still gets through.
    expect([406, 402, 404].map((debuff) => enemy.immuneDebuff(debuff))).toEqual([true, true, false]);
    Combat.triggerSystem.neglectingDamageReduction3 = () => 100;
    expect(enemy.immuneDebuff(406)).toBe(false);
  },
  2005({ walker }) {
    const enemy = walker({ debuff: 410, rate: 0.3 });
    // Here a precision of -2 means less than 50 either way, so a rate of 0.3 passes between 250
    // and 350 in a thousand.
    expect(perMille(() => enemy.immuneDebuff(410))).toBeCloseTo(300, -2);
    expect(perMille(() => enemy.immuneDebuff(402))).toBe(0);
  },
  2006({ walker }) {
    const enemy = walker({ debuff: 402 });
    expect([402, 410].map((debuff) => enemy.immuneDebuff(debuff))).toEqual([true, false]);
  },
  2007({ walker }) {
    const enemy = walker({ series: 3 });
    expect([3, 2].map((series) => enemy.immuneInjury(skill({ series })))).toEqual([true, false]);
  },
  2008({ walker }) {
    const enemy = walker({ ballistic_type: 2 });
    expect([2, 1].map((ballisticType) => enemy.immuneInjury(skill({ ballisticType })))).toEqual([
      true,
      false,
    ]);
  },
  2009({ walker, fight }) {
    const enemy = walker({ value: 2 });
    expect([410, 401, 402].map((debuff) => enemy.immuneDebuff(debuff))).toEqual([true, false, false]);
    // The shield takes two of the three hits and the last costs 100. Its look is still there right
    // after the hit and goes within the next frames.
    for (let i = 0; i < 3; i++) hit(enemy, 100);
    expect([hp(enemy), shows(enemy, 'Shield')]).toEqual([900, true]);
    fight.frames(2);
    expect(shows(enemy, 'Shield')).toBe(false);
  },
  2010(scene) {
    scene.attacker({ value: 3 });
    // The extra strikes are spread out: two have landed after 0.25 seconds and the third comes
    // later.
    scene.fight.run(0.25);
    expect(damages(scene)).toEqual([10, 10]);
    scene.fight.run(1);
    expect(damages(scene)).toEqual([10, 10, 10]);
  },
  2011({ walker }) {
    const enemy = walker();
    const skills = [
      { ballisticType: 1 },
      { ballisticType: 3, id: 121 },
      { ballisticType: 3 },
      { ballisticType: 2 },
    ];
    expect(skills.map((traits) => enemy.canBeIntercepted(skill(traits)))).toEqual([true, true, false, false]);
  },
  2012({ walker, spawn }) {
    // A weakness of 0.5 and a resistance of 0.2 for the same series add up to 0.3, or 300 of 1000.
    const both = spawn({
      affixes: [
        { id: 1001, series: 1, value: 0.5 },
        { id: 2012, series: 1, value: 0.2 },
      ],
    });
    expect(both.getAttrDamage(skill())).toBe(300);
    const enemy = walker({ series: 1, value: 0.5 });
    expect(enemy.getAttrDamage(skill())).toBe(-500);
    // Piercing can undo the resistance but doesn't turn it into extra damage, so the result is 0
    // and not above it.
    Combat.triggerSystem.neglectingDamageReduction = () => 1000;
    expect(enemy.getAttrDamage(skill())).toBe(0);
  },
  2013({ walker }) {
    const enemy = walker({ ballistic_type: 2, value: 0.25 });
    expect([2, 1].map((ballisticType) => enemy.getAttrDamage(skill({ ballisticType })))).toEqual([250, 0]);
  },
  2014({ walker, fight }) {
    const enemy = walker({ hp: 0.5, time: 1 });
    const defences = () => [
      enemy.immuneInjury(skill()),
      enemy.immuneDebuff(407),
      shows(enemy, 'Invulnerable'),
    ];
    // Exactly half the HP is left, which already sets off the protection. After it has run out, a
    // further wound must not bring it back.
    hit(enemy, 500);
    expect(defences()).toEqual([true, true, true]);
    fight.run(1.1);
    hit(enemy, 100);
    expect(defences()).toEqual([false, false, false]);
  },
  2015(scene) {
    // A hit of 400 leaves 600, the very threshold of 0.6. The check before it shows that the pace
    // is plain until then.
    const enemy = scene.walker({ hp: 0.6, value: 0.5, time: 1 });
    expectPace(scene, enemy, 1);
    hit(enemy, 400);
    scene.fight.frames(2);
    expectPace(scene, enemy, 1.5);
    scene.fight.run(1);
    expectPace(scene, enemy, 1);
  },
  2016({ walker }) {
    const enemy = walker({ skill: '105', value: 0.5 });
    expect(perMille(() => enemy.canAvoidanceSkills(skill({ id: 105 })))).toBeCloseTo(510, -2);
    expect(perMille(() => enemy.canAvoidanceSkills(skill()))).toBeLessThan(6);
  },
  2017(scene) {
    const enemy = scene.walker({ time: 1, value: 5, monster: DROPLET });
    scene.fight.until(() => enemy.state === EnemyState.Summon, 1.1);
    expectPace(scene, enemy, 0);
    scene.fight.run(0.8);
    expect([enemy.state, droplets(scene).length]).toEqual([EnemyState.Walking, 1]);
  },
  2018(scene) {
    // The first hit brings the monster to half its HP and three droplets come. The second takes it
    // lower still, but no more may follow.
    const enemy = scene.attacker({ hp: 0.5, value: 3, monster: DROPLET });
    hit(enemy, 500);
    scene.fight.run(1);
    hit(enemy, 100);
    scene.fight.run(2.5);
    expect(droplets(scene)).toHaveLength(3);
    // The summoning doesn't strike, and the enemy then takes up its attack again.
    expect(scene.hits.filter((each) => each.enemy === enemy.uniqueId)).toHaveLength(2);
  },
  2019(scene) {
    // The dash comes after 0.5 seconds and lasts 0.4. Two rounds prove that the waiting starts
    // again after a dash.
    const enemy = scene.walker({ time1: 0.5, time2: 0.4, value: 0.5 });
    for (let round = 0; round < 2; round++) {
      scene.fight.until(() => shows(enemy, 'Haste'), 0.6);
      expectPace(scene, enemy, 1.5);
      scene.fight.until(() => !shows(enemy, 'Haste'), 0.4);
    }
  },
  2020(scene) {
    // The monster stands close to the side at 460, so droplets placed around it have to be kept
    // within 470. Another three follow when the time has passed again.
    const enemy = scene.spawn({ x: 460, affixes: [{ id: 2020, time: 1, value: 3, monster: DROPLET }] });
    scene.fight.until(() => droplets(scene).length === 3, 2);
    for (const child of droplets(scene)) {
      const { x, y } = child.getPosition();
      expect(x).toBeLessThanOrEqual(470);
      expect(Math.hypot(x - 460, y - enemy.getPosition().y)).toBeLessThan(170);
    }
    scene.fight.until(() => droplets(scene).length === 6, 2);
  },
  2021({ walker }) {
    // The parameters hold the skill ids as text, while the skill itself has a number; 110 must
    // still match.
    const enemy = walker({ skill: ['105', '110'] });
    expect([110, 101].map((id) => enemy.canBeAbsorbed(skill({ id })))).toEqual([true, false]);
  },
  2022(scene) {
    const enemy = scene.attacker({ value: 5, rate: 1, hp: 1, time: 5 });
    hit(enemy, 600);
    scene.fight.run(1);
    // Even at a rate of 1 the affix leaves no trace: no healing after the 600 lost, no states and
    // one plain strike.
    expect([hp(enemy), enemy.states.all, damages(scene)]).toEqual([400, [], [10]]);
  },
  2023({ walker, fight }) {
    const enemy = walker({ hp: 0.1, time2: 1 });
    hit(enemy, 500);
    enemy.doFrozen(0.5);
    enemy.doFrozen(0.5);
    fight.run(2.5);
    // Three portions of a tenth of 1000 lift the 500 left to 800.
    expect(hp(enemy)).toBe(800);
  },
  2024(scene) {
    scene.attacker({ value: 3 });
    scene.fight.run(3);
    expect(scene.hits).toHaveLength(3);
    scene.fight.run(0.6);
    expect(scene.hits).toHaveLength(4);
  },
  2025({ walker, fight }) {
    // A wound brings two portions of 50: 1000 - 400 + 100 = 700, then 700 - 400 + 100 = 400. So
    // this healing starts anew with the second wound.
    const enemy = walker({ hp: 0.05, time1: 1.5, time2: 1 });
    for (const left of [700, 400]) {
      hit(enemy, 400);
      fight.run(2);
      expect(hp(enemy)).toBe(left);
    }
  },
  2026(scene) {
    const enemy = scene.walker({ value: 2, monster: DROPLET });
    hit(enemy, 1);
    scene.fight.until(() => droplets(scene).length === 2, 0.2);
    // The second wound must not call more droplets. The first, of just 1 HP, has already used up
    // the affix.
    hit(enemy, 1);
    scene.fight.run(1);
    expect(droplets(scene)).toHaveLength(2);
  },
  2027: reflexShield,
  2028(scene) {
    // A quarter of the HP is left, and the next strike does a quarter of the usual 10.
    hit(scene.attacker(), 750);
    scene.fight.run(2.2);
    expect(damages(scene)).toEqual([10, 2.5]);
  },
  2029(scene) {
    const enemy = scene.attacker();
    scene.fight.until(() => enemy.state === EnemyState.Destroied, 1);
    expect(damages(scene)).toEqual([10, 10]);
    // Such a text would be 1000, the goblin's full HP. Its own end must not float up as damage.
    expect(floatingTexts()).not.toContain('1K');
  },
  2030: regeneration,
  2031({ attacker, fight }) {
    const before = Combat.model.defensiveWallMaxHP;
    attacker({ value: 0.1 });
    fight.run(5);
    // The monster has 5 seconds at the wall, yet the maximum falls by a tenth just once.
    expect(Combat.model.defensiveWallMaxHP).toBeCloseTo(before * 0.9);
  },
  2032(scene) {
    const before = Combat.model.defensiveWallMaxHP;
    scene.attacker({ value: 2 });
    scene.fight.run(2.2);
    // Two strikes of 10 with a value of 2 take 2 × 2 × 10 = 40 off the maximum.
    expect([before - Combat.model.defensiveWallMaxHP, damages(scene)]).toEqual([40, [10, 10]]);
  },
  3001({ walker }) {
    const { model } = walker({ hp: 0.5 });
    expect([model.currHP, model.maxHP]).toEqual([1500, 1500]);
  },
  3002({ attacker, fight, kill, hits }) {
    const addExp = vi.spyOn(Combat.model, 'addCombatExp');
    const enemy = attacker({ value: 1, hp: 0.4 });
    hit(enemy, 1000);
    fight.run(0.5);
    // Between its two lives the monster is hidden and can't be picked as the closest enemy either.
    expect([enemy.node.active, Combat.enemySystem.getClosestEnemy()]).toEqual([false, undefined]);
    fight.run(0.6);
    // It rises with 0.4 of its 1000 HP.
    expect([enemy.node.active, hp(enemy)]).toEqual([true, 400]);
    fight.until(() => hits.length === 2, 2.5);
    kill(enemy);
    // Two deaths count as one kill, but experience is added both times.
    expect([Combat.model.combatData.killNum, addExp.mock.calls.length]).toEqual([1, 2]);
  },
  3003({ walker }) {
    const enemy = walker({ value: 0.2 });
    expect(perMille(() => enemy.canAvoidanceSkills(skill()))).toBeCloseTo(200, -2);
    expect(floatingTexts()).toContain(textByKey('combat_floating_dodge'));
  },
  3004(scene) {
    const enemy = scene.walker({ speed: 0.6, time: 1 });
    scene.fight.frames(2);
    expectPace(scene, enemy, 1.6);
    scene.fight.run(1.1);
    expectPace(scene, enemy, 1);
  },
  3005({ walker, spawn, kill }) {
    // The shield of 3 has lost one hit before the gift of 2 comes. Were shields added up it would
    // have 4, but it stays at 2. The enemy at 150 gets the full gift, and the one at 300 is beyond
    // the range of 200.
    const shielded = spawn({ x: -100, affixes: [{ id: 2009, value: 3 }] });
    const others = [shielded, spawn({ x: 150 }), spawn({ x: 300 })];
    hit(shielded, 1);
    // A second gift only makes up for what the first has lost.
    for (const left of [2, 2]) {
      kill(walker({ rate: 1, range: 200, value: 2 }));
      expect(others.map((other) => other.states.sum(State.Shield))).toEqual([left, 2, 0]);
      hit(others[1], 1);
    }
  },
  3006: reflexShield,
  3007({ walker, fight }) {
    const enemy = walker({ rate: 1, value: 0.5 });
    // In thousandths, 1000 would cancel all healing. The monster still gets back half of the 100
    // it lost, so this affix isn't subject to the reduction.
    enemy.doReducedHealingAmount(5, 1000);
    hit(enemy, 100);
    expect([hp(enemy), floatingTexts(), shows(enemy, 'BloodReturning')]).toEqual([950, ['100', '+50'], true]);
    fight.run(1.1);
    expect(shows(enemy, 'BloodReturning')).toBe(false);
  },
  3008(scene) {
    const enemy = scene.walker({ value: 0.3, time: 1 });
    // The hit leaves 300, exactly the value of 0.3. The freeze protects for a second, and the
    // wound after it doesn't start another.
    hit(enemy, 700);
    expectPace(scene, enemy, 0);
    expect([enemy.immuneInjury(skill()), shows(enemy, 'DeepFreeze')]).toEqual([true, true]);
    scene.fight.run(1);
    hit(enemy, 100);
    expect([enemy.immuneInjury(skill()), shows(enemy, 'DeepFreeze')]).toEqual([false, false]);
  },
  3009({ walker, fight }) {
    const enemy = walker({ value: 0.1, number: 2, time: 3 });
    const loss = () => {
      const before = hp(enemy);
      hit(enemy, 100);
      return before - hp(enemy);
    };
    // The protection grows by a tenth of the damage at a time and stops at two steps, so 80 is the
    // least that a hit of 100 costs. Once 3 seconds have passed without a hit, the steps are gone.
    expect([loss(), loss(), loss(), loss(), loss()]).toEqual([100, 100, 90, 80, 80]);
    fight.run(3.1);
    expect(loss()).toBe(100);
  },
  3010({ walker, spawn, kill }) {
    const others = [spawn({ x: 100 }), spawn({ x: -100 }), spawn({ x: 300 })];
    for (const other of others) hit(other, 500);
    // This takes 300 thousandths off healing: of the 100 given to the enemies in range, this one
    // receives 70. The one at 300 gets nothing.
    others[1].doReducedHealingAmount(5, 300);
    kill(walker({ rate: 1, range: 200, value: 10 }));
    expect(others.map(hp)).toEqual([600, 570, 500]);
  },
  3011: regeneration,
  3012(scene) {
    expectPace(scene, scene.walker({ speed: 0.5 }), 1.5);
  },
  4001(scene) {
    // Given at the spawn, the affix doesn't make the monster invincible; it has to stand in the
    // monster's own table row.
    expect(scene.walker().model.invincible).toBe(false);
    const { debuffs } = ExcelMMonsterAttributes.Inst.getDataById(GOBLIN)!;
    // The row is shared by the whole table, so the affix is taken out again right after the spawn.
    // Left in, it would make later goblins invincible as well.
    debuffs.push(...MMonsterDebuffExcelData.parseList([{ id: 4001 }]));
    const enemy = scene.spawn();
    debuffs.pop();
    hit(enemy, 5000);
    expect([hp(enemy), floatingTexts()]).toEqual([1000, [textByKey('combat_floating_dodge')]]);
    // Neither a freeze nor a pull may change the pace of an invincible monster.
    enemy.doFrozen(1);
    enemy.beingPulledByTractionForce({ x: 0, y: 2000 }, 5000);
    expectPace(scene, enemy, 1);
    // The third argument names the affix behind the damage. With 2029 the hit gets through the
    // invincibility and kills.
    enemy.beingHit(1000, false, 2029);
    expect(enemy.isDead()).toBe(true);
  },
  4002({ attacker, fight, kill }) {
    const wall = Combat.model;
    const before = wall.defensiveWallMaxHP;
    // The wall shrugs off four attacks. The first monster uses them up without harm, and the
    // second then lowers the maximum, by no more than the rate of 0.1 allows.
    Combat.triggerSystem.getDefensiveWallInjuryImmunity = () => 4;
    const first = attacker({ value: 10, rate: 0.1 });
    fight.run(1);
    expect([wall.defensiveWallNumberOfAttacks, wall.defensiveWallMaxHP]).toEqual([4, before]);
    kill(first);
    attacker({ value: 10, rate: 0.1 });
    fight.run(3);
    expect(wall.defensiveWallMaxHP).toBeCloseTo(before * 0.9);
  },
};

describe('affix', () => {
  it.each(Object.entries(scenes))('%s', async (id, play) => {
    const arena = await openArena();
    const cues = vi.spyOn(FloatingDigitalSystem.Inst, 'floatingCue');
    const affixes = (parameters: Cells = {}) => [{ id: Number(id), ...parameters }];
    play({
      ...arena,
      walker: (parameters) => arena.spawn({ affixes: affixes(parameters) }),
      attacker: (parameters) => arena.besiege({ affixes: affixes(parameters) }),
    });
    // Read after the scene but before the spy is restored, as restoring it also drops the recorded
    // calls.
    const cue = affixCues[Number(id) as EmEnemyDebuff];
    if (cue) expect(cues.mock.calls.map(([, word]) => word)).toContain(textByKey(cue.key));
    cues.mockRestore();
  });

  // The dash comes every 0.6 seconds or so, while the other affix needs 1.2 seconds, or 80 of
  // distance, which takes about as long at a pace of 66. If a dash set back the measure, the other
  // would never act.
  it.each([
    ['time', { id: 2020, time: 1.2, value: 1, monster: DROPLET }],
    ['distance', { id: 2003, range: 80, rate: 1, speed: 0.5, time: 0.1 }],
  ])('that waits for a %s is not held up by a dash that comes more often', async (_measure, affix) => {
    const { spawn, fight } = await openArena();
    const enemy = spawn({ affixes: [{ id: 2019, time1: 0.5, time2: 0.1, value: 0.1 }, affix] });
    const acted = vi.spyOn(enemy, 'showAffix');
    fight.run(2);
    expect(acted).toHaveBeenCalledWith(affix.id);
  });

  it('that raises the speed acts on the own one, also beside a flag that holds the monster', async () => {
    const { fight, paceOf } = await openArena();
    const enemy = fight.spawn({ id: GOBLIN, y: 800, affixes: [{ id: 3012, speed: 0.5 }] });
    // The flag stands where the goblin does and holds it, so its pace is 0 in spite of the raised
    // speed. Just the few fields needed here are filled in.
    enemy.model.flag = { node: { isValid: true, x: 0, y: 800 } } as ExplosiveFlagView;
    fight.run(0.2);
    expect(paceOf(enemy)).toBe(0);
    enemy.model.flag = undefined;
    expect(paceOf(enemy) / 66).toBeCloseTo(1.5, 1);
  });

  it('that changes the monster for good does so once, however often it rises and walks on', async () => {
    const { fight, spawn } = await openArena();
    const enemy = spawn({
      affixes: [
        { id: 3001, hp: 0.5 },
        { id: 3012, speed: 0.5 },
        { id: 3002, value: 1, hp: 0.4 },
      ],
    });
    const { ownSpeed } = enemy.model;
    // This ends the first life, and the monster rises through 3002 with its other affixes still on
    // it.
    hit(enemy, 1e6);
    fight.until(() => enemy.state === EnemyState.Walking, 2);
    enemy.model.setPosition({ x: 0, y: -440 });
    fight.until(() => enemy.state === EnemyState.Attacking, 5);
    Core.message.dispatchEvent('DamagedCityWalls');
    fight.run(0.2);
    // Applied a second time, 3001 would make 2250 out of 1500, and 3012 would raise the speed once
    // more.
    expect([enemy.model.maxHP, enemy.model.ownSpeed]).toEqual([1500, ownSpeed]);
  });

  it("that raises a shield at the start doesn't raise another when a shooter walks on after a pull", async () => {
    const { fight, spawn } = await openArena();
    const enemy = spawn({ id: IMP, y: 0, affixes: [{ id: 2009, value: 1 }] });
    fight.until(() => enemy.state === EnemyState.Attacking, 10);
    // The shield is worth one hit and is used up here. If walking on after one of the pulls
    // counted as a new start, a fresh one would appear.
    hit(enemy, 1);
    for (let pull = 0; pull < 5; pull++) {
      enemy.beingPulledByTractionForce({ x: 0, y: 600 }, 200);
      fight.run(0.2);
    }
    expect(enemy.hasDebuff(State.Shield)).toBe(false);
  });

  it.each([
    { id: 2030, hp: 1, value: 0.05, time: 0.2 },
    { id: 2025, hp: 0.05, time1: 0.5, time2: 0.2 },
  ])('$id makes up for the full health once, so that nobody is fought for ever', async (affix) => {
    const { fight, spawn } = await openArena();
    const enemy = spawn({ affixes: [affix] });
    let dealt = 0;
    // The limit of 5000 ends the loop even if the monster heals for ever. With 1000 HP of its own
    // and at most as much healed, it must die after no more than 2000.
    for (; !enemy.isDead() && dealt < 5000; dealt += 100) {
      hit(enemy, 100);
      fight.run(0.2);
    }
    expect([dealt > 1500, dealt <= 2000]).toEqual([true, true]);
  });

  it.each([
    { id: 2009, value: 30 },
    { id: 3009, value: 0.1, number: 5, time: 9 },
  ])('that blows its monster up does so once, whatever $id keeps off', async (protection) => {
    const { fight, besiege, hits } = await openArena();
    const enemy = besiege({ affixes: [{ id: 2029 }, protection] });
    // Six small wounds build the protection of 3009 up to its limit before the monster goes off,
    // while the shield of 2009 still has most of its 30.
    for (let wound = 0; wound < 6; wound++) hit(enemy, 1);
    fight.run(3);
    expect([enemy.state, hits.length]).toEqual([EnemyState.Destroied, 2]);
  });

  it('that multiplies the strikes takes the place of a weaker one', async () => {
    const { fight, besiege, hits } = await openArena();
    // Three strikes show that the highest value holds: the values don't add up to 7, and the 2
    // that comes last doesn't replace the 3.
    besiege({ affixes: [2, 3, 2].map((value) => ({ id: 2010, value })) });
    fight.run(1.5);
    expect(hits).toHaveLength(3);
  });

  it("shows the monster's note only for affixes that need explaining", async () => {
    const { spawn } = await openArena();
    const note = vi.spyOn(Combat.uiRootCtrl, 'showDebuffNote');
    spawn({ affixes: [{ id: 3012, speed: 1 }] });
    // This check comes before the second spawn, as both share the spy. The later one then proves
    // that 2009 alone brought up a note.
    expect(note).not.toHaveBeenCalled();
    spawn({ affixes: [{ id: 2009, value: 1 }] });
    expect(note.mock.calls).toEqual([['106_1']]);
  });
});
