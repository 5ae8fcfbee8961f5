/*
 * Covers the city and the screens reached from it, down to the answers to an invitation code, and
 * derives one group of keys from them. The main_ keys also stand in lang/city.ts, where the shop
 * has another Chinese word, so renaming a tab concerns both files. In invite_wait the English
 * holds a second placeholder with a singular and a plural form: 1 calls for "second", 5 for
 * "seconds". The Chinese needs no such choice.
 */
import type { TextPairs } from '#main/lang/TextPairs';

/** The main screen, the level list, the world map and the settings. */
export const texts = {
  main_shop: ['商城', 'Shop'],
  main_equip: ['装备', 'Gear'],
  main_city: ['主城', 'City'],
  main_castle: ['城堡', 'Castle'],
  main_challenge: ['挑战', 'Challenge'],

  level_new: ['新', 'NEW'],
  level_open_boxes: ['打开宝箱', 'Open Chests'],
  level_locked: ['通关前一关后解锁', 'Clear the previous stage first'],
  level_enemies: ['敌人（点击查看）', 'Enemies (tap one)'],
  level_drops: ['通关掉落', 'Drops'],
  level_add_desktop: ['添加到桌面', 'Add to desktop'],
  level_side_bar: ['入口有奖', 'Sidebar gift'],
  city_rank: ['排行', 'Ranking'],
  city_guild: ['协会', 'Guild'],
  city_morv: ['莫尔夫挑战', 'Morv Challenge'],
  city_tasks: ['任务', 'Tasks'],
  city_more: ['还有{count}个', '{count} more'],
  unlock_skill_hint: ['战斗中可以抽到它的卡牌了', 'Look for its card in battle'],
  unlock_new_skill: ['解锁新技能', 'New Spell!'],

  plot_skip: ['跳过 ›', 'Skip ›'],
  map_title: ['世界地图', 'World Map'],
  map_home: ['你的小城', 'Your town'],
  map_challenge: ['发起挑战', 'To Battle!'],

  settings_feedback: ['问题反馈', 'Feedback'],
  settings_delete_account: ['注销账号', 'Delete Account'],
  settings_credits: ['制作鸣谢', 'Credits'],
  settings_credits_text: [
    '图画\n部分图标改编自 game-icons.net 各位贡献者的作品，已重新着色并加上描边。\n许可协议：CC BY 3.0\ncreativecommons.org/licenses/by/3.0\n\n字体\nLilita One、Noto Sans SC\n许可协议：SIL Open Font License\nopenfontlicense.org',
    'Pictures\nSome icons are adapted from drawings by the contributors of game-icons.net, recolored and outlined.\nLicense: CC BY 3.0\ncreativecommons.org/licenses/by/3.0\n\nFonts\nLilita One and Noto Sans SC\nLicense: SIL Open Font License\nopenfontlicense.org',
  ],
  feedback_hint: ['请描述你遇到的问题或建议', 'Tell us what happened, or what you wish for'],
  feedback_send: ['提交', 'Send'],

  invite_empty: ['请输入邀请码', 'Enter an invitation code'],
  invite_off: ['邀请功能未开启', 'Invitations are closed'],
  invite_bound: ['已绑定邀请码', "You have already used a friend's code"],
  invite_done: ['绑定成功，奖励已发至邮箱', 'Done! Your reward is in the mail'],
  invite_wait: ['操作过于频繁，请{val}秒后重试', 'Too many tries. Wait {val} {val|second|seconds}'],
  invite_unknown: ['邀请码不存在', 'There is no such code'],
  invite_own: ['不能使用自己的邀请码', "You can't use your own code"],
  invite_late: ['已超过可绑定邀请码的时间', "It is too late to enter a friend's code"],
  invite_failed: ['绑定失败，请稍后重试', 'That failed. Please try again later'],
} satisfies TextPairs;

/**
 * Declaration merging adds this group to those of the other text files. It exists for the compiler
 * only and leaves nothing behind at run time.
 */
declare module '#main/lang/TextKey' {
  interface TextKeys {
    /**
     * Take care with settings_credits_text: the licence CC BY 3.0 asks for credit and a note of
     * changes, so both languages must go on naming the source, the licence and the recoloring.
     */
    city: keyof typeof texts;
  }
}
