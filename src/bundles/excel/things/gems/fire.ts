/*
 * Lists what gems do for Fireball and Meteor and joins both lists, Fireball first. The entries are
 * data for the gem builder and carry their texts in Chinese and English. The grand gems derive
 * stronger relatives from 6065 and 6096, so those ids and the order of their value parts matter
 * beyond this list.
 */
import { Family, from, type Gem, gem, share } from '#bundles/excel/things/gems/Gem';

const { Fire } = Family;

/**
 * The grand gem 10102 appends a remark on double size to both texts of 6065, so these must go on
 * reading well with a clause added and end without a full stop. In 6276 the second part is a
 * ceiling: '5/300' adds 0.5% of the maximum health, but no more than 30% of the attack.
 */
const fireBall = [
  gem(
    6061,
    Fire,
    ['烈爆', 'Great Blast'],
    ['火球爆炸伤害+{X}%，范围+{Y}%', 'Explosions of Fireball: {X}% more damage, {Y}% wider'],
    [6],
    from(2, '30/40', '50/60', '80/90', '110/120', '160/160', '220/200', '300/250'),
  ),
  gem(
    6062,
    Fire,
    ['焦土', 'Scorched Earth'],
    ['火球爆炸后，地面燃烧{X}秒', 'Explosions of Fireball leave ground that burns for {X} s'],
    [1],
    from(3, 800, 1100, 1500, 1900, 2400, 3000),
  ),
  gem(
    6063,
    Fire,
    ['直击', 'Direct Hit'],
    ['火球直接命中的伤害+{X}%', 'Direct hits of Fireball deal {X}% more damage'],
    [2],
    share(3),
  ),
  gem(
    6064,
    Fire,
    ['余烬', 'Embers'],
    ['火球命中后点燃怪物{X}秒', 'Fireball sets monsters on fire for {X} s'],
    [1, 3],
    from(3, 1000, 1500, 2000, 2500, 3000, 4000),
  ),
  gem(
    6065,
    Fire,
    ['烈焰风暴', 'Fire Storm'],
    ['火球每命中{X}次，释放{Y}轮火焰风暴', 'Every {X} hits of Fireball: fire storm ×{Y}'],
    [2, 4],
    from(5, '16/1', '14/1', '12/1', '10/1'),
  ),
  gem(
    6067,
    Fire,
    ['弹跳火球', 'Bouncing Fire'],
    [
      '火球伤害+{X}%，命中后弹向另一个怪物',
      'Fireball: {X}% more damage, and it bounces on to another monster',
    ],
    [5],
    from(5, 10, 30, 50, 80),
  ),
  gem(
    6277,
    Fire,
    ['跃动火球', 'Leaping Fire'],
    [
      '火球命中后弹向另一个怪物，且伤害+{X}%',
      'Fireball bounces on to another monster and deals {X}% more damage there',
    ],
    [3],
    from(6, 100, 200, 300),
  ),
  gem(
    6276,
    Fire,
    ['焚身', 'Immolating'],
    [
      '火球附加怪物最大血量{X}%的伤害，不超过攻击力的{Y}%',
      'Fireball adds {X}% of the maximum health, up to {Y}% of your attack',
    ],
    [4],
    from(4, '5/300', '8/400', '12/500', '16/700', '20/900'),
  ),
  gem(
    1001,
    Fire,
    ['迸火', 'Sparking'],
    [
      '火球击败怪物时溅出{X}朵火花，命中时{Y}朵',
      'Fireball throws sparks from its victims: {X} at a kill, {Y} at a hit',
    ],
    [6],
    from(6, '2/1/5', '3/1/10', '5/1/15'),
  ),
];

/**
 * The third part in 6096 is the 40% damage that the text spells out, so '12/2/400' calls down two
 * little meteors every 12 hits. The grand gem 10110 repeats the same 400 because it keeps this
 * text.
 */
const meteor = [
  gem(
    6096,
    Fire,
    ['流星雨', 'Meteor Shower'],
    [
      '陨石每命中{X}次，召来{Y}颗小陨石，伤害为40%',
      'Every {X} hits of Meteor call down {Y} little meteors at 40% damage',
    ],
    [4],
    from(5, '12/2/400', '10/2/400', '12/3/400', '10/3/400'),
  ),
  gem(
    6260,
    Fire,
    ['冰火', 'Fire and Ice'],
    ['陨石对冰冻怪物伤害+{X}%', 'Meteor deals {X}% more damage to frozen monsters'],
    [6],
    share(3, 2),
  ),
];

/** What gems add to the fire skills. */
export const fireGems: readonly Gem[] = [...fireBall, ...meteor];
