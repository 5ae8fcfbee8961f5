/*
 * Sets up a net that stays on the field and strikes those inside in pulses, with paralysis built
 * into the base skill through debuff 405. Cards strengthen, widen or multiply the net, and a small
 * branch lets it send out lightning chains: 305 lengthens what 304 starts, and so needs it. The
 * strongest card exists in two versions under the same name, which an upgrade ties together. Like
 * its siblings, the object is only data and is collected by index.ts.
 */
import { card, mastery, Path, Series, type Skill, Tier, upgrade } from '#bundles/excel/skills/Skill';
import { text } from '#bundles/excel/table';

/**
 * Cards 273 and 274 share a title, so only the id tells them apart. The first adds 200, or 20%
 * damage, and the second 400, which is the doubling that upgrade 651 promises. Card 274 has times
 * 0, upgrade 651 points at it with a third value of 1, and 273 lists it in not so the two versions
 * do not combine. Their last value, 100, is positive because it slows the cooldown; cards that
 * speed one up use negative numbers. Card 294 mixes units: 100 is 10%, 1 is a second.
 */
export const electricNet: Skill = {
  id: 152,
  name: text('电磁网', 'Electric Net'),
  about: text(
    '撒开电网，网中的敌人反复被电击和麻痹。',
    'Spreads a net that shocks and paralyzes those inside, pulse by pulse.',
  ),
  card: text('撒开电网，电击网中的敌人', 'Spreads a net that shocks those inside'),
  series: Series.Electric,
  unlock: 18,
  speed: 560,
  reach: 860,
  path: Path.Free,
  damage: 0.8,
  cooldown: 9.5,
  radius: 1,
  ticks: 3,
  interval: 1,
  debuffs: [{ id: 405, time: 0.6 }],
  cards: [
    card(270, ['高压网', 'High-Voltage Net'], ['电磁网伤害+30%', 'Nets deal 30% more damage'], [300], {
      times: 3,
    }),
    card(272, ['大网', 'Wide Net'], ['电磁网变大20%', 'Nets are 20% larger'], [200], { times: 2 }),
    card(271, ['双重网', 'Second Net'], ['多撒出1张电网，伤害-10%', 'One more net, damage -10%'], [1, -100], {
      times: 2,
      tier: Tier.Promote,
    }),
    card(
      294,
      ['强力麻痹', 'Deep Numbness'],
      ['伤害+10%，麻痹延长1秒', 'Damage +10%, paralyzes 1 s longer'],
      [100, 1],
      {
        unlock: 4,
        tier: Tier.Promote,
      },
    ),
    card(
      153,
      ['缠绕', 'Entangle'],
      ['伤害+10%，网中的敌人减速40%', 'Damage +10%, slows those inside by 40%'],
      [100],
      {
        debuffs: [{ id: 406, time: 1.5, percentage: 400 }],
      },
    ),
    card(
      304,
      ['连锁放电', 'Chain Reaction'],
      ['10%概率从网中放出闪电链', 'The net may send out a lightning chain (10%)'],
      [100],
      {
        unlock: 6,
        tier: Tier.Harmony,
      },
    ),
    card(305, ['长链', 'Longer Chain'], ['放出的闪电链多跳2次', 'Its chains leap 2 more times'], [2], {
      needs: [304],
    }),
    card(
      273,
      ['天罗地网', 'Net upon Net'],
      ['伤害+20%，多撒出1张电网，冷却速度-10%', 'Damage +20%, one more net, cooldown speed -10%'],
      [200, 1, 100],
      {
        not: [274],
        tier: Tier.Ultimate,
      },
    ),
    card(
      274,
      ['天罗地网', 'Net upon Net'],
      ['伤害+40%，多撒出1张电网，冷却速度-10%', 'Damage +40%, one more net, cooldown speed -10%'],
      [400, 1, 100],
      { times: 0, tier: Tier.Ultimate },
    ),
  ],
  upgrades: [
    mastery(15201, Series.Electric, 50),
    mastery(15202, Series.Electric, 80),
    upgrade(649, ['燃烧的敌人在网中爆炸', 'Burning enemies explode inside the net'], [], {
      debuffs: [{ id: 303, range: 32 }],
    }),
    mastery(15204, Series.Electric, 120),
    upgrade(
      650,
      ['网中的敌人被电爆并牵引', 'Enemies inside are shocked and dragged together'],
      [100, 0, 200],
      {
        debuffs: [{ id: 415, time: 2 }],
      },
    ),
    upgrade(
      651,
      ['<u>天罗地网</>的伤害加成翻倍', '<u>Net upon Net</> adds twice as much damage'],
      [0, 0, 1],
      {
        card: 274,
      },
    ),
    upgrade(652, ['被网击杀的敌人向附近的敌人放电', 'Enemies killed by the net shock a neighbor'], [400]),
  ],
};
