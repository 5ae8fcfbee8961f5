/*
 * Holds the texts of two fairs, one for lucky keys and crystals and one for pranks that turn
 * cards, and registers them as one group.
 */
import type { TextPairs } from '#main/lang/TextPairs';

/**
 * Some words of the same fairs, such as their titles and shop names, are in events.ts. The pitches
 * state rules of play: crystals last until the next fair, and a fully turned deck yields all its
 * grand prizes. They must change when those rules do.
 */
export const texts = {
  treasure_pitch: ['赢取幸运水晶，兑换珍宝！', 'Win crystals and trade them for treasures!'],
  treasure_sign_pitch: ['每天来签到，免费领取幸运钥匙。', 'Check in every day for free lucky keys.'],
  treasure_gift_pitch: ['更多幸运钥匙，第一份礼包免费！', 'More lucky keys. The first pack is on the house!'],
  treasure_task_pitch: [
    '活动期间完成任务，赢取幸运钥匙。',
    'Finish tasks before the fair leaves, and earn lucky keys.',
  ],
  treasure_luck: ['幸运值', 'Luck'],
  treasure_skip: ['跳过动画', 'Skip animation'],
  treasure_free_lane: ['免费', 'Free'],
  treasure_paid_lane: ['高级', 'Premium'],
  treasure_pass_pitch: [
    '每天多领一份，已签到的立即补发',
    'A second reward every day, past check-ins included',
  ],
  treasure_store_pitch: ['幸运水晶会保留到下一期活动。', 'Crystals keep until the next fair.'],
  darkmoon_pitch: [
    '每次捣蛋翻开一张牌，\n翻完整副牌必得全部大奖！',
    'Each prank turns a card. Turn them all, and every grand prize is yours!',
  ],
  darkmoon_gifts: ['暗月礼包', 'Packs'],
  darkmoon_grand_prizes: ['本轮大奖', 'Grand Prizes'],
  darkmoon_prank_once: ['捣蛋1次', 'Prank once'],
  darkmoon_won: ['恭喜获得：{name}×{count}', 'You won {name} ×{count}'],
  darkmoon_bonus: ['累计捣蛋奖励', 'Prank bonus'],
  darkmoon_bonus_done: ['奖励已全部领取', 'All bonuses claimed'],
} satisfies TextPairs;

declare module '#main/lang/TextKey' {
  interface TextKeys {
    fairs: keyof typeof texts;
  }
}
