/*
 * Gathers the texts of the abyss, the sealed land and the team raid, with the end lines that speak
 * of boss levels, and turns their keys into one group of TextKeys.
 */
import type { TextPairs } from '#main/lang/TextPairs';

/**
 * The prefixes hud_ and end_ are shared with battleScreens.ts, so a new key must differ from those
 * there as well. In end_levelsBeaten the value is the highest level beaten: 7 gives "You beat the
 * boss up to level 7!".
 */
export const texts = {
  challenge_attempts: ['今日次数', 'Left today'],
  challenge_enter: ['挑战', 'Challenge'],
  challenge_sweep: ['扫荡', 'Sweep'],
  abyss_title: ['深渊挑战', 'The Abyss'],
  abyss_pitch: ['层层深入，走得越深奖励越多', 'The deeper you go, the more you bring back'],
  abyss_startsAt: ['本次起点', 'Starts at'],
  abyss_takeCards: ['确定', 'Take both'],
  abyss_cleared: ['本次通过层数', 'Floors cleared'],
  abyss_reached: ['到达层数', 'Floor reached'],
  abyss_record: ['最高通过', 'Deepest cleared'],
  phantom_strength: ['强化', 'Strength'],
  phantom_weakness: ['弱点', 'Weakness'],
  phantom_title: ['封魔之地', 'The Sealed Land'],
  phantom_bestToday: ['今日最高', 'Best today'],
  phantom_grandPrize: ['终极大奖', 'Grand prize'],
  phantom_picksLeft: ['剩余选择', 'Picks left'],
  raid_title: ['联合守卫', 'Team Raid'],
  raid_tickets: ['组队券', 'Tickets'],
  end_levelsBeaten: ['你击败了{val}级首领！', 'You beat the boss up to level {val}!'],
  end_continue: ['继续', 'Continue'],
  end_result: ['本次战绩', 'Your result'],
  end_timeUp: ['时间到', "TIME'S UP"],
  end_beatItsLevels: ['变得更强，击败更高等级的首领！', 'Come back stronger and beat your best!'],
  end_claimAtBoss: ['等级奖励请在首领界面领取', "Claim the rewards for new boss levels on the boss's screen"],
  hud_raidConnecting: ['正在连接组队服务器…', 'Reaching the team server…'],
} satisfies TextPairs;

declare module '#main/lang/TextKey' {
  interface TextKeys {
    challenge: keyof typeof texts;
  }
}
