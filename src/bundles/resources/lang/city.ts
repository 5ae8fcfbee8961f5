import type { TextPair } from '#main/lang/codeTexts/CodeTexts';

/** The main screen. */
export const city: Record<string, TextPair> = {
  main_shop: ['商店', 'Shop'],
  main_equip: ['装备', 'Gear'],
  main_city: ['主城', 'City'],
  main_castle: ['城堡', 'Castle'],
  main_challenge: ['挑战', 'Challenge'],
};
