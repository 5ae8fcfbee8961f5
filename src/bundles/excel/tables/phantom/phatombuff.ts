/*
 * Defines four buffs, each pairing a text with the effect data behind it. The {value} in a text
 * stands for the value in buffGrade1, which is a plain count for the shield, 5 hits, but a
 * fraction wherever the text has a percent sign: 0.05 reads as 5%. The limit of five stacks for
 * Hardening is both in the text and in number, so change them together.
 */
import { type ColumnsOf, table, text } from '#bundles/excel/table';

/** Defensive buffs of the phantom boss. */
const phatombuffTable = table('phatombuff', [
  {
    _id: '1',
    icon: 'shielded',
    name: text('坚盾', 'Great Shield'),
    desc: text('护盾能挡下{value}次攻击', 'Its shield blocks {value} hits'),
    buffGrade1: [{ id: 2009, value: 5 }],
  },
  {
    _id: '2',
    icon: 'hardening',
    name: text('硬化', 'Hardening'),
    desc: text(
      '每受一击，后续伤害减少{value}%，最多叠加5层',
      'Each hit cuts further damage by {value}%, up to 5 times',
    ),
    buffGrade1: [{ id: 3009, value: 0.05, number: 5, time: 2 }],
  },
  {
    _id: '3',
    icon: 'nimble',
    name: text('幻影', 'Mirage'),
    desc: text('闪避率提高{value}%', 'Dodges {value}% more attacks'),
    buffGrade1: [{ id: 3003, value: 0.1 }],
  },
  {
    _id: '4',
    icon: 'regrowth',
    name: text('再生', 'Regrowth'),
    desc: text('受伤后每秒恢复{value}%血量', 'Once wounded, heals {value}% every second'),
    buffGrade1: [{ id: 2030, hp: 0.8, value: 0.01, time: 1 }],
  },
]);

export default phatombuffTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    phatombuff: ColumnsOf<typeof phatombuffTable>;
  }
}
