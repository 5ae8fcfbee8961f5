import { expect, it } from 'vitest';
import { afterVictory } from '#game/battle_ui/end/afterBattle';
import { Core } from '#main/core/Core';
import { systemConfigs } from '#main/tables/initConfig';
import { UIID } from '#main/ui/UIID';
import { leave } from '#tests/battle/core/helpers';
import { enterCity, type Fight, startFight } from '#tests/battle/fight';
import { press } from '#tests/city/helpers';
import { shown } from '#tests/engine/headless';
import { seen, showing, tapBeside, tapOn, withGuides } from '#tests/guide/guided';
import { hasBegun } from '../../tools/battle/staging';

withGuides();

const QUIET_SECONDS = 8;

/** Wins the running battle and returns to the city. A guide that holds the battle is tapped away. */
async function win(game: Fight): Promise<void> {
  await game.eventually(hasBegun);
  game.until(() => {
    if (showing()) tapBeside();
    return game.screen(UIID.CombatEndDialog);
  }, 600);
  leave(game);
}

/** Taps wherever the hand points until it rests, taps texts away, and returns the guide of each step. */
async function followHand(game: Fight): Promise<string[]> {
  const steps: string[] = [];
  for (let quiet = 0; quiet < QUIET_SECONDS; quiet++) {
    await new Promise(setImmediate);
    game.run(1);
    const hand = seen('Gesture');
    if (!hand && !seen('TextPrompt')) continue;
    steps.push(showing()!);
    if (hand) tapOn(hand);
    else tapBeside();
    quiet = 0;
  }
  return steps;
}

it('after each of the first victories the hand leads to what has just opened', {
  timeout: 120_000,
}, async () => {
  const game = await startFight({ level: 1, auto: true });
  await win(game);
  expect(await followHand(game)).toEqual(['2002']);
  press(game, 'closeBtn');
  expect(await followHand(game)).toEqual(['1001']);

  await win(game);
  expect(await followHand(game)).toEqual(['2004', '1005', '1005']);
  expect(game.record.character.skills.list[101].level).toBe(1);

  await game.reload();
  expect(await followHand(game)).toEqual([]);
  // The equipment page is open by now, but nothing can be upgraded there yet.
  press(game, 'ToggleEquip');
  expect(await followHand(game)).toEqual([]);
  Core.message.dispatchEvent('PrepareToBattle', { level: 3 });
  await win(game);
  expect(await followHand(game)).toEqual(['2005', '1004', '1004']);
  expect(Core.gui.popup.find('equipUpgrade')?.isLive).toBe(true);
});

it.each([
  ['GemBox_Unlocking', { 40021: 1, 4002: 5, 4003: 5 }],
  ['TeamRaid_unlock', { 5003: 1, 5004: 1 }],
] as const)('at %s the hand leads through every screen on the way', async (setting, guides) => {
  // Level 5 pays a key.
  const game = await enterCity({ level: systemConfigs[setting] + 1, items: { Gbox1: 1 } });
  game.run(0.5);
  afterVictory();
  const steps = Object.entries(guides).flatMap(([guide, count]) => Array<string>(count).fill(guide));
  expect((await followHand(game)).sort()).toEqual(steps.sort());
});

it('after a first defeat the hand leads to the equipment', async () => {
  const game = await startFight({ level: systemConfigs.Equipment_Icon_Unlock + 1, waves: false });
  Core.message.dispatchEvent('GameFailed');
  await game.eventually(() => showing() === '5002');
  tapOn(seen('Gesture')!);
  game.until(() => game.isInCity);
  game.run(1);
  expect(shown('ToggleEquip/Checkmark')).toBeDefined();
});
