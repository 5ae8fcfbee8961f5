import { looping } from '#bundles/battle/wall/motion';
import { guideAnchor } from '#bundles/kit/guideAnchor';
import { type Layout, panel } from '#bundles/kit/Layout';
import { part } from '#bundles/kit/Ui';
import { type ParticleSpec, Particles } from '#engine/motion/Particles';
import { LevelBoxView } from '#game/city/levels/LevelBoxView';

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
const TIP = { y: -90, w: 226, h: 44, fontSize: 30, overflow: 'shrink', wrap: false } as const;

/** The box for one, two or three stars. */
export const levelBox = (stars: number): Layout =>
  panel(LevelBoxView, (ui) =>
    ui.tappable(
      { name: `LevelBox${stars}`, w: 170, h: 150, tap: 'onTap', with: [guideAnchor('2002')] },
      ui.node(
        { name: 'fx_baoxiang_001', node: 'glow', active: false, with: [part(Particles, { spec: SPARKLES })] },
        ui.sprite('kit/glow', { w: 280, h: 240, color: '#ffb020' }),
        ui.sprite('kit/rays', { w: 290, h: 290, with: [looping(12, { angle: [0, -360] })] }),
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
        ui.sprite('kit/check/mark', { x: 50, y: -36, w: 64, h: 64 }),
      ),
      ui.sprite('kit/bar/green', { name: 'TipsBg', node: 'tipsBg', y: TIP.y, w: 244, h: 48, active: false }),
      ui.text('', { name: 'ShowTips', as: 'earnedTip', look: 'light', ...TIP }),
      ui.text('', { name: 'ShowTips2', as: 'openTip', ...TIP }),
    ),
  );
