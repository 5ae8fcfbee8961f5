import { ReplyCode } from '#server/Refusal';

type Text = readonly [id: string | number, cn: string, en: string];

const refusals: readonly Text[] = [
  [ReplyCode.NotEnough, '材料不足', 'Not enough materials'],
  [ReplyCode.NotOwned, '尚未拥有', 'You do not own this yet'],
  [ReplyCode.Locked, '尚未解锁', 'Not unlocked yet'],
  [ReplyCode.UsedUp, '次数已用完', 'No attempts left'],
  [ReplyCode.AtHighest, '已达到上限', 'The highest level is reached'],
  [ReplyCode.InUse, '正在使用中', 'This is in use'],
  [ReplyCode.NotPossible, '现在无法操作', 'This is not possible now'],
  [ReplyCode.TooSoon, '冷却中，请稍后再试', 'Not ready yet. Please try again later'],
  [ReplyCode.Broken, '服务器出错，请稍后再试', 'The server failed. Please try again later'],
];

/** The client looks up the text of a server mail by its type. */
const mails: readonly Text[] = [
  ['OPEN_SERVER_WEAL_MAIL:name', '欢迎来到城墙', 'Welcome to the wall'],
  [
    'OPEN_SERVER_WEAL_MAIL:desc',
    '法师，怪物正在逼近，全城都指望着你。请收下这份见面礼！',
    'The monsters are coming, Mage, and the whole city counts on you. Take this to begin with!',
  ],
  ['EVENT_ENDED_MAIL:name', '活动奖励补发', 'Your event rewards'],
  [
    'EVENT_ENDED_MAIL:desc',
    '活动已经结束，这是你尚未领取的奖励。',
    'An event has ended. Here is what you earned in it and did not claim.',
  ],
  ['Limit_Rank_MAIL:name', '莫尔夫挑战奖励', 'Morv Challenge rewards'],
  [
    'Limit_Rank_MAIL:desc',
    '上个赛季已经结束，这是你赢得的奖励。',
    'The last season is over. Here is what you won in it.',
  ],
];

/** The table texts for this server's messages. Refusals are keyed by command and code. */
export function serverTexts(commands: Iterable<string>) {
  const refused = [...commands].flatMap((command) =>
    refusals.map(([code, cn, en]): Text => [`${command}:${code}`, cn, en]),
  );
  return [...mails, ...refused].map(([id, cn, en]) => ({ id, cn, tw: '', en, isUpdate: 0 }));
}
