/*
 * Describes a beam that hurts everyone on its line in pulses, 3 of them 0.3 s apart before any
 * card. Card 240 leads to 243 and to the two final forms, 130 and 131, which name each other in
 * `not` because each replaces the normal beam. Two upgrades serve one final form each: 625 belongs
 * to card 131 and 626 to card 130. The rest apply to the skill itself.
 */
import { card, mastery, Path, Series, type Skill, Tier, upgrade } from '#bundles/excel/skills/Skill';
import { text } from '#bundles/excel/table';

/**
 * The order of a card's values need not follow its text: card 242 has the cooldown first, -100 for
 * 10% faster, and the damage second, 100 for +10%. Card 241 holds a plain count, so its 1 turns 3
 * pulses into 4. Cards 128 and 129 keep their numbers in the debuff and leave the list empty.
 * Upgrade 625 passes an empty list only to reach the options after it, while 623 and 627 have
 * neither and stop at the text.
 */
export const pulsedLaser: Skill = {
  id: 127,
  name: text('脉冲激光', 'Pulsed Laser'),
  about: text(
    '射出一道激光，线上的敌人持续受到伤害。',
    'Fires a beam that keeps hurting everyone on its line.',
  ),
  card: text('射出贯穿战场的激光', 'Fires a beam across the field'),
  series: Series.Arcane,
  unlock: 5,
  speed: 300,
  reach: 1000,
  path: Path.Free,
  damage: 0.7,
  cooldown: 4.5,
  radius: 60,
  ticks: 3,
  interval: 0.3,
  cards: [
    card(240, ['激光强化', 'Stronger Beam'], ['激光伤害+30%', 'Beams deal 30% more damage'], [300], {
      times: 3,
    }),
    card(241, ['持续脉冲', 'More Pulses'], ['多发出1次脉冲', 'One more pulse'], [1], {
      times: 3,
    }),
    card(
      242,
      ['快速充能', 'Quick Charge'],
      ['伤害+10%，冷却加快10%', 'Damage +10%, cools down 10% faster'],
      [-100, 100],
      { times: 2 },
    ),
    card(244, ['宽光束', 'Wide Beam'], ['激光宽度+30%', 'Beams are 30% wider'], [300], { not: [131] }),
    card(243, ['聚能透镜', 'Burning Lens'], ['激光伤害+100%', 'Beams deal 100% more damage'], [1000], {
      needs: [240],
      unlock: 8,
      tier: Tier.Promote,
    }),
    card(128, ['眩目', 'Dazzle'], ['激光有15%概率使敌人眩晕', 'Beams may stun (15%)'], [], {
      not: [130],
      tier: Tier.Promote,
      debuffs: [{ id: 407, probability: 150, time: 0.8 }],
    }),
    card(
      129,
      ['弱点标记', 'Weak Spot'],
      ['命中的敌人受到的伤害+15%', 'Enemies hit take 15% more damage'],
      [],
      {
        not: [130],
        tier: Tier.Promote,
        debuffs: [{ id: 408, time: 3, percentage: 150 }],
      },
    ),
    card(
      132,
      ['散射', 'Stray Light'],
      ['每次脉冲多射出一道细光束', 'Every pulse also fires a thin beam'],
      [],
      {
        not: [130],
        unlock: 6,
        tier: Tier.Harmony,
      },
    ),
    card(
      130,
      ['扫描射线', 'Scanning Ray'],
      ['激光改为扫过整个战场，伤害+80%', 'One ray sweeps the whole field, damage +80%'],
      [1800],
      {
        needs: [240],
        not: [131],
        unlock: 5,
        tier: Tier.Ultimate,
      },
    ),
    card(
      131,
      ['射线冲击', 'Ray Shock'],
      ['激光改为一道巨大的光柱', 'One huge beam replaces the others'],
      [],
      {
        needs: [240],
        not: [130],
        unlock: 10,
        tier: Tier.Ultimate,
      },
    ),
  ],
  upgrades: [
    upgrade(623, ['落空的激光会转向新的敌人', 'A beam that misses turns to a new enemy']),
    upgrade(624, ['连续命中同一敌人，伤害越来越高', 'Hits on the same enemy grow stronger'], [500]),
    mastery(12703, Series.Arcane, 80),
    upgrade(625, ['<u>射线冲击</>击退敌人', '<u>Ray Shock</> throws enemies back'], [], {
      card: 131,
      debuffs: [{ id: 402, distance: 60 }],
    }),
    mastery(12705, Series.Arcane, 120),
    upgrade(626, ['<u>扫描射线</>会扫回来', '<u>Scanning Ray</> sweeps back again'], [], { card: 130 }),
    upgrade(627, ['被击杀的敌人处折射出新的激光', 'A kill refracts the beam']),
  ],
};
