/*
 * Holds the data for a thrown fireball whose explosion is part of the base skill, as debuff 301,
 * and not something a card has to add. The cards split into two directions: more balls with
 * sparks, burning and stuns, or the piercing Flame Burst, card 106. The not lists keep these
 * directions apart, and needs lists lead from simple damage cards to the stronger ones. Upgrades
 * then loosen some of these limits, for example by letting Flame Burst go with Double Throw.
 */
import { card, mastery, Path, Series, type Skill, Tier, upgrade } from '#bundles/excel/skills/Skill';
import { text } from '#bundles/excel/table';

/**
 * The exclusion around 106 is written from both sides for 107 and 218, but 108, 109 and 174 state
 * it only on their own entry, so read both ends before editing a not list. Card 106 brings its own
 * burning, debuff 401 for 3, the same as card 108. Blast range grows in thousandths: 350 on the
 * base range of 130 gives 175.5 for one copy of card 213. A stun chance can sit in two places:
 * card 174 keeps 300 in the debuff's probability, while upgrade 607 keeps 200 in its own values.
 */
export const fireBall: Skill = {
  id: 105,
  name: text('火球术', 'Fireball'),
  about: text('掷出火球，命中后爆炸，伤及周围的敌人。', 'Throws a ball of fire that explodes among enemies.'),
  card: text('掷出会爆炸的火球', 'Throws a ball of fire that explodes'),
  series: Series.Fire,
  unlock: 1,
  speed: 460,
  reach: 980,
  path: Path.Straight,
  damage: 1.4,
  cooldown: 2,
  radius: 60,
  debuffs: [{ id: 301, range: 130 }],
  cards: [
    card(217, ['火球强化', 'Hotter Fire'], ['火球伤害+30%', 'Fireball deals 30% more damage'], [300], {
      times: 3,
    }),
    card(214, ['猛烈爆炸', 'Fierce Blast'], ['爆炸伤害+35%', 'Explosions deal 35% more damage'], [350], {
      times: 3,
    }),
    card(213, ['爆炸扩散', 'Wide Blast'], ['爆炸范围+35%', 'Explosions reach 35% farther'], [350], {
      times: 2,
    }),
    card(218, ['双重火球', 'Double Throw'], ['多掷出1个火球', 'Throws one more ball'], [1, -250], {
      times: 2,
      not: [106],
    }),
    card(
      107,
      ['火花四溅', 'Flying Sparks'],
      ['爆炸时飞出3团小火焰', 'Explosions throw out 3 little flames'],
      [],
      { tier: Tier.Promote, not: [106] },
    ),
    card(108, ['点燃', 'Ignite'], ['爆炸点燃受伤的敌人', 'Explosions set enemies on fire'], [], {
      tier: Tier.Promote,
      not: [106],
      debuffs: [{ id: 401, time: 3 }],
    }),
    card(
      109,
      ['死亡印记', 'Death Mark'],
      ['被点燃的敌人死亡时爆炸', 'Burning enemies explode when they die'],
      [],
      {
        needs: [108],
        not: [106],
        unlock: 6,
        tier: Tier.Harmony,
        debuffs: [{ id: 403, range: 100, percentage: 1200 }],
      },
    ),
    card(174, ['震荡爆炸', 'Stunning Blast'], ['爆炸有30%概率使敌人眩晕', 'Explosions may stun (30%)'], [], {
      not: [106],
      unlock: 8,
      tier: Tier.Promote,
      debuffs: [{ id: 407, probability: 300, time: 1 }],
    }),
    card(
      220,
      ['蓄能火球', 'Charged Ball'],
      ['伤害+70%，冷却速度-5%', 'Damage +70%, cooldown speed -5%'],
      [700, 50],
      { times: 2 },
    ),
    card(
      219,
      ['火球齐射', 'Volley of Fire'],
      ['多掷出1个火球，伤害+10%', 'Throws one more ball, damage +10%'],
      [1, 100],
      { needs: [217], unlock: 12, tier: Tier.Harmony },
    ),
    card(
      106,
      ['烈焰爆破', 'Flame Burst'],
      [
        '火球穿透3个敌人，逐一引爆两次并点燃他们',
        'Pierces 3 enemies, blasts each twice and sets them on fire',
      ],
      [3],
      {
        needs: [214],
        not: [107, 218],
        unlock: 1,
        tier: Tier.Ultimate,
        debuffs: [
          { id: 302, range: 100, percentage: 800 },
          { id: 401, time: 3 },
        ],
      },
    ),
    card(215, ['贯穿烈焰', 'Piercing Flame'], ['烈焰多穿透2个敌人', 'Flames pierce 2 more enemies'], [2], {
      needs: [106],
      times: 2,
      tier: Tier.Promote,
    }),
  ],
  upgrades: [
    mastery(10501, Series.Fire, 50),
    mastery(10502, Series.Fire, 80),
    upgrade(606, ['<u>双重火球</>不再降低伤害', '<u>Double Throw</> no longer weakens the balls'], [], {
      card: 218,
    }),
    mastery(10504, Series.Fire, 120),
    upgrade(607, ['火球有20%概率使敌人眩晕', 'Balls may stun (20%)'], [200], {
      debuffs: [{ id: 407, time: 1.5 }],
    }),
    upgrade(608, ['爆炸总会点燃敌人', 'Explosions always set enemies on fire'], [], {
      debuffs: [{ id: 401, time: 2 }],
    }),
    upgrade(
      609,
      [
        '<u>烈焰爆破</>随时可得，并可与双重火球并存',
        '<u>Flame Burst</> needs no other card and goes with Double Throw',
      ],
      [],
      { card: 106 },
    ),
  ],
};
