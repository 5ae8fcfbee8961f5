/*
 * Supplies the wording for the workshops and the patrol, both of which earn while the player is
 * away, and publishes the keys as `workshop`.
 */
import type { TextPairs } from '#main/lang/TextPairs';

/**
 * `patrol_extra` already contains the percent sign, so `{val}` must be the bare number: 15 gives
 * "claims pay 15% more".
 */
export const texts = {
  workshop_title: ['工坊街', 'Workshop Lane'],
  workshop_collectAll: ['一键领取', 'Claim All'],
  workshop_full: ['已满！', 'Full!'],
  workshop_speedUp: ['立即完成', 'Finish now'],
  workshop_pitch: ['解锁后持续生产，\n离线也不停工', 'Unlock it, and it works\neven while you are away'],
  patrol_title: ['巡逻', 'Patrol'],
  patrol_pitch: ['离线时，卫兵也在为你收集战利品', 'Your guards gather loot while you are away'],
  patrol_extra: ['身份与特权：每次领取额外+{val}%', 'Title and privileges: claims pay {val}% more'],
  patrol_gold: ['金币', 'Coins'],
  patrol_exp: ['经验', 'EXP'],
  patrol_bonus: ['星级加成', 'Star bonus'],
  patrol_sweep: ['快速扫荡', 'Quick Sweep'],
  patrol_sweepStage: ['最高三星关卡：第{val}关', 'Best 3-star stage: {val}'],
  patrol_tenTimes: ['最多连扫10次', 'Up to 10 times'],
} satisfies TextPairs;

declare module '#main/lang/TextKey' {
  interface TextKeys {
    workshop: keyof typeof texts;
  }
}
