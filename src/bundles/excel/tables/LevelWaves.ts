/*
 * Builds one row for every wave of every level, from 1 to `lastLevel`. For each row `mix` weighs
 * the monsters and `leader` picks the captain or boss, both relying on `wavesOf` for the level's
 * length.
 */
import { lastLevel } from '#bundles/excel/balance';
import { bossOf, captainsOf, castOf, wavesOf } from '#bundles/excel/campaign';
import { curve, table } from '#bundles/excel/table';

/** The level's own monster takes over as the waves go by. */
function mix(level: number, wave: number) {
  const [main, second, third] = castOf(level);
  const progress = wave / wavesOf(level);
  // In wave 1 of 10 the weights are 24, 58 and 0; in wave 10 they are 60, 35 and 20. A missing
  // second or third monster falls back to the main one, which then appears more than once.
  const weights = [
    { id: main!, weight: Math.round(20 + 40 * progress) },
    { id: second ?? main!, weight: Math.round(60 - 25 * progress) },
    { id: third ?? main!, weight: wave > 2 ? 20 : 0 },
  ];
  // Drops the third entry in waves 1 and 2, where its weight is 0.
  return weights.filter(({ weight }) => weight > 0);
}

/** A captain leads every fifth wave, and the boss comes last. */
function leader(level: number, wave: number): number {
  // Tested first, so the boss wins when the last wave is also a fifth one.
  if (wave === wavesOf(level)) return bossOf(level);
  const captains = captainsOf(level);
  // Wave 5 takes the first captain and wave 10 the second, starting over when the list runs out; 0
  // means no leader.
  return wave % 5 === 0 && captains.length > 0 ? captains[(wave / 5 - 1) % captains.length]! : 0;
}

/**
 * Level 7, wave 6 has 3 + 6 + 1 = 10 monsters; the level's share stops growing at level 20 and the
 * total at 28.
 */
export default table(
  'LevelWaves',
  curve(1, lastLevel, (level) =>
    curve(1, wavesOf(level), (wave) => ({
      _id: `${level}_${wave}`,
      id: `${level}_${wave}`,
      level,
      wave,
      value: wave > 12 && level > 4 ? 2 : 1,
      monsterNum: Math.min(28, 3 + wave + Math.floor(Math.min(level, 20) / 5)),
      hpAdd: 90 * (wave - 1),
      monster: mix(level, wave),
      boss: leader(level, wave),
    })),
  ).flat(),
);
