/*
 * Builds a tappable hero cell for ShopHeroHeadCmpt, layered from frame and glow up to portrait and
 * corner marks.
 */
import { CELL } from '#bundles/kit/cellEffects';
import { panel } from '#bundles/kit/Layout';
import { square } from '#bundles/kit/places';
// biome-ignore lint/style/noRestrictedImports: this is that older screen's own layout
import { ShopHeroHeadCmpt } from '#game/shop/older/ShopHeroHeadCmpt';

/**
 * Later children are drawn over earlier ones, so the type icon at the upper left and the star at
 * the lower right stay visible on the portrait.
 */
export default panel(ShopHeroHeadCmpt, (ui) =>
  ui.tappable(
    { name: 'hero', ...CELL, tap: 'onTap' },
    ui.sprite('kit/frame/1', { as: 'bg', ...CELL }),
    ui.sprite('kit/glow', { as: 'fg', ...square(140), opacity: 70 }),
    ui.sprite('', { as: 'icon', ...square(130), y: 4 }),
    ui.sprite('', { as: 'typeIcon', ...square(50), x: -54, y: 54 }),
    ui.sprite('kit/star', { as: 'sTag', ...square(54), x: 54, y: -52 }),
  ),
);
