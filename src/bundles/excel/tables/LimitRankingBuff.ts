import { table, text } from '#bundles/excel/table';

/** What is easier or harder in a ranked challenge; `type` 3 helps the player. */
export default table('LimitRankingBuff', [
  ...(
    [
      [1, '奥术', 'Arcane', 'magic-swirl'],
      [2, '火系', 'Fire', 'burning-embers'],
      [3, '冰系', 'Ice', 'snowflake-2'],
      [4, '电系', 'Electric', 'lightning-trio'],
      [5, '风系', 'Wind', 'whirlwind'],
      [6, '物理', 'Physical', 'stone-sphere'],
    ] as const
  ).map(([series, cn, en, icon]) => ({
    _id: String(series),
    type: 3,
    icon,
    desc: text(`${cn}法术对首领伤害+80%`, `${en} spells deal 80% more damage to the boss`),
    buff: [{ id: 1001, series, value: 0.8 }],
  })),
  {
    _id: '101',
    type: 0,
    icon: 'shield-echoes',
    desc: text('首领登场时带有20层护盾', 'The boss arrives with a shield against 20 hits'),
    buff: [{ id: 2009, value: 20 }],
  },
  {
    _id: '102',
    type: 0,
    icon: 'running-shoe',
    desc: text('首领移动速度提高30%', 'The boss moves 30% faster'),
    buff: [{ id: 3012, speed: 0.3 }],
  },
]);
