/*
 * Defines the bouncing lightning ball as a lasting skill that hits repeatedly through ticks and
 * interval instead of once on impact. Its cards change the ball's damage, duration, speed and
 * size, or add something that happens when it ends. Two of those endings, 166 and 168, both build
 * on the damage card 286, while 167 requires 115, an id outside this skill's own cards. The object
 * reaches the rest of the program through the list in index.ts.
 */
import { card, mastery, Path, Series, type Skill, Tier, upgrade } from '#bundles/excel/skills/Skill';
import { text } from '#bundles/excel/table';

/**
 * Ten ticks at an interval of 0.6 multiply to 6, the same number as the cooldown, so changing one
 * of the three shifts that balance. Units depend on the card: 800 in card 286 is 80%, the 1 in
 * card 289 is a whole second on top of the 0.6 of debuff 405, and the 250 for movement in card 288
 * is described as 12.5%, not 25%. Upgrade 664 keeps a 0 in the middle of [3, 0, 150] so that the
 * 15% stays in third place after the 3 seconds.
 */
export const ballLightning: Skill = {
  id: 164,
  name: text('闪电球', 'Ball Lightning'),
  about: text(
    '闪电球在战场上弹来弹去，电击碰到的敌人。',
    'A ball of lightning bounces around the field and shocks all it touches.',
  ),
  card: text('放出弹来弹去的闪电球', 'A ball of lightning that bounces around'),
  series: Series.Electric,
  unlock: 21,
  speed: 260,
  reach: 980,
  path: Path.Free,
  damage: 2.2,
  cooldown: 6,
  radius: 90,
  ticks: 10,
  interval: 0.6,
  debuffs: [{ id: 405, time: 0.6 }],
  cards: [
    card(286, ['闪电球强化', 'Stronger Ball'], ['闪电球伤害+80%', 'Balls deal 80% more damage'], [800], {
      times: 3,
    }),
    card(287, ['持久电荷', 'Lasting Charge'], ['闪电球多持续25%', 'Balls last 25% longer'], [250], {
      times: 2,
    }),
    card(
      288,
      ['疾速电球', 'Quick Ball'],
      ['伤害+15%，移动加快12.5%', 'Moves 12.5% faster, damage +15%'],
      [150, 250],
      {
        times: 2,
      },
    ),
    card(295, ['巨型电球', 'Great Ball'], ['闪电球变大40%', 'Balls are 40% larger'], [400], { times: 2 }),
    card(289, ['强电麻痹', 'Numbing Touch'], ['麻痹延长1秒', 'Paralyzes 1 s longer'], [1], {
      tier: Tier.Promote,
    }),
    card(165, ['磁力', 'Magnetism'], ['伤害+10%，吸引附近的敌人', 'Damage +10%, draws enemies in'], [100], {
      tier: Tier.Promote,
      debuffs: [{ id: 414 }],
    }),
    card(
      296,
      ['放电', 'Discharge'],
      ['每秒向附近的敌人放电2次', 'Shocks 2 enemies nearby every second'],
      [2, 1],
      {
        unlock: 4,
        tier: Tier.Promote,
      },
    ),
    card(
      167,
      ['雷暴终结', 'Thunderous End'],
      ['消散时有50%概率引来雷击', 'Its end may call down lightning (50%)'],
      [],
      { needs: [115], unlock: 5, tier: Tier.Harmony, debuffs: [{ id: 305, probability: 500 }] },
    ),
    card(166, ['双生电球', 'Twin Sparks'], ['消散时分裂成2个小闪电球', 'Ends in 2 smaller balls'], [800], {
      needs: [286],
      unlock: 7,
      tier: Tier.Ultimate,
    }),
    card(
      168,
      ['奇点', 'Singularity'],
      ['消散处形成吸引敌人的奇点', 'Ends in a singularity that draws enemies in'],
      [60, 3000, 1],
      {
        needs: [286],
        unlock: 10,
        tier: Tier.Ultimate,
        debuffs: [{ id: 422, range: 160, time: 3 }],
      },
    ),
  ],
  upgrades: [
    mastery(16401, Series.Electric, 50),
    upgrade(662, ['每命中4次引发一次雷爆', 'Every fourth hit sets off thunder'], [4], {
      debuffs: [{ id: 304, range: 140 }],
    }),
    upgrade(663, ['小闪电球不再缩小', 'Smaller balls keep their full size']),
    mastery(16404, Series.Electric, 120),
    upgrade(
      664,
      ['命中的敌人受到的伤害+15%，持续3秒', 'Enemies hit take 15% more damage for 3 s'],
      [3, 0, 150],
    ),
    mastery(16406, Series.Electric, 160),
    upgrade(665, ['首个被命中的敌人处形成奇点', 'The first enemy hit sets off a singularity'], [2]),
  ],
};
