/*
 * Builds the banner that shows a gain in power, with star bursts behind it. Both parts hang 100
 * units below the top edge, and the bursts come first so that the banner covers them. The layout
 * is bare, so the texts `lab` and `addValue` have to be found by name and filled from outside.
 */
import { bare } from '#bundles/kit/Layout';
import { HIDDEN, WHOLE } from '#bundles/kit/places';
import { part } from '#bundles/kit/Ui';
import { type ParticleSpec, Particles } from '#engine/motion/Particles';
import { POWER_BANNER_SCALE } from '#game/city/rewards/AttackUpgradeEffectView';
import { ParticleCtrl } from '#main/core/view/ParticleCtrl';

/** In the middle of the top bar, so that it leaves what was upgraded and the city's buttons in view. */
const PLACE = { h: 0, edges: { centerX: 0, top: 100 } };

/**
 * Three emitters at x -280, 0 and 280 share this setting, so one round gives 3 × 26 = 78 stars.
 */
const sparks: ParticleSpec = {
  burst: 26,
  life: [0.4, 0.9],
  speed: [300, 1000],
  angle: [0, 360],
  drag: 3.5,
  spread: 90,
  size: [52, 8],
  colors: ['#ffffff', '#ffd54a', '#ff8a2a'],
  shape: 'star',
  glow: true,
};

/**
 * The sign is scaled by 1 / POWER_BANNER_SCALE to cancel that factor when it is applied to `bg`: a
 * factor of 2 would give 2 × 0.5 = 1. `lab` is anchored at its right end at 152 and `addValue` at
 * its left end at 160, so the gap of 8 stays however long the numbers get.
 */
export default bare((ui) =>
  ui.node(
    WHOLE,
    ui.node(
      { name: 'fx_guanqiaqiehuan_001', ...PLACE, with: [part(ParticleCtrl, { unPlayOnEnable: true })] },
      ...[-280, 0, 280].map((x) => ui.node({ x, with: [part(Particles, { spec: sparks })] })),
    ),
    ui.node(
      { name: 'bg', ...PLACE },
      ui.node(
        { name: 'sign', scale: 1 / POWER_BANNER_SCALE },
        ui.node(
          { name: 'ribbon' },
          ui.sprite('kit/glow', { w: 1200, h: 380, color: '#ffb938', opacity: 150, glow: true }),
          ui.sprite('MorvBundle/Rewards/powerBanner', { sizeMode: 'frame' }),
          ui.sprite('MorvBundle/Rewards/power', { w: 190, h: 190, x: -330, y: 10 }),
          ui.label('item_power', { look: 'gold', fontSize: 38, x: -182, w: 108, wrap: false }),
        ),
        ui.node(
          { name: 'pill', picture: 'kit/pill', w: 680, h: 120, x: 85, ...HIDDEN },
          ui.sprite('MorvBundle/Rewards/power', { w: 130, h: 130, x: -276 }),
        ),
        ui.text('', { name: 'lab', look: 'title', bitmap: true, fontSize: 68, x: 152, anchor: [1, 0.5] }),
        ui.text('', { name: 'addValue', look: 'title', fontSize: 52, x: 160, w: 230, anchor: [0, 0.5] }),
      ),
    ),
  ),
);
