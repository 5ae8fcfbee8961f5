/*
 * Builds the help pages as one flat list of heading and paragraph rows. Each call of rule numbers
 * its own texts, and the results are spread into a single table, so a page is held together only
 * by the prefix of its ids and the order of its rows. Every text carries a Chinese and an English
 * version.
 */
import { type Text, table, text } from '#bundles/excel/table';

/** A help page: its title, then its paragraphs. */
const rule = (id: string, title: Text, ...paragraphs: Text[]) =>
  [title, ...paragraphs].map((words, i) => ({
    _id: `${id}_${i + 1}`,
    type: i === 0 ? 'h' : 'p',
    text: words,
  }));

/**
 * Ids come from position: in AbyssRule1 the title is AbyssRule1_1 with type h, and the four
 * paragraphs are AbyssRule1_2 to AbyssRule1_5 with type p. A paragraph inserted in the middle
 * renumbers those after it.
 */
export default table('Rule', [
  ...rule(
    'AbyssRule1',
    text('深渊挑战', 'The Abyss'),
    text('一层一层向下，直到城墙倒下为止。', 'Go down layer by layer until the wall falls.'),
    text(
      '每次挑战有三条词缀强化怪物，越深越强。',
      'Three affixes strengthen the monsters of a run, more so the deeper you go.',
    ),
    text('前几层开始前可以挑选卡牌。', 'You pick cards before each of the first layers.'),
    text(
      '首次到达的层数与单次通过的层数都有奖励。',
      'Layers reached for the first time and layers cleared in one run are both rewarded.',
    ),
  ),
  ...rule(
    'phatom',
    text('封魔之地', 'The Sealed Land'),
    text(
      '每天有一位首领来访，击败后它会变得更强再次出现。',
      'One boss visits each day. Beaten, it comes back stronger.',
    ),
    text('在时间耗尽前击败尽可能多的等级。', 'Beat as many levels as you can before time runs out.'),
    text('留意首领惧怕的法术系别。', 'Mind which spells the boss dreads.'),
  ),
  ...rule(
    'TeamRaid1',
    text('联合守卫', 'Team Raid'),
    text('两位玩家并肩守住同一面城墙。', 'Two players hold one wall side by side.'),
    text(
      '每个难度有不同的战场规则，对双方都有影响。',
      'Every difficulty has a rule of its own, for better and worse.',
    ),
    text('击败三位首领并守住所有波次即可获胜。', 'Beat the three bosses and hold every wave to win.'),
  ),
  ...rule(
    'LimitRanking',
    text('排位挑战', 'Ranked Challenge'),
    text(
      '先组好卡组，再迎战不断变强的首领。',
      'Build a deck first, then face a boss that grows stronger each time.',
    ),
    text(
      '到达的首领等级越高，排名与奖励越好。',
      'The higher the boss level, the better the rank and the reward.',
    ),
  ),
]);
