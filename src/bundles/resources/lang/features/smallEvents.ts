import type { TextPairs } from '#main/lang/TextPairs';

export const texts = {
  survey_title: ['问卷调查', 'Survey'],
  survey_info: ['填写问卷即可领取以下奖励', 'Answer the survey to receive these rewards'],
  survey_go: ['前往问卷', 'Take the Survey'],
  survey_claim: ['领取奖励', 'Claim Rewards'],
  survey_no_url: ['问卷链接未配置', 'The survey has no address'],
  survey_failed: ['操作失败', 'That did not work'],
  survey_claim_failed: ['领取失败', 'The claim failed'],
  survey_unsupported: [
    '问卷功能服务端未更新，请联系运维或稍后重试',
    'The server does not offer surveys yet. Please try again later',
  ],
  survey_busy: ['请求繁忙，请稍后重试', 'The server is busy. Please try again later'],
} satisfies TextPairs;

declare module '#main/lang/TextKey' {
  interface TextKeys {
    smallEvents: keyof typeof texts;
  }
}
