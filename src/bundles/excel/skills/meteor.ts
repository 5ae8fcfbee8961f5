/*
 * Describes a falling meteor with a chance to stun, as base stats plus the cards and upgrades that
 * change it. Card 258 is the root of most of the tree: 171, 147 and 148 need it. Cards 147 and 148
 * name each other in `not`, which makes the larger meteor and the burning ground alternatives.
 * Cards 302 and 303 need 148, so they depend on 258 as well, while 263 builds on 262.
 */
import { card, mastery, Path, Series, type Skill, Tier, upgrade } from '#bundles/excel/skills/Skill';
import { text } from '#bundles/excel/table';

/**
 * The chance of a stun is stored in two places. The base skill keeps it inside debuff 407, where
 * 300 means 30%, but upgrade 642 has its 20% in the number list and only the 1.5 s in the debuff.
 * Card 259 adds 1 s to the stun, so 1 s becomes 2 s. In upgrade 644, 200 is the 20% chance and
 * 1000 the extra 100% that doubles the damage.
 */
export const meteor: Skill = {
  id: 146,
  name: text('陨石术', 'Meteor'),
  about: text('召唤陨石砸向敌人，有概率将其砸晕。', 'Calls a meteor down on an enemy; it may stun.'),
  card: text('召唤陨石从天而降', 'Calls a meteor down on an enemy'),
  series: Series.Physical,
  unlock: 11,
  speed: 2600,
  reach: 1020,
  path: Path.Free,
  damage: 3,
  cooldown: 4.2,
  radius: 260,
  debuffs: [{ id: 407, probability: 300, time: 1 }],
  cards: [
    card(258, ['沉重陨石', 'Heavy Meteor'], ['陨石伤害+30%', 'Meteors deal 30% more damage'], [300], {
      times: 3,
    }),
    card(262, ['流星', 'Falling Stars'], ['多召唤1颗陨石', 'One more meteor'], [1], {
      times: 2,
      tier: Tier.Promote,
    }),
    card(260, ['巨坑', 'Wide Crater'], ['撞击范围+25%', 'The impact reaches 25% farther'], [250], {
      times: 2,
    }),
    card(261, ['加速坠落', 'Steep Fall'], ['下落速度与伤害+15%', 'Fall speed and damage +15%'], [150, 300], {
      times: 2,
    }),
    card(259, ['重击', 'Concussion'], ['伤害+15%，眩晕延长1秒', 'Damage +15%, stuns 1 s longer'], [150, 1]),
    card(171, ['陨铁', 'Star Iron'], ['陨石伤害+60%', 'Meteors deal 60% more damage'], [600], {
      needs: [258],
      unlock: 8,
      tier: Tier.Promote,
    }),
    card(263, ['流星雨', 'Meteor Shower'], ['多召唤2颗陨石', 'Two more meteors'], [2], {
      needs: [262],
      unlock: 10,
      tier: Tier.Harmony,
    }),
    card(147, ['巨型陨石', 'Great Meteor'], ['陨石变大20%', 'Meteors are 20% larger'], [], {
      needs: [258],
      not: [148],
      unlock: 3,
      tier: Tier.Ultimate,
    }),
    card(
      148,
      ['燃烧陨石', 'Burning Meteor'],
      ['陨石落地后留下燃烧的地面', 'Meteors leave burning ground'],
      [],
      {
        needs: [258],
        not: [147],
        unlock: 6,
        tier: Tier.Ultimate,
        debuffs: [{ id: 413, time: 4 }],
      },
    ),
    card(
      302,
      ['炽热灰烬', 'Hot Ashes'],
      ['燃烧地面伤害+60%', 'Burning ground deals 60% more damage'],
      [600],
      {
        needs: [148],
        times: 2,
      },
    ),
    card(303, ['不灭灰烬', 'Lasting Ashes'], ['燃烧地面延长2秒', 'Ground burns 2 s longer'], [2], {
      needs: [148],
      times: 2,
    }),
  ],
  upgrades: [
    mastery(14601, Series.Physical, 50),
    upgrade(640, ['陨石击退敌人', 'Meteors throw enemies back'], [], {
      debuffs: [{ id: 402, distance: 80 }],
    }),
    upgrade(641, ['燃烧的地面使敌人减速30%', 'Burning ground slows enemies by 30%'], [], {
      debuffs: [{ id: 406, percentage: 300 }],
    }),
    mastery(14604, Series.Physical, 120),
    upgrade(642, ['20%概率使敌人眩晕1.5秒', 'May stun for 1.5 s (20%)'], [200], {
      debuffs: [{ id: 407, time: 1.5 }],
    }),
    upgrade(643, ['对冰冻的敌人伤害+30%', 'Damage to frozen enemies +30%'], [300]),
    upgrade(644, ['20%概率造成双倍伤害', 'May deal double damage (20%)'], [200, 1000]),
  ],
};
