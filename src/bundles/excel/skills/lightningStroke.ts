/*
 * Describes a strike from above and the blast around it as one data object. The blast is separate
 * from the strike: it is debuff 304 with its own range of 140, beside the skill's `radius` of 90,
 * which is why cards 235 and 236 can raise the blast alone. Several cards open a branch that
 * others build on through `needs`: 116 leads to 230, 120 to 301, 119 to 233 and 234, and 229 to
 * 118. Upgrade 616 reaches back to card 231 by its id.
 */
import { card, mastery, Path, Series, type Skill, Tier, upgrade } from '#bundles/excel/skills/Skill';
import { text } from '#bundles/excel/table';

/**
 * Id 115 is also written out in card 298 of Chain Lightning, in `needs` and `acts`, so changing it
 * here alone would break that link. The values of a card have no names, so their order carries the
 * meaning: [150, 1] in card 230 is +15% damage and then 1 s, which takes the paralysis of card 116
 * from 1 s to 2 s. A faster cooldown is negative, as -130 for 13%. Upgrade 617 gets its second
 * blast by repeating debuff 304, so a new range has to be set in both places.
 */
export const lightningStroke: Skill = {
  id: 115,
  name: text('雷击', 'Lightning Strike'),
  about: text(
    '召唤雷电劈向敌人，首领优先，并引发雷爆。',
    'Calls lightning down, on bosses first, with a blast around each strike.',
  ),
  card: text('召唤雷电从天而降', 'Calls lightning down on an enemy'),
  series: Series.Electric,
  unlock: 2,
  speed: 300,
  reach: 1060,
  path: Path.Free,
  damage: 1.8,
  cooldown: 3.6,
  radius: 90,
  debuffs: [{ id: 304, range: 140 }],
  cards: [
    card(
      229,
      ['雷击强化', 'Stronger Strikes'],
      ['雷击与雷爆伤害+30%', 'Strikes and their blasts deal 30% more damage'],
      [300],
      {
        times: 2,
      },
    ),
    card(231, ['连环雷击', 'Double Strike'], ['多劈下1道雷电', 'One more strike'], [1, -250], { times: 2 }),
    card(
      232,
      ['聚雷', 'Gathering Storm'],
      ['雷击冷却加快13%', 'Lightning Strike cools down 13% faster'],
      [-130],
    ),
    card(
      235,
      ['轰鸣', 'Rolling Thunder'],
      ['雷击引发的雷爆伤害+60%', 'Blasts around strikes deal 60% more damage'],
      [600],
    ),
    card(
      236,
      ['雷爆扩散', 'Wide Thunder'],
      ['雷击引发的雷爆范围+35%', 'Blasts around strikes reach 35% farther'],
      [350],
    ),
    card(
      116,
      ['麻痹雷击', 'Paralyzing Strike'],
      ['雷击使敌人麻痹1秒', 'Strikes paralyze enemies for 1 s'],
      [],
      {
        tier: Tier.Promote,
        debuffs: [{ id: 405, time: 1 }],
      },
    ),
    card(
      230,
      ['持续麻痹', 'Lasting Numbness'],
      ['伤害+15%，麻痹延长1秒', 'Damage +15%, paralysis lasts 1 s longer'],
      [150, 1],
      {
        needs: [116],
      },
    ),
    card(
      117,
      ['雷霆连锁', 'Chained Thunder'],
      ['伤害+15%，击杀后雷电劈向附近的敌人', 'Damage +15%, and kills send lightning to another enemy'],
      [150],
      { unlock: 5, tier: Tier.Promote, debuffs: [{ id: 305, range: 100 }] },
    ),
    card(
      120,
      ['雷矢', 'Lightning Bolts'],
      ['首次命中时向四周射出4道雷矢', 'The first hit throws 4 bolts all around'],
      [3, 200],
      { tier: Tier.Promote },
    ),
    card(
      301,
      ['强力雷矢', 'Mighty Bolts'],
      ['雷矢伤害+50%，并使敌人麻痹', 'Bolts deal 50% more damage and paralyze'],
      [500],
      {
        needs: [120],
        unlock: 8,
        tier: Tier.Harmony,
        debuffs: [{ id: 405, time: 1 }],
      },
    ),
    card(
      119,
      ['电磁场', 'Charged Ground'],
      ['雷爆后留下电磁场，电击并减速敌人', 'Blasts around strikes leave a field that shocks and slows'],
      [],
      {
        unlock: 7,
        tier: Tier.Harmony,
        debuffs: [{ id: 306, range: 100, time: 3, interval: 1, percentage: 900 }],
      },
    ),
    card(233, ['高压电场', 'High-Voltage Field'], ['电磁场伤害+50%', 'Fields deal 50% more damage'], [500], {
      needs: [119],
    }),
    card(
      234,
      ['持久电场', 'Lasting Field'],
      ['电磁场伤害+30%，延长2秒', 'Fields deal 30% more damage and last 2 s longer'],
      [300, 2],
      {
        needs: [119],
      },
    ),
    card(
      118,
      ['审判之雷', 'Thunder of Judgment'],
      ['雷击化为审判之雷，伤害+60%', 'Turns strikes into judgment, damage +60%'],
      [600],
      {
        needs: [229],
        unlock: 10,
        tier: Tier.Ultimate,
      },
    ),
  ],
  upgrades: [
    mastery(11501, Series.Electric, 50),
    mastery(11502, Series.Electric, 80),
    upgrade(616, ['<u>连环雷击</>不再降低伤害', '<u>Double Strike</> no longer weakens strikes'], [], {
      card: 231,
    }),
    mastery(11504, Series.Electric, 120),
    upgrade(617, ['雷爆多响一次', 'Strikes blast their surroundings twice'], [], {
      debuffs: [{ id: 304, range: 140 }],
    }),
    mastery(11506, Series.Electric, 160),
    upgrade(
      618,
      ['命中时有15%概率再劈向另一个敌人', 'Hits may call down another strike nearby (15%)'],
      [150],
    ),
  ],
};
