import { expect, it } from 'vitest';
import { Combat } from '#game/battle/Combat';
import { startFight } from '#tests/battle/fight';
import { raiseTo } from '../../tools/bench/balance/expectedPlayer';

/** The campaign level after the one that unlocks the later of the modes. */
const LEVEL = 14;

it.each(['abyss', 'phantom'] as const)(
  'a player who has just unlocked the %s gets somewhere in it',
  async (mode) => {
    const fight = await startFight({
      mode,
      level: LEVEL,
      auto: true,
      strictServer: true,
      build: (player, world) => raiseTo(LEVEL, player, world),
    });
    fight.until(() => Combat.model.serverResponse, 3600);
    const { global, tasks } = fight.record.character;
    expect(mode === 'abyss' ? global.abysmHistoryMax : tasks.phatom.historyMaxLevel).toBeGreaterThan(0);
  },
  240_000,
);
