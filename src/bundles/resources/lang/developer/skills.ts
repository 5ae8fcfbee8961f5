/*
 * Names the figures of the hero and of a skill for the panel, and feeds their keys into the shared
 * key type. Crit rate, haste and crit damage are in ‰, which only the English shows: a haste of
 * 150 means 15%. In gmskill_name both languages take {name} and {level}, but the Chinese adds its
 * word for level inside the brackets.
 */
import type { TextPairs } from '#main/lang/TextPairs';

/** The developers' panel of skills and cards. */
export const texts = {
  gmskill_title: ['玩家基础数据', 'Hero and Skills'],
  gmskill_ok: ['OK', 'OK'],
  gmskill_attack: ['攻击力', 'Attack'],
  gmskill_critical: ['基础暴击率', 'Crit rate ‰'],
  gmskill_haste: ['冷却缩减', 'Haste ‰'],
  gmskill_criticalDamage: ['暴击伤害', 'Crit dmg ‰'],
  gmskill_name: ['{name} ({level}级)', '{name} ({level})'],
  gmskill_setCooldown: ['技能CD', 'Cooldown'],
  gmskill_setSpeed: ['弹道速度', 'Speed'],
  gmskill_cards: ['技能卡池', 'Cards'],
  gmskill_all: ['查看所有', 'All Skills'],
  gmskill_taken: ['查看已选', 'Taken Cards'],
  gmskill_details: ['详细数据', 'All Figures'],
  gmskill_cardList: ['卡牌列表', 'Cards'],
  gmskill_maxCD: ['CD时间', 'Cooldown'],
  gmskill_curCD: ['当前CD', 'Time left'],
  gmskill_damage: ['攻击力', 'Damage'],
  gmskill_continuousDamage: ['持续伤害', 'Lasting dmg'],
  gmskill_rangeDamageValue: ['范围伤害', 'Area dmg'],
  gmskill_penetrationCount: ['穿透次数', 'Pierces'],
  gmskill_damageRangeRadius: ['伤害范围', 'Radius'],
  gmskill_damageCount: ['伤害次数', 'Ticks'],
  gmskill_damageInterval: ['伤害间隔', 'Tick time'],
  gmskill_catapult: ['弹射次数', 'Bounces'],
  gmskill_moveSpeed: ['移动速度', 'Speed'],
  gmskill_attackRange: ['攻击范围', 'Reach'],
  gmskill_duration: ['持续时间', 'Duration'],
  gmskill_bulletCount: ['发射数量', 'Projectiles'],
  gmskill_dealt: ['伤害统计', 'Dealt'],
} satisfies TextPairs;

declare module '#main/lang/TextKey' {
  interface TextKeys {
    /**
     * The group takes its name from the prefix of the keys, not from the file.
     */
    gmskill: keyof typeof texts;
  }
}
