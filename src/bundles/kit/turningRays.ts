import type { SpriteOptions } from '#bundles/kit/options';
import { square } from '#bundles/kit/places';
import { part, type Ui } from '#bundles/kit/Ui';
import type { Piece } from '#engine/layout';
import { IdleMotion } from '#main/core/view/IdleMotion';

export type RaysOptions<C> = Omit<SpriteOptions<C>, 'with'> & {
  /** Degrees per second, clockwise. */
  speed?: number;
};

/** Rays that turn behind a reward or a success. */
export function turningRays<C>(
  ui: Ui<C>,
  size: number,
  { speed = 14, ...options }: RaysOptions<C> = {},
): Piece {
  return ui.sprite('kit/rays', { ...square(size), ...options, with: [part(IdleMotion, { spin: -speed })] });
}
