import type { TextPairs } from '#main/lang/TextPairs';

export const texts = {
  raid_noTicket: ['组队券不足', 'You have no raid ticket'],
  raid_partnerLacksItems: ['队友的组队券或体力不足', 'Your partner lacks a ticket or energy'],
  raid_resultRefused: ['服务器未接受本场战绩', 'The server did not accept this result'],
  raid_resultKept: [
    '暂时无法连接服务器。战绩已保存，恢复连接后将自动发放奖励。',
    "The server can't be reached. Your result is saved, and its rewards follow when the connection is back.",
  ],
  raid_retry: ['立即重试', 'Retry now'],
} satisfies TextPairs;

declare module '#main/lang/TextKey' {
  interface TextKeys {
    raid: keyof typeof texts;
  }
}
