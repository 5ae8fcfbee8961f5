/*
 * Holds the title and body of the mail for unclaimed boss rewards.
 */
import { text, texts } from '#bundles/excel/table';

export default texts('PhantomRewardsMail', [
  {
    _id: '',
    name: text('封魔之地奖励', 'Rewards of the Sealed Land'),
    desc: text(
      '首领已经离去，这是你尚未领取的奖励。',
      'The boss has left. Here are the rewards you forgot to claim.',
    ),
  },
]);
