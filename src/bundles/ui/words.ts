import type { Tone } from '#bundles/kit/colors';

/** Word art for stamps and titles, in both languages. */
export interface PaintedWord {
  cn: string;
  en: string;
  tone: Tone;
  /** Stamps are tilted and framed. Other words of the tone gold are gold themselves, like the titles. */
  stamp?: boolean;
}

export const words: Readonly<Record<string, PaintedWord>> = {
  售罄: { cn: '售罄', en: 'SOLD OUT', tone: 'red', stamp: true },
  h_已领取: { cn: '已领取', en: 'CLAIMED', tone: 'green', stamp: true },
  已签到: { cn: '已签到', en: 'SIGNED', tone: 'green', stamp: true },
  已穿戴1: { cn: '已穿戴', en: 'WORN', tone: 'green', stamp: true },
  z_可补签: { cn: '可补签', en: 'MAKE UP', tone: 'gold', stamp: true },
  z_高级签到奖励: { cn: '高级签到奖励', en: 'PREMIUM REWARDS', tone: 'gold' },
  WishBottle: { cn: '许愿瓶', en: 'WISHES', tone: 'violet' },
  zhengbazi: { cn: '争霸活动', en: 'Championship', tone: 'gold' },
  普通宝箱: { cn: '普通宝箱', en: 'COMMON CHEST', tone: 'blue' },
  璀璨宝箱: { cn: '璀璨宝箱', en: 'RADIANT CHEST', tone: 'gold' },
  普通装备: { cn: '普通装备', en: 'COMMON GEAR', tone: 'blue' },
  璀璨装备: { cn: '璀璨装备', en: 'RADIANT GEAR', tone: 'gold' },
  普通宝石: { cn: '普通宝石', en: 'COMMON GEMS', tone: 'blue' },
  璀璨宝石: { cn: '璀璨宝石', en: 'RADIANT GEMS', tone: 'gold' },
};
