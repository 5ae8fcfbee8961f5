/*
 * Lists the servers by numeric id with a name in Chinese and English.
 */
import { type ColumnsOf, table, text } from '#bundles/excel/table';

/** Display names of the servers. */
const serverInfoTable = table('ServerInfo', [
  { _id: 1, name: text('守夜城', 'Nightwatch') },
  { _id: 2, name: text('霜语堡', 'Frostkeep') },
  { _id: 3, name: text('炽炎关', 'Emberpass') },
]);

export default serverInfoTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    /**
     * No row above sets `prefix_log` or `status`; they are optional, so code that reads them must
     * accept undefined.
     */
    ServerInfo: ColumnsOf<typeof serverInfoTable> & { prefix_log?: string; status?: number };
  }
}
