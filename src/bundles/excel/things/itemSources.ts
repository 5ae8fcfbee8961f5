/*
 * Tells where an item can be obtained, as one phrase in Chinese and one in English. An item id is
 * tested against an ordered list of patterns, and the first row that fits yields origin keys,
 * which are then turned into names and joined. The order of the rows is therefore part of the
 * data: a narrow pattern has to stand above a wider one that also fits.
 */
import { type Text, text } from '#bundles/excel/table';

/** The places that items come from. */
const origins = {
  abyss: ['深渊挑战', 'the Abyss'],
  arena: ['竞技场', 'the arena'],
  darkmoon: ['暗月马戏团', 'the Darkmoon Faire'],
  dailyTickets: ['每日补充', 'a daily top-up'],
  events: ['活动', 'events'],
  exchange: ['兑换商店', 'the exchange shop'],
  guildShop: ['协会商店', 'the guild shop'],
  guildWork: ['协会任务与建设', 'guild tasks and building'],
  levelChests: ['关卡宝箱', 'stage chests'],
  newcomerSignIn: ['新人签到', 'Welcome Gifts'],
  packs: ['礼包', 'packs'],
  patrol: ['巡逻', 'patrols'],
  phantom: ['封魔之地', 'the Sealed Land'],
  points: ['任务活跃度奖励', 'rewards for task points'],
  raid: ['联合守卫', 'team raids'],
  raidBonus: ['联合守卫额外奖励', "the team raid's extra reward"],
  shop: ['商城', 'the shop'],
  signIn: ['签到', 'check-ins'],
  stages: ['主线关卡', 'stages'],
  synthesis: ['雕纹合成', 'combining cores'],
  tasks: ['任务', 'tasks'],
  time: ['随时间恢复', 'time'],
  treasure: ['幸运宝藏', 'the Lucky Treasure'],
  wishBottle: ['许愿瓶', 'the wish bottle'],
  workshop: ['工坊', 'the workshop'],
} as const;

export type Origin = keyof typeof origins;

/** Where items come from, by a pattern of their ids. */
const sources: readonly (readonly [ids: RegExp, ...Origin[]])[] = [
  [/^10001$/, 'levelChests', 'abyss', 'tasks', 'shop'],
  [/^20001$/, 'stages', 'patrol'],
  [/^20002$/, 'time', 'levelChests', 'shop'],
  [/^G(Exp|Coin|Activity)$/, 'guildWork'],
  [/^jjc/, 'arena'],
  [/^60001$/, 'shop', 'events'],
  [/^FZSP1$/, 'levelChests', 'tasks', 'shop'],
  [/^FZTP1$/, 'levelChests', 'tasks', 'packs'],
  [/^FW\d{4}$/, 'levelChests', 'phantom', 'shop'],
  [/^glyph\d+01$/, 'levelChests', 'phantom', 'guildShop', 'shop'],
  [/^glyph/, 'synthesis'],
  [/^(WS_card_\d+|wallskin\d)$/, 'levelChests'],
  [/^WS_piece_/, 'stages', 'levelChests'],
  [/^SkillChestKey$/, 'shop'],
  [/^RaidTicket1$/, 'dailyTickets', 'raidBonus'],
  [/^50000$/, 'stages', 'abyss', 'workshop'],
  [/^Gbox\d$/, 'tasks', 'raid', 'shop'],
  [/^(EquipBox3|SupplyBox)$/, 'signIn'],
  [/^(EquipBox\d|50000000)$/, 'wishBottle'],
  [/^50{5,6}$/, 'wishBottle', 'events'],
  [/^5000000000$/, 'exchange'],
  [/^(Drawing|Scroll)Choice$/, 'exchange', 'events'],
  [/^RuneChoice$/, 'phantom', 'shop'],
  [/^CoreChoice$/, 'phantom', 'guildShop', 'shop'],
  [/^(afmask|MagicWand)$/, 'darkmoon'],
  [/^(xingyun_1|crystal)$/, 'treasure'],
  [/^666666$/, 'newcomerSignIn', 'points'],
  [/^(Daily|Weekly)Activity$/, 'tasks'],
  [/^(Event_SR_draw|wishtree|Star_Diamond)$/, 'events'],
];

/**
 * The first matching row wins. EquipBox3 stops at the row for check-ins, although the wider
 * EquipBox row further down fits it too, and glyph101 never gets as far as the row for all other
 * glyph ids.
 */
export function originsOf(itemId: string): readonly Origin[] {
  // The leading hole drops the pattern itself. An id that fits no row falls back to an empty list,
  // so callers get no origins instead of an error.
  const [, ...found] = sources.find(([ids]) => ids.test(itemId)) ?? [];
  return found as Origin[];
}

export function sourceOf(itemId: string): Text | undefined {
  const names = originsOf(itemId).map((origin) => origins[origin]);
  // Has to come before the capital letter is made: with no names the phrase is empty, and its
  // first character would be undefined.
  if (names.length === 0) return undefined;
  const english = names.map(([, en]) => en).join(', ');
  // For 20001 this gives 主线关卡、巡逻 and "Stages, patrols": only the first letter of the whole phrase
  // is raised.
  return text(names.map(([cn]) => cn).join('、'), english[0].toUpperCase() + english.slice(1));
}
