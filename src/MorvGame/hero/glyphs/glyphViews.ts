/*
 * Turns glyph data into what the screens draw: stars for a level, a frame for a type, and the
 * glyph worn in a slot.
 */
import type { SpriteFrame } from '#engine/assets';
import type { Sprite } from '#engine/widgets/Sprite';
import type { Glyph } from '#game/hero/glyphs/glyphRules';
import { starsOf, tierOf } from '#game/hero/glyphs/glyphTiers';
import { LineupMgr, type SlotId } from '#game/hero/glyphs/LineupMgr';
import { lineupConfig } from '#main/tables/initConfig';
import { RES } from '#main/ui/RES';

const TIER_STARS = ['Teamraid/紫色星', 'Teamraid/黄色星', 'Teamraid/红色星'];

/** Shows a level as stars in the colour of its tier. A level outside the tiers shows none. */
export function showLevelStars(stars: readonly Sprite[], level: number): void {
  const image = TIER_STARS[tierOf(level) - 1];
  for (const [i, star] of stars.entries()) {
    // Level 7 is tier 2 with 7 - 5 = 2 stars, so the first two light up in the second image. Level
    // 0 gives index -1, hence no image.
    star.node.active = !!image && i < starsOf(level);
    if (image) RES.loadImgUiAsync(image, star);
  }
}

/**
 * Types other than 1 and 2 get `fg3`.
 */
export const frameOf = ({ type }: Glyph, frames: Record<'fg1' | 'fg2' | 'fg3', SpriteFrame>): SpriteFrame =>
  [frames.fg1, frames.fg2][type - 1] ?? frames.fg3;

export function glyphInSlot(slot: SlotId, other = false): Glyph | undefined {
  return lineupConfig.GetConfig(LineupMgr.Instance.getSlot(slot, other)?.lineupId ?? '');
}
