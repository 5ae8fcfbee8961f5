import { expect, it } from 'vitest';
import { testSources } from '#tests/battle/triggers/everySource';
import { duel } from '#tests/battle/triggers/scenes';
import { only } from '#tests/battle/triggers/sources';
import { play } from '#tests/battle/triggers/trial';

testSources((name) => name.startsWith('gem'));

it('sees no effect in sources that only roll dice, or whose condition is not met', async () => {
  const idle = ['gem 6002', 'gem 6017', 'gem 6057', 'rune FW1006', 'stat line 2', 'wall skin wallskin1'];
  const baseline = await play(duel(), only());
  expect(baseline.damage).toBeGreaterThan(0);
  for (const name of idle) expect(await play(duel(), only(name)), name).toEqual(baseline);
});
