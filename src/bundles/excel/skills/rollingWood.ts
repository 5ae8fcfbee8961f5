/*
 * Describes a log that rolls along the ground, pushing and slowing what it meets, as base stats
 * with cards and upgrades. `Path.Ground` goes with the rule in the text that flying enemies are
 * not affected. Card 237 leads to two replacements for the log, 126 and 293, which name each other
 * in `not`. Cards 239 and 122 also exclude 293, since they improve the slowing and the push, and
 * that tank no longer pushes.
 */
import { card, mastery, Path, Series, type Skill, Tier, upgrade } from '#bundles/excel/skills/Skill';
import { text } from '#bundles/excel/table';

/**
 * The push and the slow, shared by the plain log and card 126, so an edit here changes both. The
 * 300 of debuff 406 means 30% slower, for 1.5 s; card 239 makes that 2.5 s, and the 40% of card
 * 122 turns a push of 60 into 84.
 */
const knockBack = [
  { id: 402, distance: 60 },
  { id: 406, time: 1.5, percentage: 300 },
];

/**
 * Card 126 spreads `knockBack` after its own burn, so the flame tank keeps the push and the slow
 * of the log it replaces. Card 292 needs 290, whose -250 is the damage loss that upgrade 619
 * lifts. Upgrade 621 is an exception to the thousandths used elsewhere: its `lifePercentage` of 1
 * means 1%.
 */
export const rollingWood: Skill = {
  id: 121,
  name: text('滚木', 'Rolling Log'),
  about: text(
    '滚木碾过整个战场，击退沿途敌人并使其减速，对飞行的敌人无效。',
    'A log rolls up the field, throwing back and slowing all in its way, except what flies.',
  ),
  card: text('滚木碾过战场，击退敌人并使其减速', 'A log that throws enemies back and slows them'),
  series: Series.Physical,
  unlock: 1,
  speed: 190,
  reach: 950,
  path: Path.Ground,
  damage: 1.7,
  cooldown: 5.5,
  radius: 100,
  debuffs: knockBack,
  cards: [
    card(237, ['沉重滚木', 'Heavy Log'], ['滚木伤害+30%', 'Logs deal 30% more damage'], [300], { times: 3 }),
    card(
      238,
      ['光滑滚木', 'Smooth Log'],
      ['滚动与冷却加快10%', 'Rolls and cools down 10% faster'],
      [200, -100],
      { times: 2 },
    ),
    card(
      291,
      ['并排滚木', 'Logs Abreast'],
      ['每次多放1根滚木，冷却速度-5%', 'One more log each time, cooldown speed -5%'],
      [],
      { times: 2 },
    ),
    card(290, ['连环滚木', 'Log after Log'], ['多施放1次滚木', 'Sends one more log'], [1, -250, 0], {
      times: 2,
    }),
    card(239, ['泥泞', 'Mud'], ['滚木造成的减速延长1秒', 'Logs slow enemies 1 s longer'], [1], {
      times: 2,
      not: [293],
    }),
    card(
      122,
      ['撞晕', 'Knockout'],
      ['30%概率使敌人眩晕，多击退40%', 'Throws 40% farther back and may stun (30%)'],
      [],
      {
        not: [293],
        tier: Tier.Promote,
        debuffs: [
          { id: 402, percentage: 400 },
          { id: 407, probability: 300, time: 1 },
        ],
      },
    ),
    card(
      125,
      ['最后防线', 'Last Line'],
      ['敌人首次逼近城墙时，连放3次滚木', 'When enemies first come close, 3 logs roll at once'],
      [350, 3],
      { unlock: 5, tier: Tier.Harmony },
    ),
    card(292, ['滚木阵', 'Log Train'], ['多施放1次滚木', 'Sends one more log'], [1], {
      needs: [290],
      unlock: 12,
      tier: Tier.Promote,
    }),
    card(
      126,
      ['喷火战车', 'Flame Tank'],
      ['滚木换成喷火战车，点燃敌人', 'Flame tanks replace the logs and set enemies on fire'],
      [],
      {
        needs: [237],
        not: [293],
        unlock: 4,
        tier: Tier.Ultimate,
        debuffs: [{ id: 401, time: 3 }, ...knockBack],
      },
    ),
    card(
      293,
      ['超级战车', 'Super Tank'],
      ['滚木换成超级战车：不再击退，伤害+80%', 'A huge tank crushes instead of pushing, damage +80%'],
      [800],
      {
        needs: [237],
        not: [126],
        unlock: 10,
        tier: Tier.Ultimate,
      },
    ),
  ],
  upgrades: [
    mastery(12101, Series.Physical, 50),
    upgrade(619, ['<u>连环滚木</>不再降低伤害', '<u>Log after Log</> no longer weakens logs'], [], {
      card: 290,
    }),
    mastery(12103, Series.Physical, 80),
    mastery(12104, Series.Physical, 120),
    upgrade(620, ['滚木有25%概率使敌人眩晕', 'Logs may stun (25%)'], [250], {
      debuffs: [{ id: 407, time: 1 }],
    }),
    upgrade(621, ['喷火战车的灼烧附加敌人1%最大血量', "Flame tanks' burns also take 1% of full health"], [], {
      debuffs: [{ id: 401, lifePercentage: 1 }],
    }),
    upgrade(622, ['首个被撞到的敌人处发生爆炸', 'The first enemy hit sets off an explosion'], [], {
      debuffs: [{ id: 301, range: 100, damagePercentage: 500 }],
    }),
  ],
};
