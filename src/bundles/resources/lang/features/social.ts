/*
 * Supplies the wording for friend lists, energy gifts and recruiting in chat, and publishes the
 * keys as `social`.
 */
import type { TextPairs } from '#main/lang/TextPairs';

/** Friends, chat and other players. */
export const texts = {
  friend: ['好友', 'Friends'],
  gonghui: ['协会', 'Guild'],
  tuijian: ['推荐', 'Recommended'],
  tj: ['添加', 'Add'],
  tjhy: ['添加好友', 'Add Friends'],
  yjyq: ['一键邀请', 'Invite All'],
  hyp: ['换一批', 'Refresh'],
  yzs: ['已赠送', 'Sent'],
  zstl: ['赠送体力', 'Send Energy'],
  zhanli: ['战力：', 'CP:'],
  jrsy: ['今日剩余{val}次', '{val} left today'],
  jrtlyw: ['今日赠送体力次数已用完', "You've sent all of today's energy"],
  zwzshy: ['暂无可赠送体力的好友', 'No friend to send energy to'],
  zwklqtl: ['暂无可领取的体力', 'No energy to claim'],
  jrlqtlyw: ['今日体力领取次数已用完', "You've claimed all of today's energy"],
  farmvisit4: ['未找到玩家', 'Player not found'],
  wzdwj: ['未找到玩家', 'Player not found'],
  zwhyzl: ['暂时没有好友礼物', 'No gifts from friends yet'],
  chatfbzm: ['发布招募', 'Recruit'],
  chatxs1: ['二缺一，速度上车，来了就开', 'One more and we start. Jump in!'],
  chatjr: ['加入》', 'Join 》'],
} satisfies TextPairs;

declare module '#main/lang/TextKey' {
  interface TextKeys {
    /**
     * `farmvisit4` and `wzdwj` hold the same pair under two keys, so a change of wording has to be
     * made in both. `zhanli` ends in a colon because the value follows it, whereas `jrsy` takes
     * its number inside: 5 gives "5 left today".
     */
    social: keyof typeof texts;
  }
}
