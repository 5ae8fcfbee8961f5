/*
 * These tests cover the pause screen and the two views of damage statistics: the ranked list
 * opened from the pause, and the live table that runs with the battle. `deal` writes totals
 * straight into the combat data, so the expected figures follow from the numbers in a test and not
 * from real hits. The views are read back through `rows`, `column` and `shares`, which look up the
 * layout anew at each call and therefore see the current state.
 */
import { describe, expect, it } from 'vitest';
import { input } from '#engine/input';
import { ProgressBar } from '#engine/widgets/ProgressBar';
import { Combat } from '#game/battle/Combat';
import { CombatState } from '#game/battle/CombatConst';
import { skillName } from '#game/battle_ui/skills/skillName';
import { damageEntries } from '#game/battle_ui/statistics/damageEntries';
import { UIID } from '#main/ui/UIID';
import { startFight } from '#tests/battle/fight';
import { press } from '#tests/battle/screens/controls';
import { find, isOpen, tap, textOf } from '#tests/engine/headless';

async function quietFight() {
  const fight = await startFight({ level: 4, waves: false });
  fight.run(1.2);
  return fight;
}

/**
 * Each entry replaces the total under its id instead of adding to it. New ids are stored in the
 * order given, which decides ties in the ranking.
 */
function deal(...totals: [skillId: number, total: number, cardCount?: number][]): void {
  const { skillDamage } = Combat.model.combatData;
  for (const [id, total, cardCount = 0] of totals) skillDamage.set(id, { total, cardCount });
}

/** The id under which the wall's explosives count their damage. */
const BLAST_CHARGE = 1302;

/**
 * Inactive rows are skipped, as the layout may hold more rows than it shows.
 */
const rows = () => find('SkillDamageLayOut').children.filter((row) => row.active);
const column = (name: string) => rows().map((row) => textOf(find(name, row)));
const shares = () => rows().map((row) => row.getComponentInChildren(ProgressBar)!.progress);

describe('pausing', () => {
  it('stops the battle behind the mask, shows the rewards so far, and continues', async () => {
    const fight = await quietFight();
    Combat.model.combatData.pipeCount = 10;
    press(fight, 'BtnPause');
    expect([Combat.combatSystem.state, find('CombatMask').active]).toEqual([CombatState.Pause, true]);
    expect(find('PropsLayout/view/content').children).toHaveLength(Combat.model.getAllReward().length);
    press(fight, 'BtnContinue');
    expect([Combat.combatSystem.state, find('CombatMask').active]).toEqual([CombatState.InBattle, false]);
  });

  it("shows the level's monsters behind the chest, each with its card", async () => {
    const fight = await quietFight();
    press(fight, 'BtnReward');
    const icons = find('MonsterLayout').children;
    expect(icons).toHaveLength(Combat.model.getMonsters().length);
    press(fight, icons[0]);
    const card = fight.screen(UIID.EnemyInfoDialog)!;
    expect(textOf(find('Content', card))).not.toBe('');
    press(fight, find('BtnClose', card));
    press(fight, 'closeBtn');
    expect(Combat.combatSystem.state).toBe(CombatState.InBattle);
  });

  it('lasts until the player continues, although the list of a skill held meanwhile closes', async () => {
    const fight = await startFight({ level: 4, waves: false, cards: [102] });
    fight.run(1.2);
    const { x, y } = find('CombatUIRight/SkillList/Skill01').worldPosition;
    // A plain `tap` is used because `press` would let time pass: the finger has to go down on the
    // skill before the pause has settled.
    tap('BtnPause');
    // A second touch id, held for half a second, opens the skill's list over the pause.
    input.touchStart(2, x, y);
    fight.run(0.5);
    input.touchEnd(2, x, y);
    fight.run(0.5);
    press(fight, 'CombatSkillList/bg/BtnClose');
    // Closing the list must not resume a battle that the player paused separately.
    expect([isOpen('CombatSkillList'), Combat.combatSystem.state]).toEqual([false, CombatState.Pause]);
    press(fight, 'BtnContinue');
    expect(Combat.combatSystem.state).toBe(CombatState.InBattle);
  });
});

describe('the damage statistics', () => {
  it('rank the five largest totals, ties in order of entry', async () => {
    const fight = await quietFight();
    // Six entries compete for five rows. The card counts identify them: 141 stands before 105 at
    // 300, and of the two at 50 the later one, 121, drops out.
    deal([101, 100, 1], [141, 300, 2], [105, 300, 3], [110, 50, 4], [115, 200, 5], [121, 50, 6]);
    press(fight, 'BtnPause');
    press(fight, find('BtnDamage', fight.screen(UIID.CombatPauseDialog)));
    expect(column('DamageNum')).toEqual(['300', '300', '200', '100', '50']);
    expect(column('SkillIcon/skilllevel')).toEqual(['2', '3', '5', '1', '4']);
    press(fight, 'BtnClose');
    expect(fight.screen(UIID.CombatPauseDialog)).toBeDefined();
  });

  it('count cards for spells only, since a device of the wall takes none', async () => {
    const fight = await quietFight();
    deal([101, 10], [BLAST_CHARGE, 5]);
    press(fight, 'BtnPause');
    press(fight, find('BtnDamage', fight.screen(UIID.CombatPauseDialog)));
    // A spell without cards shows 0, while the wall's device shows no number at all and hides its
    // badge.
    expect(column('SkillIcon/skilllevel')).toEqual(['0', '']);
    expect(rows().map((row) => find('CountBadge', row).active)).toEqual([true, false]);
  });

  it.each(['phantom', 'morv'] as const)(
    'count the seconds fought when the time of a %s battle is up',
    async (mode) => {
      await startFight({ mode, level: 50, waves: false });
      const { model } = Combat;
      const length = model.battleDuration;
      // The whole duration has passed, so damage of 100 times the length must come out as 100 per
      // second.
      model.updateBattleDuration(length);
      deal([101, 100 * length]);
      expect(damageEntries(model).find(({ skillId }) => skillId === 101)!.perSecond).toBe(100);
    },
  );

  it('count the whole damage of a hit, although less health was left', async () => {
    const fight = await startFight({ level: 4, waves: false });
    fight.spawn({ hp: 5 });
    const { skillDamage } = Combat.model.combatData;
    // Waits for the first hit to be counted. The enemy has 5 health, so a total cut down to the
    // health left could not exceed 5.
    fight.until(() => skillDamage.get(101)!.total);
    expect(skillDamage.get(101)!.total).toBeGreaterThan(5);
  });

  it('start the live table at zero, and follow new skills by id while the battle runs', async () => {
    const fight = await quietFight();
    press(fight, 'BtnLayout/BtnDamage');
    // A single row at zero: its share must be 0 as well, although there is no damage yet to divide
    // by.
    expect([column('DamageNum'), column('PerNum'), shares()]).toEqual([['0'], ['0'], [0]]);
    const lent = 115;
    deal([110, 1_234_567.6], [105, 5], [lent, 0]);
    fight.run(1);
    // The rows are 101, 105 and 110, sorted by id though 110 was entered first. The total is
    // rounded up from .6, and 115 gets no row while its total is zero.
    expect(column('DamageNum')).toEqual(['0', '5', '1234568']);
    expect(Combat.combatSystem.state).toBe(CombatState.InBattle);
  });

  it('name the five lowest ids in the live table, with their shares of all damage', async () => {
    const fight = await quietFight();
    deal([141, 300], [101, 100], [105, 300], [110, 50], [115, 200], [121, 50]);
    press(fight, 'BtnLayout/BtnDamage');
    expect(column('skillName')).toEqual([101, 105, 110, 115, 121].map(skillName));
    // All damage adds up to 1000, so 100 is a share of 0.1. The 300 of 141 counts in that sum
    // although it has no row, which is why the shares shown reach 0.7.
    expect(shares()).toEqual([0.1, 0.3, 0.05, 0.2, 0.05]);
  });
});
