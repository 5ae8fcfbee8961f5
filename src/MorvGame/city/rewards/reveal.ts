import { type ParticleSpec, Particles } from '#engine/motion/Particles';
import { tween } from '#engine/motion/Tween';
import { Node } from '#engine/Node';

const FADE_SECONDS = 0.1;
const LAND_SECONDS = 0.26;
const DROP_SCALE = 1.6;
/** Rewards of this quality and above land with a larger burst. */
const FINE_QUALITY = 5;

const stars = (burst: number, speed: number): ParticleSpec => ({
  burst,
  life: [0.35, 0.7],
  speed: [speed / 2, speed],
  angle: [0, 360],
  drag: 4,
  spread: 40,
  size: [44, 8],
  colors: ['#ffffff', '#ffd54a'],
  shape: 'star',
  glow: true,
  follow: true,
});
const PLAIN_BURST = stars(8, 480);
const FINE_BURST = stars(22, 800);

/** Hides a cell for `delay` seconds, then drops it into place with a burst of stars. */
export function reveal(cell: Node, delay: number, quality = 1): void {
  const { scaleX, scaleY } = cell;
  cell.opacity = 0;
  tween(cell).delay(delay).to(FADE_SECONDS, { opacity: 255 }).start();
  tween(cell)
    .delay(delay)
    .call(() => sparkle(cell, quality))
    .set({ scaleX: scaleX * DROP_SCALE, scaleY: scaleY * DROP_SCALE })
    .to(LAND_SECONDS, { scaleX, scaleY }, { easing: 'backOut' })
    .start();
}

/** A burst of stars on a cell. */
export function sparkle(cell: Node, quality: number): void {
  const node = new Node('burst');
  node.addComponent(Particles).spec = quality >= FINE_QUALITY ? FINE_BURST : PLAIN_BURST;
  cell.addChild(node);
}
