/*
 * Plays the wall skills that are dragged from a button onto the field, from touch to placed trap,
 * and follows their charges. The helpers aim and drop send real touch events, so a drag passes
 * through button, aim and release as it does for a player. Most tests set the charges on the
 * record first, let the drag run, give the trap time to arm and then compare places and charges.
 * Touches and the table of casts are shared between tests, so they are put back after each one.
 */
import { afterEach, describe, expect, it, vi } from 'vitest';
import { input } from '#engine/input';
import { Combat } from '#game/battle/Combat';
import { DragType } from '#game/skills/drag/DragType';
import { dragCasts } from '#game/skills/drag/dragCasts';
import { WallSkillTips } from '#game/skills/drag/WallSkillTips';
import { LineGoblin } from '#game/skills/traps/LineGoblin';
import { TrapView } from '#game/skills/traps/TrapView';
import { Core } from '#main/core/Core';
import { UIID } from '#main/ui/UIID';
import { aim, buttonAt, drop, recordOf, wallFight } from '#tests/battle/wall/wallFight';

const [BARREL, GOBLIN, TANKS] = [2301, 1601, 3301];

const area = () => Combat.areaCtrl.rootNode;
const traps = () => area().getComponentsInChildren<TrapView>(TrapView);
/**
 * Rounding a small negative number gives -0, which toEqual tells apart from 0. Adding 0 turns it
 * into a plain 0.
 */
const trapPlaces = () => traps().map(({ node }) => [node.x, node.y].map((at) => Math.round(at) + 0));

const realCasts = { ...dragCasts };
afterEach(() => {
  input.cancelAll();
  // Assigning cannot remove a key that a test has added, so the tank cast is cleared first. If the
  // saved copy has one of its own, that then takes its place.
  Object.assign(dragCasts, { [DragType.Tanks]: undefined }, realCasts);
});

describe('charges', () => {
  it('refill one at a time up to the cap, and not during a pause', async () => {
    const fight = await wallFight([BARREL, TANKS]);
    const records = [recordOf(BARREL), recordOf(TANKS)];
    for (const record of records)
      Object.assign(record, { initialquantity: 1, maxquantity: 3, cooldown: 10, cd: 10 });
    const chargesAfter = (seconds: number) => {
      fight.run(seconds);
      return records.map(({ initialquantity }) => initialquantity);
    };
    // After 0.8 seconds 9.2 of 10 are left: the label rounds up to 10 and the bar stands at 0.92.
    expect(chargesAfter(0.8)).toEqual([1, 1]);
    expect(buttonAt().progressLabel.string).toBe('10');
    expect(buttonAt().progress.progress).toBeCloseTo(0.92);
    Core.message.dispatchEvent('GamePause', true);
    expect(chargesAfter(15)).toEqual([1, 1]);
    Core.message.dispatchEvent('GameResume');
    // The pause added nothing to the 0.8 seconds, so 9.4 more make 10.2 and bring the second
    // charge. Ten more bring the third, and the cap of 3 holds through the next twenty.
    expect([chargesAfter(9.4), chargesAfter(10), chargesAfter(20)]).toEqual([
      [2, 2],
      [3, 3],
      [3, 3],
    ]);
    // Two skills are equipped but one button exists, so the tanks refill without having a button.
    expect(Combat.wallSkillBtns.children).toHaveLength(1);
  });

  it('survive a reload, from which traps that lie in wait return to the hand', async () => {
    const fight = await wallFight([BARREL]);
    Object.assign(recordOf(BARREL), { initialquantity: 3, maxquantity: 3 });
    // Laying the trap takes one of the three charges. After the reload all three are back and none
    // is counted as lying on the field.
    drop(fight, { x: 0, y: 0 });
    fight.run(4);
    await fight.reload();
    fight.run(0.5);
    expect(recordOf(BARREL)).toMatchObject({
      initialquantity: 3,
      stayquantity: 0,
      cfg: { id: 'wallskill2301' },
    });
  });
});

describe.each(['atOnce', 'late'] as const)('dragging, with the pool answering %s', (pool) => {
  // A point below -500 places nothing, while one too far up is pulled back to the upper end. With
  // a releasevalue of 1100 that end is 600, which is 1100 above the lower limit. The x stays as
  // aimed.
  it.each([
    { y: -499, placed: [[100, -499]] },
    { y: -501, placed: [] },
    { y: 900, placed: [[100, 600]] },
  ])('to $y places $placed', async ({ y, placed }) => {
    const fight = await wallFight([BARREL], { pool });
    Object.assign(recordOf(BARREL), { initialquantity: 1, releasevalue: 1100 });
    const counted = vi.spyOn(Combat.model.combatData, 'AddTaskStat');
    drop(fight, { x: 100, y });
    fight.run(0.6);
    expect(trapPlaces()).toEqual(placed);
    // A charge is spent just where a trap was placed, so the refused drop keeps its own. The task
    // count in the last check is expected either way.
    expect(recordOf(BARREL).initialquantity).toBe(1 - placed.length);
    expect(Combat.isDrag).toBe(false);
    expect(counted).toHaveBeenCalledWith(43);
  });

  it('cannot spend a charge twice while its trap arms', async () => {
    const fight = await wallFight([BARREL], { pool });
    recordOf(BARREL).initialquantity = 1;
    drop(fight, { x: 100, y: 0 });
    // Only the few frames of this second aim pass after the first drop, so the first trap is still
    // arming when the second is let go.
    drop(fight, { x: -100, y: 0 });
    fight.run(1);
    expect(trapPlaces()).toEqual([[100, 0]]);
    expect(recordOf(BARREL).initialquantity).toBe(0);
  });

  it('ends in full when the finger lifts before the aim shows', async () => {
    const fight = await wallFight([BARREL], { pool });
    const { x, y } = buttonAt().dragButton.worldPosition;
    input.touchStart(1, x, y);
    // A move of 30 is enough to count as a drag, but no frame runs before the finger lifts. The
    // drag has to clean up after itself even if the pool answers after that.
    input.touchMove(1, x + 30, y);
    input.touchEnd(1, x + 30, y - 600);
    fight.run(0.5);
    expect([Combat.isDrag, Combat.skillSystem.drag, area().find('DragNode')]).toEqual([
      false,
      undefined,
      null,
    ]);
    expect(traps()).toEqual([]);
  });
});

describe('a drag', () => {
  it('refuses a second finger', async () => {
    const fight = await wallFight([BARREL, GOBLIN]);
    const first = aim(fight, { x: 100, y: 0 });
    // The second finger makes its whole gesture while the first is still down. It must neither
    // place a trap nor end the first drag.
    aim(fight, { x: -100, y: 200 }, { button: 1 })();
    expect(Combat.isDrag).toBe(true);
    first();
    fight.run(0.5);
    expect(trapPlaces()).toEqual([[100, 0]]);
  });

  it('is ended by a pop-up, places nothing and leaves no line', async () => {
    const fight = await wallFight([GOBLIN]);
    // Two charges, so that the second trap cannot be missing merely for want of one.
    recordOf(GOBLIN).initialquantity = 2;
    drop(fight, { x: 0, y: 0 });
    const letGo = aim(fight, { x: 100, y: 0 });
    expect(area().getComponentsInChildren(LineGoblin)).toHaveLength(1);
    Core.message.dispatchEvent('OnUIMgrCmotCloseDrag');
    const resumed = vi.fn();
    Core.message.on('GameResume', resumed, {});
    // The finger lifts after the pop-up has already ended the drag, so letting go must not place a
    // trap or resume the game.
    letGo();
    fight.run(0.5);
    expect(trapPlaces()).toEqual([[0, 0]]);
    expect(area().getComponentsInChildren(LineGoblin)).toEqual([]);
    expect(resumed).not.toHaveBeenCalled();
  });

  it('hands a borrowed skill its point and spends the charge at once', async () => {
    const fight = await wallFight([TANKS]);
    Object.assign(recordOf(TANKS), { skilltype: 1, initialquantity: 1 });
    Combat.combatWall.save();
    // The changed type is saved and the skills are set up again from it, since changing the record
    // alone would not rebuild them.
    Combat.combatWall.initSkill();
    fight.frames(2);
    const cast = vi.fn();
    dragCasts[DragType.Tanks] = cast;
    aim(fight, { x: 200, y: 500 }, { lift: 0 })();
    // With a lift of 0 the finger itself goes up to y 500, yet the cast is given y -350. The x
    // follows the finger. No time runs before the charge is checked, so it is spent on release.
    expect(cast.mock.calls[0][0].point).toEqual({ x: expect.closeTo(200), y: -350 });
    expect(recordOf(TANKS).initialquantity).toBe(0);
  });

  it('of 20 points or less is a tap, which describes the skill', async () => {
    const fight = await wallFight([1301]);
    const { x, y } = buttonAt().dragButton.worldPosition;
    input.touchStart(1, x, y);
    // Ten across and ten up make about 14 points, under the limit of 20.
    input.touchMove(1, x + 10, y + 10);
    input.touchEnd(1, x + 10, y + 10);
    await fight.eventually(() => fight.screen(UIID.wallSkillTips));
    const tips = fight.screen(UIID.wallSkillTips)!.getComponent(WallSkillTips)!;
    expect(tips.descLabel.string).toContain('40%');
    expect(traps()).toEqual([]);

    // Opening the card choice has to close the description by itself.
    Combat.uiRootCtrl.showCardSelectUI();
    await fight.eventually(() => !fight.screen(UIID.wallSkillTips));
  });
});
