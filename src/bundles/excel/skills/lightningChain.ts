/*
 * Describes lightning that leaps between enemies purely as data: base stats, a list of cards and a
 * list of upgrades, with no logic of its own. The parts refer to each other by number: `needs` and
 * `not` name other cards, `acts` names skills, and an upgrade's `card` names the card it improves.
 * Numbers in the bracketed lists are thousandths where the text gives a percentage and plain for
 * counts, so [100, 1] is +10% damage and one more leap.
 */
import { card, mastery, Path, Series, type Skill, Tier, upgrade } from '#bundles/excel/skills/Skill';
import { text } from '#bundles/excel/table';

/**
 * Card 173 and cards 142, 143 and 144 name each other in `not`, so an edit on one side needs the
 * same edit on the other. Cards 257 and 144 build on 143, and 145 builds on 142. Card 298 differs:
 * its `needs` holds 115, the id of Lightning Strike, and it acts on both skills. The -250 of card
 * 255 is the damage loss that upgrade 636 lifts. A mastery id is the skill id times 100 plus the
 * place in `upgrades`: 14105 is the fifth entry, so moving entries breaks the pattern.
 */
export const lightningChain: Skill = {
  id: 141,
  name: text('闪电链', 'Chain Lightning'),
  about: text(
    '闪电在敌人之间跳跃，每一跳都连续电击。',
    'Lightning leaps from enemy to enemy and strikes each again and again.',
  ),
  card: text('闪电在敌人之间跳跃', 'Lightning leaps from enemy to enemy'),
  series: Series.Electric,
  unlock: 9,
  speed: 300,
  reach: 980,
  path: Path.Free,
  damage: 0.6,
  cooldown: 4,
  bounces: 3,
  cards: [
    card(
      256,
      ['闪电强化', 'Stronger Chain'],
      ['闪电链伤害+30%', 'Chain Lightning deals 30% more damage'],
      [300],
      { times: 3 },
    ),
    card(
      254,
      ['更远一跳', 'One More Leap'],
      ['伤害+10%，多弹跳1次', 'Damage +10%, and one more leap'],
      [100, 1],
      { times: 3 },
    ),
    card(
      255,
      ['双重闪电', 'Twin Chains'],
      ['同时放出第二条闪电链', 'Each cast throws a second chain'],
      [0, -250],
      {
        tier: Tier.Promote,
      },
    ),
    card(
      142,
      ['麻痹电流', 'Numbing Current'],
      ['伤害+10%，使敌人麻痹0.8秒', 'Damage +10%, paralyzes for 0.8 s'],
      [100],
      {
        not: [173],
        tier: Tier.Promote,
        debuffs: [{ id: 405, time: 0.8 }],
      },
    ),
    card(
      143,
      ['电爆', 'Sparking Blast'],
      ['被击中的敌人处发生爆炸', 'Sets off explosions where it strikes'],
      [],
      {
        not: [173],
        tier: Tier.Promote,
        debuffs: [{ id: 302, range: 100, percentage: 500 }],
      },
    ),
    card(257, ['电爆扩散', 'Wide Sparks'], ['爆炸范围+40%', 'Explosions reach 40% farther'], [400], {
      needs: [143],
      times: 2,
    }),
    card(
      144,
      ['电火', 'Electric Fire'],
      ['爆炸伤害+50%，点燃敌人', 'Explosions deal 50% more damage and set enemies on fire'],
      [500],
      {
        needs: [143],
        not: [173],
        unlock: 7,
        tier: Tier.Harmony,
        debuffs: [{ id: 401, time: 3 }],
      },
    ),
    card(
      145,
      ['感应电流', 'Induction'],
      ['被麻痹的敌人受伤时向附近的敌人放电', 'Paralyzed enemies shock a neighbor when hit'],
      [400],
      {
        needs: [142],
        unlock: 5,
        tier: Tier.Harmony,
      },
    ),
    card(
      298,
      ['雷电共鸣', 'Thunderstorm'],
      ['闪电链与雷击伤害+40%', 'Chain Lightning and Lightning Strike deal 40% more damage'],
      [400],
      {
        needs: [115],
        acts: [141, 115],
        unlock: 4,
        tier: Tier.Harmony,
      },
    ),
    card(
      173,
      ['电弧', 'Blazing Arcs'],
      ['闪电伤及沿途所有敌人，伤害+250%', 'Arcs hurt every enemy they touch, damage +250%'],
      [2500],
      {
        needs: [256],
        not: [142, 143, 144],
        unlock: 9,
        tier: Tier.Ultimate,
      },
    ),
  ],
  upgrades: [
    mastery(14101, Series.Electric, 50),
    mastery(14102, Series.Electric, 80),
    upgrade(636, ['<u>双重闪电</>不再降低伤害', '<u>Twin Chains</> no longer weaken each other'], [], {
      card: 255,
    }),
    upgrade(637, ['<u>雷电共鸣</>可多获得1次', '<u>Thunderstorm</> can be taken once more'], [], {
      card: 298,
    }),
    mastery(14105, Series.Electric, 120),
    upgrade(
      638,
      ['眩晕的敌人受到的伤害+20%，持续4秒', 'Stunned enemies take 20% more damage for 4 s'],
      [4, 200],
    ),
    upgrade(639, ['击中处留下牵引电场', 'Leaves a field that drags enemies in'], [120], {
      debuffs: [{ id: 415, time: 2, tractionForce: 20 }],
    }),
  ],
};
