import type { TextPairs } from '#main/lang/TextPairs';

/** The main screen. */
export const texts = {
  main_shop: ['商店', 'Shop'],
  main_equip: ['装备', 'Gear'],
  main_city: ['主城', 'City'],
  main_castle: ['城堡', 'Castle'],
  main_challenge: ['挑战', 'Challenge'],
} satisfies TextPairs;

declare module '#main/lang/TextKey' {
  interface TextKeys {
    city: keyof typeof texts;
  }
}
