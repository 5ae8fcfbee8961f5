/*
 * Builds the layout of a tappable star box for the city screen, bound to LevelBoxView. The star
 * count picks the node name, the box pictures and how many stars are drawn; marks.ts draws boxes
 * numbered 1 to 3, so the count should stay in that range. The glow, the unopened and open boxes
 * and the row of filled stars are built up front but start inactive. Changing state is then a
 * matter of switching nodes, not of building new ones.
 */
import type { Art } from '#bundles/kit/art';
import { guideAnchor } from '#bundles/kit/guideAnchor';
import { type Layout, panel } from '#bundles/kit/Layout';
import { turningRays } from '#bundles/kit/turningRays';
import { part, type Ui } from '#bundles/kit/Ui';
import type { Piece } from '#engine/layout';
import { type ParticleSpec, Particles } from '#engine/motion/Particles';
import { LevelBoxView } from '#game/city/levels/LevelBoxView';

/**
 * Sits on the glow node, which starts inactive. The angles lie evenly about 90, 40 to either side.
 */
const SPARKLES: ParticleSpec = {
  rate: 5,
  life: [0.6, 1],
  speed: [40, 90],
  angle: [50, 130],
  spread: 56,
  size: [30, 4],
  colors: ['#ffffff', '#ffb938'],
  shape: 'star',
  follow: true,
};

const CHEST = { w: 132, h: 132 } as const;
/**
 * Both tip texts use this same place, so they would overlap if both had words at once.
 */
const TIP = { y: -108, w: 244, h: 44, fontSize: 32, overflow: 'shrink', wrap: false } as const;
const STAR = 46;

/**
 * Centres the row on x 0 with a pitch of 42, so neighbours overlap by 4: three stars stand at -42,
 * 0 and 42, two at -21 and 21. The empty and the filled rows both come from here and so match star
 * for star.
 */
const starsOf = (ui: Ui<LevelBoxView>, count: number, art: Art): Piece[] =>
  Array.from({ length: count }, (_, i) =>
    ui.sprite(art, { x: (i - (count - 1) / 2) * (STAR - 4), y: -64, w: STAR, h: STAR }),
  );

/** The box for one, two or three stars. */
export const levelBox = (stars: number): Layout =>
  panel(LevelBoxView, (ui) =>
    ui.tappable(
      { name: `LevelBox${stars}`, w: 170, h: 150, tap: 'onTap', with: [guideAnchor('2002')] },
      ui.node(
        { name: 'fx_baoxiang_001', node: 'glow', active: false, with: [part(Particles, { spec: SPARKLES })] },
        ui.sprite('kit/glow', { w: 280, h: 240, color: '#ffb020' }),
        turningRays(ui, 290, { speed: 30 }),
      ),
      ui.sprite(`MorvBundle/City/box${stars}`, {
        name: 'level_box',
        nodeIn: 'images',
        ...CHEST,
        scale: 0.86,
      }),
      ui.sprite(`MorvBundle/City/box${stars}`, {
        name: 'level_box_unopen',
        nodeIn: 'images',
        ...CHEST,
        active: false,
      }),
      ui.sprite(
        `MorvBundle/City/box${stars}_open`,
        { name: 'level_box_open', nodeIn: 'images', ...CHEST, scale: 0.9, active: false },
        ui.sprite('kit/check/mark', { x: 56, y: 44, w: 64, h: 64 }),
      ),
      ...starsOf(ui, stars, 'kit/star/empty'),
      ui.node({ name: 'TipsBg', node: 'tipsBg', active: false }, ...starsOf(ui, stars, 'kit/star')),
      ui.text('', { name: 'ShowTips', as: 'earnedTip', look: 'good', ...TIP }),
      ui.text('', { name: 'ShowTips2', as: 'openTip', ...TIP }),
    ),
  );
