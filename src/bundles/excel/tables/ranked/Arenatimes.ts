import { table } from '#bundles/excel/table';

export default table('Arenatimes', [{ _id: 1, count: 1, price: 30, times: 5, limitType: 1 }]);
