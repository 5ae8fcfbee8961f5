/*
 * Builds the magic door trap. `Idle` holds the gate, `Active` the glowing portal that fades in,
 * and `Vanish` and `Appear` are two puffs of particles for a passage.
 */
import { dropped, emitter, trapArt } from '#bundles/battle/traps/looks';
import { looping, once } from '#bundles/battle/wall/motion';
import { bare } from '#bundles/kit/Layout';
import { part } from '#bundles/kit/Ui';
import { BoxCollider } from '#engine/contact/BoxCollider';
import { type ParticleSpec, Particles } from '#engine/motion/Particles';
import { CollisionGroup } from '#main/core/CollisionGroup';

/**
 * The angles centre on 90 degrees, so the motes rise, scattered across the opening.
 */
const motes: ParticleSpec = {
  rate: 14,
  life: [0.5, 0.9],
  speed: [80, 180],
  angle: [70, 110],
  spread: 90,
  size: [26, 6],
  colors: ['#ffffff', '#ee7bff'],
  shape: 'star',
  glow: true,
};

/**
 * Keeps the colours, shape and glow of `motes`. A rate of 0 with a burst of 14 turns the steady
 * stream into a single puff in all directions.
 */
const poof: ParticleSpec = {
  ...motes,
  ...{
    rate: 0,
    burst: 14,
    life: [0.3, 0.55],
    speed: [200, 460],
    angle: [0, 360],
    drag: 5,
    spread: 20,
    size: [54, 12],
  },
};

/**
 * A flat strip in the `FriendBullet` group, 300 wide and only 60 high, so contact is made at the
 * sill and not across the whole gate.
 */
const threshold = part(BoxCollider, { group: CollisionGroup.FriendBullet, width: 300, height: 60 }, false);

/**
 * With `playOnEnable` false, the two puffs wait for code to play them by name.
 */
export default bare((ui) =>
  ui.node(
    { with: [threshold] },
    ui.node(
      { name: 'Active', y: 88, active: false, with: [once(0.2, { opacity: [0, 255] })] },
      ui.sprite('kit/glow', { w: 440, h: 150, y: -98, color: '#b25fff', glow: true }),
      ui.sprite(trapArt('veil'), { w: 236, h: 236 }),
      ui.sprite(trapArt('swirl'), { w: 170, h: 170, y: -6, with: [looping(1.1, { angle: [0, -360] })] }),
      emitter(ui, motes, 0, -30),
    ),
    ui.node({ name: 'Idle' }, ...dropped(ui, 330, ui.sprite(trapArt('gate'), { w: 320, h: 320, y: 104 }))),
    ...['Vanish', 'Appear'].map((name) =>
      ui.node({ name, with: [part(Particles, { spec: poof, playOnEnable: false })] }),
    ),
  ),
);
