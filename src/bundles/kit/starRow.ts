import type { Art } from '#bundles/kit/art';
import type { Common, SpriteOptions } from '#bundles/kit/options';
import type { Ui } from '#bundles/kit/Ui';
import type { Piece } from '#engine/layout';
import type { Flow } from '#engine/widgets/Flow';

export interface StarRowOptions<C> extends Common<C, Flow> {
  count?: number;
  /** How many are full at first. */
  full?: number;
  size?: number;
  /** Fields for every full star, such as a list. */
  star?: SpriteOptions<C>;
  art?: Art;
}

/** Empty stars, each with a full one over it that code switches on: "star1/full" and so on. */
export function starRow<C>(ui: Ui<C>, options: StarRowOptions<C> = {}): Piece {
  const { count = 5, full = 0, size = 48, star, art = 'kit/star', ...rest } = options;
  const place = { w: size, h: size };
  const stars = Array.from({ length: count }, (_, i) =>
    ui.sprite(
      'kit/star/empty',
      { name: `star${i + 1}`, ...place },
      ui.sprite(art, { name: 'full', ...place, active: i < full, ...star }),
    ),
  );
  return ui.row({ name: 'stars', h: size, gapX: size * 0.1, ...rest }, ...stars);
}
