/*
 * Labels the debug settings and the two fields that go with them, and makes their keys known to
 * the type checker. The hint of switch_cardIds tells the format: IDs with commas between them, as
 * in "12,15".
 */
import type { TextPairs } from '#main/lang/TextPairs';

/** The debug switches. */
export const texts = {
  switch_title: ['调试开关', 'Debug Switches'],
  switch_debugging: ['调试', 'Debug Log'],
  switch_protocol: ['打印网络协议', 'Network Log'],
  switch_profiler: ['显示分析器', 'Profiler'],
  switch_skill: ['调试技能', 'First Skill'],
  switch_skillId: ['技能ID', 'Skill ID'],
  switch_card: ['调试卡牌', 'Only Cards'],
  switch_cardIds: ['卡牌列表,逗号隔开', 'Card IDs, comma-separated'],
  switch_cardRefresh: ['强制刷新卡牌', 'Level Opens Cards'],
  switch_ignoreDamage: ['敌兵忽视伤害', 'Immune Enemies'],
  switch_attackIneffective: ['敌兵攻击无效', 'Harmless Enemies'],
  switch_gm: ['显示GM指令', 'GM Tools'],
} satisfies TextPairs;

declare module '#main/lang/TextKey' {
  interface TextKeys {
    switches: keyof typeof texts;
  }
}
