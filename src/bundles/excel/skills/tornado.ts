/*
 * Describes a roaming tornado that pulls enemies together and hurts them in ticks, 10 of them at
 * 0.32 s intervals before any card. Card 266 leads to both final forms, 150 and 151, and neither
 * excludes the other. The pull is debuff 414, apart from the damage, so card 267 and upgrade 645
 * can raise it alone.
 */
import { card, mastery, Path, Series, type Skill, Tier, upgrade } from '#bundles/excel/skills/Skill';
import { text } from '#bundles/excel/table';

/**
 * Percentages are in thousandths: the 400 of card 267 lifts a `traction` of 80 to 112, and the 250
 * of card 268 a `radius` of 106 to 132.5. The -200 of card 269 shortens the tornadoes by 20%,
 * which upgrade 647 undoes through the card's id. Upgrade 646 keeps its 15% chance in the list and
 * the 1 s in the debuff.
 */
export const tornado: Skill = {
  id: 149,
  name: text('龙卷风', 'Tornado'),
  about: text(
    '龙卷风在战场上游走，把敌人卷在一起。',
    'A tornado roams the field and drags enemies together.',
  ),
  card: text('龙卷风把敌人卷在一起', 'A tornado drags enemies together'),
  series: Series.Wind,
  unlock: 15,
  speed: 130,
  reach: 950,
  path: Path.Free,
  damage: 0.4,
  cooldown: 12,
  radius: 106,
  ticks: 10,
  interval: 0.32,
  debuffs: [{ id: 414, traction: 80 }],
  cards: [
    card(266, ['狂风', 'Wild Wind'], ['龙卷风伤害+60%', 'Tornadoes deal 60% more damage'], [600], {
      times: 4,
    }),
    card(264, ['不息之风', 'Endless Wind'], ['龙卷风多持续25%', 'Tornadoes last 25% longer'], [250]),
    card(268, ['大风眼', 'Wide Eye'], ['龙卷风变大25%', 'Tornadoes are 25% larger'], [250]),
    card(267, ['引力', 'Strong Pull'], ['牵引力+40%', 'Pulls 40% harder'], [400], { times: 2 }),
    card(
      265,
      ['疾风', 'Swift Wind'],
      ['移动加快12.5%，多持续10%', 'Moves 12.5% faster and lasts 10% longer'],
      [250, 100],
    ),
    card(
      269,
      ['双龙卷', 'Twin Tornadoes'],
      ['放出第二股龙卷风', 'Each cast brings a second tornado'],
      [2, -200],
      {
        tier: Tier.Promote,
      },
    ),
    card(
      150,
      ['风暴之眼', 'Eye of the Storm'],
      ['龙卷风消散处留下巨型龙卷风', 'A great tornado stays where one ends'],
      [0, 6],
      {
        needs: [266],
        unlock: 5,
        tier: Tier.Ultimate,
      },
    ),
    card(
      151,
      ['雷电龙卷', 'Thunder Tornado'],
      ['龙卷风带电，不断电击附近的敌人', 'The tornado keeps shocking nearby enemies'],
      [10, 12000],
      {
        needs: [266],
        unlock: 8,
        tier: Tier.Ultimate,
      },
    ),
  ],
  upgrades: [
    mastery(14901, Series.Wind, 50),
    upgrade(645, ['牵引力+20%', 'Pulls 20% harder'], [200]),
    mastery(14903, Series.Wind, 80),
    mastery(14904, Series.Wind, 120),
    upgrade(646, ['15%概率冻结敌人1秒', 'May freeze for 1 s (15%)'], [150], {
      debuffs: [{ id: 410, time: 1 }],
    }),
    upgrade(647, ['<u>双龙卷</>不再缩短时间', '<u>Twin Tornadoes</> last their full time'], [], {
      card: 269,
    }),
    upgrade(648, ['伤害+20%', 'Damage +20%'], [200]),
  ],
};
