/*
 * Describes as plain data how gems change Lightning Strike, Chain Lightning, Electric Net and Ball
 * Lightning. Each skill has its own list, and the lists are joined in that order into a single
 * export of one family. No gem refers to another here, but the grand gems copy 6069, 1013 and 6098
 * by id, with their family and texts, so that module needs these three to be present when it
 * loads.
 */
import { Family, from, type Gem, gem, share } from '#bundles/excel/things/gems/Gem';

const { Electricity } = Family;

/**
 * The two parts of 6069 do not rise together: '1/20', '1/60', '2/20', '2/60' go from 2% to 6%
 * damage with one chain, then start again at 2% with two chains. In 6072 the hits needed fall from
 * 10 to 5 while the damage rises from 80% to 160%, so a better gem strikes both more often and
 * harder. Lists that start at quality 2, such as 6071, need seven values.
 */
const lightningStrike = [
  gem(
    6069,
    Electricity,
    ['连锁', 'Chained'],
    [
      '雷击命中时额外放出{X}道闪电链，伤害+{Y}%',
      'Lightning Strike releases Chain Lightning ×{X} and deals {Y}% more damage',
    ],
    [4],
    from(5, '1/20', '1/60', '2/20', '2/60'),
  ),
  gem(
    6070,
    Electricity,
    ['超载', 'Overload'],
    [
      '雷击击败怪物时，所有技能剩余冷却缩短{X}%',
      'Kills of Lightning Strike cut all running cooldowns by {X}%',
    ],
    [3, 5, 6],
    share(0.8, 2),
  ),
  gem(
    6071,
    Electricity,
    ['轰雷', 'Rolling Thunder'],
    ['雷爆范围+{X}%，伤害+{Y}%', "Lightning Strike's blasts: {X}% wider, {Y}% more damage"],
    [1],
    from(2, '40/30', '60/50', '90/80', '120/110', '160/160', '200/220', '250/300'),
  ),
  gem(
    6072,
    Electricity,
    ['雷池', 'Thunder Pool'],
    ['雷击每命中{X}次，对周围造成{Y}%伤害', 'Every {X} hits of Lightning Strike: {Y}% damage all around'],
    [2],
    from(3, '10/800', '9/900', '8/1000', '7/1200', '6/1400', '5/1600'),
  ),
  gem(
    6073,
    Electricity,
    ['麻痹雷击', 'Numbing Strike'],
    [
      '雷击伤害+{X}%，其麻痹延长{Y}秒',
      'Lightning Strike: {X}% more damage, its paralysis lasts {Y} s longer',
    ],
    [3],
    from(2, '25/200', '40/300', '60/400', '90/500', '130/700', '180/900', '250/1200'),
  ),
  gem(
    6242,
    Electricity,
    ['雷鸣不止', 'Ceaseless Thunder'],
    ['雷击有{X}%概率再施放一次', 'Lightning Strike: {X}% chance to be cast once more'],
    [6],
    share(1.6, 3),
  ),
  gem(
    1003,
    Electricity,
    ['灼伤', 'Cauterising'],
    ['雷击命中后，怪物受到的治疗-{X}%，持续{Y}秒', 'Victims of Lightning Strike heal {X}% less for {Y} s'],
    [6],
    from(2, '200/3000', '300/3000', '400/4000', '500/4000', '650/5000', '800/5000', '1000/6000'),
  ),
];

/**
 * Going from quality 3 to 4, 6087 changes from '1/40' to '2/20': one more bounce, but 2% extra
 * damage instead of 4%. The times in 6088 and 6089 are milliseconds, from 1 s at quality 3 to 4 s
 * at quality 8. In 1010, '2/1' means two forks that bounce once each, and '2/2' two forks that
 * bounce twice.
 */
const lightningChain = [
  gem(
    6087,
    Electricity,
    ['弹射', 'Bouncing'],
    ['闪电链弹射次数+{X}，伤害+{Y}%', 'Chain Lightning: bounces +{X}, {Y}% more damage'],
    [5, 6],
    from(2, '1/10', '1/40', '2/20', '2/50', '3/30', '3/60', '4/50'),
  ),
  gem(
    6088,
    Electricity,
    ['残电', 'Residual'],
    ['闪电链击败怪物时，留下{X}秒的电磁场', 'Kills of Chain Lightning leave an electric field for {X} s'],
    [2],
    from(3, 1000, 1500, 2000, 2500, 3000, 4000),
  ),
  gem(
    6089,
    Electricity,
    ['引燃', 'Igniting'],
    ['闪电链命中后点燃怪物{X}秒', 'Chain Lightning sets monsters on fire for {X} s'],
    [1],
    from(3, 1000, 1500, 2000, 2500, 3000, 4000),
  ),
  gem(
    1010,
    Electricity,
    ['分叉闪电', 'Forked Lightning'],
    [
      '闪电链每次施放的首次命中，分出{X}道电击，各弹射{Y}次',
      'The first hit of Chain Lightning: forks ×{X}, which bounce ×{Y}',
    ],
    [2],
    from(5, '1/1', '2/1', '2/2', '3/3'),
  ),
];

/**
 * The text of 6286 has no placeholder, so its value never shows there, and the gem exists at
 * quality 8 alone. The grand gem 10112 enlarges the net by 28%, 36% and 48% at qualities 6 to 8,
 * where 1013 gives 25%, 30% and 40%; keep that distance when changing either.
 */
const electricNet = [
  gem(
    6097,
    Electricity,
    ['收束电网', 'Narrow Net'],
    ['电磁网变窄，但长度+{X}%，伤害+{Y}%', 'A narrower Electric Net: {X}% longer, {Y}% more damage'],
    [3],
    from(3, '80/150', '110/200', '150/260', '200/330', '250/420', '300/550'),
  ),
  gem(
    6286,
    Electricity,
    ['静电', 'Static'],
    ['电磁网每次命中射出1枚电弹', 'Each hit of Electric Net fires a lightning bolt'],
    [3],
    from(8, '1/0'),
  ),
  gem(
    6287,
    Electricity,
    ['场能', 'Field Power'],
    [
      '电磁网命中力场中的怪物时，放出{X}道闪电链',
      'Electric Net releases Chain Lightning ×{X} from monsters in a field',
    ],
    [6],
    from(6, 1, 2, 3),
  ),
  gem(
    1013,
    Electricity,
    ['广域电网', 'Vast Net'],
    ['电磁网范围+{X}%', 'Electric Net is {X}% larger'],
    [6],
    from(2, 80, 120, 160, 200, 250, 300, 400),
  ),
];

/**
 * Values of 6098 have three parts, though its text has two placeholders: '3900/1/500' is a volley
 * every 3.9 s, a pierce of 1, and 500 for the 50% damage written out in the text. A change to the
 * third part therefore means editing both languages, and the grand gem 10115, which copies them.
 * In 6290 the interval shrinks as the field lasts longer: at quality 5 a field of 1.5 s comes
 * every 3 s, but at quality 8 one of 3 s comes every 1.5 s, so the fields overlap.
 */
const ballLightning = [
  gem(
    6098,
    Electricity,
    ['裂变', 'Fission'],
    [
      '闪电球每{X}秒射出6枚电弹，穿透{Y}个怪物，伤害为50%',
      'Ball Lightning fires 6 bolts every {X} s, which pierce {Y}, at 50% damage',
    ],
    [2],
    from(5, '3900/1/500', '3300/1/500', '2800/1/500', '2400/1/500'),
  ),
  gem(
    6243,
    Electricity,
    ['反弹蓄能', 'Rebound Charge'],
    ['闪电球每反弹1次伤害+{X}%，最多{Y}次', 'Ball Lightning: {X}% more damage per rebound, up to {Y}'],
    [3],
    from(3, '80/2', '110/2', '150/3', '200/3', '260/4', '330/5'),
  ),
  gem(
    6285,
    Electricity,
    ['破绽', 'Exposing'],
    ['闪电球命中的怪物，5秒内受到的伤害+{X}%', 'Victims of Ball Lightning take {X}% more damage for 5 s'],
    [2],
    share(1.5, 3),
  ),
  gem(
    6290,
    Electricity,
    ['奇点', 'Singularity'],
    ['闪电球每{X}秒留下一个{Y}秒的引力场', 'Every {X} s, Ball Lightning leaves a field that pulls for {Y} s'],
    [6],
    from(5, '3000/1500', '2500/2000', '2000/2500', '1500/3000'),
  ),
  gem(
    1014,
    Electricity,
    ['雷霆谢幕', 'Grand Finale'],
    [
      '闪电球范围+{X}%，结束时麻痹周围的怪物4秒',
      'Ball Lightning is {X}% larger and ends with a paralysis of 4 s',
    ],
    [3],
    from(3, 50, 80, 110, 150, 200, 260),
  ),
];

/** What gems add to the electric skills. */
export const electricGems: readonly Gem[] = [
  ...lightningStrike,
  ...lightningChain,
  ...electricNet,
  ...ballLightning,
];
