import { curve } from '#bundles/excel/table';
import { bossOf, captainsOf, castOf, wavesOf } from '#bundles/excel/world/campaign';
import { monsters } from '#bundles/excel/world/monsters';

const health = new Map(monsters.map(({ id, hp }) => [id, hp]));

/** The level's featured monster becomes more frequent in later waves. */
function mix(level: number, wave: number) {
  const [main, second, third] = castOf(level);
  const progress = wave / wavesOf(level);
  const weights = [
    { id: main!, weight: Math.round(20 + 40 * progress) },
    { id: second ?? main!, weight: Math.round(60 - 25 * progress) },
    { id: third ?? main!, weight: wave > 2 ? 20 : 0 },
  ];
  return weights.filter(({ weight }) => weight > 0);
}

/** A captain leads every fifth wave, and the boss comes last. */
function leader(level: number, wave: number): number {
  if (wave === wavesOf(level)) return bossOf(level);
  const captains = captainsOf(level);
  return wave % 5 === 0 && captains.length > 0 ? captains[(wave / 5 - 1) % captains.length]! : 0;
}

const meanHealth = (kinds: readonly { id: number; weight: number }[]): number => {
  const sum = kinds.reduce((total, { weight }) => total + weight, 0);
  return kinds.reduce((total, { id, weight }) => total + health.get(id)! * weight, 0) / sum;
};

/** Sturdy monsters come in smaller numbers. */
function crowd(level: number, wave: number, sturdiness: number): number {
  const usual = 3 + wave + Math.floor(Math.min(level, 20) / 5);
  return Math.round(Math.min(28, usual * Math.min(1.15, (85 / sturdiness) ** 0.5)));
}

export const wavesIn = (level: number) =>
  curve(1, wavesOf(level), (wave) => {
    const monster = mix(level, wave);
    return {
      wave,
      monster,
      monsterNum: crowd(level, wave, meanHealth(monster)),
      hpAdd: 90 * (wave - 1),
      boss: leader(level, wave),
    };
  });

/** Total base hit points of a level's monsters, before level scaling. */
export const healthIn = (level: number): number =>
  wavesIn(level)
    .map(
      ({ monster, monsterNum, hpAdd, boss }) =>
        (meanHealth(monster) * monsterNum + (health.get(boss) ?? 0)) * (1 + hpAdd / 1000),
    )
    .reduce((sum, wave) => sum + wave, 0);
