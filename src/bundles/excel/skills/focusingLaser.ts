/*
 * Describes a beam that holds on one enemy and burns it in many short ticks, moving on when the
 * target falls. Cards raise the damage per tick, add ticks, or attach burning, slowing and
 * refraction. Card 136 links this skill to another one, since its needs entry 101 is the id of the
 * arcane missiles themselves and not of a card.
 */
import { card, mastery, Path, Series, type Skill, Tier, upgrade } from '#bundles/excel/skills/Skill';
import { text } from '#bundles/excel/table';

/**
 * Twelve ticks at 0.25 make 3, half the cooldown of 6. Card 246 adds a plain count of 3, so three
 * copies lead to 21 ticks, or 5.25, still under the base cooldown. Card 248 gives a ceiling, 800
 * for at most 80%, not a flat bonus. Upgrade 628 is a plain distance, taking the reach from 1120
 * to 1270. Card 172 and upgrade 630 carry text but no values, so there is no number to tune in
 * them.
 */
export const focusingLaser: Skill = {
  id: 133,
  name: text('聚焦激光', 'Focusing Laser'),
  about: text(
    '持续灼烧一个敌人，首领优先；目标倒下后转向下一个。',
    'Burns one enemy without pause, bosses first, then turns to the next.',
  ),
  card: text('持续灼烧一个敌人', 'Burns one enemy without pause'),
  series: Series.Arcane,
  unlock: 13,
  speed: 300,
  reach: 1120,
  path: Path.Free,
  damage: 0.65,
  cooldown: 6,
  ticks: 12,
  interval: 0.25,
  cards: [
    card(
      245,
      ['光束强化', 'Stronger Ray'],
      ['聚焦激光伤害+30%', 'Focusing Laser deals 30% more damage'],
      [300],
      { times: 3 },
    ),
    card(246, ['长时聚焦', 'Longer Focus'], ['光束多持续3次伤害', 'The ray burns 3 more times'], [3], {
      times: 3,
    }),
    card(247, ['烈日', 'Noon Sun'], ['聚焦激光伤害+60%', 'Focusing Laser deals 60% more damage'], [600], {
      needs: [245],
      unlock: 8,
      tier: Tier.Promote,
    }),
    card(
      248,
      ['专注', 'Concentration'],
      ['照射同一敌人越久，伤害越高，最多+80%', 'Hurts one enemy more and more, up to +80%'],
      [800],
      {
        tier: Tier.Promote,
      },
    ),
    card(134, ['点燃光束', 'Kindling Ray'], ['点燃照射到的敌人', 'Sets enemies on fire'], [], {
      tier: Tier.Promote,
      debuffs: [{ id: 401, time: 2 }],
    }),
    card(135, ['牵制光束', 'Holding Ray'], ['照射到的敌人减速30%', 'Slows enemies by 30%'], [], {
      debuffs: [{ id: 406, time: 1, percentage: 300 }],
    }),
    card(172, ['折射', 'Refraction'], ['光束折射到下一个敌人', 'The ray leaps on to one more enemy'], [], {
      times: 3,
      unlock: 5,
      tier: Tier.Promote,
    }),
    card(
      136,
      ['奥术共鸣', 'Arcane Resonance'],
      ['照射时引来奥术飞弹', 'The ray draws arcane missiles to its target'],
      [600],
      { needs: [101], unlock: 7, tier: Tier.Harmony, debuffs: [{ id: 310 }] },
    ),
  ],
  upgrades: [
    mastery(13301, Series.Arcane, 50),
    mastery(13302, Series.Arcane, 80),
    upgrade(628, ['攻击距离+150', 'Reaches 150 farther'], [150]),
    mastery(13304, Series.Arcane, 120),
    upgrade(629, ['总会点燃敌人', 'Always sets enemies on fire'], [], { debuffs: [{ id: 401, time: 2 }] }),
    upgrade(630, ['照射冰冻的敌人时折射一次', 'Refracts once on frozen enemies']),
    upgrade(631, ['照射到的敌人被推开', 'Pushes enemies back'], [], { debuffs: [{ id: 402, distance: 12 }] }),
  ],
};
