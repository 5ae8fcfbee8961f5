import { expect, it } from 'vitest';
import { Core } from '#main/core/Core';
import { UIID } from '#main/ui/UIID';
import { leave } from '#tests/battle/core/helpers';
import { type Fight, startFight } from '#tests/battle/fight';
import { press } from '#tests/city/helpers';
import { seen, showing, tapBeside, tapOn, withGuides } from '#tests/guide/guided';
import { hasBegun } from '../../tools/battle/staging';

withGuides();

const QUIET_SECONDS = 6;

/** Wins the running battle and returns to the city. A guide that holds the battle is tapped away. */
async function win(game: Fight): Promise<void> {
  await game.eventually(hasBegun);
  game.until(() => {
    if (showing()) tapBeside();
    return game.screen(UIID.CombatEndDialog);
  }, 600);
  leave(game);
}

/** Taps wherever the hand points until it rests, and returns the guide of each step. */
async function followHand(game: Fight): Promise<string[]> {
  const steps: string[] = [];
  for (let quiet = 0; quiet < QUIET_SECONDS; quiet++) {
    await new Promise(setImmediate);
    game.run(1);
    const hand = seen('Gesture');
    if (!hand) continue;
    steps.push(showing()!);
    tapOn(hand);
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
