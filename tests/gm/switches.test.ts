/*
 * Opens the debug dialog on a bare canvas and checks how its widgets and the DebugSwitch object
 * act on each other. Toggles write to the object at the tap, edit boxes only when the dialog is
 * closed. DebugSwitch is shared by the tests, so its values are copied at import and put back
 * after each one.
 */
import { afterEach, beforeEach, expect, it } from 'vitest';
import resources from '#bundles/resources/developer';
import { assets } from '#engine/assets';
import { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { statistics } from '#engine/statistics';
import { EditBox } from '#engine/widgets/EditBox';
import { Toggle } from '#engine/widgets/Toggle';
import { Core } from '#main/core/Core';
import { DebugSwitch } from '#main/core/config/DebugSwitch';
import { MessageManager } from '#main/core/events/MessageManager';
import { clearStage, find, isOpen, run, tap } from '#tests/engine/headless';
import { soon } from '#tests/soon';

/**
 * The copy is shallow: a test has to assign a new debugCards array, since a change inside the old
 * one would survive the reset.
 */
const initial = { ...DebugSwitch };

const box = (name: string) => find(name).getComponent(EditBox)!;

async function open(): Promise<void> {
  DebugSwitch.openDebugSwitchDialog();
  // The dialog isn't there yet when the call returns, so its arrival is polled for before any node
  // is looked up.
  await soon(() => expect(isOpen('DebugSwitch')).toBe(true));
  run(0.1);
}

beforeEach(() => {
  assets.install({ resources: async () => ({ default: resources }) });
  Core.message = new MessageManager();
  const canvas = new Node('Canvas');
  canvas.setSize(1080, 2160);
  stage.root.addChild(canvas);
});

afterEach(() => {
  clearStage();
  Object.assign(DebugSwitch, initial);
});

it('the switches act at once, the edit boxes when the dialog closes', async () => {
  DebugSwitch.debugSkillId = 105;
  DebugSwitch.debugCards = [201, 202];
  DebugSwitch.isDebugSkill = true;
  await open();
  expect([box('skillId').string, box('cards').string]).toEqual(['105', '201,202']);
  expect(find('isDebugSkill').getComponent(Toggle)!.isChecked).toBe(true);

  tap('isEnemyIgnoreDamage');
  expect(DebugSwitch.isEnemyIgnoreDamage).toBe(true);
  // The number is read up to the first character that doesn't fit, so '106x' gives 106. Of the
  // cards only positive numbers are kept: abc, 0 and -3 go, 12 and 7 stay.
  box('skillId').type('106x');
  box('cards').type('12,abc,0,-3,7');
  expect([DebugSwitch.debugSkillId, DebugSwitch.debugCards]).toEqual([105, [201, 202]]);

  tap('BtnClose');
  expect([DebugSwitch.debugSkillId, DebugSwitch.debugCards]).toEqual([106, [12, 7]]);
  expect(isOpen('DebugSwitch')).toBe(false);
});

it('without cards the last list stays, and without a number the skill is none', async () => {
  DebugSwitch.debugCards = [201];
  await open();
  box('cards').type('');
  box('skillId').type('fire');
  tap('BtnClose');
  // An emptied card box doesn't clear the list, so [201] survives, whereas a skill text without a
  // number does overwrite the old id, with 0.
  expect([DebugSwitch.debugSkillId, DebugSwitch.debugCards]).toEqual([0, [201]]);
});

it("the GM switch turns the developers' keys and buttons on and off, the profiler's its overlay", async () => {
  const heard: string[] = [];
  for (const event of ['OnUIMgrCmotOpenGM', 'OnUIMgrCmotCloseGM', 'HttpCombatOverResponse2'] as const)
    Core.message.on(event, () => heard.push(event), heard);
  await open();
  tap('isShowGM');
  tap('isShowGM');
  // The first tap turns the switch on, the second off. Each sends its own event first and the
  // shared HttpCombatOverResponse2 after it.
  expect(heard).toEqual([
    'OnUIMgrCmotOpenGM',
    'HttpCombatOverResponse2',
    'OnUIMgrCmotCloseGM',
    'HttpCombatOverResponse2',
  ]);
  tap('isShowProfiler');
  expect(statistics.visible).toBe(true);
  tap('isShowProfiler');
  expect(statistics.visible).toBe(false);
});
