import type { TextPairs } from '#main/lang/TextPairs';

export const texts = {
  challenge_attempts: ['今日次数', 'Attempts today'],
  challenge_enter: ['挑战', 'Challenge'],
  challenge_sweep: ['扫荡', 'Sweep'],
  abyss_title: ['深渊挑战', 'The Abyss'],
  abyss_pitch: ['层层深入，走得越深奖励越多', 'The deeper you go, the more you bring back'],
  abyss_startsAt: ['本次起点', 'Starts at'],
  abyss_takeCards: ['确定', 'Take both'],
  phantom_title: ['封魔之地', 'The Sealed Land'],
  phantom_bestToday: ['今日最高', 'Best today'],
  phantom_grandPrize: ['终极大奖', 'Grand prize'],
  phantom_picksLeft: ['剩余选择', 'Picks left'],
  raid_title: ['联合守卫', 'Team Raid'],
  raid_tickets: ['门票', 'Tickets'],
  end_timeUp: ['时间到', "TIME'S UP"],
  end_beatItsLevels: ['变得更强，击败更高等级的首领！', 'Grow stronger and beat higher levels!'],
  end_claimAtBoss: ['等级奖励请在首领界面领取', "Claim level rewards on the boss's screen"],
  hud_raidConnecting: ['正在连接组队服务器…', 'Reaching the team server…'],
} satisfies TextPairs;

declare module '#main/lang/TextKey' {
  interface TextKeys {
    challenge: keyof typeof texts;
  }
}
