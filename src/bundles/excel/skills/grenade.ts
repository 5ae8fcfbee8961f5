/*
 * Defines a lobbed grenade that does its work in one wide blast, so it has a radius but no ticks,
 * interval or starting debuffs. Burning comes only with card 156 or with upgrades that bring their
 * own debuffs. Most cards stand alone; the exception is 155, which needs the damage card 275
 * before grenades start to bounce. The object has no logic and is read through the list in
 * index.ts.
 */
import { card, mastery, Path, Series, type Skill, Tier, upgrade } from '#bundles/excel/skills/Skill';
import { text } from '#bundles/excel/table';

/**
 * Card 279 has times 0, and upgrade 654 names it through its card option with [0, 0, 1]; the
 * leading zeros keep the 1 in third place, so do not shorten the list. In upgrade 653 the first
 * value is the 20% chance and the second, 1000, is the added damage: a full 100% more, which makes
 * it double. Card 280 puts damage before cooldown, with -80 for 8% faster. Each text pair is
 * Chinese first, then English.
 */
export const grenade: Skill = {
  id: 154,
  name: text('榴弹', 'Grenade'),
  about: text('抛出榴弹，落地后炸开一大片。', 'Lobs a grenade that blows up a wide patch of ground.'),
  card: text('抛出榴弹炸开一片', 'Lobs a grenade that blows up a wide patch'),
  series: Series.Physical,
  unlock: 7,
  speed: 300,
  reach: 950,
  path: Path.Free,
  damage: 2.5,
  cooldown: 3.5,
  radius: 120,
  cards: [
    card(275, ['烈性炸药', 'Strong Powder'], ['榴弹伤害+30%', 'Grenades deal 30% more damage'], [300], {
      times: 3,
    }),
    card(276, ['大爆炸', 'Bigger Blast'], ['爆炸范围+30%', 'Blasts reach 30% farther'], [300]),
    card(277, ['快速装填', 'Quick Reload'], ['榴弹冷却加快13%', 'Grenades reload 13% faster'], [-130], {
      times: 2,
    }),
    card(278, ['连发榴弹', 'Another One'], ['多抛出1枚榴弹', 'Throws one more grenade'], [1], {
      times: 2,
      tier: Tier.Promote,
    }),
    card(
      280,
      ['精良弹药', 'Fine Ammunition'],
      ['伤害+15%，冷却加快8%', 'Damage +15%, reloads 8% faster'],
      [150, -80],
    ),
    card(156, ['燃烧弹', 'Firebomb'], ['爆炸点燃敌人', 'Blasts set enemies on fire'], [], {
      tier: Tier.Promote,
      debuffs: [{ id: 401, time: 3 }],
    }),
    card(
      155,
      ['弹跳榴弹', 'Bouncing Grenade'],
      ['伤害+15%，爆炸后向附近的敌人弹出新榴弹', 'Damage +15%, and blasts throw new grenades'],
      [150],
      {
        needs: [275],
        unlock: 6,
        tier: Tier.Ultimate,
      },
    ),
    card(279, ['重磅炸弹', 'Heavy Bomb'], ['榴弹伤害+80%', 'Grenades deal 80% more damage'], [800], {
      times: 0,
      tier: Tier.Harmony,
    }),
  ],
  upgrades: [
    upgrade(653, ['20%概率造成双倍伤害', 'May deal double damage (20%)'], [200, 1000]),
    mastery(15402, Series.Physical, 50),
    mastery(15403, Series.Physical, 80),
    upgrade(
      654,
      ['每场战斗都可获得<u>重磅炸弹</>', '<u>Heavy Bomb</> can turn up in any battle'],
      [0, 0, 1],
      {
        card: 279,
      },
    ),
    upgrade(655, ['燃烧的敌人被炸死后留下火海', 'Burning enemies killed by a blast leave fire'], [], {
      debuffs: [
        { id: 401, time: 3 },
        { id: 413, time: 3 },
      ],
    }),
    upgrade(656, ['对冰冻的敌人伤害+30%', 'Damage to frozen enemies +30%'], [300]),
    upgrade(657, ['总会点燃敌人，20%概率使其眩晕', 'Always sets enemies on fire, and may stun (20%)'], [], {
      debuffs: [
        { id: 401, time: 2 },
        { id: 407, percentage: 200, time: 1 },
      ],
    }),
  ],
};
