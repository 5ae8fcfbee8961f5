import { text, texts } from '#bundles/excel/table';

/** What the player reads when the server refuses a request, by reply code. */
export default texts('wall_upgradeBreak', [{ _id: '', 11: text('城墙符文不足', 'Not enough Wall Runes') }]);
