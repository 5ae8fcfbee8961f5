/*
 * Words the socketing, refining and combining of gems and the dismantling of gear, and gives their
 * keys to the type checker as one group.
 */
import type { TextPairs } from '#main/lang/TextPairs';

/**
 * The three gem_socket_ texts tell apart a free socket, what to do with it, and one that can't
 * hold a gem yet: with 12 the last says that gems come after stage 12. merge_keeps is a promise
 * about what combining spares.
 */
export const texts = {
  gem_in_use: ['使用中', 'In use'],
  gem_inlay: ['镶嵌', 'Socket'],
  gem_wash: ['洗练', 'Refine'],
  gem_remove: ['卸下', 'Remove'],
  gem_confirm: ['确定', 'OK'],
  gem_socket_free: ['空槽位', 'Empty socket'],
  gem_socket_hint: ['空槽位：在宝石页选择宝石', 'Empty: pick a gem on the Gems tab'],
  gem_socket_later: ['空槽位：通过第{val}关后可镶嵌宝石', 'Empty: gems come after stage {val}'],
  gem_pick_socket: ['槽位已满，点击要替换的宝石', 'Full! Tap the gem to replace'],
  gem_slot_upgrade: ['强化', 'Enhance'],
  gem_slot_next: ['下一级', 'Next level'],
  gem_slot_max: ['已达到最高等级', 'Maximum level reached'],
  merge_title: ['一键合成', 'Combine'],
  merge_consumes: ['将消耗', 'Will be used up'],
  merge_products: ['合成后得到：{val}', 'You will get: {val}'],
  merge_upgrades: ['其中有些换上就能提升战力', 'Some of these would make you stronger right now'],
  merge_keeps: [
    '使用中的不会消耗，锁定的会留下一个',
    'What you use is safe, and one of each locked kind stays',
  ],
  merge_go: ['合成', 'Combine'],
  merge_done: ['合成成功', 'Combined!'],
  merge_look: ['点击图标查看属性', 'Tap an icon to see what it does'],
  wash_terms: ['可能获得的属性', 'Possible Attributes'],
  dismantle_title: ['装备分解', 'Dismantle Gear'],
  dismantle_preselect: ['快速选择', 'Quick select'],
} satisfies TextPairs;

declare module '#main/lang/TextKey' {
  interface TextKeys {
    gems: keyof typeof texts;
  }
}
