import { type ColumnsOf, curve, table } from '#bundles/excel/table';

const boxSounds = [...curve(1, 5, (n) => `BoxKnock${n}`), 'BoxBurst', 'BoxFanfare', 'BoxCard'];

/** File names equal the ids. Horn and monster death sounds are built in and have their own names. */
const musicSoundTable = table('MusicSound', [
  ...curve(0, 13, (n) => ({ _id: `BGM${n}`, filename: `BGM${n}`, type: '1' })),
  ...curve(1, 43, (n) => ({ _id: `S${n}`, filename: `S${n}`, type: '2' })),
  ...boxSounds.map((name) => ({ _id: name, filename: name, type: '2' })),
]);

export default musicSoundTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    MusicSound: ColumnsOf<typeof musicSoundTable>;
  }
}
