import { type Text, text } from '#bundles/excel/table';

/** Where items come from, by a pattern of their ids. Items that link to their sources need no entry. */
const sources: readonly (readonly [ids: RegExp, cn: string, en: string])[] = [
  [/^10001$/, '关卡宝箱、深渊挑战、任务、商店', 'Level chests, the abyss, tasks, the shop'],
  [/^20001$/, '主线关卡、巡逻', 'Main stages, patrols'],
  [/^20002$/, '随时间恢复、关卡宝箱、商店', 'Time, level chests, the shop'],
  [/^G(Exp|Coin|Activity)$/, '协会任务与建设', 'Guild tasks and building'],
  [/^jjc/, '竞技场', 'The arena'],
  [/^60001$/, '每周任务、商店', 'Weekly tasks, the shop'],
  [/^FZSP1$/, '关卡宝箱、每日任务、商店', 'Level chests, daily tasks, the shop'],
  [/^FZTP1$/, '关卡宝箱、每周任务、礼包', 'Level chests, weekly tasks, packs'],
  [/^FW\d{4}$/, '关卡宝箱', 'Level chests'],
  [/^sk\d{4}$/, '身份晋升、活动', 'Title promotions, events'],
  [/^glyph\d+01$/, '关卡宝箱', 'Level chests'],
  [/^glyph/, '雕纹合成', 'Glyph synthesis'],
  [/^(WS_card_\d+|wallskin\d)$/, '关卡宝箱', 'Level chests'],
  [/^WS_piece_/, '主线关卡、关卡宝箱', 'Main stages, level chests'],
  [/^SkillChestKey$/, '商店', 'The shop'],
  [/^RaidTicket1$/, '每日补充、联合守卫额外奖励', "Topped up daily, and the team raid's extra reward"],
  [/^50000$/, '主线关卡、深渊挑战、工坊', 'Main stages, the abyss, the workshop'],
  [/^Gbox\d$/, '任务、联合守卫、商店、礼包', 'Tasks, team raids, the shop, packs'],
  [/^EquipBox\d$/, '许愿瓶', 'The wish bottle'],
  [/^(afmask|MagicWand)$/, '暗月马戏团', 'The Darkmoon circus'],
  [/^(xingyun_1|crystal)$/, '幸运宝藏', 'The lucky treasure'],
  [/^(666666|DailyActivity|WeeklyActivity)$/, '任务', 'Tasks'],
  [
    /^(200001|500000+|\w+Choice|SupplyBox|[EH]box\d|Event_SR_draw|wishtree|Star_Diamond)$/,
    '活动、礼包',
    'Events, packs',
  ],
];

export function sourceOf(itemId: string): Text | undefined {
  const source = sources.find(([ids]) => ids.test(itemId));
  return source && text(source[1], source[2]);
}
