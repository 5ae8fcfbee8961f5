/*
 * Provides the texts for the mailbox, for inviting friends and for the Game Club, and registers
 * the keys as one group.
 */
import type { TextPairs } from '#main/lang/TextPairs';

/**
 * The answers to an entered invitation code are in city.ts under the same prefix invite_, so check
 * both files for a free name. The two invite_goal_ texts differ by language: the Chinese shows
 * {count} and {target}, the English only {target}, followed by a space. With 3 friends and stage
 * 20 the English reads "Invite friends who clear stage 20 ", without the 3. A trim of that space
 * would change what follows it on the same line.
 */
export const texts = {
  mail_none: [
    '信箱空空的\n赛季和活动的奖励会寄到这里',
    'Your mailbox is empty.\nSeason and event prizes arrive here.',
  ],
  mail_event: ['活动', 'Event'],
  mail_enclosed: ['附件', 'Enclosed'],

  community_claim_failed: ['领取失败', "That couldn't be claimed"],

  invite_title: ['好友邀请', 'Invite Friends'],
  invite_pitch: [
    '好友在设置中输入你的邀请码，双方都有奖励',
    'A friend enters your code in Settings, and you both get a gift',
  ],
  invite_code: ['邀请码：{val}', 'Your code: {val}'],
  invite_code_loading: ['邀请码加载中', 'Loading the code'],
  invite_copy_text: [
    '输入我的邀请码【{val}】即可领取新手奖励！',
    'Enter my invitation code {val} for a welcome gift!',
  ],
  invite_share_title: ['快来和我一起玩！', 'Come and play with me!'],
  invite_link_copied: [
    '邀请链接已复制。新朋友还需向服务器管理者索要入口链接',
    'Link copied. New friends also need the entry link from whoever runs this server',
  ],
  invite_nameless: ['玩家', 'Player'],
  invite_best_level: ['最高关卡：{val}', 'Best stage: {val}'],
  invite_goal_campaign: ['邀请{count}位好友通关第{target}关', 'Invite friends who clear stage {target} '],
  invite_goal_level: [
    '邀请{count}位好友等级达到{target}级',
    'Invite friends who reach player level {target} ',
  ],

  circle_club_title: ['游戏圈', 'Game Club'],
  circle_club_pitch: ['加入游戏圈，和其他法师聊攻略', 'Swap tactics with other mages in the Game Club'],
  circle_club_join: ['加入游戏圈', 'Join the Game Club'],
  circle_club_like: ['游戏圈点赞', 'Like a post in the Game Club'],
  circle_club_comment: ['游戏圈评论', 'Comment in the Game Club'],
  circle_club_go: ['前往', 'Go'],
  circle_club_elsewhere: ['请在微信小游戏中使用', 'Only in the WeChat mini game'],
  circle_club_fetch_failed: ['获取游戏圈信息失败', 'The Game Club could not be loaded'],
  circle_club_scan: ['截图扫码识别公众号二维码', 'Take a screenshot and scan the code to follow us'],
  circle_club_no_code: ['公众号尚未开通', 'We have no official account yet'],
} satisfies TextPairs;

declare module '#main/lang/TextKey' {
  interface TextKeys {
    community: keyof typeof texts;
  }
}
