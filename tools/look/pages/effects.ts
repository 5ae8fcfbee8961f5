/*
 * Shows three figures in rows, one column per look, and below them particles and a trail in
 * motion. The figures take their differences from the looks table, spread over the properties of
 * Skeleton. The moving sources share the Orbit component, which sets their node's position on each
 * update, so the particles and the trail on that node have a path to follow.
 */
import bat from '#bundles/creature/monsters/bat';
import goblin from '#bundles/creature/monsters/goblin';
import spider from '#bundles/creature/monsters/spider';
import { bare } from '#bundles/kit/Layout';
import { part } from '#bundles/kit/Ui';
import { Component } from '#engine/Component';
import { type ParticleSpec, Particles } from '#engine/motion/Particles';
import { Skeleton } from '#engine/motion/Skeleton';
import { Trail } from '#engine/motion/Trail';
import { stage } from '#engine/Stage';

class Orbit extends Component {
  /**
   * Head start in radians. With Math.PI the second source stays opposite the first.
   */
  lead = 0;

  override update(): void {
    // Taken from the stage's clock and not summed up, so both sources keep their distance. One
    // round takes 2π / 5, about 1.26 seconds.
    const angle = stage.time * 5 + this.lead;
    this.node.setPosition(Math.cos(angle) * 380, Math.sin(angle) * 260);
  }
}

const all = [0, 360] as const;
const embers: ParticleSpec = {
  rate: 90,
  life: [0.25, 0.5],
  speed: [10, 70],
  angle: all,
  size: [70, 10],
  colors: ['#ffe9a0', '#ff7a1e', '#b31a08'],
  glow: true,
};
/**
 * The spread comes first so that the keys after it win; life, speed, angle and glow stay those of
 * embers.
 */
const stars: ParticleSpec = {
  ...embers,
  rate: 30,
  size: [44, 14],
  colors: ['#ffffff', '#ff5fe0'],
  shape: 'star',
};
const sparks: ParticleSpec = { ...embers, speed: [500, 900], drag: 4, size: [40, 20], shape: 'spark' };

/**
 * The page appends one more empty look, and its index, equal to looks.length, is what gives that
 * column the lower opacity of 140.
 */
const looks: Partial<Skeleton>[] = [
  { rim: null },
  {},
  { flashLeft: 1000 },
  { dye: '#7fd4ffb0' },
  { dye: '#7be04a80' },
];

/** Figures on dark ground (without a rim, plain, hit, frozen, poisoned, fading), trails and glow. */
export default bare((ui) =>
  ui.node(
    { w: 1080, h: 2160, edges: 'all' },
    ui.sprite('kit/panel/dark', { w: 1040, h: 800, y: 640 }),
    ...[goblin, bat, spider].flatMap((figure, row) =>
      [...looks, {}].map((look, i) =>
        ui.node({
          x: i * 170 - 425,
          y: 800 - row * 240,
          opacity: i < looks.length ? 255 : 140,
          with: [part(Skeleton, { figure, defaultClip: 'run', ...look })],
        }),
      ),
    ),
    ui.node(
      { y: -250 },
      ui.node({ with: [part(Particles, { spec: sparks })] }),
      ui.node({ with: [part(Orbit), part(Particles, { spec: embers })] }),
      ui.node(
        {
          with: [
            part(Orbit, { lead: Math.PI }),
            part(Trail, {
              spec: { seconds: 0.4, width: 70, colors: ['#ffffff', '#ff5fe0', '#6a2cff'], glow: true },
            }),
            part(Particles, { spec: stars }),
          ],
        },
        ui.sprite('kit/star', { w: 80, h: 80, glow: true }),
      ),
    ),
  ),
);
