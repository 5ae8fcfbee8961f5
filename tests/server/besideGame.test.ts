/*
 * Checks that 600 frames of the headless game don't disturb a player logged in to a test server.
 */
import { expect, it } from 'vitest';
import { enterCity } from '#tests/battle/fight';
import { startServer, TestPlayer } from '#tests/server/play';

it('players of a test server and the headless game fit in one test', async () => {
  const game = await enterCity();
  const ann = await TestPlayer.logIn(await startServer());
  game.frames(600);
  expect(await ann.count('10002')).toBeGreaterThan(0);
});
