/*
 * Holds the guide's two texts and registers their keys under one group.
 */
import type { TextPairs } from '#main/lang/TextPairs';

export const texts = {
  guide_skip: ['跳过', 'Skip'],
  guide_scoutReport: ['斥候情报', "Scouts' Report"],
} satisfies TextPairs;

declare module '#main/lang/TextKey' {
  interface TextKeys {
    guide: keyof typeof texts;
  }
}
