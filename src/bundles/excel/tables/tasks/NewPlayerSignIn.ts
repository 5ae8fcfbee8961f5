import { type ColumnsOf, table } from '#bundles/excel/table';
import { gives } from '#bundles/excel/things/goods';

/** Two weeks of rewards for new players; the seventh and the last day are the big ones. */
const days = [
  gives({ diamonds: 100 }),
  gives({ scrolls: 10 }),
  gives({ gemKeys: 1 }),
  gives({ vouchers: 18 }),
  [{ id: 'EquipBox3', count: 2 }],
  gives({ stamina: 60 }),
  gives({ fineGemKeys: 1, diamonds: 200, vouchers: 30 }),
  gives({ wallStones: 50 }),
  gives({ scrolls: 20 }),
  gives({ washing: 10 }),
  gives({ coins: 30000 }),
  gives({ gems: 5 }),
  gives({ wallRunes: 10 }),
  [{ id: 'sk1002', count: 60 }, ...gives({ diamonds: 500 })],
];

const newPlayerSignInTable = table(
  'NewPlayerSignIn',
  days.map((presents, i) => ({ _id: i + 1, rewards: presents, show: presents.length > 1 ? 1 : 0 })),
);

export default newPlayerSignInTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    NewPlayerSignIn: ColumnsOf<typeof newPlayerSignInTable>;
  }
}
