/*
 * Builds one flat list of bilingual text rows out of three constant lists: two of mail texts,
 * whose ids are complete as written, and one of refusal texts, which get their ids from the
 * command names passed in. `serverTexts` first repeats the refusals for each command, then joins
 * the three lists and turns the tuples into row objects. It stores nothing and changes none of the
 * lists, so only the refusal part differs between calls with different commands. Placeholders in
 * braces, such as {name} or {rank}, go out unfilled.
 */
import { ReplyCode } from '#server/Refusal';

/**
 * The id is either a finished text key, as in the mail lists, or a bare reply code that still
 * needs a command in front of it. Both texts are plain strings, so the compiler won't notice if
 * the Chinese and the English one change places. The order has to be kept by hand in every entry.
 */
type Text = readonly [id: string | number, cn: string, en: string];

/**
 * These ids are incomplete: a code alone is no key of the resulting table, so this list must go
 * through the step in `serverTexts` that adds the command, and can't be spread into the result
 * like the mails. One entry here becomes one row for each command, so its wording has to fit
 * whatever was refused. The codes come from `ReplyCode`, so the ids follow if its numbers change.
 * A code that isn't listed gets no row under any command.
 */
const refusals: readonly Text[] = [
  [ReplyCode.NotEnough, '材料不足', 'Not enough materials'],
  [ReplyCode.NotOwned, '尚未拥有', "You don't own this yet"],
  [ReplyCode.Locked, '尚未解锁', 'Not unlocked yet'],
  [ReplyCode.UsedUp, '次数已用完', 'No attempts left'],
  [ReplyCode.AtHighest, '已达到上限', 'This is at its highest level'],
  [ReplyCode.InUse, '正在使用中', 'This is in use'],
  [ReplyCode.NotPossible, '现在无法操作', "You can't do that right now"],
  [ReplyCode.TooSoon, '冷却中，请稍后再试', 'Not ready yet. Please try again later'],
  [ReplyCode.Broken, '服务器出错，请稍后再试', 'Something went wrong. Please try again later'],
];

/** The client looks up the text of a server mail by its type. */
const mails: readonly Text[] = [
  ['OPEN_SERVER_WEAL_MAIL:name', '欢迎来到城墙', 'Welcome to the wall'],
  [
    'OPEN_SERVER_WEAL_MAIL:desc',
    '法师，怪物正在逼近，全城都指望着你。请收下这份见面礼！\n\n所有标着价格的礼包都用代金券支付，一张抵一元，不花真钱。',
    'The monsters are coming, Mage, and the whole city counts on you. Take this to begin with!\n\nGift cards pay for every offer with a price tag. Nothing here costs real money.',
  ],
  ['EVENT_ENDED_MAIL:name', '{name}奖励补发', '{name} rewards'],
  [
    'EVENT_ENDED_MAIL:desc',
    '活动已经结束，这是你尚未领取的奖励。',
    'The event is over. Here are the rewards you forgot to claim.',
  ],
  ['BATTLE_PASS_MAIL:name', '战令奖励补发', 'Your Battle Pass rewards'],
  [
    'BATTLE_PASS_MAIL:desc',
    '上个赛季已经结束，这是你已达成但尚未领取的战令奖励。',
    'The season is over. Here are the rewards you forgot to claim.',
  ],
  ['SkillResearchMail:name', '技能研究奖励', 'Spell Research rewards'],
  [
    'SkillResearchMail:desc',
    '本期技能研究已经结束，这是你尚未领取的奖励。研究券可以留到下一期使用。',
    'Spell Research is over. Here are the rewards you forgot to claim. Your tickets keep until the next one.',
  ],
  ['TimeLimitedRankTypeMailMAIL:name', '{name}奖励', '{name} prizes'],
  [
    'TimeLimitedRankTypeMail:desc',
    '你在{name}中获得了第{rank}名，这是你尚未领取的奖励。',
    'You finished the {name} as No. {rank}. Here are the prizes you forgot to claim.',
  ],
  ['CHAMPIONSHIP_MAIL:name', '技能争霸奖励', 'Championship prizes'],
  [
    'CHAMPIONSHIP_MAIL:desc',
    '技能争霸已经结束，这是你赢得的奖励。',
    'The Championship is over. Here is what you won!',
  ],
  ['Limit_Rank_MAIL:name', '莫尔夫挑战奖励', 'Morv Challenge rewards'],
  [
    'Limit_Rank_MAIL:desc',
    '上个赛季已经结束，这是你达成后尚未领取的奖励。',
    'The season is over. Here are the rewards you forgot to claim.',
  ],
  ['MORV_RANK_MAIL:name', '莫尔夫挑战排名奖励', 'Morv Challenge prize'],
  [
    'MORV_RANK_MAIL:desc',
    '你在上个赛季的本段位中排名第{rank}。这是你的奖品，新赛季再战！',
    'You finished last season as No. {rank} of your tier. Here is your prize. See you next season!',
  ],
  ['INVITE_ACCEPTED_MAIL:name', '好友的见面礼', 'A gift for joining a friend'],
  [
    'INVITE_ACCEPTED_MAIL:desc',
    '邀请码绑定成功！收下这份礼物，和好友一起守城吧。',
    "Your friend's code is entered. Take this gift, and hold the wall together!",
  ],
  ['INVITE_FRIEND_MAIL:name', '好友应邀而来', 'A friend has joined'],
  [
    'INVITE_FRIEND_MAIL:desc',
    '一位好友绑定了你的邀请码，这是给你的谢礼。好友越强，邀请任务的奖励越多。',
    'A friend has entered your code, and this is our thanks. As they progress, your invitation tasks pay more.',
  ],
  ['GUILD_ADMITTED_MAIL:name', '欢迎加入协会', 'Welcome to the guild'],
  [
    'GUILD_ADMITTED_MAIL:desc',
    '{name}批准了你的申请。协会大厅里的伙伴们正等着你！',
    '{name} has accepted your application. Your new companions are waiting in the guild hall!',
  ],
  ['GUILD_DECLINED_MAIL:name', '协会申请未通过', 'Your guild application'],
  [
    'GUILD_DECLINED_MAIL:desc',
    '{name}没有通过你的申请。别灰心，还有许多协会正在招人！',
    '{name} has declined your application. Never mind: other guilds are looking for members!',
  ],
  ['GUILD_EXPELLED_MAIL:name', '你已离开协会', 'You are out of the guild'],
  [
    'GUILD_EXPELLED_MAIL:desc',
    '{name}的管理者将你移出了协会。你的累计贡献仍然保留，现在就可以加入其他协会。',
    'An officer of {name} has expelled you. You keep your contribution, and can join another guild at once.',
  ],
];

/** For the kinds of mail that the client knows and no rule of this server sends. */
const otherMails: readonly Text[] = [
  ['CDKEY_MONDAY_MAIL:name', '本周兑换码', 'Your code of the week'],
  [
    'Mail_WeeklyBenefits',
    '新的一周，新的礼物！本周的兑换码是{val}。\n\n复制后，到设置里兑换即可。',
    'A new week, a new gift! Your code is {val}.\n\nCopy it, and redeem it in the settings.',
  ],
  [
    'Mail_morning',
    '早上好，法师！吃饱了才守得住城墙，这是你的早餐。',
    'Good morning, Mage! Nobody holds a wall on an empty stomach. Here is your breakfast.',
  ],
  [
    'Mail_noon',
    '午饭时间到！趁热吃，怪物可不会等你。',
    'Lunch is served! Eat while it is hot, for the monsters will not wait.',
  ],
  [
    'Mail_evening',
    '辛苦了一天，坐下来吃顿晚餐吧。今晚还有仗要打。',
    'You have earned your dinner today. Sit down and eat, for the night watch is yours.',
  ],
  [
    'Mail_night',
    '夜深了，厨房给还在守夜的你留了一份夜宵。',
    'It is late, and the kitchen has saved a bite for those who still stand guard.',
  ],
  ['OPEN_SERVER_POWER_MAIL:name', '体力补给', 'Energy for the road'],
  [
    'OPEN_SERVER_POWER_MAIL:desc',
    '城门刚开，仗还很多。这些体力送给你，多打几关吧！',
    'The gates have only just opened, and there is much to defend. Take this energy and fight on!',
  ],
  ['MONTHCARD_OFFSET:name', '月卡补偿', 'Monthly card make-up'],
  [
    'MONTHCARD_OFFSET:desc',
    '你的月卡少发了奖励，现在为你补上。给你带来不便，非常抱歉。',
    'Your monthly card gave you too little. Here is the rest. We are sorry!',
  ],
  ['PLAYER_RETURN_MAIL:name', '欢迎回来', 'Welcome back'],
  [
    'PLAYER_RETURN_MAIL:desc',
    '法师，城墙一直在等你！收下这份礼物，重新披挂上阵吧。',
    'The wall has missed you, Mage! Take this gift and return to your post.',
  ],
  ['Mail_ArenaRewards:name', '竞技场奖励', 'Arena prize'],
  [
    'Mail_ArenaRewards:desc',
    '你在竞技场中获得了第{num}名。这是你的奖品！',
    'You finished No. {num} in the arena. Here is your prize!',
  ],
  ['MAIL_OPEN_SERVER_CDKEY:title', '开服兑换码', 'A code for the opening'],
  [
    'MAIL_OPEN_SERVER_CDKEY:desc',
    '为庆祝新服开启，我们准备了兑换码礼包。到设置里兑换即可。',
    'We celebrate the new server with a gift code. Redeem it in the settings.',
  ],
  ['MAIL_OPEN_SERVER_EQUITY:title', '开服特权', 'A privilege for the first'],
  [
    'MAIL_OPEN_SERVER_EQUITY:desc',
    '你是第一批登上城墙的法师。这份特权奖励只属于你们。',
    'You are one of the first mages on this wall. This reward is for you alone.',
  ],
  ['MAIL_OPEN_SERVER_GIFT:title', '开服礼物', 'A gift for the opening'],
  [
    'MAIL_OPEN_SERVER_GIFT:desc',
    '新服开启，人人有礼！愿它助你守住第一批关卡。',
    'A new server, and a gift for everyone! May it carry you through the first stages.',
  ],
  ['MAIL_OPEN_SERVER_POWER:title', '开服体力', 'Energy for the opening'],
  [
    'MAIL_OPEN_SERVER_POWER:desc',
    '新服开启，体力管够！趁着热闹，冲上排行榜吧。',
    'The new server is open, and energy is on the house! Climb the ranks while it lasts.',
  ],
  ['MAIL_REGISTRATION:title', '第{count}份注册礼', 'Sign-up gift No. {count}'],
  [
    'MAIL_REGISTRATION:desc',
    '感谢你的注册！这份礼物请收好。',
    'Thank you for signing up! This gift is yours to keep.',
  ],
  [
    'Mail_congratulations',
    '完美通关！城墙固若金汤，全城都在为你欢呼。',
    'A perfect defense! The wall stands as firm as ever, and the whole city cheers for you.',
  ],
];

/** The table texts for this server's messages. Refusals are keyed by command and code. */
export function serverTexts(commands: Iterable<string>) {
  // `flatMap` removes only the outer level, so the tuples stay whole: two commands with nine
  // refusals each give 18 tuples in one list, grouped by command. Without the `Text` return type,
  // the arrow's result would be inferred as a plain string array and lose its fixed length of
  // three. The spread reads the iterable once, so a map's `keys()` will do as well as an array. No
  // commands means no refusal rows, and a name passed twice yields the same ids twice, since
  // nothing here removes duplicates.
  const refused = [...commands].flatMap((command) =>
    refusals.map(([code, cn, en]): Text => [`${command}:${code}`, cn, en]),
  );
  // By now each id is a string, because the template above has turned the codes into text,
  // although the row's type still allows a number. The mails come first and the refusals last, in
  // the order of the commands. `tw` and `isUpdate` are the same in every row.
  return [...mails, ...otherMails, ...refused].map(([id, cn, en]) => ({ id, cn, tw: '', en, isUpdate: 0 }));
}
