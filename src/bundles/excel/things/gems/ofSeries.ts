/*
 * Makes the gems that act on a whole series of skills rather than on one skill. Two lists are
 * generated from a single table, one gem for damage and one for attack per row, with names taken
 * from the series; the third is written by hand. The damage gems are exported alone, the other two
 * together.
 */
import { defence, everywhere, Family, from, type Gem, gem, share } from '#bundles/excel/things/gems/Gem';
import { seriesNames } from '#bundles/excel/world/series';

const { Ice, Fire, Electricity, Wind, Physics, Arcane } = Family;

/** The family, the damage gem and the attack gem of each series, by its number. */
const series = [
  [Arcane, 6005, 6221],
  [Fire, 6002, 6222],
  [Ice, 6001, 6223],
  [Electricity, 6003, 6224],
  [Wind, 6004, 6226],
  [Physics, 6006, 6225],
] as const;

/**
 * Takes the second entry of each row as the id; the attack gems skip it and take the third.
 */
const damageGems = series.map(([family, id], i) => {
  // The position of a row selects the name, so the rows must stay in the order of seriesNames, or
  // a gem gets the name of another series.
  const { cn, en } = seriesNames[i]!;
  return gem(
    id,
    family,
    [cn, en],
    [`${cn}技能伤害+{X}%`, `${en} spells deal {X}% more damage`],
    everywhere,
    share(1),
  );
});

const attackGems = series.map(([family, , id], i) => {
  const { cn, en } = seriesNames[i]!;
  // These values are points of attack, not thousandths: 16 at quality 3, doubling up to 256 at
  // quality 7, then 480.
  return gem(
    id,
    family,
    [`${cn}之力`, `${en} Might`],
    [`${cn}技能攻击力+{X}`, `${en} spells: attack +{X}`],
    defence,
    from(3, 16, 32, 64, 128, 256, 480),
  );
});

/** One for each series, and none works like another. */
const characterGems = [
  gem(
    6262,
    Arcane,
    ['奥术共鸣', 'Arcane Resonance'],
    ['每学会1个奥术技能，所有伤害+{X}%', '{X}% more damage for each Arcane spell learned'],
    [3],
    share(0.9, 3),
  ),
  gem(
    6263,
    Fire,
    ['炽烈', 'Fervent'],
    ['火系技能伤害+{X}%，但冷却减慢20%', 'Fire spells deal {X}% more damage but recharge 20% slower'],
    [2],
    share(4, 5),
  ),
  gem(
    6264,
    Ice,
    ['刺骨', 'Biting'],
    ['冰系技能对受负面状态影响的怪物伤害+{X}%', 'Ice spells deal {X}% more damage to weakened monsters'],
    [6],
    share(1.8, 3),
  ),
  gem(
    6265,
    Electricity,
    ['电光石火', 'Lightning-Fast'],
    ['电系技能冷却加快{X}%', 'Electric spells recharge {X}% faster'],
    [3],
    share(0.8, 3),
  ),
  gem(
    6266,
    Wind,
    ['无常之风', 'Fickle Wind'],
    ['风系技能的暴击伤害在80%到{X}%之间浮动', 'Critical hits of Wind spells vary from 80% to {X}%'],
    [6],
    from(3, 1400, 1500, 1650, 1800, 2000, 2300),
  ),
  gem(
    6267,
    Physics,
    ['愈挫愈勇', 'Defiant'],
    [
      '城墙每损失30%血量，物理技能伤害+{X}%',
      'Physical spells deal {X}% more damage for every 30% of wall health lost',
    ],
    [2],
    share(1.5, 3),
  ),
];

export const seriesGems: readonly Gem[] = damageGems;
export const seriesSpecialties: readonly Gem[] = [...attackGems, ...characterGems];
