/*
 * Lists the gem effects for Rolling Log and Grenade and joins them into one list of the Physics
 * family. Unlike the gems of the other spell families, these are not in the lookup of the grand
 * gems, so a grand relative of one of them would first need this list added there.
 */
import { Family, from, type Gem, gem, share } from '#bundles/excel/things/gems/Gem';

const { Physics } = Family;

/**
 * In 6100 the parts have different units: '25/300' is 2.5% damage and a slow that lasts 0.3 s
 * longer.
 */
const rollingLog = [
  gem(
    6099,
    Physics,
    ['重木', 'Heavy Log'],
    ['滚木伤害+{X}%，击退距离+{Y}%', 'Rolling Log deals {X}% more damage and pushes {Y}% farther'],
    [2, 5, 6],
    from(2, '30/50', '50/80', '80/120', '120/160', '170/200', '230/250', '300/300'),
  ),
  gem(
    6100,
    Physics,
    ['湿木', 'Soaked Log'],
    ['滚木伤害+{X}%，其减速延长{Y}秒', 'Rolling Log: {X}% more damage, its slow lasts {Y} s longer'],
    [1],
    from(2, '25/300', '40/500', '60/700', '90/900', '130/1200', '180/1600', '250/2000'),
  ),
  gem(
    6101,
    Physics,
    ['勤工', 'Diligence'],
    ['滚木冷却加快{X}%', 'Rolling Log recharges {X}% faster'],
    [2, 3],
    share(1),
  ),
  gem(
    6279,
    Physics,
    ['撞晕', 'Stunning Log'],
    ['滚木命中时{X}%概率眩晕怪物2秒', 'Rolling Log: {X}% chance to stun for 2 s'],
    [3],
    from(3, 80, 120, 160, 210, 270, 350),
  ),
  gem(
    1005,
    Physics,
    ['巨木', 'Giant Log'],
    [
      '滚木增大{X}%，冲破{Y}次拦截，并能击中飞行怪物',
      'Rolling Log: {X}% larger, breaks through ×{Y}, and hits flyers',
    ],
    [6],
    from(5, '10/1', '15/2', '20/3', '30/5'),
  ),
];

/**
 * 6261 rises in both parts, from a 10% chance of a second blast at 30% damage to 32% at full
 * damage. The text of 1008 shows only the first part of its values.
 */
const grenade = [
  gem(
    6261,
    Physics,
    ['双响', 'Double Bang'],
    ['榴弹有{X}%概率再爆炸一次，伤害为{Y}%', 'Grenade: {X}% chance to go off again at {Y}% damage'],
    [6],
    from(3, '100/300', '130/400', '170/500', '210/600', '260/800', '320/1000'),
  ),
  gem(
    6288,
    Physics,
    ['燃烧弹', 'Incendiary'],
    ['榴弹爆炸后，地面燃烧{X}秒', 'Grenade leaves ground that burns for {X} s'],
    [2],
    from(4, 1100, 1400, 1800, 2300, 3000),
  ),
  gem(
    1008,
    Physics,
    ['臂力', 'Strong Arm'],
    ['榴弹投掷距离+{X}%', 'Grenade is thrown {X}% farther'],
    [2],
    from(2, '50/48', '80/76', '120/114', '160/152', '200/190', '250/238', '300/285'),
  ),
];

/** What gems add to the physical skills. */
export const physicalGems: readonly Gem[] = [...rollingLog, ...grenade];
