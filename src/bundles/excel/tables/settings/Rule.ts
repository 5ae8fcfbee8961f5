/*
 * Turns the help texts of the game's modes and events into flat rows, one for a title and one for
 * each paragraph. `rule` makes the rows of a page, and the spreads join all pages into the single
 * "Rule" table. A page has no row of its own: its rows belong together only through the shared id
 * prefix and the number after the underscore. The pages of the treasure event are generated, one
 * for each entry of `treasureTemplates`, while the others are written out.
 */
import { treasureTemplates } from '#bundles/excel/offers/events';
import { type ColumnsOf, type Text, table, text } from '#bundles/excel/table';

/** A help page: its title, then its paragraphs. */
const rule = (id: string, title: Text, ...paragraphs: Text[]) =>
  [title, ...paragraphs].map((words, i) => ({
    _id: `${id}_${i + 1}`,
    type: i === 0 ? 'h' : 'p',
    text: words,
  }));

/**
 * The suffix counts from 1 and includes the title. 'AbyssRule1' has a title and five paragraphs,
 * so it becomes 'AbyssRule1_1' of type 'h' and 'AbyssRule1_2' to 'AbyssRule1_6' of type 'p'. A
 * paragraph added in the middle shifts the suffixes of those after it. Figures in the texts, such
 * as the 2 raid tickets, the five spells of a deck or the 7 days of an absent president, are typed
 * by hand and not read from any setting, so a change to such a rule needs an edit here, in both
 * languages.
 */
const ruleTable = table('Rule', [
  ...rule(
    'AbyssRule1',
    text('深渊挑战', 'The Abyss'),
    text('一层一层向下，直到城墙倒下为止。', 'Fight your way down, floor by floor, until the wall falls.'),
    text(
      '每次挑战有三条词缀强化怪物，越深越强。',
      'Monsters get three special strengths for each run, and they grow as you go deeper.',
    ),
    text('前几层开始前可以挑选卡牌。', 'You pick cards before the first few floors.'),
    text(
      '每天从第1层开始，当天的下一次挑战从最后通过的一层继续。扫荡可直接回到最高纪录。',
      'Every day starts at floor 1. Your next run that day goes on from the last floor you cleared. A sweep takes you straight to your record.',
    ),
    text(
      '首次到达的层数与单次通过的层数都有奖励。',
      'You earn rewards for reaching new floors, and for the floors you clear in one run.',
    ),
  ),
  ...rule(
    'WishTree',
    text('许愿树', 'Wishing Tree'),
    text(
      '每张许愿券可点亮一盏灯并获得其中的奖励，越高的灯奖励越好。',
      'Each wish ticket lights a lantern and gives you what is inside. The higher the lantern, the better the prize.',
    ),
    text(
      '点亮树顶的灯即完成一轮，所有的灯重新挂满。',
      'Light the top lantern to complete a round. Then all lanterns fill up again.',
    ),
    text(
      '完成的轮数可开启宝箱。活动每四周重新开始，未领取的宝箱会通过邮件补发。',
      'Completed rounds open the chests. The event starts over every four weeks, and chests you forgot come by mail.',
    ),
  ),
  ...rule(
    'phatom',
    text('封魔之地', 'The Sealed Land'),
    text(
      '每天有一位首领来访，击败后它会变得更强再次出现。',
      'A new boss comes every day. Each time you beat it, it returns stronger.',
    ),
    text('在时间耗尽前击败尽可能多的等级。', 'Beat as many levels as you can before time runs out.'),
    text('留意首领惧怕的技能系别。', 'Watch which spells the boss fears.'),
  ),
  ...rule(
    'TeamRaid1',
    text('联合守卫', 'Team Raid'),
    text(
      '两位玩家并肩守住同一面城墙。独自出战时，身边只有一个弱小的分身。',
      'Two players hold one wall, side by side. If you go alone, you only have a weak copy of yourself to help.',
    ),
    text(
      '每个难度有不同的战场规则，每天更换，对敌我双方都有影响。',
      'Every difficulty has a special rule that helps you and your enemies. The rules change daily.',
    ),
    text('击败三位首领并守住所有波次即可获胜。', 'Beat the three bosses and hold every wave to win.'),
    text(
      '每位玩家每场消耗1张组队券，组队券每天补足至2张。0:00-0:30不开放。',
      'A raid costs each player one ticket. You get new ones every day, up to 2. Raids are closed from 0:00 to 0:30.',
    ),
  ),
  ...rule(
    'LimitRanking',
    text('莫尔夫挑战', 'Morv Challenge'),
    text(
      '先组好卡组，再迎战不断变强的首领。',
      'Build a deck, then face a boss that grows stronger and stronger.',
    ),
    text(
      '到达的首领等级越高，排名与奖励越好。',
      'The higher the boss level you reach, the better your rank and rewards.',
    ),
    text(
      '卡组在开战时全部生效，最多包含5个技能。时间耗尽或城墙倒下时战斗结束，挑战次数不限。',
      'All cards of your deck work from the start. It can hold up to five spells. The fight ends when time runs out or the wall falls, and you can try as often as you like.',
    ),
    text(
      '每周一开始新赛季：更换首领，按通关进度划分段位，排名奖励通过邮件发放。',
      'A new season with a new boss starts every Monday. Your tier depends on the stages you have cleared. Prizes for your rank come by mail.',
    ),
  ),
  ...rule(
    'RankRule1',
    text('排行规则', 'Ranking'),
    text(
      '活动期间每消耗1个该技能的卷轴得1分。',
      'You score a point for every scroll of this spell that you spend during the event.',
    ),
    text('活动结束时按最终名次发放奖励。', 'When the event ends, you are rewarded for your final rank.'),
    text(
      '成绩相同时，较早加入的玩家排在前面。',
      'If two players are level, the one who joined the game first is ahead.',
    ),
  ),
  ...rule(
    'team',
    text('组队规则', 'Playing Together'),
    text('邀请好友或在大厅寻找队友。', 'Invite a friend or look for a partner in the lobby.'),
    text('双方都准备好后由队长开始战斗。', 'The host starts the battle once both are ready.'),
    text(
      '中途退出只获得已通过波次的奖励，队友可以继续战斗。',
      'If you leave early, you only get rewards for the waves you cleared. Your partner can fight on.',
    ),
  ),
  ...rule(
    'Lineup',
    text('雕纹', 'Glyphs'),
    text('每个技能对应一个雕纹，激活后让技能更强。', 'Every spell has a glyph that makes it stronger.'),
    text(
      '1号槽位的雕纹替换初始技能，2、3号槽位的技能开局即习得。',
      'The glyph in slot 1 replaces your starting spell. You also start with the spells in slots 2 and 3.',
    ),
    text('用专属核心提升雕纹等级。', 'Each glyph levels up with its own cores.'),
  ),
  ...rule(
    'Patrol1',
    text('巡逻', 'Patrol'),
    text('离开游戏时，守卫仍在巡逻并积累资源。', 'Your guards keep gathering loot while you are away.'),
    text(
      '每个三星通关的关卡都会提高每小时的收益。',
      'Every stage you clear with three stars raises what they bring each hour.',
    ),
    text('积累到上限后请及时领取。', 'Come back in time: they can only carry so much.'),
    text(
      '快速扫荡消耗体力，立即获得最高三星关卡的奖励。',
      'A Quick Sweep costs energy and gives you the rewards of your best three-star stage at once.',
    ),
  ),
  ...rule(
    'Battlepass',
    text('战令', 'Battle Pass'),
    text('消耗体力即可获得战令经验。', 'The energy you spend levels up your pass.'),
    text(
      '每升一级可领取免费奖励，解锁后还能领取进阶与豪华奖励。',
      'Every level has a free reward, and two more if you unlock them.',
    ),
    text(
      '赛季结束后，未领取的奖励会通过邮件补发。',
      'When the season ends, rewards you forgot to claim come by mail.',
    ),
  ),
  ...rule(
    'Subscribe1',
    text('月卡', 'Monthly Cards'),
    text('有效期内每天可领取一次奖励。', 'Claim a reward every day while your card lasts.'),
    text('重复购买会延长有效期。', 'Buy it again to make it last longer.'),
  ),
  ...rule(
    'NewPlayerSignIn',
    text('新人签到', 'Welcome Gifts'),
    text(
      '每个登录的日子都会点亮一份奖励，无需连续登录。',
      'Every day you play lights up a gift. You can skip days.',
    ),
    text('签到一次即可领取所有已点亮的奖励。', 'Check in to claim all gifts that are lit.'),
    text(
      '倒计时结束时，已点亮但未领取的奖励将通过邮件发放。',
      "When time runs out, lit gifts you didn't claim come by mail.",
    ),
  ),
  ...rule(
    'SevenDaysTask',
    text('七日挑战', '7-Day Challenge'),
    text('每天解锁新的任务，完成后获得积分。', 'New tasks open every day. Finish them to earn points.'),
    text('积分达到要求即可开启宝箱。', 'Your points open the chests above.'),
    text(
      '活动结束时，已获得但未领取的奖励将通过邮件发放。',
      'When the event ends, rewards you forgot to claim come by mail.',
    ),
  ),
  ...rule(
    'SkillResearch1',
    text('技能研究', 'Spell Research'),
    text(
      '先选择一个技能作为研究目标，可随时更换。',
      'Choose a spell to research. You can change it at any time.',
    ),
    text('转动星盘获得该技能的卷轴和其他奖励。', 'Spin the wheel to win scrolls for that spell, and more.'),
    text('目标技能达到指定等级即可领取奖励。', 'Claim rewards as the spell reaches new levels.'),
    text(
      '活动结束时，未领取的免费奖励将通过邮件发放；研究券可留到下次活动。',
      'When the event ends, free rewards you forgot come by mail. Your tickets keep until the next one.',
    ),
  ),
  ...rule(
    'SkillResearch2',
    text('概率说明', 'Odds'),
    text(
      '除保底外，每次抽取都按所示概率独立计算。',
      'Every draw follows the odds shown, except guaranteed ones.',
    ),
    text(
      '星盘上方的倒数结束时必得大奖；无论何时抽中大奖，倒数都会重新开始。',
      'When the count above the wheel runs out, you win the grand prize for sure. The count starts over each time you win it.',
    ),
    text('研究券不足时，可用钻石补足。', 'If you are short of tickets, you can pay with diamonds.'),
  ),
  ...rule(
    'Darkmoon',
    text('暗月马戏团', 'Darkmoon Faire'),
    text(
      '每次捣蛋翻开一张牌，全部翻开后重新洗牌。',
      'Every prank turns a card. When all are turned, the deck is shuffled again.',
    ),
    text('累计次数可开启额外的宝箱。', 'Your pranks also open chests.'),
    text('用魔术棒在商店兑换奖励。', 'Magic wands buy rewards in the shop.'),
  ),
  ...rule(
    'xingyunqiandao',
    text('幸运签到', 'Lucky Check-in'),
    text('每天签到一次，错过的日子可用钻石补签。', 'Check in once a day. Diamonds make up for missed days.'),
    text('解锁高级签到后可领取全部高级奖励。', 'Unlock Premium for a second reward every day.'),
  ),
  ...rule(
    'TimeLimitedRank503',
    text('宝石冲刺', 'Gem Rush'),
    text(
      '开启宝石宝箱会获得积分，璀璨宝箱的积分更多。',
      'Open gem chests to score points. Radiant chests score far more.',
    ),
    text('完成一轮全部任务后进入下一轮。', 'Finish all tasks of a round to start the next.'),
    text('活动结束后按积分排名发放奖励。', 'When the event ends, you are rewarded for your rank.'),
  ),
  ...rule(
    'Guild',
    text('协会规则', 'Guild Rules'),
    text(
      '成员领取每日任务的奖励后，可在任务大厅为协会出力。',
      'Claim the rewards of your daily tasks, then help your guild in the Task Hall.',
    ),
    text('协会经验让协会升级，容纳更多成员。', 'Experience levels up the guild, so more members can join.'),
    text(
      '协会活跃度达到要求时，全体成员都能开启宝箱。',
      'When the guild has enough activity, every member can open a chest.',
    ),
    text('任务、活跃度和建设次数每日零点重置。', 'Tasks, activity and builds reset at midnight.'),
    text(
      '会长和副会长可以批准申请、任命精英、踢出成员；只有会长能任命副会长和修改设置。',
      'The president and vice presidents accept new members, appoint elites and expel members. Only the president can appoint vice presidents and change the settings.',
    ),
    text(
      '会长退出或7天未登录时，由职位和贡献最高的活跃成员接任。',
      'If the president leaves or is away for 7 days, the active member with the highest rank and contribution takes over.',
    ),
  ),
  ...rule(
    'Guildduoduo',
    text('会多多', 'Guild Bargain'),
    text(
      '每位成员每天可以砍价一次，价格全协会共享。',
      'Every member can cut the price once a day, for the whole guild.',
    ),
    text(
      '砍过价的成员可以按当前价格购买一次。',
      'Once you have made your cut, you can buy once at the current price.',
    ),
  ),
  ...treasureTemplates.flatMap((_, edition) =>
    rule(
      `xingyunLuckyTreasure${edition + 1}`,
      text('幸运宝藏', 'Lucky Treasure'),
      text('使用幸运钥匙或钻石抽奖。', 'Draw with lucky keys or diamonds.'),
      text('幸运值达到上限时必得幸运水晶。', 'A full luck meter brings a lucky crystal for sure.'),
      text('幸运水晶可在兑换商店换取珍贵奖励。', 'Crystals buy the best things in the store.'),
    ),
  ),
]);

/**
 * The table has a name instead of being exported as a bare expression because the declaration
 * below needs `typeof ruleTable` to derive the columns. The treasure pages in it follow the number
 * of templates: index 0 gives 'xingyunLuckyTreasure1_1' to 'xingyunLuckyTreasure1_4', index 1 the
 * same words under 'xingyunLuckyTreasure2'. The underscore keeps the page number apart from the
 * row number, so an eleventh edition would not collide with the first. With no templates there
 * would be no such pages, and the rest of the table would stay the same.
 */
export default ruleTable;

/**
 * Adds this table to the store's `Tables` type by module augmentation. It exists for the type
 * checker only and puts no rows into the store at run time.
 */
declare module '#main/tables/store/Tables' {
  // This has to be an interface: declarations of the same interface merge, which lets each table
  // file contribute its own key, while a type alias of that name would be a duplicate.
  interface Tables {
    /**
     * The key repeats the name passed to `table`, and nothing here ties the two together, so
     * rename both at once. The columns follow from the rows, so a field added in `rule` shows up
     * here by itself.
     */
    Rule: ColumnsOf<typeof ruleTable>;
  }
}
