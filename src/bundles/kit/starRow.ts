import type { Art } from '#bundles/kit/art';
import type { Common, SpriteOptions } from '#bundles/kit/options';
import type { Ui } from '#bundles/kit/Ui';
import type { Piece } from '#engine/layout';
import type { Flow } from '#engine/widgets/Flow';

export interface StarRowOptions<C> extends Common<C, Flow> {
  count?: number;
  /** How many stars are full initially. */
  full?: number;
  size?: number;
  /** Options for every full star, such as a binding to a list field. */
  star?: SpriteOptions<C>;
  art?: Art;
}

/** Empty stars, each covered by a full one that code activates: "star1/full" and so on. */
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
