/*
 * Describes a piercing cone of ice that slows and slightly pushes enemies from the start, through
 * two base debuffs. Its cards follow two rival lines: ice shards, opened by 111, and the rapid Ice
 * Rifle, card 112, which sends new cones from hit to hit. Because 226, 227 and 114 need 111, and
 * 111 and 112 exclude each other, the whole shard line gives way to the rifle. The skill id 110 is
 * also used by a Frost Nova card, so it is not private to this object.
 */
import { card, mastery, Path, Series, type Skill, Tier, upgrade } from '#bundles/excel/skills/Skill';
import { text } from '#bundles/excel/table';

/**
 * Card 112 stores the bonus, not the total: 1800 on top of the normal 1000 makes 2800, the 280% in
 * its text. Card 224 lists the push before the pierce although its text says it the other way
 * round: 500 takes the base distance of 20 to 30, and 1 is one more enemy. With two copies each,
 * cards 222 and 224 raise piercing from 2 to 6. Card 225 has times 0 and is opened by upgrade 612,
 * so the two belong together. Freezing uses debuff 410 with its own time in each place: 1 for card
 * 114, 0.8 for card 170 and 0.6 for upgrade 610.
 */
export const iceCone: Skill = {
  id: 110,
  name: text('冰锥术', 'Ice Cone'),
  about: text(
    '射出贯穿敌人的冰锥，令他们行动迟缓。',
    'Fires a cone of ice that pierces enemies and slows them.',
  ),
  card: text('射出贯穿并减速敌人的冰锥', 'Fires a cone of ice that pierces and slows'),
  series: Series.Ice,
  unlock: 1,
  speed: 560,
  reach: 1000,
  path: Path.Straight,
  damage: 1.6,
  cooldown: 2.6,
  pierce: 2,
  debuffs: [
    { id: 406, time: 1.5, percentage: 250 },
    { id: 402, distance: 20 },
  ],
  cards: [
    card(221, ['冰锥强化', 'Harder Ice'], ['冰锥伤害+30%', 'Ice Cone deals 30% more damage'], [300], {
      times: 3,
    }),
    card(
      222,
      ['锋利冰锥', 'Sharp Cone'],
      ['伤害+15%，多穿透1个敌人', 'Damage +15%, pierces one more enemy'],
      [150, 1],
      {
        times: 2,
      },
    ),
    card(223, ['连续冰锥', 'Second Cone'], ['多施放1次冰锥', 'Casts once more'], [1, -250], { times: 2 }),
    card(
      224,
      ['寒冰冲击', 'Cold Shove'],
      ['多穿透1个敌人，击退距离+50%', 'Pierces one more enemy, pushes 50% farther'],
      [500, 1],
      {
        times: 2,
      },
    ),
    card(
      225,
      ['三重冰锥', 'Cones Abreast'],
      ['每次多射出1枚冰锥，伤害+10%', 'One more cone each time, damage +10%'],
      [1, 100],
      {
        times: 0,
        not: [112],
        tier: Tier.Harmony,
      },
    ),
    card(
      228,
      ['疾速冰锥', 'Swift Cone'],
      ['伤害+60%，飞行加快15%，多穿透1个敌人', 'Damage +60%, moves 15% faster, pierces one more enemy'],
      [300, 600],
      {
        unlock: 10,
        tier: Tier.Promote,
      },
    ),
    card(111, ['碎冰', 'Ice Shards'], ['首次命中时迸出3片碎冰', 'The first hit throws 3 shards'], [3, 500], {
      tier: Tier.Promote,
      not: [112],
    }),
    card(226, ['碎冰强化', 'Hard Shards'], ['碎冰伤害+50%', 'Shards deal 50% more damage'], [250], {
      needs: [111],
      times: 2,
    }),
    card(227, ['碎冰穿透', 'Piercing Shards'], ['碎冰多穿透1个敌人', 'Shards pierce one more enemy'], [1], {
      needs: [111],
      times: 2,
    }),
    card(114, ['冻结碎冰', 'Freezing Shards'], ['碎冰冻结敌人1秒', 'Shards freeze enemies for 1 s'], [], {
      needs: [111],
      unlock: 7,
      tier: Tier.Harmony,
      debuffs: [{ id: 410, time: 1 }],
    }),
    card(
      113,
      ['冻伤', 'Frostbite'],
      ['冰锥冻伤敌人，持续伤害4秒，可叠加3层', 'Frostbite hurts enemies for 4 s and stacks 3 times'],
      [],
      {
        tier: Tier.Promote,
        debuffs: [{ id: 404, time: 4, count: 3 }],
      },
    ),
    card(
      170,
      ['极寒', 'Deep Cold'],
      ['伤害+10%，冻结敌人0.8秒', 'Damage +10%, freezes enemies for 0.8 s'],
      [100],
      {
        unlock: 4,
        tier: Tier.Promote,
        debuffs: [{ id: 410, time: 0.8 }],
      },
    ),
    card(
      112,
      ['寒冰连射', 'Ice Rifle'],
      [
        '射击造成280%基础伤害，每次命中都会向下一个敌人射出新的冰锥',
        'Shots deal 280% base damage, and every hit sends a new cone at the next enemy',
      ],
      [1800],
      { needs: [221], not: [111], unlock: 6, tier: Tier.Ultimate },
    ),
  ],
  upgrades: [
    upgrade(610, ['碎冰冻结敌人0.6秒', 'Shards freeze enemies for 0.6 s'], [], {
      debuffs: [{ id: 410, time: 0.6 }],
    }),
    upgrade(611, ['<u>连续冰锥</>不再降低伤害', '<u>Second Cone</> no longer weakens the cones'], [], {
      card: 223,
    }),
    mastery(11003, Series.Ice, 80),
    upgrade(
      612,
      ['每场战斗都可获得<u>三重冰锥</>', '<u>Cones Abreast</> can turn up in any battle'],
      [0, 0, 1],
      {
        card: 225,
      },
    ),
    upgrade(613, ['对麻痹的敌人伤害+30%', 'Damage to paralyzed enemies +30%'], [300]),
    upgrade(614, ['冰锥碰到边墙后折返一次', 'Cones bounce off the edges once']),
    upgrade(615, ['首次命中时引发一次冰霜新星', 'The first hit sets off a frost nova']),
  ],
};
