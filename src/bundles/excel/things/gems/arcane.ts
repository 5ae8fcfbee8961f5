/*
 * Builds the gems that strengthen Arcane Missiles, Pulsed Laser and Focusing Laser, in one list
 * per skill, and joins them for export. A gem call takes an id, a family, the Chinese and English
 * names, the effect text in both languages, the slots the gem fits and its values. A list given to
 * from begins with the lowest quality of the gem and holds one value for each quality up to 8. The
 * parts of a value between slashes stand in the order of {X} and {Y}. Some of these gems are
 * looked up by id when the grand gems are built.
 */
import { Family, from, type Gem, gem, share } from '#bundles/excel/things/gems/Gem';

/**
 * Only the missile gems belong to Arcane; the gems of both lasers are Ray, although all three
 * lists are exported together.
 */
const { Arcane, Ray } = Family;

/**
 * Keep the first quality and the number of values in step: from(3) needs six values and from(5)
 * needs four to end at quality 8. Percentages are in thousandths and times in milliseconds, while
 * counts are plain, so '80/400' in 6057 is a chance of 8% and 0.4 s at quality 3. The number in
 * 6056 is a penalty and therefore falls, from 45% to 27%. The grand gem 10101 copies 6060 and
 * takes slot 2, which 6060 must not fit if both are to be worn.
 */
const missiles = [
  gem(
    6055,
    Arcane,
    ['贯穿飞弹', 'Piercing Missiles'],
    ['奥术飞弹穿透+{X}，伤害+{Y}%', 'Arcane Missiles: pierce +{X}, {Y}% more damage'],
    [2],
    from(3, '1/20', '1/40', '1/60', '1/90', '1/130', '1/180'),
  ),
  gem(
    6056,
    Arcane,
    ['分流飞弹', 'Divided Missiles'],
    ['奥术飞弹+1枚，但伤害-{X}%', 'One more Arcane Missile, but all deal {X}% less damage'],
    [5],
    from(4, 450, 420, 380, 330, 270),
  ),
  gem(
    6274,
    Arcane,
    ['飞弹齐射', 'Missile Volley'],
    ['奥术飞弹+{X}枚，但伤害-{Y}%', '{X} more Arcane Missiles, but all deal {Y}% less damage'],
    [2],
    from(5, '2/600', '2/550', '2/480', '3/500'),
  ),
  gem(
    6275,
    Arcane,
    ['额外飞弹', 'Spare Missile'],
    ['奥术飞弹+{X}枚', 'Arcane Missiles: {X} more'],
    [6],
    from(8, 1),
  ),
  gem(
    6057,
    Arcane,
    ['麻痹飞弹', 'Numbing Missiles'],
    ['奥术飞弹命中时{X}%概率麻痹怪物{Y}秒', 'Arcane Missiles: {X}% chance to paralyze for {Y} s'],
    [1, 4],
    from(3, '80/400', '110/500', '150/600', '200/700', '250/800', '300/1000'),
  ),
  gem(
    6058,
    Arcane,
    ['寒霜飞弹', 'Frost Missiles'],
    ['奥术飞弹命中时{X}%概率冰冻怪物1秒', 'Arcane Missiles: {X}% chance to freeze for 1 s'],
    [1],
    from(3, 40, 55, 75, 100, 130, 160),
  ),
  gem(
    6059,
    Arcane,
    ['乱神飞弹', 'Dazing Missiles'],
    ['奥术飞弹对眩晕怪物伤害+{X}%', 'Arcane Missiles deal {X}% more damage to stunned monsters'],
    [5],
    share(3, 2),
  ),
  gem(
    1000,
    Arcane,
    ['孤影', 'Lone Shadow'],
    [
      '奥术飞弹伤害+{X}%，只击中1个怪物时，向另一个怪物射出暗影箭',
      'Arcane Missiles: {X}% more damage, and a shadow bolt if only one monster is hit',
    ],
    [3],
    from(5, '20/1', '60/1', '120/1', '200/1'),
  ),
  gem(
    6060,
    Arcane,
    ['暗影风暴', 'Shadow Storm'],
    ['奥术飞弹每命中{X}次，释放{Y}轮暗影风暴', 'Every {X} hits of Arcane Missiles: shadow storm ×{Y}'],
    [1, 4],
    from(5, '30/1', '26/1', '24/2', '20/2'),
  ),
];

/**
 * In 6078 a better gem needs fewer casts, so the first part falls while the second rises: '6/1000'
 * is a sweep at 100% damage every 6 casts, '3/1500' one at 150% every 3 casts. The grand gem 10106
 * reuses both texts of 6078 with its own values, so a new order of the parts has to be made there
 * too.
 */
const pulsedLaser = [
  gem(
    6074,
    Ray,
    ['震慑激光', 'Stunning Laser'],
    ['脉冲激光命中时{X}%概率眩晕怪物1秒', 'Pulsed Laser: {X}% chance to stun for 1 s'],
    [3],
    from(3, 20, 30, 40, 55, 70, 90),
  ),
  gem(
    6075,
    Ray,
    ['余震激光', 'Aftershock Laser'],
    [
      '脉冲激光伤害次数+{X}，结束时眩晕怪物{Y}秒',
      'Pulsed Laser: pulses +{X}, and it ends with a stun of {Y} s',
    ],
    [4],
    from(4, '1/300', '1/500', '1/800', '2/1000', '2/1500'),
  ),
  gem(
    6076,
    Ray,
    ['长鸣激光', 'Lasting Laser'],
    ['脉冲激光伤害次数+{X}', 'Pulsed Laser: pulses +{X}'],
    [6],
    from(4, 1, 2, 3, 4, 5),
  ),
  gem(
    6077,
    Ray,
    ['分光', 'Splitting Light'],
    ['脉冲激光+{X}道，但伤害-{Y}%', 'Pulsed Laser: beams +{X}, but {Y}% less damage'],
    [5],
    from(4, '1/400', '1/350', '1/280', '1/200', '2/350'),
  ),
  gem(
    6078,
    Ray,
    ['射线扫射', 'Ray Sweep'],
    [
      '每施放{X}次脉冲激光，射线扫射一次，伤害为{Y}%',
      'Every {X} casts of Pulsed Laser: a sweep at {Y}% damage',
    ],
    [2],
    from(4, '6/1000', '5/1000', '5/1500', '4/1500', '3/1500'),
  ),
  gem(
    6079,
    Ray,
    ['快充', 'Fast Charge'],
    ['脉冲激光冷却加快{X}%', 'Pulsed Laser recharges {X}% faster'],
    [3, 6],
    share(1),
  ),
  gem(
    6258,
    Ray,
    ['折射', 'Refracting'],
    [
      '脉冲激光伤害+{X}%，并从击败的怪物身上折射',
      'Pulsed Laser: {X}% more damage, and kills refract it to another monster',
    ],
    [3],
    from(4, 20, 40, 60, 90, 120),
  ),
  gem(
    6259,
    Ray,
    ['棱镜', 'Prismatic'],
    [
      '脉冲激光从击败的怪物身上折射，折射伤害+{X}%',
      'Kills refract Pulsed Laser, which then deals {X}% more damage',
    ],
    [2],
    from(6, 200, 400, 700),
  ),
];

/**
 * The extension in 6080 is in milliseconds, 0.2 s per kill at quality 3 and 1 s at quality 8. Its
 * grand relative 10107 gives 600, 800 and 1200 at qualities 6 to 8, against 500, 700 and 1000
 * here, so raising these numbers can overtake it.
 */
const focusingLaser = [
  gem(
    6080,
    Ray,
    ['不灭光束', 'Undying Beam'],
    ['聚焦激光每击败1个怪物，延长{X}秒', 'Each kill makes Focusing Laser last {X} s longer'],
    [5],
    from(3, 200, 300, 400, 500, 700, 1000),
  ),
  gem(
    6081,
    Ray,
    ['长明', 'Long Beam'],
    ['聚焦激光持续时间+{X}%', 'Focusing Laser lasts {X}% longer'],
    [1, 3],
    share(1.8),
  ),
  gem(
    6082,
    Ray,
    ['冰镜', 'Ice Mirror'],
    ['聚焦激光命中冰冻怪物时{X}%概率折射', 'Focusing Laser: {X}% chance to be refracted by frozen monsters'],
    [2],
    from(3, 100, 140, 200, 270, 350, 450),
  ),
  gem(
    6083,
    Ray,
    ['聚能', 'Quick Focus'],
    ['聚焦激光冷却加快{X}%', 'Focusing Laser recharges {X}% faster'],
    [3],
    share(1),
  ),
  gem(
    1009,
    Ray,
    ['双生光束', 'Twin Beams'],
    [
      '施放聚焦激光时，额外射出{X}道连锁光束，伤害为20%，次数+{Y}',
      'Focusing Laser: chained beams +{X} at 20% damage, pulses +{Y}',
    ],
    [4],
    from(6, '1/1/400', '1/5/400', '2/2/400'),
  ),
];

/** What gems add to the arcane skills. */
export const arcaneGems: readonly Gem[] = [...missiles, ...pulsedLaser, ...focusingLaser];
