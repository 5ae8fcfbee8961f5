/*
 * Plays the tutorial guides in a headless city and checks which step is shown, what a tap does to
 * it and whether it counts as done. Before each test a level 6 player enters and a full-size
 * screen that blocks touches is laid over the UI. Buttons put on that screen register as anchors,
 * and the overlay answers to them. The anchors decide what can show, so the order in which a test
 * adds, hides or destroys buttons is part of what it checks.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { Node } from '#engine/Node';
import { TouchBlocker } from '#engine/widgets/TouchBlocker';
import { enableAnchor, pointAt } from '#game/guide/anchors';
import { isGuideDone } from '#game/guide/GuideData';
import { GuideSwitch } from '#game/guide/GuideSwitch';
import { type GuideId, guideScript } from '#game/guide/guideScript';
import { OverlayPart } from '#game/guide/overlay/OverlayPart';
import { Core } from '#main/core/Core';
import { features } from '#main/core/features';
import { guide as guideTexts } from '#main/lang/codeTexts/guide';
import { MainTask } from '#main/net/contracts/tasks';
import { SPlayer } from '#main/player/SPlayer';
import { ExcelGuide } from '#main/tables/guide/ExcelGuide';
import { stretch } from '#main/ui/layers/stretch';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';
import { enterCity, type Fight } from '#tests/battle/fight';
import { seen, showing, tapBeside, tapOn, withGuides } from '#tests/guide/guided';

withGuides();

let game: Fight;
let screen: Node;

/** A player who has just passed level 5, where the gem guides belong, looks at an empty screen. */
beforeEach(async () => {
  game = await enterCity({ level: 6, pool: 'late' });
  game.run(0.5);
  // Several tests expect no guide to be showing until they add an anchor, so nothing from the
  // login may still be up.
  Core.guide.stopByCombat();
  screen = addScreen(Core.gui.ui);
});

afterEach(() => {
  // Both settings sit on shared objects: one test turns GMGuide on, another puts a mainTasks stub
  // on features. Left in place, they would leak into later tests.
  UIMgrCmpt.Instance.GMGuide = false;
  Reflect.deleteProperty(features, 'mainTasks');
});

function addScreen(layer: Node): Node {
  const node = new Node('Screen');
  stretch(node);
  node.addComponent(TouchBlocker);
  layer.addChild(node);
  return node;
}

/**
 * The button is sized, placed and parented before it is registered, and 0.1 s then passes so that
 * the overlay can load. Buttons are 200 wide, so one at x = 300 starts 100 away from one at 0 and
 * stays clear of the 224 wide hole.
 */
function addButton(guideId: GuideId, step = 1, x = 0) {
  const node = new Node('Button');
  const onTap = vi.fn();
  node.setSize(200, 80);
  node.setPosition(x, 200);
  node.on('touch-end', onTap);
  screen.addChild(node);
  pointAt(node, guideId, step);
  game.run(0.1);
  return { node, onTap };
}

it('has a script for every guide of the data file', () => {
  // Object.keys yields integer-like keys in ascending order however the script is written, so the
  // table must list its ids ascending too.
  const ids = ExcelGuide.Inst.getAllGuides().map(({ id }) => String(id));
  expect(Object.keys(guideScript)).toEqual(ids);
});

it('tells every text that is written for the guides', () => {
  const told = JSON.stringify(guideScript);
  // The quotes make a key match only as a whole string, so a key that merely begins a longer one
  // still counts as untold.
  expect(Object.keys(guideTexts).filter((key) => !told.includes(`"${key}"`))).toEqual([]);
});

describe('a masked step', () => {
  it('lets a tap through the hole', () => {
    const { node, onTap } = addButton('4002');
    expect([seen('Hole')!.width, seen('Hole')!.height]).toEqual([224, 150]);
    expect(seen('Gesture')!.worldPosition).toEqual(node.worldPosition);
    tapOn(node);
    expect([onTap.mock.calls.length, showing(), seen('MaskGuide')]).toEqual([1, undefined, undefined]);
  });

  it('blocks taps beside it, gives way at the second, and comes back only on a new screen', () => {
    const { node } = addButton('4002');
    const other = addButton('2009', 1, 300);
    tapOn(other.node);
    expect(showing()).toBe('4002');
    tapOn(other.node);
    expect([showing(), other.onTap.mock.calls.length, isGuideDone('4002')]).toEqual([undefined, 0, false]);

    // After a dismissal, enabling the same anchor again does not revive the guide. A newly made
    // button does.
    enableAnchor(node, '4002');
    expect(showing()).toBeUndefined();
    node.destroy();
    addButton('4002');
    expect(showing()).toBe('4002');
  });

  // The last column tells whether the guide counts as done afterwards: interruptions leave it
  // open, while an outgrown condition or a timeout closes it for good.
  it.each<[string, (target: Node) => void, boolean]>([
    ['its target is destroyed', (target) => target.destroy(), false],
    ['its screen is hidden', () => (screen.active = false), false],
    ['a battle starts', () => Core.guide.inCombat(true, 6), false],
    ['its condition no longer holds', () => SPlayer.Inst.hGlobal.max_level++, true],
    ['its time is up', () => (GuideSwitch.guideAutoCloseSec = 0.01), true],
  ])('ends when %s', (_, happen, isDone) => {
    happen(addButton('4002').node);
    game.frames(2);
    expect([showing(), seen('MaskGuide'), seen('Gesture')]).toEqual([undefined, undefined, undefined]);
    expect(isGuideDone('4002')).toBe(isDone);
  });

  it('waits out of sight while a dialog lies over its target, or the target is off screen', () => {
    const { node } = addButton('4002');
    const dialog = addScreen(Core.gui.ui);
    game.frames(2);
    // Two taps beside a visible mask would dismiss the guide. Here they must not count, because
    // the mask is out of sight.
    tapBeside();
    tapOn(node);
    tapBeside();
    expect([showing(), seen('MaskGuide')]).toEqual(['4002', undefined]);
    dialog.destroy();
    game.frames();
    expect(seen('MaskGuide')).toBeDefined();
    node.x = 900;
    game.frames();
    expect(seen('MaskGuide')).toBeUndefined();
  });
});

describe('the order of steps', () => {
  it('starts with the first, and goes on when the next anchor is or comes into view', () => {
    const third = addButton('4002', 3, 300);
    expect(showing()).toBeUndefined();
    const second = addButton('4002', 2, -300);
    const first = addButton('4002');
    // With step 3 hidden, finishing step 2 leaves nothing to point at. Making the node active
    // again resumes the guide without a new registration.
    third.node.active = false;
    tapOn(first.node);
    expect(seen('Gesture')!.worldPosition).toEqual(second.node.worldPosition);
    tapOn(second.node);
    expect(showing()).toBeUndefined();
    third.node.active = true;
    expect(seen('Gesture')!.worldPosition).toEqual(third.node.worldPosition);
  });

  it('the gem guide needs the draw before it, skips no step, and its words go on at any tap', () => {
    const first = addButton('4003');
    expect(showing()).toBeUndefined();
    // This is the stored mark of a finished guide 4002. The anchor has to be enabled again because
    // 4003 was already turned down when the button was added.
    Core.storage.set(`Guide_${SPlayer.Inst.id}_4002`, '1');
    enableAnchor(first.node, '4003');
    tapOn(first.node);
    for (const step of [2, 3]) tapOn(addButton('4003', step).node);
    // Step 5 is present but step 4 is not, so the guide waits instead of jumping ahead.
    const fifth = addButton('4003', 5, 300);
    expect(showing()).toBeUndefined();
    addButton('4003', 4);
    game.run(0.5);
    // The tap lands on the button of step 5 while step 4 shows its words. It only moves the guide
    // on, and the button gets no event.
    tapOn(fifth.node);
    expect([showing(), fifth.onTap.mock.calls.length]).toEqual(['4003', 0]);
    expect(seen('Gesture')!.worldPosition).toEqual(fifth.node.worldPosition);
  });
});

it("a task's go starts its guide again and again, and any tap ends the bare hand", () => {
  Object.assign(features, { mainTasks: { getMainTaskType: () => MainTask.staminaRefills } });
  addButton('2008');
  expect(showing()).toBeUndefined();
  for (let round = 0; round < 2; round++) {
    // The end of the guide clears this flag, so each round sets it anew. The second round starts
    // although the first left the guide marked as done.
    Core.guide.isClickGoTo = true;
    Core.guide.taskGoToShow(3008);
    game.run(0.1);
    expect([showing(), !!seen('Gesture'), seen('MaskGuide')]).toEqual(['2008', true, undefined]);
    tapBeside();
    expect([showing(), Core.guide.isClickGoTo, isGuideDone('2008')]).toEqual([undefined, false, true]);
  }
});

it('the workshop guide is switched off', () => {
  UIMgrCmpt.Instance.GMGuide = true;
  addButton('4001');
  expect(showing()).toBeUndefined();
  // A second guide under the same settings shows that guides do run here, so the silence of 4001
  // is its own.
  addButton('2006');
  expect(showing()).toBe('2006');
});

it('a part that is hidden before its prefab arrives never shows', () => {
  const part = new OverlayPart('guide/MaskGuide', screen);
  const fill = vi.fn();
  part.show(fill);
  part.hide();
  game.run(0.1);
  // The prefab still arrives and becomes a child of the screen, but inactive and without its fill
  // callback having run.
  expect([fill.mock.calls.length, screen.children.map(({ active }) => active)]).toEqual([0, [false]]);
});
