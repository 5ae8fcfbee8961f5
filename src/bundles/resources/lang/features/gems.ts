import type { TextPairs } from '#main/lang/TextPairs';

export const texts = {
  gem_in_use: ['使用中', 'In use'],
} satisfies TextPairs;

declare module '#main/lang/TextKey' {
  interface TextKeys {
    gems: keyof typeof texts;
  }
}
