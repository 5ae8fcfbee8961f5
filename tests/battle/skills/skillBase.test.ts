/*
 * Checks what skills have in common: how their numbers are computed, how a cycle of casts runs,
 * and how the skill system starts, resumes and updates its skills and projectiles. Most tests
 * start an arena for one skill, replace random or trigger-driven values with fixed ones, and
 * compare results as ratios to a plain value or to the configured one. The system tests build a
 * second system or call its update by hand to control each step. Combat, the raid stub and the
 * storage are shared between tests.
 */
import { afterEach, describe, expect, it, vi } from 'vitest';
import { meteor } from '#bundles/excel/skills/meteor';
import { Combat } from '#game/battle/Combat';
import { CCardModel } from '#game/battle/cards/CCardModel';
import { Debuff } from '#game/rules/debuffs/Debuff';
import { EmStateType } from '#game/rules/debuffs/EmStateType';
import type { CBulletCtrl } from '#game/skills/CBulletCtrl';
import { copyDebuff } from '#game/skills/CSkillCtrl';
import { CSkillSystem } from '#game/skills/CSkillSystem';
import { EmBulletType, EmSkillGroup } from '#game/skills/SkillConst';
import { Core } from '#main/core/Core';
import { MathUtils } from '#main/core/util/MathUtils';
import { ExcelMSkillStrengthen } from '#main/tables/skills/ExcelMSkillStrengthen';
import { DebuffParam } from '#main/tables/triggers/DebuffParam';
import { startFight } from '#tests/battle/fight';
import { startArena } from '#tests/battle/skills/arena';
import { stubRaid } from '#tests/battle/stubRaid';

const { ArcaneMissiles, FireBall, LightningChain, LightningStroke, Meteor } = EmSkillGroup;

function giveTeamBuff(id: number, ...values: number[]): void {
  // Values are numbered from 1. After giving buff 1022 the values 45 and 7, index 1 returns 45,
  // index 2 returns 7, and a further index or another buff returns 0.
  const getBuffType = (buffId: number, index = 1) => (buffId === id ? (values[index - 1] ?? 0) : 0);
  stubRaid({ getBuffType });
}

// The raid stub is global, so without the reset a team buff given in one test would still apply in
// the next.
afterEach(() => {
  vi.restoreAllMocks();
  stubRaid();
});

describe("a skill's numbers", () => {
  // From level 25 on, the meteor's cooldown is a tenth shorter.
  it.each([
    { level: 25, haste: 250, share: 1 / 1.25 - 0.1, recorded: 1 / 1.25 - 0.1 },
    { level: 0, haste: 5000, share: 0.3, recorded: 1 / 6 },
  ])(
    'haste $haste at level $level leaves $share of the cooldown',
    async ({ level, haste, share, recorded }) => {
      const { model } = (await startArena(Meteor, { level })).skill;
      // Haste reaches the model as a negative cooldown change, hence the minus sign.
      vi.spyOn(Combat.triggerSystem, 'getSkillCD').mockReturnValue(-haste);
      expect(model.maxCD).toBeCloseTo(meteor.cooldown * share);
      expect(Combat.model.combatData.sData.s[Meteor].c).toBeCloseTo(meteor.cooldown * recorded);
      // A set value replaces the whole computation, floor included, so the result is exactly 0.5.
      model.gmCD = 0.5;
      expect(model.maxCD).toBe(0.5);
    },
  );

  it('scales the radius before adding the level bonus, and uses up a temporary addition', async () => {
    const { model } = (await startArena(Meteor, { level: 20 })).skill;
    const { radius = 0 } = meteor;
    // The addition of 500 thousandths scales the radius first and the level then adds a tenth of
    // the base: 1.5 + 0.1 = 1.6. Adding the bonus before scaling would give 1.65. The second call
    // gets 1.1 because the first one has used up the addition.
    model.temporaryRadiusAddition = 500;
    expect(model.getDamageRangeRadius(EmBulletType.Meteor)).toBeCloseTo(1.6 * radius);
    expect(model.getDamageRangeRadius(EmBulletType.Meteor)).toBeCloseTo(1.1 * radius);
    expect(model.getMoveSpeed()).toBe(2 * model.skillUnlockData.speed);
  });

  it('computes a hit from additions, resistance, the critical factor and the spread', async () => {
    const { skill, monsters } = await startArena(ArcaneMissiles, { level: 0, monsters: [{ y: 5000 }] });
    const [enemy] = monsters;
    const { model } = skill;
    // A bare object with the type and the card is enough for the calculation, so no projectile has
    // to be launched.
    const bullet = { bulletType: EmBulletType.ArcaneMissiles, model: { card: 0 } } as CBulletCtrl;
    const spread = vi.spyOn(MathUtils, 'makeRandomByRange').mockReturnValue(0);
    // With no addition, no critical hit and a spread of 0, a hit equals the attack. The later hits
    // are divided by this value, so they read as plain factors.
    const plain = model.calcSkillDamage(bullet, enemy, 0, false, 1500);
    const hit = (addition = 0, crit = false) =>
      model.calcSkillDamage(bullet, enemy, addition, crit, 1500) / plain;
    expect(plain).toBeCloseTo(Combat.model.attack);

    model.temporaryDamageAddition = 500;
    // Additions are summed before the critical factor applies: (1 + 0.5 + 0.5) * 1.5 = 3.
    // Multiplying them one by one would give 3.375.
    expect(hit(500, true)).toBeCloseTo(3);
    expect(Combat.model.combatData.sData.s[ArcaneMissiles].d).toBeCloseTo(2 * plain, 1);
    // Returning the width itself puts the spread at its upper end, a tenth above the middle. The
    // result of 1.1 also shows that the temporary addition was spent on the hit before.
    spread.mockImplementationOnce((_, width) => width);
    expect(hit()).toBeCloseTo(1.1);
    // A resistance of -900 thousandths would leave only 0.1 of the damage. The expected 0.2 is the
    // floor, which immunity alone gets below.
    vi.spyOn(enemy, 'getResistance').mockReturnValue(-900);
    expect(hit()).toBeCloseTo(0.2);
    vi.spyOn(enemy, 'immuneInjury').mockReturnValue(true);
    expect(hit()).toBe(0);
  });

  it('refuses copies of a card beyond its limit, and records cards and combinations', async () => {
    const { model } = (await startArena(FireBall)).skill;
    // Card 217 is accepted three times and card 106 once. Refused copies must not be counted, so
    // both counters stand at 3 + 1 = 4 after six attempts.
    const accepted = [217, 217, 217, 217, 106, 106].map((id) => model.addCard(new CCardModel(id)));
    expect(accepted).toEqual([true, true, true, false, true, false]);
    const { skillStat, skillDamage, sData } = Combat.model.combatData;
    expect(skillStat[FireBall].upNum).toBe(4);
    expect(skillDamage.get(FireBall)?.cardCount).toBe(4);
    expect(sData.skill_achievement).toEqual({ 106: '106' });
  });

  it.each([
    { level: 15, copies: 1 },
    { level: 20, copies: 2 },
  ])('Thunderstorm counts $copies times for both its skills at level $level', async ({ level, copies }) => {
    await startArena(LightningChain, { level, cards: [LightningStroke, 298, 298] });
    // Arcane missiles are the skill a fight starts with, so they are left out. Both remaining
    // skills must report the same copies: of the two offered, level 15 keeps one and level 20
    // keeps both.
    for (const { model } of Combat.skillSystem.getAllSkills().filter(({ id }) => id !== ArcaneMissiles))
      expect(model.getCardIds()).toEqual(Array(copies).fill(298));
  });
});

describe('casting', () => {
  it('casts the extra casts of a cycle before one cooldown', async () => {
    const { fight, batches } = await startArena(ArcaneMissiles, {
      cards: [202, 202],
      monsters: [{ y: 600 }],
    });
    // Each copy of card 202 adds one cast, so a single cycle sends 1 + 2 = 3 batches, well before
    // a cooldown could bring another.
    fight.run(0.8);
    expect(batches).toHaveLength(3);
    expect(Combat.model.combatData.sData.s[ArcaneMissiles]).toMatchObject({ t: 1, w: 2 });
  });

  it('never re-releases the first cast, and follows a later one with each re-release won', async () => {
    const { fight, batches } = await startArena(Meteor, { monsters: [{ y: 300 }] });
    vi.spyOn(Combat.triggerSystem, 'extraReleaseOnce').mockReturnValue(2);
    // Stopping one second before the cooldown ends shows that the first cast stays alone although
    // two re-releases are on offer. The next two seconds bring the second cast and its two
    // re-releases: 1 + 1 + 2 = 4.
    fight.run(meteor.cooldown - 1);
    expect(batches).toHaveLength(1);
    fight.run(2);
    expect(batches).toHaveLength(4);
    expect(Combat.model.combatData.sData.s[Meteor].t).toBe(2);
  });

  it('counts one cast when its nodes arrive after the cooldown has begun', async () => {
    const { fight, batches } = await startArena(Meteor, { pool: 'late', monsters: [{ y: 300 }] });
    fight.run(2);
    expect(batches).toHaveLength(1);
    expect(Combat.model.combatData.sData.s[Meteor].t).toBe(1);
  });

  it('knows a first hit only while one enemy has been hit in the cycle', async () => {
    const { skill, monsters } = await startArena(FireBall, { monsters: [{}, {}] });
    const [first, second] = monsters;
    skill.addHitEnemy(EmBulletType.FireBall, first);
    // A hit by the secondary flames does not count towards the enemies hit in the cycle, so the
    // first enemy still passes as the only one. The same enemy hit by the fire ball itself does
    // count.
    skill.addHitEnemy(EmBulletType.LittleFlames, second);
    expect(skill.isFirstHit(first.uniqueId)).toBe(true);
    skill.addHitEnemy(EmBulletType.FireBall, second);
    expect(skill.isFirstHit(first.uniqueId)).toBe(false);
  });

  it('turns the unstoppable freeze into a freeze that ignores immunity, every time', async () => {
    const { skill, monsters } = await startArena(FireBall, { monsters: [{ y: 5000 }] });
    const added = vi.spyOn(Combat.debuffSystem, 'addDebuff');
    const param = copyDebuff(new DebuffParam(), { id: Debuff.sureFreeze, time: 1 });
    // The same parameter object is used twice on purpose. If the conversion wrote the plain freeze
    // into it, the second pass would no longer know that immunity has to be ignored.
    for (let i = 0; i < 2; i++)
      skill.createOneDebuff(param, EmBulletType.FireBall, { x: 0, y: 0 }, monsters[0]);
    const freeze = [Debuff.freeze, true];
    expect(added.mock.calls.map(([type, debuff]) => [type, debuff.ignore])).toEqual([freeze, freeze]);
  });

  it("slows on every hit with the team's buff, and leaves the card's row alone", async () => {
    const { fight, monsters } = await startArena(ArcaneMissiles, { monsters: [{ y: 0 }] });
    // The table row is shared by whatever reads it, so a buff written into it would outlast this
    // fight. Comparing its text before and after reveals a change at any depth.
    const row = () => JSON.stringify(ExcelMSkillStrengthen.Inst.getDataById(158)?.debuffs);
    const before = row();
    giveTeamBuff(1022, 45, 7);
    fight.until(() => monsters[0].hasDebuff(EmStateType.ReduceSpeed), 3);
    const slow = monsters[0].getDebuff(EmStateType.ReduceSpeed)!;
    // The buff's first value is a percentage, 45 becoming 0.45, and its second is the duration in
    // seconds.
    expect(slow.value).toBeCloseTo(0.45);
    expect(slow.duration).toBeGreaterThan(6.5);
    expect(row()).toBe(before);
  });
});

describe('the skill system', () => {
  const activeIds = (system: CSkillSystem) => system.getAllSkills().map(({ id }) => id);

  /** Starts another side's system in the running battle. */
  function startSide(other: boolean): CSkillSystem {
    // The new system does not replace the one in Combat. It holds its starting skills as soon as
    // both setters have run, so spies and stored values have to be in place before this helper is
    // called.
    const system = new CSkillSystem(other);
    system.setCombatSystem(Combat.combatSystem);
    system.setPlayerCtrl(Combat.player);
    return system;
  }

  it('starts with the replacing skills instead of arcane missiles, then the initial ones', async () => {
    await startFight({ waves: false });
    expect(activeIds(Combat.skillSystem)).toEqual([ArcaneMissiles]);
    vi.spyOn(Combat.triggerSystem, 'getReplaceSkills').mockReturnValue([FireBall]);
    vi.spyOn(Combat.triggerSystem, 'getInitialSkills').mockReturnValue([Meteor]);
    expect(activeIds(startSide(false))).toEqual([FireBall, Meteor]);
  });

  it.each([
    { skills: '105,101,146,105', cards: '202,202,217', hand: { 101: [202, 202], 105: [217], 146: [] } },
    { skills: '', cards: '', hand: { 101: [] } },
    { skills: 'x,999,105', cards: '999,,217', hand: { 101: [], 105: [217] } },
  ])('resumes with the skills "$skills" and the cards "$cards", on the own side only', async (stored) => {
    await startFight({ waves: false });
    vi.spyOn(Combat.model, 'reopen', 'get').mockReturnValue(true);
    Core.storage.set('CombatSkills', stored.skills);
    Core.storage.set('CombatCards', stored.cards);
    expect(Object.fromEntries(startSide(false).getAllUseSkillAndCard())).toEqual(stored.hand);
    // The same stored values are still present, so this shows that the other side does not read
    // them.
    expect(Object.fromEntries(startSide(true).getAllUseSkillAndCard())).toEqual({ 101: [] });
  });

  it('keeps a helper skill idle and without cards until the player takes it', async () => {
    const { fight, launched } = await startArena(ArcaneMissiles, { monsters: [{ y: 300 }] });
    const helper = Combat.skillSystem.getSkillOrHelper(Meteor)!;
    Combat.skillSystem.addCard(new CCardModel(258));
    fight.run(1);
    expect(launched(EmBulletType.Meteor)).toEqual([]);
    expect(helper.model.cardCount).toBe(0);
    // Taking the skill activates the existing helper object instead of making a second one, so
    // references to it stay valid.
    expect(Combat.skillSystem.createSkill(Meteor)).toBe(helper);
    fight.run(0.2);
    expect(launched(EmBulletType.Meteor)).toHaveLength(1);
  });

  it('updates every special skill although one removes itself', async () => {
    await startFight({ waves: false });
    const system = Combat.skillSystem;
    const updated: number[] = [];
    for (const type of [1, 2, 3]) {
      const special = {
        type,
        node: undefined,
        doDestroy() {},
        doUpdate() {
          updated.push(type);
          // Type 1 leaves the list while the list is being updated. If the loop ran over the
          // shrinking list by index, type 2 would move into the freed place and be skipped, and
          // the first pass would record only 1 and 3.
          if (type === 1) system.removeSpecialSkill(special);
        },
      };
      system.addSpecialSkill(special);
    }
    system.doUpdate(0);
    system.doUpdate(0);
    expect(updated).toEqual([1, 2, 3, 2, 3]);
  });

  it('shows one batch per update, and resumes the projectiles where the time ran out', async () => {
    const { fight, skill, monsters } = await startArena(ArcaneMissiles, { monsters: [{ y: 600 }] });
    const system = Combat.skillSystem;
    fight.until(() => system.bullets.length);
    // Without its own skill the system launches nothing by itself. Once the last projectile has
    // gone, the list will hold only the three queued below.
    system.forgetSkill(ArcaneMissiles);
    fight.until(() => !system.bullets.length);
    skill.castSkillByTrigger(EmBulletType.ShadowBolt, 2);
    skill.castSkillByDebuff({ x: 0, y: 0 }, monsters[0], EmBulletType.AdditionalArcaneMissiles);
    // The trigger's batch of two appears in this update and the debuff's single projectile in the
    // next, so the list indexes are 0, 1 and 2.
    system.doUpdate(0);
    expect(system.bullets).toHaveLength(2);
    system.doUpdate(0);

    let now = 0;
    vi.spyOn(performance, 'now').mockImplementation(() => now);
    const updates: number[][] = [];
    system.bullets.forEach((bullet, i) => {
      vi.spyOn(bullet, 'doUpdate').mockImplementation(() => {
        updates.at(-1)!.push(i);
        // Each projectile pretends to take 11 milliseconds. The update goes on after 11 but stops
        // after 22, so the first pass handles 0 and 1. The second resumes at 2 and ends with the
        // list, and the third starts again at 0.
        now += 11;
      });
    });
    for (let i = 0; i < 3; i++) {
      updates.push([]);
      system.doUpdate(0);
    }
    expect(updates).toEqual([[0, 1], [2], [0, 1]]);
  });
});
