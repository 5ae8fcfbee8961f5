import { frameAt } from '#bundles/kit/art';
import type { Common, FieldFor, ListFor } from '#bundles/kit/options';
import type { Ui } from '#bundles/kit/Ui';
import type { Piece } from '#engine/layout';
import { type ParticleSpec, Particles } from '#engine/motion/Particles';
import type { Flow } from '#engine/widgets/Flow';
import type { Sprite } from '#engine/widgets/Sprite';

/** The frames of the three types of glyph. */
export const glyphFrames = () => ({
  fg1: frameAt('MorvBundle/lineup/frame1'),
  fg2: frameAt('MorvBundle/lineup/frame2'),
  fg3: frameAt('MorvBundle/lineup/frame3'),
});

/** Five stars whose picture and number code sets. Hidden ones leave no gap. */
export function levelStars<C>(
  ui: Ui<C>,
  list: ListFor<C, Sprite>,
  size: number,
  options: Common<C, Flow> = {},
): Piece {
  const stars = [1, 2, 3, 4, 5].map((n) => ui.sprite('', { name: `star${n}`, w: size, h: size, in: list }));
  return ui.row({ name: 'stars', h: size, ...options }, ...stars);
}

const burst: ParticleSpec = {
  burst: 36,
  life: [0.45, 0.9],
  speed: [500, 1100],
  angle: [0, 360],
  drag: 4,
  size: [54, 14],
  colors: ['#ffffff', '#ffe27a', '#7fd8ff'],
  shape: 'star',
};

/** The sparks of an upgrade, which code plays. */
export const sparks = <C>(ui: Ui<C>, field: FieldFor<C, Particles>, x = 0, y = 0): Piece =>
  ui.widget(Particles, { name: 'sparks', as: field, x, y, spec: burst, playOnEnable: false });
