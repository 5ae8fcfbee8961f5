/*
 * Checks the debuff system as a whole: what it lets in, how modifiers change a debuff, and how
 * debuffs and their nodes come and go. The tests apply debuffs to dummies, run the fight or single
 * updates of the system, and compare the list of live debuffs with the nodes on the battlefield.
 * Some open the stage with a late pool, where nodes arrive after they were asked for.
 */
import { describe, expect, it, vi } from 'vitest';
import skillDebuffTable from '#bundles/excel/tables/skills/SkillDebuff';
import { Combat } from '#game/battle/Combat';
import { FloatingDigitalSystem } from '#game/battle/effects/FloatingDigitalSystem';
import { CDebuffFactory } from '#game/rules/debuffs/CDebuffFactory';
import { debuffStage, liveDebuffs, shown } from '#tests/battle/debuffs/stage';

describe('adding a debuff', () => {
  it('has a behaviour for each debuff of the table, and for no other', () => {
    const described = skillDebuffTable.rows.map(({ _id }) => _id);
    // Both lists are sorted in the same default way, so a missing and a surplus behaviour both
    // show up, whatever the order of the table.
    expect([...CDebuffFactory.debuffClasses.keys()].sort()).toEqual(described.sort());
  });

  it('drops what has no behaviour or is refused by its target', async () => {
    const { apply, dummy } = await debuffStage();
    const [plain, grave, invincible, shielded, dead] = Array.from({ length: 5 }, () => dummy());
    const immune = dummy({ affixes: [{ id: 2006, debuff: 404 }] });
    grave.model.isGravestone = true;
    invincible.model.invincible = true;
    shielded.addShield(2);
    dead.beingHit(1e9, false);
    // biome-ignore format: one target a line
    const cases = [
      [plain, 320, false], [plain, 307, false], [plain, 411, false],
      [grave, 301, false], [grave, 317, false], [grave, 332, true], [grave, 401, true],
      [invincible, 414, false], [invincible, 301, false, true],
      [shielded, 405, false], [shielded, 401, true],
      [immune, 404, false], [immune, 404, true, true],
      [dead, 401, false], [dead, 413, true], [dead, 301, true],
    ] as const;
    // The fourth entry, ignore, is false when left out. It gets 404 past an immunity, but doesn't
    // get 301 onto an invincible enemy. A dead target refuses the burn 401, yet 413 and 301 still
    // start on it.
    for (const [i, [on, id, isAdded, ignore = false]] of cases.entries()) {
      Combat.debuffSystem.removeAllDebuffs();
      apply(id, { on, model: { ignore } });
      expect(liveDebuffs(), `case ${i}`).toEqual(isAdded ? [id] : []);
    }
  });

  it("applies the skill's and the target's modifiers only when asked to", async () => {
    const { apply, dummy, skill } = await debuffStage();
    // The addition is in thousandths: 500 gives a rangeRate of 1 + 0.5 = 1.5. The affix on the
    // target takes half of the 4 seconds. The 301 at the end keeps a rate of 1 although modifiers
    // are on.
    vi.spyOn(skill.model, 'getCardDebuffRangeAddition').mockReturnValue(500);
    const on = dummy({ affixes: [{ id: 1002, debuff: 407, value: -0.5 }] });
    const values = { on, range: 100, time: 4, tractionForce: 20 };
    expect(apply(407, { ...values, modified: true })).toMatchObject({
      rangeRate: 1.5,
      time: 2,
      tractionForce: 256,
    });
    expect(apply(407, values)).toMatchObject({ rangeRate: 1, time: 4, tractionForce: 20 });
    expect(apply(301, { modified: true }).rangeRate).toBe(1);
  });
});

describe('the life of debuffs', () => {
  it.each(['atOnce', 'late'] as const)(
    'runs all of them twice and leaves nothing (pool %s)',
    async (pool) => {
      const { fight, apply, dummy } = await debuffStage({ pool });
      const errors = vi.spyOn(console, 'error');
      const nodes = () => [1, 2].flatMap((layer) => Combat.areaCtrl.debuffLayer(layer).children).length;
      const before = nodes();
      // The second round meets whatever the first left behind, such as used nodes. It has to end
      // with the same number of hits.
      const hitCounts = [0, 1].map(() => {
        const on = dummy({ hp: 1e8 });
        for (const id of CDebuffFactory.debuffClasses.keys())
          apply(id, { on, range: 100, time: 0.8, interval: 0.5, count: 3, damagePercentage: 5 });
        fight.run(2);
        const { length } = on.hits;
        // The enemy outlives the first 2 seconds thanks to its 1e8 HP and is killed here, so
        // debuffs that wait for a death get their turn too. Four more seconds let the last ones
        // run out.
        on.beingHit(1e10, false);
        fight.run(4);
        expect(liveDebuffs()).toEqual([]);
        expect(nodes()).toBe(before);
        return length;
      });
      // Two equal counts would also pass if nothing had hit at all, so the first must be well
      // above zero.
      expect(hitCounts[0]).toBeGreaterThan(20);
      expect(hitCounts[1]).toBe(hitCounts[0]);
      expect(errors).not.toHaveBeenCalled();
    },
  );

  it('skips no debuff when another leaves the list, and updates one added during the pass', async () => {
    const { apply, dummy } = await debuffStage();
    const on = dummy();
    const pass = () => Combat.debuffSystem.doUpdate(0.01);
    for (let i = 0; i < 3; i++) apply(406, { on, time: 1 });
    // The 403 stands behind three debuffs that leave the list in the pass after the death. If the
    // pass lost its place there, the 403 would be skipped and no 302 would follow.
    apply(403, { on, range: 100 });
    pass();
    pass();
    on.beingHit(1e9, false);
    pass();
    expect(liveDebuffs()).toEqual([403, 302]);
    // A view exists once the 302 has been updated, so it was reached in the very pass that added
    // it.
    expect(Combat.debuffSystem.debuffs[1].view).toBeDefined();
  });

  it('draws equal debuffs on one enemy once, and the next one takes over', async () => {
    const { fight, apply, dummy } = await debuffStage();
    const on = dummy({ hp: 1e8 });
    for (const time of [0.5, 1, 2]) apply(401, { on, time });
    // The checks fall at 0.3, 0.8, 1.5 and 2.5 seconds, when three, two, one and none of the burns
    // are live. One flame must be drawn as long as any is left.
    const drawn = [0.3, 0.5, 0.7, 1].map((seconds) => {
      fight.run(seconds);
      return shown('Burning').length;
    });
    expect(drawn).toEqual([1, 1, 1, 0]);
  });

  it('never shows a node that arrives after the end', async () => {
    const { fight, apply, dummy } = await debuffStage({ pool: 'late' });
    const on = dummy();
    apply(401, { on, time: 5 });
    apply(406, { on, time: 5 });
    // One frame is enough to ask for the nodes but not to get them. The debuffs are then gone when
    // the nodes arrive.
    fight.frames(1);
    Combat.debuffSystem.removeAllDebuffs();
    fight.run(0.5);
    expect([...shown('Burning'), ...shown('Slowed')]).toEqual([]);
    expect(on.hits).toEqual([]);
  });

  it('still hits while the effects are switched off, and keeps fields visible', async () => {
    const { fight, apply, dummy } = await debuffStage();
    const on = dummy();
    vi.spyOn(FloatingDigitalSystem.Inst, 'showWord', 'get').mockReturnValue(false);
    apply(301, { on, range: 100 });
    apply(306, { on, range: 100, time: 1, interval: 1 });
    fight.run(0.3);
    // This also takes the recorder off the dummy, so it has to come after the run. The hits array
    // keeps what was recorded until then.
    vi.restoreAllMocks();
    expect(on.hits).toHaveLength(2);
    expect(shown('ArcaneExplosion')[0].children.some(({ active }) => active)).toBe(false);
    expect(shown('ElectromagneticField')[0].children[0].active).toBe(true);
  });
});
