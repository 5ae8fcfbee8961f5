/*
 * Describes the arcane missile skill as plain data: base stats, the cards that can modify it and
 * its permanent upgrades. Nothing is computed here beyond calls to the text, card, upgrade and
 * mastery helpers, and index.ts puts the finished object into the shared skills list. The entries
 * are tied together by number: cards name other cards in needs, and upgrades name a card through
 * their card option. Changing an id therefore means changing each entry that refers to it,
 * including those in other skills, since focusingLaser.ts lists 101 as a requirement.
 */
import { card, mastery, Path, Series, type Skill, Tier, upgrade } from '#bundles/excel/skills/Skill';
import { text } from '#bundles/excel/table';

/**
 * Percentages are written in thousandths, so 300 goes with "+30%" and -150 with a cooldown 15%
 * faster, while counts stay plain, as the 1 in [150, 1] for one more pierced enemy. Cards 202 and
 * 206 pair an extra shot with a negative second value, the damage loss that upgrades 604 and 602
 * lift. Card 205 has times 0 and is paired with upgrade 603, whose third value is 1 and whose text
 * makes the card available. Mastery ids join the skill id and the one-based place in the list:
 * 10106 is 101, sixth entry, so reordering upgrades breaks that pattern.
 */
export const arcaneMissiles: Skill = {
  id: 101,
  name: text('奥术飞弹', 'Arcane Missiles'),
  about: text(
    '向最近的敌人射出奥术飞弹。冷却极短，随时待命。',
    'Fires arcane missiles at the nearest enemy, again and again.',
  ),
  card: text('向最近的敌人射出奥术飞弹', 'Fires arcane missiles at the nearest enemy'),
  series: Series.Arcane,
  unlock: 1,
  speed: 620,
  reach: 1020,
  path: Path.Straight,
  damage: 1,
  cooldown: 1,
  cards: [
    card(
      201,
      ['飞弹强化', 'Stronger Missiles'],
      ['奥术飞弹伤害+30%', 'Arcane Missiles deal 30% more damage'],
      [300],
      {
        times: 3,
      },
    ),
    card(202, ['连珠飞弹', 'Rapid Fire'], ['奥术飞弹额外施放1轮', 'Fires one more volley'], [1, -250], {
      times: 2,
    }),
    card(
      206,
      ['多重飞弹', 'Multishot'],
      ['每轮多发射1枚飞弹', 'Each volley has one more missile'],
      [1, -200],
      {
        times: 2,
      },
    ),
    card(
      102,
      ['分裂飞弹', 'Splitting Missiles'],
      ['命中时向四周分裂出2枚小飞弹', 'Hits burst into 2 small missiles'],
      [2, 220],
      { tier: Tier.Promote },
    ),
    card(203, ['四向分裂', 'Fourfold Split'], ['分裂出4枚小飞弹', 'Hits burst into 4 small missiles'], [], {
      needs: [102],
      tier: Tier.Promote,
    }),
    card(
      204,
      ['碎片强化', 'Sharp Splinters'],
      ['分裂飞弹伤害+50%', 'Small missiles deal 50% more damage'],
      [500],
      { needs: [102] },
    ),
    card(
      205,
      ['奥术洪流', 'Arcane Flood'],
      ['飞弹与分裂飞弹伤害+60%', 'Missiles and small missiles deal 60% more damage'],
      [600],
      { times: 0, tier: Tier.Harmony },
    ),
    card(
      297,
      ['减速碎片', 'Numbing Splinters'],
      ['分裂飞弹使敌人减速30%', 'Small missiles slow enemies by 30%'],
      [],
      { needs: [102], unlock: 6, debuffs: [{ id: 406, time: 2, percentage: 300 }] },
    ),
    card(
      207,
      ['穿透飞弹', 'Piercing Missiles'],
      ['伤害+15%，多穿透1个敌人', 'Damage +15%, pierces one more enemy'],
      [150, 1],
    ),
    card(
      212,
      ['急速施法', 'Quick Fingers'],
      ['奥术飞弹冷却加快15%', 'Arcane Missiles cool down 15% faster'],
      [-150],
    ),
    card(
      103,
      ['爆裂飞弹', 'Bursting Missiles'],
      ['命中时引发奥术爆炸', 'Hits set off an arcane explosion'],
      [],
      { tier: Tier.Promote, debuffs: [{ id: 301, range: 100, percentage: 280 }] },
    ),
    card(210, ['扩散爆炸', 'Wider Bursts'], ['爆炸范围+40%', 'Explosions reach 40% farther'], [400], {
      needs: [103],
    }),
    card(
      209,
      ['余波', 'Aftershock'],
      ['爆炸与灼烧伤害+50%', 'Explosions and burns deal 50% more damage'],
      [500],
      {
        needs: [103],
      },
    ),
    card(
      211,
      ['奥术精通', 'Arcane Mastery'],
      ['奥术飞弹伤害+60%', 'Arcane Missiles deal 60% more damage'],
      [600],
      {
        needs: [201],
        unlock: 8,
        tier: Tier.Promote,
      },
    ),
    card(
      104,
      ['烈焰飞弹', 'Flame Missiles'],
      ['飞弹化为火焰，点燃命中的敌人', 'Missiles turn to flame and set enemies on fire'],
      [],
      { needs: [103], unlock: 5, tier: Tier.Ultimate, debuffs: [{ id: 401, time: 3 }] },
    ),
    card(
      208,
      ['炽热魔力', 'Burning Magic'],
      ['伤害与灼烧+25%，冷却加快10%', 'Damage and burns +25%, cools down 10% faster'],
      [250, -100],
      { needs: [104], tier: Tier.Promote },
    ),
  ],
  upgrades: [
    mastery(10101, Series.Arcane, 50),
    upgrade(601, ['击杀后飞弹继续飞向下一个敌人', 'A missile that kills flies on to the next enemy']),
    upgrade(602, ['<u>多重飞弹</>不再降低伤害', '<u>Multishot</> no longer weakens missiles'], [], {
      card: 206,
    }),
    upgrade(
      603,
      ['每场战斗都可获得<u>奥术洪流</>', '<u>Arcane Flood</> can turn up in any battle'],
      [0, 0, 1],
      {
        card: 205,
      },
    ),
    upgrade(604, ['<u>连珠飞弹</>不再降低伤害', '<u>Rapid Fire</> no longer weakens missiles'], [], {
      card: 202,
    }),
    mastery(10106, Series.Arcane, 100),
    upgrade(605, ['伤害+20%，额外施放1轮', 'Damage +20%, and one more volley'], [200, 1]),
  ],
};
