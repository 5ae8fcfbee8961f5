/*
 * Collects the gems that concern the wall: what protects it, what repairs it, the damage its
 * condition grants and what it sends out when hurt. All belong to the family Other, and the four
 * lists are joined into one export, the last two after passing through special. The grand gems
 * copy 6048 from the result.
 */
import { defence, Family, from, type Gem, gem, share, special } from '#bundles/excel/things/gems/Gem';

const { Other } = Family;

/**
 * Health, shield and blocked hits are plain numbers here: 6044 at quality 1 gives 100 health and
 * takes 1 off each hit, and at quality 8 it gives 5000 and takes off 25. The first argument of
 * from is the quality, which is easily mistaken for a value: in 6268, from(2, 2, 3, ...) means 2
 * hits at quality 2 and 3 hits at quality 3. The time in 6050 is in milliseconds, so 3000 is 3 s.
 */
const protection = [
  gem(
    6044,
    Other,
    ['坚壁', 'Bulwark'],
    ['城墙血量+{X}，每次受到的伤害-{Y}', 'Wall health +{X}, {Y} less damage from each hit'],
    defence,
    from(1, '100/1', '200/2', '400/3', '700/5', '1200/8', '2000/12', '3200/18', '5000/25'),
  ),
  gem(
    6269,
    Other,
    ['高墙', 'Towering'],
    ['城墙血量+{X}', 'Wall health +{X}'],
    [1, 4],
    from(3, 500, 900, 1500, 2500, 4000, 6200),
  ),
  gem(
    6215,
    Other,
    ['护盾', 'Ward'],
    ['城墙护盾+{X}', 'Wall shield +{X}'],
    defence,
    from(1, 80, 160, 320, 560, 950, 1600, 2600, 4000),
  ),
  gem(
    6268,
    Other,
    ['格挡', 'Parrying'],
    ['城墙抵挡前{X}次攻击', 'The wall blocks the first {X} hits'],
    [3, 6],
    from(2, 2, 3, 4, 6, 8, 11, 15),
  ),
  gem(
    6045,
    Other,
    ['反震', 'Recoil'],
    [
      '抵挡前{X}次攻击，并反击攻击力{Y}%的伤害',
      'Blocks the first {X} hits and strikes back with {Y}% of your attack',
    ],
    [2],
    from(3, '2/1000', '3/1500', '4/2000', '6/2500', '8/3000', '10/4000'),
  ),
  gem(
    6050,
    Other,
    ['庇佑', 'Sanctuary'],
    [
      '城墙血量首次低于25%时，免疫伤害{X}秒',
      'The wall takes no damage for {X} s when it first falls below 25%',
    ],
    [2, 5],
    from(4, 3000, 4000, 5000, 7000, 9000),
  ),
];

/**
 * 6052 and 6231 restore fixed points, whereas 6053 and 6054 restore a percentage and so grow with
 * the health of the wall. In 6052 the first 1 is the quality and the second the health per kill,
 * which rises to 26 at quality 8.
 */
const repair = [
  gem(
    6052,
    Other,
    ['汲取', 'Leech'],
    ['每击败1个怪物，城墙恢复{X}点血量', 'Each kill restores {X} wall health'],
    [3, 6],
    from(1, 1, 2, 3, 5, 8, 12, 18, 26),
  ),
  gem(
    6053,
    Other,
    ['战利', 'Trophy'],
    ['击败精英或首领时，城墙恢复{X}%血量', 'Killing an elite or a boss restores {X}% wall health'],
    [3, 5, 6],
    share(0.6, 2),
  ),
  gem(
    6054,
    Other,
    ['休整', 'Respite'],
    ['每完成1波，城墙恢复{X}%血量', 'Each finished wave restores {X}% wall health'],
    [1, 2, 6],
    share(0.2, 3),
  ),
  gem(
    6231,
    Other,
    ['灵感', 'Inspiring'],
    ['每次选择技能卡时，城墙恢复{X}点血量', 'Each card pick restores {X} wall health'],
    [2, 5],
    from(2, 15, 30, 50, 90, 150, 240, 380),
  ),
];

/** The damage that the state of the wall gives. */
const strengthOfTheWall = [
  gem(
    6227,
    Other,
    ['固若金汤', 'Unbroken'],
    ['城墙满血时伤害+{X}%', '{X}% more damage while the wall is unhurt'],
    [3, 5],
    share(1.1, 2),
  ),
  gem(
    6046,
    Other,
    ['死守', 'Last Line'],
    ['对城墙附近的怪物伤害+{X}%', '{X}% more damage to monsters near the wall'],
    [1, 2, 3],
    share(1.4),
  ),
  gem(
    6237,
    Other,
    ['哀兵', 'Embittered'],
    ['城墙每损失10%血量，伤害+{X}%', '{X}% more damage for every 10% of wall health lost'],
    [1, 6],
    share(0.4, 3),
  ),
  gem(
    6051,
    Other,
    ['背水', 'Desperation'],
    ['城墙血量低于30%时伤害+{X}%', '{X}% more damage while the wall is below 30%'],
    defence,
    share(2.5, 2),
  ),
];

/** What the wall sends out when it is hurt. */
const revenge = [
  gem(
    6048,
    Other,
    ['战车', 'Siege Cart'],
    ['城墙每损失15%血量，放出{X}排滚木', 'Rolling Log ×{X} for every 15% of wall health lost'],
    [6],
    from(4, 1, 2, 3, 4, 5),
  ),
  gem(
    6273,
    Other,
    ['山崩', 'Landslide'],
    ['城墙每损失{X}%血量，放出{Y}排滚木', 'For every {X}% of wall health lost: Rolling Log ×{Y}'],
    [3],
    from(4, '300/2', '300/3', '300/4', '300/5', '300/7'),
  ),
  gem(
    6047,
    Other,
    ['寸土不让', 'Unyielding'],
    ['城墙每损失4%血量，放出1排滚木', 'A Rolling Log for every 4% of wall health lost'],
    [2],
    from(8, 1),
  ),
  gem(
    6049,
    Other,
    ['天罚', 'Wrathful'],
    ['城墙每损失{X}%血量，落下{Y}颗陨石', 'For every {X}% of wall health lost: Meteor ×{Y}'],
    [4],
    from(4, '200/2', '180/3', '160/4', '140/5', '120/6'),
  ),
];

/**
 * A new gem has to go into the list that suits its treatment, since only the damage and revenge
 * gems are handed to special. The grand relative of 6048 spreads the gem found here, so it also
 * carries over whatever special has set on it.
 */
export const wallGems: readonly Gem[] = [
  ...protection,
  ...repair,
  ...special([...strengthOfTheWall, ...revenge]),
];
