/*
 * Words what the player reads during a fight and after it, and exports the keys as a type of their
 * own group. Three hints state different reward rules and aren't interchangeable: hud_rewardsGrow
 * makes the rewards depend on beating the current wave, hud_rewardsKept promises them even on
 * retreat, and hud_raidTip pays only for beaten waves. Placeholders in braces must keep their
 * names in both languages: perHour with 120 reads "120/h".
 */
import type { TextPairs } from '#main/lang/TextPairs';

/** The battle's bars, its pause screen and its end screens. */
export const texts = {
  hud_statistics: ['伤害统计', 'Damage'],
  hud_liveStatistics: ['实时伤害', 'Live Damage'],
  hud_damageTool: ['统计', 'Stats'],
  hud_numbersTool: ['数字', 'Hits'],
  hud_totalDamage: ['总伤害', 'Total'],
  hud_perSecond: ['每秒', 'Per second'],
  hud_skill: ['技能', 'Spell'],
  hud_bossComes: ['强敌来袭', 'BEWARE!'],
  hud_paused: ['暂停', 'Paused'],
  hud_continue: ['继续战斗', 'Continue'],
  hud_retreat: ['撤退', 'Retreat'],
  hud_overview: ['战场情报', 'Battle Report'],
  hud_rewardsSoFar: ['已获得奖励', 'Rewards So Far'],
  hud_rewardsGrow: ['击退当前这一波，以上奖励全归你', 'Beat the current wave to keep all of this'],
  hud_rewardsKept: [
    '撤退也能全部带走，走得越深奖励越多',
    'Yours even if you retreat. Deeper floors bring more',
  ],
  hud_noRewardsYet: ['击退第一波怪物即可获得奖励', 'Defeat the first wave to earn rewards'],
  hud_raidTip: [
    '战斗仍在继续！退出或战败，只得已击退波次的奖励',
    'The raid goes on! Leave or lose, and only beaten waves pay',
  ],
  hud_you: ['我', 'YOU'],
  hud_monsters: ['本关怪物', 'Monsters'],
  hud_tapMonster: ['点击怪物查看属性', 'Tap a monster to learn about it'],
  end_victory: ['胜 利', 'VICTORY'],
  end_defeat: ['战 败', 'DEFEAT'],
  end_newRecord: ['新纪录', 'NEW RECORD'],
  end_runOver: ['挑战结束', 'RUN ENDED'],
  end_wallHealth: ['城墙剩余 {val}%', 'Wall left standing: {val}%'],
  end_recordLine: ['你从未到过这么深的地方！', 'You have never been this deep!'],
  end_tryAgain: ['城墙还能重建。变强，再战！', 'Walls can be rebuilt. Come back stronger!'],
  end_upgradeSpells: ['去城堡升级技能，再来一战！', 'Upgrade your spells in the Castle and try again!'],
  end_openChests: ['城里还有没打开的关卡宝箱，先去领取！', 'You have stage chests to open. Take them first!'],
  end_claimTasks: ['任务奖励在城里等你，先去领取！', 'Finished quests hold rewards for you!'],
  end_followArrows: ['绿色箭头处现在就能变强！', 'Follow a green arrow to grow right now!'],
  end_goDeeper: ['深渊还在等你。下次走得更远！', 'The abyss will wait. Go deeper next time!'],
  end_rewards: ['获得奖励', 'Rewards'],
  end_noRewards: ['这一战没有奖励', 'No rewards this time'],
  end_double: ['双倍奖励', 'Double'],
  end_collect: ['领取', 'Claim'],
  end_regroup: ['再接再厉', 'Regroup'],
  end_patrol: ['巡逻收益提升', 'Patrol income is up'],
  perHour: ['{val}/小时', '{val}/h'],
  end_growStronger: ['我要变强', 'Grow stronger'],
  end_equipment: ['强化装备', 'Gear'],
  end_skills: ['升级技能', 'Spells'],
  end_gems: ['调整宝石', 'Gems'],
} satisfies TextPairs;

declare module '#main/lang/TextKey' {
  interface TextKeys {
    /**
     * The compiler compares group names here, not the keys inside them. challenge.ts also has keys
     * that begin with hud_ and end_, so look there too before adding one: a key that stands in
     * both groups raises no error at this line.
     */
    battleScreens: keyof typeof texts;
  }
}
