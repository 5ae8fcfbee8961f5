import { type ColumnsOf, table, text } from '#bundles/excel/table';

/**
 * The intro story for new players, line by line. The monsters fade in after six seconds, so the two lines before them
 * have room for about 40 letters.
 */
const formerTable = table('Former', [
  {
    _id: 1,
    desc: text('很久以前，王国尽头有座小城。', 'Long ago, far away,'),
  },
  { _id: 2, desc: text('城墙不高，灯火却从不熄灭。', 'a small town glowed.') },
  {
    _id: 3,
    desc: text(
      '直到有一天，黯影王座苏醒，怪物如潮水般涌来。',
      'Then the Throne of Shadow woke, and monsters came like a tide.',
    ),
  },
  {
    _id: 4,
    desc: text('士兵撤退了，只有一位老法师留在城头。', 'The soldiers left. One old mage stayed on the wall.'),
  },
  { _id: 5, desc: text('他说：“今晚，这里由我来守。”', '“Tonight,” he said, “I keep the watch.”') },
]);

export default formerTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    Former: ColumnsOf<typeof formerTable>;
  }
}
