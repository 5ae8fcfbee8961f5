import type { Common, FieldFor, Fields, ListFor } from '#bundles/kit/options';
import { starRow } from '#bundles/kit/starRow';
import { part, type Ui } from '#bundles/kit/Ui';
import type { Piece, Place } from '#engine/layout';
import { FrameAnimation } from '#engine/motion/FrameAnimation';
import type { Node } from '#engine/Node';
import type { Flow } from '#engine/widgets/Flow';
import type { RichText } from '#engine/widgets/RichText';
import { Sprite } from '#engine/widgets/Sprite';

export interface CircleLookOptions<C> extends Pick<Place, 'x' | 'y'> {
  /** The field for the animation, on which `playLook` plays a circle. */
  as: FieldFor<C, FrameAnimation>;
  w: number;
  /** Below 1, the circle lies on the ground. */
  tilt?: number;
}

/** A turning rune circle. */
export function circleLook<C>(ui: Ui<C>, { as, w, tilt = 1, ...place }: CircleLookOptions<C>): Piece {
  return ui.node(
    { name: 'look', ...place, w, h: w, scale: [1, tilt] },
    ui.widget(FrameAnimation, { name: 'circle', as, w, h: w, with: [part(Sprite)] }),
  );
}

/** A row of empty stars, whose full ones go into a list of nodes. */
export const starMarks = <C>(
  ui: Ui<C>,
  list: ListFor<C, Node>,
  size: number,
  options: Common<C, Flow> & { count?: number } = {},
): Piece => starRow(ui, { size, star: { nodeIn: list }, ...options });

/** An item's icon, named "icon", and the held and needed counts beside it. */
export function priceRow<C>(
  ui: Ui<C>,
  icon: FieldFor<C, Sprite>,
  label: FieldFor<C, RichText>,
  options: Common<C, Flow> & Fields<Flow> = {},
): Piece {
  return ui.row(
    { name: 'price', picture: 'kit/pill', h: 80, gapX: 12, paddingLeft: 24, paddingRight: 32, ...options },
    ui.sprite('', { name: 'icon', as: icon, w: 72, h: 72 }),
    ui.rich('', { name: 'count', as: label, look: 'light', fontSize: 40, maxWidth: 0 }),
  );
}
