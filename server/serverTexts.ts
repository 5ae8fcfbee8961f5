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
    '法师，怪物正在逼近，全城都指望着你。请收下这份见面礼！\n\n所有标着价格的礼包都用代金券支付，一张抵一元，不花真钱。',
    'The monsters are coming, Mage, and the whole city counts on you. Take this to begin with!\n\nGift cards pay for every offer with a price tag. Nothing here costs real money.',
  ],
  ['EVENT_ENDED_MAIL:name', '活动奖励补发', 'Your event rewards'],
  [
    'EVENT_ENDED_MAIL:desc',
    '活动已经结束，这是你尚未领取的奖励。',
    'An event has ended. Here is what you earned in it and did not claim.',
  ],
  ['SkillResearchMail:name', '技能研究奖励', 'Skill Research rewards'],
  [
    'SkillResearchMail:desc',
    '本期技能研究已经结束，这是你尚未领取的奖励。研究券可以留到下一期使用。',
    'The Skill Research is over. Here is what you did not claim. Tickets keep until the next one.',
  ],
  ['TimeLimitedRankTypeMailMAIL:name', '{name}奖励', '{name} prizes'],
  [
    'TimeLimitedRankTypeMail:desc',
    '你在{name}中获得了第{rank}名，这是你尚未领取的奖励。',
    'You finished No. {rank} in the {name}. Here are the prizes that you did not claim.',
  ],
  ['CHAMPIONSHIP_MAIL:name', '技能争霸奖励', 'Championship prizes'],
  [
    'CHAMPIONSHIP_MAIL:desc',
    '技能争霸已经结束，这是你赢得的奖励。',
    'The skill championship is over. Here is what you won in it.',
  ],
  ['Limit_Rank_MAIL:name', '莫尔夫挑战奖励', 'Morv Challenge rewards'],
  [
    'Limit_Rank_MAIL:desc',
    '上个赛季已经结束，这是你达成后尚未领取的奖励。',
    'The season is over. Here is what you earned in it and did not claim.',
  ],
  ['MORV_RANK_MAIL:name', '莫尔夫挑战排名奖励', 'Morv Challenge prize'],
  [
    'MORV_RANK_MAIL:desc',
    '你在上个赛季的本段位中排名第{rank}。这是你的奖品，新赛季再战！',
    'You finished last season in place {rank} of your tier. Here is your prize. See you in the arena!',
  ],
  ['INVITE_ACCEPTED_MAIL:name', '好友的见面礼', 'A gift for joining a friend'],
  [
    'INVITE_ACCEPTED_MAIL:desc',
    '邀请码绑定成功！收下这份礼物，和好友一起守城吧。',
    'Your invitation code is bound. Take this gift, and hold the wall together!',
  ],
  ['INVITE_FRIEND_MAIL:name', '好友应邀而来', 'A friend has joined'],
  [
    'INVITE_FRIEND_MAIL:desc',
    '一位好友绑定了你的邀请码，这是给你的谢礼。好友越强，邀请任务的奖励越多。',
    'A friend has entered your code, and this is our thanks. As they progress, your invitation tasks pay more.',
  ],
];

/** The table texts for this server's messages. Refusals are keyed by command and code. */
export function serverTexts(commands: Iterable<string>) {
  const refused = [...commands].flatMap((command) =>
    refusals.map(([code, cn, en]): Text => [`${command}:${code}`, cn, en]),
  );
  return [...mails, ...refused].map(([id, cn, en]) => ({ id, cn, tw: '', en, isUpdate: 0 }));
}
