import { isGate, LATE_LEVEL, openingShare, perMille, waveGrowth } from '#bundles/excel/balance';
import { curve } from '#bundles/excel/table';
import { ambushAt, troopOf } from '#bundles/excel/world/ambushes';
import { bossOf, castOf, chapterOf, wavesOf } from '#bundles/excel/world/campaign';
import { captainOf, monsters, Style, twinOf } from '#bundles/excel/world/monsters';

/** What a kind demands of the defence. */
const demand = new Map(monsters.map(({ id, hp, threat = 1 }) => [id, hp * threat]));

interface Kind {
  id: number;
  weight: number;
}

const flyers = new Set(monsters.filter(({ style }) => style === Style.Fly).map(({ id }) => id));

/**
 * The share of flyers that the first waves may have. A battle can begin with a spell that only reaches what walks, and
 * the first wave has to be beaten for another one.
 */
const mostFlyers = [0, 0.25, 0.5];

const weightOf = (kinds: readonly Kind[]): number => kinds.reduce((sum, { weight }) => sum + weight, 0);

/** Replaces flyers that are too many by the level's first kind that walks. */
function grounded(kinds: readonly Kind[], most: number): readonly Kind[] {
  const flying = weightOf(kinds.filter(({ id }) => flyers.has(id)));
  const allowed = most * weightOf(kinds);
  if (flying <= allowed) return kinds;
  const fewer = kinds.map(({ id, weight }) => ({
    id,
    weight: flyers.has(id) ? Math.floor((weight * allowed) / flying) : weight,
  }));
  fewer.find(({ id }) => !flyers.has(id))!.weight += weightOf(kinds) - weightOf(fewer);
  return fewer;
}

/** The level's featured monster becomes more frequent in later waves. */
function mix(level: number, wave: number): Kind[] {
  const [main, second, third] = castOf(level);
  const progress = wave / wavesOf(level);
  const secondWeight = level === 1 ? 10 * (wave - 2) : Math.round(60 - 25 * progress);
  const kinds = [
    { id: main!, weight: Math.round(20 + 40 * progress) },
    { id: second ?? main!, weight: secondWeight },
    { id: third ?? main!, weight: wave > 2 ? 20 : 0 },
  ];
  return grounded(kinds, mostFlyers[wave - 1] ?? 1).filter(({ weight }) => weight > 0);
}

/** From level 5 on, captains lead some waves. Not every kind has one. */
const captainsOf = (level: number): readonly number[] =>
  level < 5 ? [] : castOf(level).flatMap((kind) => captainOf.get(kind) ?? []);

/**
 * Whether the last wave is an ambush. It then comes while the boss is falling: it is the climax, and the cards that the
 * boss leaves are of use.
 */
const hasClimax = (level: number): boolean => !!ambushAt(level, wavesOf(level));

const bossWaveOf = (level: number): number => wavesOf(level) - (hasClimax(level) ? 1 : 0);

/** A captain leads every fifth wave, and the boss comes at the end. */
function leader(level: number, wave: number): number {
  if (wave >= bossWaveOf(level)) return wave === bossWaveOf(level) ? bossOf(level) : 0;
  const captains = captainsOf(level);
  return wave % 5 === 0 && captains.length > 0 ? captains[(wave / 5 - 1) % captains.length]! : 0;
}

const meanDemand = (kinds: readonly Kind[]): number =>
  kinds.reduce((total, { id, weight }) => total + demand.get(id)! * weight, 0) / weightOf(kinds);

/** From this wave on, a player has several spells, and each hand of cards needs time to show what it's worth. */
const SECOND_HALF = 8;
/** An ambush sends its monsters in a third of the time. */
const AMBUSH_RUSH = 3;
/**
 * The wave after an ambush takes longer by this factor. Otherwise the two fall together, and two hands of cards come at
 * once.
 */
const CALM_LENGTH = 1.5;
/** And so does the wave before it, from `LATE_LEVEL` on: those heroes slay whole waves at once. */
const LULL_LENGTH = 1.3;
/** How many batches come with the boss. The first levels have no last ambush after them. */
const bossBatches = (level: number): number => [34, 34, 28][level - 1] ?? 20;

/** How long a wave takes, as a multiple of ordinary ones. */
function lengthOf(level: number, wave: number): number {
  if (ambushAt(level, wave)) return 1 / AMBUSH_RUSH;
  if (ambushAt(level, wave - 1)) return CALM_LENGTH;
  return level >= LATE_LEVEL && ambushAt(level, wave + 1) ? LULL_LENGTH : 1;
}

/** Short levels have long waves, so that every level lasts three to five minutes. The first waves are brief. */
function batchesIn(level: number, wave: number): number {
  if (wave === bossWaveOf(level)) return bossBatches(level);
  const usual = [36, 19, 13, 9][level - 1] ?? (wave < SECOND_HALF ? 5 : 9);
  return Math.round(Math.min(2 + 7 * wave, usual * lengthOf(level, wave)));
}

/** Monsters per batch: one at first, and soon a horde. */
function batchSize(level: number, wave: number): number {
  const largest = [1.7, 2.8, 3.4, 5][level - 1] ?? Math.min(8, 5 + level / 12);
  return 1 + (largest - 1) * ((wave - 1) / (wavesOf(level) - 1)) ** 0.8;
}

/** The mean demand of a level's ordinary monsters, by their table health. */
export const meanDemandIn = (level: number): number =>
  meanDemand(mix(level, wavesOf(level) / 2)) * (chapterOf(level).threat ?? 1);

/** `bossWorth` in the first levels, where heroes have few spells and the boss is what a player fears. */
const openingBosses = [16, 30, 20, 16.5, 30, 26, 30, 26, 30, 30];

/** The hard end of a gate is its crowd. The boss falls in time for its wheel's cards. */
const GATE_BOSS = 0.7;

/** A boss has the health of this many ordinary monsters of its wave. */
const bossWorth = (level: number): number =>
  openingBosses[level - 1] ??
  (level < LATE_LEVEL ? 12 : (3.8 - level / 24) * (isGate(level) ? GATE_BOSS : 1));

/**
 * A boss shares its wave's health bonus. Returns the factor on that bonus that fits the boss to its level,
 * whichever monsters it comes with.
 */
function bossLift(level: number): number {
  const wanted = bossWorth(level) * meanDemandIn(level);
  return Math.min(2.5, wanted / demand.get(bossOf(level))!);
}

/** The wave after an ambush is thinner, so that the player can recover. */
const CALM = 0.5;

/** Returns how many come in a wave, as a multiple of ordinary ones. */
function crowdIn(level: number, wave: number): number {
  // They share the boss's health bonus, so fewer come with a tough one.
  if (wave === bossWaveOf(level)) return (hasClimax(level) ? 0.5 : 1.1) / Math.max(1, bossLift(level));
  return ambushAt(level, wave - 1) ? CALM : (ambushAt(level, wave)?.waves[wave] ?? 1);
}

function batchIn(level: number, wave: number): number {
  const rush = ambushAt(level, wave) ? AMBUSH_RUSH : 1;
  return Math.max(1, Math.round(batchSize(level, wave) * rush * crowdIn(level, wave)));
}

/**
 * Late monsters outlast many hits, and a horde of them would fill the field. So fewer come, each with the health of
 * those that it stands for. A boss's companions just become fewer. Returns how many come instead of a batch.
 */
const merged = (level: number, wave: number, batch: number): number =>
  level < LATE_LEVEL || wave < SECOND_HALF ? batch : Math.max(1, Math.round(batch * (0.15 + 12 / level)));

/** By then a hero who picked well has outgrown the first levels' ambushes, and the last one should still be feared. */
const LAST_AMBUSH_HEALTH = 2.2;

/** How tough the monsters of an ambush are, as a multiple of other waves' in their place. */
function ambushHealth(level: number, wave: number): number {
  const health = ambushAt(level, wave)?.health ?? 1;
  return level <= 12 && hasClimax(level) && wave === wavesOf(level) ? LAST_AMBUSH_HEALTH * health : health;
}

function whoComes(level: number, wave: number): Kind[] {
  const ambush = ambushAt(level, wave);
  return (ambush ? troopOf(level, ambush) : mix(level, wave)).flatMap(withTwin);
}

function withTwin({ id, weight }: Kind): Kind[] {
  const twin = twinOf.get(id);
  return twin ? [id, twin].map((half) => ({ id: half, weight })) : [{ id, weight: 2 * weight }];
}

/**
 * A wave can only add to its monsters' health, but a late boss needs a smaller share of it than the monsters around it.
 * So a level's own factor on all health is smaller by this one, and each wave adds it again.
 */
export const HEALTH_ROOM = 4;

export const wavesIn = (level: number) =>
  curve(1, wavesOf(level), (wave) => {
    const growth =
      (HEALTH_ROOM * waveGrowth(level, wave) * openingShare(level, wave)) / openingShare(level, 1);
    const batch = batchIn(level, wave);
    const value = merged(level, wave, batch);
    const toughness =
      wave === bossWaveOf(level) ? bossLift(level) : (ambushHealth(level, wave) * batch) / value;
    return {
      wave,
      monster: whoComes(level, wave),
      value,
      monsterNum: value * batchesIn(level, wave),
      hpAdd: Math.max(0, perMille(growth * toughness)),
      chestHpAdd: Math.max(0, perMille(growth)),
      boss: leader(level, wave),
    };
  });
