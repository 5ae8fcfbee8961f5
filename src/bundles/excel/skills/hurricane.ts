/*
 * Lays out a whirlwind that flies straight, passes through several enemies and pushes them back.
 * Most of its choices concern what a hit leaves behind: a small whirlwind, a breeze, a vacuum or a
 * little tornado. The first two exclude each other, while the vacuum starts a short chain in which
 * 281 leads to 159 and 159 to 162. Card 161 depends on 149, an id outside this skill's own cards,
 * so it is tied to another part of the skill data.
 */
import { card, mastery, Path, Series, type Skill, Tier, upgrade } from '#bundles/excel/skills/Skill';
import { text } from '#bundles/excel/table';

/**
 * The meaning of a value depends on its card, not on its position: 282 has the extra cast first in
 * [1, -250], while 285 has damage first in [600, 1]. Swapping them would turn a count into a
 * percentage. Piercing starts at 3 and card 284 adds 1 per copy, so two copies give 5. Card 283
 * adds 400, or 40%, to the push, which takes 50 to 70. Cards 160 and 163 name each other in not,
 * and both sides must change together. Upgrade 658 lifts the damage loss of card 282, whose title
 * it repeats in its text.
 */
export const hurricane: Skill = {
  id: 157,
  name: text('飓风术', 'Hurricane'),
  about: text(
    '放出贯穿敌人的飓风，把他们吹回去。',
    'Sends out a whirlwind that pierces enemies and blows them back.',
  ),
  card: text('放出贯穿并击退敌人的飓风', 'A whirlwind that pierces and blows back'),
  series: Series.Wind,
  unlock: 4,
  speed: 640,
  reach: 950,
  path: Path.Straight,
  damage: 1.5,
  cooldown: 3.6,
  pierce: 3,
  debuffs: [{ id: 402, distance: 50 }],
  cards: [
    card(281, ['飓风强化', 'Stronger Wind'], ['飓风伤害+30%', 'Hurricanes deal 30% more damage'], [300], {
      times: 3,
    }),
    card(284, ['贯穿之风', 'Piercing Wind'], ['多穿透1个敌人', 'Pierces one more enemy'], [1], { times: 2 }),
    card(282, ['连环飓风', 'Gust after Gust'], ['多施放1次飓风', 'Casts once more'], [1, -250], { times: 2 }),
    card(
      283,
      ['逆风', 'Headwind'],
      ['伤害+15%，击退距离+40%', 'Damage +15%, blows 40% farther back'],
      [150, 400],
      {
        times: 2,
      },
    ),
    card(
      285,
      ['风之眷顾', 'Favor of the Wind'],
      ['伤害+60%，多施放1次飓风', 'Damage +60%, and casts once more'],
      [600, 1],
      {
        needs: [282],
        unlock: 10,
        tier: Tier.Harmony,
      },
    ),
    card(
      158,
      ['束缚之风', 'Binding Wind'],
      ['伤害+10%，使敌人减速30%', 'Damage +10%, slows enemies by 30%'],
      [100],
      {
        tier: Tier.Promote,
        debuffs: [{ id: 406, time: 2, percentage: 300 }],
      },
    ),
    card(
      160,
      ['分裂旋风', 'Splitting Wind'],
      ['命中时分出一股小旋风', 'Every hit splits off a small whirlwind'],
      [500, 1],
      {
        not: [163],
        tier: Tier.Promote,
      },
    ),
    card(
      163,
      ['微风连绵', 'Breezes'],
      ['命中时分出一股穿透力强的微风', 'Every hit splits off a breeze that pierces'],
      [350, 3],
      {
        not: [160],
        unlock: 5,
        tier: Tier.Promote,
      },
    ),
    card(
      159,
      ['真空', 'Vacuum'],
      ['飓风吸引敌人，并在命中处爆开', 'Draws enemies in and bursts where it hits'],
      [140, 200],
      {
        needs: [281],
        unlock: 7,
        tier: Tier.Ultimate,
        debuffs: [
          { id: 317, range: 140 },
          { id: 414, traction: 180 },
        ],
      },
    ),
    card(
      162,
      ['静电真空', 'Static'],
      ['爆开伤害+50%，并使敌人麻痹', 'Bursts deal 50% more damage and paralyze'],
      [600],
      {
        needs: [159],
        tier: Tier.Promote,
        debuffs: [{ id: 405, time: 0.6 }],
      },
    ),
    card(
      161,
      ['风暴之子', 'Child of the Storm'],
      ['首次命中时留下一股小龙卷风', 'The first hit leaves a little tornado'],
      [700, 0, 4],
      {
        needs: [149],
        unlock: 4,
        tier: Tier.Harmony,
      },
    ),
  ],
  upgrades: [
    mastery(15701, Series.Wind, 50),
    upgrade(658, ['<u>连环飓风</>不再降低伤害', '<u>Gust after Gust</> no longer weakens the wind'], [], {
      card: 282,
    }),
    mastery(15703, Series.Wind, 80),
    mastery(15704, Series.Wind, 120),
    upgrade(659, ['小龙卷风消散时再放出飓风', 'A little tornado ends in a hurricane']),
    upgrade(660, ['15%概率使敌人眩晕', 'May stun (15%)'], [150], { debuffs: [{ id: 407, time: 1 }] }),
    upgrade(661, ['每次多放出1股飓风，伤害-10%', 'One more hurricane each time, damage -10%'], [-100]),
  ],
};
