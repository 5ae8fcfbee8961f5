/*
 * Checks the defensive wall from its picture down to its health, and a few rules of the hero's
 * model. Each test starts a fresh fight and finds the wall's nodes through Combat, so the helpers
 * are functions and not stored nodes. Damage goes in by one of three ways: setHP on the view tests
 * the display alone, strike sends the event of an enemy's blow, and beAttacked calls the
 * controller directly. Events are counted with listeners that have to be in place before the
 * action that fires them.
 */
import { describe, expect, it, vi } from 'vitest';
import { Collider } from '#engine/contact/Collider';
import { Label } from '#engine/widgets/Label';
import { ProgressBar } from '#engine/widgets/ProgressBar';
import { VectorDrawing } from '#engine/widgets/VectorDrawing';
import { Combat } from '#game/battle/Combat';
import { CPlayerModel } from '#game/battle/hero/CPlayerModel';
import { DefensiveWallView } from '#game/battle/wall/DefensiveWallView';
import { WallImmunity } from '#game/rules/triggers/TriggerSystem';
import { OriginalSkillIds } from '#game/skills/SkillConst';
import { Core } from '#main/core/Core';
import { enterCity } from '#tests/battle/fight';
import { strike, wallFight } from '#tests/battle/wall/wallFight';
import { textOf } from '#tests/engine/headless';
import { hasBegun, requestBattle } from '#tools/battle/staging';

const area = () => Combat.areaCtrl.rootNode;
const wall = () => area().getChildByName('DefensiveWall')!;
/**
 * Relies on one active child whose name starts with Wall, and throws if there is none.
 */
const shownImage = () => wall().children.find(({ name, active }) => active && name.startsWith('Wall'))!.name;
const shapesLeft = () =>
  wall()
    .getComponents(Collider)
    .filter(({ enabled }) => enabled).length;

/**
 * Works out the blow from the present health, so calls can follow one another downwards. With a
 * maximum of 1000, going from full to 55% strikes for 450, and from there to 45% for 100.
 */
function strikeDownTo(percent: number): void {
  const { defensiveWallRemainingHP, defensiveWallMaxHP } = Combat.model;
  strike(defensiveWallRemainingHP - (defensiveWallMaxHP * percent) / 100);
}

function count(event: 'GameFailed' | 'DamagedCityWalls' | 'OnEnemyWalkIntoWall') {
  const listener = vi.fn();
  Core.message.on(event, listener, {});
  return listener;
}

describe('the wall', () => {
  // The image follows the last percentage alone, while the shapes depend on the way there. Going
  // from 55 to 45 drops one shape, but jumping from 75 to 45 drops none, and healing back to 90
  // restores the image without bringing the shape back.
  it.each([
    { percents: [75], image: 'Wall01', shapes: 4 },
    { percents: [55], image: 'Wall02', shapes: 4 },
    { percents: [55, 45], image: 'Wall03', shapes: 3 },
    { percents: [75, 45], image: 'Wall03', shapes: 4 },
    { percents: [55, 45, 15, 1], image: 'Wall05', shapes: 1 },
    { percents: [55, 45, 90], image: 'Wall01', shapes: 3 },
  ])('shows $image with $shapes shapes after $percents %', async ({ percents, image, shapes }) => {
    await wallFight();
    const crumbled = count('DamagedCityWalls');
    // With a maximum of 100, the health passed in is the percentage itself.
    for (const percent of percents) wall().getComponent(DefensiveWallView)!.setHP(percent, 100, 0);
    expect([shownImage(), shapesLeft()]).toEqual([image, shapes]);
    expect(crumbled).toHaveBeenCalledTimes(4 - shapes);
  });

  it('stops a monster at each line that it crumbles back to', async () => {
    const fight = await wallFight();
    // The attack is tiny so that the monster's own blows hardly shift the percentages that the
    // test sets.
    const monster = fight.spawn({ y: -400, attack: 0.001 });
    const stops = [55, 45, 15, 1.5].map((percent) => {
      // The first three seconds bring the monster up to the present line, the next three let it
      // walk on to where the wall has crumbled back.
      fight.run(3);
      strikeDownTo(percent);
      fight.run(3);
      return monster.getPosition().y;
    });
    for (const [i, line] of [-465, -489, -513, -537].entries()) {
      expect(stops[i]).toBeLessThanOrEqual(line);
      // The lines are 24 apart and a stop may lie less than 12 beyond its line, so it cannot pass
      // for the next one. A stop at -470 fits the first line, one at -480 fits none.
      expect(stops[i]).toBeGreaterThan(line - 12);
    }
  });

  // A shield is rounded up before it is shown, so 0.2 reads as 1 and its bar ends at 801 / 1000.
  // When health and shield exceed the maximum, their sum becomes the full width: 900 of 1200 fills
  // 0.75, and the shield reaches 1.
  it.each([
    { hp: 800, shield: 0, text: '800', bars: [0.8, 0] },
    { hp: 800, shield: 0.2, text: '800(1)', bars: [0.8, 0.801] },
    { hp: 900, shield: 300, text: '900(300)', bars: [0.75, 1] },
  ])('reads $text', async ({ hp, shield, text, bars }) => {
    await wallFight();
    wall().getComponent(DefensiveWallView)!.setHP(hp, 1000, shield);
    const progressOf = (path: string) => area().getChildByPath(path)!.getComponent(ProgressBar)!.progress;
    expect(area().getChildByPath('ProgressBar/Label')!.getComponent(Label)!.string).toBe(text);
    expect([progressOf('ProgressBar'), progressOf('ProgressBar/Shield')]).toEqual(bars);
  });

  // A blocked blow costs no health but still counts as an attack, a dodged one does neither. The
  // event of the blow is sent once in all three cases.
  it.each([
    { immunity: WallImmunity.None, lost: 10, counted: 1 },
    { immunity: WallImmunity.Blocked, lost: 0, counted: 1 },
    { immunity: WallImmunity.Dodged, lost: 0, counted: 0 },
  ])('loses $lost and counts $counted under immunity $immunity', async ({ immunity, lost, counted }) => {
    await wallFight();
    const { model, triggerSystem } = Combat;
    vi.spyOn(triggerSystem, 'defensiveWallInjuryImmunity').mockReturnValue(immunity);
    const struck = count('OnEnemyWalkIntoWall');
    strike(10);
    expect(model.defensiveWallMaxHP - model.defensiveWallRemainingHP).toBe(lost);
    expect(model.defensiveWallNumberOfAttacks).toBe(counted);
    expect(struck).toHaveBeenCalledOnce();
  });

  it('shows its health over the spells that fly across it', async () => {
    await wallFight();
    const [spells, health] = ['SkillRoot', 'ProgressBar'].map(
      (name) => area().getChildByName(name)!.siblingIndex,
    );
    expect(health).toBeGreaterThan(spells);
  });

  it('shows no health before the bonuses of its level are in it', async () => {
    const fight = await enterCity({ player: 'advanced', pool: 'late' });
    // Gathers each distinct text that the bar shows while the battle loads. A maximum shown
    // without its bonuses would leave a second entry in the set.
    const figures = new Set<string>();
    requestBattle('campaign', 3);
    await fight.eventually(() => {
      // The area may not exist yet while the city gives way to the battle, hence the check before
      // it is searched.
      const bar = Combat.areaCtrl && area().getChildByName('ProgressBar');
      if (bar?.isLive) figures.add(textOf(bar));
      return hasBegun();
    });
    expect([...figures]).toEqual([String(Math.round(Combat.model.defensiveWallMaxHP))]);
  });

  it('reports its fall once', async () => {
    await wallFight();
    const failed = count('GameFailed');
    const { ctrl } = wall().getComponent(DefensiveWallView)!;
    // The first blow empties the wall. The other two hit a wall that has already fallen and must
    // not report it again.
    for (let i = 0; i < 3; i++) ctrl.beAttacked(1e9, null, true);
    expect(failed).toHaveBeenCalledOnce();
  });
});

describe('the hero', () => {
  it.each([
    { add: (model: CPlayerModel) => model.addSkillAttackAdd(1304, 7), skills: [115] },
    { add: (model: CPlayerModel) => model.addSkillAttackAddSeries(5, 7), skills: [149, 157] },
    { add: (model: CPlayerModel) => model.addSkillAttackAddSeries(5, 7, true), skills: [121, 146, 154] },
    { add: (model: CPlayerModel) => model.addSkillAttackAddSeries(2, 7, true), skills: [105] },
  ])('adds attack to $skills', async ({ add, skills }) => {
    await wallFight();
    const model = new CPlayerModel();
    add(model);
    // Goes through the original skills in full, so it also fails when a skill outside the list
    // gets the bonus.
    expect(OriginalSkillIds.filter((id) => model.getSkillAttackAdd(id) === 7)).toEqual(skills);
  });

  it('strikes critically as often as its chance says', async () => {
    await wallFight();
    const model = new CPlayerModel();
    // Adds just what is missing to 130, whatever the model starts with. The ratio counts in
    // thousandths, so this is a chance of 0.13.
    model.addCriticalStrikeRatio({ value: 130 - model.criticalStrikeRatio });
    const share = (extra: number) =>
      Array.from({ length: 5000 }).filter(() => model.checkCriticalStrike(extra)).length / 5000;
    // Passes within 0.05 of the chance. Over 5000 tries the share strays by about 0.005, so luck
    // will not fail this.
    expect(share(0)).toBeCloseTo(0.13, 1);
    expect(share(1000)).toBe(1);
  });

  it('marks the range of a taken skill for three seconds', async () => {
    const fight = await wallFight([], { armed: true });
    // The array is fetched once and read throughout, so the drawing has to empty and fill this
    // same array.
    const { strokes } = Combat.areaCtrl.rootNode.find('RangeMarkers')!.getComponent(VectorDrawing)!;
    Combat.areaCtrl.showSkillAttackRange(105);
    expect(strokes).toEqual([]);
    Combat.areaCtrl.showSkillAttackRange(101);
    fight.run(2.8);
    // Skill 105 is not marked, and asking for it neither clears the marker of 101 nor prolongs it:
    // 0.3 seconds later, at 3.1 in all, the marker is gone.
    Combat.areaCtrl.showSkillAttackRange(105);
    expect(strokes).not.toEqual([]);
    fight.run(0.3);
    expect(strokes).toEqual([]);
  });
});
