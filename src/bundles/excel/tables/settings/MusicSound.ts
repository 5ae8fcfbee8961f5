import { curve, table } from '#bundles/excel/table';

/** Sounds are filed under their own ids. Those of horns and dying monsters have names of their own and come built in. */
export default table('MusicSound', [
  ...curve(0, 13, (n) => ({ _id: `BGM${n}`, filename: `BGM${n}`, type: '1' })),
  ...curve(1, 43, (n) => ({ _id: `S${n}`, filename: `S${n}`, type: '2' })),
]);
