/*
 * Defines three buffs whose texts have no placeholders, so their figures are written twice. Haste
 * says 20% for a speed of 0.2, and Double Strike says twice for a value of 2; changing the data
 * means changing both languages as well.
 */
import { type ColumnsOf, table, text } from '#bundles/excel/table';

/** Offensive buffs of the phantom boss. These texts are shown verbatim. */
const phatombuff2Table = table('phatombuff2', [
  {
    _id: '101',
    icon: 'swift',
    name: text('疾行', 'Haste'),
    desc: text('移动速度提高20%', 'Moves 20% faster'),
    buffGrade1: [{ id: 3012, speed: 0.2 }],
  },
  {
    _id: '102',
    icon: 'flurry',
    name: text('二连击', 'Double Strike'),
    desc: text('每次出手连续攻击2下', 'Strikes twice each time it attacks'),
    buffGrade1: [{ id: 2010, value: 2 }],
  },
  {
    _id: '103',
    icon: 'dash',
    name: text('冲锋', 'Charge'),
    desc: text('登场时加速冲锋', 'Charges when it appears'),
    buffGrade1: [{ id: 3004, speed: 0.5, time: 3 }],
  },
]);

export default phatombuff2Table;

declare module '#main/tables/store/Tables' {
  interface Tables {
    phatombuff2: ColumnsOf<typeof phatombuff2Table>;
  }
}
