/*
 * Provides the data for an ice burst that goes off among enemies, freezes them and keeps working
 * for several ticks. Cards improve damage, range and freezing time, and some apply only to the
 * centre of the nova or to its end. Card 253 reaches beyond this skill: it needs 110, the id of
 * Ice Cone, and lists both 137 and 110 in acts. A new id for either skill has to be carried into
 * that card.
 */
import { card, mastery, Path, Series, type Skill, Tier, upgrade } from '#bundles/excel/skills/Skill';
import { text } from '#bundles/excel/table';

/**
 * Listing 137 in acts matters because the cooldown bonus of card 253 covers both skills, and its
 * own skill is named there next to the other. Four ticks at 0.5 come to 2, well inside the
 * cooldown of 6. In card 252 the 150 is 15% damage while the 1 is a second added to the 1.2 of
 * debuff 410. Card 138 passes no values or options, which the card helper accepts. In upgrade 635,
 * 300 is the 30% chance and 2 the number of cones.
 */
export const frostNova: Skill = {
  id: 137,
  name: text('冰霜新星', 'Frost Nova'),
  about: text(
    '在敌人中引爆寒冰，冻结范围内的所有敌人。',
    'Sets off a burst of ice that freezes all around it.',
  ),
  card: text('引爆寒冰并冻结敌人', 'A burst of ice that freezes enemies'),
  series: Series.Ice,
  unlock: 3,
  speed: 300,
  reach: 950,
  path: Path.Free,
  damage: 2.1,
  cooldown: 6,
  radius: 160,
  ticks: 4,
  interval: 0.5,
  debuffs: [{ id: 410, time: 1.2 }, { id: 416 }],
  cards: [
    card(
      249,
      ['严寒', 'Bitter Cold'],
      ['新星与冻伤伤害+30%', 'Novas and their frost deal 30% more damage'],
      [300],
      { times: 3 },
    ),
    card(250, ['寒潮', 'Cold Wave'], ['新星范围+25%', 'Novas reach 25% farther'], [250], { times: 2 }),
    card(251, ['连环新星', 'Second Nova'], ['多施放1次新星', 'One more nova'], [1], {
      times: 2,
      tier: Tier.Promote,
    }),
    card(
      252,
      ['长冬', 'Long Winter'],
      ['伤害+15%，冰冻延长1秒', 'Damage +15%, freezes 1 s longer'],
      [150, 1],
      {
        unlock: 4,
        tier: Tier.Promote,
      },
    ),
    card(
      138,
      ['寒心', 'Heart of Ice'],
      ['新星中心的冻伤伤害延长1秒', 'Frost damage lasts 1 s longer at the heart of a nova'],
    ),
    card(
      139,
      ['冰晶迸发', 'Bursting Crystals'],
      ['新星结束时射出3片冰晶', 'Novas end in 3 flying shards'],
      [2],
      {
        tier: Tier.Promote,
      },
    ),
    card(
      140,
      ['脆化', 'Brittle'],
      ['冰冻的敌人受新星伤害+30%', 'Frozen enemies take 30% more from novas'],
      [],
      {
        tier: Tier.Promote,
        debuffs: [{ id: 409, time: 4, percentage: 300 }],
      },
    ),
    card(
      253,
      ['寒冰之心', 'One with the Ice'],
      ['冰霜新星与冰锥术冷却加快15%', 'Frost Nova and Ice Cone cool down 15% faster'],
      [-150],
      {
        needs: [110],
        acts: [137, 110],
        unlock: 6,
        tier: Tier.Harmony,
      },
    ),
    card(
      300,
      ['绝对零度', 'Absolute Zero'],
      ['新星中心的冰冻时间加倍', 'Freezes twice as long at the heart of a nova'],
      [],
      {
        needs: [249],
        unlock: 8,
        tier: Tier.Ultimate,
      },
    ),
  ],
  upgrades: [
    mastery(13701, Series.Ice, 50),
    upgrade(632, ['冰晶冻结敌人0.8秒', 'Shards freeze enemies for 0.8 s'], [], {
      debuffs: [{ id: 410, time: 0.8 }],
    }),
    upgrade(633, ['对冰冻的敌人伤害+25%', 'Damage to frozen enemies +25%'], [250]),
    mastery(13704, Series.Ice, 120),
    upgrade(634, ['伤害+15%，新星结束后再次爆发', 'Damage +15%, and another nova follows'], [150]),
    mastery(13706, Series.Ice, 160),
    upgrade(
      635,
      ['新星中心有30%概率射出2枚冰锥', 'The heart of a nova may throw 2 ice cones (30%)'],
      [300, 2],
    ),
  ],
};
