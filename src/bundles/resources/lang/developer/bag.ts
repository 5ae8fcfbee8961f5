/*
 * Gives one group of developer texts, the Chinese wording before the English, and registers its
 * keys for the type checker. The glob in developerTexts.ts collects it along with the other
 * modules of this folder.
 */
import type { TextPairs } from '#main/lang/TextPairs';

/** The developers' bag and their list of screens. */
export const texts = {
  bag_title: ['背包', 'Bag'],
  bag_filter: ['筛选：', 'Filter:'],
  bag_id: ['道具id', 'Item ID'],
  bag_name: ['道具名', 'Item name'],
  bag_count: ['数量', 'Count'],
  bag_showRewards: ['显示奖励', 'Show rewards'],
  bag_add: ['增加', 'Add'],
  bag_unfinished: ['未完成界面', 'More Screens'],
  bag_friends: ['好友', 'Friends'],
  bag_raid: ['组队副本', 'Team Raid'],
  bag_elite: ['精英', 'Elite Invitations'],
  bag_chat: ['聊天', 'Chat'],
  bag_disassemble: ['分解装备', 'Dismantling'],
  bag_glyphs: ['阵容系统', 'Glyphs'],
} satisfies TextPairs;

declare module '#main/lang/TextKey' {
  interface TextKeys {
    bag: keyof typeof texts;
  }
}
