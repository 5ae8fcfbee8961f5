import { table, text } from '#bundles/excel/table';

/** What players see the servers called. */
export default table('ServerInfo', [
  { _id: 1, name: text('守夜城', 'Nightwatch') },
  { _id: 2, name: text('霜语堡', 'Frostkeep') },
  { _id: 3, name: text('炽炎关', 'Emberpass') },
]);
