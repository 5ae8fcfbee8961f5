import { expect, it } from 'vitest';
import { Life } from '#tools/life/Life';

it('a new player taps through the first day without a fault', { timeout: 300_000 }, async () => {
  const life = await Life.begin({ seed: 2 });
  const { level } = await life.playDay();
  expect(level).toBeGreaterThan(4);
});
