/*
 * Supplies the wording for ranked competitions and time-limited events, and adds its keys to the
 * shared key type as `races`. The `race_` texts serve the rank races and the `limit_` texts the
 * limited events. Line breaks are written into the pitches per language, so a Chinese text may
 * break where its English partner runs on.
 */
import type { TextPairs } from '#main/lang/TextPairs';

/** The rank races and the limited events. */
export const texts = {
  race_local: ['限时冲榜', 'Rank Race'],
  race_serverWide: ['跨服冲榜', 'Cross-Server Race'],
  race_tasks: ['冲榜任务', 'Tasks'],
  race_gifts: ['冲榜礼包', 'Packs'],
  race_rewards: ['排名奖励', 'Prizes'],
  race_exchange: ['兑换商店', 'Exchange'],
  race_shop: ['商城', 'Shop'],
  race_hubPitch: [
    '名次越高，奖励越好。\n未领取的奖励会通过邮件发放。',
    'The higher you finish, the better the prize. Unclaimed prizes come by mail.',
  ],
  race_stagePitch: ['通关越多，名次越靠前！', 'Whoever clears the highest stage wins!'],
  race_powerPitch: ['战力提升越多，名次越靠前！', 'Whoever gains the most power wins!'],
  race_gemPitch: ['开启商城的宝石宝箱赢积分！', 'Open gem chests in the shop to score!'],
  race_vacant: ['虚位以待', 'Vacant'],
  race_yours: ['我的档位', 'You are here'],
  race_perChest: ['每开一个宝箱的积分', 'Points per chest'],
  race_turnPrize: ['领完本轮任务可得', 'Finish all tasks to win'],
  limit_Challenge: [
    '活动期间，\n每日完成任务即可领取奖励！',
    'During the event, rewards can be claimed by completing tasks every day!',
  ],
  limit_shop: [
    '活动期间，每日可购买\n特惠礼包，获得丰厚奖励！',
    'During the event, you can purchase special packages every day to get rich rewards!',
  ],
  limit_firstPrize: ['第一名奖励', 'First prize'],
  limit_scrollPitch: ['消耗卷轴得积分', 'Spend to score'],
  limit_score: ['积分', 'Score'],
} satisfies TextPairs;

declare module '#main/lang/TextKey' {
  interface TextKeys {
    /**
     * The keys are case-sensitive literals, so `limit_Challenge` must be asked for with its
     * capital C, unlike its neighbours such as `limit_shop`.
     */
    races: keyof typeof texts;
  }
}
