import { type ColumnsOf, table } from '#bundles/excel/table';
import { rewards } from '#bundles/excel/world/tasks';

/** Two weeks of rewards for new players; the seventh and the last day are the big ones. */
const days = [
  rewards('10001', 100),
  rewards('90000', 10),
  rewards('Gbox1', 1),
  rewards('666666', 18),
  rewards('EquipBox3', 2),
  rewards('20002', 60),
  rewards('Gbox2', 1, '10001', 200, '666666', 30),
  rewards('wallup', 50),
  rewards('90000', 20),
  rewards('60001', 10),
  rewards('10002', 30000),
  rewards('50000', 5),
  rewards('wallskillup', 10),
  rewards('sk1002', 60, '10001', 500),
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
