/*
 * Lists the gem effects for Ice Cone and Frost Nova, all of the Ice family, and exports them as
 * one list. The grand gems find 6068 and 6084 in it by id and copy everything but the id, name,
 * slot, values and, for the storm, the text.
 */
import { Family, from, type Gem, gem, share } from '#bundles/excel/things/gems/Gem';

const { Ice } = Family;

/**
 * 6068 needs fewer hits as it improves, from 30 at quality 5 to 20 at quality 8. Its grand
 * relative 10103 sits in slot 3, so 6068 has to stay out of that slot for a hero to wear both.
 */
const iceCone = [
  gem(
    6068,
    Ice,
    ['冰风暴', 'Ice Storm'],
    ['冰锥术每命中{X}次，释放{Y}轮冰风暴', 'Every {X} hits of Ice Cone: ice storm ×{Y}'],
    [4],
    from(5, '30/1', '26/1', '23/1', '20/1'),
  ),
  gem(
    6240,
    Ice,
    ['急冻', 'Flash Freeze'],
    ['冰锥术命中时{X}%概率冰冻怪物{Y}秒', 'Ice Cone: {X}% chance to freeze for {Y} s'],
    [3],
    from(3, '50/600', '70/700', '90/800', '120/900', '150/1000', '200/1200'),
  ),
  gem(
    6241,
    Ice,
    ['寒流', 'Cold Current'],
    ['冰锥术击退距离+{X}%', 'Ice Cone pushes {X}% farther'],
    [2],
    from(2, 200, 300, 450, 600, 800, 1000, 1300),
  ),
  gem(
    6256,
    Ice,
    ['回旋冰锥', 'Rebounding Ice'],
    [
      '冰锥伤害+{X}%，并从战场边缘弹回1次',
      'Ice cones: {X}% more damage, and they rebound once from the edges',
    ],
    [3],
    from(4, 10, 20, 30, 45, 60),
  ),
  gem(
    6257,
    Ice,
    ['激荡冰锥', 'Ricocheting Ice'],
    ['冰锥从战场边缘弹回，每次伤害+{X}%', 'Ice cones rebound from the edges and deal {X}% more damage'],
    [2],
    from(6, 100, 200, 300),
  ),
  gem(
    1002,
    Ice,
    ['冰幕', 'Ice Curtain'],
    [
      '每施放10次冰锥术，落下{X}排冰柱并冰冻怪物，多伤害{Y}次',
      'Every 10 casts of Ice Cone: freezing pillars ×{X}, hits +{Y}',
    ],
    [6],
    from(6, '1/1/1', '1/2/2', '2/3/3'),
  ),
];

/**
 * 6084 takes its values from share, but its grand relative 10108 writes out 20, 30 and 45, so a
 * new factor here leaves that gem unchanged.
 */
const frostNova = [
  gem(
    6084,
    Ice,
    ['极寒', 'Deep Frost'],
    ['冰霜新星有{X}%概率无视抗性冰冻怪物', 'Frost Nova has a {X}% chance to freeze in spite of resistance'],
    [2, 5],
    share(1.8, 2),
  ),
  gem(
    6085,
    Ice,
    ['独舞', 'Solo'],
    [
      '冰霜新星只命中1个怪物时，冷却缩短{X}%',
      'Frost Nova: {X}% shorter cooldown after striking only one monster',
    ],
    [4],
    from(2, 150, 200, 260, 330, 420, 520, 650),
  ),
  gem(
    6086,
    Ice,
    ['寒潮', 'Cold Wave'],
    ['冰霜新星伤害+{X}%，范围+{Y}%', 'Frost Nova: {X}% more damage, {Y}% wider'],
    [5],
    from(2, '20/20', '35/30', '50/45', '75/60', '110/80', '150/100', '200/130'),
  ),
];

/** What gems add to the ice skills. */
export const iceGems: readonly Gem[] = [...iceCone, ...frostNova];
