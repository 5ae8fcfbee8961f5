/*
 * Plays 200 random taps for each of three kinds of player and expects the monkey to report no
 * findings.
 */
import { expect, it } from 'vitest';
import { Monkey } from '#tools/monkey/Monkey';

const TAPS = 200;

/** `npm run monkey` taps far more often. */
it.each(['new', 'middle', 'advanced'] as const)(
  'random taps of a player who is %s break nothing',
  async (kind) => {
    const monkey = await Monkey.start(kind, 1);
    await monkey.play(TAPS);
    expect(monkey.findings).toEqual([]);
  },
  90_000,
);
